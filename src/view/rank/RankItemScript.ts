import { StrUtil } from '#frame/util/StrUtil';
import { SMediator } from '#frame/window/SMediator';
import { ServersVO } from '#login/account/ServersVO';
import { C_Player } from '#player/player/PlayerVO';
import type { net } from '#protocol';
import type { RankItem } from './RankItem';
import { rankScore, showOnce } from './rankScore';

const strength = (power: number) => StrUtil.format('战力:{0}', StrUtil.brief(power));

/** Fills a row of a list of ranks: with somebody in it, or with the player himself. */
export class RankItemScript extends SMediator<RankItem> {
  static override readonly NAME = '#RankItemScript';
  rankType = -1;
  isKf = false;
  /** Above the power; in the middle when that is not shown. */
  private nameY: number | null = null;

  setData({ playerId, playerName, serverId, power, personality, playerScore }: net.CmdRankDataVO, index: number) {
    const { lbRank, labName, lbFight, uiHead } = this.owner;
    lbRank.text = index + 1;
    labName.text = playerName;
    lbFight.text = strength(power);
    uiHead.setPersonality(personality);
    uiHead.addClickEvent(playerId, serverId);
    this.showServer(this.isKf ? ServersVO.getServerName3(serverId) : '');
    this.showScore(playerScore);
  }

  setMydata(my: net.CmdMyRankDataVO | null) {
    const { imgBg, lbRank, labName, lbFight, uiHead } = this.owner;
    const place = my?.myRank ?? 0;
    imgBg.skin = 'single/tower/pt_10.png';
    lbRank.text = place > 0 ? place : '未上榜';
    labName.text = C_Player.nickname;
    lbFight.text = strength(C_Player.getPower());
    uiHead.setThisData();
    this.showServer(this.isKf ? ServersVO.getServerName3(0, true) : '');
    this.showScore(my?.myScore ?? 0);
  }

  /** Right after the name. */
  private showServer(text: string) {
    const { lbServer, labName } = this.owner;
    lbServer.text = text;
    lbServer.x = labName.x + labName.textWidth + 8;
  }

  private showScore(score: number) {
    const { boxCountOne, boxCountTwo, labName, lbServer, lbCountOne1, lbFight } = this.owner;
    boxCountOne.visible = true;
    boxCountTwo.visible = false;
    lbCountOne1.text = rankScore(this.rankType, score);
    showOnce(lbFight, lbCountOne1);
    this.nameY ??= labName.y;
    const nameY = lbFight.visible ? this.nameY : (this.nameY + lbFight.y) / 2;
    lbServer.y += nameY - labName.y;
    labName.y = nameY;
  }
}
