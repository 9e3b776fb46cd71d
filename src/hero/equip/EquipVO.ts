/*
 * Turns a server record into a piece that can tell its score and who may wear it. The record gives
 * only numbers; the table row behind `equipRefId` is looked up on first need and then kept.
 */
import type { net } from '#protocol';
import { GeneralProxy } from '../general/GeneralProxy';
import { type EquipRef, EquipRefMgr } from './EquipRefMgr';

/** One piece of equipment. */
export class EquipVO {
  equipId = '';
  equipRefId = 0;
  /** Who wears it; 0 for nobody. */
  generalId = 0;
  randomAttrRefIds: readonly number[] = [];
  /** It is not taken apart with others. */
  lock = false;
  private ref: EquipRef | null = null;

  getRef(): EquipRef | null {
    // A row that isn't found is not remembered, so the next call looks again.
    this.ref ??= EquipRefMgr.it.getEquipRef(this.equipRefId);
    return this.ref;
  }

  getScore(): number {
    // A kind worth 100 with extras of 20 and 5 scores 125. Unknown rows add 0.
    const rolled = this.randomAttrRefIds.map(id => EquipRefMgr.it.getRandomAttrRef(id)?.score ?? 0);
    return rolled.reduce((sum, score) => sum + score, this.getRef()?.score ?? 0);
  }

  isCanWear(generalId: number): boolean {
    const general = GeneralProxy.re?.getGeneral(generalId);
    const ref = this.getRef();
    // The hero must be found, have the needed level and be of the piece's type.
    return !!general && !!ref && general.level >= ref.needLevel && general.getRef()?.type === ref.generalType;
  }

  setDate({ equipId, equipRefId, generalId, randomAttrRefIds, lock }: net.CmdEquipVO) {
    Object.assign(this, { equipId, equipRefId, generalId, randomAttrRefIds: randomAttrRefIds ?? [], lock });
  }

  clear() {
    // The kept row goes too, or `getRef` would still answer with the old kind.
    Object.assign(this, { equipId: '', equipRefId: 0, generalId: 0, randomAttrRefIds: [], lock: false, ref: null });
  }
}
