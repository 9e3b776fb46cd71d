import { random } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { SysLog } from '#frame/log/loggers';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { readAnswer } from '#login/kit/readAnswer';
import { SdkUtil } from '#login/kit/SdkUtil';
import { SimpleCommand } from '#mvc/Command';
import type { Reactions } from '#mvc/Reactions';
import { C_Player } from '#player/player/PlayerVO';
import { type OrderToPay, PayProxy } from './PayProxy';
import { SandboxRecharge } from './SandboxRecharge';

export interface PayResult {
  result: boolean;
  msg?: string;
  /** A picture to be paid by: PNG data as base64. */
  qrCode?: string;
}

/** Has an order paid: by the platform's kit, or without money where the configuration says so. */
export class SDKCmd extends SimpleCommand {
  static readonly NAME = 'SDKCmd';
  static readonly hears: Reactions = { [NotifyName.SDK_Call_Recharge]: recharge };
}

function recharge(order: OrderToPay) {
  const settle = (answer: PayResult | null) => {
    PayProxy.re.endPayment(order[0]);
    tell(answer);
  };
  const config = LoginProxy.re.gameConfig;
  if (config?.sandboxEnable !== 0) {
    SandboxRecharge.recharge(order, settle);
  } else if (config.isOpenRecharge) {
    SdkUtil.it.recharge(describe(order), answer => settle(readAnswer(answer) as PayResult | null));
  } else {
    PayProxy.re.endPayment(order[0]);
    UIUtil.showTips(config.payReason);
    SysLog.warn('支付已关闭！！');
  }
}

/** What was bought comes from the server; here is only what the player must see to pay. */
function tell(answer: PayResult | null) {
  if (!answer?.result) {
    SysLog.log('支付失败！！');
    return;
  }
  SysLog.log('支付成功！！');
  if (answer.qrCode) AppFacade.it.sendNotification(NotifyName.SDK_QrCode_Pay, answer.qrCode);
}

/** As the kits take it. */
function describe([gameOrderId, { name, remark, payConfig }]: OrderToPay) {
  const { price, appProductId, productType, channelRechargeId } = payConfig;
  const { gameConfig, extConfig } = LoginProxy.re;
  const server = ServersVO.curServer;
  const { playerId, nickname, level, vipLevel } = C_Player;
  return {
    price,
    money: Math.round(price * 100),
    serverId: server?.getId(),
    billNo: gameOrderId,
    productName: name,
    productDesc: remark,
    productId: (extConfig?.rechargeKey && payConfig[extConfig.rechargeKey]) || channelRechargeId,
    appProductId,
    productType,
    ratio: 1,
    buyNum: 1,
    serverName: server?.getName(),
    roleId: playerId,
    roleName: nickname,
    roleLevel: level,
    vipLevel,
    power: C_Player.getPower(),
    extend: gameOrderId,
    payCheckCallUrl: gameConfig?.payCheckCallUrl || '',
    nonce: String(Math.floor(random() * 1001)),
    openId: SdkUtil.it.account?.openId || '',
    timestamp: TimeUtil.serverTime,
  };
}
