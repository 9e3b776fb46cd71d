/** A race as its activity describes it. */
export interface BusterRankConfigRef {
  refId: number;
  fnId: number;
  /** `CmdActivityRankType` */
  type: number;
  bg: string;
  title: string;
  desc: string;
  /** So many places are shown. */
  maxDisplayRank: number;
}

export interface BusterRankRewardRef {
  refId: number;
  minRank: number;
  maxRank: number;
  reward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    busterRankConfigRef: BusterRankConfigRef;
    busterRankRewardRef: BusterRankRewardRef;
  }
}
