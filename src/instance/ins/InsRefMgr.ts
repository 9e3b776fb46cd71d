/*
 * Gives access to the instance and level tables. The constructor indexes the levels and settles
 * once which instances the entrance offers; the methods then only look things up.
 */
import type { EInsType } from '#combat/enums';
import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { InsLvRef, InsRef } from './insRefs';

/** For experience, gold, ores and gems. */
const daily: readonly EInsType[] = [16, 1, 3, 4];

/** The tables of instances and of their levels. */
export class InsRefMgr {
  private readonly instances = RefLoader.it.gainDict('InsRef');
  private readonly levels = new Dictionary<InsLvRef>();
  /** Those that the entrance offers. */
  private readonly offered: readonly InsRef[];

  static get it(): InsRefMgr {
    return single(InsRefMgr);
  }

  constructor() {
    // Number and level form one key: level 3 of instance 7 is found under "7_3", and getInsLvRef
    // must build it the same way.
    RefLoader.it.each('InsLvRef', row => this.levels.set(`${row.insId}_${row.lv}`, row));
    const shown = this.instances.filter(({ show }) => !!show).sort((one, other) => one.order - other.order);
    // Rows with show set are offered by ascending order. Only if there are none do the types in
    // daily take their place, without that sorting.
    this.offered = shown.length ? shown : this.instances.filter(({ type }) => daily.includes(type));
  }

  getInsRef(id: number): InsRef | null {
    return this.instances.get(id);
  }

  getInsRefsByType(type: EInsType): InsRef[] {
    return this.instances.filter(row => row.type === type);
  }

  getInsTypes(): readonly InsRef[] {
    return this.offered;
  }

  getInsLvRef(insId: number, lv: number): InsLvRef | null {
    return this.levels.get(`${insId}_${lv}`);
  }

  getInsNameByType(type: EInsType): string {
    return this.getInsRefsByType(type)[0]?.name ?? '';
  }
}
