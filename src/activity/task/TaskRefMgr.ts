import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ActiveRewardRef, TaskMapBigRef } from './taskRefs';

/** Rewards for several tasks together: chests for active points, and one for each map. */
export class TaskRefMgr {
  private readonly chests = RefLoader.it.gainDictArr('ActiveRewardRef', '${ type }');
  private readonly maps = RefLoader.it.gainDict('TaskMapBigRef', '${ mapId }');

  static get it(): TaskRefMgr {
    return single(TaskRefMgr);
  }

  /** By `CmdTaskType`. */
  getActiveRewardRefs(type: number): ActiveRewardRef[] {
    return this.chests.get(type) ?? [];
  }

  getActiveRewardRef(type: number, refId: number): ActiveRewardRef | null {
    return this.getActiveRewardRefs(type).find(ref => ref.refId === refId) ?? null;
  }

  getTaskMapBigRef(mapId: number): TaskMapBigRef | null {
    return this.maps.get(mapId);
  }
}
