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

declare module '#frame/tables/TableRows' {
  interface TableRows {
    MountRef: MountRef;
  }
}
