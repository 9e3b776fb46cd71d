import { StrUtil } from '#frame/util/StrUtil';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import { spend } from '#net/spend';
import { net } from '#protocol';
import { fitText } from '../common/fitText';

const { ALLOW, REJECT } = net.CmdApplyAction;

/** Somebody who wants to belong to the guild. */
export class GuildApplyItem extends mui.ui.guild.GuildApplyItemUI {
  private playerId = 0;

  constructor() {
    super();
    const { btnAgree, btnRefuse } = this;
    const answer = (action: net.CmdApplyAction) => () =>
      spend([btnAgree, btnRefuse], () => GuildProxy.re.sendGuildProcessApply(action, this.playerId));
    btnAgree.on('click', answer(ALLOW));
    btnRefuse.on('click', answer(REJECT));
  }

  updateItem({ playerId, playerName, level, serverId, power, personality }: net.CmdPlayerSimpleVO) {
    this.playerId = playerId;
    fitText(this.lblName, playerName, 200);
    this.lblLevel.text = StrUtil.format('{0}级', level);
    this.labServer.text = ServersVO.getServerName2(serverId);
    this.lblPower.text = StrUtil.brief(power);
    this.uiHead.setPersonality(personality);
  }
}
