/** Something that the carnival sells on one of its days. */
export interface CarnivalShopRef {
  refId: number;
  days: number;
  name: string;
  reward: string;
  /** How many one may buy in all. */
  canPayCount: number;
  /** What is paid with money; 0 for what is paid with goods. */
  productId: number;
  /** Reward keys. */
  realPrice: string;
  originalPrice: string;
  /** The least level of VIP. */
  vipLv: number;
}

/** A chest that opens with so many of the carnival's points. */
export interface CarnivalActiveRef {
  refId: number;
  needActive: string;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    CarnivalShopRef: CarnivalShopRef;
    CarnivalActiveRef: CarnivalActiveRef;
  }
}
