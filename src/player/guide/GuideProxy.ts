/*
 * Keeps two saved lists, finished steps and trigger counts, plus an unsaved list of groups waiting
 * to run. The saved lists are read on first use and then changed in memory; the methods ending in
 * `Save` also write the whole list back as JSON. Finishing a group takes it off the waiting list,
 * from which `getTopGroup` chooses.
 */
import { BaseProxy } from '#frame/BaseProxy';
import { CommonProxy } from '#frame/values/CommonProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { GuideGroupVO } from './GuideGroupVO';
import { GuideRefMgr } from './GuideRefMgr';

/** How far a group has been saved. */
interface GuideFinishEntry {
  groupId: number;
  guideId: number;
}

interface GuideTriggerEntry {
  groupId: number;
  count: number;
}

const finishKey = 'GuideKey';
const triggerKey = 'CGuideKeyTrigger';

/** How far the player is in the tutorial, kept by the server, and which groups want to run. */
export class GuideProxy extends BaseProxy {
  static readonly NAME = 'GuideProxy';

  /**
   * Null means not read yet, an empty list means read and nothing there.
   */
  private finished: GuideFinishEntry[] | null = null;
  private triggered: GuideTriggerEntry[] | null = null;
  private active: GuideGroupVO[] = [];

  static get re(): GuideProxy {
    return proxyOf(this);
  }

  clear() {
    // Null rather than an empty list, so that the next access reads the stored values again.
    this.finished = null;
    this.triggered = null;
    this.active = [];
  }

  // ---- what has been done

  get finishGroups(): GuideFinishEntry[] {
    this.finished ??= CommonProxy.re.getJson<GuideFinishEntry[]>(finishKey, []);
    return this.finished;
  }

  findFinish(groupId: number): GuideFinishEntry | null {
    return this.finishGroups.find(entry => entry.groupId === groupId) ?? null;
  }

  isFinish(groupId: number): boolean {
    return !!this.findFinish(groupId);
  }

  isAllFinish(): boolean {
    // Compares counts, which relies on `pushFinish` keeping one entry per group. Before the groups
    // are built and with nothing saved, 0 equals 0 and this is true.
    return this.finishGroups.length === GuideRefMgr.it.getOrderGroups().length;
  }

  pushFinish(groupId: number, guideId: number) {
    const entry = this.findFinish(groupId);
    // Overwrites the earlier step, so a group saved at 12 and later at 14 has a single entry with
    // 14.
    if (entry) entry.guideId = guideId;
    else this.finishGroups.push({ groupId, guideId });
    this.removeActivite(groupId);
  }

  pushFinishAndSave(groupId: number, guideId: number): Promise<void> {
    this.pushFinish(groupId, guideId);
    return this.sendFinishSave();
  }

  clearFinish() {
    // Not null, which would make the getter bring the stored list back.
    this.finished = [];
  }

  clearFinishAndSave(): Promise<void> {
    this.clearFinish();
    return this.sendFinishSave();
  }

  sendFinishSave(): Promise<void> {
    return CommonProxy.re.sendPlayerAppendInfoSave(finishKey, JSON.stringify(this.finishGroups), true);
  }

  /** Forgets groups that the game no longer has. */
  dealFinishGroup() {
    // Needs the groups of GuideRefMgr to be built: before its `init` or after its `clear` no group
    // is known, and every entry would go. Changes memory only; saving is up to the caller.
    this.finished = this.finishGroups.filter(({ groupId }) => GuideRefMgr.it.hasGroup(groupId));
  }

  // ---- how often groups were triggered

  get triggerGroups(): GuideTriggerEntry[] {
    this.triggered ??= CommonProxy.re.getJson<GuideTriggerEntry[]>(triggerKey, []);
    return this.triggered;
  }

  getTrigger(groupId: number): GuideTriggerEntry | null {
    return this.triggerGroups.find(entry => entry.groupId === groupId) ?? null;
  }

  pushTrigger(groupId: number, count: number) {
    const entry = this.getTrigger(groupId);
    if (entry) entry.count = count;
    else this.triggerGroups.push({ groupId, count });
  }

  pushTriggerAndSave(groupId: number, count: number): Promise<void> {
    this.pushTrigger(groupId, count);
    return this.sendTriggerSave();
  }

  sendTriggerSave(): Promise<void> {
    return CommonProxy.re.sendPlayerAppendInfoSave(triggerKey, JSON.stringify(this.triggerGroups), true);
  }

  // ---- groups that want to run

  pushActivite(group: GuideGroupVO) {
    if (!this.active.includes(group)) this.active.push(group);
  }

  removeActivite(groupId: number) {
    const index = this.active.findIndex(group => group.groupId === groupId);
    if (index >= 0) this.active.splice(index, 1);
  }

  /** By the kind of its next step's trigger; among equals the one that came last. */
  getTopGroup(): GuideGroupVO | null {
    if (this.isAllFinish()) return null;
    // A group with no step left ranks 0, below every kind of trigger.
    const rank = (group: GuideGroupVO) => group.getTopGuide()?.getRef().triggerType ?? 0;
    // The sort is stable, so equals stay in order of arrival. Groups A, B, C of ranks 3, 1, 3
    // become B, A, C, and C is taken.
    this.active.sort((one, other) => rank(one) - rank(other));
    return this.active.at(-1) ?? null;
  }

  async sendPlayerGuide(guideId: number, groupId: number): Promise<void> {
    const step = GuideRefMgr.it.getRef(guideId);
    // Odd skip types, 1 and 3, are the two that allow skipping. An unknown step is still sent,
    // with order 0 and both flags false.
    await NetMgr.it.send(CmdCode.PlayerGuide, {
      guideId,
      groupId,
      order: step?.order ?? 0,
      canPass: !!step && step.skipType % 2 === 1,
      key: !!step?.must,
    });
  }
}
