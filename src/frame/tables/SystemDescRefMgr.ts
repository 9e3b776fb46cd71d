import { single } from '#mvc/instances';
import { RefLoader } from './RefLoader';

/** The text behind a rule icon. */
export interface SystemDescRef {
  refId: number;
  name: string;
  desc: string;
}

declare module './TableRows' {
  interface TableRows {
    SystemDescRef: SystemDescRef;
  }
}

export class SystemDescRefMgr {
  private readonly refs = RefLoader.it.gainDict('SystemDescRef');

  static get it(): SystemDescRefMgr {
    return single(SystemDescRefMgr);
  }

  getSystemDescRef(id: number): SystemDescRef | null {
    return this.refs.get(id);
  }

  /** Of rich text. */
  letterSpacing(_text: string): number {
    return 0;
  }
}
