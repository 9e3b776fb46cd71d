import { UIUtil } from '#frame/ui/UIUtil';
import { StrUtil } from '#frame/util/StrUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { GuildRefMgr } from '#guild/guild/GuildRefMgr';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import type { net } from '#protocol';
import { fitText } from '../common/fitText';
import { coolingDown } from './coolingDown';

const [common, golden] = [1, 2];

/** A guild among others, and the way into it. */
export class GuildListItem extends mui.ui.guild.GuildListItemUI {
  private guild!: net.CmdGuildBaseVO;

  constructor() {
    super();
    this.btnApply.on('click', () => this.knock());
  }

  updateItem(guild: net.CmdGuildBaseVO) {
    this.guild = guild;
    const { name, level, memberCount, autoApply, declaration, serverId, power } = guild;
    fitText(this.lblName, name, 180);
    this.lblLevel.text = level;
    this.lblCount.text = `${memberCount}/${GuildRefMgr.it.getGuildLevelRef(level)?.memberLimit ?? 0}`;
    this.lblApproval.visible = !autoApply;
    this.lblNotice.text = declaration;
    this.labServerName.text = ServersVO.getServerName2(serverId);
    this.lblPower.text = StrUtil.brief(power);
    this.guildIcon.show(guild);
    this.showButton();
  }

  private get hasApplied(): boolean {
    return GuildProxy.re.getAppliedGuildIds().includes(this.guild.guildId);
  }

  showButton() {
    const { hasApplied, btnApply } = this;
    UIUtil.setCommonBtnStyle(btnApply, hasApplied ? common : golden);
    btnApply.label = hasApplied ? '取消' : '申请';
  }

  private knock() {
    const { re } = GuildProxy;
    const { guildId } = this.guild;
    const most = GuildRefMgr.it.getGuildConfigRef().guildApplyTimes;
    if (!this.hasApplied && re.getAppliedGuildIds().length >= most)
      return UIUtil.showTips(StrUtil.format('只能同时向{0}个船团发出入会申请', most));
    if (coolingDown()) return;
    void spend(this.btnApply, () => (this.hasApplied ? re.sendGuildCancelApply(guildId) : re.sendGuildApply(guildId)));
  }
}
