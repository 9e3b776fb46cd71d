import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';

/** Heroes and the line-up. */
export class GeneralProxy extends BaseProxy {
  static readonly NAME = 'GeneralProxy';

  static get re(): GeneralProxy {
    return proxyOf(this);
  }

  /** Takes what has changed of the player's heroes. */
  setGeneral(_generals: readonly net.CmdGeneralVO[]) {}

  /** Heroes in the line-up. */
  getFightNum(): number {
    return 0;
  }

  /** Places of the line-up that are open. */
  getActiveFights(): readonly number[] {
    return [];
  }

  clear() {}
}
