import type { PointerEvent } from '#engine/Pointer';
import { tran } from '#frame/texts/translate';
import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { openWindow } from '#frame/window/openWindow';
import { SubMediator } from '#frame/window/SubMediator';
import { EModifyType } from '#guild/guild/enums';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { applyPath } from '#guild/guild/RPGuildCtrl';
import { mui } from '#mui';
import type { Reactions } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';

/** Where the way out stands: beside the applications, or alone in the middle. */
const quitAt = { admin: 184, member: 321 };
const secondsPerHour = 3600;

/** The guild itself: its flag, its growth, its words, and the way out. */
export class GuildInfoSub extends SubMediator<mui.ui.guild.GuildInfoSubUI> {
  static readonly NAME = 'GuildInfoSub';

  init() {
    this.viewComponent = new mui.ui.guild.GuildInfoSubUI();
  }

  protected override reactions(): Reactions {
    const show = () => this.show();
    return {
      [CmdCode.GuildInfo]: show,
      [CmdCode.GuildKickMember]: show,
      [CmdCode.GuildProcessApply]: show,
      [CmdCode.GuildExitBc]: show,
      [CmdCode.GuildChangeBaseInfo]: show,
      [CmdCode.GuildChangeBaseInfoBc]: show,
      [CmdCode.GuildSendRecruitBroadcast]: show,
      [CmdCode.GuildMemberTypeBc]: show,
      [CmdCode.GuildNominate]: show,
    };
  }

  onInitUI() {
    const { view } = this;
    view.btnNextLevel.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      view.imgNextLevel.visible = true;
    });
    view.boxClick.on('click', () => (view.imgNextLevel.visible = false));
    for (const part of [view.guildIcon, view.imgChange])
      part.on('click', () => {
        if (GuildProxy.re.isHaveGuild() && GuildProxy.re.isPresident()) openWindow('GuildChangeIcon');
      });
    view.btnName.on('click', () => openWindow('GuildChangeName'));
    view.btnDeclaration.on('click', () => openWindow('GuildModifyDialig', EModifyType.Declaration));
    view.btnApplyList.on('click', () => openWindow('GuildApplyDialog'));
    view.btnQuit.on('click', () => this.askToQuit());
    RPMgr.setNode(view.btnApplyList, applyPath());
    this.show();
  }

  private show() {
    const { re } = GuildProxy;
    const info = re.getGuildInfoVO();
    if (!info) return;
    const { view } = this;
    const target = GuildRefMgr.it.getGuildNextLevelExp(info.level);
    view.lblLevel.text = info.level;
    view.lblName.text = info.name;
    view.lblMember.text = `${info.memberCount}/${info.getGuildLevelRef()?.memberLimit ?? 0}`;
    view.lblprog.text = `${StrUtil.brief(info.guildExp)}/${StrUtil.brief(target)}`;
    view.prog.value = Math.min(1, info.guildExp / (target || 1));
    view.lblNotice.text = info.declaration;
    view.guildIcon.show(info);

    const isAdmin = re.isAdmin();
    view.btnName.visible = re.isPresident();
    view.imgChange.visible = view.btnDeclaration.visible = view.btnApplyList.visible = isAdmin;
    view.btnNotice.visible = false;
    view.btnQuit.label = re.isPresident() ? '解散船团' : '退出船团';
    view.btnQuit.x = isAdmin ? quitAt.admin : quitAt.member;
    this.showNextLevel(info.level + 1);
  }

  private showNextLevel(level: number) {
    const { btnNextLevel, lblNextLevel, lblMemberLimit, lblCapitalLimit } = this.view;
    const next = GuildRefMgr.it.getGuildLevelRef(level);
    btnNextLevel.visible = !!next;
    if (!next) return;
    lblNextLevel.text = next.refId;
    lblMemberLimit.text = next.memberLimit;
    lblCapitalLimit.text = next.dailyGuildExpLimit;
  }

  private askToQuit() {
    const info = GuildProxy.re.getGuildInfoVO();
    if (!info) return;
    const disband = GuildProxy.re.isPresident();
    if (disband && info.memberCount !== 1) return UIUtil.showTips('将船团内其他成员全部逐出后才能解散');
    const leave = '确定要退出船团么？退出后{0}小时内不能加入其它船团';
    UIUtil.showGameTips({
      content: disband
        ? tran('确定要解散船团吗？')
        : StrUtil.format(leave, String(info.getGuildJoinCD() / secondsPerHour)),
      confirmCb: () => void GuildProxy.re.sendGuildExit(disband),
    });
  }

  override onClose() {
    RPMgr.removeNode(applyPath(), false, this.view.btnApplyList);
  }
}
