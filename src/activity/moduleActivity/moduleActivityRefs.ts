/** The hub of a festival. */
export interface ModuleActivityConfigRef {
  /** The hub's function. */
  refId: number;
  name: string;
  nameTitle: string;
  bg: string;
  ruleId: number;
}

/** A place on the festival's ground. */
export interface ModuleActivityRef {
  /** The function that it leads to. */
  refId: number;
  /** `CmdEnumActivityType` of what is there; 0 for the tasks, which belong to the wishes. */
  activityType: number;
  activityName: string;
  icon: string;
  /** "x#y", or empty for the scene's own place. */
  pos: string;
}

/** Who is shown after the login, and when. */
export interface ModuleActivityRewardRef {
  refId: number;
  /** In seconds after the beginning of the festival. */
  startTime: number;
  endTime: number;
  big: string;
  btnSkin: string;
  title: string;
  reward: string;
  /** Stands before the name of what can be won. */
  typeName: string;
  /** "scale_x_y" */
  pos: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    moduleActivityConfigRef: ModuleActivityConfigRef;
    moduleActivityRef: ModuleActivityRef;
    moduleActivityRewardRef: ModuleActivityRewardRef;
  }
}
