import type { Button } from '#engine/controls/Button';
import type { Node } from '#engine/Node';
import { BtnText } from '#frame/texts/captions';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';

const { UnAccepted, Accepted, Achieved, Finished } = net.TaskState;

export interface TaskButtonOptions {
  /** Stands in the button's place when the reward has been taken. */
  done?: Node;
  /** False when there is nowhere to go for it. */
  canGo?: boolean;
  /** True leads there also before it has begun; else that shows nothing. */
  early?: boolean;
  /** False leaves out the red point of a reward that waits. */
  redPoint?: boolean;
}

/** The button of something to be done: go there, claim, and then only a mark. */
export function showTaskButton(button: Button, state: net.TaskState, options: TaskButtonOptions = {}) {
  const { done, canGo = true, early = false, redPoint = true } = options;
  const isReady = state === Achieved;
  UIUtil.setCommonBtnStyle(button, isReady ? 2 : 1);
  button.label = StrUtil.format(isReady ? BtnText.Receive : BtnText.Goto);
  button.visible = isReady || (canGo && (state === Accepted || (early && state === UnAccepted)));
  if (done) done.visible = state === Finished;
  RPMgr.setIcon(isReady && redPoint, button);
}
