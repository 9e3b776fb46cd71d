// Teams: what they cost, grow by and fight. The numbers come from `content/balance/team.ts`.
import { EInsType } from '#combat/enums';
import { EAttrType } from '#frame/enums/EAttrType';
import { EFnId } from '#frame/enums/EFnId';
import { EFinishType } from '#instance/ins/insRefs';
import '#guild/team/teamRefs';
import {
  teamBoss,
  teamDonations,
  teamFloors,
  teamLevel,
  teamRules,
  teamStages,
  teamWeeks,
  topTeamLevel,
} from '../../balance/team';
import { asset, item, monster } from '../ids';
import { bareLevel, unlisted } from '../instances/unlisted';
import { bosses } from '../monsters/bestiary';
import { boss, rooted, rowsOf } from '../monsters/monsters';
import { table } from '../table';
import { attrs, reward, rowsFor } from '../values';

const arenaIns = 43_000;
const insOfFloor = (floor: number) => arenaIns + floor;
const [roof, ring] = [93, 94];
/** In pixels of the map: a boss is tall, and his bar lies over the upper edge. */
const post = '768_820';

const { inspire, cost, modifyCost, inspireCost, ...rules } = teamRules;

table('TeamConfigRef', [
  {
    refId: 1,
    insId: arenaIns,
    ...rules,
    cost: reward(cost),
    modifyCost: reward(modifyCost),
    inspireCost: reward(inspireCost),
  },
]);

table(
  'TeamIconRef',
  ['wolf', 'tiger', 'lion', 'bear', 'eagle', 'shark', 'penguin', 'flamingo', 'scorpion'].map((name, index) => ({
    refId: index + 1,
    icon: asset(`ui/team/icon-${name}.png`),
  })),
);

table(
  'TeamStageRef',
  teamStages.map(({ subId, desc, readyTime, joinNum, stage, winReward, loseReward }) => ({
    subId,
    desc,
    readyTime,
    joinNum,
    stage,
    winReward: reward(...winReward),
    loseReward: reward(...loseReward),
  })),
  { key: ['stage'] },
);

/** Each comes with a level. What it does is the back end's. */
const skills = [
  { lv: 2, icon: 'Skill', name: '同舟共济', desc: '战队挑战时，全队伤害提升5%。' },
  { lv: 4, icon: 'Recruit', name: '齐声号子', desc: '鼓舞士气多响10分钟。' },
  { lv: 6, icon: 'DailySupply', name: '满载而归', desc: '每过一层，多得两成战队贡献。' },
  { lv: 8, icon: 'Voyage', name: '风雨无阻', desc: '战队挑战时，全队生命提升10%。' },
];

table(
  'TeamSkillRef',
  skills.map(({ icon, name, desc }, index) => ({
    refId: index + 1,
    icon: asset(`ui/function/${icon}.png`),
    name,
    desc,
  })),
);

table(
  'TeamLvRef',
  rowsFor(1, topTeamLevel, lv => {
    const { exp, teamNum, attrs: bonus, reward: gift } = teamLevel(lv);
    const skillList = skills.flatMap((skill, index) => (skill.lv === lv ? index + 1 : [])).join('#');
    return { lv, exp, teamNum, skillList, attrs: attrs(bonus), reward: reward(...gift) };
  }),
  { key: ['lv'] },
);

table(
  'TeamDonateRef',
  teamDonations.map(({ item: name, count, exp, reward: gift, limit }, index) => ({
    refId: index + 1,
    itemId: item(name),
    count,
    exp,
    reward: reward(gift),
    limit,
  })),
);

table('TeamInspireRef', [{ refId: 1, min: 1, max: -1, attrs: `${EAttrType.extDmgPer}_0_${inspire}` }]);

table(
  'TeamBossWeekRef',
  teamWeeks.map(({ min, max, reward: gifts }, index) => ({ refId: index + 1, min, max, reward: reward(...gifts) })),
);

// ---- who waits where

/** They take turns, each time stronger. */
const holders = ['xiewang', 'wuzei', 'yuanwang', 'kulouwang', 'canglong'];
const floors = rowsFor(1, teamFloors, floor => ({
  floor,
  kind: holders[(floor - 1) % holders.length],
  ...teamBoss(floor),
}));
const nameOf = ({ kind, level }: (typeof floors)[number]) => `team-boss/${kind}/${level}`;

table(
  'MonsterRef',
  floors
    .filter((floor, index) => floors.findIndex(each => nameOf(each) === nameOf(floor)) === index)
    .flatMap(({ kind, level, attack, hp, atkSpeed, power }) =>
      rowsOf(kind, { ...bosses[kind], levels: [level] }, boss, 'team-boss').map(row => ({
        ...row,
        ...rooted(kind, { attack, hp }),
        atkSpeed,
        power,
        displayReward: '',
        reward: '',
        finds: '',
      })),
    ),
);

table(
  'TeamBossRef',
  floors.map(floor => ({
    refId: floor.floor,
    startDay: -1,
    endDay: -1,
    monsterId: monster(nameOf(floor)),
    insId: insOfFloor(floor.floor),
    passReward: reward(...floor.passReward),
    reward: reward(...floor.reward),
  })),
  { key: ['refId', 'startDay'] },
);

const common = { ...unlisted, finishType: EFinishType.Server, time: -1 };

table('InsRef', [
  {
    ...common,
    refId: arenaIns,
    name: '战队竞技',
    type: EInsType.TeamArena,
    timeType: 2,
    fnId: EFnId.TeamArena,
  },
  ...floors.map(({ floor }) => ({
    ...common,
    refId: insOfFloor(floor),
    name: `第${floor}层`,
    type: EInsType.TeamBoss,
    timeType: 0,
    fnId: EFnId.TeamBoss,
  })),
]);

table(
  'InsLvRef',
  [
    { ...bareLevel, insId: arenaIns, sceneId: ring },
    ...floors.map(floor => ({
      ...bareLevel,
      insId: insOfFloor(floor.floor),
      sceneId: roof,
      refreshConfig: `${monster(nameOf(floor))}_${post}`,
    })),
  ],
  { key: ['insId', 'lv'] },
);
