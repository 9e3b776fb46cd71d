import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ActivityQuickOpen } from './ActivityQuickOpen';
import type { ActivityCopyPriceRef, ActivityTypeRef } from './activityRefs';
import type { EPriceType } from './EPriceType';

/** The tables that all activities share. */
export class ActivityRefMgr {
  private readonly types = RefLoader.it.gainDict('ActivityTypeRef');
  private readonly prices = RefLoader.it.gainDictArr('ActivityCopyPriceRef', '${ type }');
  private readonly quickOpens = RefLoader.it.gainDict('ActivityQuickOpen');

  static get it(): ActivityRefMgr {
    return single(ActivityRefMgr);
  }

  getActivityTypeRef(type: number): ActivityTypeRef | null {
    return this.types.get(type);
  }

  /** All kinds that a function shows. */
  getActivityTypeRefs(fnId: number): ActivityTypeRef[] {
    return this.types.filter(({ functionId }) => functionId === fnId);
  }

  getPriceRefsByType(type: EPriceType): readonly ActivityCopyPriceRef[] {
    return this.prices.get(type) ?? [];
  }

  /** After the last row the price stays. */
  getPriceRef(type: EPriceType, time: number): ActivityCopyPriceRef | undefined {
    const refs = this.getPriceRefsByType(type);
    return refs.find(ref => ref.time === time) ?? refs.at(-1);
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
