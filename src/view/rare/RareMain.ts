import { Skeleton } from '#engine/animation/Skeleton';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { RareProxy } from '#hero/rare/RareProxy';
import { RareRefMgr } from '#hero/rare/RareRefMgr';
import type { RareCountRewardRef } from '#hero/rare/rareRefs';
import { showGoodsTip } from '#items/item/goodsTips';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { isHeld } from '#items/item/isHeld';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { net } from '#protocol';
import { countDown } from '../common/countDown';
import { followBag } from '../common/followBag';
import { pay } from '../common/pay';
import { GoodsAddScript } from '../goods/GoodsAddScript';

const { One_Times: One, Ten_Times: Ten } = net.CmdBuyType;

/** Tickets, if they cover the price; else money. */
function priceOf(money: string, tickets: string): ItemVO {
  const ticket = ItemFactory.it.key2Item(tickets);
  return ticket?.isEnough() ? ticket : ItemFactory.it.key2Item(money)!;
}

/**
 * The page of one kind of draws: one for nothing each day, one or ten for a price, and rewards for many of them. Its
 * highest prizes stand in the middle.
 */
export abstract class RareMain extends SubMediator<mui.ui.rare.RareMainUI> {
  protected abstract readonly rareType: net.CmdRareType;
  private reward: ItemVO[] = [];

  init() {
    this.viewComponent = new mui.ui.rare.RareMainUI();
    this.setViewStyle();
  }

  /** Gives the page its own pictures, by `setPictures`. */
  protected abstract setViewStyle(): void;

  /** How a prize of the highest tier looks: a row of `SpineStyleRef`. */
  protected abstract styleOf(refId: number): number | undefined;

  protected setPictures(ground: string, title: string) {
    for (const url of [ground, title]) this.collectAsset(url);
    this.view.imgBg.skin = ground;
    this.view.imgTitle.skin = title;
  }

  protected override reactions(): Reactions {
    return {
      [CmdCode.RareInfo]: () => this.update(),
      [CmdCode.RareDigs]: ({ rareType, reward }) => {
        if (rareType !== this.rareType) return;
        this.reward = reward;
        this.update();
        if (this.view.check.selected) this.showReward();
        else this.startTurn();
      },
      [CmdCode.RareCountReward]: ({ rareType }) => {
        if (rareType === this.rareType) this.updateProg();
      },
    };
  }

  onInitUI() {
    const { btnOne, btnTen, btnReward, imgReward } = this.view;
    btnOne.on('click', () => void this.draw(One));
    btnTen.on('click', () => void this.draw(Ten));
    btnReward.on('click', () => openWindow('RareReward', this.rareType));
    imgReward.on('click', () => this.takeReward());
    this.showPrizes();
    this.update();
    followBag(this.view, () => this.updateCost());
  }

  private get info() {
    return RareProxy.re.getVO(this.rareType);
  }

  private get isFree(): boolean {
    return (this.info?.dailyFreeCount ?? 0) <= 0;
  }

  private update() {
    this.updateFree();
    this.updateProg();
  }

  // ---- prices

  private priceOf(buyType: net.CmdBuyType): ItemVO | null {
    const config = RareRefMgr.it.getConfigRef(this.rareType);
    if (!config) return null;
    return buyType === One ? priceOf(config.cost, config.itemCost) : priceOf(config.tenCost, config.itemTenCost);
  }

  private updateCost() {
    const { imgOne, lblOne, imgTen, lblTen, btnTen, costItem } = this.view;
    for (const [buyType, image, label] of [[One, imgOne, lblOne] as const, [Ten, imgTen, lblTen] as const]) {
      const price = this.priceOf(buyType);
      image.skin = price?.getIcon() ?? '';
      label.text = price ? StrUtil.brief(price.count) : '';
    }
    const config = RareRefMgr.it.getConfigRef(this.rareType);
    RPMgr.setIcon(isHeld(config?.itemTenCost), btnTen);
    costItem.dataSource = ItemFactory.it.key2Item(config?.itemCost);
    UIUtil.regScriptFlush(costItem, GoodsAddScript);
  }

  /** The page becomes free again only when the new day's record arrives. */
  private updateFree() {
    const { lblFree, lblOne, imgOne, boxFreeTime, lblFreeTime, btnOne } = this.view;
    const { isFree } = this;
    lblFree.visible = isFree;
    lblOne.visible = imgOne.visible = boxFreeTime.visible = !isFree;
    RPMgr.setIcon(isFree, btnOne);
    const nextDay = TimeUtil.formatTimeHourly(TimeUtil.serverTime) + TimeUtil.oneDayMs;
    countDown(lblFreeTime, isFree ? null : nextDay, {
      ended: TimeUtil.leftTime(0),
      onEnd: () => (boxFreeTime.visible = false),
    });
  }

  private async draw(buyType: net.CmdBuyType) {
    const price = this.priceOf(buyType);
    if (!price) return;
    if (buyType === One && this.isFree) price.count = 0;
    const { btnOne, btnTen } = this.view;
    await pay([btnOne, btnTen], price, () => RareProxy.re.sendRareDigs(buyType, this.rareType));
  }

  protected startTurn() {
    this.showReward();
  }

  private showReward() {
    UIUtil.showRewardGetTip(this.reward);
  }

  // ---- rewards for many draws

  /** The first that has not been fetched, and at the end the last. */
  private get step(): RareCountRewardRef | undefined {
    const steps = RareRefMgr.it.getCountRewardRefs(this.rareType);
    return steps.find(({ refId }) => !this.info?.isReward(refId)) ?? steps.at(-1);
  }

  private get isStepReached(): boolean {
    const { step, info } = this;
    return !!step && !!info && info.continueCount >= step.count && !info.isReward(step.refId);
  }

  private updateProg() {
    const { imgIcon, prog, lblProg, lbl2, lbl4, imgReward, imgBright } = this.view;
    const { step } = this;
    if (!step) return;
    const count = this.info?.continueCount ?? 0;
    const reward = ItemFactory.it.key2Item(step.reward);
    imgIcon.skin = reward?.getIcon() ?? '';
    prog.value = Math.min(1, count / step.count);
    lblProg.text = `${count}/${step.count}`;
    lbl2.text = StrUtil.format('{0}次', Math.max(0, step.count - count));
    lbl4.text = reward ? `${reward.getName()}×${reward.count}` : '';
    imgBright.visible = this.isStepReached;
    RPMgr.setIcon(this.isStepReached, imgReward);
  }

  private takeReward() {
    const { step } = this;
    if (!step) return;
    if (this.isStepReached)
      void spend(this.view.imgReward, () => RareProxy.re.sendRareCountReward(this.rareType, step.refId));
    else showGoodsTip(ItemFactory.it.key2Item(step.reward));
  }

  // ---- the highest prizes, in motion

  private showPrizes() {
    const { boxPrizes } = this.view;
    const top = RareRefMgr.it.getItemGroupRefs(this.rareType).filter(({ grade }) => grade === 0);
    top.forEach(({ reward }, index) => {
      const style = SpineStyleRefMgr.it.getRef(this.styleOf(ItemFactory.it.key2Item(reward)!.refId) ?? 0);
      if (!style) return;
      const figure = boxPrizes.addChild(new Skeleton());
      figure.position.set((boxPrizes.width * (index + 0.5)) / top.length, 360);
      figure.scale.set((top.length > 1 ? 1.35 : 4) * style.scale);
      AniMgr.it.loadSpine(figure, getAsset(style.name), each => each.play('idle'), this.mediatorName);
    });
  }
}
