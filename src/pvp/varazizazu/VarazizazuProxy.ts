import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The first camp battle. */
export class VarazizazuProxy extends BaseProxy {
  static readonly NAME = 'VarazizazuProxy';

  static get re(): VarazizazuProxy {
    return proxyOf(this);
  }

  readonly vo = { isMatching: false };

  sendMatchCancel() {}

  clear() {}
}
