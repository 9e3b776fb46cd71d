import { monsterHead } from '#frame/tables/monsterHead';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsRefMgr } from '#instance/ins/InsRefMgr';
import { net } from '#protocol';
import { GuildRefMgr } from './GuildRefMgr';
import type { GuildBossInsRef } from './guildRefs';

const { GUILD_BOSS_INIT, GUILD_BOSS_PREPARE, GUILD_BOSS_START, GUILD_BOSS_END } = net.CmdGuildBossStatus;

/** The boss that the guild has summoned last. It is summoned, prepares, fights, and then another one can be. */
export class GuildBossVO {
  /** Of `GuildBossInsRef`. */
  groupId = 0;
  /** Server time. */
  startSummonTime = 0;
  lessHp = 0;
  status: net.CmdGuildBossStatus = GUILD_BOSS_INIT;

  setData({ groupId, startSummonTime, lessHp, status }: net.CmdGuildBossInfo) {
    Object.assign(this, { groupId, startSummonTime, lessHp, status });
  }

  getRef(): GuildBossInsRef | null {
    return GuildRefMgr.it.getGuildBossRef(this.groupId);
  }

  get bossName(): string {
    return InsRefMgr.it.getInsRef(this.getRef()?.insId ?? 0)?.name ?? '';
  }

  get bossHead(): string {
    return monsterHead(this.getRef()?.bossMonster);
  }

  /** Until then all gather. */
  get fightStartTime(): number {
    return this.startSummonTime + GuildRefMgr.it.getGuildConfigRef().bossPrepareTime * TimeUtil.oneSecondMs;
  }

  get fightEndTime(): number {
    return this.fightStartTime + GuildRefMgr.it.getGuildConfigRef().bossBattleTime * TimeUtil.oneSecondMs;
  }

  canSummonStatus(): boolean {
    return this.status === GUILD_BOSS_INIT || this.status === GUILD_BOSS_END;
  }

  canBattleStatus(): boolean {
    return this.status === GUILD_BOSS_PREPARE || this.status === GUILD_BOSS_START;
  }
}
