import { LotteryProxy } from '#activity/lottery/LotteryProxy';
import { LotteryRefMgr } from '#activity/lottery/LotteryRefMgr';
import type { LotteryPastVO, LotteryVO } from '#activity/lottery/LotteryVO';
import { clock } from '#engine/clock';
import { host } from '#engine/host';
import { EFnId } from '#frame/enums/EFnId';
import { ELotteryName } from '#frame/enums/maps';
import { NotifyName } from '#frame/names/NotifyName';
import { LotteryMultipleReward, TimeDesc } from '#frame/texts/captions';
import { Lang } from '#frame/texts/Lang';
import { EGameTipType } from '#frame/ui/GameTipArgs';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { BaseMediator } from '#frame/window/BaseMediator';
import { openWindow } from '#frame/window/openWindow';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { C_Player } from '#player/player/PlayerVO';
import { Surprises } from '#player/popup/Surprises';
import { showAmount } from '../common/showAmount';
import type { LotteryPlayerItem } from './LotteryPlayerItem';
import { LotteryStage } from './LotteryStage';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    LotteryMainView: undefined;
  }
}

const skipKey = () => `Lottery_SKIP${C_Player.playerId}`;

/**
 * The tavern's stage. Three heroes stand on it; each draw hits one of them, a lamp says whom. From a draw on until the
 * stage stands still again its controls take no tap.
 */
export class LotteryMainView extends BaseMediator<mui.ui.lottery.LotteryMainViewUI> {
  static readonly NAME = 'LotteryMainView';
  static readonly fnId = EFnId.Recruit;
  private stage!: LotteryStage;
  private isBusy = true;
  /** Somebody new is being presented; the stage goes on when he has bowed. */
  private isPresenting = false;

  init() {
    this.viewComponent = new mui.ui.lottery.LotteryMainViewUI();
  }

  protected override reactions(): Reactions {
    const other = () => this.afterDraw(false);
    const presented = () => {
      if (this.isPresenting) this.afterDraw(false);
    };
    return {
      [CmdCode.LotteryStart]: () => this.stageDraw(),
      [CmdCode.LotterySetTimes]: () => {
        this.show();
        this.stage.swell(this.view.lbCount);
        for (const card of this.view.listCard.cells as LotteryPlayerItem[]) card.updateCardEffect();
      },
      [CmdCode.LotteryRefresh]: other,
      [CmdCode.LotteryRefreshCost]: other,
      [CmdCode.LotteryGiveUp]: other,
      [NotifyName.LotteryGetPlayerClose]: presented,
      [NotifyName.LotteryGetDebrisClose]: presented,
      [NotifyName.LotteryRefresh]: () => {
        this.show();
        this.isBusy = false;
      },
      [NotifyName.ItemsUpdate]: () => this.showPrice(),
    };
  }

  // ---- opening

  onInitUI() {
    const { view } = this;
    this.stage = new LotteryStage(view);
    view.listCard.renderHandler = (cell: LotteryPlayerItem) => cell.setData(cell.dataSource as never);
    this.tap(view.btnGO, () => this.draw());
    this.tap(view.btnRefresh, () => this.refresh());
    this.tap(view.btnGiveUp, () => this.giveUp());
    this.tap(view.btnMinus, () => this.setTimes(-1));
    this.tap(view.btnAdd, () => this.setTimes(1));
    this.tap(view.btnMax, () => this.setTimes(Number.POSITIVE_INFINITY));
    this.tap(view.btnAuto, () => this.openAuto());
    view.imgCardGood.on('click', this.tellLuck, this);
    view.btnSkip.selected = host.storage.get(skipKey()) === '1';
    view.btnSkip.on('change', this.keepSkip, this);
    this.stage.close();
    this.show();
    this.showTime();
    clock.loop(1000, this, this.showTime);
    void this.begin();
  }

  /** While the stage moves, nothing else begins. */
  private tap(button: mui.ui.lottery.LotteryMainViewUI['btnGO'], act: () => void) {
    button.on('click', () => {
      if (!this.isBusy) act();
    });
  }

