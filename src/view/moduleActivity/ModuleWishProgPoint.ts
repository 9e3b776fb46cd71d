import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import type { ModuleConsumeRankVO } from '#activity/moduleConsumeRank/ModuleConsumeRankVO';
import type { ModuleWishProcessRewardRef } from '#activity/moduleConsumeRank/moduleConsumeRankRefs';
import { LuckyTurnProgPoint } from '../luckyTurn/LuckyTurnProgPoint';

/** A gift on the bar of wishes. */
export class ModuleWishProgPoint extends LuckyTurnProgPoint {
  show(row: ModuleWishProcessRewardRef, { activityId, historyCount, processIds }: ModuleConsumeRankVO) {
    this.update(row, historyCount, processIds.includes(row.refId), () =>
      ModuleConsumeRankProxy.re.sendModuleConsumeRankProcessReward(activityId, row.refId),
    );
  }
}
