/** The first row tells about the pass: whose track it is, and what its second line costs. */
export interface ZhanLingConfigRef {
  /** The function that shows it. */
  fnId: number;
  /** Of several for one function the lowest comes first. */
  order: number;
  /** Goes with the purchase. */
  refId: number;
  productId: number;
  /** Goods that advertise the second line. */
  showReward: string;
  desc: string;
  topSkin?: string;
  listSkin?: string;
  listProgSkin?: string;
  /** The picture at the head of a festival's pass. */
  iconName?: string;
}

/** A level, known by the progress that it asks for. */
export interface ZhanLingRef {
  process: number;
  reward: string;
  superReward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    zhanLingConfigRef: ZhanLingConfigRef;
    zhanLingRef: ZhanLingRef;
  }
}
