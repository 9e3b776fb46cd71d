import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** The player's record. */
export class PlayerProxy extends BaseProxy {
  static readonly NAME = 'PlayerProxy';

  static get re(): PlayerProxy {
    return proxyOf(this);
  }

  /** The account has moved here from the mini-game, or was invited to. */
  canGetWx2AppRewardFlag = false;
  showGetWx2AppRewardFlag = false;

  clear() {}
}
