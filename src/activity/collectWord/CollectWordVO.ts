import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { net, Replies } from '#protocol';
import { CollectWordRefMgr } from './CollectWordRefMgr';
import type { CollectWordRewardRef } from './collectWordRefs';

/** How the player stands in one activity of letters. */
export class CollectWordVO {
  /** Letters taken from others today, and given. */
  dailyReceiveTimes = 0;
  dailySendTimes = 0;
  /** How often he has made each exchange. */
  exchanges: net.CmdCollectWordExchangeInfo[] = [];
  readonly refMgr: CollectWordRefMgr;

  constructor(readonly activityId: string) {
    this.refMgr = new CollectWordRefMgr(activityId);
  }

  setDate({ dailyReceiveTimes, dailySendTimes, exchanges }: Replies['5420']) {
    Object.assign(this, { dailyReceiveTimes, dailySendTimes, exchanges });
  }

  updateExchanges(exchange: net.CmdCollectWordExchangeInfo | null | undefined) {
    if (!exchange) return;
    const known = this.exchanges.find(({ refId }) => refId === exchange.refId);
    if (known) known.count = exchange.count;
    else this.exchanges.push(exchange);
  }

  /** How often an exchange is still to be had. */
  getExchangeCount(refId: number): number {
    const most = this.refMgr.getCostRewardRef(refId)?.count ?? 0;
    return Math.max(0, most - (this.exchanges.find(each => each.refId === refId)?.count ?? 0));
  }

  /** He holds all that an exchange takes. */
  canExchange({ refId, cost }: CollectWordRewardRef): boolean {
    const isPaid = !cost || GoodsUtils.goodesCheck(ItemFactory.it.key2Items(cost), false, true, false);
    return this.getExchangeCount(refId) > 0 && isPaid;
  }

  /** How many letters he may still take from others today. */
  get receiveTimes(): number {
    return Math.max(0, (this.refMgr.config?.receiveChipNum ?? 0) - this.dailyReceiveTimes);
  }

  /** The letters, as items. */
  get exchangeItems(): number[] {
    return (this.refMgr.config?.exchangeItem ?? '').split('#').filter(Boolean).map(Number);
  }
}
