import { mui } from '#mui';
import type { net } from '#protocol';
import { raceScore } from './raceScore';

/** Somebody in a race, from the fourth on. */
export class BusterRankItem extends mui.ui.busterRank.BusterRankItemUI {
  setData(
    { playerName, playerId, serverId, personality, playerScore }: net.CmdRankDataVO,
    index: number,
    type: number,
  ) {
    this.lbRank.text = String(index + 4);
    this.lbName.text = playerName;
    this.lbScore.text = raceScore(type, playerScore);
    const head = this.uiHead;
    head.setPersonality(personality);
    head.addClickEvent(playerId, serverId);
  }
}
