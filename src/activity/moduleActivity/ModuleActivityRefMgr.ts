import { DActivityRef } from '#activity/delivery/DActivityRef';
import { TimeUtil } from '#frame/util/TimeUtil';
import { net } from '#protocol';
import { ModuleRefMgr, type Read } from './ModuleRefMgr';
import type { ModuleActivityConfigRef, ModuleActivityRef, ModuleActivityRewardRef } from './moduleActivityRefs';

const byId = (one: { refId: number }, other: { refId: number }) => one.refId - other.refId;

/** What the hub of a festival shows, and what its window after the login. */
export class ModuleActivityRefMgr extends ModuleRefMgr {
  protected readonly type = net.CmdEnumActivityType.ModuleActivity;
  private config: ModuleActivityConfigRef | null = null;
  private refs: ModuleActivityRef[] = [];
  private rewardRefs: ModuleActivityRewardRef[] = [];

  protected read(rowsOf: Read) {
    this.config = rowsOf(DActivityRef.moduleActivityConfigRef)[0] ?? null;
    this.refs = [...rowsOf(DActivityRef.moduleActivityRef)].sort(byId);
    this.rewardRefs = rowsOf(DActivityRef.moduleActivityRewardRef);
  }

  get fnId(): number {
    return this.config?.refId ?? 0;
  }

  getConfig(): ModuleActivityConfigRef | null {
    return this.config;
  }

  getRefs(): readonly ModuleActivityRef[] {
    return this.refs;
  }

  getRewardRefs(): readonly ModuleActivityRewardRef[] {
    return this.rewardRefs;
  }

  getRewardRef(refId: number): ModuleActivityRewardRef | undefined {
    return this.rewardRefs.find(row => row.refId === refId);
  }

  /** Those that are shown after a login now; the first and the last second count. */
  getShownRewardRefs(): ModuleActivityRewardRef[] {
    const begin = this.getActVO()?.startTime;
    if (begin === undefined) return [];
    const now = TimeUtil.serverTime;
    return this.rewardRefs.filter(
      ({ startTime, endTime }) => begin + 1000 * startTime <= now && now <= begin + 1000 * endTime,
    );
  }
}
