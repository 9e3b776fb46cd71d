import { BaseProxy, type InitReqFn } from '#frame/BaseProxy';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemFactory } from '#items/item/ItemFactory';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { initData } from '#net/initData';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { ArenaVO } from './ArenaVO';
import './bodies';

const phases = ['startRankTime', 'endRankTime', 'initBattleTime', 'startBattleTime', 'endBattleTime'] as const;

/** The player's season in the arena, his present match, and the finals. */
export class ArenaProxy extends BaseProxy {
  static readonly NAME = 'ArenaProxy';

  /** Null until the server has told. */
  arenaVO: ArenaVO | null = null;
  matchData: net.CmdArenaMatchRspMsg | null = null;
  finalsRank: net.CmdArenaFinalRankRspMsg | null = null;
  /** Where the crew begins in the finals. */
  aPoint: net.CmdPosVO | null = null;

  static get re(): ArenaProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.ArenaStatueBc, this, ({ statue }) => {
      if (!this.arenaVO) return;
      this.arenaVO.state = statue;
      this.sendNotification(CmdCode.ArenaStatueBc);
      this.expectPhases(statue);
    });
    NetMgr.it.on(CmdCode.ArenaFinalInitBc, this, () => this.sendNotification(NotifyName.MapInsTickStart));
    NetMgr.it.on(CmdCode.ArenaFinalEndBc, this, push => this.sendNotification(CmdCode.ArenaFinalEndBc, push));
    NetMgr.it.on(CmdCode.RankChangeBc, this, ({ rankType, newRank }) => {
      if (!this.arenaVO || rankType !== net.CmdRankType.rank_arena) return;
      this.arenaVO.rank = newRank;
      this.sendNotification(CmdCode.ArenaInfo);
    });
  }

  override getInitReqFns(): InitReqFn {
    return initData(CmdCode.ArenaInfo, ({ infos, statue }) => this.setArenaVO(infos, statue));
  }

  override dealOClock() {
    void this.sendArenaInfo();
  }

  clear() {
    this.arenaVO = this.matchData = this.finalsRank = this.aPoint = null;
  }

  private setArenaVO(infos: net.CmdArenaVO, statue: net.CmdArenaStatue) {
    this.arenaVO ??= new ArenaVO();
    this.arenaVO.copy(infos);
    this.arenaVO.state = statue;
    this.expectPhases(statue);
  }

  /** Whoever shows the season hears of each phase as if the server had told him. */
  private expectPhases(statue: net.CmdArenaStatue) {
    for (const phase of phases)
      ExpireTimerProxy.re.add(statue[phase], { name: CmdCode.ArenaStatueBc, type: `Arena.${phase}` });
  }

  // ---- requests

  async sendArenaInfo(): Promise<void> {
    const { infos, statue } = await NetMgr.it.send(CmdCode.ArenaInfo);
    this.setArenaVO(infos, statue);
    this.sendNotification(CmdCode.ArenaInfo);
  }

  /** Finds an opponent: the place of the fight comes with him. */
  async sendArenaMatch(): Promise<void> {
    this.aPoint = null;
    const reply = await NetMgr.it.send(CmdCode.ArenaMatch);
    InsProxy.re.insData = reply.data;
    this.matchData = reply;
    this.sendNotification(CmdCode.ArenaMatch);
  }

  /** The match is over, or given up: the server says who has won. */
  async sendArenaLeave(): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ArenaLeave);
    const { arenaVO } = this;
    if (arenaVO) {
      arenaVO.win += Number(reply.win);
      arenaVO.score = reply.curScore;
    }
    const reward = reply.reward.filter(({ refId }) => refId !== EItemRefId.ArenaScore);
    this.sendNotification(CmdCode.ArenaLeave, Object.assign(reply, { reward }));
  }

  async sendArenaSet(generals: readonly number[]): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.ArenaSet, { generals: [...generals] });
    if (this.arenaVO) this.arenaVO.generals = reply.generals;
    this.sendNotification(CmdCode.ArenaSet);
  }

  async sendArenaEnter(): Promise<void> {
    const { data, pos } = await NetMgr.it.send(CmdCode.ArenaEnter, { generals: [...(this.arenaVO?.generals ?? [])] });
    InsProxy.re.insData = data;
    this.aPoint = pos;
    this.sendNotification(CmdCode.ArenaEnter);
  }

  async sendArenaFinalRank(): Promise<void> {
    this.finalsRank = await NetMgr.it.send(CmdCode.ArenaFinalRank);
    this.sendNotification(CmdCode.ArenaFinalRank);
  }

  async sendArenaFinalLeave(): Promise<void> {
    await NetMgr.it.send(CmdCode.ArenaFinalLeave);
    this.sendNotification(CmdCode.ArenaFinalLeave);
  }

  async sendArenaStageReward(stageId: number): Promise<void> {
    const { rewardStages, reward } = await NetMgr.it.send(CmdCode.ArenaStageReward, { stageId });
    if (this.arenaVO) this.arenaVO.rewardStages = rewardStages;
    UIUtil.showRewards(ItemFactory.it.data2Items(reward));
    this.sendNotification(CmdCode.ArenaStageReward);
  }

  async sendArenaRankReward(): Promise<void> {
    const { reward } = await NetMgr.it.send(CmdCode.ArenaRankReward);
    if (this.arenaVO) this.arenaVO.rankReward = true;
    UIUtil.showRewards(ItemFactory.it.data2Items(reward));
    this.sendNotification(CmdCode.ArenaRankReward);
  }
}
