/** What may start a group of steps; of several groups the one whose kind has the highest number goes first. */
export enum EGuideTrigger {
  MainTask = 1,
  NearNpc = 2,
  Custom = 3,
}

/** How a step is shown. */
export enum EGuideTips {
  None = 0,
  /** Hand and ring on the target. */
  Normal = 1,
  /** Words; a tap anywhere counts. */
  Arrow = 2,
  /** Hand, ring and words. */
  Dialog = 3,
  /** Words alone. */
  Talk = 4,
  /** Hand and ring; a tap anywhere counts. */
  Finger = 5,
}

/** Where the words stand: beside the target, or at a fixed place of the screen. */
export enum EGuideTipLayout {
  None = 0,
  Top = 1,
  Right = 2,
  Bottom = 3,
  Left = 4,
  ScreenTop = 5,
  ScreenCenter = 6,
  ScreenBottom = 7,
  ScreenTopCenter = 8,
  ScreenBottomCenter = 9,
}

/** Whether the rest of the screen is dark, and whether a tap there offers to end the group. */
export enum EGuideSkip {
  MaskAndNoSkip = 0,
  MaskAndSkip = 1,
  NoMaskAndNoSkip = 2,
  NoMaskAndSkip = 3,
}

export enum EGuideUID {
  None = 0,
}

/** What steps can point at. */
export enum CGuideUid {
  /** The main task. */
  uid1 = 1,
  /** What somebody on the map asks for. */
  uid2 = 2,
  /** The button of somebody on the map. */
  uid3 = 3,
  /** A talent that can be lit. */
  uid4 = 4,
  /** What lights it. */
  uid5 = 5,
  /** The first achievement's button. */
  uid6 = 6,
  /** The next place in the line-up, among the achievements. */
  uid7 = 7,
  /** The crew. */
  uid8 = 8,
  /** The fourth place of the line-up. */
  uid9 = 9,
  /** The first hero who can take it. */
  uid10 = 10,
  /** The way home. */
  uid11 = 11,
}

export interface GuideExtra {
  /** Class of a script that runs beside the step. */
  external?: string;
  npcId?: number;
  /** How near one must come, in pixels of the map. */
  npcDist?: number;
  /** The window in which it takes place. */
  name?: string;
}

/** A step. Those of a group follow each other as in the table. */
export interface GuideRef {
  refId: number;
  group: number;
  order: number;
  /** 1: who comes back later goes on behind it. */
  must: number;
  skipType: EGuideSkip;
  /** `CGuideUid` */
  uiId: number;
  /** `GuideExtra` as JSON. */
  exeInfo: string;
  /** Taps that complete it. */
  exeCount: number;
  triggerType: EGuideTrigger;
  /** The main task, and its state. */
  triggerId: number;
  triggerState: number;
  tipType: EGuideTips;
  tipLayout: EGuideTipLayout;
  /** Markup. */
  desc: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    GuideRef: GuideRef;
  }
}
