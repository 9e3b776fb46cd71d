import type { List } from '#engine/controls/List';
import type { Node } from '#engine/Node';
import { ItemRefMgr } from '#frame/tables/ItemRefMgr';
import { GoodsUtils } from '#items/item/GoodsUtils';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import { type RewardState, showRewards } from '#view/common/showRewards';
import type { GoodsGrid } from '#view/goods/GoodsGrid';

/** Goods by the name of their picture. */
export type Counted = readonly [icon: string, count: number];

/** Needs the game's tables: `goods(['crown', 1], ['compass', 20])`. */
export const goods = (...list: readonly Counted[]): ItemVO[] =>
  list.map(([icon, count]) => ItemFactory.it.ref2Item(refOf(icon), count));

/** What a list holds: `{ listReward: gifts([['crown', 1]]) }`. */
export const gifts = (all: readonly Counted[], state?: RewardState) => (list: Node) =>
  showRewards(list as List, goods(...all), state);

/** What a cell holds. */
export const gift =
  (...one: Counted) =>
  (cell: Node) =>
    void GoodsUtils.regVOCtrlScript(cell as GoodsGrid, goods(one)[0], true);

const known = new Map<string, number>();

function refOf(icon: string): number {
  if (!known.size)
    for (const { refId } of [0, 1].flatMap(kind => ItemRefMgr.it.getItemRefs(kind))) {
      const name = ItemFactory.it.ref2Item(refId, 1).getIcon().split('/').at(-1)!.replace('.png', '');
      if (!known.has(name)) known.set(name, refId);
    }
  const found = known.get(icon);
  if (!found) throw new Error(`No goods are shown as "${icon}"`);
  return found;
}
