/** What a skill does, why it does not yet, and where on the stage its medal is. */
export type SkillTip = readonly [name: string, desc: string, lock: string, x: number, y: number];

declare module '#mvc/bodies' {
  interface NotificationBodies {
    MountSkillTips: SkillTip;
    /** Mounts may have grown: their list is sorted anew. */
    MountListRefresh: undefined;
  }
}
