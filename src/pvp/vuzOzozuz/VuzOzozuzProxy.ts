import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The second camp battle. */
export class VuzOzozuzProxy extends BaseProxy {
  static readonly NAME = 'VuzOzozuzProxy';

  static get re(): VuzOzozuzProxy {
    return proxyOf(this);
  }

  readonly vo = { isMatching: false };

  sendMatchCancel() {}

  clear() {}
}
