import { isHeld } from '#items/item/isHeld';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { type TalentAdvanceRef, type TalentRef, TalentRefMgr } from './TalentRefMgr';

/** Which nodes of the two chains are lit, in the order in which they were: the last ones are the newest. */
export class TalentVO {
  readonly refIds: readonly number[];
  readonly advanceIds: readonly number[];

  private constructor({ refIds = [], advanceIds = [] }: net.CmdTalentInfo) {
    this.refIds = refIds;
    this.advanceIds = advanceIds;
  }

  static create(source: net.CmdTalentInfo): TalentVO {
    return new TalentVO(source);
  }

  /** Only the next node of a chain can be lit. */
  get nextId(): number {
    return (this.refIds.at(-1) ?? 0) + 1;
  }

  get nextAdvanceId(): number {
    return (this.advanceIds.at(-1) ?? 0) + 1;
  }

  /** The level of the newest node, which the advance nodes wait for. */
  getRefIdMaxLevel(): number {
    return TalentRefMgr.it.getTalentRef(this.refIds.at(-1) ?? 0)?.level ?? 0;
  }

  canLight({ refId, level, cost }: TalentRef): boolean {
    return refId === this.nextId && level <= C_Player.level && isHeld(cost);
  }

  canAdvance({ refId, level, cost }: TalentAdvanceRef): boolean {
    const reached = Math.min(C_Player.level, this.getRefIdMaxLevel());
    return refId === this.nextAdvanceId && level <= reached && isHeld(cost);
  }
}
