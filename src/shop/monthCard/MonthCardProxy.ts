import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { PayProxy } from '../pay/PayProxy';
import { type MonthlyCardEffectRef, type MonthlyCardRef, MonthlyCardRefMgr } from './MonthlyCardRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The player's cards have changed. */
    MonthCardUpdate: undefined;
    /** An ad is asked for, which a card would spare: what starts it. */
    MonthCardAdDialog: () => void;
    [CmdCode.MonthlyCardInfo]: undefined;
    [CmdCode.MonthlyCardReward]: undefined;
  }
}

/** The player's monthly cards. Each gives something at once, something each day, and a right as long as it lasts. */
export class MonthCardProxy extends BaseProxy {
  static readonly NAME = 'MonthCardProxy';

  readonly nMonthType = { CzMonthCard: 1, ZzMonthCard: 2 };
  /** To be bought; today's gift waits; today's gift is taken. */
  readonly nState = { noBuy: 0, noGet: 1, haveGet: 2 };
  /** A card is offered before an ad, until the player has declined for this visit. */
  showBuyDialog = true;
  private cards: readonly net.CmdMonthlyCardVO[] = [];
  /** As the last purchase told it. */
  private bought: net.CmdMonthlyCardVO | null = null;

  static get re(): MonthCardProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.MonthlyCardBuyBc, this, ({ monthlyCard, reward }) => {
      this.bought = monthlyCard;
      this.cards = this.cards.map(card => (card.refId === monthlyCard.refId ? monthlyCard : card));
      this.expectGift(monthlyCard);
      showGains(reward);
      AppFacade.it.eventAll(NotifyName.MonthCardUpdate);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.MonthlyCardInfo, ({ monthlyCards }) => this.fill(monthlyCards));
  }

  override dealOClock() {
    void this.sendMonthlyCardInfo().then(() => this.sendNotification(CmdCode.MonthlyCardInfo));
  }

  clear() {
    this.cards = [];
    this.bought = null;
    this.showBuyDialog = true;
  }

  private fill(cards: readonly net.CmdMonthlyCardVO[]) {
    this.cards = cards;
    this.bought = cards.findLast(({ refId }) => refId === this.bought?.refId) ?? this.bought;
    for (const card of cards) this.expectGift(card);
  }

  /** Whoever plays on sees it wait. */
  private expectGift({ refId, effectTime }: net.CmdMonthlyCardVO) {
    const firstGift = effectTime + TimeUtil.oneDayMs;
    ExpireTimerProxy.re.add(firstGift + Second, { name: NotifyName.MonthCardUpdate, type: String(refId) });
  }

  // ---- questions

  /** By its place among the cards, from 1. */
  getMonthRef(index: number): MonthlyCardRef | undefined {
    return MonthlyCardRefMgr.it.getMonthlyCardRef(index);
  }

  getMonthRefById(refId: number): MonthlyCardRef | undefined {
    return MonthlyCardRefMgr.it.getMonthlyCardRefById(refId);
  }

  getMonthCard(refId: number): net.CmdMonthlyCardVO | undefined {
    return this.bought?.refId === refId ? this.bought : this.cards.findLast(card => card.refId === refId);
  }

  isActive(refId: number): boolean {
    const { effectTime = 0 } = this.getMonthCard(refId) ?? {};
    const days = this.getMonthRefById(refId)?.days ?? 0;
    return effectTime > 0 && effectTime + days * TimeUtil.oneDayMs > TimeUtil.serverTime;
  }

  isEffectActive(type: number): MonthlyCardEffectRef | null {
    const effect = MonthlyCardRefMgr.it.getEffectRefByType(type);
    return effect && this.isActive(effect.refId) ? effect : null;
  }

  /** Days on the calendar that follow today. */
  getRemainDays(index: number): number {
    const { refId = 0, days = 0 } = this.getMonthRef(index) ?? {};
    return days - TimeUtil.getStartDay(this.getMonthCard(refId)?.effectTime ?? 0);
  }

  /** The first daily gift comes a day after the purchase. */
  isFirstDay(index: number): boolean {
    const { effectTime = 0 } = this.getMonthCard(this.getMonthRef(index)?.refId ?? 0) ?? {};
    return TimeUtil.serverTime - effectTime < TimeUtil.oneDayMs;
  }

  /** One of `nState`. On its last day a card can be bought again as soon as the day's gift is taken. */
  getMonthCardState(index: number): number {
    const { noBuy, noGet, haveGet } = this.nState;
    const { refId = 0 } = this.getMonthRef(index) ?? {};
    if (!this.isActive(refId)) return noBuy;
    if (!this.getMonthCard(refId)?.rewarded) return noGet;
    return this.getRemainDays(index) > 0 ? haveGet : noBuy;
  }

  // ---- requests

  async buyShop(index: number): Promise<void> {
    const ref = this.getMonthRef(index);
    const product = ref && PayProxy.re.getRechargeVOByProductId(ref.productId);
    if (product) await PayProxy.re.sendGetGameOrderId(product, net.CmdPayType.MonthlyCard, String(ref.refId));
    else UIUtil.showTips('productId配置错误');
  }

  async getAward(index: number): Promise<void> {
    const ref = this.getMonthRef(index);
    if (ref) await this.sendMonthlyCardReward(ref.refId);
  }

  async sendMonthlyCardInfo(): Promise<void> {
    this.fill((await NetMgr.it.send(CmdCode.MonthlyCardInfo)).monthlyCards);
    AppFacade.it.eventAll(NotifyName.MonthCardUpdate);
  }

  async sendMonthlyCardReward(refId: number): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.MonthlyCardReward, { refId });
    showGains(reward);
    void this.sendMonthlyCardInfo();
    this.sendNotification(CmdCode.MonthlyCardReward);
  }
}
