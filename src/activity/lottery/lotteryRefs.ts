/** Row 1 says it all. */
export interface LotteryConfigRef {
  refId: number;
  /** Seconds between free refreshes. */
  refrestTime: number;
  /** Draws before one may choose a multiple. */
  extractNumOpen: number;
  autoVipLevel: number;
  /** Coins of one automatic draw. */
  autoCostCoin: number;
  /** Draws before the lamp can be skipped. */
  skipShowNum: number;
}

/** What the n-th draw of a deal costs, by the multiple. */
export interface LotteryCostRef {
  refId: number;
  times: number;
  cost: string;
}

/** A hero who may stand on the stage. */
export interface LotteryGeneralRef {
  refId: number;
  /** Beside the others. */
  weight: number;
  /** Shards of one draw. */
  num: number;
  /** The deal of a new captain that brings him for sure, or the first one after it that can; 0 for none. */
  deal: number;
  /** The captain's level from which on he comes. */
  level?: number;
}

/** What the next refresh costs, by those that were paid. */
export interface LotteryRefreshCostRef {
  refId: number;
  cost: string;
}

/** After so many draws a hero of that quality comes for sure. */
export interface LotteryLuckyRef {
  refId: number;
  lucky: number;
  assignOrder: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    LotteryConfigRef: LotteryConfigRef;
    LotteryCostRef: LotteryCostRef;
    LotteryGeneralRef: LotteryGeneralRef;
    LotteryRefreshCostRef: LotteryRefreshCostRef;
    LotteryLuckyRef: LotteryLuckyRef;
  }
}
