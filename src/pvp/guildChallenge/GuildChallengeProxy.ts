import { BaseProxy } from '#frame/BaseProxy';
import { NotifyName } from '#frame/names/NotifyName';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import './bodies';
import { GuildChallengeVO } from './GuildChallengeVO';
import type { GuildChallengeConfigRef } from './guildChallengeRefs';

/** There is one of them. */
const today = 1;

/** The guilds' challenge: once a day all of them besiege one beast. */
export class GuildChallengeProxy extends BaseProxy {
  static readonly NAME = 'GuildChallengeProxy';

  /** With which the screens work. */
  curRefId = today;
  private readonly records = new Map<number, GuildChallengeVO>();
  private readonly players = new Map<number, net.CmdGuildChallengePlayerInfo>();
  private readonly buffs = new Map<number, net.CmdGuildChallengeMemberBuffInfo>();

  static get re(): GuildChallengeProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.GuildChallengeStatusBc, this, ({ info }) => {
      this.keep(info);
      this.sendNotification(CmdCode.GuildChallengeStatusBc);
      if (info.status === net.CmdGuildBossStatus.GUILD_BOSS_END) this.sendNotification(NotifyName.GuildChallengeEnd);
    });
    NetMgr.it.on(CmdCode.GuildChallengeRankInfoBc, this, push => {
      if (this.keepRanks(push.refId, push.rankType, push)) this.sendNotification(CmdCode.GuildChallengeRankInfoBc);
    });
    NetMgr.it.on(CmdCode.GuildChallengeBuffInfoBc, this, ({ buffInfos }) => {
      this.keepBuffs(buffInfos);
      this.sendNotification(CmdCode.GuildChallengeBuffInfoBc);
    });
  }

  override dealOClock() {
    void this.sendGuildChallengeInfo();
  }

  clear() {
    this.curRefId = today;
    this.records.clear();
    this.players.clear();
    this.buffs.clear();
  }

  // ---- records

  getVO(refId = this.curRefId): GuildChallengeVO | null {
    return this.records.get(refId) ?? null;
  }

  getPlayerInfo(refId = this.curRefId): net.CmdGuildChallengePlayerInfo | null {
    return this.players.get(refId) ?? null;
  }

  getBuffInfos(): net.CmdGuildChallengeMemberBuffInfo[] {
    return [...this.buffs.values()];
  }

  private keep(info: net.CmdGuildChallengeInfo) {
    const record = this.records.get(info.refId) ?? new GuildChallengeVO();
    record.setData(info);
    this.records.set(info.refId, record);
  }

  private keepBuffs(infos: readonly net.CmdGuildChallengeMemberBuffInfo[]) {
    for (const info of infos) this.buffs.set(info.playerId, info);
  }

  private keepRanks(
    refId: number,
    type: number,
    { rankInfos, myRank }: Pick<net.CmdGuildChallengeRankInfoBC, 'rankInfos' | 'myRank'>,
  ): boolean {
    const record = this.getVO(refId);
    record?.setRankInfos(type, rankInfos);
    record?.setMyRank(type, myRank);
    return !!record;
  }

  // ---- the fight

  enterGuildBoss({ insId }: GuildChallengeConfigRef) {
    const launch = InsArg.argInsIdLv(insId, 1)?.noConfirm();
    if (launch) this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { clientEnd: false }));
  }

  async sendGuildChallengeEnter(refId = this.curRefId): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.GuildChallengeEnter, { refId });
    this.keep(info);
    this.sendNotification(CmdCode.GuildChallengeEnter);
    InsProxy.re.insData = this.getVO(info.refId)?.data ?? null;
    this.sendNotification(NotifyName.MapInsEnter);
  }

  async sendGuildChallengeLeave(refId = this.curRefId): Promise<void> {
    const { info } = await NetMgr.it.send(CmdCode.GuildChallengeLeave, { refId });
    InsProxy.re.insData = null;
    this.keep(info);
    this.sendNotification(CmdCode.GuildChallengeLeave);
  }

  // ---- how it stands

  async sendGuildChallengeInfo(): Promise<void> {
    const { infos, playerInfos } = await NetMgr.it.send(CmdCode.GuildChallengeInfo);
    for (const info of infos) this.keep(info);
    for (const info of playerInfos) this.players.set(info.refId, info);
    this.sendNotification(CmdCode.GuildChallengeInfo);
  }

  async sendGuildChallengeRankInfo(refId: number, rankType: net.CmdCenterRankType): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.GuildChallengeRankInfo, { refId, rankType });
    if (this.keepRanks(refId, rankType, reply)) this.sendNotification(CmdCode.GuildChallengeRankInfo);
  }

  // ---- who has blown the horn

  async sendGuildChallengeAddBuffInfo(refId = this.curRefId): Promise<void> {
    const { buffInfos } = await NetMgr.it.send(CmdCode.GuildChallengeAddBuffInfo, { refId });
    this.buffs.clear();
    this.keepBuffs(buffInfos);
    this.sendNotification(CmdCode.GuildChallengeAddBuffInfo);
  }

  async sendGuildChallengeAddBuff(refId = this.curRefId): Promise<void> {
    const { buffInfos, playerInfo } = await NetMgr.it.send(CmdCode.GuildChallengeAddBuff, { refId });
    this.keepBuffs(buffInfos);
    this.players.set(playerInfo.refId, playerInfo);
    this.sendNotification(CmdCode.GuildChallengeAddBuff);
  }
}
