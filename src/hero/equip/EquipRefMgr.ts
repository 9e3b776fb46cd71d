import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A kind of equipment; its number is that of its item. */
export interface EquipRef {
  refId: number;
  name: string;
  /** Grade: it sorts lists and colours names. */
  order: number;
  /** Where it is worn, as `CmdEquipArea`. */
  part: number;
  steps: number;
  /** The heroes who can wear it, by type. */
  generalType: number;
  needLevel: number;
  score: number;
  attrs: string;
}

/** An attribute that a piece may have besides its own. */
export interface EquipRandomAttrRef {
  refId: number;
  quality: number;
  attrs: string;
  score: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    EquipRef: EquipRef;
    EquipRandomAttrRef: EquipRandomAttrRef;
  }
}

export class EquipRefMgr {
  private readonly equips = RefLoader.it.gainDict('EquipRef');
  private readonly randomAttrs = RefLoader.it.gainDict('EquipRandomAttrRef');

  static get it(): EquipRefMgr {
    return single(EquipRefMgr);
  }

  getEquipRef(refId: number): EquipRef | null {
    return this.equips.get(refId);
  }

  getEquipRefs(): EquipRef[] {
    return this.equips.values;
  }

  getRandomAttrRef(refId: number): EquipRandomAttrRef | null {
    return this.randomAttrs.get(refId);
  }

  // ---- what there is, in the order of the table

  getAllOrder(): number[] {
    return this.distinct('order');
  }

  getAllArea(): number[] {
    return this.distinct('part');
  }

  getAllSteps(): number[] {
    return this.distinct('steps');
  }

  getAllGeneralTypes(): number[] {
    return this.distinct('generalType');
  }

  private distinct(column: 'order' | 'part' | 'steps' | 'generalType'): number[] {
    return [...new Set(this.equips.values.map(ref => ref[column]))];
  }
}
