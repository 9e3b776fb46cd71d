import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A card that is bought for some days. */
export interface PrivilegeRef {
  refId: number;
  day: number;
  /** So many days after a purchase it can be renewed; 0: only when it is over. */
  renewalDay: number;
  productId: number;
  /** With markup. */
  desc: string;
}

/** Something that a card does. */
export interface PrivilegeFuncRef {
  refId: number;
  privilegeRefId: number;
  /** `PrivilegeEnum` */
  type: number;
  subType: number;
  effect: number;
  /** The kind of instance, by its function, and whether one may let it fight by itself. */
  fnId: number;
  auto: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    PrivilegeRef: PrivilegeRef;
    PrivilegeFuncRef: PrivilegeFuncRef;
  }
}

/** The privilege cards and what they do. */
export class PrivilegeRefMgr {
  private readonly cards = RefLoader.it.gainDict('PrivilegeRef');
  private readonly functions = RefLoader.it.gainDict('PrivilegeFuncRef');

  static get it(): PrivilegeRefMgr {
    return single(PrivilegeRefMgr);
  }

  getPrivilegeRef(refId: number): PrivilegeRef | null {
    return this.cards.get(refId);
  }

  getPrivilegeRefs(): PrivilegeRef[] {
    return this.cards.values;
  }

  getPrivilegeFuncRef(funcId: number): PrivilegeFuncRef | null {
    return this.functions.get(funcId);
  }

  getFuncRefPrivilegeRefRefId(funcId: number): number {
    return this.getPrivilegeFuncRef(funcId)?.privilegeRefId ?? 0;
  }

  getFuncRefPrivilegeRefs(): PrivilegeFuncRef[] {
    return this.functions.values;
  }

  getTypePrivilegeFuncRefs(type: number, subType = 0): PrivilegeFuncRef[] {
    return this.functions.filter(row => row.type === type && row.subType === subType);
  }
}
