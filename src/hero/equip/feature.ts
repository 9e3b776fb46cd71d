/*
 * Registers equipment with the frame: its proxy, its screens and the way a piece's details open.
 */
import type { Feature } from '#frame/Feature';
import { openWindow } from '#frame/window/openWindow';
import { type GoodsTip, tellGoodsBy } from '#items/item/goodsTips';
import { EquipProxy } from './EquipProxy';

export const equipFeature: Feature = {
  proxies: [EquipProxy],
  // Imported only when called, so the screens stay out of the first load.
  views: async () => (await import('#view/equip/views')).default,
  install: () => tellGoodsBy(openPiece),
};

/** A piece that the player has. */
function openPiece({ goods }: GoodsTip): boolean {
  // Goods without an id of their own are no single piece, so nothing opens and the answer is
  // false.
  const piece = goods.id ? EquipProxy.re?.getEquipVO(goods.id) : null;
  if (piece) openWindow('EquipDecDialog', piece);
  return !!piece;
}
