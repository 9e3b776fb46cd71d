// Whom guilds fight: the beast that one calls up for its members, and the one that all of them besiege.
import { EInsType } from '#combat/enums';
import { EFnId } from '#frame/enums/EFnId';
import '#guild/guild/guildRefs';
import { EFinishType } from '#instance/ins/insRefs';
import '#pvp/guildChallenge/guildChallengeRefs';
import { guildBosses, guildChallenge, guildRules } from '../../balance/guild';
import { evenings } from '../../balance/week';
import { monster } from '../ids';
import { besiegedRow } from '../monsters/monsters';
import { table } from '../table';
import { reward } from '../values';

type Kind = Parameters<typeof besiegedRow>[1];

/** The weakest first. */
const beasts: readonly (readonly [kind: Kind, name: string])[] = [
  ['xiewang', '偷锅蟹王'],
  ['wuzei', '打结乌贼'],
  ['yuanwang', '抢桨猿王'],
  ['kulouwang', '赖账骷髅王'],
  ['citun', '气鼓鼓刺鲀'],
  ['canglong', '打呼海龙'],
  ['tunchuan', '吃撑的鲸'],
];
const all = guildBosses.map((boss, index) => ({ ...boss, kind: beasts[index][0], name: beasts[index][1], index }));
const [hunts, siege, shoal] = [3510, 3520, 201];
const besieged = { kind: 'longxiashuai', name: '龙虾元帅', level: 55 } as const;
const nameOf = (folder: string, { kind, level }: { kind: Kind; level: number }) => `${folder}/${kind}/${level}`;

table('MonsterRef', [
  ...all.map(boss => besiegedRow('guild-boss', boss.kind, boss.level, boss, boss.name)),
  besiegedRow('guild-challenge', besieged.kind, besieged.level, guildChallenge, besieged.name),
]);

table(
  'GuildBossInsRef',
  all.map(boss => ({
    groupId: boss.difficulty,
    insId: hunts + boss.difficulty,
    bossMonster: monster(nameOf('guild-boss', boss)),
    difficulty: boss.difficulty,
    dropReward: reward(...boss.dropReward),
    startDay: -1,
    endDay: -1,
  })),
  { key: ['groupId'], filled: ['dropReward'] },
);

const { from, to } = evenings.find(({ fn }) => fn === 'GuildChallenge')!;

table('GuildChallengeConfigRef', [
  {
    refId: 1,
    name: `围攻${besieged.name}`,
    insId: siege,
    bossMonster: monster(nameOf('guild-challenge', besieged)),
    startTime: from,
    endTime: to,
    challengeBuffCost: reward(guildChallenge.challengeBuffCost),
  },
]);
table('GuildChallengeBuffRef', [{ refId: 1, addRate: guildChallenge.addRate }]);
table(
  'GuildChallengeRankRewardRef',
  guildChallenge.ranks.map(({ minRank, maxRank, showReward }, index) => ({
    refId: index + 1,
    minRank,
    maxRank,
    showReward: reward(...showReward),
  })),
  { filled: ['showReward'] },
);

// The server says when they begin and when they are over: whoever has fallen stands up again.
const common = {
  ...{ finishType: EFinishType.Server, res: '', show: 0, order: 0 },
  ...{ openConfig: '', cost: '', img: 0, imgName: 0 },
};
table('InsRef', [
  ...all.map(({ name, difficulty }) => ({
    ...common,
    refId: hunts + difficulty,
    type: EInsType.GuildBoss,
    name,
    fnId: EFnId.GuildBoss,
    timeType: 2,
    time: guildRules.bossBattleTime,
  })),
  {
    ...common,
    refId: siege,
    type: EInsType.GuildChallenge,
    name: besieged.name,
    fnId: EFnId.GuildChallenge,
    timeType: 0,
    time: 60 * (to - from),
  },
]);
table(
  'InsLvRef',
  [...all.map(({ difficulty }) => hunts + difficulty), siege].map(insId => ({
    ...{ insId, lv: 1, sceneId: shoal },
    ...{ preReward: '', refreshConfig: '', reward: '', switchReward: '', lootConfig: '' },
  })),
  { key: ['insId', 'lv'] },
);
