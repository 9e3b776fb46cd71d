import { TaskProxy } from '#activity/task/TaskProxy';
import type { TaskVO } from '#activity/task/TaskVO';
import type { TaskMainRef } from '#activity/task/taskRefs';
import type { FrameAnimation } from '#engine/animation/FrameAnimation';
import type { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { services } from '#frame/services';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { tran } from '#frame/texts/translate';
import { HtmlUtil } from '#frame/ui/HtmlUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { FloatGoodsMgr } from '#items/item/FloatGoodsMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { GuideMgr } from '#player/guide/GuideMgr';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { HTMLDivScript } from '../../common/HTMLDivScript';
import { placeOf } from '../../map/showDrops';
import { StoryTeller } from '../../story/StoryTeller';

const { Achieved, Accepted, Finished } = net.TaskState;
const slideTime = 200;
/** What tutorial steps call the tracker. */
const target = '1';

/** The main task on the main screen: shows where it is done, and fetches its reward. */
export class MainTask extends SMediator<mui.ui.main.widgets.MainTaskUI> {
  static override readonly NAME = 'MainTask';

  private light: FrameAnimation | null = null;

  private get task(): TaskVO<TaskMainRef> | null {
    return TaskProxy.re.getMainTasks()?.getCurTask() ?? null;
  }

  override onRegister() {
    this.view.offAll('click');
    this.view.on('click', this.onClick, this);
    this.showMainTask();
  }

  override collectGuideNode() {
    services.guide.set(target, this.view);
  }

  override onRemove() {
    services.guide.remove(target, false);
    StoryTeller.it.end();
  }

  protected override reactions(): Reactions {
    const { Main } = net.CmdTaskType;
    return {
      [CmdCode.TaskInfoVobc]: tasks => tasks.some(({ type }) => type === Main) && this.flush(),
      [CmdCode.TaskInfoList]: () => this.showMainTask(),
      [CmdCode.TaskReward]: ({ type }) => type === Main && this.showMainTask(),
    };
  }

  /** After the last task there is nothing more to show. */
  private showMainTask() {
    const { task } = this;
    this.view.visible = !!task && !(task.state === Finished && !task.getRef()?.nextTask);
    if (this.view.visible) this.flush();
  }

  flush() {
    const { task, view } = this;
    StoryTeller.it.hear(task);
    const ref = task?.getRef();
    if (!task || !ref) return;
    const { html, img, imgTips, goods } = view;
    html.getScript(HTMLDivScript)!.setHtml(`${tran(ref.name)}&nbsp;${countOf(task, ref)}`);

    img.visible = !!ref.tipsImg;
    goods.visible = !img.visible;
    if (img.visible) imgTips.skin = getAsset(ref.tipsImg);
    else this.showReward(ref.reward);

    const isDone = task.state === Achieved;
    this.showLight(isDone);
    RPMgr.setIcon(isDone, view, undefined, { callback: icon => void (icon.right = 10) });
  }

  /** A tap on it is one on the tracker. */
  private showReward(reward: string) {
    const { goods } = this.view;
    GoodsUtils.regVOCtrlScript(goods, ItemFactory.it.key2Items(reward)[0] ?? null, false, false);
    Object.assign(goods.lblCount, { fontSize: 40, y: 75 });
  }

  private showLight(visible: boolean) {
    if (visible && !this.light) {
      this.light = AniMgr.it.addAni('taskFinish', this.view, 'MainTask1');
      Object.assign(this.light, { blendMode: 'add', mouseEnabled: false });
      this.light.scale.set(1.3);
      this.light.position.set(-4, -10);
    }
    if (this.light) this.light.visible = visible;
  }

  private onClick() {
    const { task } = this;
    const { it: guide } = GuideMgr;
    // Whoever is faster than the hand that would lead here has no need of it.
    if (!guide.isRunning() && guide.getCurGroup()?.getTopGuide()?.getRef().uiId === Number(target)) guide.next();
    if (task?.state === Achieved) void spend(this.view, () => this.claim(task));
    else if (task?.state === Accepted) task.jumpView();
  }

  private async claim({ type, refId }: TaskVO) {
    const item = this.view.goods.dataSource?.clone() ?? null;
    await TaskProxy.re.sendTaskReward(type, refId);
    const { view } = this;
    if (!view || view.destroyed) return;
    tween(view, { left: -view.width }, slideTime, { replace: true });
    tween(view, { left: 0 }, slideTime, { delay: 2 * slideTime });
    const place = item && placeOf(view.parent as Node, item.refId);
    if (item) FloatGoodsMgr.it.diffuse([item], view.toGlobal({ x: 120, y: 40 }), [place?.toGlobal({ x: 0, y: 0 })]);
  }
}

/** Conditions such as "become one of the first 10" are counted down. */
function countOf(task: TaskVO, { finishCondition, count }: TaskMainRef): string {
  const [, wanted = 0] = StrUtil.split2Int(finishCondition, '_');
  const done = wanted > count ? Math.max(0, wanted - task.getProgress()) : task.getProgress();
  const shown = Math.min(done, count);
  return HtmlUtil.color(`(${shown}/${count})`, shown >= count ? '#4ceb2c' : '#fe4040');
}
