import { KfBusterRankProxy } from '#activity/busterRank/KfBusterRankProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import type { ModuleConsumeRankRefMgr } from '#activity/moduleConsumeRank/ModuleConsumeRankRefMgr';
import { EModuleShopType } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { EItemFnType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { isHeld } from '#items/item/isHeld';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { showAmount } from '../common/showAmount';
import { GoodsAddScript } from '../goods/GoodsAddScript';
import { placeGifts } from '../luckyTurn/placeGifts';
import { ModuleWishProgPoint } from './ModuleWishProgPoint';

const { ModuleConsumeRank: kind } = net.CmdEnumActivityType;

/**
 * Wishes of a festival, one or ten at a time: what they cost, the gifts for many of them, and the player's rank. It is
 * opened with its function.
 */
export abstract class ModuleConsumeRank extends BaseMediator<mui.ui.moduleActivity.ModuleLotteryUI, number> {
  static readonly NAME: string = 'ModuleConsumeRank';
  protected refMgr: ModuleConsumeRankRefMgr | null = null;
  private activity: DActivityVO | null = null;

  protected override reactions(): Reactions {
    return {
      [CmdCode.ModuleConsumeRankInfo]: () => this.showRank(),
      [CmdCode.ModuleConsumeRankActivityInfo]: () => this.update(),
      [CmdCode.ModuleConsumeRankProcessReward]: () => this.updateCount(),
      [CmdCode.ModuleConsumeRankWish]: () => {
        this.update();
        this.askRank();
      },
      [NotifyName.ItemRefresh]: item => item.fnType === EItemFnType.ModuleConsumeRank && this.updateCost(),
      [NotifyName.DActivityClose]: (type, activityId) => {
        if (type !== kind || activityId !== this.activity?.activityId) return;
        UIUtil.showTips('活动已结束', false); // several of its windows may be open
        ViewMgr.it.popTopByName(this.mediatorName);
      },
    };
  }

  onInitUI() {
    const { view } = this;
    this.refMgr = ModuleConsumeRankProxy.re.getRefMgrByfnId(this._args);
    this.activity = this.refMgr && DActivityProxy.re.getActivityVO(kind, this.refMgr.activityId!);
    const config = this.refMgr?.getConfig();
    if (!this.refMgr || !this.activity || !config) return;
    const { activityId, endTime } = this.activity;
    view.btnOne.on('click', () => void this.wish(1));
    view.btnTen.on('click', () => void this.wish(10));
    this.bindSigns(activityId, `${config.title}:`);
    view.btnActivity.visible = !!this.refMgr.getShopRefs(EModuleShopType.Gift);
    void ModuleConsumeRankProxy.re.sendModuleConsumeRankServerInfo(activityId);
    this.askRank();
    view.costItem.dataSource = ItemFactory.it.key2Item(this.refMgr.getCostRef(1)?.itemCost);
    UIUtil.regScriptFlush(view.costItem, GoodsAddScript);
    this.showPrizes(this.refMgr);
    this.update();
    countDown(view.lblTime, endTime, { ended: '活动已结束' });
    for (const url of [config.nameTitle, config.bg]) this.collectAsset(url);
    view.imgTitle.skin = config.nameTitle;
    view.imgBg.skin = config.bg;
    view.imgTips.visible = config.ruleId > 0;
    this._ruleId = config.ruleId;
  }

  protected abstract showPrizes(refMgr: ModuleConsumeRankRefMgr): void;

  /** What happens on the screen before the player reads what he has won. */
  protected async reveal(_won: readonly ItemVO[]) {}

  override onClose() {
    if (!this.refMgr) return;
    for (const part of ['gift', 'shop']) RPMgr.removeNode(RPPathMgr.p2(this.preRPPath(), part));
  }

  private bindSigns(activityId: string, caption: string) {
    const { btnActivity, btnShop, btnPreview, btnRecord, btnRank, btnRankReward } = this.view;
    btnActivity.on('click', () => {
      openWindow('ModuleActivityGift', activityId);
      CommonProxy.re.saveSameDayFirst(CommonName.ModuleConsumeRankGift);
    });
    btnShop?.on('click', () => {
      openWindow('ModuleShop', activityId);
      CommonProxy.re.saveSameDayFirst(CommonName.ModuleConsumeRankShop);
    });
    btnPreview?.on('click', () => openWindow('ModuleRewardPreview', activityId));
    btnRecord?.on('click', () => openWindow('ModuleActivityRecord', activityId));
    btnRank.on('click', () => openWindow('ActRankView', [activityId, caption, (this.info?.servers.length ?? 0) > 1]));
    btnRankReward.on('click', () => openWindow('ActRankReward', [activityId, this.refMgr!.getRewardRefs(), caption]));
    RPMgr.setNode(btnActivity, RPPathMgr.p2(this.preRPPath(), 'gift'));
    if (btnShop) RPMgr.setNode(btnShop, RPPathMgr.p2(this.preRPPath(), 'shop'));
  }

  private get info() {
    return ModuleConsumeRankProxy.re.getInfo(this.refMgr?.activityId ?? '');
  }

  private update() {
    this.updateCount();
    this.updateCost();
  }

  // ---- ranks

  private askRank() {
    void ModuleConsumeRankProxy.re.sendModuleConsumeRankInfo(this.activity!.activityId);
  }

  private showRank() {
    const place = KfBusterRankProxy.re.getRemoteRankInfo(this.activity?.activityId ?? '')?.myRank?.myRank ?? 0;
    this.view.lblRank.text = place > 0 ? StrUtil.format('第{0}名', place) : '未上榜';
  }

  // ---- prices

  private get isFree(): boolean {
    return this.info?.freeCount === 0;
  }

  /** What one wishes on, if there is enough of it. */
  private priceOf(times: number): ItemVO | null {
    const row = this.refMgr?.getCostRef(times);
    return ItemFactory.it.key2Item(isHeld(row?.itemCost) ? row!.itemCost : row?.cost);
  }

  private updateCost() {
    if (!this.refMgr) return;
    const { isFree, view } = this;
    const { lblFree, imgCost1, lblCost1, lblFreeTime, imgCost10, lblCost10, btnOne, btnTen } = view;
    const [one, ten] = [this.priceOf(1), this.priceOf(10)];
    lblFree.visible = isFree;
    imgCost1.visible = lblCost1.visible = lblFreeTime.visible = !isFree;
    showAmount(imgCost1, lblCost1, one);
    showAmount(imgCost10, lblCost10, ten);
    btnOne.visible = !!this.refMgr.getCostRef(1);
    btnTen.visible = !!this.refMgr.getCostRef(10);
    RPMgr.setIcon(isFree || isHeld(this.refMgr.getCostRef(1)?.itemCost), btnOne);
    RPMgr.setIcon(isHeld(this.refMgr.getCostRef(10)?.itemCost), btnTen);
    const midnight = TimeUtil.formatTimeHourly(TimeUtil.serverTime) + TimeUtil.oneDayMs;
    const isLastDay = midnight >= (this.activity?.endTime ?? 0);
    countDown(lblFreeTime, isFree || isLastDay ? null : midnight, { text: '{0}后免费', ended: TimeUtil.leftTime(0) });
  }

  private async wish(times: 1 | 10) {
    const { btnOne, btnTen } = this.view;
    const row = this.refMgr!.getCostRef(times);
    if (!row) return;
    await spend([btnOne, btnTen], async () => {
      const isForNothing = times === 1 && this.isFree;
      const price = this.priceOf(times);
      if (!isForNothing && price && !GoodsUtils.goodsCheck(price)) return;
      const { reward, addScore } = await ModuleConsumeRankProxy.re.sendModuleConsumeRankWish(
        this.activity!.activityId,
        row.refId,
      );
      const items = ItemFactory.it.data2Items(reward);
      await this.reveal(items);
      openWindow('ModuleRewardDialog', {
        reward: items,
        extInfo: {
          score: ItemFactory.it.ref2Item(this.refMgr!.getWishConfigRef()?.scoreItem ?? 0, addScore),
          desc: this.refMgr!.getConfig()!.title,
        },
      });
    });
  }

  // ---- gifts for many wishes

  private updateCount() {
    const { info, refMgr } = this;
    if (!info || !refMgr) return;
    const { prog, lblNum } = this.view;
    const rows = refMgr.getWishProcessRewardRefs();
    lblNum.text = info.historyCount;
    placeGifts(prog, ModuleWishProgPoint, rows, { count: info.historyCount, from: rows[0]?.min }, (gift, row) =>
      gift.show(row, info),
    );
  }
}
