import { TeamProxy } from '#guild/team/TeamProxy';
import type { TeamLvRef } from '#guild/team/teamRefs';
import { TeamPrizeItem } from './TeamPrizeItem';

/** What a level of the team brings. */
export class TeamLvRewardItem extends TeamPrizeItem {
  setData({ lv, reward }: TeamLvRef) {
    this.show(lv, '等级达到{0}级', reward, TeamProxy.re.lvRewardState(lv));
  }

  protected take(lv: number): Promise<void> {
    return TeamProxy.re.sendTeamLvReward(lv);
  }
}
