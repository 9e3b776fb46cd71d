import { clock } from '#engine/clock';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import type { ELimitTimeGiftCondType } from '#frame/enums/shared';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { LimitTimeGiftVO } from './LimitTimeGiftVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** The gifts have been told anew, or the time of one is up. */
    [CmdCode.LimitTimeGiftInfo]: undefined;
    [CmdCode.LimitTimeGiftBuy]: undefined;
    [CmdCode.LimitTimeGiftUpdateBc]: undefined;
    [CmdCode.LimitTimeGiftRechargeBc]: undefined;
    /** Something has happened that a gift may follow. */
    LimitTimeGiftActive: ELimitTimeGiftCondType;
    /** The end of a gift, by its `refId`, has come. */
    LimitTimeGiftTimeUp: number;
    /** One that has just been offered wants to be seen. */
    LimitTimeGiftPop: undefined;
  }
}

/** The player has a moment to see what has happened. */
const pause = 1000;

/** Gifts for a short while. The server decides when there is one. */
export class LimitTimeGiftProxy extends BaseProxy {
  static readonly NAME = 'LimitTimeGiftProxy';

  private gifts: LimitTimeGiftVO[] = [];
  /** Comes up next. */
  limitTimeGiftPopRefId: number | null = null;

  static get re(): LimitTimeGiftProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.LimitTimeGiftUpdateBc, this, ({ changeInfo }) => {
      this.limitTimeGiftPopRefId = changeInfo[0]?.refId ?? null;
      this.updateLimitTimeGift(changeInfo);
      clock.once(pause, this, this.tell);
    });
    NetMgr.it.on(CmdCode.LimitTimeGiftRechargeBc, this, ({ changeInfo, reward }) => {
      this.removeLimitTimeGift(changeInfo.refId);
      showGains(reward);
      this.sendNotification(CmdCode.LimitTimeGiftRechargeBc);
    });
  }

  private tell() {
    this.sendNotification(CmdCode.LimitTimeGiftUpdateBc);
    this.sendNotification(NotifyName.LimitTimeGiftPop);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.LimitTimeGiftInfo, ({ giftInfo }) => this.fill(giftInfo));
  }

  clear() {
    clock.clear(this, this.tell);
    this.gifts = [];
    this.limitTimeGiftPopRefId = null;
  }

  private fill(list: readonly net.CmdLimitTimeGiftVO[]) {
    this.gifts = [];
    this.updateLimitTimeGift(list);
  }

  // ---- the gifts

  /** Those that can still be had. */
  getLimitTimeGifts(): LimitTimeGiftVO[] {
    return this.gifts.filter(({ remainTime }) => remainTime > 0);
  }

  updateLimitTimeGift(list: readonly net.CmdLimitTimeGiftVO[]) {
    for (const info of list) {
      const gift = new LimitTimeGiftVO(info);
      const place = this.gifts.findIndex(({ refId }) => refId === gift.refId);
      this.gifts.splice(place < 0 ? this.gifts.length : place, 1, gift);
      const end = { name: NotifyName.LimitTimeGiftTimeUp, body: gift.refId, type: String(gift.refId) };
      // The timer counts whole seconds: at the very time it would come too early, and find the gift still there.
      if (gift.remainTime > 0) ExpireTimerProxy.re.add(gift.endTime + Second, end);
    }
  }

  removeLimitTimeGift(refId: number) {
    this.gifts = this.gifts.filter(gift => gift.refId !== refId);
  }

  /** A time is up. It may be that of an earlier gift, of which there is another by now. */
  removeEnded() {
    this.gifts = this.getLimitTimeGifts();
  }

  /** The one that ends first, also when it has ended. */
  getFirstGiftByCondition(conditionType: number = 0): LimitTimeGiftVO | null {
    const gifts = this.gifts.filter(({ ref }) => ref?.conditionType === conditionType);
    return gifts.sort((one, other) => one.endTime - other.endTime)[0] ?? null;
  }

  // ---- requests

  async sendLimitTimeGiftInfo(): Promise<void> {
    this.fill((await NetMgr.it.send(CmdCode.LimitTimeGiftInfo)).giftInfo);
    this.sendNotification(CmdCode.LimitTimeGiftInfo);
  }

  async sendLimitTimeGiftBuy(refId: number): Promise<void> {
    const { giftInfo, reward } = await NetMgr.it.send(CmdCode.LimitTimeGiftBuy, { refId });
    this.removeLimitTimeGift(giftInfo.refId);
    showGains(reward);
    this.sendNotification(CmdCode.LimitTimeGiftBuy);
  }

  async sendLimitTimeGiftActive(conditionType: ELimitTimeGiftCondType): Promise<void> {
    await NetMgr.it.send(CmdCode.LimitTimeGiftActive, { conditionType });
  }
}
