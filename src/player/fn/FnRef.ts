import type { EFnPos } from '#frame/enums/shared';

/** A feature or a screen: its place in the tree of functions, on the main screen, and in the player's progress. */
export interface FnRef {
  /** `EFnId`; some have no name there. */
  refId: number;
  /** Conditions as players read them, joined by ";". What is open, the server alone decides. */
  finishCondition: string;
  /** Day since the server opened. */
  openDay: number;
  name: string;
  parentId: number;
  position: EFnPos;
  /** Among the functions of a position. */
  order: number;
  /** Among the children of a parent. */
  sort: number;
  canHide: number;
  /** `EFnType` */
  type: number;
  icon: number;
  obtainIcon: number;
  desc: string;
  display: number;
  /** 1 if its opening is announced. */
  enableEffect: number;
  /** 1 if its first opening of the day is kept. */
  effects: number;
  openDesc: string;
  soundId: string;
  /** 1 if it is closed while charges are hidden. */
  wxGameHide: number;
}

/** The announcement of a function. */
export interface FnOpenTips {
  refId: number;
  name: string;
  bg: number;
  title: number;
  tips: string;
  /** Skeletons, each with its place as "scale_x_y". */
  skLeft: number;
  skCenter: number;
  skRight: number;
  translateL: string;
  translateC: string;
  translateR: string;
}

/** A reward that waits for a function to open. */
export interface FnPreviewRef {
  refId: number;
  name: string;
  desc: string;
  reward: string;
  bg: number;
  sort: number;
}

/** How a kind of condition reads. */
export interface ConditionTypeRef {
  /** `ECondType` */
  refId: number;
  desc: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    FnRef: FnRef;
    FnOpenTips: FnOpenTips;
    FnPreviewRef: FnPreviewRef;
    ConditionTypeRef: ConditionTypeRef;
  }
}
