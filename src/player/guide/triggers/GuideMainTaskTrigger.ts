import { TaskProxy } from '#activity/task/TaskProxy';
import { AppFacade } from '#frame/AppFacade';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { GuideMgr } from '../GuideMgr';
import { GuideProxy } from '../GuideProxy';
import { GuideRefMgr } from '../GuideRefMgr';
import { GuideTrigger } from '../GuideTrigger';

type TaskInfo = Pick<net.CmdTaskInfoVO, 'type' | 'refId' | 'state'>;

const currentTask = (): TaskInfo | null => TaskProxy.re.getMainTasks()?.getCurTask() ?? null;

/** Begins when the main task has come to a state; who has done the task without help needs none any more. */
export class GuideMainTaskTrigger extends GuideTrigger {
  initCheck() {
    const task = currentTask();
    if (task && task.refId === this.step?.getRef().triggerId) this.onTasksUpdate([task]);
  }

  canTrigger(task: TaskInfo | null = currentTask()): boolean {
    const { step } = this;
    if (!step || !task || GuideProxy.re.isFinish(step.getGroupId())) return false;
    const { triggerId, triggerState } = step.getRef();
    return task.refId === triggerId && task.state === triggerState;
  }

  private onTasksUpdate(tasks: readonly TaskInfo[] | undefined) {
    const task = tasks?.find(({ type }) => type === net.CmdTaskType.Main);
    const { step } = this;
    if (!task || !step || task.refId !== step.getRef().triggerId) return;
    if (this.canTrigger(task)) return this.activate();
    if (task.state < net.TaskState.Finished) return;
    const groupId = step.getGroupId();
    void GuideMgr.it.forceFinishGuide(groupId, GuideRefMgr.it.getGroupEnd(groupId)?.refId ?? step.refId);
  }

  protected addEvent() {
    for (const news of [CmdCode.TaskInfoList, CmdCode.TaskInfoVobc]) AppFacade.dsp.on(news, this, this.onTasksUpdate);
  }

  protected removeEvent() {
    AppFacade.dsp.offCaller(this);
  }
}
