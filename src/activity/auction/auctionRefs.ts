export interface AuctionRef {
  refId: number;
  name: string;
  reward: string;
  costItem: number;
  upsetPrice: number;
  markUp: number;
  /** Minutes since the activity's start. */
  startTime: number;
  endTime: number;
}

export enum EAuctionState {
  NotStarted,
  Bidding,
  Ended,
  Overtime,
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    auction: AuctionRef;
  }
}
