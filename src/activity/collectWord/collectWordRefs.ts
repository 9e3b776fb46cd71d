/** The first row tells about the activity. */
export interface CollectWordConfigRef {
  /** The function that shows it. */
  fnId: number;
  banner: string;
  /** Letters that one may take from others on a day. */
  receiveChipNum: number;
  /** Items, joined by "#". */
  exchangeItem: string;
}

/** Letters, and what they are worth. */
export interface CollectWordRewardRef {
  refId: number;
  cost: string;
  reward: string;
  /** How often. */
  count: number;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    collectWordConfigRef: CollectWordConfigRef;
    collectWordRewardRef: CollectWordRewardRef;
  }
}
