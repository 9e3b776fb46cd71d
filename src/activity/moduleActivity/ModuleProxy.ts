import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import type { NotificationBodies } from '#mvc/bodies';
import { CmdCode } from '#net/CmdCode';
import type { ModuleRefMgr } from './ModuleRefMgr';

/** Follows the activities of one kind, of which several may be on at once: each has its own tables, by its id. */
export abstract class ModuleProxy<M extends ModuleRefMgr> extends BaseProxy {
  /** `CmdEnumActivityType` */
  protected abstract readonly type: number;
  private readonly refMgrs = new Map<string, M>();

  protected abstract makeRefMgr(): M;

  /** One has come, or its record has changed. */
  protected abstract join(activityId: string): unknown;

  protected leave(activityId: string) {
    this.refMgrs.delete(activityId);
  }

  override onRegister() {
    AppFacade.dsp.on(CmdCode.GetDynamicActivityInfo, this, this.joinAll);
    AppFacade.dsp.on(NotifyName.DActivityUpdate, this, this.onUpdate);
  }

  clear() {
    this.refMgrs.clear();
  }

  protected joinAll() {
    for (const { isUse, activityId } of DActivityProxy.re.getActivityVOs(this.type) ?? [])
      if (isUse) void this.join(activityId);
  }

  private async onUpdate({ id, type, isAdd }: NotificationBodies['DActivityUpdate']) {
    if (type !== this.type) return;
    if (!isAdd) this.leave(id);
    else if (DActivityProxy.re.getActivityVO(type, id)) await this.join(id);
    this.sendNotification(NotifyName.FnCellRefresh);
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
