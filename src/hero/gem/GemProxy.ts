/*
 * Keeps which gem sits in which hero's slot, the stage of the collection, and the current choice
 * of gems to take apart. Slots and stage change only with the server's replies or through `clear`,
 * and listeners are notified after the change. The choice is local and is never sent from here.
 */
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { Dictionary } from '#frame/containers/Dictionary';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemProxy } from '#items/item/ItemProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { GemDecVO } from './GemDecVO';
import { GemRefMgr } from './GemRefMgr';
import { GemSlotInfoVO } from './GemSlotInfoVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.GemInfo]: undefined;
    [CmdCode.GemDress]: undefined;
    [CmdCode.GemUndress]: undefined;
    [CmdCode.GemBookStageUp]: undefined;
  }
}

type Slots = readonly net.CmdGemSlotInfo[];

/**
 * Slot numbers alone don't tell heroes apart, so both go into the key: hero 3 and slot 12 give
 * "3_12".
 */
const keyOf = (generalId: number, slotRefId: number) => `${generalId}_${slotRefId}`;

/** The gems that heroes carry, and the stage of the player's collection. */
export class GemProxy extends BaseProxy {
  static readonly NAME = 'GemProxy';

  /** Only slots with a gem in them. */
  private readonly slots = new Dictionary<GemSlotInfoVO>();
  private bookStage = 0;
  private filter: GemDecVO | null = null;

  static get re(): GemProxy {
    return proxyOf(this);
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.GemInfo, reply => this.fill(reply));
  }

  private fill({ slotInfos, bookStage }: net.CmdGemInfoRspMsg) {
    // Serves both the first load and `sendGemInfo`. Slots and stage are both set before the
    // notification, so listeners never see one without the other.
    this.set(slotInfos);
    this.bookStage = bookStage;
    this.sendNotification(CmdCode.GemInfo);
  }

  private set(slots: Slots) {
    // A slot that is already known gets a new object, so one fetched earlier doesn't follow the
    // change. Slots not named stay.
    for (const slot of slots) this.slots.set(keyOf(slot.generalId, slot.slotRefId), GemSlotInfoVO.create(slot));
  }

  clear() {
    this.slots.clear();
    this.bookStage = 0;
    this.filter = null;
  }

  // ---- questions

  getAreaGemSlotInfoVO(slotRefId: number, generalId: number): GemSlotInfoVO | null {
    // The slot comes first here but second in the key. Both are numbers, so the compiler won't
    // notice if a caller swaps them.
    return this.slots.get(keyOf(generalId, slotRefId));
  }

  getBookStage(): number {
    return this.bookStage;
  }

  /** The bag holds a gem of one of these types that is better than a score. */
  isMaxGem(types: readonly number[], score: number): boolean {
    // The gem has to be strictly better and in the bag at least once; an equal score isn't enough.
    return GemRefMgr.it.getGemTypeRefs(types).some(gem => gem.score > score && ItemProxy.re.getCount(gem.refId) > 0);
  }

  initGemDecVO(): GemDecVO {
    // Each call starts with an empty choice and drops the last one. Until the first call, and
    // after `clear`, `getGemDecVO` gives null.
    this.filter = new GemDecVO();
    return this.filter;
  }

  getGemDecVO(): GemDecVO | null {
    return this.filter;
  }

  // ---- requests: records change with the reply

  async sendGemInfo(): Promise<void> {
    this.fill(await NetMgr.it.send(CmdCode.GemInfo));
  }

  async sendGemDress(slots: Slots): Promise<void> {
    const { slotInfos } = await NetMgr.it.send(CmdCode.GemDress, { slotInfos: [...slots] });
    this.set(slotInfos);
    this.sendNotification(CmdCode.GemDress);
  }

  async sendGemUndress(slots: Slots): Promise<void> {
    const { slotInfos } = await NetMgr.it.send(CmdCode.GemUndress, { slotInfos: [...slots] });
    // Emptied slots are removed rather than stored, which keeps the rule that only filled ones are
    // in the dictionary.
    for (const { generalId, slotRefId } of slotInfos) this.slots.remove(keyOf(generalId, slotRefId));
    this.sendNotification(CmdCode.GemUndress);
  }

  async sendGemBookStageUp(): Promise<void> {
    // The stage is taken from the reply, not counted up here. If the request fails, the stage
    // stays and no tip is shown.
    const { bookStage } = await NetMgr.it.send(CmdCode.GemBookStageUp);
    this.bookStage = bookStage;
    this.sendNotification(CmdCode.GemBookStageUp);
    UIUtil.showTips('进阶成功');
  }
}
