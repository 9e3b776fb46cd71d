import { EInsType } from '#combat/enums';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { C_Player } from '#player/player/PlayerVO';
import { net, type Replies } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { whereabouts } from '#world/scene/whereabouts';
import './bodies';
import { EModifyType } from './enums';
import { GuildBossVO } from './GuildBossVO';
import { GuildInfoVO } from './GuildInfoVO';
import { GuildRefMgr } from './GuildRefMgr';

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const { ALLOW, ALLOW_ALL, REJECT_ALL } = net.CmdApplyAction;

type Member = net.CmdGuildPlayerInfo;
type BuildInfo = Replies['2916'];

/** The player's guild: who is in it and who wants to be, what all build and each has learned, and its boss. */
export class GuildProxy extends BaseProxy {
  static readonly NAME = 'GuildProxy';

  private info: GuildInfoVO | null = null;
  private appliedIds: number[] | null = null;
  /** Server time. It stays over a logout. */
  private nextApplyTime = 0;
  private members: Member[] | null = null;
  private applies: net.CmdPlayerSimpleVO[] = [];
  private skills: net.CmdGuildSkillInfo[] = [];
  private build: BuildInfo | null = null;
  private boss: GuildBossVO | null = null;
  private summonCount = 0;
  private bossRewardCount = 0;

