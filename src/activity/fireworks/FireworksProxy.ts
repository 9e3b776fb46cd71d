import { ActivityProxy } from '#activity/delivery/ActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { EBagOperate } from '#frame/enums/client';
import { NotifyName } from '#frame/names/NotifyName';
import type { ItemVO } from '#items/item/ItemVO';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import type { FireworksCelebrationRef, FireworksCelebrationRewardRef } from './fireworksRefs';
import { lightOne } from './lightSky';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.FireworksInfo]: undefined;
    [CmdCode.FireworksBuy]: undefined;
    [CmdCode.FireworksBigRewardBc]: undefined;
  }
}

const spent: readonly (string | undefined)[] = [EBagOperate[EBagOperate.UpdateReduce], EBagOperate[EBagOperate.Remove]];

/** The evening of fireworks: how many the player has had for nothing. */
export class FireworksProxy extends ActivityProxy {
  static readonly NAME = 'FireworksProxy';
  protected readonly activityType = net.CmdEnumActivityType.Fireworks;
  private info: net.CmdFireworksInfo | null = null;

  static get re(): FireworksProxy {
    return proxyOf(this);
  }

  override onRegister() {
    super.onRegister();
    AppFacade.dsp.on(NotifyName.ItemRefresh, this, this.onItem);
    NetMgr.it.on(CmdCode.FireworksBigRewardBc, this, () => this.sendNotification(CmdCode.FireworksBigRewardBc));
  }

  clear() {
    this.info = null;
  }

  protected join(activityId: string) {
    return this.sendFireworksInfo(activityId);
  }

  /** Where one is gone, the next one is the first. */
  override async updateInfo(): Promise<void> {
    this.setInfo();
  }

  /** The player has lit one. */
  private onItem({ refId }: ItemVO, operation?: string) {
    if (spent.includes(operation) && refId === this.getConfig()?.refId) lightOne();
  }

  // ---- questions

  getActivityVO(): DActivityVO | null {
    return this.shown[0] ?? null;
  }

  getConfig(): FireworksCelebrationRef | undefined {
    return this.getActivityVO()?.safeGetRef(DActivityRef.fireworksCelebrationRef)?.[0];
  }

  getRewardRefs(): FireworksCelebrationRewardRef[] {
    const name = DActivityRef.fireworksCelebrationRewardRef;
    return this.getActivityVO()?.safeGetRef(name) ?? [];
  }

  getFireworksInfo(): net.CmdFireworksInfo | null {
    return this.info;
  }

  /** One may be had for nothing. */
  get isFree(): boolean {
    return !!this.info && (this.getConfig()?.freeCount ?? 0) > this.info.freeCount;
  }

  // ---- requests

  async sendFireworksInfo(activityId: string): Promise<void> {
    this.info = (await NetMgr.it.send(CmdCode.FireworksInfo, { activityId })).info;
    this.sendNotification(CmdCode.FireworksInfo);
  }

  async sendFireworksBuy(activityId: string, buyCount: number, isFree: boolean): Promise<void> {
    const { info, reward } = await NetMgr.it.send(CmdCode.FireworksBuy, { activityId, buyCount, isFree });
    this.info = info;
    showGains(reward);
    this.sendNotification(CmdCode.FireworksBuy);
  }
}
