import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A node of the long chain: 1, 2, 3 and so on. */
export interface TalentRef {
  refId: number;
  /** The captain's. */
  level: number;
  cost: string;
  /** The first attribute stands on the node. */
  attrs: string;
  imgAtrBg: number;
  name: string;
  desc: string;
}

/** A node of the short chain beside it. Its level is also that of the long chain's nodes which must be lit first. */
export type TalentAdvanceRef = TalentRef;

declare module '#frame/tables/TableRows' {
  interface TableRows {
    TalentRef: TalentRef;
    TalentAdvanceRef: TalentAdvanceRef;
  }
}

/** The two chains of talents. */
export class TalentRefMgr {
  private readonly talents = RefLoader.it.gainDict('TalentRef');
  private readonly byLevel = RefLoader.it.gainDict('TalentAdvanceRef', '${ level }');
  private readonly byId = new Dictionary<TalentAdvanceRef>();

  constructor() {
    for (const ref of this.byLevel.values) this.byId.set(ref.refId, ref);
  }

  static get it(): TalentRefMgr {
    return single(TalentRefMgr);
  }

  getTalentRefs(): TalentRef[] {
    return this.talents.values;
  }

  getTalentRef(refId: number): TalentRef | null {
    return this.talents.get(refId);
  }

  getTalentAdvanceLevelRef(level: number): TalentAdvanceRef | null {
    return this.byLevel.get(level);
  }

  getTalentAdvanceLevelRefTwo(refId: number): TalentAdvanceRef | null {
    return this.byId.get(refId);
  }

  getTalentAdvanceLevelRefs(): TalentAdvanceRef[] {
    return this.byLevel.values;
  }
}
