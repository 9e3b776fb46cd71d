import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import { SysLog } from '#frame/log/loggers';
import type { CollectWordConfigRef, CollectWordRewardRef } from './collectWordRefs';

/** The tables of one activity, as they were when the player first heard of it. */
export class CollectWordRefMgr {
  /** None while the activity is unknown. */
  fnId: number | null = null;
  config: CollectWordConfigRef | null = null;
  private activityId = '';
  private rows: readonly CollectWordRewardRef[] = [];

  constructor(activityId: string) {
    this.init(activityId);
  }

  init(activityId: string) {
    if (activityId === this.activityId) return;
    this.activityId = activityId;
    // It may have begun this very moment, and the clock here be a little late.
    const activity = DActivityProxy.re.getActivityVOById(activityId);
    const config = activity?.safeGetRef(DActivityRef.collectWordConfigRef)?.[0];
    if (!activity || !config) {
      SysLog.error(`集字活动不存在：${activityId}！`);
      return;
    }
    this.config = config;
    this.fnId = config.fnId;
    const rows = activity.safeGetRef(DActivityRef.collectWordRewardRef) ?? [];
    this.rows = [...rows].sort((one, other) => one.refId - other.refId);
  }

  get costRewardRefs(): readonly CollectWordRewardRef[] {
    return this.rows;
  }

  getCostRewardRef(refId: number): CollectWordRewardRef | undefined {
    return this.rows.find(row => row.refId === refId);
  }
}
