import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net, Replies } from '#protocol';
import { ActivityRefMgr } from './ActivityRefMgr';
import './bodies';
import { DActivityVO } from './DActivityVO';

const seenKey = 'ActivityRP';

/**
 * Activities that the server delivers, by kind. When all of them have come, listeners of plain events are told by the
 * request's code; of every later change all are told by `DActivityUpdate`.
 */
export class DActivityProxy extends BaseProxy {
  static readonly NAME = 'DActivityProxy';

  private readonly kinds = new Map<number, DActivityVO[]>();
  /** Functions whose news the player has seen. */
  private fnIds: number[] | null = null;

  static get re(): DActivityProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.DynamicActivityAddOrUpdate, this, ({ dynamicActivityInfo: info }) => {
      if (!info) return;
      this.updateInfo(info);
      this.sendActivityUpdate(info.activityId, info.activityType, info.isOpen);
    });
    NetMgr.it.on(CmdCode.DynamicActivityDelete, this, ({ activityId }) => this.removeActivityVOId(activityId));
  }

  override getInitReqFns(): InitReqFn {
    return {
      cmdCode: CmdCode.GetDynamicActivityInfo,
      fn: ({ dynamicActivityInfo }: Replies['6001']) => {
        this.updateInfos(dynamicActivityInfo);
        AppFacade.it.sendCustomEvent(CmdCode.GetDynamicActivityInfo);
      },
    };
  }

  clear() {
    this.kinds.clear();
    this.fnIds = null;
  }

  // ---- changes

  updateInfos(list: readonly net.CmdDynamicActivityInfo[]) {
    for (const info of list) this.updateInfo(info);
  }

  updateInfo(info: net.CmdDynamicActivityInfo | null) {
    if (!info) return;
    const { activityType, activityId, openTime, closeTime, endTime, isOpen } = info;
    const activity = this.getActivityVO(activityType, activityId) ?? new DActivityVO();
    activity.setData(info);
    this.setActivityVO(activity);
    const entry = { body: activityType, type: activityId };
    ExpireTimerProxy.re.add(closeTime, { name: NotifyName.DActivityClose, ...entry });
    ExpireTimerProxy.re.add(endTime, { name: NotifyName.DActivityEnd, ...entry });
    // Nobody can look at it before, be it only because the clock here is a little late.
    const change = { id: activityId, type: activityType, isAdd: isOpen };
    if (openTime > TimeUtil.serverTime)
      ExpireTimerProxy.re.add(openTime, { name: NotifyName.DActivityUpdate, body: change, type: activityId });
  }

  setActivityVO(activity: DActivityVO) {
    const list = this.kinds.get(activity.activityType) ?? [];
    this.kinds.set(activity.activityType, list);
    const place = list.findIndex(({ activityId }) => activityId === activity.activityId);
    list.splice(place < 0 ? list.length : place, 1, activity);
  }

  removeActivityVOId(activityId: string) {
    for (const type of this.kinds.keys()) if (this.removeActivityVO(type, activityId)) return;
  }

  removeActivityVO(type: number, activityId: string): boolean {
    const list = this.kinds.get(type) ?? [];
    const place = list.findIndex(each => each.activityId === activityId);
    if (place < 0) return false;
    const [{ openTime }] = list.splice(place, 1);
    ExpireTimerProxy.re.removeByName(openTime, NotifyName.DActivityUpdate, activityId);
    this.sendActivityUpdate(activityId, type, false);
    return true;
  }

  sendActivityUpdate(id: string, type: number, isAdd: boolean) {
    AppFacade.it.eventAll(NotifyName.DActivityUpdate, { id, type, isAdd });
  }

  // ---- questions

  /** Those that are shown, in their order; nothing for a kind that has never come. */
  getActivityVOs(type: number): DActivityVO[] | undefined {
    return this.kinds
      .get(type)
      ?.filter(({ isShow }) => isShow)
      .sort((one, other) => one.order - other.order);
  }

  /** Of kinds that are shown one at a time. */
  getFirstActivityVO(type: number): DActivityVO | null {
    return this.getActivityVOs(type)?.[0] ?? null;
  }

  getActivityVO(type: number, activityId: string): DActivityVO | null {
    return this.getActivityVOs(type)?.find(each => each.activityId === activityId) ?? null;
  }

  /** Also one that is not shown. */
  getActivityVOById(activityId: string): DActivityVO | undefined {
    return [...this.kinds.values()].flat().find(each => each.activityId === activityId);
  }

  /** An activity is there that this function shows. */
  fnIsOpen(fnId: number): boolean {
    const kinds = ActivityRefMgr.it.getActivityTypeRefs(fnId) ?? [];
    return kinds.some(({ refId }) => !!this.getActivityVOs(refId)?.length);
  }

  // ---- what the player has seen

  getFnId(): number[] {
    this.fnIds ??= [...CommonProxy.re.getJson<number[]>(seenKey, [])];
    return this.fnIds;
  }

  addFnId(fnId: number) {
    const fnIds = this.getFnId();
    if (!fnIds.includes(fnId)) fnIds.push(fnId);
    void CommonProxy.re.sendPlayerAppendInfoSave(seenKey, JSON.stringify(fnIds));
  }
}
