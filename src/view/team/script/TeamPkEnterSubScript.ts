import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { SMediator } from '#frame/window/SMediator';
import type { TeamArenaVO } from '#guild/team/TeamArenaVO';
import { TeamProxy } from '#guild/team/TeamProxy';
import { TeamRefMgr } from '#guild/team/TeamRefMgr';
import { InsArg } from '#instance/ins/InsArg';
import type { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { spend } from '#net/spend';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';

interface Look {
  label: string;
  /** Nothing can be done: a tap says so. */
  gray?: boolean;
  /** What runs until when, "{0}" being the time left. */
  count?: readonly [text: string, until: number];
  /** It stays like this until the server tells something new. */
  isFinal?: boolean;
}

const firstRound = 'stage_64_16';
const still = (label: string): Look => ({ label, gray: true, isFinal: true });

function lookOf(arena: TeamArenaVO | null, now: number): Look {
  if (!arena || arena.passWeek) return still('本周未开启');
  const { endStageTime, startStageTime, startBattleTime, stageRef } = arena;
  if (arena.regTime) {
    if (arena.report) return still('已报名');
    if (endStageTime && endStageTime <= now) return still('报名截止');
    return { label: '报名', count: endStageTime ? ['倒计时: {0}', endStageTime] : undefined };
  }
  if (arena.noEligible) return still('未获得资格');
  if (arena.bye) return still('轮空');
  if (now < startStageTime) return { label: '未开始', gray: true, count: ['开始倒计时: {0}', startStageTime] };
  if (!stageRef) return { label: '进入战场' };
  return now < startBattleTime ? { label: '进入战场', count: ['开战倒计时: {0}', startBattleTime] } : still('已结束');
}

/** The tournament until its end: registering, waiting, and the door to each fight. */
export class TeamPkEnterSubScript extends SMediator<mui.ui.team.sub.TeamPkEnterSubUI> {
  static override readonly NAME = '#TeamPkEnterSubScript';
  /** The scene's own words around a number. */
  private tips: readonly [string, string] = ['', ''];

  private get path(): string {
    return RPPathMgr.p2(RPPathMgr.prePath(EFnId.TeamArena), 'btnJoin');
  }

  protected override reactions(): Reactions {
    return { [CmdCode.TeamArenaReport]: () => this.flush() };
  }

  override onRegister() {
    const { btnJoin, btnList, lblTips1, lblTips2 } = this.view;
    this.tips = [lblTips1.text, lblTips2.text];
    btnJoin.on('click', () => this.press());
    btnList.on('click', () => openWindow('TeamArenaListDialog'));
    RPMgr.setNode(btnJoin, this.path);
  }

  override onRemove() {
    clock.clear(this, this.update);
    RPMgr.removeNode(this.path);
  }

  flush() {
    const { lblTips1, lblTips2 } = this.view;
    const { teamArena } = TeamProxy.re;
    const [ofPlace, ofNumber] = this.tips;
    const row = TeamRefMgr.it.getTeamStageRef(firstRound);
    const isRegistration = !!teamArena?.regTime;
    lblTips1.visible = isRegistration && !!ofPlace;
    lblTips2.visible = isRegistration && !!ofNumber && !!row;
    lblTips1.text = StrUtil.format(ofPlace, teamArena && teamArena.rank > 0 ? teamArena.rank : '未上榜');
    if (row) lblTips2.text = StrUtil.format(ofNumber, row.joinNum);
    clock.loop(Second, this, this.update);
    this.update();
  }

  private update() {
    const { btnJoin, btnList, lblStartTime, lblStageTime } = this.view;
    const { teamArena } = TeamProxy.re;
    const now = TimeUtil.serverTime;
    const { label, gray = false, count, isFinal } = lookOf(teamArena, now);
    btnJoin.label = label;
    btnJoin.gray = gray;
    btnList.visible = !!teamArena && !teamArena.passWeek && !teamArena.regTime;
    lblStartTime.visible = lblStageTime.visible = !!count;
    if (count) {
      const [text, until] = count;
      lblStartTime.text = StrUtil.format(text, TimeUtil.leftTime(until - now));
      lblStageTime.text = teamArena!.stageName + lblStartTime.text;
    }
    if (isFinal) clock.clear(this, this.update);
  }

  private press() {
    const { teamArena } = TeamProxy.re;
    const { btnJoin } = this.view;
    if (!teamArena) return;
    if (btnJoin.gray) UIUtil.showTips(btnJoin.label);
    else if (teamArena.regTime) void spend(btnJoin, () => TeamProxy.re.sendTeamArenaReport());
    else if (TimeUtil.serverTime < teamArena.startStageTime) UIUtil.showTips('未开始');
    else this.enter(teamArena);
  }

  private enter({ stageId }: TeamArenaVO) {
    const launch = InsArg.argInsIdLv(TeamRefMgr.it.teamCfgRef.insId ?? 0, 1);
    if (!launch) return;
    this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { subActivityId: stageId, clientEnd: false }));
  }
}
