import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Boxes on the map. */
export class BoxProxy extends BaseProxy {
  static readonly NAME = 'BoxProxy';

  static get re(): BoxProxy {
    return proxyOf(this);
  }

  clear() {}
}
