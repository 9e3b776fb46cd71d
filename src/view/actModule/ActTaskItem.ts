import { AppFacade } from '#frame/AppFacade';
import { BtnText } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';
import type { ActTask } from './ActTaskTwoView';

const { Achieved, Finished } = net.TaskState;

/** A task of an event. */
export class ActTaskItem extends mui.ui.actModule.ActTaskItemUI {
  constructor() {
    super();
    this.btn.on('click', this.onTap, this);
  }

  private get task(): ActTask {
    return this.dataSource as ActTask;
  }

  update() {
    const { task, btn } = this;
    const [done, needed, state] = [task.getPrgCur(), task.getPrgMax(), task.getState()];
    const isReady = state === Achieved;
    this.lblName.text = task.getTaskName();
    this.lblPrg.text = `${done}/${needed}`;
    this.prg.value = needed > 0 ? done / needed : 0;
    this.imgFinish.visible = state === Finished;
    btn.visible = isReady || (state !== Finished && task.getEventId() > 0);
    btn.label = StrUtil.format(isReady ? BtnText.Receive : BtnText.Goto);
    UIUtil.setCommonBtnStyle(btn, isReady ? 2 : 1);
    RPMgr.setIcon(isReady, btn);
    showRewards(this.list, task.getReward(), state === Finished ? 'taken' : isReady ? 'ready' : 'plain');
    UIUtil.addListArrowH(this.list);
  }

  private onTap() {
    const { task } = this;
    if (task.getState() === Finished) UIUtil.showTips('已领取');
    else if (task.getState() === Achieved) void spend(this.btn, () => task.getRewardFunc());
    else if (task.getEventId() > 0) AppFacade.it.sendJumpByFnId(task.getEventId());
    else UIUtil.showTips('奖励不可领取');
  }
}
