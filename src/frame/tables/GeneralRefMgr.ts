import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';
import type { EQuality } from '../enums/shared';
import { RefLoader } from './RefLoader';

/** A hero. His id is also that of the item that is his debris. */
export interface GeneralRef {
  refId: number;
  generalName: string;
  color: EQuality;
  /** 1 strength, 2 skill, 3 wits */
  type: number;
  /** Role: 1 shield, 2 warrior, 3 support, 4 mage, 5 assassin, 6 archer. */
  tag: number;
  /** Assets of his card and of his large figure; the latter's place is "scale_x_y". */
  card: number;
  icon: number;
  transform1: string;
  /** Short texts joined by "#". */
  speciality: string;
  /** How he is won. */
  getDesc: string;
  /** Row of `SpineStyleRef`. */
  ani: number;
  /** 1 if he can wear a devil fruit, and the star from which he can. */
  devilFruit: number;
  devilFruitStar: number;
  /** "x#y#w#h" */
  collisionSize: string;
  speed: number;
  /** How far he follows a target; -1 everywhere. Pixels, as the distances below. */
  pursue: number;
  atkDis: number;
  keepDis: number;
  /** Time between two blows, in ms. */
  atkSpeed: number;
  /** Seconds until he stands up again. */
  rebirth: number;
  /** Skills that he is born with, joined by "#". The server gives them to his record. */
  skill: string;
}

/** `cost` is the price of the step from this level to the next. */
export interface GeneralLvRef {
  generalId: number;
  lv: number;
  /** The star that he needs before he may rise to this level. */
  star: number;
  cost: string;
  attack: number;
  hp: number;
  /** Of milestones; else empty. */
  desc: string;
}

/** `cost` is the price of the step from this star to the next. */
export interface GeneralStarRef {
  generalId: number;
  star: number;
  attrs: string;
  cost: string;
  desc: string;
}

/** A place in the line-up (type 1) or in the halo (type 2). */
export interface GeneralFightRef {
  refId: number;
  type: number;
  /** What opens it: one reward key, or nothing. */
  need: string;
  name: string;
  icon: number;
}

/** The id is also that of the fruit's item. */
export interface GeneralDevilFruitRef {
  refId: number;
  name: string;
  desc: string;
  icon: number;
  cost: string;
  /** What the server adds to whoever wears it. */
  attrs: string;
}

/** One stage of one of a hero's skills. */
export interface GeneralSkillGroupRef {
  generalId: number;
  /** The skill's number, from 1. */
  type: number;
  order: number;
  name: string;
  desc: string;
  icon: number;
  /** The hero's level that opens it. */
  lock: number;
  /** Row of `SkillRef`: what the server teaches him then. */
  skillId: number;
}

declare module './TableRows' {
  interface TableRows {
    GeneralRef: GeneralRef;
    GeneralLvRef: GeneralLvRef;
    GeneralStarRef: GeneralStarRef;
    GeneralFightRef: GeneralFightRef;
    GeneralDevilFruitRef: GeneralDevilFruitRef;
    GeneralSkillGroupRef: GeneralSkillGroupRef;
  }
}

const Fight = 1;
const Halo = 2;

/** Heroes and their growth. */
export class GeneralRefMgr {
  private readonly generals = RefLoader.it.gainDict('GeneralRef');
  private readonly levels = RefLoader.it.gainDictDict('GeneralLvRef', 'generalId', 'lv');
  private readonly stars = RefLoader.it.gainDictDict('GeneralStarRef', 'generalId', 'star');
  private readonly places = RefLoader.it.gainDict('GeneralFightRef');
  private readonly fruits = RefLoader.it.gainDict('GeneralDevilFruitRef');
  private readonly skills = new Dictionary<GeneralSkillGroupRef[][]>();

  static get it(): GeneralRefMgr {
    return single(GeneralRefMgr);
  }

  constructor() {
    RefLoader.it.each('GeneralSkillGroupRef', ref => {
      const groups = this.skills.set2Arr(ref.generalId);
      const group = groups[ref.type - 1] ?? (groups[ref.type - 1] = []);
      group.push(ref);
    });
  }

  getGeneralRef(id: number): GeneralRef | null {
    return this.generals.get(id);
  }

  getGeneralRefs(): GeneralRef[] {
    return this.generals.values;
  }

  getGeneralType(id: number): number {
    return this.generals.get(id)?.type ?? 0;
  }

  getGeneralLvRefs(generalId: number): GeneralLvRef[] {
    return this.levels.get(generalId)?.values ?? [];
  }

  getGeneralLvRef(generalId: number, lv: number): GeneralLvRef | null {
    return this.levels.get(generalId)?.get(lv) ?? null;
  }

  getMaxLevel(generalId: number): number {
    return this.getGeneralLvRefs(generalId).at(-1)?.lv ?? 0;
  }

  getGeneralStarRefs(generalId: number): GeneralStarRef[] {
    return this.stars.get(generalId)?.values ?? [];
  }

  getGeneralStarRef(generalId: number, star: number): GeneralStarRef | null {
    return this.stars.get(generalId)?.get(star) ?? null;
  }

  getMaxStar(generalId: number): number {
    return this.getGeneralStarRefs(generalId).at(-1)?.star ?? 0;
  }

  getGeneralAllFightRefs(): GeneralFightRef[] {
    return this.places.values;
  }

  getGeneralFightRefs(): GeneralFightRef[] {
    return this.places.filter(ref => ref.type === Fight);
  }

  getGeneralHaloRefs(): GeneralFightRef[] {
    return this.places.filter(ref => ref.type === Halo);
  }

  getAllFightNum(): number {
    return this.getGeneralFightRefs().length;
  }

  getGeneralFightRef(id: number): GeneralFightRef | null {
    return this.places.get(id);
  }

  getGeneralDevilFruitRefs(): GeneralDevilFruitRef[] {
    return this.fruits.values;
  }

  getGeneralDevilFruitRef(id: number): GeneralDevilFruitRef | null {
    return this.fruits.get(id);
  }

  /** The stages of skill n stand at n - 1. */
  getGeneralSkillGroupRefs(generalId: number): readonly (readonly GeneralSkillGroupRef[])[] {
    return this.skills.get(generalId) ?? [];
  }
}
