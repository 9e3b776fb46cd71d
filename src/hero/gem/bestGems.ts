import { ItemProxy } from '#items/item/ItemProxy';
import type { net } from '#protocol';
import { GeneralProxy } from '../general/GeneralProxy';
import { GemProxy } from './GemProxy';
import { type GemRef, GemRefMgr, type GemSlotRef, typesOf } from './GemRefMgr';

/**
 * The best gem of the bag for each of these slots that is open and empty. Two slots may name the same gem: the server
 * knows for how many it is enough.
 */
export function bestGems(generalId: number, slots: readonly GemSlotRef[]): net.CmdGemSlotInfo[] {
  const star = GeneralProxy.re.getGeneral(generalId)?.star ?? 0;
  return slots.flatMap(slot => {
    if (slot.star > star || GemProxy.re.getAreaGemSlotInfoVO(slot.refId, generalId)) return [];
    let best: GemRef | undefined;
    for (const gem of GemRefMgr.it.getGemTypeRefs(typesOf(slot)))
      if (gem.score > (best?.score ?? -1) && ItemProxy.re.getCount(gem.refId) > 0) best = gem;
    return best ? { generalId, slotRefId: slot.refId, itemId: best.refId } : [];
  });
}
