import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { Second } from '#frame/settings/ClientConst';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { type OneYuanGiftRewardRef, OneYuanrRefMgr } from './OneYuanrRefMgr';
import { OneYuanVO } from './OneYuanVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.OneYuanGifts]: undefined;
    [CmdCode.OneYuanGiftReward]: undefined;
    [CmdCode.OneYuanGiftRewardBc]: undefined;
  }
}

/** The small packs of each day: free until a moment that the server names, for money afterwards. */
export class OneYuanProxy extends BaseProxy {
  static readonly NAME = 'OneYuanProxy';

  private readonly gifts = new Dictionary<OneYuanVO>();
  private _expiredTime = 0;

  static get re(): OneYuanProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.OneYuanGiftRewardBc, this, ({ refId, reward, expiredTime, gifts }) => {
      showGains(reward);
      this.countOne(refId);
      this.fill({ gifts, expiredTime });
      this.sendNotification(CmdCode.OneYuanGiftRewardBc);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.OneYuanGifts, reply => this.fill(reply));
  }

  override dealOClock() {
    void this.sendOneYuanGifts();
  }

  private fill({ gifts, expiredTime }: { gifts: readonly net.CmdOneYuanGiftVO[]; expiredTime: number }) {
    for (const gift of gifts) this.gifts.set(gift.refId, OneYuanVO.create(gift));
    this._expiredTime = expiredTime;
    // Nobody pays with a tap on a button that still says "free".
    ExpireTimerProxy.re.add(expiredTime + Second, { name: CmdCode.OneYuanGifts });
  }

  private countOne(refId: number) {
    const gift = this.getOneYuanVO(refId) ?? OneYuanVO.create({ refId, count: 0 });
    gift.count++;
    this.gifts.set(refId, gift);
  }

  // ---- questions

  getOneYuanVO(refId: number): OneYuanVO | null {
    return this.gifts.get(refId);
  }

  getExpiredTime(): number {
    return this._expiredTime;
  }

  /** How many the player may still have. */
  getRemain(refId: number): number {
    return (OneYuanrRefMgr.it.getOneGiftRef(refId)?.count ?? 0) - (this.getOneYuanVO(refId)?.count ?? 0);
  }

  isFree({ productId }: OneYuanGiftRewardRef): boolean {
    return !productId || this.isFreeTime;
  }

  get isFreeTime(): boolean {
    return TimeUtil.serverTime < this._expiredTime;
  }

  // ---- requests

  async sendOneYuanGifts(): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.OneYuanGifts);
    this.gifts.clear();
    this.fill(reply);
    this.sendNotification(CmdCode.OneYuanGifts);
  }

  async sendOneYuanGiftReward(refId: number): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.OneYuanGiftReward, { refId });
    showGains(reward);
    this.countOne(refId);
    this.sendNotification(CmdCode.OneYuanGiftReward);
  }

  clear() {
    this.gifts.clear();
    this._expiredTime = 0;
  }
}
