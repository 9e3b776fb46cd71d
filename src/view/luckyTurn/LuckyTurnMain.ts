import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { LuckyTurnProxy, type LuckyTurnResult } from '#activity/luckyTurn/LuckyTurnProxy';
import type { LuckyTurnConfigRef } from '#activity/luckyTurn/luckyTurnRefs';
import { clock } from '#engine/clock';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { EFnId } from '#frame/enums/EFnId';
import { SoundMgr } from '#frame/sound/SoundMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { followBag } from '../common/followBag';
import { showAmount } from '../common/showAmount';
import type { GoodsGrid } from '../goods/GoodsGrid';
import { LuckyTurnProgPoint } from './LuckyTurnProgPoint';
import { placeGifts } from './placeGifts';
import { Spin } from './Spin';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LuckyTurnMain: undefined;
  }
}

const { One_Times, Ten_Times } = net.CmdBuyType;
const caption = '转盘次数:';
/** Between the wheel's stop and the prize; ms. */
const breath = 500;
const markPlace = { x: -17, y: -7 };

/** The lucky wheel: the hand goes round and stops where the server has said. */
export class LuckyTurnMain extends BaseMediator<mui.ui.luckyTurn.LuckyTurnMainUI> {
  static readonly NAME = 'LuckyTurnMain';
  static readonly fnId = EFnId.LuckyTurn;
  private activity: DActivityVO | null = null;
  private isFree = false;
  private oneCost: ItemVO | null = null;
  private tenCost: ItemVO | null = null;
  private spin!: Spin;

