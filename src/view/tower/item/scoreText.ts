import { StrUtil } from '#frame/util/StrUtil';
import { net } from '#protocol';

const { rank_tower, rank_arena } = net.CmdRankType;

/** What a list of ranks is sorted by, in words; nothing for lists that have none of their own. */
export function scoreText(type: number, score: number): string | undefined {
  if (type === rank_tower) return StrUtil.format('第{0}层', score);
  return type === rank_arena ? StrUtil.format('积分:{0}', score) : undefined;
}
