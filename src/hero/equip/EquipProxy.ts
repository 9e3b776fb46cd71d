/*
 * Holds the player's equipment by piece id and answers who wears what, what is free and what would
 * be better. Records come from the server alone, by the first list, by replies and by broadcasts,
 * and all of them pass through `setEquip`. Requests wait for the reply, change the records and
 * only then notify, so listeners already read the new state. The questions search the whole
 * dictionary each time and keep no index by hero or place.
 */
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { GeneralRefMgr } from '#frame/tables/GeneralRefMgr';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { EquipVO } from './EquipVO';

/**
 * Merged into the shared interface, this ties each code to the type of its notification's body.
 * Most codes here carry none, so listeners ask the proxy for the new state.
 */
declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.EquipList]: undefined;
    [CmdCode.EquipDress]: undefined;
    [CmdCode.EquipUndress]: undefined;
    [CmdCode.EquipSplit]: undefined;
    [CmdCode.EquipLock]: undefined;
    /** Ids of the pieces that have changed. */
    [CmdCode.EquipUpdateBc]: string[];
  }
}

/** The player's equipment: each piece is worn by one hero, or by nobody. */
export class EquipProxy extends BaseProxy {
  static readonly NAME = 'EquipProxy';

  private readonly equips = new Dictionary<EquipVO>();

  static get re(): EquipProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.EquipUpdateBc, this, ({ equips }) => {
      // Records first, then the notification: whoever gets the ids can look the pieces up at once.
      this.setEquip(equips);
      const ids = equips.map(({ equipId }) => equipId);
      this.sendNotification(CmdCode.EquipUpdateBc, ids);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.EquipList, ({ equips }) => this.setEquip(equips));
  }

  clear() {
    // Pieces are emptied before they are dropped, so a screen that still holds one sees no old
    // wearer or id.
    for (const equip of this.equips.values) equip.clear();
    this.equips.clear();
  }

  setEquip(records: readonly net.CmdEquipVO[]) {
    for (const record of records) {
      // A known piece is updated in place, so references to it stay current. Pieces that the
      // records don't name are left as they are.
      let equip = this.equips.get(record.equipId);
      if (!equip) this.equips.set(record.equipId, (equip = new EquipVO()));
      equip.setDate(record);
    }
  }

  // ---- questions

  getEquipVOs(): EquipVO[] {
    return this.equips.values;
  }

  getEquipVO(equipId: string): EquipVO | null {
    return this.equips.get(equipId);
  }

  /** What a hero wears in a place. */
  getAreaEquip(generalId: number, area: number): EquipVO | undefined {
    return this.equips.find(equip => equip.generalId === generalId && equip.getRef()?.part === area);
  }

  /** What a hero of that type could wear there, also what others wear. */
  getAreaEquips(area: number, generalId: number): EquipVO[] {
    const type = GeneralRefMgr.it.getGeneralType(generalId);
    return this.equips.filter(equip => {
      const ref = equip.getRef();
      // Once the part matches, `ref` can't be null, so its type is read without a guard. Level
      // isn't checked here, unlike in `isCanWear`.
      return equip.generalId !== generalId && ref?.part === area && ref.generalType === type;
    });
  }

  getNotGenEquips(): EquipVO[] {
    return this.equips.filter(({ generalId }) => !generalId);
  }

  isExistIdle(area: number, generalId: number): boolean {
    return this.equips.some(equip => isFree(equip, area) && equip.isCanWear(generalId));
  }

  isExistHighScore(worn: EquipVO, generalId: number): boolean {
    // Only a strictly higher score counts, so an equal piece is no improvement.
    return !!this.getPartHighScore(worn.getRef()?.part ?? 0, generalId, worn.getScore());
  }

  /** The best that is free and can be worn, if it is better than a score. */
  getPartHighScore(area: number, generalId: number, score = 0): EquipVO | undefined {
    let best: EquipVO | undefined;
    // The bar starts at the given score and rises with each find. With a score of 50 and free
    // pieces of 40, 50, 60 and 60 that fit, the first 60 wins. If none is above the bar, the
    // result is undefined.
    let highest = score;
    this.equips.forEach(equip => {
      if (!isFree(equip, area) || equip.getScore() <= highest || !equip.isCanWear(generalId)) return;
      best = equip;
      highest = equip.getScore();
    });
    return best;
  }

  // ---- requests: records change with the reply

  async sendEquipList(): Promise<void> {
    // If the request fails, the await throws, and neither records nor listeners are touched. The
    // same holds for the requests below.
    const { equips } = await NetMgr.it.send(CmdCode.EquipList);
    this.setEquip(equips);
    this.sendNotification(CmdCode.EquipList);
  }

  async sendEquipDress(generalId: number, equipId: string): Promise<void> {
    const { equips } = await NetMgr.it.send(CmdCode.EquipDress, { generalId, equipId });
    this.setEquip(equips);
    this.sendNotification(CmdCode.EquipDress);
  }

  async sendEquipUndress(equipId: string): Promise<void> {
    const { equip } = await NetMgr.it.send(CmdCode.EquipUndress, { equipId });
    this.setEquip([equip]);
    this.sendNotification(CmdCode.EquipUndress);
  }

  async sendEquipSplit(ids: readonly string[]): Promise<void> {
    // The ids are copied because the caller's list is read-only.
    const { equipIds, reward } = await NetMgr.it.send(CmdCode.EquipSplit, { equipIds: [...ids] });
    // What the reply names is removed, not what was asked for.
    for (const id of equipIds) this.equips.remove(id);
    showGains(reward);
    this.sendNotification(CmdCode.EquipSplit);
  }

  /** Locks a piece, or opens its lock. */
  async sendEquipLock(equipId: string): Promise<void> {
    // One command serves both directions; the new state of the lock comes with the record.
    const { equip } = await NetMgr.it.send(CmdCode.EquipLock, { equipId });
    this.setEquip([equip]);
    this.sendNotification(CmdCode.EquipLock);
  }
}

/**
 * A piece whose kind isn't in the table has no part, so it never counts as free.
 */
const isFree = (equip: EquipVO, area: number) => !equip.generalId && equip.getRef()?.part === area;
