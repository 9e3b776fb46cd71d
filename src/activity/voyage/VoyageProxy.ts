import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Voyages. */
export class VoyageProxy extends BaseProxy {
  static readonly NAME = 'VoyageProxy';

  static get re(): VoyageProxy {
    return proxyOf(this);
  }

  /** Whether the present rank takes no more experience. */
  isMaxExp(): boolean {
    return false;
  }

  clear() {}
}
