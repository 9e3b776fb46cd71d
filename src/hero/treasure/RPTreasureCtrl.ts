/*
 * Computes two red points for each treasure, one for its next star and one for its materials, each
 * under its own path. TreasureFn walks the treasure table and reads the player's state from
 * TreasureProxy, while RPTreasureCtrl declares which messages and item uses start a check. Feeding
 * and item uses start just the half they concern; onCheck runs both.
 */
import { EFnId } from '#frame/enums/EFnId';
import { EItemFnType } from '#frame/enums/shared';
import { ItemProxy } from '#items/item/ItemProxy';
import { isHeld } from '#items/item/isHeld';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPBaseFn } from '#player/redpoint/RPBaseFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TreasureProxy } from './TreasureProxy';
import { limitsOf, TreasureRefMgr } from './TreasureRefMgr';

/** Where a treasure's points are, also for its window. */
export const treasurePath = (refId: number): string => RPPathMgr.p2(RPPathMgr.prePath(EFnId.Treasure), refId);
export const treasureStarPath = (refId: number): string => RPPathMgr.p2(treasurePath(refId), 'Star');
export const treasureMaterialPath = (refId: number): string => RPPathMgr.p2(treasurePath(refId), 'Material');

class TreasureFn extends RPBaseFn {
  protected onCheck(): boolean {
    this.checkStars();
    this.checkMaterials();
    return true;
  }

  /**
   * A treasure the player lacks is judged by the cost of star 1, one at star 3 by the cost of star
   * 4.
   */
  checkStars() {
    for (const { refId } of TreasureRefMgr.it.getTreasureRefs()) {
      const treasure = TreasureProxy.re.getVO(refId);
      const next = treasure ? treasure.getNextStarRef() : TreasureRefMgr.it.getStarRef(refId, 1);
      this.toggle(isHeld(next?.cost), treasureStarPath(refId));
    }
  }

  checkMaterials() {
    for (const { refId } of TreasureRefMgr.it.getTreasureRefs()) {
      const treasure = TreasureProxy.re.getVO(refId);
      // The assertion on treasure holds because limitsOf returns an empty list without a star row,
      // so the callback does not run for a missing treasure. With a limit of 10, 9 fed and one
      // held this gives true; with 10 fed it gives false.
      const isHungry = limitsOf(treasure?.getStarRef()).some(
        ({ refId: itemId, most }) => treasure!.getMaterial(itemId).count < most && ItemProxy.re.getCount(itemId) > 0,
      );
      this.toggle(isHungry, treasureMaterialPath(refId));
    }
  }
}

/** Treasures that can be woken, gain a star or be fed. */
export class RPTreasureCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPTreasureCtrl';
  static readonly checks: Checks<RPTreasureCtrl> = {
    throttle: { news: [CmdCode.TreasureStarUp] },
    throttleStar: { uses: [EItemFnType.Treasure] },
    throttleMaterial: { news: [CmdCode.TreasureMaterial], uses: [EItemFnType.TreasureMaterial] },
  };

  readonly rpFn = new TreasureFn(this, EFnId.Treasure);

  throttleStar() {
    this.rpFn.delayFrameMethod(this.rpFn.checkStars);
  }

  throttleMaterial() {
    this.rpFn.delayFrameMethod(this.rpFn.checkMaterials);
  }
}
