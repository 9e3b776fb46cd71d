import type { net } from '#protocol';
import { MountPropUtils } from './MountPropUtils';
import { MountRefMgr } from './MountRefMgr';
import type { MountLevelRef, MountRef, MountStarRef } from './mountRefs';

/** A mount that the player has, or one in full growth that he looks at. */
export class MountVO {
  refId = 0;
  level = 0;
  star = 0;
  /** The rider; 0 for none. */
  generalId = 0;
  /** The rider sits on it, on the map. */
  use = false;
  private ref: MountRef | null = null;
  private power = 0;

  setDate({ refId, level, star, generalId, use }: net.CmdMountVO) {
    Object.assign(this, { refId, level, star, generalId, use });
    this.power = MountPropUtils.getMountPower(refId, this) ?? 0;
  }

  getPower(): number {
    return this.power;
  }

  getRef(): MountRef | null {
    this.ref ??= MountRefMgr.it.getMountRef(this.refId);
    return this.ref;
  }

  private get order(): number {
    return this.getRef()?.order ?? 0;
  }

  getLevelRef(): MountLevelRef | undefined {
    return MountRefMgr.it.getLevelRef(this.order, this.level);
  }

  /** None at the top. */
  getNextLevelRef(): MountLevelRef | undefined {
    return MountRefMgr.it.getLevelRef(this.order, this.level + 1);
  }

  getStarRef(): MountStarRef | undefined {
    return MountRefMgr.it.getStarRef(this.refId, this.star);
  }

  getNextStarRef(): MountStarRef | undefined {
    return MountRefMgr.it.getStarRef(this.refId, this.star + 1);
  }

  setMaxLevel() {
    this.level = MountRefMgr.it.getMaxLevel(this.order);
  }

  setMaxStar() {
    this.star = MountRefMgr.it.getMaxStar(this.refId);
  }

  clear() {
    Object.assign(this, { refId: 0, level: 0, star: 0, generalId: 0, use: false, ref: null, power: 0 });
  }
}
