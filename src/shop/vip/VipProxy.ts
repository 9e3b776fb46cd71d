import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { ItemFactory } from '#items/item/ItemFactory';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import type { net, Replies } from '#protocol';
import { VipCountVO } from './VipCountVO';
import { VipRefMgr } from './VipRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.VipChallengeCountInfo]: undefined;
    [CmdCode.VipChallengeCountBuy]: undefined;
    [CmdCode.VipReward]: undefined;
    [CmdCode.VipDailyGift]: undefined;
    [CmdCode.VipMultiRewardInfo]: undefined;
    [CmdCode.VipMultiRewardSet]: undefined;
  }
}

/** What the player's VIP level lets him do, as far as the server counts it. */
export class VipProxy extends BaseProxy {
  static readonly NAME = 'VipProxy';

  private readonly counts = new Dictionary<VipCountVO>();
  private readonly multiples = new Dictionary<net.CmdVipMultiReward>();
  /** Levels whose gift is taken. */
  rewardVipRefIds: readonly number[] = [];
  giftIds: readonly number[] = [];
  lastTime = 0;

  static get re(): VipProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn[] {
    return [
      initData(CmdCode.VipChallengeCountInfo, reply => this.fill(reply)),
      initData(CmdCode.VipMultiRewardInfo, ({ infos }) => this.setMultiples(infos)),
    ];
  }

  override dealOClock() {
    void this.sendVipChallengeCountInfo();
  }

  private fill({ infos, rewardVipRefIds, dailyGiftRefIds, lastTime }: Replies['2401']) {
    for (const info of infos) this.setCount(info);
    this.rewardVipRefIds = rewardVipRefIds;
    this.giftIds = dailyGiftRefIds;
    this.lastTime = lastTime;
    this.sendNotification(CmdCode.VipChallengeCountInfo);
  }

  private setCount(info: net.CmdVipChallengeCountVO) {
    const known = this.counts.get(info.itemRefId);
    if (known) known.dailyBuyCount = info.dailyBuyCount;
    else this.counts.set(info.itemRefId, VipCountVO.create(info));
  }

  private setMultiples(infos: readonly net.CmdVipMultiReward[]) {
    for (const info of infos) this.multiples.set(info.type, info);
  }

  // ---- questions

  getCountVO(itemRefId: number): VipCountVO | null {
    return this.counts.get(itemRefId);
  }

  getVipMultiInfo(type: number): net.CmdVipMultiReward | null {
    return this.multiples.get(type);
  }

  /** How many times the reward the player has chosen. */
  getVipMultiTimes(type: number): number {
    return this.getVipMultiInfo(type)?.times ?? 1;
  }

  /** Levels whose gift the player can take, and pay, now. */
  getCanReceiveIds(): number[] {
    return VipRefMgr.it
      .getVipLevelRefs()
      .filter(
        ({ refId, cost }) => C_Player.vipLevel >= refId && !this.rewardVipRefIds.includes(refId) && isPayable(cost),
      )
      .map(({ refId }) => refId);
  }

  // ---- requests

  async sendVipChallengeCountInfo(): Promise<void> {
    this.fill(await NetMgr.it.send(CmdCode.VipChallengeCountInfo));
  }

  async sendVipChallengeCountBuy(itemRefId: number, count: number): Promise<void> {
    const { countInfo } = await NetMgr.it.send(CmdCode.VipChallengeCountBuy, { itemRefId, count });
    this.setCount(countInfo);
    this.sendNotification(CmdCode.VipChallengeCountBuy);
  }

  /** Takes the gift of a level. */
  async sendVipReward(refId: number): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.VipReward, { refId });
    void this.sendVipChallengeCountInfo();
    showGains(reward);
    this.sendNotification(CmdCode.VipReward);
  }

  async sendVipDailyGift(refId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.VipDailyGift, { refId });
    void this.sendVipChallengeCountInfo();
    this.sendNotification(CmdCode.VipDailyGift);
  }

  async sendVipMultiRewardInfo(): Promise<void> {
    const { infos } = await NetMgr.it.send(CmdCode.VipMultiRewardInfo);
    this.setMultiples(infos);
    this.sendNotification(CmdCode.VipMultiRewardInfo);
  }

  /** 1 is the plain reward. */
  async sendVipMultiRewardSet(type: number, times: number): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.VipMultiRewardSet, { type, times });
    this.setMultiples([info]);
    this.sendNotification(CmdCode.VipMultiRewardSet);
  }

  clear() {
    this.counts.clear();
    this.multiples.clear();
    this.rewardVipRefIds = [];
    this.giftIds = [];
    this.lastTime = 0;
  }
}

const isPayable = (cost: string) => ItemFactory.it.key2Items(cost).every(item => item.isEnough());
