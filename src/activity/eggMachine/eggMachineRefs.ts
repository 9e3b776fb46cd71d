export interface EggMachineConfigRef {
  refId: number;
  oneTimeCost: string;
  tenTimesCost: string;
  /** The item that the pool consists of. */
  pondType: number;
  /** So much each draw adds to the pool. */
  addPondNum: number;
  /** What lies in the pool of a full machine. */
  firstPond: number;
}

/** A kind of capsule. */
export interface EggMachineRewardRef {
  refId: number;
  reward: string;
  /** So many are in a full machine. */
  count: number;
  /** 0 for what is not shown on the machine. */
  showReward: number;
  /** 2: a share of the pool. */
  rewardType: number;
  /** That share, as a part of one. */
  rewardRate: number;
  /** Its class, from 1. */
  showType: number;
  /** The chance of the class, as a part of one. */
  showRate: number;
}

export const poolShare = 2;

/** A part of one in hundredths, with two decimals at most. */
export const percent = (share: number): number => Math.round(share * 10_000) / 100;

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    eggMachineConfigRef: EggMachineConfigRef;
    eggMachineRewardRef: EggMachineRewardRef;
  }
}
