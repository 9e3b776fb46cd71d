import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';

/** As tables write goods, or as records; nothing, or an empty key, is no goods. */
export type Goods = string | ItemVO | readonly ItemVO[] | null | undefined;

export function goodsOf(goods: Goods): ItemVO[] {
  if (!goods) return [];
  if (typeof goods === 'string') return ItemFactory.it.key2Items(goods);
  return Array.isArray(goods) ? [...goods] : [goods as ItemVO];
}
