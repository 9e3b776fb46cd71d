import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** What each of the first seven days brings. */
export interface SevenLoginRef {
  refId: number;
  loginDay: number;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    SevenLoginRef: SevenLoginRef;
  }
}

export class SevenLoginRefMgr {
  private readonly refs = RefLoader.it.gainArr('SevenLoginRef');

  static get it(): SevenLoginRefMgr {
    return single(SevenLoginRefMgr);
  }

  getSevenLoginRefs(): readonly SevenLoginRef[] {
    return this.refs;
  }

  getSevenLoginRef(day: number): SevenLoginRef | undefined {
    return this.refs[day - 1];
  }
}
