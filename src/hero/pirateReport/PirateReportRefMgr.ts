import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A camp, whose posters belong together. */
export interface PirateReportTypeRef {
  refId: number;
  name: string;
  icon: number;
  /** Shown while none of its posters hangs. */
  defaultAttr: string;
  /** The camps before and after it; 0 for none. */
  upperRefId: number;
  nextRefId: number;
  /** Its heroes, joined by "#". */
  generals: string;
}

export interface PirateReportRef {
  refId: number;
  /** The camp. */
  type: number;
  name: string;
  icon: number;
  /** 1 to 5 */
  quality: number;
}

/** `cost` is the price of reaching this level, `attrs` all that the poster gives then. */
export interface PirateReportLevelRef {
  refId: number;
  level: number;
  cost: string;
  attrs: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    PirateReportTypeRef: PirateReportTypeRef;
    PirateReportRef: PirateReportRef;
    PirateReportLevelRef: PirateReportLevelRef;
  }
}

/** The bounty posters, by camp. */
export class PirateReportRefMgr {
  private readonly types = RefLoader.it.gainDict('PirateReportTypeRef');
  private readonly posters = RefLoader.it.gainDict('PirateReportRef');
  private readonly levels = RefLoader.it.gainDictArr('PirateReportLevelRef');
  private readonly byType = new Dictionary<PirateReportRef[]>();

  constructor() {
    for (const ref of this.posters.values) this.byType.set2Arr(ref.type, ref);
  }

  static get it(): PirateReportRefMgr {
    return single(PirateReportRefMgr);
  }

  getPirateReportTypeRef(campId: number): PirateReportTypeRef | null {
    return this.types.get(campId);
  }

  getPirateReportTypeRefs(): PirateReportTypeRef[] {
    return this.types.values;
  }

  getPirateReportRef(refId: number): PirateReportRef | null {
    return this.posters.get(refId);
  }

  getTypePirateReportRefs(campId: number): readonly PirateReportRef[] {
    return this.byType.get(campId) ?? [];
  }

  getPirateReportLevelRefs(refId: number): readonly PirateReportLevelRef[] {
    return this.levels.get(refId) ?? [];
  }

  getPirateReportLevelRef(refId: number, level: number): PirateReportLevelRef | null {
    return this.getPirateReportLevelRefs(refId).find(ref => ref.level === level) ?? null;
  }
}
