// The daily dungeons: who waits there at which level, and what can be had.
import { EInsType } from '#combat/enums';
import { EFinishType } from '#instance/ins/insRefs';
import { instance, type Thing, topLevel, worth } from '../../balance/balance';
import { asset, type ItemName, item, monster } from '../ids';
import { bestiary, bosses } from '../monsters/bestiary';
import { boss, common, rowsOf } from '../monsters/monsters';
import { table } from '../table';
import { reward, rowsFor } from '../values';

interface Dungeon {
  refId: number;
  name: string;
  type: EInsType;
  fnId: number;
  opensAt: number;
  sceneId: number;
  /** By their names in the bestiary; the guard is a boss's small brother. */
  foe: string;
  guard: string;
  ticket: 'exp-ticket' | 'city-ticket' | 'mine-ticket' | 'trial-ticket';
  thing: Thing;
  /** What else is found there from a level on: for collections, which would hardly grow by what shops sell. */
  finds?: readonly [level: number, ...goods: (readonly [ItemName, number])[]];
}

const dungeons: readonly Dungeon[] = [
  {
    refId: 3004,
    name: '经验副本',
    type: EInsType.InsExp,
    fnId: 3004,
    opensAt: 12,
    sceneId: 91,
    foe: 'houzi',
    guard: 'yuanwang',
    ticket: 'exp-ticket',
    thing: 'exp',
    finds: [67, ['bounty-scrap', 20]],
  },
  {
    refId: 3001,
    name: '黄金城',
    type: EInsType.InsHJC,
    fnId: 3001,
    opensAt: 20,
    sceneId: 92,
    foe: 'longxia',
    guard: 'xiewang',
    ticket: 'city-ticket',
    thing: 'gold',
    finds: [50, ['time-shell', 2], ['treasure-wax', 2], ['treasure-wool', 2]],
  },
  {
    refId: 3002,
    name: '矿场',
    type: EInsType.InsKC,
    fnId: 3002,
    opensAt: 30,
    sceneId: 92,
    foe: 'xiezi',
    guard: 'kulouwang',
    ticket: 'mine-ticket',
    thing: 'stone',
    finds: [45, ['gold-thread', 5]],
  },
  {
    refId: 3003,
    name: '元素试炼',
    type: EInsType.InsYS,
    fnId: 3003,
    opensAt: 45,
    sceneId: 91,
    foe: 'shuimu',
    guard: 'wuzei',
    ticket: 'trial-ticket',
    thing: 'gem-dust',
  },
];

/** Where they stand, in pixels of the map: three groups, and the guard behind them. A phone shows 410 to 1130 of it. */
const posts = [
  [640, 800],
  [700, 870],
  [620, 930],
  [920, 820],
  [960, 890],
  [880, 930],
  [650, 1180],
  [730, 1230],
  [800, 1170],
];
const guardPost = [770, 700];

/** A twentieth of what there is to have lies with each who falls, the rest with the last one. */
const spoils = 0.05;

const last = ({ opensAt }: Dungeon) => Math.floor((topLevel - opensAt) / 5) + 1;

/** A minute brings the same material at all levels: the first has less of it than the last. */
const richness = (dungeon: Dungeon, lv: number): number =>
  dungeon.thing === 'stone' || dungeon.thing === 'gem-dust' ? 0.75 + (0.5 * (lv - 1)) / (last(dungeon) - 1) : 1;

table(
  'InsRef',
  dungeons.map(({ refId, name, type, fnId, ticket, thing, guard }, index) => ({
    refId,
    name,
    type,
    timeType: 1,
    fnId,
    time: 180,
    finishType: EFinishType.Monsters,
    res: `1_${item(thing)}`,
    show: 1,
    order: index + 1,
    openConfig: '',
    cost: reward([ticket, 1]),
    img: asset(`single/ins/${guard}.png`),
    imgName: 0,
  })),
);

table(
  'InsLvRef',
  dungeons.flatMap(dungeon =>
    rowsFor(1, last(dungeon), lv => {
      const { refId, foe, guard, thing, sceneId, opensAt } = dungeon;
      const { level, minutes } = instance(opensAt, lv);
      const whole = worth(thing, minutes * richness(dungeon, lv), level);
      const each = Math.max(1, Math.round(whole * spoils));
      const [from = Number.POSITIVE_INFINITY, ...goods] = dungeon.finds ?? [];
      const finds = level < from ? [] : goods;
      const foes = posts.map(at => [monster(`ins/${foe}/${level}`), ...at].join('_'));
      return {
        insId: refId,
        lv,
        sceneId,
        preReward: reward([thing, whole], ...finds),
        refreshConfig: [...foes, [monster(`guard/${guard}/${level}`), ...guardPost].join('_')].join('#'),
        reward: reward([thing, Math.max(1, whole - each * (posts.length + 1))], ...finds),
        switchReward: reward([thing, whole], ...finds),
        lootConfig: reward([thing, each]),
      };
    }),
  ),
  { key: ['insId', 'lv'], filled: ['preReward', 'refreshConfig', 'reward'] },
);

// A guard is as strong as three or four of the others, not as a boss.
const guardLife = 14 / 66;
/** All ten come at once: none may be as strong as those who come in threes. */
const crowd = 0.2;

table(
  'MonsterRef',
  dungeons.flatMap(dungeon => {
    const levels = rowsFor(1, last(dungeon), lv => instance(dungeon.opensAt, lv).level);
    const { foe, guard } = dungeon;
    return [
      ...rowsOf(foe, { ...bestiary[foe], levels, attack: crowd * (bestiary[foe].attack ?? 1) }, common, 'ins'),
      ...rowsOf(
        guard,
        { ...bosses[guard], levels, hp: guardLife, attack: crowd * (bosses[guard].attack ?? 1) },
        boss,
        'guard',
      ),
    ];
  }),
);