  private async begin() {
    const rise = () => this.stage.raise(() => this.show(), this.rest);
    if (this.timeLeft > 0) return clock.once(100, this, rise);
    try {
      await LotteryProxy.re.sendLotteryRefresh(false);
    } finally {
      if (!this.view.destroyed) rise();
    }
  }

  private readonly rest = () => {
    this.isBusy = false;
  };

  private keepSkip() {
    const { btnSkip } = this.view;
    if (this.isBusy) btnSkip.selected = host.storage.get(skipKey()) === '1';
    else host.storage.set(skipKey(), btnSkip.selected ? '1' : '0');
  }

  // ---- what there is

  private get deal(): LotteryVO | null {
    return LotteryProxy.re.getLotteryVO();
  }

  private show() {
    this.view.listCard.array = this.deal?.getLotteryGeneralVOs() ?? [];
    this.showBottom();
  }

  /** All but the cards. */
  private showBottom() {
    const { deal, view } = this;
    const config = LotteryRefMgr.it.getLotteryConfigRef();
    if (!deal || !config) return;
    const isFresh = !deal.index.length;
    const [least, most] = LotteryRefMgr.it.getLotteryCosttTimesMinMax(deal.nextDraw);
    view.boxMultiple.visible = isFresh && deal.totalCount >= config.extractNumOpen;
    view.lbReward.text = LotteryMultipleReward[deal.times - 1];
    view.btnMinus.disabled = deal.times <= least;
    view.btnAdd.disabled = deal.times >= most;
    view.btnGiveUp.visible = !isFresh;
    view.btnAuto.visible = isFresh;
    view.btnAuto.gray = C_Player.vipLevel < config.autoVipLevel;
    view.boxSkip.visible = deal.totalCount >= config.skipShowNum;
    this.showPrice();
    this.showLuck(deal);
  }

  private get price() {
    const { deal } = this;
    return deal && ItemFactory.it.key2Item(LotteryRefMgr.it.getLotteryCostRef(deal.nextDraw, deal.times)?.cost);
  }

  private showPrice() {
    const { price, view } = this;
    if (!price) return;
    showAmount(view.imgItem, view.lbCount, price);
    view.lbCount.color = price.isEnough() ? '#ffffff' : '#ff1616';
  }

  private showLuck({ luckyRound, lucky }: LotteryVO) {
    const ref = LotteryRefMgr.it.getLotteryLuckyRef(luckyRound);
    if (!ref) return;
    const { proGood, lbGood, imgCardGood } = this.view;
    proGood.skin = `ui/gg/jdt_09_0${ref.assignOrder - 2}.png`;
    proGood.value = lucky / ref.lucky;
    lbGood.text = `${lucky}/${ref.lucky}`;
    imgCardGood.skin = `ui/lottery/ck_03_0${ref.assignOrder + 1}.png`;
  }

  private tellLuck() {
    const { imgTalentTips, lbTalentTips } = this.view;
    const { deal } = this;
    const ref = deal && LotteryRefMgr.it.getLotteryLuckyRef(deal.luckyRound);
    if (!ref || imgTalentTips.visible) return;
    lbTalentTips.text = StrUtil.format(Lang.x28, ref.lucky - deal.lucky, ELotteryName[ref.assignOrder]);
    imgTalentTips.visible = true;
    clock.once(2000, this, this.hideLuck);
  }

  private hideLuck() {
    this.view.imgTalentTips.visible = false;
  }

  private get timeLeft(): number {
    const seconds = LotteryRefMgr.it.getLotteryConfigRef()?.refrestTime ?? 0;
    return (this.deal?.lastRefreshTime ?? 0) + seconds * 1000 - TimeUtil.serverTime;
  }

  private showTime() {
    const left = this.timeLeft;
    this.view.lbTime.text =
      left > 0
        ? TimeUtil.leftTime(left, `mm[${TimeDesc.Minute}]ss[${TimeDesc.Second}]`)
        : StrUtil.format(Lang.x23, '00', '00');
  }

  // ---- what one can do

  private draw() {
    const { price, view } = this;
    if (price && GoodsUtils.goodsCheck(price)) void spend(view.btnGO, () => this.startDraw());
  }

