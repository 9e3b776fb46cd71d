/*
 * Keeps the attribute table under two keys, number and name, for lookups and for walks over all
 * rows. The name index is filled from the number index when the instance is made, so both hand out
 * the same row objects.
 */
import { Dictionary } from '#frame/containers/Dictionary';
import type { EAttrShowType } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { AttrRef } from './AttrRef';

/** The attributes, by number and by name. */
export class AttrRefMgr {
  private readonly byId = RefLoader.it.gainDict('AttrRef', undefined, (one, other) => one.refId - other.refId);
  private readonly byName = new Dictionary<AttrRef>();

  static get it(): AttrRefMgr {
    return single(AttrRefMgr);
  }

  constructor() {
    // Field initialisers run before this body, so `byId` is ready here. Rows must be loaded before
    // the first use of `it`.
    this.byId.forEach(ref => void this.byName.set(ref.attr, ref));
  }

  /** In ascending order; ends when the visitor returns false. */
  eachIV(visit: (ref: AttrRef, id: number) => unknown) {
    this.byId.every((ref, key) => visit(ref, Number(key)));
  }

  eachKV(visit: (ref: AttrRef, name: string) => unknown) {
    this.byName.every(visit);
  }

  getAttrRef(key: number | string): AttrRef | null {
    // The type of the key picks the index: 1 is sought by number, '1' among the names.
    return typeof key === 'number' ? this.byId.get(key) : this.byName.get(key);
  }

  getAttrName(key: number | string): string | undefined {
    return this.getAttrRef(key)?.name;
  }

  getAttrRefsByShow(show: EAttrShowType): AttrRef[] {
    return this.byId.filter(ref => ref.show === show);
  }
}
