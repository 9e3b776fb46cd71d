import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A piece of equipment; its number is that of its item. */
export interface EquipRef {
  refId: number;
  /** The heroes who can wear it, by type. */
  generalType: number;
  steps: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    EquipRef: EquipRef;
  }
}

export class EquipRefMgr {
  private readonly equips = RefLoader.it.gainDict('EquipRef');

  static get it(): EquipRefMgr {
    return single(EquipRefMgr);
  }

  getEquipRef(refId: number): EquipRef | null {
    return this.equips.get(refId);
  }
}
