import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Chat. */
export class ChatProxy extends BaseProxy {
  static readonly NAME = 'ChatProxy';

  static get re(): ChatProxy {
    return proxyOf(this);
  }

  clear() {}
}
