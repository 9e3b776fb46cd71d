import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface FirstChargeRef {
  refId: number;
  /** Of the server, from which on it is there. */
  day: number;
  /** The pay product; 0 for what is not sold. */
  rechargeId: number;
}

/** What an offer gives on one of its days. */
export interface FirstChargeDailyRef {
  refId: number;
  day: number;
  /** Its first item leads. */
  mainReward: string;
  reward: string;
  /** The day's name before the purchase, and after it. */
  name: string;
  notRewardTips: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    FirstChargeRef: FirstChargeRef;
    FirstChargeDailyRef: FirstChargeDailyRef;
  }
}

/** The offers for whoever pays for the first time. */
export class FirstChargeRefMgr {
  private readonly offers = RefLoader.it.gain('FirstChargeRef') ?? [];
  private readonly days = RefLoader.it.gain('FirstChargeDailyRef') ?? [];

  static get it(): FirstChargeRefMgr {
    return single(FirstChargeRefMgr);
  }

  getFirstChargeRefs(): readonly FirstChargeRef[] {
    return this.offers;
  }

  getFirstChargeRef(refId: number): FirstChargeRef | undefined {
    return this.offers.find(offer => offer.refId === refId);
  }

  getFirstInfos(refId: number): FirstChargeDailyRef[] {
    return this.days.filter(day => day.refId === refId);
  }
}
