import { ModuleProxy } from '#activity/moduleActivity/ModuleProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { ModuleSignRefMgr } from './ModuleSignRefMgr';
import { ModuleSignVO } from './ModuleSignVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.ModuleSignInfo]: undefined;
    [CmdCode.ModuleSignReward]: undefined;
    [CmdCode.ModuleSignInfoBc]: undefined;
  }
}

/** The sign-in of festivals. */
export class ModuleSignProxy extends ModuleProxy<ModuleSignRefMgr> {
  static readonly NAME = 'ModuleSignProxy';
  protected readonly activityType = net.CmdEnumActivityType.ModuleSign;
  private readonly infos = new Map<string, ModuleSignVO>();

  static get re(): ModuleSignProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.ModuleSignInfoBc, this, push => {
      const info = this.getInfo(push.activityId);
      if (!info) return;
      info.setDate(push);
      this.sendNotification(CmdCode.ModuleSignInfoBc);
    });
  }

  /** Another day has begun. */
  override dealOClock() {
    this.setInfo();
  }

  override clear() {
    super.clear();
    this.infos.clear();
  }

  protected makeRefMgr() {
    return new ModuleSignRefMgr();
  }

  protected join(activityId: string) {
    return this.sendModuleSignInfo(activityId);
  }

  protected override leave(activityId: string) {
    super.leave(activityId);
    this.infos.delete(activityId);
  }

  getInfo(activityId: string): ModuleSignVO | null {
    return this.infos.get(activityId) ?? null;
  }

  async sendModuleSignInfo(activityId: string): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ModuleSignInfo, { activityId });
    this.setRefMgr(reply.activityId);
    const info = this.getInfo(reply.activityId) ?? new ModuleSignVO();
    this.infos.set(reply.activityId, info);
    info.setDate(reply);
    this.sendNotification(CmdCode.ModuleSignInfo);
  }

  async sendModuleSignReward(activityId: string, refId: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ModuleSignReward, { activityId, refId });
    this.getInfo(reply.activityId)?.rewardIds.push(reply.refId);
    showGains(reply.reward);
    this.sendNotification(CmdCode.ModuleSignReward);
  }
}
