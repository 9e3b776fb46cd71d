import { KfBusterRankProxy } from '#activity/busterRank/KfBusterRankProxy';
import { ModuleProxy } from '#activity/moduleActivity/ModuleProxy';
import { AppFacade } from '#frame/AppFacade';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Replies } from '#protocol';
import { ModuleConsumeRankRefMgr } from './ModuleConsumeRankRefMgr';
import { ModuleConsumeRankVO } from './ModuleConsumeRankVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    /** Which festival's. */
    [CmdCode.ModuleConsumeRankActivityInfo]: string;
    [CmdCode.ModuleConsumeRankLocalInfo]: undefined;
    [CmdCode.ModuleConsumeRankShopBuy]: undefined;
    [CmdCode.ModuleConsumeRankWish]: Replies['10054'];
    [CmdCode.ModuleConsumeRankInfo]: Replies['10055'];
    [CmdCode.ModuleConsumeRankServerInfo]: undefined;
    [CmdCode.ModuleConsumeRankPurchaseUpdateBc]: undefined;
    [CmdCode.ModuleConsumeRankTaskReward]: undefined;
    [CmdCode.ModuleConsumeRankTaskBc]: undefined;
    [CmdCode.ModuleConsumeRankProcessReward]: undefined;
  }
}

/** The wishes of festivals, with their shops, packs, tasks and ranks: a record for each. */
export class ModuleConsumeRankProxy extends ModuleProxy<ModuleConsumeRankRefMgr> {
  static readonly NAME = 'ModuleConsumeRankProxy';
  protected readonly activityType = net.CmdEnumActivityType.ModuleConsumeRank;
  private readonly infos = new Map<string, ModuleConsumeRankVO>();

  static get re(): ModuleConsumeRankProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.ModuleConsumeRankPurchaseUpdateBc, this, ({ activityId, id, count, reward }) => {
      const info = this.getInfo(activityId);
      if (!info) return;
      info.setShopItem({ refId: id, buyCount: count });
      showGains(reward);
      this.sendNotification(CmdCode.ModuleConsumeRankPurchaseUpdateBc);
    });
    NetMgr.it.on(CmdCode.ModuleConsumeRankTaskBc, this, ({ activityId, tasks }) => {
      const info = this.getInfo(activityId);
      if (!info) return;
      info.setTasks(tasks);
      this.sendNotification(CmdCode.ModuleConsumeRankTaskBc);
    });
  }

  /** There is a free wish again, and tasks of another day open. */
  override dealOClock() {
    this.setInfo();
    this.sendNotification(CmdCode.ModuleConsumeRankTaskBc);
  }

  override clear() {
    super.clear();
    this.infos.clear();
  }

  protected makeRefMgr() {
    return new ModuleConsumeRankRefMgr();
  }

  protected join(activityId: string) {
    return this.sendModuleConsumeRankActivityInfo(activityId);
  }

  protected override leave(activityId: string) {
    super.leave(activityId);
    this.infos.delete(activityId);
  }

  getInfo(activityId: string): ModuleConsumeRankVO | null {
    return this.infos.get(activityId) ?? null;
  }

  // ---- requests

  async sendModuleConsumeRankActivityInfo(activityId: string): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ModuleConsumeRankActivityInfo, { activityId });
    this.setRefMgr(reply.activityId);
    const info = this.getInfo(reply.activityId) ?? new ModuleConsumeRankVO();
    this.infos.set(reply.activityId, info);
    info.setDate(reply);
    AppFacade.it.eventAll(CmdCode.ModuleConsumeRankActivityInfo, reply.activityId);
  }

  async sendModuleConsumeRankLocalInfo(activityId: string, index = 1): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ModuleConsumeRankLocalInfo, { activityId, index });
    if (index === 1) KfBusterRankProxy.re.removeLocalRank(activityId);
    KfBusterRankProxy.re.setLocalRankInfo(activityId, reply, index);
    this.sendNotification(CmdCode.ModuleConsumeRankLocalInfo);
  }

  async sendModuleConsumeRankInfo(activityId: string, index = 1): Promise<Replies['10055']> {
    const reply = await NetMgr.it.send(CmdCode.ModuleConsumeRankInfo, { activityId, index });
    if (index === 1) KfBusterRankProxy.re.removeRemoteRank(activityId);
    KfBusterRankProxy.re.setRemoteRankInfo(activityId, reply, index);
    this.sendNotification(CmdCode.ModuleConsumeRankInfo, reply);
    return reply;
  }

  async sendModuleConsumeRankServerInfo(activityId: string): Promise<void> {
    const { vos } = await NetMgr.it.send(CmdCode.ModuleConsumeRankServerInfo, { activityId });
    KfBusterRankProxy.re.setServerRankInfo(activityId, vos);
    this.sendNotification(CmdCode.ModuleConsumeRankServerInfo);
  }

  async sendModuleConsumeRankShopBuy(activityId: string, refId: number, buyCount: number): Promise<void> {
    const { shopInfo, reward } = await NetMgr.it.send(CmdCode.ModuleConsumeRankShopBuy, {
      activityId,
      refId,
      buyCount,
    });
    this.getInfo(activityId)?.setShopItem(shopInfo);
    showGains(reward);
    this.sendNotification(CmdCode.ModuleConsumeRankShopBuy);
  }

  /** `refId` is a row of the prices. Whoever asked shows what the wishes have brought. */
  async sendModuleConsumeRankWish(activityId: string, refId: number): Promise<Replies['10054']> {
    const reply = await NetMgr.it.send(CmdCode.ModuleConsumeRankWish, { activityId, refId });
    this.getInfo(activityId)?.takeWish(reply);
    this.sendNotification(CmdCode.ModuleConsumeRankWish, reply);
    return reply;
  }

  async sendModuleConsumeRankTaskReward(activityId: string, taskRefId: number): Promise<void> {
    const { task, reward } = await NetMgr.it.send(CmdCode.ModuleConsumeRankTaskReward, { activityId, taskRefId });
    this.getInfo(activityId)?.setTasks([task]);
    showGains(reward);
    this.sendNotification(CmdCode.ModuleConsumeRankTaskReward);
  }

  async sendModuleConsumeRankProcessReward(activityId: string, processId: number): Promise<void> {
    const { processIds, reward } = await NetMgr.it.send(CmdCode.ModuleConsumeRankProcessReward, {
      activityId,
      processId,
    });
    this.getInfo(activityId)?.setProcessIds(processIds);
    showGains(reward);
    this.sendNotification(CmdCode.ModuleConsumeRankProcessReward);
  }
}
