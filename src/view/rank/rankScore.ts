import type { Label } from '#engine/text/Label';
import { StrUtil } from '#frame/util/StrUtil';
import { net } from '#protocol';

const { rank_tower, rank_arena } = net.CmdRankType;

/** What a list of ranks is sorted by, in words. */
export function rankScore(rankType: number, score: number): string {
  if (rankType === rank_tower) return StrUtil.format('第{0}层', score);
  return rankType === rank_arena ? StrUtil.format('{0}分', score) : StrUtil.brief(score);
}

/** Where the strongest are listed, their power is the score: it need not stand there twice. */
export function showOnce(power: Label, score: Label) {
  power.visible = power.text !== StrUtil.format('战力:{0}', score.text);
}
