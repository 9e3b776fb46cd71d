import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Notices. */
export class NoticeProxy extends BaseProxy {
  static readonly NAME = 'NoticeProxy';

  static get re(): NoticeProxy {
    return proxyOf(this);
  }

  clear() {}
}
