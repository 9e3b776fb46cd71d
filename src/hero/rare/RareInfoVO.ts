import type { net } from '#protocol';
import { RareRefMgr } from './RareRefMgr';
import type { RareConfigRef, RareCountRewardRef } from './rareRefs';

/** How far the player is with the draws of one kind. */
export class RareInfoVO {
  type = 0;
  /** Free draws that he has taken today. */
  dailyFreeCount = 0;
  /** Draws that count for the rewards. */
  continueCount = 0;
  /** Rewards that he has fetched. */
  countRewardIds: readonly number[] = [];

  setDate({ type, dailyFreeCount, continueCount, countRewardIds = [] }: net.CmdRareInfo) {
    Object.assign(this, { type, dailyFreeCount, continueCount, countRewardIds });
  }

  getConfig(): RareConfigRef | null {
    return RareRefMgr.it.getConfigRef(this.type);
  }

  getCountRewardRefs(): readonly RareCountRewardRef[] {
    return RareRefMgr.it.getCountRewardRefs(this.type);
  }

  isReward(refId: number): boolean {
    return this.countRewardIds.includes(refId);
  }

  clear() {
    Object.assign(this, { type: 0, dailyFreeCount: 0, continueCount: 0, countRewardIds: [] });
  }
}
