import { randomInt } from '#engine/random';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { body, ScriptedServer } from './ScriptedServer';

const coin = 1;

/** A game server at which things can be bought, each for a coin. Coins come by themselves now and then. */
export class MarketServer extends ScriptedServer {
  /** What the player has, by item. */
  readonly items = new Map([[coin, 20]]);
  /** Every purchase that was made, by the number that the buyer gave it. */
  readonly purchases: number[] = [];
  readonly values = new Map<string, string>();

  constructor() {
    super();
    this.answers[CmdCode.ShopPurchaseItem] = ({ body: { count, shopItemRefId: refId } }) => {
      if (!this.items.get(coin)) return 7;
      this.purchases.push(count);
      this.give(coin, -1);
      this.give(refId, 1);
      return { item: { refId, purchaseTimes: this.items.get(refId) } };
    };
    const initial: Record<string, () => object> = {
      [CmdCode.ItemList]: () => ({ item: [...this.items].map(([refId, count]) => ({ refId, count })) }),
      [CmdCode.PlayerAppendInfo]: () => ({ appends: [...this.values].map(([key, value]) => ({ key, value })) }),
    };
    this.answers[CmdCode.PlayerAllData] = ({ body: { cmdCode } }) => ({
      data: (cmdCode as number[]).map(code => ({ cmdCode: code, data: body(String(code), initial[code]?.() ?? {}) })),
    });
    this.answers[CmdCode.PlayerAppendInfoSave] = ({ body: { append } }) => {
      this.values.set(append.key, append.value);
      return {};
    };
  }

  give(refId: number, count: number) {
    this.items.set(refId, (this.items.get(refId) ?? 0) + count);
    this.push(CmdCode.ItemBc, { itemList: [{ refId, count: this.items.get(refId)!, attrs: [] }] });
  }
}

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
    return { cmdCode: CmdCode.ItemList, fn: ({ item }: net.CmdItemListRspMsg) => this.take(item) };
  }

  private take(items: net.CmdItemVO[]) {
    for (const { refId, count } of items) this.items.set(refId, count);
  }

  /** Gives each purchase a number of its own, by which the server's list tells them apart. */
  async buy(): Promise<number> {
    const count = ++this.purchases;
    await NetMgr.it.send(CmdCode.ShopPurchaseItem, { shopId: 1, shopItemRefId: randomInt(2, 5), count });
    return count;
  }

  clear() {
    this.items.clear();
  }
}
