import { Dictionary } from '#frame/containers/Dictionary';
import type { ItemSource } from '#items/item/ItemVO';
import { showGains } from '#items/item/showGains';
import type { net } from '#protocol';

/** How often the player has bought each thing in an activity's shop. */
export class ActivityShopItems {
  private readonly items = new Dictionary<net.CmdConsumeRankShopItemVO>();

  get(refId: number): net.CmdConsumeRankShopItemVO | null {
    return this.items.get(refId);
  }

  set(...items: net.CmdConsumeRankShopItemVO[]) {
    for (const item of items) this.items.set(item.refId, item);
  }

  clear() {
    this.items.clear();
  }

  /** Something was bought; the player sees what he got. */
  take(item: net.CmdConsumeRankShopItemVO, reward: readonly ItemSource[]) {
    this.set(item);
    showGains(reward);
  }
}
