import { EAttrType } from '#frame/enums/EAttrType';
import { services } from '#frame/services';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { MonsterRefMgr } from '#frame/tables/MonsterRefMgr';
import { TimeUtil } from '#frame/util/TimeUtil';
import { AttrUtil } from '#hero/attr/AttrUtil';
import type { net } from '#protocol';
import { TeamRefMgr } from './TeamRefMgr';
import { holdsOn, type TeamBossRef } from './teamRefs';

/** The player's own team, as the server has last told it. */
export class TeamVO {
  id = 0;
  name = '';
  desc = '';
  lv = 0;
  /** Within the level. */
  exp = 0;
  leaderId = 0;
  members: net.CmdTeamMemberVO[] = [];
  avatarRefId = 0;
  /** Whoever asks is in at once. */
  autoJoin = false;
  /** The floor on which they fight. */
  curBossId = 0;
  /** What is left of its boss; -1 for all. */
  lessHp = -1;
  /** The highest floor they have taken. */
  maxBossId = 0;
  inspireExpired = 0;
  serverStartTime = 0;

  copy(record: net.CmdTeamVO) {
    Object.assign(this, record, { members: [...(record.members ?? [])] });
  }

  get memCount(): number {
    return this.members.length;
  }

  get iIsLeader(): boolean {
    return this.leaderId === services.player.playerId();
  }

  get lvPrgInfo(): { prg: number; prgText: string } {
    const need = TeamRefMgr.it.getTeamLvRef(this.lv)?.exp || 1;
    if (!TeamRefMgr.it.getTeamLvRef(this.lv + 1)) return { prg: 1, prgText: `${need}/${need}` };
    return { prg: this.exp / need, prgText: `${this.exp}/${need}` };
  }

  get avatarSkin(): string {
    return getAsset(TeamRefMgr.it.getTeamIconRef(this.avatarRefId)?.icon ?? 0);
  }

  /** Days since the server began, on the Monday of this week: what goes by it changes only then. */
  get serverOpenDay(): number {
    if (!this.serverStartTime) return 1;
    const monday = TimeUtil.serverTimeMonday(TimeUtil.serverTime);
    const days = (monday - TimeUtil.serverTimeZero(this.serverStartTime)) / TimeUtil.oneDayMs;
    return Math.max(1, Math.ceil(days));
  }

  // ---- the tower

  get bossRef(): TeamBossRef | null {
    const day = this.serverOpenDay;
    const rows = TeamRefMgr.it.getTeamBossRefs(this.curBossId);
    return rows.find(({ startDay, endDay }) => holdsOn(day, startDay, endDay)) ?? null;
  }

  /** The floors that bring something to whoever has come so far. */
  get bossRewards(): TeamBossRef[] {
    const day = this.serverOpenDay;
    return TeamRefMgr.it.teamBossRefs.filter(
      ({ reward, startDay, endDay }) => !!reward && holdsOn(day, startDay, endDay),
    );
  }

  get bossMaxHp(): number {
    const monster = MonsterRefMgr.it.getMonsterRef(this.bossRef?.monsterId ?? 0);
    return AttrUtil.getPropByStr(monster?.attrs).get(EAttrType.hp) ?? 0;
  }

  /** 0 to 1 */
  get bossHpRate(): number {
    if (this.lessHp === -1) return 1;
    const most = this.bossMaxHp;
    return most ? this.lessHp / most : 0;
  }

  /** Rounded up, so that nobody reads 0 % of somebody who still stands. */
  get bossHpRateInfo(): { hpRate: number; hpShow: string } {
    const hpRate = this.bossHpRate;
    const hundredths = Math.ceil(Number((hpRate * 10_000).toFixed(6)));
    return { hpRate, hpShow: `${hundredths / 100}%` };
  }

  /** In ten-thousandths. */
  get inspireAdd(): number {
    const day = this.serverOpenDay;
    const row = TeamRefMgr.it.teamInspireRefs.find(
      ({ min, max, attrs }) => min <= day && (max < 0 || day <= max) && attrs,
    );
    return Number(row?.attrs.split('_')[2]) || 0;
  }
}
