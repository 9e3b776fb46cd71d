import { single } from '#mvc/instances';

/** Where a kind of activity could keep its tables by itself. None does: features read them from the record. */
export class DefaultActivityRefMgr {
  static getRefMgr(_type: number): DefaultActivityRefMgr {
    return single(DefaultActivityRefMgr);
  }

  setRef(_value: unknown) {}
}
