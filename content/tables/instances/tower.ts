// The tower: a hundred floors. Every tenth is held by a boss and has a chest, the others by an elite and his two guards.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { EFinishType } from '#instance/ins/insRefs';
import '#pvp/tower/TowerRefMgr';
import { sources, tower, towerGoods, worth } from '../../balance/balance';
import { item, monster } from '../ids';
import { bestiary, bosses } from '../monsters/bestiary';
import { boss, common, eliteRow, rowsOf } from '../monsters/monsters';
import { table } from '../table';
import { type Piece, reward, rowsFor } from '../values';
import { unlisted } from './unlisted';

const insId = 2800;
const top = 100;
const sceneId = 93;

/** Who holds ten floors, by their names in the bestiary: five kinds who take turns, and the boss of the tenth. */
const holders: readonly (readonly [kinds: readonly string[], boss: string])[] = [
  [['houzi', 'xie', 'gui', 'she', 'wamao'], 'xiewang'],
  [['wamao', 'she', 'zhangyu', 'yezhu', 'fu'], 'yuanwang'],
  [['langfei', 'yezhu', 'xiezi', 'fu', 'shuimu'], 'kulouwang'],
  [['shuibing', 'zhangyu', 'longxia', 'zhizhu', 'sha'], 'wuzei'],
  [['kulou', 'fu', 'nangua', 'xiezi', 'youling'], 'xiewang'],
  [['nangua', 'zhizhu', 'langfei', 'kulou', 'wamao'], 'yuanwang'],
  [['sha', 'longxia', 'shuimu', 'gui', 'shuibing'], 'kulouwang'],
  [['shuimu', 'xiezi', 'zhangyu', 'sha', 'longxia'], 'wuzei'],
  [['kuloupao', 'kulou', 'youling', 'zhizhu', 'nangua'], 'canglong'],
  [['youling', 'nangua', 'kuloupao', 'fu', 'kulou'], 'canglong'],
];

const floors = rowsFor(1, top, floor => {
  const [kinds, chief] = holders[Math.ceil(floor / 10) - 1];
  const [elite, guard] = [0, 1].map(place => kinds[(floor - 1 + place) % kinds.length]);
  return { floor, elite, guard, chief, isBoss: floor % 10 === 0, ...tower(floor) };
});

/** From left to right, in pixels of the map. */
const posts = [
  [610, 760],
  [768, 690],
  [926, 760],
];
/** A boss is tall, and his bar lies over the upper edge. */
const bossPost = [768, 820];

const holdersOf = ({ isBoss, chief, elite, guard, level }: (typeof floors)[number]): number[] => {
  const minion = monster(`tower/${guard}/${level}`);
  return isBoss
    ? [monster(`tower-boss/${chief}/${level}`)]
    : [minion, monster(`tower-elite/${elite}/${level}`), minion];
};

const kindsOf = (name: 'elite' | 'guard' | 'chief', ofBosses: boolean) => {
  const kinds = new Map<string, Set<number>>();
  for (const floor of floors)
    if (floor.isBoss === ofBosses) kinds.set(floor[name], (kinds.get(floor[name]) ?? new Set()).add(floor.level));
  return [...kinds].map(([kind, levels]) => ({ kind, levels: [...levels] }));
};

table('MonsterRef', [
  ...kindsOf('guard', false).flatMap(({ kind, levels }) =>
    rowsOf(kind, { ...bestiary[kind], levels }, common, 'tower'),
  ),
  ...kindsOf('elite', false).flatMap(({ kind, levels }) =>
    rowsOf(kind, { ...bestiary[kind], levels, ...eliteRow }, common, 'tower-elite'),
  ),
  ...kindsOf('chief', true).flatMap(({ kind, levels }) =>
    rowsOf(kind, { ...bosses[kind], levels }, boss, 'tower-boss'),
  ),
]);

table('InsRef', [
  {
    ...unlisted,
    refId: insId,
    name: '云霄塔',
    type: EInsType.Tower,
    timeType: 1,
    fnId: EFnId.Tower,
    time: 180,
    finishType: EFinishType.Monsters,
    cost: reward(['tower-count', 1]),
  },
]);

const piecesOf = (goods: ReturnType<typeof towerGoods>) => Object.entries(goods) as Piece[];
const passReward = (floor: (typeof floors)[number]) => reward(...piecesOf(floor.reward));

table(
  'InsLvRef',
  floors.map(floor => {
    const all = holdersOf(floor);
    const places = all.length === 1 ? [bossPost] : posts;
    return {
      insId,
      lv: floor.floor,
      sceneId,
      preReward: passReward(floor),
      refreshConfig: all.map((id, index) => [id, ...places[index]].join('_')).join('#'),
      reward: passReward(floor),
      switchReward: '',
      lootConfig: '',
    };
  }),
  { key: ['insId', 'lv'], filled: ['sceneId'] }, // in the arena nobody waits who has a row
);

table(
  'TowerLevelRef',
  floors.map(floor => ({
    refId: floor.floor,
    name: `第${floor.floor}层`,
    insId,
    passReward: passReward(floor),
    power: floor.power,
    monsterId: holdersOf(floor).join('#'),
  })),
  { filled: ['passReward', 'monsterId'] },
);

table('TowerConfigRef', [{ refId: 1, costItemId: item('tower-count') }]);

table(
  'TowerProcessRef',
  floors
    .filter(({ isBoss }) => isBoss)
    .map(({ floor, level }) => ({
      refId: floor,
      reward: reward(
        ['gold', worth('gold', sources.towerChest / 3, level)],
        ...piecesOf(towerGoods(sources.towerChest, level)),
        ['talent-blossom', 1 + floor / 10],
      ),
    })),
  { filled: ['reward'] },
);

/** By height, once a day. Whoever stands at the top stays in the last band. */
const bands = [1, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100];
table(
  'TowerRankRewardRef',
  bands.map((from, index) => {
    const next = bands[index + 1];
    return {
      refId: index + 1,
      minRank: from,
      maxRank: next ? next - 1 : 99_999,
      desc: next ? `第${from}至${next - 1}层` : `第${from}层`,
      reward: reward(['gold', worth('gold', 2, tower(from).level)], ['talent-leaf', 3 + 2 * index]),
    };
  }),
  { filled: ['reward'] },
);
