import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Equipment. */
export class EquipProxy extends BaseProxy {
  static readonly NAME = 'EquipProxy';

  static get re(): EquipProxy {
    return proxyOf(this);
  }

  clear() {}
}
