import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';
import { RefLoader } from './RefLoader';

export interface MonsterRef {
  refId: number;
  name: string;
  level: number;
  /** 0 common, 3 boss */
  type: number;
  /** Row of `SpineStyleRef`. */
  model: number;
  /** "x#y#w#h" */
  collisionSize: string;
  /** Distances are map pixels; -1 follows a target everywhere. */
  keepDis: number;
  atkDis: number;
  pursue: number;
  /** How far it strolls from its place; 0 stands still. */
  walkDis: number;
  /** Below so many per cent of its life it turns home from a target that is farther than this. */
  escapeDis: number;
  escapeHpRate: number;
  /** Time between two blows, in ms. */
  atkSpeed: number;
  /** Seconds until it is there again. */
  rebirth: number;
  /** Behaviour tree; empty for none. */
  bhvId: string;
  /** Skills joined by "#". */
  skill: string;
  attrs: string;
  power: number;
  /** What it may drop, as screens show it: reward keys. */
  displayReward: string;
  /** For the server: what its death always gives, and what it may leave behind: "item_count_chance" joined by "#". */
  reward: string;
  finds: string;
}

/** What the book of monsters tells of a model. */
export interface BooksRef {
  refId: number;
  type: number;
  name: string;
  model: number;
  deadSound: string;
  desc: string;
}

declare module './TableRows' {
  interface TableRows {
    MonsterRef: MonsterRef;
    BooksRef: BooksRef;
  }
}

export class MonsterRefMgr {
  private readonly monsters = RefLoader.it.gainDict('MonsterRef');
  private readonly books = RefLoader.it.gainDict('BooksRef');
  private readonly booksByModel = new Dictionary<BooksRef>();

  static get it(): MonsterRefMgr {
    return single(MonsterRefMgr);
  }

  constructor() {
    this.books.forEach(ref => {
      this.booksByModel.set(ref.model, ref);
    });
  }

  getMonsterRef(id: number): MonsterRef | null {
    return this.monsters.get(id);
  }

  getMonsterRefs(): MonsterRef[] {
    return this.monsters.values;
  }

  getBooksRef(id: number): BooksRef | null {
    return this.books.get(id);
  }

  getBooksRefByModel(model: number): BooksRef | null {
    return this.booksByModel.get(model);
  }

  getBooksRefByType(type: number): BooksRef[] {
    return this.books.filter(ref => ref.type === type);
  }
}
