import type { net } from '#protocol';
import { AttrUtil } from '../attr/AttrUtil';
import type { Attributes } from '../attr/attributes';
import { GeneralProxy } from '../general/GeneralProxy';
import { limitsOf, type TreasureRef, TreasureRefMgr, type TreasureStarRef } from './TreasureRefMgr';

/** One treasure that the player has. */
export class TreasureVO {
  refId = 0;
  star = 0;
  /** What it was fed with. */
  materials: readonly net.CmdTreasureMaterial[] = [];
  private ref: TreasureRef | null = null;

  copySrc({ refId, star, materials }: net.CmdTreasureInfo): this {
    return Object.assign(this, { refId, star, materials: materials ?? [] });
  }

  getRef(): TreasureRef | null {
    this.ref ??= TreasureRefMgr.it.getTreasureRef(this.refId);
    return this.ref;
  }

  getGeneralIds(): number[] {
    return (this.getRef()?.generals ?? '').split('#').filter(Boolean).map(Number);
  }

  getStarRef(): TreasureStarRef | undefined {
    return TreasureRefMgr.it.getStarRef(this.refId, this.star);
  }

  getNextStarRef(): TreasureStarRef | undefined {
    return TreasureRefMgr.it.getStarRef(this.refId, this.star + 1);
  }

  /** To show what a treasure may become. */
  setMaxStar(): this {
    this.star = TreasureRefMgr.it.getMaxStar(this.refId);
    return this;
  }

  getMaterial(itemId: number): net.CmdTreasureMaterial {
    return this.materials.find(({ refId }) => refId === itemId) ?? { refId: itemId, count: 0 };
  }

  /** How much of a material it takes at its last star. */
  getMaterialMaxLimit(itemId: number): number {
    return limitsOf(TreasureRefMgr.it.getMaxStarRef(this.refId)).find(({ refId }) => refId === itemId)?.most ?? 0;
  }

  /** What all that it was fed of a material adds. */
  getMaterialAttr(itemId: number): Attributes {
    const gain = AttrUtil.getPropByStr(TreasureRefMgr.it.getMaterialRef(itemId)?.attrs);
    const { count } = this.getMaterial(itemId);
    for (const key of gain.keys) gain.set(key, gain.get(key)! * count);
    return gain;
  }

  /** As a bonus to the line-up is estimated, and once for each of its heroes whom the player has. */
  getPower(): number {
    const row = this.getStarRef();
    const attributes = limitsOf(row).reduce(
      (sum, { refId }) => AttrUtil.getPropMerge(sum, this.getMaterialAttr(refId)),
      AttrUtil.getPropByStr(row?.attrs),
    );
    const owned = this.getGeneralIds().filter(id => GeneralProxy.re.isHave(id)).length;
    return AttrUtil.getPropPower(attributes) * owned;
  }
}
