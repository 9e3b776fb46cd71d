import { StrUtil } from '#frame/util/StrUtil';
import type { mui } from '#mui';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { scoreText } from '../item/scoreText';
import type { TowerLineupRankItem } from '../item/TowerLineupRankItem';

export interface Ranks {
  type: number;
  myRank?: net.CmdMyRankDataVO | null;
  rankInfos: readonly net.CmdRankDataVO[];
}

/** So many have steps of their own; the list begins below them. */
export const onSteps = 3;

type RankPage = mui.ui.tower.sub.TowerLineupRankSubUI;

/** The player's own row, and cells that know their places. */
export function prepareRanks({ listRank, uiHead, lbName, lbFight }: RankPage, type: number) {
  listRank.renderHandler = (cell: TowerLineupRankItem, index) =>
    cell.setData(listRank.getItem(index), index + onSteps + 1, type);
  uiHead.setThisData();
  lbName.text = C_Player.nickname;
  lbFight.text = StrUtil.format('战力:{0}', StrUtil.brief(C_Player.getPower()));
}

/** The first three, and where the player stands. Scores count before they bring a place, floors only with one. */
export function showLeaders(page: RankPage, { type, myRank, rankInfos }: Ranks) {
  const steps = [page.uiTop1, page.uiTop2, page.uiTop3];
  for (const [index, step] of steps.entries()) step.setData(rankInfos[index], index, type);
  const place = myRank?.myRank ?? 0;
  page.lbRank.text = place > 0 ? place : '未上榜';
  const score = place > 0 || type === net.CmdRankType.rank_arena ? myRank?.myScore : 0;
  page.lbScore.text = scoreText(type, score ?? 0) ?? '';
}
