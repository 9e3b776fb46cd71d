import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { VoyageRefMgr } from '#activity/voyage/VoyageRefMgr';
import { TweenUtil } from '#frame/animation/TweenUtil';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { showRewards } from '../common/showRewards';
import { titleGains } from './titleGains';
import { VoyageItem } from './VoyageItem';
import { VoyageTaskItem } from './VoyageTaskItem';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    VoyageMain: undefined;
  }
}

/** The captain's title, what the next one gives, and what leads to it. */
export class VoyageMain extends BaseMediator<mui.ui.voyage.VoyageMainUI> {
  static readonly NAME = 'VoyageMain';
  static readonly fnId = EFnId.Voyage;
  private hasFadedIn = false;

  init() {
    this.toDialog();
    this.viewComponent = new mui.ui.voyage.VoyageMainUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.VoyageInfo]: () => this.show(),
      [CmdCode.VoyageLevelUp]: () => {
        this.show();
        openWindow('VoyageSuccess');
      },
      [CmdCode.VoyageTaskReward]: () => this.showTasks(),
      [CmdCode.VoyageTaskBc]: () => this.showTasks(),
    };
  }

  onInitUI() {
    const { list, listTask, btnPromotion } = this.view;
    list.itemRender = VoyageItem;
    list.renderHandler = (cell: VoyageItem) => cell.update(170);
    listTask.itemRender = VoyageTaskItem;
    listTask.renderHandler = (cell: VoyageTaskItem) => cell.update();
    btnPromotion.on('click', this.rise, this);
    this.show();
    this.sendNotification(NotifyName.OpenVoyage);
  }

  private rise() {
    if (!VoyageProxy.re.isCanUp()) UIUtil.showTips(Lang.w116);
    else void spend(this.view.btnPromotion, () => VoyageProxy.re.sendVoyageLevelUp());
  }

  private show() {
    const title = VoyageRefMgr.it.getTitleRef(VoyageProxy.re.getTitle());
    if (!title) return;
    const next = VoyageRefMgr.it.getTitleRef(title.next);
    const { imgCur, imgNext, imgArrow, list, boxReward, listReward, btnPromotion, lblMax } = this.view;
    imgCur.skin = getAsset(title.icon);
    if (next) imgNext.skin = getAsset(next.icon);
    else imgCur.centerX = 0;
    for (const each of [imgNext, imgArrow, boxReward, btnPromotion]) each.visible = !!next;
    lblMax.visible = !next;
    list.array = titleGains(title, next);
    if (next) showRewards(listReward, next.gift);
    this.showTasks();
  }

  private showTasks() {
    const { listTask, btnPromotion } = this.view;
    listTask.array = VoyageProxy.re.getTasks();
    if (!this.hasFadedIn) TweenUtil.listFadeIn(this, listTask);
    this.hasFadedIn = true;
    const isReady = VoyageProxy.re.isCanUp();
    btnPromotion.gray = !isReady;
    RPMgr.setIcon(isReady, btnPromotion);
  }
}
