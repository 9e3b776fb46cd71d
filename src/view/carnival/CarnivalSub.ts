import { CarnivalProxy } from '#activity/carnival/CarnivalProxy';
import { CarnivalRefMgr } from '#activity/carnival/CarnivalRefMgr';
import { TaskProxy } from '#activity/task/TaskProxy';
import type { TaskVO } from '#activity/task/TaskVO';
import type { Button } from '#engine/controls/Button';
import type { Image } from '#engine/controls/Image';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { Label } from '#engine/text/Label';
import { tween } from '#engine/tween/Tween';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { ItemProxy } from '#items/item/ItemProxy';
import { mui } from '#mui';
import type { NotificationBodies } from '#mvc/bodies';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { C_Player } from '#player/player/PlayerVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { countDown } from '../common/countDown';
import { showRewards } from '../common/showRewards';
import { CarnivalProgMarker } from './CarnivalProgMarker';
import { CarnivalShopItem } from './CarnivalShopItem';
import { CarnivalTaskItem } from './CarnivalTaskItem';

const days = [1, 2, 3, 4, 5, 6, 7];
const taskTypes = [1, 2];
const shopTab = 2;
const { Achieved, Finished } = net.TaskState;
const rankOf = ({ state }: TaskVO) => (state === Achieved ? 0 : state === Finished ? 2 : 1);

/** The captain's first seven days: two sets of tasks and a stall each, and points that all of them bring. */
export class CarnivalSub extends SubMediator<mui.ui.carnival.CarnivalSubUI> {
  static readonly NAME = 'CarnivalSub';
  private lastIndex = -1;
  /** The present day's place, as long as the list has shown it. */
  private today = -1;
  private readonly markers = new Map<number, CarnivalProgMarker>();

  init() {
    this.viewComponent = new mui.ui.carnival.CarnivalSubUI();
  }

  protected override reactions(): Reactions {
    const tasks = () => {
      this.markTabs();
      this.showTab();
    };
    const goods = () => this.showTab();
    return {
      [CmdCode.TaskCarnivalShop]: () => this.updateUI(),
      [CmdCode.TaskInfoList]: () => this.updateUI(),
      [CmdCode.TaskReward]: tasks,
      [CmdCode.TaskInfoVobc]: tasks,
      [CmdCode.TaskCarnivalBuy]: goods,
      [CmdCode.TaskCarnivalRechargeBc]: goods,
      [CmdCode.TaskActiveReward]: () => this.updateActive(),
      [NotifyName.ItemRefresh]: ({ refId }) => refId === EItemRefId.CarnivalScore && this.updateActive(),
      [NotifyName.CarnivalProgPoint]: gift => this.tellGift(gift),
    };
  }

  onInitUI() {
    const { view } = this;
    view.on('click', this.hideGift, this);
    view.listGoods.on('click', (event: PointerEvent) => event.stopPropagation());
    view.listDay.selectEnable = true;
    view.listDay.renderHandler = (cell: Node, index: number) => this.renderDay(cell, index);
    view.listDay.selectHandler = (index: number) => this.selectDay(index);
    view.list0.itemRender = CarnivalTaskItem;
    view.list0.renderHandler = (cell: CarnivalTaskItem) => cell.update();
    view.list2.itemRender = CarnivalShopItem;
    view.list2.renderHandler = (cell: CarnivalShopItem) => cell.update();
    view.tabType.selectHandler = () => this.showTab(true);
    for (const tab of view.tabType.items) UIUtil.regScript(tab, ClickEffectScript);
    countDown(view.lblTime, this.endTime, { text: '活动剩余时间{0}', ended: '活动剩余时间已结束' });
    this.updateUI();
    void CarnivalProxy.re.sendTaskCarnivalShop();
  }

  // ---- days

  private get day(): number {
    return TimeUtil.getStartDay(C_Player.createTime);
  }

  /** The midnight that ends the seventh day. */
  private get endTime(): number {
    return TimeUtil.parseIntClock(C_Player.createTime + 6 * TimeUtil.oneDayMs, 24);
  }

  private updateUI() {
    const { listDay } = this.view;
    listDay.array = days;
    const today = Math.min(this.day, days.length) - 1;
    const isNew = today !== this.today;
    this.today = today;
    if (isNew) listDay.selectedIndex = today;
    else this.openDay(this.lastIndex);
    this.updateActive();
  }

