import { single } from '#mvc/instances';

/** The tables of instances. */
export class InsRefMgr {
  static get it(): InsRefMgr {
    return single(InsRefMgr);
  }

  getInsNameByType(_type: number): string {
    return '';
  }
}
