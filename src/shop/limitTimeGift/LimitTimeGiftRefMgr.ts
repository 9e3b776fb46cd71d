import type { ELimitTimeGiftCondType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A gift that is offered for a short while, when something has happened. */
export interface LimitTimeGiftRef {
  refId: number;
  name: string;
  desc: string;
  /** In seconds. */
  continueTime: number;
  conditionType: ELimitTimeGiftCondType;
}

/** Of its variants the server chooses one. */
export interface LimitTimeGiftRewardRef {
  refId: number;
  index: number;
  reward: string;
  /** 1: paid with goods, which are `buyConsume`. */
  buyType: number;
  buyConsume: string;
  productId: number;
  /** What it is worth, as a percentage of its price. */
  discount: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    LimitTimeGiftRef: LimitTimeGiftRef;
    LimitTimeGiftRewardRef: LimitTimeGiftRewardRef;
  }
}

export class LimitTimeGiftRefMgr {
  private readonly gifts = RefLoader.it.gainDict('LimitTimeGiftRef');
  private readonly variants = RefLoader.it.gainDictArr('LimitTimeGiftRewardRef');

  static get it(): LimitTimeGiftRefMgr {
    return single(LimitTimeGiftRefMgr);
  }

  getLimitTimeGiftRef(refId: number): LimitTimeGiftRef | null {
    return this.gifts.get(refId);
  }

  getLimitTimeGiftRewardRef(refId: number, index: number): LimitTimeGiftRewardRef | null {
    return this.variants.get(refId)?.find(row => row.index === index) ?? null;
  }
}
