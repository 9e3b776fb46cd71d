import { net } from '#protocol';
import { GuildProxy } from './GuildProxy';
import { GuildRefMgr } from './GuildRefMgr';
import type { GuildLevelRef } from './guildRefs';

const { ELITE, VICE_PRESIDENT } = net.CmdMemberType;

/** The player's guild, and what he is in it. */
export class GuildInfoVO {
  type: net.CmdMemberType = ELITE;

  constructor(public guild: net.CmdGuildVO) {}

  setData({ guild, type }: net.CmdGuildInfoVO) {
    Object.assign(this, { guild, type });
  }

  private get base(): net.CmdGuildBaseVO {
    return this.guild.guild;
  }

  get name(): string {
    return this.base.name;
  }

  get guildId(): number {
    return this.base.guildId;
  }

  get rank(): number {
    return this.base.rank;
  }

  get memberCount(): number {
    return this.base.memberCount;
  }

  set memberCount(value: number) {
    this.base.memberCount = value;
  }

  get declaration(): string {
    return this.base.declaration;
  }

  set declaration(value: string) {
    this.base.declaration = value;
  }

  get autoApply(): boolean {
    return this.base.autoApply;
  }

  set autoApply(value: boolean) {
    this.base.autoApply = value;
  }

  get level(): number {
    return this.base.level;
  }

  set level(value: number) {
    this.base.level = value;
  }

  get badgeRefId(): number {
    return this.base.badgeRefId;
  }

  set badgeRefId(value: number) {
    this.base.badgeRefId = value;
  }

  get baseMapRefId(): number {
    return this.base.baseMapRefId;
  }

  set baseMapRefId(value: number) {
    this.base.baseMapRefId = value;
  }

  get bulletin(): string {
    return this.guild.bulletin;
  }

  set bulletin(value: string) {
    this.guild.bulletin = value;
  }

  get presidentName(): string {
    return this.guild.presidentName;
  }

  set presidentName(value: string) {
    this.guild.presidentName = value;
  }

  get guildExp(): number {
    return this.guild.guildExp;
  }

  set guildExp(value: number) {
    this.guild.guildExp = value;
  }

  get dailyGuildExp(): number {
    return this.guild.dailyGuildExp;
  }

  set dailyGuildExp(value: number) {
    this.guild.dailyGuildExp = value;
  }

  get lastRecruitTime(): number {
    return this.guild.lastRecruitTime;
  }

  set lastRecruitTime(value: number) {
    this.guild.lastRecruitTime = value;
  }

  getGuildLevelRef(): GuildLevelRef | undefined {
    return GuildRefMgr.it.getGuildLevelRef(this.level);
  }

  /** How many vice presidents can still be appointed. */
  getLastVicePresident(): number {
    const limit = this.getGuildLevelRef()?.vicePresidentLimit ?? 0;
    return limit - GuildProxy.re.getCurPositionTimes(VICE_PRESIDENT);
  }

  /** In seconds. */
  getGuildJoinCD(): number {
    return GuildRefMgr.it.getGuildConfigRef().quitCdTime;
  }

  /** One of the day's chests can be opened. */
  getBuildReceive(): boolean {
    const opened = GuildProxy.re.getGuildBuildInfo()?.boxRefIds ?? [];
    return GuildRefMgr.it
      .getGuildBuildBoxRefs()
      .some(({ refId, targetDailyGuildExp }) => targetDailyGuildExp <= this.dailyGuildExp && !opened.includes(refId));
  }

  isMaxMember(): boolean {
    return this.memberCount >= (this.getGuildLevelRef()?.memberLimit ?? 0);
  }
}
