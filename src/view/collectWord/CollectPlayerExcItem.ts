import { tran } from '#frame/texts/translate';
import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import type { net } from '#protocol';

/** A friend, and what is wanted of him. */
export class CollectPlayerExcItem extends mui.ui.collect.item.CollectPlayerExcItemUI {
  onAct: (() => void) | null = null;

  constructor() {
    super();
    this.btn.on('click', () => this.onAct?.());
  }

  setData(
    { playerId, serverId, nickname, power, guildName, personality }: net.CmdPlayerDescVO,
    action: string,
    isGray: boolean,
  ) {
    const head = this.uiHead;
    head.setPersonality(personality);
    head.addClickEvent(playerId, serverId);
    this.lblName.text = nickname;
    this.lblGuild.text = guildName || tran('暂无');
    this.lblPower.text = StrUtil.brief(power);
    this.btn.label = action;
    this.btn.gray = isGray;
  }
}
