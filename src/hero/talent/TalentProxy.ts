import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Talents. */
export class TalentProxy extends BaseProxy {
  static readonly NAME = 'TalentProxy';

  static get re(): TalentProxy {
    return proxyOf(this);
  }

  clear() {}
}
