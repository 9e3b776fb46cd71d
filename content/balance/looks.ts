// What has to be done for faces, frames and titles that no festival gives.

import { EInsType } from '#combat/enums';
import { ConditionType } from '#frame/enums/ConditionType';
import { EFnId } from '#frame/enums/EFnId';
import { item, monster } from '../tables/ids';

interface Deed {
  /** As players read it. */
  won: string;
  /** As the back end counts it. */
  condition: string;
}

const deed = (won: string, type: ConditionType, count: number, ...subjects: number[]): Deed => ({
  won,
  condition: [type, count, ...subjects].join('_'),
});

const monkeys = (['houzi/2', 'houzi/5', 'houzi/6', 'houzi/12', 'houzi/14', 'houzi/22'] as const).map(monster);

/** By the name of the look. */
export const deeds = {
  cook: deed('船团建设累计30次', ConditionType.GuildBuild, 30),
  grandpa: deed('七日登录第三天', ConditionType.LoginGift, 3),
  engineer: deed('锻造50件装备', ConditionType.Forge, 50),
  admiral: deed('打100场竞技', ConditionType.ArenaFight, 100),
  northman: deed('登上云霄塔第50层', ConditionType.Floor, 50, EInsType.Tower),
  magician: deed('得到7个远航头衔', ConditionType.VoyageTitle, 7),
  panda: deed('招募200次', ConditionType.Recruit, 200),
  monkey: deed('击败1000只偷果猴', ConditionType.Beat, 1000, ...monkeys),
  parrot: deed('孵化30次', ConditionType.Hatch, 30),
  'frame-gold': deed('VIP等级达到3', ConditionType.VipLevel, 3),
  'frame-shell': deed('打开100个宝箱', ConditionType.Box, 100),
  'frame-anchor': deed('船团建设累计100次', ConditionType.GuildBuild, 100),
  'frame-fire': deed('参加20场火山争夺', ConditionType.CampBattle, 20, EFnId.VuzOzozuz),
  'title-fisher': deed('收集30条鲜鱼', ConditionType.Collect, 30, item('fish')),
  'title-helmsman': deed('得到5个远航头衔', ConditionType.VoyageTitle, 5),
  'title-hunter': deed('击败2000只怪物', ConditionType.Beat, 2000),
  'title-monster': deed('讨伐海怪100次', ConditionType.WorldBoss, 100),
  'title-climber': deed('登上云霄塔第100层', ConditionType.Floor, 100, EInsType.Tower),
  'title-captain': deed('你升到90级', ConditionType.Level, 90),
} as const satisfies Readonly<Record<string, Deed>>;

/** What the arena's champion wears for a month. */
export const ofChampion = {
  won: '竞技场决赛冠军',
  looks: ['look/frame-crown', 'look/title-king'],
} as const;
