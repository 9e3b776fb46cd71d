import type { ActivityVO } from '#activity/delivery/ActivityVO';
import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { EActivityState } from '#frame/enums/client';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonName } from '#frame/values/CommonName';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { C_Player } from '../player/PlayerVO';
import { FnMgr } from './FnMgr';
import { FnNewOpenMgr } from './FnNewOpenMgr';
import { FnRefMgr } from './FnRefMgr';

const shinesKey = 'FnAni';
const announceDelay = 1000;

/** The functions that the server has opened for the player, with their announcements and times. */
export class FnProxy extends BaseProxy {
  static readonly NAME = 'FnProxy';

  private opened: number[] = [];
  /** To be announced, and announced but not seen yet: until then the server keeps them. */
  private tips: number[] = [];
  private queuedTips: number[] = [];
  private isTipsLoaded = false;
  private readonly activities = new Map<number, ActivityVO[]>();
  /** What has been opened on that day and need not shine any more. */
  private shines: [day: number, fnIds: number[]] | null = null;

  static get re(): FnProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.FuncOpenBc, this, this.onOpened);
  }

  clear() {
    clock.clearAll(this);
    this.opened = [];
    this.tips = [];
    this.queuedTips = [];
    this.isTipsLoaded = false;
    this.activities.clear();
    this.shines = null;
    FnNewOpenMgr.it.clear();
  }

  // ---- what is open

  setCmdFnIds(ids: readonly number[]) {
    this.opened = [...ids];
    FnRefMgr.it.setBlacklist();
  }

  isCmdFnOpen(fnId: number): boolean {
    return this.opened.includes(fnId);
  }

  private onOpened({ refIds }: net.CmdFuncOpenBC) {
    const before = this.tips.length;
    for (const fnId of [...refIds].reverse()) {
      const fn = FnRefMgr.it.getFn(fnId);
      if (!fn || this.isCmdFnOpen(fnId)) continue;
      this.opened.push(fnId);
      if (!FnMgr.it.isOpen(fnId)) continue;
      FnNewOpenMgr.it.setNewFnId(fnId);
      if (fn.getRef()?.enableEffect && !this.isAnnounced(fnId)) this.tips.push(fnId);
      AppFacade.it.eventAll(NotifyName.FnOpen, fn);
      if (fnId === EFnId.ExclusiveService) FnNewOpenMgr.it.show(fnId);
    }
    if (this.tips.length === before) return;
    this.saveTipsFnIds();
    clock.once(announceDelay, this, this.announce);
  }

  private announce() {
    this.sendNotification(NotifyName.FnTipsOpen);
  }

  // ---- announcements

  isAnnounced(fnId: number): boolean {
    return this.tips.includes(fnId) || this.queuedTips.includes(fnId);
  }

  /** Takes up what the player has not seen before he left. */
  setTipsFnIds() {
    if (this.isTipsLoaded) return;
    this.tips = union(storedTips(), this.tips);
    this.isTipsLoaded = true;
  }

  get tipsFnIds(): number[] {
    return this.tips;
  }

  set tipsFnIds(fnIds: number[]) {
    this.tips = fnIds;
  }

  /** Hands them over to the queue of dialogs, which shows each in its time. */
  queueTips(): number[] {
    const fnIds = this.tips;
    this.queuedTips.push(...fnIds);
    this.tips = [];
    return fnIds;
  }

  /** Also when the player has found it himself. */
  tipSeen(fnId: number) {
    if (!this.isAnnounced(fnId)) return;
    this.tips = this.tips.filter(id => id !== fnId);
    this.queuedTips = this.queuedTips.filter(id => id !== fnId);
    this.saveTipsFnIds();
  }

  saveTipsFnIds() {
    const own = [...this.queuedTips, ...this.tips];
    save(CommonName.FnOpenTip, this.isTipsLoaded ? own : union(storedTips(), own));
  }

  // ---- times

  /** A function may have several; the same opening counts once. */
  addActivity(activity: ActivityVO, skipEnded = true) {
    if (skipEnded && activity.getState() === EActivityState.End) return;
    const { fnId, openTime, startCDTime, endTime } = activity;
    const list = this.activities.get(fnId) ?? [];
    if (list.some(each => each.openTime === openTime)) return;
    this.activities.set(fnId, [...list, activity]);
    const type = String(fnId);
    ExpireTimerProxy.re.add(startCDTime, { name: NotifyName.ActivityStartCD, body: fnId, type });
    ExpireTimerProxy.re.add(endTime, { name: NotifyName.ActivityEnd, body: fnId, type });
  }

  getActivity(fnId: number): ActivityVO | null {
    const list = this.activities.get(fnId) ?? [];
    if (list.length === 1) return list[0];
    return list.find(each => each.getState() !== EActivityState.End) ?? null;
  }

  removeActivityDic(fnId: number) {
    this.activities.delete(fnId);
  }

  // ---- what shines until it is opened

  addAniFnIds(fnId?: number) {
    if (!this.shines || !TimeUtil.isSameDay(this.shines[0])) this.shines = [TimeUtil.serverTime, []];
    const [, fnIds] = this.shines;
    if (fnId && !fnIds.includes(fnId)) fnIds.push(fnId);
    save(shinesKey, this.shines);
  }

  // ---- previews

  getFnRewardIds(): number[] {
    return C_Player.rewardPreviewIds;
  }

  isFnReward(fnId: number): boolean {
    return this.getFnRewardIds().includes(fnId);
  }

  async sendFuncPreview(refId: number) {
    const reply = await NetMgr.it.send(CmdCode.FuncPreview, { refId });
    C_Player.rewardPreviewIds.push(reply.refId);
    showGains(reply.rewards);
    this.sendNotification(CmdCode.FuncPreview);
  }
}

const storedTips = () => CommonProxy.re.getJson<number[]>(CommonName.FnOpenTip, []);
const union = (one: number[], other: number[]) => [...new Set([...one, ...other])];

/** Without a connection nothing is stored until the next change. */
const save = (key: string, value: unknown) =>
  void CommonProxy.re.sendPlayerAppendInfoSave(key, JSON.stringify(value), true);
