import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The server's side of the map. */
export class SceneProxy extends BaseProxy {
  static readonly NAME = 'SceneProxy';

  static get re(): SceneProxy {
    return proxyOf(this);
  }

  clear() {}
}
