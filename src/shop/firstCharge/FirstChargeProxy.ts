import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import type { net } from '#protocol';

/** The first charge. */
export class FirstChargeProxy extends BaseProxy {
  static readonly NAME = 'FirstChargeProxy';

  static get re(): FirstChargeProxy {
    return proxyOf(this);
  }

  /** As the pay counts bring them when the game is entered. */
  setFirstInfos(_infos: readonly net.CmdFirstInfo[]) {}

  /** Every reward of the group is taken; so it is as long as there is none. */
  getChargeAllReward(_group: number): boolean {
    return true;
  }

  clear() {}
}
