import { StrUtil } from '#frame/util/StrUtil';
import { net } from '#protocol';

const { Rank_Lottery, Rank_Tower } = net.CmdActivityRankType;

export const raceCaption = (rankType: number): string =>
  rankType === Rank_Lottery ? '我的次数:' : rankType === Rank_Tower ? '我的层数:' : '我的战力:';

/** A score as the race counts it. */
export function raceScore(rankType: number, score: number): string {
  if (rankType === Rank_Lottery) return StrUtil.format('{0}次', score);
  return rankType === Rank_Tower ? StrUtil.format('第{0}层', score) : StrUtil.brief(score);
}
