import { randomInt } from '#engine/random';
import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { ScriptedServer } from './ScriptedServer';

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
    this.answers[CmdCode.ShopPurchaseItem] = ({ body }) => {
      if (!this.items.get(coin)) return 7;
      this.purchases.push(body.count);
      this.give(coin, -1);
      this.give(body.shopItemRefId, 1);
      return { item: { refId: body.shopItemRefId, purchaseTimes: this.items.get(body.shopItemRefId) } };
    };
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
  readonly items = new Map([[coin, 20]]);
  private purchases = 0;

  static get re(): MarketProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.ItemBc, this, ({ itemList }: net.CmdItemsBC) => {
      for (const { refId, count } of itemList) this.items.set(refId, count);
    });
  }

  /** Gives each purchase a number of its own, by which the server's list tells them apart. */
  async buy(): Promise<number> {
    const count = ++this.purchases;
    await NetMgr.it.send(CmdCode.ShopPurchaseItem, { shopId: 1, shopItemRefId: randomInt(2, 5), count });
    return count;
  }

  clear() {}
}
