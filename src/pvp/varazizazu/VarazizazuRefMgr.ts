import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import { CampRefMgr } from '../camps/CampRefMgr';
import type { VarazizazuPosRef } from '../camps/campRefs';

/** The battle for places, and the places. */
export class VarazizazuRefMgr extends CampRefMgr {
  private readonly places = RefLoader.it.gainDict('VarazizazuPosRef', '${ id }');

  static get it(): VarazizazuRefMgr {
    return single(VarazizazuRefMgr);
  }

  constructor() {
    super('Varazizazu');
  }

  getPosRef(id: number): VarazizazuPosRef | null {
    return this.places.get(id);
  }

  getPosRefs(): VarazizazuPosRef[] {
    return this.places.values;
  }
}
