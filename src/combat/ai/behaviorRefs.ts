// Rows of the behaviour trees. All ids are texts.

export interface BehaviorTreeRef {
  refId: string;
  /** Row of `BehaviorRef`. */
  root: string;
  behavior: string;
}

/** A branch. */
export interface BehaviorRef {
  refId: string;
  /** `EBhvContainerType` */
  nodeType: number;
  /** The tree that owns it; "common" for those that several trees share. */
  treeId: string;
  /** Rows of any of the three tables, joined by "#". */
  children: string;
}

export interface BhvConditionRef {
  refId: string;
  /** `EBhvCdtType` */
  conditionType: number;
  data: string;
}

export interface BhvActionRef {
  refId: string;
  /** `EBhvActType` */
  actionType: number;
  data: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    BehaviorTreeRef: BehaviorTreeRef;
    BehaviorRef: BehaviorRef;
    BhvConditionRef: BhvConditionRef;
    BhvActionRef: BhvActionRef;
  }
}
