import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ActivityQuickOpen } from './ActivityQuickOpen';

/** What attempts cost that are bought beyond the free ones: `time` is the how many-eth purchase of the day. */
export interface ActivityCopyPriceRef {
  refId: number;
  type: number;
  time: number;
  cost: string;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ActivityCopyPriceRef: ActivityCopyPriceRef;
  }
}

/** The tables of activities. */
export class ActivityRefMgr {
  private readonly quickOpens = RefLoader.it.gainDict('ActivityQuickOpen');

  private readonly copyPrices = RefLoader.it.gainDictArr('ActivityCopyPriceRef', '${ type }');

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

  getPriceRefsByType(type: number): readonly ActivityCopyPriceRef[] {
    return this.copyPrices.get(type) ?? [];
  }
}
