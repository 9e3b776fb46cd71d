import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Bounty posters. */
export class PirateReportProxy extends BaseProxy {
  static readonly NAME = 'PirateReportProxy';

  static get re(): PirateReportProxy {
    return proxyOf(this);
  }

  clear() {}
}
