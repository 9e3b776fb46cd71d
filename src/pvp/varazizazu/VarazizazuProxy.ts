import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { noReply } from '#net/Inbox';
import type { net } from '#protocol';

/** The first camp battle. */
export class VarazizazuProxy extends BaseProxy {
  static readonly NAME = 'VarazizazuProxy';

  static get re(): VarazizazuProxy {
    return proxyOf(this);
  }

  readonly vo = { isMatching: false };

  sendMatchCancel() {}

  /** There is no battle to speak in. */
  async sendVarazizazuSendChat(_text: string, _channel: net.ChatChannel): Promise<void> {
    throw noReply;
  }

  clear() {}
}
