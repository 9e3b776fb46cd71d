import { ServersVO } from '#login/account/ServersVO';
import { mui } from '#mui';
import type { net } from '#protocol';

/** Somebody in an activity's ranks, from the fourth on. */
export class ActRankViewItem extends mui.ui.actModule.ActRankViewItemUI {
  setData(
    { playerName, personality, playerScore, serverId, playerId }: net.CmdRankDataVO,
    index: number,
    caption: string,
    isKf = false,
  ) {
    this.lbRank.text = String(index + 4);
    this.lbName.text = playerName;
    this.lbName.y = isKf ? 18 : 28;
    this.lblServer.text = isKf ? ServersVO.getServerName2(serverId) : '';
    this.lbScore.text = `${caption}${playerScore}`;
    const head = this.uiHead;
    head.setPersonality(personality);
    head.addClickEvent(playerId, serverId);
  }
}
