import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import type { Button } from '#engine/controls/Button';
import type { Node } from '#engine/Node';
import type { Label } from '#engine/text/Label';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { ActTaskItem } from './ActTaskItem';

/** A task that an event keeps. */
export interface ActTask {
  getTaskRefId(): number;
  getTaskName(): string;
  getReward(): string;
  getPrgCur(): number;
  getPrgMax(): number;
  getState(): net.TaskState;
  /** The function where one does it; 0 for none. */
  getEventId(): number;
  /** On which day it opens. */
  getDay(): number;
  getRewardFunc(): Promise<void>;
}

interface Args {
  title: string;
  /** Whose tasks they are: 1 for those that belong to the wishes of a festival. */
  type: 1;
  tasks: readonly ActTask[];
  activityId: string;
  bg: string;
}

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    ActTaskTwoView: Args;
  }
}

const { Achieved, Finished } = net.TaskState;
const rankOf = (task: ActTask) => (task.getState() === Achieved ? 0 : task.getState() === Finished ? 2 : 1);

/** What is to be done on each day of an event. Days to come are locked, until their midnight. */
export class ActTaskTwoView extends BaseMediator<mui.ui.actModule.ActTaskTwoViewUI, Args> {
  static readonly NAME = 'ActTaskTwoView';
  private days: number[] = [];
  private index = -1;
  /** Up to this one they are open. */
  private today = 0;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.actModule.ActTaskTwoViewUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.ModuleConsumeRankActivityInfo]: show,
      [CmdCode.ModuleConsumeRankTaskReward]: show,
      [CmdCode.ModuleConsumeRankTaskBc]: show,
    };
  }

  onInitUI() {
    const { title, bg } = this._args;
    const { imgBg, listDay, list } = this.view;
    this.setTitle(title);
    if (bg) {
      this.collectAsset(bg);
      imgBg.skin = bg;
    }
    list.itemRender = ActTaskItem;
    list.renderHandler = (cell: ActTaskItem) => cell.update();
    listDay.renderHandler = (cell: Button, index) => this.showDay(cell, index);
    listDay.mouseHandler = ({ type }, index) => type === 'click' && this.choose(index);
    this.show();
    const waiting = this.days.findIndex(day => this.isWaiting(day));
    this.choose(waiting < 0 ? Math.max(0, this.today - 1) : waiting);
    listDay.scrollTo(Math.max(0, this.index - 1));
    UIUtil.addListArrow(list);
  }

  /** Back from where a task was to be done. */
  override onReActive() {
    this.show();
  }

  /** They are new records when the server has told of all of them once more. */
  private get tasks(): readonly ActTask[] {
    return ModuleConsumeRankProxy.re.getInfo(this._args.activityId)?.getTasks() ?? this._args.tasks;
  }

  private show() {
    const { listDay } = this.view;
    this.days = [...new Set(this.tasks.map(task => task.getDay()))].sort((one, other) => one - other);
    this.today = ModuleConsumeRankProxy.re.getInfo(this._args.activityId)?.getStartOpenDay() ?? 0;
    listDay.array = this.days;
    if (this.index >= 0) this.showTasks();
  }

  private isWaiting(day: number): boolean {
    return day <= this.today && this.tasks.some(task => task.getDay() === day && task.getState() === Achieved);
  }

  private showDay(cell: Button, index: number) {
    const day = this.days[index];
    const isChosen = index === this.index;
    const isLocked = day > this.today;
    const label = cell.getNodeByName('labDay') as Label;
    cell.label = '';
    label.text = StrUtil.format('第{0}天', day);
    label.strokeColor = isChosen ? '#884312' : '#3d5078';
    label.centerX = isLocked ? 16 : 0;
    (cell.getNodeByName('imgUnlock') as Node).visible = isLocked;
    RPMgr.setIcon(this.isWaiting(day), cell);
  }

  private choose(index: number) {
    const day = this.days[index];
    if (day === undefined) return;
    if (day > this.today) {
      UIUtil.showTips(StrUtil.format('第{0}天解锁', day));
      return;
    }
    this.index = index;
    this.view.listDay.selectedIndex = index;
    this.view.listDay.refresh();
    this.showTasks();
    this.view.list.scrollTo(0);
  }

  private showTasks() {
    const day = this.days[this.index];
    this.view.list.array = this.tasks
      .filter(task => task.getDay() === day)
      .sort((one, other) => rankOf(one) - rankOf(other) || one.getTaskRefId() - other.getTaskRefId());
  }
}
