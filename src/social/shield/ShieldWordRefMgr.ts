import { SysLog } from '#frame/log/loggers';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A word that nobody may write: a filler letter, then the word's UTF-8 as Base64. */
export interface ShieldWordRef {
  refId: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    ShieldWordRef: ShieldWordRef;
  }
}

/** The blocked words, readable once they are here. Their file follows some seconds after the player has entered. */
export class ShieldWordRefMgr {
  private refs: readonly ShieldWordRef[] = [];

  static get it(): ShieldWordRefMgr {
    return single(ShieldWordRefMgr);
  }

  constructor() {
    this.loadShieldWord();
  }

  get shieldWordRefs(): readonly ShieldWordRef[] {
    return this.refs;
  }

  loadShieldWord() {
    if (this.refs.length || !RefLoader.it.get('ShieldWordRef')) return;
    this.refs = RefLoader.it.gainDict('ShieldWordRef').values.map(({ refId }) => ({ refId: read(refId) }));
  }
}

function read(stored: string): string {
  try {
    const bytes = Uint8Array.from(atob(stored.slice(1)), letter => letter.charCodeAt(0));
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes).trim();
  } catch {
    SysLog.error(`解析ShieldWord出错，refId=${stored}`);
    return stored;
  }
}
