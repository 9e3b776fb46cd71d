import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The capsule machine. */
export class EggMachineProxy extends BaseProxy {
  static readonly NAME = 'EggMachineProxy';

  static get re(): EggMachineProxy {
    return proxyOf(this);
  }

  clear() {}
}
