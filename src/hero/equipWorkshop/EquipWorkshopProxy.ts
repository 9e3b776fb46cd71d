/*
 * Keeps the latest state of the smith as the server tells it. Each reply brings the whole state,
 * which replaces the old one before listeners are notified. Forged pieces are not stored here;
 * they are passed on as the body of the notification.
 */
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { EquipWorkshopInfoVO } from './EquipWorkshopInfoVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.EquipWorkshopInfo]: undefined;
    /** The pieces that were forged. */
    [CmdCode.EquipWorkshopStart]: readonly net.CmdEquipVO[];
    [CmdCode.EquipWorkshopSetLevel]: undefined;
  }
}

/** What the player has with the smith. */
export class EquipWorkshopProxy extends BaseProxy {
  static readonly NAME = 'EquipWorkshopProxy';

  /**
   * Null until the first reply, so readers have to allow for that.
   */
  private info: EquipWorkshopInfoVO | null = null;

  static get re(): EquipWorkshopProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.EquipWorkshopInfo, ({ info }) => this.setInfo(info));
  }

  clear() {}

  private setInfo(info: net.CmdEquipWorkshopInfo) {
    // A new object each time, with read-only fields: one fetched earlier keeps its old level and
    // luck, so ask again after a notification.
    this.info = new EquipWorkshopInfoVO(info);
  }

  getEquipWorkshopInfoVO(): EquipWorkshopInfoVO | null {
    return this.info;
  }

  async sendEquipWorkshopInfo(): Promise<void> {
    this.setInfo((await NetMgr.it.send(CmdCode.EquipWorkshopInfo)).info);
    this.sendNotification(CmdCode.EquipWorkshopInfo);
  }

  async sendEquipWorkshopStart(itemId: number, count: number): Promise<void> {
    // State and pieces come in one reply, so the luck is already up to date when listeners show
    // the pieces.
    const { info, equips } = await NetMgr.it.send(CmdCode.EquipWorkshopStart, { itemId, count });
    this.setInfo(info);
    this.sendNotification(CmdCode.EquipWorkshopStart, equips);
  }

  async sendEquipWorkshopSetLevel(level: number): Promise<void> {
    this.setInfo((await NetMgr.it.send(CmdCode.EquipWorkshopSetLevel, { level })).info);
    this.sendNotification(CmdCode.EquipWorkshopSetLevel);
  }
}
