import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { ENOTICE_TYPE } from './ENOTICE_TYPE';

/** Notices. */
export class NoticeProxy extends BaseProxy {
  static readonly NAME = 'NoticeProxy';

  static get re(): NoticeProxy {
    return proxyOf(this);
  }

  sendHttpNotice(_type: ENOTICE_TYPE) {}

  clear() {}
}
