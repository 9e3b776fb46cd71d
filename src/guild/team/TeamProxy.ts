import { AppFacade } from '#frame/AppFacade';
import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { TeamArenaVO } from './TeamArenaVO';
import { TeamPlayerVO } from './TeamPlayerVO';
import { TeamVO } from './TeamVO';
import './bodies';

const { TaskState } = net;

/** What the client waits for, each with one time at a time. */
enum Notice {
  HornEnds,
  BattleBegins,
  StageEnds,
}

type NoticeName = 'TeamBossUpdate' | 'TeamArenaStage';

/** Who is in the player's team, how far it has come, and its place in the tournament. */
export class TeamProxy extends BaseProxy {
  static readonly NAME = 'TeamProxy';

  /** Null without a team. */
  team: TeamVO | null = null;
  /** Null until the server has told. */
  teamPlayer: TeamPlayerVO | null = null;
  /** Null without a team. */
  teamArena: TeamArenaVO | null = null;
  /** The middle of the arena, while the player is inside. */
  aPoint: net.CmdPosVO | null = null;
  /** Who fights there. */
  teamBaseList: net.CmdTeamBase[] = [];
  private applicants: net.CmdTeamMemberBaseVO[] | null = null;
  private expected: Partial<Record<Notice, number>> = {};

