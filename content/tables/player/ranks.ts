// The lists of ranks, and what there is for everybody once somebody is the first to come so far.
import { EFnId } from '#frame/enums/EFnId';
import { ERankShowType } from '#frame/enums/shared';
import { net } from '#protocol';
import '#social/rank/rankRefs';
import { asset } from '../ids';
import { table } from '../table';
import { reward, rowsFor } from '../values';

const { rank_power, rank_tower, rank_lv, rank_arena } = net.CmdRankType;

table(
  'RankFirstPassRef',
  [
    ...rowsFor(1, 10, step => ({
      refId: 200 + step,
      rankType: rank_tower,
      reward: reward(['bound-diamond', 20 + 10 * step]),
      desc: `首位登上第${10 * step}层`,
      need: 10 * step,
    })),
    ...[20_000, 50_000, 100_000, 200_000, 400_000, 800_000, 1_500_000, 2_500_000].map((need, index) => ({
      refId: 101 + index,
      rankType: rank_power,
      reward: reward(['bound-diamond', 30 + 10 * index]),
      desc: `首位战力达到${need / 10_000}万`,
      need,
    })),
  ],
  { filled: ['reward'] },
);

const { Rank } = ERankShowType;
const pages: readonly [type: number, name: string, reward: string, desc: string][] = [
  [rank_power, '战力', '首通奖励', '全体上阵船员的战力'],
  [rank_tower, '云霄塔', '首通奖励', '登上的最高层'],
  [rank_lv, '等级', '', '船长等级'],
  [rank_arena, '竞技场', '', '本赛季的竞技积分'],
];

table(
  'RankTypeRef',
  pages.map(([type, name, btnDesc, desc], index) => ({
    refId: index + 1,
    type,
    remote: 0,
    showType: Rank,
    fnId: EFnId.Rank,
    order: index + 1,
    icon: asset('ui/function/Rank.png'),
    title: 0,
    name,
    btnDesc,
    desc,
  })),
);
