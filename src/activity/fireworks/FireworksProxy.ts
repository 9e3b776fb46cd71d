import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Fireworks. */
export class FireworksProxy extends BaseProxy {
  static readonly NAME = 'FireworksProxy';

  static get re(): FireworksProxy {
    return proxyOf(this);
  }

  clear() {}
}
