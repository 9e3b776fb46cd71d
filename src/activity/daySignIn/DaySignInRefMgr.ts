import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A day of a round of sign-ins. */
export interface DaySignInRef {
  groupId: number;
  day: number;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    DaySignInRef: DaySignInRef;
  }
}

export class DaySignInRefMgr {
  private readonly groups = RefLoader.it.gainDictArr('DaySignInRef', '${ groupId }');

  static get it(): DaySignInRefMgr {
    return single(DaySignInRefMgr);
  }

  getDaySignInRefs(groupId: number): DaySignInRef[] {
    return this.groups.get(groupId) ?? [];
  }

  getDaySignInRef(groupId: number, day: number): DaySignInRef | undefined {
    return this.getDaySignInRefs(groupId).find(ref => ref.day === day);
  }
}
