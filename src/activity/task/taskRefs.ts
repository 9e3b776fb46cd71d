/** What the tables of all kinds of tasks have in common. */
export interface TaskRef {
  refId: number;
  /** Place among the others; 0 for those that go by their `refId`. */
  order: number;
  name: string;
  desc: string;
  /** A reward key. */
  reward: string;
  /** How much is to be done. */
  count: number;
  /** The function where it is done; 1 for a place on the map, 0 for none. */
  eventId: number;
  /** That place: scene, x and y joined by "#". */
  eventData: string;
  /** "type_count_subject": see `ConditionType`. */
  finishCondition: string;
}

export interface TaskMainRef extends TaskRef {
  /** Who says `desc` when the task comes: one of the heroes, or somebody on an island. */
  speaker?: number;
  /** 0 for the last one. */
  nextTask: number;
  /** A picture that says more than the reward; 0 for none. */
  tipsImg: number;
}

/** Tasks of one type follow each other: each shows when the one before it is done. */
export interface TaskChainRef extends TaskRef {
  type: number;
  /** 0 for the first one. */
  preTask: number;
}

export interface TaskAchieveRef extends TaskRef {
  /** The chain of which it is a step. */
  type: number;
  /** The tab of the window. */
  labelType: number;
}

export interface TaskMapRef extends TaskRef {
  /** The scene. */
  mapId: number;
}

export interface CarnivalTaskRef extends TaskRef {
  days: number;
  /** The tab of its day. */
  type: number;
}

/** A chest that opens with so many active points. */
export interface ActiveRewardRef {
  refId: number;
  /** `CmdTaskType` */
  type: number;
  /** The points, as a reward key. */
  active: string;
  reward: string;
  desc: string;
}

/** For all tasks of a map together. */
export interface TaskMapBigRef {
  refId: number;
  mapId: number;
  attrs: string;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    CarnivalTaskRef: CarnivalTaskRef;
    TaskMainRef: TaskMainRef;
    TaskDailyRef: TaskChainRef;
    TaskWeekRef: TaskChainRef;
    TaskAchieveRef: TaskAchieveRef;
    TaskMapRef: TaskMapRef;
    ActiveRewardRef: ActiveRewardRef;
    TaskMapBigRef: TaskMapBigRef;
  }
}
