import type { EQuality } from '#frame/enums/shared';

// Rows of the tables about pets. A cost is one reward key, attributes are "id_value#id_value".

/** A pet. Its id is also that of its item. */
export interface PetRef {
  refId: number;
  name: string;
  quality: EQuality;
  /** Row of `SpineStyleRef`. */
  spineId: number;
  /** The one skill that it has: rows of `PetSkillStageRef`. */
  skillRefId: number;
  /** As the handbook shows them. */
  attrs: string;
  desc: string;
}

/** Stage `order` of pet `refId`: what it costs to get there, and all that the pet gives there. Stage 1 wakes it. */
export interface PetStageRef {
  refId: number;
  order: number;
  cost: string;
  attrs: string;
}

/** A stage of the handbook. */
export interface PetBookStageRef {
  refId: number;
  cost: string;
  attrs: string;
}

/** Pets that belong together, ids joined by "#", and what that brings. */
export interface PetBookGroupRef {
  refId: number;
  desc: string;
  petRefIds: string;
  quality: EQuality;
  /** What every hero gets when none of them is missing. */
  attrs: string;
}

/** A place for a skill. `order` is the stage of the handbook that opens it. */
export interface PetSkillIndexRef {
  refId: number;
  order: number;
  unlockDesc: string;
}

/** A level of skill `refId`, from the pet's stage `order` on. */
export interface PetSkillStageRef {
  refId: number;
  level: number;
  order: number;
  name: string;
  icon: number;
  skillDesc: string;
  unlockDesc: string;
  /** What heroes learn in fights while it stands in a place: row of `SkillRef`. */
  skillId: number;
  /** Set by the list that sorts by it. */
  clientSort?: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    PetRef: PetRef;
    PetStageRef: PetStageRef;
    PetBookStageRef: PetBookStageRef;
    PetBookGroupRef: PetBookGroupRef;
    PetSkillIndexRef: PetSkillIndexRef;
    PetSkillStageRef: PetSkillStageRef;
  }
}
