import { single } from '#mvc/instances';

/** The voyages' tables. */
export class VoyageRefMgr {
  static get it(): VoyageRefMgr {
    return single(VoyageRefMgr);
  }

  /** `next`: 0 for the last one. */
  getTitleRef(_title: number): { next: number; maxLevel: number } | null {
    return null;
  }
}
