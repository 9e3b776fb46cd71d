import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** `refId` is the level. */
export interface VipLevelRef {
  refId: number;
  /** VIP experience that the level needs. */
  vipScore: number;
  /** What can be bought once at the level, and for what; nothing for a present. */
  vipGift: string;
  cost: string;
  /** More chests on the map each day. */
  addOpenCount: number;
  /** Instances that are won can be swept. */
  insSwitch: number;
}

/** Attempts that one may buy each day, by level and by the item that counts them. */
export interface VipChallengeCountRef {
  refId: number;
  itemRefId: number;
  canBuyLimit: number;
  /** What one purchase gives. */
  reward: string;
  /** Prices: rows of `ActivityCopyPriceRef` of this type. */
  priceType: number;
}

export interface VipDescRef {
  refId: number;
  vipLevel: number;
  /** With markup. */
  desc: string;
  /** 1: only guests of honour have it. */
  type: number;
  /** It has grown with this level. */
  upTips: number;
}

/** How many times the reward a level may choose, by `EInsType`. */
export interface VipMultiRewardRef {
  refId: number;
  type: number;
  count: number;
  vipLevel: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    VipLevelRef: VipLevelRef;
    VipChallengeCountRef: VipChallengeCountRef;
    VipDescRef: VipDescRef;
    FreeGiftRef: { refId: number; reward: string };
    VipMultiRewardRef: VipMultiRewardRef;
  }
}

/** The tables of VIP levels, which begin at 0. */
export class VipRefMgr {
  private readonly levels: VipLevelRef[] = [];
  private readonly counts = RefLoader.it.gainDict('VipChallengeCountRef', '${ refId }_${ itemRefId }');
  private readonly descriptions = RefLoader.it.gainDict('VipDescRef');
  private readonly gifts = RefLoader.it.gain('FreeGiftRef') ?? [];
  private readonly multiples = RefLoader.it.gainDictArr('VipMultiRewardRef', '${ type }');

  static get it(): VipRefMgr {
    return single(VipRefMgr);
  }

  constructor() {
    RefLoader.it.each('VipLevelRef', row => {
      this.levels[row.refId] = row;
    });
  }

  getVipLevelRefs(): readonly VipLevelRef[] {
    return this.levels;
  }

  getVipLevelRef(level: number): VipLevelRef | undefined {
    return this.levels[level];
  }

  /** That of the level itself when it is the highest. */
  getVipNextLevelRef(level: number): VipLevelRef | undefined {
    return this.levels[level + 1] ?? this.levels[level];
  }

  getMaxVipLevelRef(): VipLevelRef | undefined {
    return this.levels.at(-1);
  }

  getMaxLevel(): number {
    return this.getMaxVipLevelRef()?.refId ?? 0;
  }

  getChallengeCountRef(vipLevel: number, itemRefId: number): VipChallengeCountRef | null {
    return this.getVipChallengeCountRef(`${vipLevel}_${itemRefId}`);
  }

  getVipChallengeCountRef(key: string): VipChallengeCountRef | null {
    return this.counts.get(key);
  }

  getVipDescRef(refId: number): VipDescRef | null {
    return this.descriptions.get(refId);
  }

  getVipDescRefArray(vipLevel: number): VipDescRef[] {
    return this.descriptions.filter(row => row.vipLevel === vipLevel);
  }

  getVipGiftRefs() {
    return this.gifts;
  }

  getVipMultiRewardRefs(type: number): readonly VipMultiRewardRef[] {
    return this.multiples.get(type) ?? [];
  }
}
