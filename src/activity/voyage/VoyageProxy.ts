import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Voyages. */
export class VoyageProxy extends BaseProxy {
  static readonly NAME = 'VoyageProxy';

  static get re(): VoyageProxy {
    return proxyOf(this);
  }

  /** The player knows that only a new title lets him rise further. */
  isTips = false;

  /** The present title: a row of `VoyageTitleRef`. */
  getTitle(): number {
    return 0;
  }

  /** Whether the present rank takes no more experience. */
  isMaxExp(): boolean {
    return false;
  }

  clear() {
    this.isTips = false;
  }
}
