export interface FireworksCelebrationRef {
  /** The item that is lit. */
  refId: number;
  /** So many cost nothing. */
  freeCount: number;
  buyCost: string;
  reward: string;
  /** What hangs in the lanterns. */
  rewardPreview: string;
}

/** What a firework may bring. */
export interface FireworksCelebrationRewardRef {
  refId: number;
  /** Its class, from 1. */
  type: number;
  name: string;
  /** The chance of the class, of 10,000. */
  probability: number;
  reward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    fireworksCelebrationRef: FireworksCelebrationRef;
    fireworksCelebrationRewardRef: FireworksCelebrationRewardRef;
  }
}
