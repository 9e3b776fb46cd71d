import { ItemProxy } from '#items/item/ItemProxy';
import type { net } from '#protocol';
import { type GemRef, GemRefMgr, type GemSlotRef } from './GemRefMgr';

/** A hero's slot with the gem in it. */
export class GemSlotInfoVO implements net.CmdGemSlotInfo {
  generalId = 0;
  slotRefId = 0;
  itemId = 0;

  static create({ generalId, slotRefId, itemId }: net.CmdGemSlotInfo): GemSlotInfoVO {
    return Object.assign(new GemSlotInfoVO(), { generalId, slotRefId, itemId });
  }

  getSlotRef(): GemSlotRef | null {
    return GemRefMgr.it.getGemSlotRef(this.slotRefId);
  }

  getGemRef(): GemRef | null {
    return GemRefMgr.it.getGemRef(this.itemId);
  }

  /** A better gem of the same type lies in the bag. */
  isReplaceRed(): boolean {
    const own = this.getGemRef();
    return (
      !!own &&
      GemRefMgr.it
        .getGemTypeRefs([own.type])
        .some(({ refId, score }) => refId !== own.refId && score > own.score && ItemProxy.re.getCount(refId) > 0)
    );
  }
}
