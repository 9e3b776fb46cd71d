import { TaskProxy } from '#activity/task/TaskProxy';
import { TaskRefMgr } from '#activity/task/TaskRefMgr';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { AttrUtil } from '#hero/attr/AttrUtil';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { fitList } from '../common/fitWindow';
import { showRewards } from '../common/showRewards';
import { MapTaskItem } from './MapTaskItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The scene. */
    MapTask: number;
  }
}

const { MapSmall } = net.CmdTaskType;
const valueX = 160;
const gain = '#118801';

/** What an island asks of the captain, and what he gets when all of it is done. */
export class MapTask extends BaseMediator<mui.ui.miniMap.MapTaskUI, number> {
  static readonly NAME = 'MapTask';

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.miniMap.MapTaskUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.TaskReward]: ({ type }) => type === MapSmall && this.showTasks(),
      [CmdCode.TaskInfoVobc]: tasks => tasks.some(({ type }) => type === MapSmall) && this.showTasks(),
      [CmdCode.TaskMapBigReward]: () => this.showTasks(),
    };
  }

  onInitUI() {
    const { btnPromotion, list, listReward, listTask } = this.view;
    btnPromotion.on('click', this.claim, this);
    list.itemRender = mui.ui.voyage.VoyageItemUI;
    list.renderHandler = (cell: mui.ui.voyage.VoyageItemUI) => {
      const [name, value] = cell.dataSource as [name: string, value: string];
      Object.assign(cell.lblDesc, { text: StrUtil.format(Lang.w115, name), x: valueX });
      Object.assign(cell.lblCur, { text: value, color: gain });
      cell.lblNext.visible = false;
    };
    listTask.itemRender = MapTaskItem;
    listTask.renderHandler = (cell: MapTaskItem) => cell.update();
    list.array = AttrUtil.getPropDescArr2(AttrUtil.getPropByStr(this.whole?.attrs ?? ''));
    showRewards(listReward, this.whole?.reward);
    this.showTasks();
    fitList(this.view, listTask);
    TweenUtil.listFadeIn(this, listTask);
  }

  private get whole() {
    return TaskRefMgr.it.getTaskMapBigRef(this._args);
  }

  private get isReady(): boolean {
    return !!this.whole && !!TaskProxy.re.getTasks(MapSmall)?.isCanMapBigReward(this._args);
  }

  private showTasks() {
    const { btnPromotion, imgReward, listTask } = this.view;
    const { whole, isReady } = this;
    listTask.array = TaskProxy.re.getTasks(MapSmall)?.getTasks(this._args) ?? [];
    const isTaken = !!whole && TaskProxy.re.isFinishMapBig(whole.refId);
    btnPromotion.visible = !!whole && !isTaken;
    imgReward.visible = isTaken;
    btnPromotion.gray = !isReady;
    RPMgr.setIcon(isReady && !isTaken, btnPromotion);
  }

  private claim() {
    const { whole, isReady } = this;
    if (!whole || !isReady) UIUtil.showTips(Lang.w116);
    else void spend(this.view.btnPromotion, () => TaskProxy.re.sendTaskMapBigReward(whole.refId));
  }
}
