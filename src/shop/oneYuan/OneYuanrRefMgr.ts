import type { OneGiftType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { single } from '#mvc/instances';

export interface OneYuanGiftRef {
  refId: number;
  type: OneGiftType;
  /** How many one may have. */
  count: number;
}

/** The same pack: what is in it, and on which days since the server opened it is there. */
export interface OneYuanGiftRewardRef {
  refId: number;
  openMin: number;
  /** -1: for good. */
  openMax: number;
  reward: string;
  /** A pay product; 0 for what is always free. */
  productId: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    OneYuanGiftRef: OneYuanGiftRef;
    OneYuanGiftRewardRef: OneYuanGiftRewardRef;
  }
}

/** The small packs of each day. */
export class OneYuanrRefMgr {
  private readonly gifts = RefLoader.it.gainDict('OneYuanGiftRef');
  private readonly rewards = RefLoader.it.gainDict('OneYuanGiftRewardRef');

  static get it(): OneYuanrRefMgr {
    return single(OneYuanrRefMgr);
  }

  getOneGiftRef(refId: number): OneYuanGiftRef | null {
    return this.gifts.get(refId);
  }

  /** Those of all days. */
  getAllOfType(type: OneGiftType): OneYuanGiftRewardRef[] {
    return this.rewards.filter(({ refId }) => this.getOneGiftRef(refId)?.type === type);
  }

  isOfToday({ openMin, openMax }: OneYuanGiftRewardRef): boolean {
    const day = TimeUtil.openServerDay;
    return openMin <= day && (openMax === -1 || day <= openMax);
  }

  /** Those of today. */
  getOneYuanGiftRewardRefs(type: OneGiftType): OneYuanGiftRewardRef[] {
    return this.getAllOfType(type).filter(row => this.isOfToday(row));
  }
}
