import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.LevelRewardInfo]: undefined;
    [CmdCode.LevelRewardGet]: undefined;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    levelRewardRef: LevelRewardRef;
  }
}

/** The table of the activity: its row's id is the level that it asks for. */
export interface LevelRewardRef {
  refId: number;
  desc: string;
  reward: string;
}

/** One reward for each level on the list, as long as the activity runs. */
export class LevelRewardProxy extends BaseProxy {
  static readonly NAME = 'LevelRewardProxy';
  private activity: DActivityVO | null = null;
  /** Levels whose reward is taken. */
  private refIds: readonly number[] = [];

  static get re(): LevelRewardProxy {
    return proxyOf(this);
  }

  override onRegister() {
    for (const name of [CmdCode.GetDynamicActivityInfo, NotifyName.DActivityUpdate] as const)
      AppFacade.dsp.on(name, this, this.initInfo);
  }

  initInfo() {
    this.activity = DActivityProxy.re.getFirstActivityVO(net.CmdEnumActivityType.LevelReward) ?? this.activity;
  }

  clear() {
    this.activity = null;
    this.refIds = [];
  }

  getActivityVO(): DActivityVO | null {
    return this.activity;
  }

  getRefIds(): readonly number[] {
    return this.refIds;
  }

  getRefs(): LevelRewardRef[] {
    return this.activity?.safeGetRef(DActivityRef.levelRewardRef) ?? [];
  }

  /** Some reward can be taken. */
  isAllRed(): boolean {
    if (!this.activity?.noClose) return false;
    return this.getRefs().some(({ refId }) => refId <= C_Player.level && !this.refIds.includes(refId));
  }

  async sendLevelRewardInfo(activityId: string): Promise<void> {
    this.refIds = (await NetMgr.it.send(CmdCode.LevelRewardInfo, { activityId })).refIds;
    this.sendNotification(CmdCode.LevelRewardInfo);
  }

  async sendLevelRewardGet(activityId: string, refId: number): Promise<void> {
    const { refIds, reward } = await NetMgr.it.send(CmdCode.LevelRewardGet, { activityId, refId });
    this.refIds = refIds;
    showGains(reward);
    this.sendNotification(CmdCode.LevelRewardGet);
  }
}
