import type { ActivityChange } from '#activity/delivery/ActivityProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { ParallelActivityProxy } from '#activity/delivery/ParallelActivityProxy';
import { clock } from '#engine/clock';
import { UIUtil } from '#frame/ui/UIUtil';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Replies } from '#protocol';
import { CollectWordVO } from './CollectWordVO';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.CollectWordInfo]: undefined;
    [CmdCode.CollectWordExchange]: undefined;
    [CmdCode.CollectWordSendChip]: undefined;
    [CmdCode.CollectWordReceiveChip]: undefined;
    [CmdCode.CollectWordAsk]: undefined;
  }
}

const { CollectWord } = net.CmdEnumActivityType;

/** Letters that monsters drop, and what they are swapped for. Several such activities may run, each for its own function. */
export class CollectWordProxy extends ParallelActivityProxy {
  static readonly NAME = 'CollectWordProxy';
  protected readonly activityType = CollectWord;
  private readonly records = new Map<string, CollectWordVO>();

  static get re(): CollectWordProxy {
    return proxyOf(this);
  }

  protected join(activityId: string) {
    return this.reqCollectWordInfo(activityId);
  }

  protected override leave(activityId: string) {
    this.records.delete(activityId);
  }

  initData() {
    this.setInfo();
  }

  sendData(change: ActivityChange) {
    return this.updateInfo(change);
  }

  /** What may be given and taken is counted by the day. What ends with it is gone a moment later. */
  override dealOClock() {
    clock.callLater(this, this.setInfo);
  }

  clear() {
    clock.clear(this, this.setInfo);
    this.records.clear();
  }

  // ---- questions

  getVO(activityId: string): CollectWordVO | undefined {
    return this.records.get(activityId);
  }

  private setVO(activityId: string, reply: Replies['5420']) {
    if (!this.records.has(activityId)) this.records.set(activityId, new CollectWordVO(activityId));
    this.records.get(activityId)!.setDate(reply);
  }

  getActivityVO({ activityId }: CollectWordVO): DActivityVO | null {
    return DActivityProxy.re.getActivityVO(CollectWord, activityId);
  }

  /** Letters can still be swapped there. */
  isUsable(record: CollectWordVO): boolean {
    return !!this.getActivityVO(record)?.noClose;
  }

  isOpen(fnId: number): boolean {
    return [...this.records.values()].some(record => record.refMgr.fnId === fnId && this.isUsable(record));
  }

  getOpenVO(): CollectWordVO | null {
    return [...this.records.values()].find(record => this.isUsable(record)) ?? null;
  }

  /** The one that a function shows. */
  getVObyFnId(fnId: number): CollectWordVO | undefined {
    return [...this.records.values()].find(({ refMgr }) => refMgr.fnId === fnId);
  }

  // ---- requests

  async reqCollectWordInfo(activityId: string): Promise<void> {
    this.setVO(activityId, await NetMgr.it.send(CmdCode.CollectWordInfo, { activityId }));
    this.sendNotification(CmdCode.CollectWordInfo);
  }

  async reqExchange(activityId: string, refId: number, count = 1): Promise<void> {
    const { exchange, reward } = await NetMgr.it.send(CmdCode.CollectWordExchange, { activityId, refId, count });
    this.getVO(activityId)?.updateExchanges(exchange);
    showGains(reward);
    this.sendNotification(CmdCode.CollectWordExchange);
  }

  async reqSendChip(activityId: string, targetId: number, itemId: number, targetServerId: number): Promise<void> {
    const fields = { activityId, targetId, itemId, targetServerId };
    const { dailySendTimes } = await NetMgr.it.send(CmdCode.CollectWordSendChip, fields);
    const record = this.getVO(activityId);
    if (!record) return;
    record.dailySendTimes = dailySendTimes;
    UIUtil.showTips('发送成功');
    this.sendNotification(CmdCode.CollectWordSendChip);
  }

  /** Takes the letter that came with a private message. */
  async reqReceiveChip(activityId: string, uuid: string, targetId: number): Promise<void> {
    const fields = { activityId, uuid, targetId };
    const { dailyReceiveTimes, reward } = await NetMgr.it.send(CmdCode.CollectWordReceiveChip, fields);
    const record = this.getVO(activityId);
    if (record) record.dailyReceiveTimes = dailyReceiveTimes;
    showGains(reward);
    this.sendNotification(CmdCode.CollectWordReceiveChip);
  }

  async reqAskChip(activityId: string, targetId: number, itemId: number, targetServerId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.CollectWordAsk, { activityId, targetId, itemId, targetServerId });
    UIUtil.showTips('发送成功');
    this.sendNotification(CmdCode.CollectWordAsk);
  }
}