  init() {
    this.toDialog();
    this._atlasNames = ['single/activity/xyzp_01.png'];
    this.viewComponent = new mui.ui.luckyTurn.LuckyTurnMainUI();
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.LuckyTurnInfo]: () => {
        this.updateUI();
        this.updateFree();
      },
      [CmdCode.LuckyTurnDigs]: result => this.onResult(result),
      [CmdCode.LuckyTurnProcessReward]: () => this.updateProg(),
    };
  }

  onInitUI() {
    const { view } = this;
    const { btnOne, btnTen, btnRank, btnRankReward, check, lblTime, box } = view;
    this.activity = DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.LuckyTurn);
    if (!this.activity) {
      UIUtil.showTips('活动已结束');
      this.destroy();
      return;
    }
    this.spin = new Spin(view.imgHand);
    btnOne.on('click', () => this.draw(One_Times));
    btnTen.on('click', () => this.draw(Ten_Times));
    btnRank.on('click', () => openWindow('ActRankView', [this.activity!.activityId, caption]));
    btnRankReward.on('click', () => openWindow('ActRankReward', [this.activity!.activityId, this.rankRows, caption]));
    check.selected = CommonProxy.re.getValue(CommonName.LuckyTurnCheck) === 'true';
    check.on('change', () =>
      CommonProxy.re.sendPlayerAppendInfoSave(CommonName.LuckyTurnCheck, String(check.selected)),
    );
    this.updateUI();
    this.updateFree();
    countDown(lblTime, this.activity.endTime);
    box.scale.set(0);
    tween(box, { scaleX: 1, scaleY: 1 }, 100);
  }

  override onClose() {
    this.spin?.stop();
    this.enableLock(false);
  }

  private get rankRows() {
    return this.activity?.safeGetRef(DActivityRef.moduleConsumeRankRewardRef) ?? [];
  }

  // ---- the wheel

  private updateUI() {
    const { box, img } = this.view;
    const refMgr = LuckyTurnProxy.re.getRefMgr();
    const config = refMgr?.getConfig();
    if (!this.activity || !refMgr || !config) return;
    const rows = refMgr.getLotteryRefs();
    for (const mark of [...img.nodes]) mark.destroy();
    box.nodes.forEach((cell, slot) => {
      const row = rows[slot];
      cell.visible = !!row;
      if (!row) return;
      GoodsUtils.regVOCtrlScript(cell as GoodsGrid, ItemFactory.it.key2Item(row.reward), true);
      if (row.bigReward > 0)
        img.addChild(new mui.ui.luckyTurn.BigRewardUI()).position.set(cell.x + markPlace.x, cell.y + markPlace.y);
    });
    followBag(this.view, () => this.showCosts(config));
    this.updateProg();
  }

  /** Tickets come first, as long as there are enough of them. */
  private showCosts({ oneCost, oneItemCost, tenCost, tenItemCost }: LuckyTurnConfigRef) {
    const { imgOne, lblOne, imgTen, lblTen } = this.view;
    const choose = (tickets: string, otherwise: string) => {
      const ticket = ItemFactory.it.key2Item(tickets);
      return ticket?.isEnough() ? ticket : ItemFactory.it.key2Item(otherwise);
    };
    this.oneCost = choose(oneItemCost, oneCost);
    this.tenCost = choose(tenItemCost, tenCost);
    showAmount(imgOne, lblOne, this.oneCost);
    showAmount(imgTen, lblTen, this.tenCost);
  }

  private updateProg() {
    const { re } = LuckyTurnProxy;
    const info = re.getInfo();
    const refMgr = re.getRefMgr();
    if (!info || !refMgr || !this.activity) return;
    const { prog, lblProg, lblDesc } = this.view;
    const { activityId } = this.activity;
    const { processTurn, processCount: count, processIds } = info;
    lblProg.text = count;
    lblDesc.text = StrUtil.format('再抽{0}次必得', (refMgr.getConfig()?.bigRewardCount ?? 0) - info.minCount);
    placeGifts(prog, LuckyTurnProgPoint, refMgr.getProcessRewardRefs(processTurn), { count }, (gift, row) =>
      gift.update(row, count, processIds.includes(row.refId), () =>
        re.sendLuckyTurnProcessReward(activityId, row.refId),
      ),
    );
  }

  private updateFree() {
    const { lblFree, lblOne, imgOne, lblFreeTime, btnOne } = this.view;
    this.isFree = (LuckyTurnProxy.re.getInfo()?.dailyFreeCount ?? 0) <= 0;
    lblFree.visible = this.isFree;
    lblOne.visible = imgOne.visible = lblFreeTime.visible = !this.isFree;
    RPMgr.setIcon(this.isFree, btnOne);
    const midnight = TimeUtil.parseIntClock(TimeUtil.serverTime) + TimeUtil.oneDayMs;
    countDown(lblFreeTime, this.isFree ? null : midnight, {
      text: '{0}后免费',
      ended: '00:00:00',
      onEnd: () => (lblFreeTime.visible = false),
    });
  }

  // ---- turning it

  private draw(buyType: net.CmdBuyType) {
    const { btnOne, btnTen } = this.view;
    const isFree = buyType === One_Times && this.isFree;
    void spend([btnOne, btnTen], async () => {
      if (!isFree && !GoodsUtils.goodsCheck(buyType === One_Times ? this.oneCost : this.tenCost)) return;
      const { reward } = await LuckyTurnProxy.re.sendLuckyTurnDigs(this.activity!.activityId, buyType);
      if (this.view.destroyed) UIUtil.showRewardGetTip(reward); // he has not waited for the wheel
    });
  }

  private onResult({ reward, buyType, refs }: LuckyTurnResult) {
    this.updateFree();
    if (this.view.check.selected || buyType === Ten_Times) {
      this.showResult(reward);
      return;
    }
    const slot =
      LuckyTurnProxy.re
        .getRefMgr()
        ?.getLotteryRefs()
        .findIndex(({ refId }) => refId === refs[0]) ?? -1;
    this.enableLock(true);
    this.spin.run(slot < 0 ? this.spin.place : slot, () => this.onStop(reward));
  }

  private onStop(reward: ItemVO[]) {
    const cell = this.view.box.nodes[this.spin.place];
    const { scaleX: size } = cell;
    const larger = size * 1.25;
    SoundMgr.it.playSound('item');
    tween(cell, { scaleX: larger, scaleY: larger }, breath / 2, {
      ease: backOut,
      done: () => tween(cell, { scaleX: size, scaleY: size }, breath / 2),
    });
    clock.once(breath, this, () => {
      this.showResult(reward);
      this.enableLock(false);
    });
  }

  private showResult(reward: ItemVO[]) {
    UIUtil.showRewardGetTip(reward);
    this.updateProg();
  }
}
