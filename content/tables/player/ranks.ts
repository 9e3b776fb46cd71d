// The lists of ranks, and what there is for everybody once somebody is the first to come so far.
import { EFnId } from '#frame/enums/EFnId';
import { ERankShowType } from '#frame/enums/shared';
import { net } from '#protocol';
import '#social/rank/rankRefs';
import { asset } from '../ids';
import { table } from '../table';
import { reward, rowsFor } from '../values';

const { rank_power, rank_tower, rank_lv, rank_arena } = net.CmdRankType;

/** Little: on an old server a newcomer is given at once what all those before him have reached. */
const share = reward(['bound-diamond', 10]);

table(
  'RankFirstPassRef',
  [
    ...rowsFor(1, 10, step => ({
      refId: 200 + step,
      rankType: rank_tower,
      reward: share,
      desc: `首位登上第${10 * step}层`,
      need: 10 * step,
    })),
    ...[20_000, 50_000, 100_000, 200_000, 400_000, 800_000, 1_500_000, 2_500_000].map((need, index) => ({
      refId: 101 + index,
      rankType: rank_power,
      reward: share,
      desc: `首位战力达到${need / 10_000}万`,
      need,
    })),
  ],
  { filled: ['reward'] },
);

interface Page {
  type: net.CmdRankType;
  name: string;
  fn: 'Rank' | 'Tower' | 'Arena';
  icon: string;
  title: string;
  desc: string;
  /** On the button for what there is for the first ones. */
  reward?: string;
  remote?: true;
}

const firsts = '首通奖励';
const pages: readonly Page[] = [
  {
    type: rank_power,
    name: '战力',
    fn: 'Rank',
    icon: 'Rank',
    title: 'power',
    desc: '比的是全体上阵船员的战力',
    reward: firsts,
  },
  { type: rank_lv, name: '等级', fn: 'Rank', icon: 'Level', title: 'level', desc: '比的是船长的等级' },
  { type: rank_tower, name: '云霄塔', fn: 'Tower', icon: 'Tower', title: 'tower', desc: '比谁登得高', reward: firsts },
  { type: rank_arena, name: '竞技场', fn: 'Arena', icon: 'Arena', title: 'arena', desc: '比的是本赛季的竞技积分' },
  { type: rank_power, name: '跨服战力', fn: 'Rank', icon: 'BusterRankPower', title: 'seas', desc: '', remote: true },
  { type: rank_tower, name: '跨服高塔', fn: 'Tower', icon: 'BusterRankTower', title: 'skies', desc: '', remote: true },
];

table(
  'RankTypeRef',
  pages.map(({ type, name, fn, icon, title, desc, reward: btnDesc = '', remote }, index) => ({
    refId: index + 1,
    type,
    remote: Number(remote ?? false),
    showType: ERankShowType.Rank,
    fnId: EFnId[fn],
    order: index + 1,
    icon: asset(`ui/function/${icon}.png`),
    title: asset(`ui/rank/title-${title}.png`),
    name,
    btnDesc,
    desc,
  })),
);
