import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { AppFacade } from '#frame/AppFacade';
import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net, type Replies } from '#protocol';
import type { BusterRankConfigRef, BusterRankRewardRef } from './busterRankRefs';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.BusterRankInfo]: Replies['5410'];
  }
}

/** Races of ranks: the activities that run, by the function that shows each, and the first page of each list. */
export class BusterRankProxy extends BaseProxy {
  static readonly NAME = 'BusterRankProxy';
  private readonly races = new Map<number, DActivityVO>();
  /** By `CmdActivityRankType`. */
  private readonly firstPages = new Map<number, Replies['5410']>();

  static get re(): BusterRankProxy {
    return proxyOf(this);
  }

  override onRegister() {
    for (const name of [CmdCode.GetDynamicActivityInfo, NotifyName.DActivityUpdate] as const)
      AppFacade.dsp.on(name, this, this.setInfo);
  }

  /** Activities have come, changed or gone. Of two for one function the later one counts. */
  setInfo() {
    this.races.clear();
    for (const activity of DActivityProxy.re.getActivityVOs(net.CmdEnumActivityType.BusterRank) ?? []) {
      const config = configOf(activity);
      if (config) this.races.set(Number(config.fnId), activity);
    }
  }

  clear() {
    this.races.clear();
    this.firstPages.clear(); // the player's own place stands in them
  }

  isBusterOpen(): boolean {
    return this.races.size > 0;
  }

  isOpne(fnId: number): boolean {
    return this.races.has(fnId);
  }

  isAction(fnId: number): boolean | undefined {
    return this.races.get(fnId)?.isAction;
  }

  isNoClose(fnId: number): boolean | undefined {
    return this.races.get(fnId)?.noClose;
  }

  getActivityVo(fnId: number): DActivityVO | undefined {
    return this.races.get(fnId);
  }

  /** 0 when no function shows it. */
  getActivityFnId(activityId: string): number {
    return [...this.races].find(([, activity]) => activity.activityId === activityId)?.[0] ?? 0;
  }

  getConfig(fnId: number): BusterRankConfigRef | undefined {
    const activity = this.races.get(fnId);
    return activity && configOf(activity);
  }

  getRewards(fnId: number): BusterRankRewardRef[] {
    return this.races.get(fnId)?.safeGetRef(DActivityRef.busterRankRewardRef) ?? [];
  }

  getBusterRankInfo(rankType: number): Replies['5410'] | undefined {
    return this.firstPages.get(rankType);
  }

  /** Index 0 asks for the first page, which is kept. */
  async sendBusterRankInfo(activityId: string, rankType: number, index = 0): Promise<Replies['5410']> {
    const reply = await NetMgr.it.send(CmdCode.BusterRankInfo, { activityId, rankType, index });
    if (!index) this.firstPages.set(rankType, reply);
    this.sendNotification(CmdCode.BusterRankInfo, reply);
    return reply;
  }
}

const configOf = (activity: DActivityVO) => activity.safeGetRef(DActivityRef.busterRankConfigRef)?.[0];
