import { TeamProxy } from '#guild/team/TeamProxy';
import type { TeamBossRef } from '#guild/team/teamRefs';
import { TeamPrizeItem } from './TeamPrizeItem';

/** What a floor of the tower brings. */
export class TeamBossRewardItem extends TeamPrizeItem {
  setData({ refId, reward }: TeamBossRef) {
    this.show(refId, '第{0}层', reward, TeamProxy.re.bossRewardState(refId));
  }

  protected take(floor: number): Promise<void> {
    return TeamProxy.re.sendTeamBossReward(floor);
  }
}
