import { newUuid } from '#frame/util/uuid';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { Http } from '#net/Http';
import { C_Player } from '#player/player/PlayerVO';
import { md5 } from './md5';
import type { OrderToPay } from './PayProxy';
import type { PayResult } from './SDKCmd';

/** Tells the back end that an order is paid, where no money is taken. The key is a setting of the configuration. */
export const SandboxRecharge = {
  /** Without an answer nobody is called back; the order stays unpaid, or the server tells what came of it. */
  recharge([gameOrderId, { unit, payConfig }]: OrderToPay, callback: (answer: PayResult) => void) {
    const { payCheckCallUrl = '', sandboxAppKey = '' } = LoginProxy.re.gameConfig ?? {};
    const serverId = ServersVO.curServer?.getId();
    const { playerId } = C_Player;
    const orderId = newUuid();
    const signed = `serverId=${serverId}&playerId=${playerId}&orderId=${orderId}&gameAppKey=${sandboxAppKey}`;
    const fields = {
      orderId,
      custom: gameOrderId,
      currency: unit,
      playerId,
      payAmount: payConfig.price,
      serverId,
      serverSign: md5(signed),
    };
    Http.post<{ code: number; message: string }>(payCheckCallUrl, fields).then(
      reply => callback({ result: reply?.code === 1, msg: reply?.message }),
      () => {},
    );
  },
};
