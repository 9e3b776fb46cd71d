import { DActivityRef } from '#activity/delivery/DActivityRef';
import { ModuleRefMgr, type Read } from '#activity/moduleActivity/ModuleRefMgr';
import { net } from '#protocol';

export interface ModuleConfigRef {
  fnId: number;
  name: string;
}

/** A gift for having come on so many days. */
export interface ModuleSignRef {
  refId: number;
  days: number;
  reward: string;
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    moduleConfigRef: ModuleConfigRef;
    moduleSignRef: ModuleSignRef;
  }
}

/** The gifts of one festival for those who come often. */
export class ModuleSignRefMgr extends ModuleRefMgr {
  protected readonly type = net.CmdEnumActivityType.ModuleSign;
  private config: ModuleConfigRef | null = null;
  private refs: ModuleSignRef[] = [];

  protected read(rowsOf: Read) {
    this.config = rowsOf(DActivityRef.moduleConfigRef)[0] ?? null;
    this.refs = [...rowsOf(DActivityRef.moduleSignRef)].sort((one, other) => one.refId - other.refId);
  }

  get fnId(): number {
    return this.config?.fnId ?? 0;
  }

  getConfig(): ModuleConfigRef | null {
    return this.config;
  }

  getSignRefs(): readonly ModuleSignRef[] {
    return this.refs;
  }

  getSignRef(refId: number): ModuleSignRef | undefined {
    return this.refs.find(row => row.refId === refId);
  }
}
