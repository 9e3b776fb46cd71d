import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { TaskRun } from '#player/popup/TaskRun';
import type { net } from '#protocol';
import { OnHookRefMgr } from './OnHookRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.OnHookInfo]: undefined;
    /** The harvest has come, or has been taken. */
    [CmdCode.OnHookBc]: undefined;
  }
}

/** What the crew has earned while the player was away. Times are whole minutes. */
export class OnHookProxy extends BaseProxy {
  static readonly NAME = 'OnHookProxy';

  private useTime = 0;
  /** In the bag already, so that nobody loses it, while its window still offers it. */
  private harvest: readonly net.CmdItemVO[] = [];

  static get re(): OnHookProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.OnHookBc, this, earnings => {
      this.useTime = earnings.useTime;
      this.harvest = [...this.harvest, ...earnings.itemVO];
      AppFacade.it.eventAll(CmdCode.OnHookBc);
      TaskRun.getInstance().addObject('OnHookDialog', earnings);
    });
  }

  clear() {
    this.useTime = 0;
    this.harvest = [];
  }

  /** Purses count it when it is taken. */
  getOffered(refId: number): number {
    return this.harvest.reduce((sum, item) => sum + (item.refId === refId ? item.count : 0), 0);
  }

  /** What the player has not seen in his purse yet. */
  takeHarvest(): readonly net.CmdItemVO[] {
    const taken = this.harvest;
    this.harvest = [];
    if (taken.length) AppFacade.it.eventAll(CmdCode.OnHookBc);
    return taken;
  }

  getUseTime(): number {
    return this.useTime;
  }

  /** For how long one is paid at most. */
  getTotalTime(): number {
    return (OnHookRefMgr.it.getOnHookRef(1)?.offlineTime ?? 0) + OnHookRefMgr.it.getOnHookLvAddTime(C_Player.vipLevel);
  }

  async sendOnHookInfo() {
    this.useTime = (await NetMgr.it.send(CmdCode.OnHookInfo)).useTime;
    this.sendNotification(CmdCode.OnHookInfo);
  }
}
