import type { EAttrShowType } from '#frame/enums/shared';

/** An attribute, as `EAttrType` names it. */
export interface AttrRef {
  refId: number;
  type: number;
  name: string;
  /** The name in `EAttrType`. */
  attr: string;
  /** 1 for values in ten-thousandths. */
  percent: number;
  /** The attribute that a percentage raises; 0 for none. */
  useAttribute: number;
  /** Power of one unit. */
  rate: number;
  order: number;
  /** 0 is not shown. */
  show: EAttrShowType | 0;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    AttrRef: AttrRef;
  }
}
