import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import type { TeamBossWeekRef } from '#guild/team/teamRefs';
import { mui } from '#mui';
import { showRewards } from '../common/showRewards';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    TeamWeekRewardDialog: undefined;
  }
}

/** What the week brings, by how far the team has come when it ends. */
export class TeamWeekRewardDialog extends BaseMediator<mui.ui.team.TeamWeekRewardUI> {
  static readonly NAME = 'TeamWeekRewardDialog';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.team.TeamWeekRewardUI();
  }

  onInitUI() {
    const { list } = this.view;
    const floor = TeamProxy.re.team?.curBossId ?? 0;
    list.renderHandler = (cell: Node, index) => {
      const { min, max, reward } = list.getItem(index) as TeamBossWeekRef;
      (cell.getNodeByName('lblName') as Label).text = StrUtil.format('第{0}-{1}层', min, max);
      (cell.getNodeByName('imgCurr') as Image).visible = min <= floor && floor <= max;
      showRewards(cell.getNodeByName('listReward') as List, reward);
    };
    list.array = TeamRefMgr.it.teamWeekRefs;
  }
}
