import type { EPriceType } from './EPriceType';

/** A kind of activity, and the function that shows it. */
export interface ActivityTypeRef {
  /** `CmdEnumActivityType` */
  refId: number;
  name: string;
  functionId: number;
  desc: string;
}

/** What the n-th purchase of one more attempt costs. */
export interface ActivityCopyPriceRef {
  refId: number;
  time: number;
  type: EPriceType;
  cost: string;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ActivityTypeRef: ActivityTypeRef;
    ActivityCopyPriceRef: ActivityCopyPriceRef;
  }
}
