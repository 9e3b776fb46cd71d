import { BaseProxy } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { PersonalityRefMgr } from '#frame/tables/PersonalityRefMgr';
import { ItemFactory } from '#items/item/ItemFactory';
import { ItemProxy } from '#items/item/ItemProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { VoyageRefMgr } from './VoyageRefMgr';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.VoyageInfo]: undefined;
    [CmdCode.VoyageLevelUp]: undefined;
    [CmdCode.VoyageTaskReward]: undefined;
    [CmdCode.VoyageTaskBc]: undefined;
    /** The window of voyages has opened. */
    OpenVoyage: undefined;
  }
}

const firstTitle = 1;

/** The captain's title, which says how far he can rise, and what he does for the next one. */
export class VoyageProxy extends BaseProxy {
  static readonly NAME = 'VoyageProxy';

  /** The player knows that only a new title lets him rise further. */
  isTips = false;
  private title = firstTitle;
  private readonly tasks = new Dictionary<net.CmdVoyageTaskVO>();

  static get re(): VoyageProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.VoyageTaskBc, this, ({ tasks }) => {
      this.setTasks(tasks);
      this.sendNotification(CmdCode.VoyageTaskBc);
    });
  }

  clear() {
    this.tasks.clear();
    this.title = firstTitle;
    this.isTips = false;
  }

  private setTasks(tasks: readonly net.CmdVoyageTaskVO[]) {
    for (const task of tasks) this.tasks.set(task.refId, task);
  }

  // ---- questions

  /** The present title: a row of `VoyageTitleRef`. */
  getTitle(): number {
    return this.title;
  }

  getTask(refId: number): net.CmdVoyageTaskVO | null {
    return this.tasks.get(refId);
  }

  getTasks(): net.CmdVoyageTaskVO[] {
    return this.tasks.values;
  }

  private get isLast(): boolean {
    return !VoyageRefMgr.it.getTitleRef(this.title)?.next;
  }

  /** The next title can be had. */
  isCanUp(): boolean {
    return !this.isLast && !this.tasks.some(({ state }) => state !== net.TaskState.Finished);
  }

  /** The present title takes no more experience. */
  isMaxExp(): boolean {
    if (this.isLast) return true;
    if (C_Player.level !== VoyageRefMgr.it.getTitleRef(this.title)?.maxLevel) return false;
    const whole = ItemFactory.it.key2Item(PersonalityRefMgr.it.getPlayerLevelRef(C_Player.level)?.exp)?.count;
    return ItemProxy.re.getCount(EItemRefId.Exp) === (whole ?? 0) - 1;
  }

  // ---- requests

  async sendVoyageInfo() {
    const { title, tasks } = await NetMgr.it.send(CmdCode.VoyageInfo);
    this.title = title;
    this.setTasks(tasks);
    this.sendNotification(CmdCode.VoyageInfo);
  }

  async sendVoyageLevelUp() {
    const { title, tasks } = await NetMgr.it.send(CmdCode.VoyageLevelUp);
    this.title = title;
    this.tasks.clear();
    this.setTasks(tasks);
    this.sendNotification(CmdCode.VoyageLevelUp);
  }

  async sendVoyageTaskReward(taskRefId: number) {
    const { task, reward } = await NetMgr.it.send(CmdCode.VoyageTaskReward, { taskRefId });
    this.setTasks([task]);
    showGains(reward);
    this.sendNotification(CmdCode.VoyageTaskReward);
  }
}
