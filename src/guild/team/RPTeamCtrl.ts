import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CmdCode } from '#net/CmdCode';
import type { Checks } from '#player/redpoint/Checks';
import { RPBaseCtrl } from '#player/redpoint/RPBaseCtrl';
import { RPCheckFn } from '#player/redpoint/RPCheckFn';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { TeamProxy } from './TeamProxy';
import { TeamRefMgr } from './TeamRefMgr';

const { Achieved } = net.TaskState;

const toggle = (check: RPCheckFn, button: string, shown: boolean) =>
  void check.toggle(shown, RPPathMgr.p2(check.prePath, button));

/** Somebody would like to join, or a level's reward waits. */
function checkTeam(check: RPCheckFn) {
  const { re } = TeamProxy;
  const isDue = TeamRefMgr.it.teamLvRefs.some(({ lv, reward }) => !!reward && re.lvRewardState(lv) === Achieved);
  toggle(check, 'btnApply', !!re.team?.iIsLeader && re.applyList.length > 0);
  toggle(check, 'btnLvReward', isDue);
}

/** A floor's reward waits, or a horn has been blown for the boss. */
function checkBoss(check: RPCheckFn) {
  const { team, teamPlayer } = TeamProxy.re;
  const isDue = !!team?.bossRewards.some(({ refId }) => TeamProxy.re.bossRewardState(refId) === Achieved);
  const isInspired = !!team && team.inspireExpired > TimeUtil.serverTime && team.lessHp !== 0;
  toggle(check, 'btnPrg', isDue);
  toggle(check, 'btnFight', isInspired && !!teamPlayer?.canBossTime);
}

/** The leader can register the team, or the door to its fight stands open. */
function checkArena(check: RPCheckFn) {
  const { team, teamArena: arena } = TeamProxy.re;
  const canRegister = !!arena?.regTime && !!team?.iIsLeader && !arena.report;
  const isOpen = !!arena?.canEnter && TimeUtil.serverTime >= arena.startStageTime && !arena.isStartBattle;
  toggle(check, 'btnJoin', !!team && (canRegister || isOpen));
}

/** What can be done in and for the player's team. */
export class RPTeamCtrl extends RPBaseCtrl {
  static readonly NAME = 'RPTeamCtrl';
  static readonly checks: Checks<RPTeamCtrl> = {
    throttle: { news: [CmdCode.TeamInfo] },
    throttleTeam: { news: [CmdCode.TeamApplyList, CmdCode.TeamApplyOpera, CmdCode.TeamBuildLvReward] },
    throttleTeamBoss: { news: [CmdCode.TeamBossReward, CmdCode.TeamBossInspire, NotifyName.TeamPlayerUpdate] },
    throttleTeamArena: { news: [CmdCode.TeamArenaInfo, CmdCode.TeamArenaReport] },
  };

  readonly teamFn = new RPCheckFn(this, EFnId.Team, checkTeam);
  readonly teamBossFn = new RPCheckFn(this, EFnId.TeamBoss, checkBoss);
  readonly teamArenaFn = new RPCheckFn(this, EFnId.TeamArena, checkArena);

  throttleTeam() {
    this.teamFn.throttle();
  }

  throttleTeamBoss() {
    this.teamBossFn.throttle();
  }

  throttleTeamArena() {
    this.teamArenaFn.throttle();
  }
}
