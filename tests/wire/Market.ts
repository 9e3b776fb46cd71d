import { randomInt } from '#engine/random';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { Feature } from '../../backend/Feature';

const coin = 1;
const wares = [2, 3, 4, 5];

/** A shop in which everything costs a coin. Buyers number their purchases; the number comes as `count`. */
export const marketFeature = new Feature('market');

const purchases = marketFeature.data({ numbers: [] as number[] });

marketFeature.on('created', (_, context) => void context.give([{ refId: coin, count: 20 }]));

marketFeature.handle(CmdCode.CloudBuyShopBuy, (player, { refId, buyCount }, context) => {
  purchases(player).numbers.push(buyCount);
  context.give([{ refId, count: 1 }]);
  context.pay([{ refId: coin, count: 1 }]);
  return { shopInfo: { refId, buyCount }, reward: [] };
});

/** What the back end knows. */
marketFeature.command('look', (player, _, context) => ({
  numbers: purchases(player).numbers,
  items: Object.fromEntries([coin, ...wares].map(refId => [refId, context.countOf(refId)])),
}));

/** The buyer's side. */
export class MarketProxy extends BaseProxy {
  static readonly NAME = 'TestMarketProxy';
  readonly items = new Map<number, number>();
  private purchases = 0;

  static get re(): MarketProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.ItemBc, this, ({ itemList }) => this.take(itemList));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.ItemList, ({ item }) => this.take(item));
  }

  private take(items: net.CmdItemVO[]) {
    for (const { refId, count } of items) this.items.set(refId, count);
  }

  /** Resolves with the purchase's number. */
  async buy(): Promise<number> {
    const buyCount = ++this.purchases;
    await NetMgr.it.send(CmdCode.CloudBuyShopBuy, { activityId: '', refId: wares[randomInt(0, 3)], buyCount });
    return buyCount;
  }

  look() {
    return Object.fromEntries([coin, ...wares].map(refId => [refId, this.items.get(refId) ?? 0]));
  }

  clear() {
    this.items.clear();
  }
}
