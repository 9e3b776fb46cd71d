import { BaseProxy } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { TaskRun } from '#player/popup/TaskRun';
import { OnHookRefMgr } from './OnHookRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.OnHookInfo]: undefined;
  }
}

/** What the crew has earned while the player was away. Times are whole minutes. */
export class OnHookProxy extends BaseProxy {
  static readonly NAME = 'OnHookProxy';

  private useTime = 0;

  static get re(): OnHookProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.OnHookBc, this, earnings => {
      this.useTime = earnings.useTime;
      TaskRun.getInstance().addObject('OnHookDialog', earnings);
    });
  }

  clear() {
    this.useTime = 0;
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
