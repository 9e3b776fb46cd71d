import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '#activity/voyage/VoyageRefMgr';
import { AppFacade } from '#frame/AppFacade';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { getCondDesc } from '#player/fn/conditions';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';
import { showTaskButton } from '../common/showTaskButton';

/** What leads to the next title. */
export class VoyageTaskItem extends mui.ui.voyage.VoyageTaskItemUI {
  constructor() {
    super();
    this.btn.on('click', this.onClick, this);
  }

  private get task(): net.CmdVoyageTaskVO | undefined {
    return this.dataSource as net.CmdVoyageTaskVO | undefined;
  }

  update() {
    const { task } = this;
    const ref = task && VoyageRefMgr.it.getTaskRef(task.refId);
    if (!ref) return;
    const condition = getCondDesc(ref.finishCondition);
    const need = condition?.prog ?? 0;
    showRewards(this.list, ref.reward);
    this.lblDesc.text = condition?.desc ?? '';
    this.lblProg.text = `(${task.progress}/${need})`;
    this.lblProg.color = task.progress >= need ? '#118801' : '#da0303';
    showTaskButton(this.btn, task.state, { done: this.imgReward, canGo: ref.eventId > 0, early: true });
  }

  private onClick() {
    const { task } = this;
    if (!task) return;
    const eventId = VoyageRefMgr.it.getTaskRef(task.refId)?.eventId ?? 0;
    if (task.state === net.TaskState.Achieved)
      void spend(this.btn, () => VoyageProxy.re.sendVoyageTaskReward(task.refId));
    else if (eventId > 0) AppFacade.it.sendJumpByFnId(eventId);
  }
}
