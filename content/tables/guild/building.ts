// What members do for their guild, and what they have of it: donations, the day's chests, skills, the pack of many.
import '#guild/guild/guildRefs';
import {
  donations,
  groupBuy,
  guildChests,
  guildSkill,
  guildSkills,
  skillLimit,
  skillSteps,
  topGuildLevel,
} from '../../balance/guild';
import { asset } from '../ids';
import { table } from '../table';
import { attrs, product, reward, rowsFor } from '../values';

table(
  'GuildConstructionRef',
  donations.map(({ name, guildExp, count, cost, reward: gift }, index) => ({
    refId: index + 1,
    name,
    guildExp,
    reward: reward(gift),
    costItem: reward(cost),
    count,
    maxPrayTimes: count,
  })),
);

table(
  'GuildConstructionBoxRef',
  guildChests.map(({ targetDailyGuildExp, reward: gifts }, index) => ({
    refId: index + 1,
    targetDailyGuildExp,
    reward: reward(...gifts),
  })),
  { filled: ['reward'] },
);

/** Of their pictures, and of what they raise. */
const skills = {
  刀法: ['Equip', '攻击'],
  水性: ['Voyage', '生命'],
  眼力: ['FnPreview', '暴击'],
  脚力: ['Mount', '闪避'],
} as const;

table(
  'GuildSkillRef',
  guildSkills.map((name, index) => ({
    refId: index + 1,
    show: 1,
    name,
    icon: asset(`ui/function/${skills[name][0]}.png`),
    maxLevel: skillSteps,
  })),
);

table(
  'GuildSkillLevelRef',
  guildSkills.flatMap((name, index) =>
    rowsFor(0, skillSteps, level => {
      const value = attrs(guildSkill(name, level).attrs);
      return {
        guildSkillRefId: index + 1,
        level,
        cost: level < skillSteps ? reward(['guild-contribution', guildSkill(name, level + 1).cost]) : '',
        desc: `${skills[name][1]}+${value.split('_')[1] ?? 0}`,
        value,
      };
    }),
  ),
  { key: ['guildSkillRefId', 'level'] },
);

table(
  'GuildSkillLevelLimitRef',
  guildSkills.flatMap((_, index) =>
    rowsFor(1, topGuildLevel, refId => ({ guildSkillRefId: index + 1, refId, maxLevel: skillLimit(refId) })),
  ),
  { key: ['guildSkillRefId', 'refId'] },
);

table('GuildGroupBuyRef', [
  {
    refId: 1,
    needCount: groupBuy.needCount,
    groupBuyReward: reward(...groupBuy.groupBuyReward),
    reward: reward(...groupBuy.reward),
    productId: product('GuildGroupBuy', 1, groupBuy.price),
  },
]);
