import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The tutorial's progress. */
export class GuideProxy extends BaseProxy {
  static readonly NAME = 'GuideProxy';

  static get re(): GuideProxy {
    return proxyOf(this);
  }

  clear() {}
}
