/** What draws of a kind cost: once or ten times, in money or in tickets. `refId` is the kind, a `CmdRareType`. */
export interface RareConfigRef {
  refId: number;
  cost: string;
  tenCost: string;
  itemCost: string;
  itemTenCost: string;
}

/** One prize of a kind. Tier 0 is the highest. */
export interface RareItemGroupRef {
  refId: number;
  group: number;
  grade: number;
  reward: string;
  /** How often it comes, beside the others of its kind: the server draws by it. */
  weight: number;
}

/** Given once, for so many draws of a kind. */
export interface RareCountRewardRef {
  refId: number;
  configId: number;
  count: number;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    RareConfigRef: RareConfigRef;
    RareItemGroupRef: RareItemGroupRef;
    RareCountRewardRef: RareCountRewardRef;
  }
}
