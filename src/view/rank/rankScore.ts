import { StrUtil } from '#frame/util/StrUtil';
import { net } from '#protocol';

const { rank_tower, rank_arena } = net.CmdRankType;

/** What a list of ranks is sorted by, in words. */
export function rankScore(rankType: number, score: number): string {
  if (rankType === rank_tower) return StrUtil.format('第{0}层', score);
  return rankType === rank_arena ? StrUtil.format('{0}分', score) : StrUtil.brief(score);
}