  private pathOf(day: number): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.Carnival), day);
  }

  private renderDay(cell: Node, index: number) {
    const part = <N extends Node>(name: string) => cell.getNodeByName(name) as N;
    const day = index + 1;
    const isChosen = index === this.lastIndex;
    const isLater = day > this.day;
    part('img1').visible = index > 0;
    part('img2').visible = day < days.length;
    part<Button>('btn').selected = isChosen;
    part('imgSelect').visible = isChosen;
    const label = part<Label>('lblDay');
    label.text = StrUtil.format('第{0}天', day);
    label.strokeColor = isChosen ? '#7f1903' : '#884312';
    part('btn').gray = isLater;
    part<Image>('imgLock').visible = isLater;
    part('imgF').visible = !isLater && this.isDayOver(day);
    RPMgr.setNode(cell, this.pathOf(day));
  }

  private selectDay(index: number) {
    if (index === this.lastIndex || index < 0) return;
    if (index + 1 > this.day) {
      this.view.listDay.selectedIndex = this.lastIndex;
      UIUtil.showTips(StrUtil.format('第{0}天解锁', index + 1));
      return;
    }
    this.openDay(index);
    const { tabType } = this.view;
    if (tabType.selectedIndex) tabType.selectedIndex = 0;
    else this.showTab(true);
  }

  private openDay(index: number) {
    this.lastIndex = index;
    const { tabType, listDay } = this.view;
    let x = 0;
    tabType.items.forEach((tab, type) => {
      const [first] = type === shopTab ? [] : this.tasksOf(index + 1, type + 1);
      tab.visible = type === shopTab || !!first;
      if (first) (tab as Button).label = first.getRef()?.name ?? '';
      if (tab.visible) {
        tab.x = x + tab.width * tab.anchorX;
        x += tab.width + tabType.space;
      }
    });
    listDay.refresh();
    this.markTabs();
    if (tabType.selectedIndex < 0) tabType.selectedIndex = 0;
    else this.showTab();
  }

  // ---- tasks and goods of a day

  private tasksOf(day: number, type: number): TaskVO[] {
    return TaskProxy.re.getTasks(net.CmdTaskType.Carnival_Type)?.getDayTask(day)?.get(type) ?? [];
  }

  private isOver(day: number, type: number): boolean {
    return this.tasksOf(day, type).every(({ state }) => state === Finished);
  }

  private isDayOver(day: number): boolean {
    return taskTypes.some(type => this.tasksOf(day, type).length) && taskTypes.every(type => this.isOver(day, type));
  }

  private markTabs() {
    const day = this.lastIndex + 1;
    for (const type of taskTypes) {
      const tab = this.view.tabType.items[type - 1];
      const tasks = this.tasksOf(day, type);
      const mark = tab.getNodeByName('imgF');
      if (mark) mark.visible = tasks.length > 0 && this.isOver(day, type);
      RPMgr.setIcon(
        tasks.some(({ state }) => state === Achieved),
        tab,
      );
    }
    this.view.listDay.refresh();
  }

  private showTab(fadesIn = false) {
    const { tabType, list0, list2 } = this.view;
    const { selectedIndex } = tabType;
    const day = this.lastIndex + 1;
    const isShop = selectedIndex === shopTab;
    list0.visible = !isShop;
    list2.visible = isShop;
    if (isShop)
      list2.array = [
        ...CarnivalRefMgr.it.getCarnivalShopRefArray(day),
        ...CarnivalRefMgr.it.getCarnivalBuyRefArray(day),
      ];
    else {
      const tasks = [...this.tasksOf(day, selectedIndex + 1)];
      list0.array = tasks.sort((one, other) => rankOf(one) - rankOf(other) || one.refId - other.refId);
    }
    if (fadesIn) TweenUtil.listFadeIn(this, isShop ? list2 : list0);
  }

  // ---- points

  private updateActive() {
    const { prog, lblProg } = this.view;
    const refs = CarnivalRefMgr.it.getCarnivalActiveRefs();
    refs.forEach((ref, index) => {
      if (this.markers.has(ref.refId)) return;
      const marker = Object.assign(new CarnivalProgMarker(ref), { name: `point${ref.refId}` });
      marker.box.scale.set(index === refs.length - 1 ? 1 : 0.8);
      this.markers.set(ref.refId, prog.addChild(marker));
    });
    const markers = [...this.markers.values()];
    const full = markers.at(-1)?.need || 1;
    const points = ItemProxy.re.getCount(EItemRefId.CarnivalScore);
    prog.value = points / full;
    lblProg.text = StrUtil.brief(points);
    for (const marker of markers) {
      marker.position.set((prog.width * marker.need) / full - marker.width / 2, 26 - marker.height);
      marker.refresh();
    }
  }

  private tellGift({ x, reward }: NotificationBodies['CarnivalProgPoint']) {
    const { imgReward, listGoods, prog } = this.view;
    imgReward.x = x + prog.x;
    imgReward.width = 62 * reward.length + 46;
    showRewards(listGoods, reward);
    imgReward.visible = true;
    imgReward.scale.set(0);
    tween(imgReward, { scaleX: 1, scaleY: 1 }, 100, { replace: true });
  }

  private hideGift() {
    this.view.imgReward.visible = false;
  }

  override onClose() {
    TweenUtil.clearListFadeIn(this);
    for (const day of days) RPMgr.removeNode(this.pathOf(day));
  }
}
