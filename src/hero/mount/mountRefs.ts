/** A mount. Its id is also that of its item. */
export interface MountRef {
  refId: number;
  name: string;
  /** Its tier, 3 to 5: levels, frames and the colour of the name go by it. */
  order: number;
  /** Given once for having it. */
  activeReward: string;
  /** What waking it costs. */
  cost: string;
  /** Rows of `MountSkillRef` joined by "#". */
  skills: string;
  /** Row of `SpineStyleRef`. */
  spineId: number;
  /** Where the rider sits: "scale_x_y". */
  ridePos: string;
}

/** A level of all mounts of an order, which is `refId`. The cost is that of reaching it, `attrs` the whole bonus there. */
export interface MountLevelRef {
  refId: number;
  level: number;
  cost: string;
  attrs: string;
}

/** A star of one mount, in the same way. */
export interface MountStarRef {
  refId: number;
  star: number;
  cost: string;
  attrs: string;
}

export interface MountSkillRef {
  refId: number;
  name: string;
  desc: string;
  icon: number;
  /** The star from which on it works. */
  unlockStar: number;
  /** What it gives the rider: the server adds it up. */
  attrs: string;
}

/** A stage of the reins, which all mounts share. Experience is counted from the first stage on; both ends belong to it. */
export interface MountStageRef {
  refId: number;
  star: number;
  stageLv: number;
  startExp: number;
  endExp: number;
  attrs: string;
  name: string;
  icon: number;
}

/** An item that the reins grow by; `refId` is its own. */
export interface MountStageItemRef {
  refId: number;
  exp: number;
}

/** Mounts that strengthen everybody when the player has all of them: ids joined by "#". */
export interface MountBookGroupRef {
  refId: number;
  mountRefIds: string;
  attrs: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    MountRef: MountRef;
    MountLevelRef: MountLevelRef;
    MountStarRef: MountStarRef;
    MountSkillRef: MountSkillRef;
    MountStageRef: MountStageRef;
    MountStageItemRef: MountStageItemRef;
    MountBookGroupRef: MountBookGroupRef;
  }
}
