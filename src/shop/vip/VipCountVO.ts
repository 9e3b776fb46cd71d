import { ActivityRefMgr } from '#activity/delivery/ActivityRefMgr';
import type { ActivityCopyPriceRef } from '#activity/delivery/activityRefs';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { type VipChallengeCountRef, VipRefMgr } from './VipRefMgr';

/** How many attempts of a kind the player has bought today. What he may, and pays, goes by his present VIP level. */
export class VipCountVO {
  itemRefId = 0;
  dailyBuyCount = 0;

  static create({ itemRefId, dailyBuyCount }: net.CmdVipChallengeCountVO): VipCountVO {
    return Object.assign(new VipCountVO(), { itemRefId, dailyBuyCount });
  }

  getRef(): VipChallengeCountRef | null {
    return VipRefMgr.it.getChallengeCountRef(C_Player.vipLevel, this.itemRefId);
  }

  getNextRef(): VipChallengeCountRef | null {
    return VipRefMgr.it.getChallengeCountRef(C_Player.vipLevel + 1, this.itemRefId);
  }

  getBuyLimit(): number {
    return this.getRef()?.canBuyLimit ?? 0;
  }

  getBuyRemain(): number {
    return this.getBuyLimit() - this.dailyBuyCount;
  }

  getReward(): ItemVO | null {
    return ItemFactory.it.key2Items(this.getRef()?.reward)[0] ?? null;
  }

  getActivityPriceRef(): readonly ActivityCopyPriceRef[] {
    return ActivityRefMgr.it.getPriceRefsByType(this.getRef()?.priceType ?? 0);
  }

  /** Of the next purchase. The last price of the list stays. */
  getCost(): ItemVO | null {
    const prices = this.getActivityPriceRef();
    const row = prices.find(({ time }) => time === this.dailyBuyCount + 1) ?? prices.at(-1);
    return ItemFactory.it.key2Items(row?.cost)[0] ?? null;
  }
}
