import { monsterHead } from '#frame/tables/monsterHead';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { net } from '#protocol';
import { BossLife } from '../worldBoss/BossLife';
import { GuildChallengeRefMgr } from './GuildChallengeRefMgr';
import type { GuildChallengeConfigRef } from './guildChallengeRefs';

const { GUILD_BOSS_INIT, GUILD_BOSS_START } = net.CmdGuildBossStatus;

type Info = Partial<net.CmdGuildChallengeInfo>;

/** The day's challenge: how it stands with the beast, and with the guilds. */
export class GuildChallengeVO extends BossLife {
  refId = 1;
  /** Of the player's own fight. */
  data: net.CmdInsData | null = null;
  status: net.CmdGuildBossStatus = GUILD_BOSS_INIT;
  private readonly ranks = new Map<number, readonly net.CmdCenterRankDataVO[]>();
  private readonly own = new Map<number, net.CmdMyRankDataVO>();

  setData({ refId = this.refId, data, hpRate = this.hpRate, status = this.status }: Info) {
    Object.assign(this, { refId, data: data ?? this.data, hpRate, status });
  }

  clear() {
    Object.assign(this, { refId: 1, data: null, hpRate: 0, status: GUILD_BOSS_INIT });
  }

  // ---- of the tables

  get ref(): GuildChallengeConfigRef | null {
    return GuildChallengeRefMgr.it.getConfigRef(this.refId);
  }

  get startTime(): number {
    return timeOf(this.ref?.startTime);
  }

  get endTime(): number {
    return timeOf(this.ref?.endTime);
  }

  get bossName(): string {
    return InsRefMgr.it.getInsRef(this.ref?.insId ?? 0)?.name ?? '';
  }

  get bossHead(): string {
    return monsterHead(this.ref?.bossMonster);
  }

  // ---- how it stands

  canBattleStatus(): boolean {
    return this.status === GUILD_BOSS_START;
  }

  // ---- ranks, by `CmdCenterRankType`

  getRankInfos(type: number): readonly net.CmdCenterRankDataVO[] {
    return this.ranks.get(type) ?? [];
  }

  /** A place of 0 or less is none. */
  getMyRank(type: number): net.CmdMyRankDataVO | null {
    return this.own.get(type) ?? null;
  }

  setRankInfos(type: number, infos: readonly net.CmdCenterRankDataVO[]) {
    this.ranks.set(type, infos);
  }

  setMyRank(type: number, record: net.CmdMyRankDataVO | null | undefined) {
    if (record) this.own.set(type, record);
    else this.own.delete(type);
  }
}

/** Minutes after the midnight that began the server's day. */
const timeOf = (minutes = 0): number => TimeUtil.serverZoneDate.at(0) + minutes * TimeUtil.oneMinuteMs;
