import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Mail. */
export class EmailProxy extends BaseProxy {
  static readonly NAME = 'EmailProxy';

  static get re(): EmailProxy {
    return proxyOf(this);
  }

  clear() {}
}
