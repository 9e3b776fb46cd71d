import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { noReply } from '#net/Inbox';
import type { net } from '#protocol';

/** The second camp battle. */
export class VuzOzozuzProxy extends BaseProxy {
  static readonly NAME = 'VuzOzozuzProxy';

  static get re(): VuzOzozuzProxy {
    return proxyOf(this);
  }

  readonly vo = { isMatching: false };

  sendMatchCancel() {}

  /** There is no battle to speak in. */
  async sendVuzOzozuzSendChat(_text: string, _channel: net.ChatChannel): Promise<void> {
    throw noReply;
  }

  clear() {}
}
