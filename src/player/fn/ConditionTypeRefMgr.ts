import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ConditionTypeRef } from './FnRef';

/** How each kind of condition reads. */
export class ConditionTypeRefMgr {
  private readonly refs = RefLoader.it.gainDict('ConditionTypeRef');

  static get it(): ConditionTypeRefMgr {
    return single(ConditionTypeRefMgr);
  }

  getCondTypeRef(type: number): ConditionTypeRef | null {
    return this.refs.get(type);
  }
}
