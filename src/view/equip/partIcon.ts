import { EquipRefMgr } from '#hero/equip/EquipRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';

/** The picture of a place of equipment: its simplest piece. */
export function partIcon(part: number): string {
  const piece = EquipRefMgr.it.getEquipRefs().find(ref => ref.part === part);
  return piece ? ItemFactory.it.refId2Item(piece.refId).getIcon() : '';
}
