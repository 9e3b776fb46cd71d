import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** Where players write to. */
export interface ExclusiveServiceConfigRef {
  refId: number;
  weChatID: string;
  /** In its place on some builds. */
  fbID: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ExclusiveServiceConfigRef: ExclusiveServiceConfigRef;
  }
}

export class ExclusiveServiceMgr {
  private readonly refs = RefLoader.it.gainDict('ExclusiveServiceConfigRef');

  static get it(): ExclusiveServiceMgr {
    return single(ExclusiveServiceMgr);
  }

  getExclusiveServiceConfigRef(refId: number): ExclusiveServiceConfigRef | null {
    return this.refs.get(refId);
  }
}