  static get re(): TeamProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.TeamInfoBc, this, ({ team }) => this.setTeamInfo(team));
    NetMgr.it.on(CmdCode.TeamKickOutBc, this, () => this.setTeamInfo());
    NetMgr.it.on(CmdCode.TeamBossSettleBc, this, push => {
      this.updateBossTime(push.useTime);
      this.sendNotification(CmdCode.TeamBossSettleBc, push);
    });
    NetMgr.it.on(CmdCode.TeamArenaSettleBc, this, push => {
      this.aPoint = null;
      this.sendNotification(CmdCode.TeamArenaSettleBc, push);
    });
    NetMgr.it.on(CmdCode.TeamApplyListBc, this, ({ member }) => this.setApplyList(member));
    NetMgr.it.on(CmdCode.TeamBossRankBc, this, push => this.sendNotification(CmdCode.TeamBossRankBc, push));
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.TeamInfo, reply => this.takeAll(reply));
  }

  /** Midnight gives back what was donated and fought. */
  override dealOClock() {
    void this.sendTeamInfo();
  }

  clear() {
    this.team = this.teamPlayer = this.teamArena = this.aPoint = this.applicants = null;
    this.teamBaseList = [];
    this.expected = {};
  }

  // ---- what is known

  /** Only the leader is told. */
  get applyList(): readonly net.CmdTeamMemberBaseVO[] {
    return this.applicants ?? [];
  }

  /** The leader first, then the player, then the strongest. */
  get teamMembers(): net.CmdTeamMemberVO[] {
    const { members = [], leaderId } = this.team ?? {};
    const own = services.player.playerId();
    const group = (id: number) => (id === leaderId ? 0 : id === own ? 1 : 2);
    return members.sort(({ base: one }, { base: other }) => group(one.id) - group(other.id) || other.power - one.power);
  }

  isLeader(playerId = services.player.playerId()): boolean {
    return this.team?.leaderId === playerId;
  }

  getTeamName(teamId: number): string {
    return this.teamBaseList.find(({ id }) => id === teamId)?.name ?? '';
  }

  /** Null outside the arena, where nobody can say. */
  isMyTeamMember(teamId: number): boolean | null {
    return this.aPoint && teamId === this.team?.id;
  }

  lvRewardState(lv: number): net.TaskState {
    if (this.teamPlayer?.isGetLvReward(lv)) return TaskState.Finished;
    return (this.team?.lv ?? 0) >= lv ? TaskState.Achieved : TaskState.Accepted;
  }

  bossRewardState(refId: number): net.TaskState {
    if (this.teamPlayer?.isGetBossReward(refId)) return TaskState.Finished;
    return (this.team?.maxBossId ?? 0) >= refId ? TaskState.Achieved : TaskState.Accepted;
  }

  updateBossTime(seconds: number) {
    if (!this.teamPlayer) return;
    this.teamPlayer.bossTime = seconds;
    AppFacade.it.eventAll(NotifyName.TeamPlayerUpdate);
  }

  // ---- what has been told

  private takeAll({ teamPlayer, team }: net.CmdTeamInfoRspMsg, hornIsOver = false) {
    this.teamPlayer ??= new TeamPlayerVO();
    this.teamPlayer.copy(teamPlayer);
    this.setTeamInfo(team, hornIsOver);
  }

  /** The player's team from now on; without a record he has none. Everybody hears of it last, when all is in its place. */
  private setTeamInfo(record?: net.CmdTeamVO | null, hornIsOver = false) {
    const hasLed = !!this.team?.iIsLeader;
    if (record && !record.dissolve) {
      const isNew = !this.team;
      this.team ??= new TeamVO();
      this.team.copy(record);
      if (isNew) {
        if (this.teamPlayer) this.teamPlayer.appliedTeamList = []; // nobody waits for him any more
        void this.sendTeamArenaInfo();
      }
      if (!hornIsOver) this.safeExpireTime(Notice.HornEnds, record.inspireExpired, NotifyName.TeamBossUpdate);
    } else if (this.team) {
      this.team = this.teamArena = null;
      ChatProxy.re?.leaveRoom(net.ChatChannel.Team);
      void this.sendTeamInfo(); // rewards that lay there have come by mail
    }
    if (!this.team?.iIsLeader) this.applicants = null;
    else if (!hasLed) void this.sendTeamApplyList();
    this.sendNotification(CmdCode.TeamInfo);
  }

  private setApplyList(applicants: net.CmdTeamMemberBaseVO[]) {
    if (!this.team?.iIsLeader) return; // he has just handed over the lead
    this.applicants = applicants;
    this.sendNotification(CmdCode.TeamApplyList);
  }

  /** The same time again is not waited for twice. */
  private safeExpireTime(notice: Notice, time: number, name: NoticeName) {
    if (time <= 0 || this.expected[notice] === time) return;
    this.expected[notice] = time;
    ExpireTimerProxy.re.add(time, { name });
  }

  // ---- the team

  async sendTeamInfo(hornIsOver = false): Promise<void> {
    this.takeAll(await NetMgr.it.send(CmdCode.TeamInfo), hornIsOver);
  }

  async sendTeamList(): Promise<void> {
    const { team } = await NetMgr.it.send(CmdCode.TeamList, { team: [] });
    const teams = (team ?? []).filter(({ dissolve }) => !dissolve);
    this.sendNotification(
      CmdCode.TeamList,
      teams.sort((one, other) => other.lv - one.lv || other.exp - one.exp),
    );
  }

  /** Founds a team, or gives the player's own another name or sign, which only its leader can do. */
  async sendTeamCreateSet(name: string, avatarRefId = 1): Promise<void> {
    const { team } = this;
    if (!team) await this.sendTeamCreate(name, avatarRefId);
    else if (team.iIsLeader) await this.sendTeamSet(team.id, name, avatarRefId, team.autoJoin);
  }

  async sendTeamCreate(name: string, avatarRefId: number): Promise<void> {
    const { team } = await NetMgr.it.send(CmdCode.TeamCreate, { name, avatarRefId });
    this.setTeamInfo(team);
    this.sendNotification(CmdCode.TeamCreate);
  }

  async sendTeamSet(id: number, name: string, avatarRefId: number, autoJoin = false, desc = ''): Promise<void> {
    const request = { id, name, desc, avatarRefId, autoJoin, playerId: 0 };
    const { id: teamId, ...changed } = await NetMgr.it.send(CmdCode.TeamSet, request);
    if (this.team?.id !== teamId) return;
    Object.assign(this.team, changed);
    this.sendNotification(CmdCode.TeamInfo);
  }

  async sendTeamLeave(): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamLeave);
    this.setTeamInfo();
  }

  async sendTeamDisband(): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamDisband);
    this.setTeamInfo();
  }

  async sendTeamLeaderTransfer(newLeaderId: number): Promise<void> {
    const { team } = await NetMgr.it.send(CmdCode.TeamLeaderTransfer, { newLeaderId, teamId: 0, playerId: 0 });
    this.setTeamInfo(team);
  }

  async sendTeamKickOut(targetId: number): Promise<void> {
    const { team } = await NetMgr.it.send(CmdCode.TeamKickOut, { targetId, teamId: 0, playerId: 0 });
    this.setTeamInfo(team);
  }

  // ---- joining

  async sendTeamApply(teamId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamApply, { id: teamId });
    if (!this.team) this.teamPlayer?.addOrDelApplyTeam(teamId); // he may be in at once
    this.sendNotification(CmdCode.TeamApply);
    UIUtil.showTips('发送成功');
  }

  async sendTeamApplyCancel(teamId: number): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamApplyCancel, { teamId, playerId: 0 });
    this.teamPlayer?.addOrDelApplyTeam(teamId, false);
    this.sendNotification(CmdCode.TeamApply);
  }

  async sendTeamApplyList(): Promise<void> {
    const { member } = await NetMgr.it.send(CmdCode.TeamApplyList, null, true);
    this.setApplyList(member ?? []);
  }

  async sendTeamApplyOpera(playerId: number, opera: number): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamApplyOpera, { id: playerId, opera, teamId: 0 });
    this.applicants &&= this.applicants.filter(({ id }) => id !== playerId);
    this.sendNotification(CmdCode.TeamApplyOpera);
  }

  // ---- growing

  async sendTeamBuild(itemRefId: number, num = 1): Promise<void> {
    const { team } = await NetMgr.it.send(CmdCode.TeamBuildItem, { itemRefId, num, teamId: 0 });
    this.teamPlayer?.addDonateCount(itemRefId, num);
    this.setTeamInfo(team);
  }

  async sendTeamLvReward(lv: number): Promise<void> {
    const { rewards } = await NetMgr.it.send(CmdCode.TeamBuildLvReward, { lv });
    this.teamPlayer?.addLvReward(lv);
    UIUtil.showRewards(ItemFactory.it.data2Items(rewards));
    this.sendNotification(CmdCode.TeamBuildLvReward);
  }

  // ---- the tower

  async sendTeamBossInfo(): Promise<void> {
    const { boss } = await NetMgr.it.send(CmdCode.TeamBossInfo);
    if (this.team && boss) Object.assign(this.team, { curBossId: boss.curBossId, lessHp: boss.lessHp });
    this.sendNotification(CmdCode.TeamBossInfo);
  }

  async sendTeamBossEnter(generals: net.SpriteVO[]): Promise<void> {
    const { data } = await NetMgr.it.send(CmdCode.TeamBossEnter, { generals, teamId: 0, useTime: 0 });
    InsProxy.re.insData = data;
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendTeamBossLeave(): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.TeamBossLeave);
    this.updateBossTime(reply.useTime);
    this.sendNotification(CmdCode.TeamBossLeave, reply);
  }

  async sendTeamBossReward(bossRefId: number): Promise<void> {
    const { rewards } = await NetMgr.it.send(CmdCode.TeamBossReward, { bossRefId });
    this.teamPlayer?.addBossReward(bossRefId);
    UIUtil.showRewards(ItemFactory.it.data2Items(rewards));
    this.sendNotification(CmdCode.TeamBossReward);
  }

  async sendTeamBossInspire(): Promise<void> {
    const { inspireExpired } = await NetMgr.it.send(CmdCode.TeamBossInspire);
    if (this.team) {
      this.team.inspireExpired = inspireExpired;
      this.safeExpireTime(Notice.HornEnds, inspireExpired, NotifyName.TeamBossUpdate);
    }
    this.sendNotification(CmdCode.TeamBossInspire);
  }

  // ---- the arena

  async sendTeamArenaInfo(): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.TeamArenaInfo, null, true);
    if (!this.team) return; // he has left it in the meantime
    this.teamArena ??= new TeamArenaVO();
    this.teamArena.copy(reply);
    this.sendNotification(CmdCode.TeamArenaInfo);
    const { startBattleTime, endStageTime } = this.teamArena;
    this.safeExpireTime(Notice.BattleBegins, startBattleTime && startBattleTime + 1000, NotifyName.TeamArenaStage);
    this.safeExpireTime(Notice.StageEnds, endStageTime, NotifyName.TeamArenaStage);
  }

  async sendTeamArenaReport(): Promise<void> {
    const { rank } = await NetMgr.it.send(CmdCode.TeamArenaReport);
    if (this.teamArena) Object.assign(this.teamArena, { report: true, rank });
    this.sendNotification(CmdCode.TeamArenaReport);
  }

  async sendTeamArenaEnter(subActivityId: string, generals: net.SpriteVO[]): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.TeamArenaEnter, { subActivityId, generals, teamId: 0 });
    InsProxy.re.insData = reply.data;
    this.aPoint = reply.centerPos;
    this.teamBaseList = reply.base;
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendTeamArenaLeave(subActivityId: string): Promise<void> {
    await NetMgr.it.send(CmdCode.TeamArenaLeave, { subActivityId, playerId: 0, teamId: 0 });
    this.aPoint = null;
    this.sendNotification(CmdCode.TeamArenaLeave);
  }
}
