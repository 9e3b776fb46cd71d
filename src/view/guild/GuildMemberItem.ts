import type { PointerEvent } from '#engine/Pointer';
import { AppFacade } from '#frame/AppFacade';
import { Color } from '#frame/settings/colors';
import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import { fitText } from '../common/fitText';

const [own, other] = ['#278325', '#4d4e4f'];

/** One of the guild: who he is, what he has done for it, when he was here last. */
export class GuildMemberItem extends mui.ui.guild.GuildMemberItemUI {
  private member!: net.CmdGuildPlayerInfo;

  constructor() {
    super();
    this.btnAppoint.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      const point = { x: event.stageX, y: event.stageY };
      AppFacade.it.sendNotification('GuildMemberEvent', { point, info: this.member });
    });
    this.uiHead.on('click', () => {
      const { playerId, serverId } = this.member.baseInfo;
      if (!this.isOwn) void PlayerProxy.re.sendOtherPlayerInfo(playerId, serverId);
    });
  }

  private get isOwn(): boolean {
    return this.member.baseInfo.playerId === C_Player.playerId;
  }

  updateItem(member: net.CmdGuildPlayerInfo) {
    this.member = member;
    const { isOwn } = this;
    const { playerName, serverId, level, online, offlineTime, power, personality } = member.baseInfo;
    fitText(this.lblName, playerName + ServersVO.getServerName2(serverId), 250);
    this.lblName.color = isOwn ? own : other;
    this.lblLevel.text = StrUtil.format('{0}级', level);
    this.lblContribute.text = member.guildContribution;
    this.lblOnline.text = `[${online ? tran('在线') : TimeUtil.offLineTime(offlineTime)}]`;
    this.lblOnline.color = online ? own : Color.Red;
    this.lblOnline.visible = !isOwn;
    this.lblPower.text = StrUtil.brief(power);
    this.uiHead.setPersonality(personality);
    this.imgJobType.skin = `ui/guild/dct_02_0${member.type}.png`;
    this.btnAppoint.visible = !isOwn;
    this.btnAppoint.label = GuildProxy.re.isAdmin() ? '管理' : '交互';
  }
}
