import { TaskProxy } from '#activity/task/TaskProxy';
import { TaskRefMgr } from '#activity/task/TaskRefMgr';
import type { Box } from '#engine/controls/Box';
import type { Button } from '#engine/controls/Button';
import type { List } from '#engine/controls/List';
import type { ProgressBar } from '#engine/controls/ProgressBar';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { TweenUtil } from '#frame/animation/TweenUtil';
import type { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import type { net } from '#protocol';
import { DailyActiveNode } from './DailyActiveNode';
import { DailyTaskItem } from './DailyTaskItem';
import { isAchieved } from './showTask';

interface TaskView extends View {
  list: List;
  btnAuto: Button;
  progActive: ProgressBar;
  lblActive: Label;
  boxActive: Box;
}

type Infos = readonly net.CmdTaskInfoVO[];

/** Tasks that bring points, and chests that open with these. */
export abstract class TaskPage<V extends TaskView> extends SubMediator<V> {
  protected abstract readonly kind: typeof net.CmdTaskType.Daily | typeof net.CmdTaskType.Weekly;
  protected abstract readonly points: EItemRefId;
  private readonly chests = new Map<number, DailyActiveNode>();
  /** Points that fill the bar. */
  private full = 1;

  protected override reactions(): Reactions {
    const ofKind = (infos: Infos) => infos.some(({ type }) => type === this.kind) && this.refresh();
    return {
      [CmdCode.TaskInfoList]: () => this.refresh(),
      [CmdCode.TaskReward]: () => this.refresh(),
      [CmdCode.TaskInfoVobc]: ofKind,
      [CmdCode.TaskAutoReward]: ofKind,
      [CmdCode.TaskActiveReward]: ({ type }) => type === this.kind && this.showChests(),
      [NotifyName.ItemRefresh]: ({ refId }) => refId === this.points && this.showChests(),
    };
  }

  onInitUI() {
    const { list, btnAuto } = this.view;
    list.itemRender = DailyTaskItem;
    list.renderHandler = (cell: DailyTaskItem) => cell.updateItem();
    UIUtil.addListArrow(list);
    btnAuto.on('click', () => spend(btnAuto, () => TaskProxy.re.sendTaskAutoReward(this.kind)));
    this.makeChests();
    this.refresh();
  }

  private makeChests() {
    const refs = TaskRefMgr.it.getActiveRewardRefs(this.kind);
    const needOf = (key: string) => ItemFactory.it.key2Item(key)?.count ?? 0;
    this.full = needOf(refs.at(-1)?.active ?? '') || 1;
    refs.forEach((ref, index) => {
      const node = Object.assign(new DailyActiveNode(), { name: `node${ref.refId}`, dataSource: ref });
      node.picture = index;
      node.x = Math.round((this.view.progActive.width / this.full) * needOf(ref.active) - node.width / 2);
      node.y = -94;
      this.chests.set(ref.refId, this.view.boxActive.addChild(node));
    });
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
    TweenUtil.listFadeIn3(this, this.view.boxActive);
  }

  private refresh() {
    this.showChests();
    const tasks = TaskProxy.re.getTasks(this.kind)?.getTasks() ?? [];
    this.view.list.array = tasks;
    this.view.btnAuto.gray = !tasks.some(isAchieved);
  }

  private showChests() {
    const points = ItemProxy.re.getCount(this.points);
    this.view.progActive.value = Math.min(points, this.full) / this.full;
    this.view.lblActive.text = points;
    for (const chest of this.chests.values()) chest.updateItem(points, TaskProxy.re.getActiveReward(this.kind));
  }

  override onClose() {
    this.chests.clear();
    TweenUtil.clearListFadeIn(this);
  }
}
