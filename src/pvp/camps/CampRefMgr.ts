import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import type { CampConfigRef, CampRankRef, CampRef, CampSubRef } from './campRefs';

type Mode = 'Varazizazu' | 'VuzOzozuz';

/** What the tables say of a battle of camps, whichever of the two it is. */
export abstract class CampRefMgr {
  readonly config: CampConfigRef;
  readonly subRef: CampSubRef;
  readonly rankRefs: readonly CampRankRef[];
  private readonly camps = new Dictionary<CampRef>();

  constructor(mode: Mode) {
    this.config = RefLoader.it.gainSingle(`${mode}Ref`);
    this.subRef = RefLoader.it.gainSingle(`${mode}SubRef`);
    this.rankRefs = RefLoader.it.gain(`${mode}RankRef`) ?? [];
    RefLoader.it.each(`${mode}CampRef`, row => this.camps.set(row.campId, row));
  }

  getCampRef(campId: number): CampRef | null {
    return this.camps.get(campId);
  }

  /** The camp on the left. */
  get idx0CampRef(): CampRef | undefined {
    return this.camps.values[0];
  }

  get idx1CampRef(): CampRef | undefined {
    return this.camps.values[1];
  }
}
