import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Friends. */
export class FriendProxy extends BaseProxy {
  static readonly NAME = 'FriendProxy';

  static get re(): FriendProxy {
    return proxyOf(this);
  }

  clear() {}
}
