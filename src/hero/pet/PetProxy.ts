import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Pets. */
export class PetProxy extends BaseProxy {
  static readonly NAME = 'PetProxy';

  static get re(): PetProxy {
    return proxyOf(this);
  }

  clear() {}
}