  static get re(): GuildProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.GuildMemberTypeBc, this, this.onOwnRole);
    NetMgr.it.on(CmdCode.GuildChangeBaseInfoBc, this, ({ guildOptInfo }) => {
      if (!this.info) return;
      Object.assign(this.info, guildOptInfo); // only what the message carries
      this.sendNotification(CmdCode.GuildChangeBaseInfoBc);
    });
    NetMgr.it.on(CmdCode.GuildExitBc, this, ({ targetPlayerId }) => {
      if (targetPlayerId === C_Player.playerId) {
        if (this.leave()) this.sendNotification(NotifyName.FnCellRefresh);
        return;
      }
      if (this.removeMember(targetPlayerId)) this.sendNotification(CmdCode.GuildExitBc);
      this.sendNotification(NotifyName.FnCellRefresh);
    });
    NetMgr.it.on(CmdCode.GuildJoinBc, this, ({ guildInfo }) => {
      this.join(guildInfo);
      this.sendNotification(CmdCode.GuildJoinBc);
    });
    NetMgr.it.on(CmdCode.GuildApplyBc, this, ({ applies }) => {
      this.applies = applies;
      this.sendNotification(CmdCode.GuildApplyBc);
    });
    NetMgr.it.on(CmdCode.GuildBossStatusBc, this, ({ bossInfo }) => {
      this.setBossVO(bossInfo);
      if (this.boss?.canBattleStatus()) this.sendNotification(NotifyName.GuildBossTips);
      this.sendNotification(CmdCode.GuildBossStatusBc);
    });
    NetMgr.it.on(CmdCode.GuildBossEndBc, this, push => {
      InsProxy.re.insData = null;
      if (push.isWin && push.reward.length) this.bossRewardCount++;
      this.sendNotification(CmdCode.GuildBossEndBc, push);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.GuildSkillList, ({ guildSkillInfos }) => {
      this.skills = guildSkillInfos;
    });
  }

  override dealOClock() {
    if (!this.info) return;
    void this.sendGuildInfo();
    void this.sendGuildConstructInfo();
    void this.sendGuildBossInfo();
  }

  clear() {
    this.info = null;
    this.appliedIds = null;
    this.members = null;
    this.applies = [];
    this.skills = [];
    this.build = null;
    this.boss = null;
    this.summonCount = 0;
    this.bossRewardCount = 0;
  }

  // ---- questions

  isHaveGuild(): boolean {
    return !!this.info;
  }

  getGuildInfoVO(): GuildInfoVO | null {
    return this.info;
  }

  getMyGuildName(): string | null {
    return this.info?.name ?? null;
  }

  getAppliedGuildIds(): number[] {
    return this.appliedIds ?? [];
  }

  getNextCanApplyTime(): number {
    return this.nextApplyTime;
  }

  getApplies(): net.CmdPlayerSimpleVO[] {
    return this.applies;
  }

  getGuildBuildInfo(): BuildInfo | null {
    return this.build;
  }

  getGuildSkillInfos(): net.CmdGuildSkillInfo[] {
    return this.skills;
  }

  /** How often the player has given in that way today. */
  getConstructCount(refId: number): number {
    return this.build?.constructInfos.find(each => each.refId === refId)?.dailyCount ?? 0;
  }

  getGuildSkillLevel(refId: number): number {
    return this.skills.find(each => each.refId === refId)?.level ?? 0;
  }

  /** The player first, then who is here; then by role, by who was here last, by power. Null as long as not loaded. */
  getMemberInfos(): Member[] | null {
    return this.members?.sort(inOrder) ?? null;
  }

  getMember(playerId: number): Member | undefined {
    return this.members?.find(({ baseInfo }) => baseInfo.playerId === playerId);
  }

  /** How many have that role. */
  getCurPositionTimes(type: net.CmdMemberType): number {
    return this.members?.filter(member => member.type === type).length ?? 0;
  }

  isPresident(): boolean {
    return this.info?.type === PRESIDENT;
  }

  isVicePresident(): boolean {
    return this.info?.type === VICE_PRESIDENT;
  }

  isAdmin(): boolean {
    return this.isPresident() || this.isVicePresident();
  }

  getGuildBossVO(): GuildBossVO | null {
    return this.boss;
  }

  getSummonBossCount(): number {
    return this.summonCount;
  }

  getBossRewardCount(): number {
    return this.bossRewardCount;
  }

  // ---- records

  updateInfo(guildInfo: net.CmdGuildInfoVO | null | undefined) {
    if (!guildInfo) return;
    this.info ??= new GuildInfoVO(guildInfo.guild);
    this.info.setData(guildInfo);
  }

  private join(guildInfo: net.CmdGuildInfoVO) {
    this.updateInfo(guildInfo);
    const { guildId, name: guildName } = guildInfo.guild.guild;
    C_Player.guild = { ...C_Player.guild, guildId, guildName };
    this.appliedIds = null;
  }

  /** The player has no guild any more. False when he had none. */
  private leave(): boolean {
    const { info } = this;
    if (info) this.nextApplyTime = TimeUtil.serverTime + info.getGuildJoinCD() * TimeUtil.oneSecondMs;
    this.info = null;
    this.members = null;
    this.appliedIds = null;
    this.applies = [];
    this.build = null;
    this.boss = null;
    C_Player.guild = null;
    if (!info) return false;
    ChatProxy.re?.leaveRoom(net.ChatChannel.Guild);
    this.sendNotification(CmdCode.GuildExit);
    this.sendNotification(CmdCode.GuildLeaveScene);
    return true;
  }

  removeMember(playerId: number): Member | null {
    const index = this.members?.findIndex(({ baseInfo }) => baseInfo.playerId === playerId) ?? -1;
    if (index < 0) return null;
    if (this.info) this.info.memberCount--;
    return this.members!.splice(index, 1)[0];
  }

  setBossVO(bossInfo: net.CmdGuildBossInfo | null | undefined) {
    if (!bossInfo) return;
    this.boss ??= new GuildBossVO();
    this.boss.setData(bossInfo);
  }

  /** Whoever may decide about applications knows them before he is told of his role. */
  private async onOwnRole({ targetId, type }: net.CmdGuildMemberTypeBC) {
    if (!this.info || targetId !== C_Player.playerId) return;
    this.info.type = type;
    const own = this.getMember(targetId);
    if (own) own.type = type;
    if (!this.isAdmin()) this.applies = [];
    else await this.sendGuildApplyList().catch(() => {});
    if (this.info) this.sendNotification(CmdCode.GuildMemberTypeBc);
  }

  // ---- joining, and leaving

  async sendGuildInfoList(page: number): Promise<Replies['2900']> {
    const reply = await NetMgr.it.send(CmdCode.GuildInfoList, { page });
    this.sendNotification(CmdCode.GuildInfoList, reply);
    return reply;
  }

  /** Without a guild the server picks one. */
  async sendGuildApply(guildId?: number): Promise<void> {
    const { isSuccess } = await NetMgr.it.send(CmdCode.GuildApply, { guildId });
    if (guildId && !this.info) this.appliedIds = [...(this.appliedIds ?? []), guildId];
    UIUtil.showTips(isSuccess ? '加入船团成功' : '入团申请已发出');
    if (isSuccess) void this.sendGuildMemberList();
    this.sendNotification(CmdCode.GuildApply, guildId);
  }

  async sendGuildCancelApply(guildId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildCancelApply, { guildId });
    if (this.appliedIds) this.appliedIds = this.appliedIds.filter(id => id !== guildId);
    this.sendNotification(CmdCode.GuildCancelApply, guildId);
  }

  async sendGuildCreate(
    name: string,
    declaration: string,
    autoApply: boolean,
    badgeRefId: number,
    baseMapRefId: number,
  ): Promise<void> {
    const guild = { name, declaration, autoApply, badgeRefId, baseMapRefId };
    const { guildInfo } = await NetMgr.it.send(CmdCode.GuildCreate, guild);
    this.join(guildInfo);
    void this.sendGuildMemberList();
    this.sendNotification(CmdCode.GuildCreate);
  }

  async sendGuildInfo(): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.GuildInfo);
    this.updateInfo(reply.guildInfo);
    this.appliedIds = reply.appliedGuildIds;
    this.nextApplyTime = reply.nextCanApplyTime;
    this.bossRewardCount = reply.bossRewardCount;
    this.sendNotification(CmdCode.GuildInfo);
  }

  /** With `disband` there is no guild left. */
  async sendGuildExit(disband: boolean): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildExit, { disband });
    this.leave();
  }

  async sendGuildSearch(keyword: string): Promise<void> {
    const { guildInfos } = await NetMgr.it.send(CmdCode.GuildSearch, { keyword });
    this.sendNotification(CmdCode.GuildSearch, guildInfos);
  }

  // ---- members

  async sendGuildMemberList(): Promise<void> {
    const { memberInfos } = await NetMgr.it.send(CmdCode.GuildMemberList);
    if (!this.info) return; // he has left meanwhile
    this.members = memberInfos;
    this.sendNotification(CmdCode.GuildMemberList);
  }

  async sendGuildKickMember(targetPlayerId: number): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.GuildKickMember, { targetPlayerId });
    this.removeMember(reply.targetPlayerId);
    this.sendNotification(CmdCode.GuildKickMember);
  }

  async sendGuildNominate(targetId: number, type: net.CmdMemberType): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildNominate, { targetId, type });
    const isAbdication = type === PRESIDENT;
    // The record still names the founder after a handover, and his successor may well dismiss him.
    const isImpeachment = !this.isPresident() && type === ELITE && targetId === this.info?.guild.presidentId;
    const target = this.getMember(targetId);
    if (target) target.type = type;
    if (isAbdication || isImpeachment) this.setOwnRole(isAbdication ? ELITE : PRESIDENT);
    UIUtil.showTips(isImpeachment ? '弹劾成功' : isAbdication ? '禅让成功' : '职务任命成功');
    this.sendNotification(CmdCode.GuildNominate);
  }

  private setOwnRole(type: net.CmdMemberType) {
    const own = this.getMember(C_Player.playerId);
    if (own) own.type = type;
    if (this.info) this.info.type = type;
  }

  async sendGuildApplyList(): Promise<void> {
    this.applies = (await NetMgr.it.send(CmdCode.GuildApplyList)).applies;
    this.sendNotification(CmdCode.GuildApplyList);
  }

  async sendGuildProcessApply(type: net.CmdApplyAction, targetId?: number): Promise<void> {
    const isWelcome = type === ALLOW || type === ALLOW_ALL;
    if (isWelcome && this.info?.isMaxMember()) return UIUtil.showTips('帮会满员');
    const target = type === REJECT_ALL ? undefined : targetId;
    const { memberInfos, applies } = await NetMgr.it.send(CmdCode.GuildProcessApply, { type, targetId: target });
    if (isWelcome) this.members?.push(...memberInfos);
    this.applies = applies;
    this.sendNotification(CmdCode.GuildProcessApply, type);
  }

  // ---- the guild itself

  async sendGuildChangeBaseInfo(type: EModifyType, param: string): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildChangeBaseInfo, { type, param });
    if (this.info) change(this.info, type, param);
    this.sendNotification(CmdCode.GuildChangeBaseInfo, { type, param });
  }

  async sendGuildLogInfo(): Promise<void> {
    this.sendNotification(CmdCode.GuildLogInfo, (await NetMgr.it.send(CmdCode.GuildLogInfo)).logs);
  }

  async sendGuildSendRecruitBroadcast(): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildSendRecruitBroadcast);
    if (this.info) this.info.lastRecruitTime = TimeUtil.serverTime;
    this.sendNotification(CmdCode.GuildSendRecruitBroadcast);
  }

  // ---- building and learning

  async sendGuildConstructInfo(): Promise<void> {
    this.build = await NetMgr.it.send(CmdCode.GuildConstructInfo);
    this.sendNotification(CmdCode.GuildConstructInfo);
  }

  async sendGuildConstruct(refId: number): Promise<void> {
    const { constructInfo, logs, reward } = await NetMgr.it.send(CmdCode.GuildConstruct, { refId });
    if (this.build) {
      replace(this.build.constructInfos, constructInfo);
      this.build.logs = logs;
    }
    this.sendNotification(CmdCode.GuildConstruct, refId);
    UIUtil.showRewards(ItemFactory.it.data2Items(reward));
  }

  async sendGuildConstructBoxReward(boxRefId: number): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.GuildConstructBoxReward, { boxRefId });
    this.build?.boxRefIds.push(boxRefId);
    this.sendNotification(CmdCode.GuildConstructBoxReward, boxRefId);
    UIUtil.showRewards(ItemFactory.it.data2Items(reward));
  }

  async sendGuildSkillList(): Promise<void> {
    this.skills = (await NetMgr.it.send(CmdCode.GuildSkillList)).guildSkillInfos;
    this.sendNotification(CmdCode.GuildSkillList);
  }

  async sendGuildSkillLevelUp(refId: number): Promise<void> {
    replace(this.skills, (await NetMgr.it.send(CmdCode.GuildSkillLevelUp, { refId })).guildSkillInfo);
    this.sendNotification(CmdCode.GuildSkillLevelUp, refId);
  }

  // ---- the hall

  async sendGuildEnterScene(): Promise<void> {
    InsProxy.re.insData = (await NetMgr.it.send(CmdCode.GuildEnterScene)).data;
    this.sendNotification(CmdCode.GuildEnterScene);
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendGuildLeaveScene(): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildLeaveScene);
    InsProxy.re.insData = null;
    this.sendNotification(CmdCode.GuildLeaveScene);
  }

  // ---- the boss

  async sendGuildBossInfo(): Promise<void> {
    const { summonBossCount, bossInfo } = await NetMgr.it.send(CmdCode.GuildBossInfo);
    this.summonCount = summonBossCount;
    this.setBossVO(bossInfo);
    this.sendNotification(CmdCode.GuildBossInfo);
  }

  async sendGuildBossSummon(groupId: number): Promise<void> {
    const { bossInfo } = await NetMgr.it.send(CmdCode.GuildBossSummon, { groupId });
    this.summonCount++;
    this.setBossVO(bossInfo);
    this.sendNotification(CmdCode.GuildBossSummon);
  }

  async sendGuildBossEnter(): Promise<void> {
    InsProxy.re.insData = (await NetMgr.it.send(CmdCode.GuildBossEnter)).data;
    this.sendNotification(CmdCode.GuildBossEnter);
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendGuildBossLeave(): Promise<void> {
    await NetMgr.it.send(CmdCode.GuildBossLeave);
    InsProxy.re.insData = null;
    this.sendNotification(CmdCode.GuildBossLeave);
  }

  /** Tells the main screen when the guild's boss can be fought. */
  openGuildBossTips() {
    if (this.info && this.boss?.canBattleStatus()) this.sendNotification(NotifyName.GuildBossTips);
  }

  /** Into the fight, from wherever he is: the hall is left first. False when he can't. */
  enterGuildBoss(groupId: number): boolean {
    const { it } = GuildRefMgr;
    const { challengeBossTimes, insId } = it.getGuildConfigRef();
    if (challengeBossTimes <= this.bossRewardCount) {
      UIUtil.showTips('奖励次数不足');
      return false;
    }
    const row = it.getGuildBossRef(groupId);
    const launch = row && InsArg.argInsIdLv(row.insId, 1);
    if (!row || !launch) return false;
    if (InsArg.argInsIdLv(insId, 1)?.sceneId === whereabouts.curScene) {
      InsProxy.re.insJumpIns = { type: EInsType.GuildBoss, ext: { insId: row.insId, refId: groupId } };
      this.sendNotification(NotifyName.MapFbClickBtnWaive);
    } else {
      launch.guildBossVO = this.boss;
      this.sendNotification(NotifyName.MapInsOpen, launch);
    }
    return true;
  }
}

const inOrder = (one: Member, other: Member): number =>
  Number(isOwn(other)) - Number(isOwn(one)) ||
  Number(other.baseInfo.online) - Number(one.baseInfo.online) ||
  one.type - other.type ||
  other.baseInfo.offlineTime - one.baseInfo.offlineTime ||
  other.baseInfo.power - one.baseInfo.power;

const isOwn = ({ baseInfo }: Member) => baseInfo.playerId === C_Player.playerId;

function replace<T extends { refId: number }>(list: T[], item: T) {
  const index = list.findIndex(({ refId }) => refId === item.refId);
  list[index < 0 ? list.length : index] = item;
}

function change(info: GuildInfoVO, type: EModifyType, param: string) {
  if (type === EModifyType.Badge) info.badgeRefId = Number.parseInt(param, 10);
  else if (type === EModifyType.baseMap) info.baseMapRefId = Number.parseInt(param, 10);
  else if (type === EModifyType.Name) info.guild.guild.name = param;
  else if (type === EModifyType.Declaration) info.declaration = param;
  else if (type === EModifyType.Notice) info.bulletin = param;
  else if (type === EModifyType.FreeAdd) info.autoApply = param === 'true';
}
