import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { showGains } from '#items/item/showGains';
import type { NotificationBodies } from '#mvc/bodies';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Replies } from '#protocol';
import { ZhanLingVO } from './ZhanLingVO';
import type { ZhanLingConfigRef, ZhanLingRef } from './zhanLingRefs';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.ZhanLingInfo]: undefined;
    [CmdCode.ZhanLingGetReward]: undefined;
    [CmdCode.ZhanLingGetAllReward]: undefined;
    [CmdCode.ZhanLingActiveSuperBc]: undefined;
    [CmdCode.ZhanLingProcessBc]: undefined;
  }
}

/** They stay in their festival when nothing is left to take. */
const ofFestivals: readonly number[] = [EFnId.ModuleZhanLing, EFnId.XCQDZhanLing, EFnId.HSHDZhanLing];

/** Battle passes. Each is an activity with levels of its own, and belongs to one function. */
export class ZhanLingProxy extends BaseProxy {
  static readonly NAME = 'ZhanLingProxy';

  private readonly infos = new Map<string, ZhanLingVO>();

  static get re(): ZhanLingProxy {
    return proxyOf(this);
  }

  override onRegister() {
    for (const name of [CmdCode.GetDynamicActivityInfo, NotifyName.DActivityUpdate] as const)
      AppFacade.dsp.on(name, this, this.initInfo);
    NetMgr.it.on(CmdCode.ZhanLingActiveSuperBc, this, ({ activityRefId, superActive }) =>
      this.change(activityRefId, { superActive }, CmdCode.ZhanLingActiveSuperBc),
    );
    NetMgr.it.on(CmdCode.ZhanLingProcessBc, this, ({ activityRefId, curValue }) =>
      this.change(activityRefId, { curValue }, CmdCode.ZhanLingProcessBc),
    );
  }

  private change(
    activityId: string,
    fields: Partial<ZhanLingVO>,
    code: typeof CmdCode.ZhanLingActiveSuperBc | typeof CmdCode.ZhanLingProcessBc,
  ) {
    const info = this.infos.get(activityId);
    if (!info) return;
    Object.assign(info, fields);
    this.sendNotification(code);
  }

  private initInfo(change?: NotificationBodies['DActivityUpdate']) {
    this.infos.clear();
    // One that begins this very moment is not shown yet where the clock is a little late.
    const isNews = change?.type === net.CmdEnumActivityType.ZhanLingActivity;
    if (isNews || this.activities.length) void this.sendZhanLingInfo(); // the next change asks again
  }

  clear() {
    this.infos.clear();
  }

  // ---- questions

  /** Those that are shown, and whose tables could be read. */
  get activities(): DActivityVO[] {
    const all = DActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.ZhanLingActivity) ?? [];
    return all.filter(activity => this.getConfig(activity));
  }

  getConfig(activity: DActivityVO): ZhanLingConfigRef | undefined {
    return activity.safeGetRef(DActivityRef.zhanLingConfigRef)?.[0];
  }

  getLevels(activity: DActivityVO): ZhanLingRef[] {
    return activity.safeGetRef(DActivityRef.zhanLingRef) ?? [];
  }

  getZhanLingVO(activityId: string): ZhanLingVO | null {
    return this.infos.get(activityId) ?? null;
  }

  /** The pass that a function shows now. One that is wholly taken makes room for the next. */
  getFnIdActivityVO(fnId: number): DActivityVO | null {
    const orderOf = (activity: DActivityVO) => this.getConfig(activity)!.order;
    const [first = null] = this.activities
      .filter(activity => this.getConfig(activity)!.fnId === fnId)
      .filter(activity => ofFestivals.includes(fnId) || !this.isFinished(activity))
      .sort((one, other) => orderOf(one) - orderOf(other));
    return first;
  }

  private isFinished(activity: DActivityVO): boolean {
    const info = this.infos.get(activity.activityId);
    const levels = this.getLevels(activity).length;
    return !!info && info.rewarded.length >= levels && info.superRewarded.length >= levels;
  }

  isOpen(fnId: number): boolean {
    return !!this.getFnIdActivityVO(fnId);
  }

  /** Something can be taken. */
  showRedAll(activityId: string): boolean {
    const activity = this.activities.find(each => each.activityId === activityId);
    const info = this.infos.get(activityId);
    return !!activity && !!info && this.getLevels(activity).some(({ process }) => info.canTake(process));
  }

  // ---- requests

  async sendZhanLingInfo(): Promise<void> {
    const { infos } = await NetMgr.it.send(CmdCode.ZhanLingInfo);
    for (const info of infos) this.infos.set(info.activityRefId, ZhanLingVO.create(info));
    this.sendNotification(CmdCode.ZhanLingInfo);
  }

  /** All that is due on a level, on both lines. */
  async sendZhanLingGetReward(activityRefId: string, process: number): Promise<void> {
    this.onTaken(await NetMgr.it.send(CmdCode.ZhanLingGetReward, { activityRefId, process }));
    this.sendNotification(CmdCode.ZhanLingGetReward);
  }

  async sendZhanLingGetAllReward(activityRefId: string): Promise<void> {
    this.onTaken(await NetMgr.it.send(CmdCode.ZhanLingGetAllReward, { activityRefId }));
    this.sendNotification(CmdCode.ZhanLingGetAllReward);
  }

  private onTaken({ activityRefId, rewarded, superRewarded, rewardItems }: Replies['6071']) {
    const info = this.infos.get(activityRefId);
    if (info) Object.assign(info, { rewarded, superRewarded });
    showGains(rewardItems);
  }
}
