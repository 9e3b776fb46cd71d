/** What a turn costs: tickets as long as there are enough, else the other. */
export interface LuckyTurnConfigRef {
  refId: number;
  oneCost: string;
  tenCost: string;
  oneItemCost: string;
  tenItemCost: string;
  /** After so many turns at the latest there is a great prize. */
  bigRewardCount: number;
}

/** A field of the wheel. */
export interface LuckyTurnLotteryRef {
  refId: number;
  reward: string;
  /** Above 0 for a great prize. */
  bigReward: number;
  /** Its chance, beside those of the others. */
  weight: number;
}

/** A gift for so many turns. */
export interface LuckyTurnProcessRewardRef {
  refId: number;
  /** One stretch follows the other. */
  turn: number;
  needCount: number;
  reward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    luckyTurnConfigRef: LuckyTurnConfigRef;
    luckyTurnLotteryRef: LuckyTurnLotteryRef;
    luckyTurnProcessRewardRef: LuckyTurnProcessRewardRef;
  }
}
