import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface WorldBossRef {
  /** Who is so near can be attacked from the list; pixels. */
  nearestDist: number;
}

/** A boss, whatever he looks like today. */
export interface WorldBossSubRef {
  subId: string;
  name: string;
  /** From 1: common, VIP and neutral ones of the own server, then the same of several servers. */
  type: number;
  lv: number;
  vip: number;
  /** How many fight him at the same time at most; 0 for any number. */
  maxJoinCount: number;
  /** Whoever comes out stays out for so many seconds. */
  enterCD: number;
  cost: string;
  insGroup: number;
}

/** What he is while the server is so many days old. */
export interface WorldBossInsRef {
  groupId: number;
  startDay: number;
  /** -1 for ever. */
  endDay: number;
  insId: number;
  bossMonster: number;
  bossOrder: number;
  rewardConfig: number;
  /** What he may leave. */
  dropReward: string;
}

/** What a place brings; -1 in either for all others. */
export interface WorldBossRewardRef {
  groupId: number;
  min: number;
  max: number;
  dropReward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    WorldBossRef: WorldBossRef;
    WorldBossSubRef: WorldBossSubRef;
    WorldBossInsRef: WorldBossInsRef;
    WorldBossRewardRef: WorldBossRewardRef;
  }
}

/** The bosses whom a whole server fights. */
export class WorldBossRefMgr {
  readonly wbCfgRef = RefLoader.it.gain('WorldBossRef')?.[0] ?? null;
  private readonly subs = RefLoader.it.gainDict('WorldBossSubRef', '${ subId }');
  private readonly instances = RefLoader.it.gainDictArr('WorldBossInsRef', '${ groupId }');
  private readonly rewards = RefLoader.it.gainDictArr('WorldBossRewardRef', '${ groupId }');

  static get it(): WorldBossRefMgr {
    return single(WorldBossRefMgr);
  }

  getSubRef(subId: string): WorldBossSubRef | null {
    return this.subs.get(subId);
  }

  getWbIns(groupId: number): readonly WorldBossInsRef[] {
    return this.instances.get(groupId) ?? [];
  }

  getRewardByGroup(groupId: number): readonly WorldBossRewardRef[] {
    return this.rewards.get(groupId) ?? [];
  }
}
