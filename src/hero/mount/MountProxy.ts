import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Mounts. */
export class MountProxy extends BaseProxy {
  static readonly NAME = 'MountProxy';

  static get re(): MountProxy {
    return proxyOf(this);
  }

  clear() {}
}
