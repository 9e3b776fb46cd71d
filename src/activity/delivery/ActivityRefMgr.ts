import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ActivityQuickOpen } from './ActivityQuickOpen';

/** The tables of activities. */
export class ActivityRefMgr {
  private readonly quickOpens = RefLoader.it.gainDict('ActivityQuickOpen');

  static get it(): ActivityRefMgr {
    return single(ActivityRefMgr);
  }

  getActivityQuickOpenRef(refId: number): ActivityQuickOpen | null {
    return this.quickOpens.get(refId);
  }

  getActivityQuickOpenRefs(): ActivityQuickOpen[] {
    return this.quickOpens.values;
  }

  getActivityQuickOpenRefsByType(type: number): ActivityQuickOpen[] {
    return this.quickOpens.filter(ref => ref.type === type);
  }
}