  /** Whoever joins the crew makes it stronger, which must not tell of him before the lamp does. */
  private async startDraw() {
    Surprises.it.begin('draw');
    try {
      await LotteryProxy.re.sendLotteryStart();
    } catch (error) {
      Surprises.it.end('draw');
      throw error;
    }
  }

  private refresh() {
    const { btnRefresh } = this.view;
    if (this.timeLeft <= 0) return void spend(btnRefresh, () => LotteryProxy.re.sendLotteryRefresh());
    const ref = LotteryRefMgr.it.getLotteryRefreshCostRef(this.deal?.manualRefreshCount ?? 0);
    const cost = ItemFactory.it.key2Item(ref?.cost);
    UIUtil.showGameTips({
      title: Lang.x24,
      type: EGameTipType.Html,
      content: StrUtil.format(Lang.x25, `${cost?.count ?? 0}${cost?.getName() ?? ''}`),
      confirmCb: () => void spend(btnRefresh, () => LotteryProxy.re.sendLotteryRefreshCost()),
    });
  }

  private giveUp() {
    UIUtil.showGameTips({
      title: Lang.x26,
      type: EGameTipType.Html,
      content: Lang.x27,
      thisLoginTipType: CommonName.LotteryGiveUp,
      confirmCb: () => void spend(this.view.btnGiveUp, () => LotteryProxy.re.sendLotteryGiveUp()),
    });
  }

  private setTimes(change: number) {
    const { deal, view } = this;
    if (!deal) return;
    const [, most] = LotteryRefMgr.it.getLotteryCosttTimesMinMax(deal.nextDraw);
    const times = Math.min(most, deal.times + change);
    void spend([view.btnMinus, view.btnAdd, view.btnMax], () => LotteryProxy.re.sendLotterySetTimes(times));
  }

  private openAuto() {
    const level = LotteryRefMgr.it.getLotteryConfigRef()?.autoVipLevel ?? 0;
    if (C_Player.vipLevel >= level) openWindow('LotteryAutoDialog');
    else UIUtil.showTips(StrUtil.format(Lang.w149, level));
  }

  // ---- a draw

  private stageDraw() {
    const past = LotteryProxy.re.getLotteryPastVO();
    if (!past) return;
    this.isBusy = true;
    this.stage.hidePanels();
    const reveal = () => this.reveal(past);
    if (!this.view.btnSkip.selected) return this.stage.sweep(past, reveal);
    this.stage.showNumbers(false);
    clock.once(150, this, reveal);
  }

  private reveal(past: LotteryPastVO) {
    const drawn = past.getLotteryGeneralVO();
    const { imgDebrisIcon, lblDebris } = this.view;
    imgDebrisIcon.skin = `ui/lottery/ck_03_0${(drawn?.getGeneralRef()?.color ?? 3) + 1}.png`;
    lblDebris.text = `x${past.newNum - past.oldNum}`;
    this.stage.card(past.lotteryIndex)?.sprite(
      () => {},
      () => this.stage.darken(),
    );
    this.stage.showGain(past.lotteryIndex, () => {
      if (!past.isNew || !drawn) return this.afterDraw(true);
      this.isPresenting = true;
      this.sendNotification(NotifyName.LotteryGetPlayerDebris, drawn.general);
    });
  }

  /** The stage goes on: with the cards that are left, or with three others. */
  private afterDraw(stampLast: boolean) {
    Surprises.it.end('draw');
    this.isPresenting = false;
    this.isBusy = true;
    const change = () => this.stage.change(() => this.show(), this.rest);
    if (this.deal?.index.length) {
      this.stage.darken();
      this.stage.showPanels();
      this.stamp(this.rest);
    } else if (stampLast) {
      this.stamp(() => {});
      clock.once(1300, this, change);
    } else change();
  }

  /** The drawn card gets its mark. */
  private stamp(done: () => void) {
    const card = this.stage.card(LotteryProxy.re.getLotteryPastVO()?.lotteryIndex ?? 0);
    this.showBottom();
    if (!card) return done();
    card.updatePro();
    this.stage.showNumbers(true);
    clock.once(500, this, () => card.setExtract(true, done));
  }

  override onClose() {
    Surprises.it.end('draw');
    this.stage.end();
  }
}
