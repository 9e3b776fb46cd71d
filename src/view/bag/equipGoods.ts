import { EquipProxy } from '#hero/equip/EquipProxy';
import type { EquipVO } from '#hero/equip/EquipVO';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';

/** As cells show it; it knows which piece it is. */
export const goodsOfPiece = ({ equipId, equipRefId }: EquipVO): ItemVO =>
  Object.assign(ItemFactory.it.refId2Item(equipRefId), { id: equipId });

/** What is worn first, then the best, then what can be worn soonest. */
function inOrder(one: EquipVO, other: EquipVO): number {
  const [ref, next] = [one.getRef(), other.getRef()];
  if (!ref || !next) return 0;
  return (
    Number(other.generalId > 0) - Number(one.generalId > 0) ||
    next.order - ref.order ||
    ref.needLevel - next.needLevel ||
    ref.refId - next.refId
  );
}

export const equipmentInBag = (): ItemVO[] =>
  EquipProxy.re
    .getEquipVOs()
    .filter(({ equipRefId }) => equipRefId)
    .sort(inOrder)
    .map(goodsOfPiece);
