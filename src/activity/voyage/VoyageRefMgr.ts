import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { VoyageTaskRef, VoyageTitleRef } from './voyageRefs';

/** The voyages' tables: titles and their tasks. */
export class VoyageRefMgr {
  private readonly titles = RefLoader.it.gainDict('VoyageTitleRef');
  private readonly tasks = RefLoader.it.gainDict('VoyageTaskRef');

  static get it(): VoyageRefMgr {
    return single(VoyageRefMgr);
  }

  getTitleRef(title: number): VoyageTitleRef | null {
    return this.titles.get(title);
  }

  getTaskRef(refId: number): VoyageTaskRef | null {
    return this.tasks.get(refId);
  }
}
