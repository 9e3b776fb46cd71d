import { ActivityProxy } from '#activity/delivery/ActivityProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { clock } from '#engine/clock';
import { UIUtil } from '#frame/ui/UIUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Pushes, type Replies } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.DirectPurchaseInfo]: Replies['6111'];
    [CmdCode.DirectPurchaseUpdate]: Pushes['6112'];
    [CmdCode.DirectPurchaseFree]: Replies['6113'];
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    directPurchaseRef: DirectPurchaseRef;
    directPurchaseActivityDisRef: DirectPurchaseActivityDisRef;
  }
}

export interface DirectPurchaseActivityDisRef {
  /** The function that shows it. */
  fnId: number;
  banner: string;
}

/** A pack: for money, for goods, for a film, or for nothing. */
export interface DirectPurchaseRef {
  refId: number;
  name: string;
  reward: string;
  maxCount: number;
  /** 1: so many each day. */
  refreshType: number;
  /** Of the server, from which on it is there. */
  serverdays: number;
  productIds: number;
  cost: string;
  isAd: number;
}

/** Packs that come as activities, each of which a function of its own shows, and how many the player has had. */
export class DirectPurchaseProxy extends ActivityProxy {
  static readonly NAME = 'DirectPurchaseProxy';
  protected readonly activityType = net.CmdEnumActivityType.DirectPurchase;
  private readonly infos = new Map<string, net.CmdDirectPurchaseInfo[]>();

  static get re(): DirectPurchaseProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    NetMgr.it.on(CmdCode.DirectPurchaseUpdate, this, push => this.onBought(push));
  }

  protected override get followed(): readonly DActivityVO[] {
    return this.shown;
  }

  protected join(activityId: string) {
    return this.sendDirectPurchaseInfo(activityId);
  }

  /** Many may end in the same moment: whoever asks after the first asks for others that are over. */
  override async updateInfo(): Promise<void> {
    clock.callLater(this, this.setInfo);
  }

  /** Some packs are there again each day. */
  override dealOClock() {
    clock.callLater(this, this.setInfo);
  }

  clear() {
    clock.clear(this, this.setInfo);
    this.infos.clear();
  }

  /** What has been paid for is what has changed. */
  private onBought(push: Pushes['6112']) {
    const { activityId, info } = push;
    const before = this.infos.get(activityId);
    const changed = before && info.findLast(({ id, count }) => before.find(each => each.id === id)?.count !== count);
    this.infos.set(activityId, info);
    this.sendNotification(CmdCode.DirectPurchaseUpdate, push);
    if (changed) this.showGains(activityId, changed.id, 1);
  }

  private showGains(activityId: string, id: number, times: number) {
    const row = this.getRefs(activityId).find(({ refId }) => refId === id);
    const items = ItemFactory.it.key2Items(row?.reward);
    for (const item of items) item.count *= times;
    UIUtil.showRewardGetTip(items);
  }

  // ---- questions

  isOpen(fnId: number): boolean {
    return !!this.getActivityVo(fnId);
  }

  /** The one that a function shows. */
  getActivityVo(fnId: number): DActivityVO | undefined {
    return this.shown.findLast(activity => this.getDisRef(activity)?.fnId === fnId);
  }

  getDisRef(activity: DActivityVO): DirectPurchaseActivityDisRef | undefined {
    return activity.safeGetRef(DActivityRef.directPurchaseActivityDisRef)?.[0];
  }

  getRefs(activityId: string): DirectPurchaseRef[] {
    return DActivityProxy.re.getActivityVOById(activityId)?.safeGetRef(DActivityRef.directPurchaseRef) ?? [];
  }

  getDirectPurchaseInfos(activityId: string): net.CmdDirectPurchaseInfo[] {
    return this.infos.get(activityId) ?? [];
  }

  getDirectPurchaseInfo(activityId: string, id: number): net.CmdDirectPurchaseInfo | null {
    return this.getDirectPurchaseInfos(activityId).find(info => info.id === id) ?? null;
  }

  getRemain(activityId: string, { refId, maxCount }: DirectPurchaseRef): number {
    return maxCount - (this.getDirectPurchaseInfo(activityId, refId)?.count ?? 0);
  }

  // ---- requests

  async sendDirectPurchaseInfo(activityId: string): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.DirectPurchaseInfo, { activityId });
    this.infos.set(activityId, reply.info);
    this.sendNotification(CmdCode.DirectPurchaseInfo, reply);
  }

  /** Takes what costs no money. */
  async sendDirectDirectPurchaseFree(activityId: string, id: number, count: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.DirectPurchaseFree, { activityId, id, count });
    const others = this.getDirectPurchaseInfos(activityId).filter(info => info.id !== reply.info.id);
    this.infos.set(activityId, [...others, reply.info]);
    this.showGains(activityId, id, count);
    this.sendNotification(CmdCode.DirectPurchaseFree, reply);
  }
}
