import { StrUtil } from '#frame/util/StrUtil';
import { mui } from '#mui';
import type { net } from '#protocol';
import { scoreText } from './scoreText';

/** Somebody in a list of ranks. */
export class TowerLineupRankItem extends mui.ui.tower.item.TowerLineupRankItemUI {
  setData({ playerName, personality, playerScore, power }: net.CmdRankDataVO, place: number, type: number) {
    const strength = StrUtil.format('战力:{0}', StrUtil.brief(power));
    this.lbRank.text = place;
    this.uiHead.setPersonality(personality);
    this.lbName.text = playerName;
    this.lbFight.text = strength;
    this.lbScore.text = scoreText(type, playerScore) ?? strength;
  }
}
