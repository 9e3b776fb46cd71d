import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';

/** Level rewards. */
export class LevelRewardProxy extends BaseProxy {
  static readonly NAME = 'LevelRewardProxy';

  static get re(): LevelRewardProxy {
    return proxyOf(this);
  }

  clear() {}
}
