/*
 * Gives access to the workshop's proxy through `re`; it adds no state, so `clear` has nothing to
 * do.
 */
import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The equipment workshop. */
export class EquipWorkshopProxy extends BaseProxy {
  static readonly NAME = 'EquipWorkshopProxy';

  static get re(): EquipWorkshopProxy {
    return proxyOf(this);
  }

  clear() {}
}
