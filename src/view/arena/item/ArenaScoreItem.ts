import { getAsset } from '#frame/tables/AssetsRefMgr';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { ArenaProxy } from '#pvp/arena/ArenaProxy';
import type { ArenaStageRef } from '#pvp/arena/arenaRefs';
import { showRewards } from '../../common/showRewards';

const { Achieved, Finished } = net.TaskState;

/** What a stage brings, and whether it can be had. */
export class ArenaScoreItem extends mui.ui.arena.ArenaScoreItemUI {
  private lv = 0;

  constructor() {
    super();
    this.btnGet.on('click', () => spend(this.btnGet, () => ArenaProxy.re.sendArenaStageReward(this.lv)));
  }

  setData({ lv, desc, icon, reward }: ArenaStageRef) {
    const state = ArenaProxy.re.arenaVO?.stageRewardState(lv);
    this.lv = lv;
    this.imgIcon.skin = getAsset(icon);
    this.lblName.text = desc;
    showRewards(this.listItem, reward);
    this.lblOk.visible = state === Finished;
    this.btnGet.visible = state === Achieved;
    this.lblNo.visible = state !== Finished && state !== Achieved;
  }
}
