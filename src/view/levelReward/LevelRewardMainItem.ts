import { LevelRewardProxy, type LevelRewardRef } from '#activity/levelReward/LevelRewardProxy';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showRewards } from '../common/showRewards';

/** A level and its reward. */
export class LevelRewardMainItem extends mui.ui.levelReward.item.LevelRewardMainItemUI {
  private activityId = '';
  private row: LevelRewardRef | null = null;

  constructor() {
    super();
    this.btnReward.on('click', this.take, this);
  }

  setData(activityId: string, row: LevelRewardRef) {
    this.activityId = activityId;
    this.row = row;
    const isTaken = LevelRewardProxy.re.getRefIds().includes(row.refId);
    const isReached = C_Player.level >= row.refId;
    this.lbTitle.text = row.desc;
    this.lbNum.text = StrUtil.format('({0}/{1})', C_Player.level, row.refId);
    this.lbNum.color = isReached ? '#23fc19' : '#ff4848';
    this.lbReward.visible = isTaken;
    this.lbNot.visible = !isTaken && !isReached;
    this.btnReward.visible = !isTaken && isReached;
    RPMgr.setIcon(this.btnReward.visible, this.btnReward);
    showRewards(this.list, row.reward, isTaken ? 'taken' : isReached ? 'ready' : 'plain');
  }

  private take() {
    const { activityId, row } = this;
    if (activityId && row)
      void spend(this.btnReward, () => LevelRewardProxy.re.sendLevelRewardGet(activityId, row.refId));
  }
}
