import { getAsset } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { net } from '#protocol';
import { GuildChallengeRefMgr } from './GuildChallengeRefMgr';
import type { GuildChallengeConfigRef } from './guildChallengeRefs';

const { GUILD_BOSS_INIT, GUILD_BOSS_START } = net.CmdGuildBossStatus;

type Info = Partial<net.CmdGuildChallengeInfo>;

/** The day's challenge: how it stands with the beast, and with the guilds. */
export class GuildChallengeVO {
  refId = 1;
  /** Of the player's own fight. */
  data: net.CmdInsData | null = null;
  /** What is left of the beast, of 10,000. */
  hpRate = 0;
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

  /** His picture; none when a row is missing. */
  get bossHead(): string {
    const model = MonsterRefMgr.it.getMonsterRef(this.ref?.bossMonster ?? 0)?.model ?? 0;
    const head = SpineStyleRefMgr.it.getRef(model)?.head;
    return head ? getAsset(head) : '';
  }

  // ---- how it stands

  get hpRateSafe(): number {
    return this.hpRate || 0;
  }

  get hpRateDecimal(): number {
    return Math.min(1, Math.max(0, this.hpRateSafe / 10_000));
  }

  get showHpRate(): string {
    return `${Math.ceil(this.hpRateSafe) / 100}%`;
  }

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
