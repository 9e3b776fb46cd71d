// Rows of the tables of skills. Rates and chances are in ten-thousandths, times in ms, distances in pixels of the map;
// several numbers in one cell are joined by "#".

export interface SkillRef {
  skillId: number;
  name: string;
  desc: string;
  /** 1 for what one does when no other skill is ready. */
  base: number;
  /** Its reach: one walks up to it. */
  atkDis: number;
  icon: number;
  /** Never shorter than the longest delay of its effects. */
  cd: number;
  /** So long the caster is busy with a skill or a great one; a blow ends with its animation. */
  castingTime: number;
  /** Rows of `SkillEffectRef`. */
  effect: string;
  /** 0 nothing, 1 "attack", 2 "skill1", 3 "skill2". */
  skillAct: number;
  /** 1 for those that are listed as active. */
  actType: number;
  /** Row of `SkillEffectPlayRef` at the caster. */
  playId: number;
  /** When the weapon moves. */
  skillSound: string;
}

/** One thing that a skill does. */
export interface SkillEffectRef {
  skillEffectId: number;
  /** `ESkillEffectType` */
  type: number;
  param: string;
  /** `EFindType` */
  findType: number;
  findParam: string;
  /** 0 when it is cast, else `ESkillTriggerType`. */
  trigger: number;
  probability: number;
  /** From the cast until it lands. */
  delay: number;
  /** Above 0 the aim is taken at the cast, and what shows it takes so long to fill. */
  playNow: number;
  /** 1 draws the area on the ground. */
  warning: number;
  /** Row of `SkillEffectPlayRef` where it lands. */
  playId: number;
  /** 1 shakes the screen. */
  shock: number;
  /** `EAtkType`; 0 for none. */
  atkType: number;
  /** "type_value", `EConditionType`: all must hold. */
  condition: string;
  /** Whom a sure hit or a sure critical one is for. */
  innerCdt: string;
  /** Distinct within a skill. */
  sort: number;
}

/** An effect's picture and sound. */
export interface SkillEffectPlayRef {
  playId: number;
  /** 1 at the aim, 2 a chain up to it, 3 at the caster, 4 beside the caster towards it. */
  type: number;
  /** Asset of the skeleton; for somebody who is turned into something else, his new body. */
  hitEffect: number;
  /** 1 below the figures, else above them. */
  layer: number;
  /**
   * By type: 1 scale x, scale y, down; 2 length of a piece, scale x, scale y; 3 scale x, scale y, down, degrees;
   * 4 scale x, scale y, away, degrees.
   */
  param: string;
  /** Where it lands. */
  hitSound: string;
}

/** What flies, or an area that does harm. */
export interface TrajectoryRef {
  refId: number;
  /** 1 straight on, 2 after its target. */
  type: number;
  /** Pixels a frame; 0 stands where it is. */
  speed: number;
  /** It hits who is as near. */
  atkDis: number;
  /** It waits so long, then lives so long (0: no end). */
  birthTime: number;
  aliveTime: number;
  atkType: number;
  /** 0 does no harm. */
  attackRate: number;
  /** Until it may hit the same one again. */
  attackSpeed: number;
  /** Hits until it is gone; 0: no end. */
  attackCount: number;
  /** Buff for each whom it hits; 0 for none. */
  attachBuff: number;
  /** Row of `SkillEffectPlayRef` at each whom it hits. */
  hitEffects: number;
  /** Asset of its look. */
  bulletEffect: number;
  /** 1 below the figures, else above them. */
  layer: number;
  /** 0 turns into its direction, 2 faces left or right, others stay as they are. */
  moveType: number;
  scaleSkill: number;
  /** "x#y#w#h" */
  collisionSize: string;
  /** Its own skills: passive ones react to its hits. */
  initSkill: string;
}

/** What works on somebody for a while. */
export interface BuffRef {
  buffId: number;
  /** Against those that he has: 1 replaces the same one, 2 its group, 3 adds a layer to the same one. */
  overlay: number;
  group: number;
  /** Most layers. */
  tier: number;
  class: number;
  /** `EBuffType` */
  effectType: number;
  /**
   * By type: Dot `EAtkType`#rate, Attr `EAttrType`#rate#flat, Rec and Shield rate#flat, AoeDot radius#`EAtkType`#rate#play,
   * AoeRec radius#rate, ChangeModel play.
   */
  effect: string;
  /** Between two effects; 0 for none. */
  interval: number;
  /** 0: no end. */
  time: number;
  /** What it is taken off by: 1 good, 2 bad. */
  beneficial: number;
  /** What he is under (`stateByCode`); 0 for nothing. */
  state: number;
  /** Asset of what he carries then, where (1 head, 3 feet, else the body), and the size "w#h" it was drawn for. */
  stateEffect: number;
  place: number;
  wh: string;
}

export interface SkillEntryRef {
  refId: number;
}

export interface SkillEntryGroupRef {
  refId: number;
  /** Set for the group one begins with. */
  init: number;
  skillId: number;
  /** Rows of `SkillEntryRef`. */
  entries: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    SkillRef: SkillRef;
    SkillEffectRef: SkillEffectRef;
    SkillEffectPlayRef: SkillEffectPlayRef;
    TrajectoryRef: TrajectoryRef;
    BuffRef: BuffRef;
    SkillEntryRef: SkillEntryRef;
    SkillEntryGroupRef: SkillEntryGroupRef;
  }
}
