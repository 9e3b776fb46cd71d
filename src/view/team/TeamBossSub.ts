import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { Second } from '#frame/settings/ClientConst';
import { Color } from '#frame/settings/colors';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { TeamProxy } from '#guild/team/TeamProxy';
import type { TeamBossRef } from '#guild/team/teamRefs';
import { InsArg } from '#instance/ins/InsArg';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { showRewards } from '../common/showRewards';
import { MonsterModelScript } from '../instance/boss/MonsterModelScript';

const pathOf = (button: string) => RPPathMgr.p2(RPPathMgr.prePath(EFnId.TeamBoss), button);

/** The floor of the tower on which the team fights: who waits there, what is left of him, and of the player's time. */
export class TeamBossSub extends SubMediator<mui.ui.team.sub.TeamBossSubUI> {
  static readonly NAME = 'TeamBossSub';
  private boss: TeamBossRef | null = null;

  init() {
    this.viewComponent = new mui.ui.team.sub.TeamBossSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.TeamInfo]: show,
      [CmdCode.TeamBossInfo]: show,
      [CmdCode.TeamBossInspire]: show,
      [NotifyName.TeamPlayerUpdate]: show,
      [NotifyName.MapInsClose]: () => this.ask(),
    };
  }

  override byTabChanged(_index: number) {
    this.ask();
  }

  /** The others fight as well. */
  private ask() {
    if (TeamProxy.re.team) void TeamProxy.re.sendTeamBossInfo();
  }

  onInitUI() {
    const { btnWeek, btnPrg, btnInspire, btnFight } = this.view;
    btnWeek.on('click', () => openWindow('TeamWeekRewardDialog'));
    btnPrg.on('click', () => openWindow('TeamBossRewardDialog'));
    btnInspire.on('click', () => openWindow('TeamInspireDialog'));
    btnFight.on('click', () => this.fight());
    RPMgr.setNode(btnPrg, pathOf('btnPrg'));
    RPMgr.setNode(btnFight, pathOf('btnFight'));
    this.show();
  }

  override onClose() {
    for (const button of ['btnPrg', 'btnFight']) RPMgr.removeNode(pathOf(button));
  }

  private show() {
    const { view } = this;
    const { team, teamPlayer } = TeamProxy.re;
    this.boss = team?.bossRef ?? null;
    clock.clear(this, this.tick);
    if (!team || !this.boss) return;
    const { refId, monsterId, passReward } = this.boss;
    const { hpRate, hpShow } = team.bossHpRateInfo;
    const left = teamPlayer?.canBossTime ?? 0;
    view.lblLv.text = StrUtil.format('第{0}层', refId);
    UIUtil.regScript(view.imgSk, MonsterModelScript)?.flush('TeamMain', monsterId);
    view.panelHp.width = view.imgMaxHp.width * hpRate;
    view.lblHp.text = hpShow;
    view.lblTime.text = TimeUtil.leftTime(left);
    view.btnFight.gray = left <= 0 || hpRate <= 0;
    showRewards(view.listReward, passReward);
    UIUtil.listItemToCenter(view.listReward, 5);
    clock.loop(Second, this, this.tick);
    this.tick();
  }

  private tick() {
    const { lblBossTime, lblInspire } = this.view;
    const now = TimeUtil.serverTime;
    const reset = Math.max(0, TimeUtil.serverTimeMonday(now, true) - now);
    lblBossTime.text = StrUtil.format('重置倒计时: {0}', TimeUtil.leftTime(reset));
    const horn = (TeamProxy.re.team?.inspireExpired ?? 0) - now;
    lblInspire.text = horn > 0 ? TimeUtil.leftTime(horn) : '未激活';
    lblInspire.color = horn > 0 ? Color.Green : Color.Red;
  }

  private fight() {
    if (this.view.btnFight.gray) return UIUtil.showTips('暂不可挑战');
    const launch = this.boss && InsArg.argInsIdLv(this.boss.insId, 1);
    if (launch) this.sendNotification(NotifyName.MapInsOpen, Object.assign(launch, { clientEnd: false }));
  }
}
