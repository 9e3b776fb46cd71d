import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The world level. */
export class WorldLvProxy extends BaseProxy {
  static readonly NAME = 'WorldLvProxy';

  static get re(): WorldLvProxy {
    return proxyOf(this);
  }

  /** Whether the world's level brings the player more experience. */
  isShow(): boolean {
    return false;
  }

  clear() {}
}
