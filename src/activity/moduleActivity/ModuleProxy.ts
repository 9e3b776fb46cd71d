import { ParallelActivityProxy } from '#activity/delivery/ParallelActivityProxy';
import type { ModuleRefMgr } from './ModuleRefMgr';

/** One part of festivals, of which several may be on at once: each has its own tables, by its id. */
export abstract class ModuleProxy<M extends ModuleRefMgr> extends ParallelActivityProxy {
  private readonly refMgrs = new Map<string, M>();

  protected abstract makeRefMgr(): M;

  protected override leave(activityId: string) {
    this.refMgrs.delete(activityId);
  }

  clear() {
    this.refMgrs.clear();
  }

  protected setRefMgr(activityId: string): M {
    const refMgr = this.refMgrs.get(activityId) ?? this.makeRefMgr();
    this.refMgrs.set(activityId, refMgr);
    refMgr.init(activityId);
    return refMgr;
  }

  getRefMgr(activityId: string): M | null {
    return this.refMgrs.get(activityId) ?? null;
  }

  /** Of the one that a function shows. */
  getRefMgrByfnId(fnId: number): M | null {
    return [...this.refMgrs.values()].find(refMgr => refMgr.fnId === fnId) ?? null;
  }

  isOpen(fnId: number): boolean {
    return !!this.getRefMgrByfnId(fnId)?.getActVO()?.noClose;
  }
}
