import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import type { TeamStageRef } from '#guild/team/teamRefs';
import { mui } from '#mui';
import { showRewards } from '../../common/showRewards';

const outlines = ['#265070', '#73212B', '#674500', '#4d2e5f'];
const [head, cell] = [110, 111];
const title = 50;

/** A single row has room for two: it stands in the middle, and larger. */
function enlarge(list: List, card: Node) {
  const length = list.length * ((list.cells[0]?.width ?? 0) + list.spaceX);
  list.scale.set(1.3);
  list.x = (card.width - 1.3 * length) / 2;
  list.y = title + (card.height - title - 1.3 * list.height) / 2;
}

/** What a place in the tournament brings. */
export class TeamArenaRewardItem extends mui.ui.team.item.TeamArenaRewardItemUI {
  /** `place` counts from 1. */
  setData({ joinNum, winReward, loseReward }: TeamStageRef, place: number) {
    const { img, imgRank, lblRank, list } = this;
    const isFirst = place === 1 && !!winReward; // where the final has no winner's prize, it begins with the losers'
    img.skin = `single/worldBoss/sjboss_07_0${Math.min(4, place)}.png`;
    imgRank.visible = place < 4;
    imgRank.skin = `ui/gg/medal-${Math.min(3, place)}.png`;
    lblRank.text = isFirst ? '冠军' : StrUtil.format('{0}强', joinNum);
    lblRank.strokeColor = outlines[place] ?? outlines[0];
    showRewards(list, isFirst ? winReward : loseReward);
    UIUtil.setListSize(list);
    const rows = Math.ceil(list.length / list.repeatX);
    this.height = head + cell * Math.max(2, rows);
    if (rows < 2) enlarge(list, this);
  }
}
