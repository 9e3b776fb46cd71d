import { EItemFnType } from '#frame/enums/shared';
import { net } from '#protocol';
import type { ItemVO } from './ItemVO';

const isEquip = (item: ItemVO) => item.isType(net.CmdItemType.equip);
const isOf = (fnType: EItemFnType) => (item: ItemVO) => !isEquip(item) && item.fnType === fnType;
const best = [isOf(EItemFnType.Mount), isOf(EItemFnType.Pet), isOf(EItemFnType.Treasure), isEquip];

/** The order of rewards: mounts, pets, treasures, equipment, the best of each first; then all else as it came. */
export function itemSort(items: readonly (ItemVO | null)[] | null): ItemVO[] {
  const known = (items ?? []).filter(item => item?.ref) as ItemVO[];
  const groups = best.map(belongs => known.filter(belongs).sort((one, other) => other.getQuality() - one.getQuality()));
  return [...groups.flat(), ...known.filter(item => !best.some(belongs => belongs(item)))];
}
