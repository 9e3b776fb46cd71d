import { LevelRewardProxy, type LevelRewardRef } from '#activity/levelReward/LevelRewardProxy';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { countDown } from '../common/countDown';
import { LevelRewardMainItem } from './LevelRewardMainItem';

/** Rewards for levels: what can be taken comes first, then what is still ahead. */
export class LevelRewardSub extends SubMediator<mui.ui.levelReward.LevelRewardSubUI> {
  static readonly NAME = 'LevelRewardSub';
  private hasFadedIn = false;

  init() {
    this.viewComponent = new mui.ui.levelReward.LevelRewardSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return { [CmdCode.LevelRewardInfo]: show, [CmdCode.LevelRewardGet]: show, [NotifyName.PlayerUpLevel]: show };
  }

  onInitUI() {
    const { view } = this;
    const activity = LevelRewardProxy.re.getActivityVO();
    view.visible = !!activity;
    if (!activity) return;
    view.list.itemRender = LevelRewardMainItem;
    view.list.renderHandler = (cell: LevelRewardMainItem, index) =>
      cell.setData(activity.activityId, view.list.getItem(index));
    countDown(view.lbTime, activity.endTime, {
      text: '活动倒计时:{0}',
      ended: '活动倒计时:00:00:00',
      format: left => TimeUtil.leftTime(left, 'DD天HH时mm分'),
    });
    void LevelRewardProxy.re.sendLevelRewardInfo(activity.activityId);
  }

  override byTabChanged() {
    this.hasFadedIn = false;
    this.show();
  }

  private show() {
    if (!this.view.visible) return;
    const { list } = this.view;
    list.array = LevelRewardProxy.re.getRefs().sort((one, other) => urgency(other) - urgency(one));
    if (this.hasFadedIn) return;
    this.hasFadedIn = true;
    TweenUtil.listFadeIn(this, list);
  }
}

function urgency({ refId }: LevelRewardRef): number {
  if (LevelRewardProxy.re.getRefIds().includes(refId)) return 0;
  return C_Player.level >= refId ? 2 : 1;
}
