/** A page of the rank window. */
export interface RankTypeRef {
  refId: number;
  /** `CmdRankType` */
  type: number;
  /** 1 for the list across servers. */
  remote: number;
  /** The window that shows it, as `ERankShowType`. */
  showType: number;
  fnId: number;
  order: number;
  icon: number;
  title: number;
  name: string;
  /** On the button for rewards; empty without one. */
  btnDesc: string;
  desc: string;
}

/** What everybody gets once somebody has come so far for the first time. */
export interface RankFirstPassRef {
  refId: number;
  rankType: number;
  reward: string;
  desc: string;
  /** For the server: the score that it takes. */
  need: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    RankTypeRef: RankTypeRef;
    RankFirstPassRef: RankFirstPassRef;
  }
}
