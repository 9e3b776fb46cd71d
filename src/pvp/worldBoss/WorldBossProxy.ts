import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The world boss. */
export class WorldBossProxy extends BaseProxy {
  static readonly NAME = 'WorldBossProxy';

  static get re(): WorldBossProxy {
    return proxyOf(this);
  }

  /** The boss is fought by several servers together. */
  get remoteServer(): boolean {
    return false;
  }

  clear() {}
}
