import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface SuitTypeRef {
  refId: number;
  /** Its name. */
  desc: string;
  icon: number;
  bg: number;
  character: number;
}

/** A part of a suit at a stage; stage 0 is one that nobody has worked on. */
export interface SuitStageRef {
  refId: number;
  part: number;
  stageLv: number;
  name: string;
  icon: number;
  quality: number;
  attrs: string;
  /** Of reaching this stage. */
  cost: string;
}

/** What so many parts of one stage give together. */
export interface SuitNumRef {
  refId: number;
  stageLv: number;
  num: number;
  attrs: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    SuitTypeRef: SuitTypeRef;
    SuitStageRef: SuitStageRef;
    SuitNumRef: SuitNumRef;
  }
}

export class SuitRefMgr {
  private readonly types = RefLoader.it.gainDict('SuitTypeRef');
  private readonly stages = RefLoader.it.gainDictArr('SuitStageRef', '${ refId }_${ part }');
  private readonly nums = RefLoader.it.gainDictArr('SuitNumRef', '${ refId }_${ stageLv }');

  static get it(): SuitRefMgr {
    return single(SuitRefMgr);
  }

  getTypeRefs(): SuitTypeRef[] {
    return this.types.values;
  }

  getTypeRef(refId: number): SuitTypeRef | null {
    return this.types.get(refId);
  }

  /** The parts of a suit, as "type_part". */
  getStageRefsKeys(type: number): string[] {
    return this.stages.keys.filter(key => key.split('_')[0] === String(type));
  }

  getStageRefs(type: number, part: number): SuitStageRef[] {
    return this.stages.get(`${type}_${part}`) ?? [];
  }

  getStageRef(type: number, part: number, stageLv: number): SuitStageRef | undefined {
    return this.getStageRefs(type, part).find(row => row.stageLv === stageLv);
  }

  getNumRefs(type: number, stageLv: number): SuitNumRef[] {
    return this.nums.get(`${type}_${stageLv}`) ?? [];
  }

  getNumRef(type: number, stageLv: number, num: number): SuitNumRef | undefined {
    return this.getNumRefs(type, stageLv).find(row => row.num === num);
  }
}

/** The numbers of a suit's parts. */
export const partsOf = (type: number): number[] =>
  SuitRefMgr.it.getStageRefsKeys(type).map(key => Number(key.split('_')[1]));
