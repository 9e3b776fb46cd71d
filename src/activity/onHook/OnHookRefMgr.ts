import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** Row 1: for how many minutes away everybody is paid. */
export interface OnHookRef {
  refId: number;
  offlineTime: number;
}

/** What a minute away brings at a level. */
export interface OnHookLvRef {
  lv: number;
  reward: string;
}

/** Minutes more, from that level of VIP on. */
export interface OnHookVipRef {
  vipLv: number;
  addTime: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    OnHookRef: OnHookRef;
    OnHookLvRef: OnHookLvRef;
    OnHookVipRef: OnHookVipRef;
  }
}

/** What the time away from the game is worth. */
export class OnHookRefMgr {
  private readonly refs = RefLoader.it.gainDict('OnHookRef');
  private readonly levels = RefLoader.it.gainDict('OnHookLvRef', '${ lv }');
  private readonly vips = RefLoader.it.gainDict('OnHookVipRef', '${ vipLv }').values;

  static get it(): OnHookRefMgr {
    return single(OnHookRefMgr);
  }

  getOnHookRef(refId: number): OnHookRef | null {
    return this.refs.get(refId);
  }

  getOnHookLvRef(lv: number): OnHookLvRef | null {
    return this.levels.get(lv);
  }

  /** The highest row that the level has reached; none above the last one. */
  getOnHookVipRef(vipLv: number): OnHookVipRef | null {
    if (vipLv > (this.vips.at(-1)?.vipLv ?? -1)) return null;
    return this.vips.findLast(row => vipLv >= row.vipLv) ?? null;
  }

  getOnHookLvAddTime(vipLv: number): number {
    return this.getOnHookVipRef(vipLv)?.addTime ?? 0;
  }
}
