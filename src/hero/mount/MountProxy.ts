import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { ItemProxy } from '#items/item/ItemProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { MountRefMgr } from './MountRefMgr';
import { MountVO } from './MountVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.MountInfo]: undefined;
    [CmdCode.MountActive]: undefined;
    [CmdCode.MountLevelUp]: undefined;
    [CmdCode.MountStarUp]: undefined;
    [CmdCode.MountStageUp]: undefined;
    [CmdCode.MountActiveReward]: undefined;
    [CmdCode.MountUp]: undefined;
    [CmdCode.MountDown]: undefined;
    [CmdCode.MountStageBc]: undefined;
    [CmdCode.MountUse]: undefined;
  }
}

/** The player's mounts, their riders, and the reins that they share. Only mounts that he has are here. */
export class MountProxy extends BaseProxy {
  static readonly NAME = 'MountProxy';

  private readonly mounts = new Dictionary<MountVO>();
  private mountStage = 0;
  /** Mounts whose reward for having them has been fetched. */
  private activeRewardIds: readonly number[] = [];

  static get re(): MountProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.MountStageBc, this, ({ mountStage }) => this.setStage(mountStage, CmdCode.MountStageBc));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.MountInfo, reply => this.setInfo(reply));
  }

  clear() {
    this.mounts.clear();
    this.mountStage = 0;
    this.activeRewardIds = [];
  }

  // ---- records

  private setInfo({ mounts, mountStage, activeRewardIds }: net.CmdMountInfoRspMsg) {
    this.setMountVOs(mounts);
    this.mountStage = mountStage;
    this.activeRewardIds = activeRewardIds;
  }

  setMountVOs(records: readonly net.CmdMountVO[]) {
    for (const record of records) {
      let mount = this.mounts.get(record.refId);
      if (!mount) this.mounts.set(record.refId, (mount = new MountVO()));
      mount.setDate(record);
    }
  }

  private setStage(mountStage: number, news: typeof CmdCode.MountStageUp | typeof CmdCode.MountStageBc) {
    this.mountStage = mountStage;
    this.sendNotification(news);
  }

  // ---- questions

  /** A row of `MountStageRef`. */
  getMountStage(): number {
    return this.mountStage;
  }

  /** Whether the reins take any more. */
  canReinGrow(): boolean {
    const { it } = MountRefMgr;
    const stage = it.getStageRef(this.getMountStage());
    if (!stage) return false;
    return ItemProxy.re.getCount(EItemRefId.MountReinExp) < stage.endExp || !!it.getStageRef(stage.refId + 1);
  }

  getMountVO(refId: number): MountVO | null {
    return this.mounts.get(refId);
  }

  isReward(refId: number): boolean {
    return this.activeRewardIds.includes(refId);
  }

  /** The one that a hero rides; he does so on the map while it is in `use`. */
  getGeneralMount(generalId: number): MountVO | null {
    return this.mounts.find(mount => mount.generalId === generalId) ?? null;
  }

  // ---- requests: records change with the reply

  async sendMountInfo(): Promise<void> {
    this.setInfo(await NetMgr.it.send(CmdCode.MountInfo));
    this.sendNotification(CmdCode.MountInfo);
  }

  async sendMountActive(refId: number): Promise<void> {
    const { mount } = await NetMgr.it.send(CmdCode.MountActive, { refId });
    this.setMountVOs([mount]);
    this.sendNotification(CmdCode.MountActive);
  }

  async sendMountLevelUp(refId: number): Promise<void> {
    const { mount } = await NetMgr.it.send(CmdCode.MountLevelUp, { refId });
    this.setMountVOs([mount]);
    this.sendNotification(CmdCode.MountLevelUp);
  }

  async sendMountStarUp(refId: number): Promise<void> {
    const { mount } = await NetMgr.it.send(CmdCode.MountStarUp, { refId });
    this.setMountVOs([mount]);
    this.sendNotification(CmdCode.MountStarUp);
  }

  /** Spends so many of an item on the reins. */
  async sendMountStageUp(itemId: number, itemCount: number): Promise<void> {
    const { mountStage } = await NetMgr.it.send(CmdCode.MountStageUp, { itemId, itemCount });
    this.setStage(mountStage, CmdCode.MountStageUp);
  }

  async sendMountActiveReward(refId: number): Promise<void> {
    const { activeRewardIds, reward } = await NetMgr.it.send(CmdCode.MountActiveReward, { refId });
    this.activeRewardIds = activeRewardIds;
    showGains(reward);
    this.sendNotification(CmdCode.MountActiveReward);
  }

  /** He leaves the mount that he rode, and its rider the one that he gets. */
  async sendMountUp(generalId: number, refId: number): Promise<void> {
    const { mounts } = await NetMgr.it.send(CmdCode.MountUp, { generalId, refId });
    this.setMountVOs(mounts);
    this.sendNotification(CmdCode.MountUp);
    AppFacade.it.eventAll(NotifyName.MapActorMountChange);
  }

  async sendMountDown(generalId: number): Promise<void> {
    const { mount } = await NetMgr.it.send(CmdCode.MountDown, { generalId });
    this.setMountVOs([mount]);
    this.sendNotification(CmdCode.MountDown);
    AppFacade.it.eventAll(NotifyName.MapActorMountChange, [generalId]);
  }

  /** He gets on or off. */
  async sendMountUse(generalId: number): Promise<void> {
    const { mount } = await NetMgr.it.send(CmdCode.MountUse, { generalId });
    this.setMountVOs([mount]);
    this.sendNotification(CmdCode.MountUse);
    AppFacade.it.eventAll(NotifyName.MapActorMountChange, [mount.generalId]);
  }
}
