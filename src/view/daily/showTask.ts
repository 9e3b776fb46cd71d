import { TaskProxy } from '#activity/task/TaskProxy';
import type { TaskVO } from '#activity/task/TaskVO';
import type { Button } from '#engine/controls/Button';
import type { Image } from '#engine/controls/Image';
import type { List } from '#engine/controls/List';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { StrUtil } from '#frame/util/StrUtil';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { showRewards } from '../common/showRewards';
import { showTaskButton } from '../common/showTaskButton';

interface TaskRow {
  lblDesc: Label;
  lblProgress: Label;
  prog: ProgressBar;
  list: List;
  imgBg: Image;
  imgReady: Node;
  imgTaken: Node;
  imgReceive: Node;
  btnGoto: Button;
}

const backgrounds: Partial<Record<number, string>> = {
  [net.CmdTaskType.Daily]: 'ui/daily/rw_rc_05.png',
  [net.CmdTaskType.Weekly]: 'ui/daily/rw_zc_05.png',
};

export const isAchieved = ({ state }: TaskVO): boolean => state === net.TaskState.Achieved;

/** What can be taken stands out, what has been taken steps back. */
export function showTask(row: TaskRow, task: TaskVO, redPoint: boolean) {
  const ref = task.getRef();
  if (!ref) return;
  const progress = task.getProgress();
  row.lblDesc.text = ref.name;
  row.prog.value = progress / ref.count;
  row.lblProgress.text = `${StrUtil.brief(progress)}/${StrUtil.brief(ref.count)}`;
  showRewards(row.list, ref.reward);
  row.imgBg.skin = backgrounds[task.type] ?? 'ui/daily/rw_cj_05.png';
  row.imgReady.visible = task.state === net.TaskState.Achieved;
  row.imgTaken.visible = task.state === net.TaskState.Finished;
  showTaskButton(row.btnGoto, task.state, { done: row.imgReceive, canGo: ref.eventId > 0, redPoint });
}

/** Fetches the reward, or shows where the task is done. */
export function actOn(button: Button, task: TaskVO) {
  const { state, type, refId } = task;
  if (state === net.TaskState.Achieved) void spend(button, () => TaskProxy.re.sendTaskReward(type, refId));
  else if (state !== net.TaskState.Finished) task.jumpView(true);
}
