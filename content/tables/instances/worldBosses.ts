// Bosses whom a whole server fights: common, VIP and neutral ones, and the same for several servers that have joined.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import { EFinishType } from '#instance/ins/insRefs';
import '#pvp/worldBoss/WorldBossRefMgr';
import type { Gift } from '../../balance/gifts';
import { worldBosses, worldBossRanks } from '../../balance/sharedBosses';
import { monster } from '../ids';
import { besiegedRow } from '../monsters/monsters';
import { table } from '../table';
import { reward } from '../values';

type Beast = readonly [kind: Parameters<typeof besiegedRow>[1], name: string, afar: string];

/** By kind, the weakest first: who he is near the shore, and the one who takes his place far out. */
const beasts: Readonly<Record<number, readonly Beast[]>> = {
  1: [
    ['citun', '刺鲀大王', '远洋刺鲀'],
    ['longxiashuai', '龙虾元帅', '远洋龙虾帅'],
    ['tunchuan', '吞船鲸', '远洋吞船鲸'],
    ['wuzei', '老独眼乌贼', '深渊独眼'],
    ['citun', '刺鲀太后', '暗礁刺鲀'],
    ['longxiashuai', '龙虾大帅', '赤甲龙虾王'],
    ['canglong', '起床气海龙', '风暴海龙'],
    ['tunchuan', '吞岛鲸', '吞月鲸'],
  ],
  2: [
    ['xiewang', '金壳蟹王', '远洋金蟹'],
    ['citun', '镶钻刺鲀', '远洋钻刺鲀'],
    ['kulouwang', '宝船骷髅王', '沉船骷髅帝'],
    ['tunchuan', '藏宝鲸', '远洋藏宝鲸'],
  ],
  3: [
    ['tunchuan', '公海鲸霸', '远洋鲸霸'],
    ['longxiashuai', '公海虾霸', '远洋虾霸'],
    ['canglong', '公海龙霸', '远洋龙霸'],
  ],
};

const neutral = 3;
/** Kinds of several servers follow those of one. */
const afar = 3;
const [hunt, contest] = [3101, 3103];
const huntScenes = { [hunt]: 201, [contest]: 202 };

const all = [0, afar].flatMap(distance =>
  worldBosses.map(({ type, order, ...boss }) => {
    const [kind, near, far] = beasts[type][order - 1];
    const folder = `world-boss/${distance ? 'far' : 'near'}-${type}`;
    const group = (type + distance) * 100 + order;
    return {
      ...boss,
      kind,
      name: distance ? far : near,
      folder,
      group,
      order,
      type: type + distance,
      isNeutral: type === neutral,
    };
  }),
);

table(
  'MonsterRef',
  all.map(({ folder, kind, name, ...boss }) => besiegedRow(folder, kind, boss.lv, boss, name)),
);

table('WorldBossRef', [{ nearestDist: 620 }], { key: [] });

table(
  'WorldBossSubRef',
  all.map(({ group, name, type, lv, vip, maxJoinCount, enterCD, cost }) => ({
    subId: `world-boss-${group}`,
    ...{ name, type, lv, vip, maxJoinCount, enterCD },
    cost: reward(cost),
    insGroup: group,
  })),
  { key: ['subId'], filled: ['cost'] },
);

table(
  'WorldBossInsRef',
  all.map(({ group, folder, kind, lv, order, isNeutral }) => ({
    groupId: group,
    startDay: 1,
    endDay: -1,
    insId: isNeutral ? contest : hunt,
    bossMonster: monster(`${folder}/${kind}/${lv}`),
    bossOrder: order,
    rewardConfig: isNeutral ? 2 : 1,
    dropReward: reward(['haul', 1], ['hero-choice', 1], ['recruit-order', 1]),
  })),
  { key: ['groupId'] },
);

/** The list of prizes shows no numbers, so each piece is one of its own. */
const singly = ([item, count]: Gift): Gift[] => Array.from({ length: count }, () => [item, 1]);

/** Of a neutral one, he who holds it in the end gets the first prize, and everybody else who has struck the last. */
const prizes = [worldBossRanks, [worldBossRanks[0], worldBossRanks.at(-1)!]];
table(
  'WorldBossRewardRef',
  prizes.flatMap((ranks, index) =>
    ranks.map(({ min, max, dropReward }) => ({
      groupId: index + 1,
      min,
      max,
      dropReward: reward(...dropReward.flatMap(singly)),
    })),
  ),
  { key: ['groupId', 'min'], filled: ['dropReward'] },
);

table(
  'InsRef',
  [
    { refId: hunt, name: '海怪讨伐', fnId: EFnId.WorldBoss },
    { refId: contest, name: '公海霸主', fnId: EFnId.WorldBossNeutrality },
  ].map(ins => ({
    ...ins,
    type: EInsType.WorldBoss,
    timeType: 0,
    time: 600,
    finishType: EFinishType.Monsters, // the client must see that its crew can go on
    res: '',
    show: 0,
    order: 0,
    openConfig: '',
    cost: '',
    img: 0,
    imgName: 0,
  })),
);

table(
  'InsLvRef',
  [hunt, contest].map(insId => ({
    insId,
    lv: 1,
    sceneId: huntScenes[insId],
    preReward: '',
    refreshConfig: '',
    reward: '',
    switchReward: '',
    lootConfig: '',
  })),
  { key: ['insId', 'lv'] },
);
