import { TaskProxy } from '#activity/task/TaskProxy';
import type { Button } from '#engine/controls/Button';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { SubMediator } from '#frame/window/SubMediator';
import { GeneralProxy } from '#hero/general/GeneralProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { ClickEffectScript } from '../common/ClickEffectScript';
import { prepare } from '../common/celebrate';
import { DailyTaskItem1 } from './DailyTaskItem1';
import { presentPlace } from './presentPlace';
import { isAchieved } from './showTask';

const kind = net.CmdTaskType.Achievement;
type Infos = readonly net.CmdTaskInfoVO[];

/** Achievements by topic, and the next place in the line-up that their points open. */
export class AchieveTaskMain extends SubMediator<mui.ui.daily.AchieveTaskUI> {
  static readonly NAME = 'AchievementMediator';

  init() {
    this.viewComponent = new mui.ui.daily.AchieveTaskUI();
  }

  protected override reactions(): Reactions {
    const ofKind = (infos: Infos) => infos.some(({ type }) => type === kind) && this.fill();
    return {
      [CmdCode.TaskInfoVobc]: ofKind,
      [CmdCode.TaskAutoReward]: ofKind,
      [CmdCode.TaskReward]: ({ type }) => type === kind && this.fill(),
      [CmdCode.GeneralActiveFight]: () => {
        UIUtil.showTips(Lang.w111, false);
        this.showPlace();
        this.presentPlace();
      },
      [NotifyName.ItemRefresh]: ({ refId }) => refId === EItemRefId.AchieveActive && this.showPlace(),
    };
  }

  onInitUI() {
    const { list, btnAuto, tab } = this.view;
    prepare(AchieveTaskMain.NAME, 'place');
    list.itemRender = DailyTaskItem1;
    list.renderHandler = (cell: DailyTaskItem1) => cell.updateItem();
    UIUtil.addListArrow(list);
    btnAuto.on('click', () => spend(btnAuto, () => TaskProxy.re.sendTaskAutoReward(kind)));
    tab.items.forEach((item, index) => {
      UIUtil.regScript(item, ClickEffectScript);
      RPMgr.setNode(item, this.pathOf(index));
    });
    this.showPlace();
    tab.selectHandler = () => this.fill(true);
    const waiting = tab.items.findIndex((_, index) => this.tasksOf(index)[0]?.state === net.TaskState.Achieved);
    tab.selectedIndex = Math.max(0, waiting);
    this.fill(true);
  }

  private pathOf(index: number): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.AchieveTask), index + 1);
  }

  private tasksOf(index: number) {
    return TaskProxy.re.getTasks(kind)?.getLabelTypeTasks(index + 1) ?? [];
  }

  override byTabChanged() {
    TweenUtil.listFadeIn(this, this.view.list);
  }

  private fill(fromTop = false) {
    const { btnAuto, list, tab } = this.view;
    btnAuto.gray = !TaskProxy.re.getTasks(kind)?.getTasks().some(isAchieved);
    if (tab.selectedIndex < 0) return;
    list.array = this.tasksOf(tab.selectedIndex);
    if (fromTop) list.scrollTo(0);
    tab.items.forEach((item, index) => {
      RPMgr.setIcon(this.tasksOf(index).some(isAchieved), item as Button);
    });
  }

  /** The first place that is dear or locked; when all are open, the last one. */
  private showPlace() {
    const refs = GeneralRefMgr.it.getGeneralAllFightRefs();
    const needOf = (key: string) => ItemFactory.it.key2Item(key);
    const next =
      refs.find(({ refId, need }) => {
        const item = needOf(need);
        return item && !(item.isEnough() && GeneralProxy.re.isUnlockFight(refId));
      }) ?? refs.at(-1);
    if (!next) return;
    const before = refs.find(({ refId }) => refId === next.refId - 1);
    if (before) this.view.uiCard1.dataSource = before;
    this.view.uiCard2.dataSource = next;
    const item = needOf(next.need);
    const [held, need] = [item?.getBagCount() ?? 0, item?.count ?? 0];
    this.view.progActive.value = need ? held / need : 1;
    this.view.lblProg.text = `${held}/${need}`;
  }

  private presentPlace() {
    const { view } = this;
    const seat = [view.uiCard1, view.uiCard2].findLast(({ dataSource }) =>
      GeneralProxy.re.isUnlockFight(dataSource?.refId ?? 0),
    );
    if (seat?.dataSource) presentPlace(view, seat.dataSource, seat);
  }

  protected override collectGuideNode() {
    const { btnAuto, uiCard2 } = this.view;
    this.setGuideUI('6', btnAuto); // one achievement alone seldom pays for a place
    this.setGuideUI('7', uiCard2);
  }

  override onClose() {
    TweenUtil.clearListFadeIn(this);
    this.view.tab.items.forEach((_, index) => void RPMgr.removeNode(this.pathOf(index)));
  }
}
