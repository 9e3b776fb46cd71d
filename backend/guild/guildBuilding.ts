import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { tellGrowth } from '../captains/guilds';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { progress } from '../progress';
import { ownGuild } from './guild';
import { dailyExp, gainExp, keep, levelOf } from './guilds';

/** What each member gives to his guild, and what he has of it: the day's chests, and skills that stay his. */
export const guildBuildingFeature = new Feature('guildBuilding');

const data = guildBuildingFeature.data({
  /** Today, by way and wherever it was. */
  given: {} as Record<number, number>,
  opened: [] as number[],
  skills: {} as Record<number, number>,
});

const infosOf = (player: Player) =>
  Object.entries(data(player).given).map(([refId, dailyCount]) => ({ refId: Number(refId), dailyCount }));

guildBuildingFeature.handle(CmdCode.GuildConstructInfo, (player, _, context) => ({
  constructInfos: infosOf(player),
  boxRefIds: data(player).opened,
  logs: [...ownGuild(context).guild.works].reverse(),
}));

guildBuildingFeature.handle(CmdCode.GuildConstruct, (player, { refId }, context) => {
  const { guild, membership } = ownGuild(context);
  const { count, costItem, guildExp, reward } = context.row('GuildConstructionRef', refId);
  const { given } = data(player);
  const done = given[refId] ?? 0;
  if (done >= count) return context.refuse('今日次数已用完');
  context.pay(costItem);
  given[refId] = done + 1;
  gainExp(context.world, guild, guildExp);
  membership.contribution += readGoods(reward)[0].count;
  keep(guild.works, { time: context.now(), refId, nickName: profile(player).nickname });
  tellGrowth(context, guild);
  const rewards = context.give(reward);
  progress(context, ConditionType.GuildBuild, refId);
  return {
    constructInfo: { refId, dailyCount: done + 1 },
    logs: [...guild.works].reverse(),
    reward: rewards,
  };
});

guildBuildingFeature.handle(CmdCode.GuildConstructBoxReward, (player, { boxRefId }, context) => {
  const { guild } = ownGuild(context);
  const { targetDailyGuildExp, reward } = context.row('GuildConstructionBoxRef', boxRefId);
  const { opened } = data(player);
  if (opened.includes(boxRefId)) return context.fail(ErrorCode.AlreadyTaken);
  if (dailyExp(guild, context.now()) < targetDailyGuildExp) return context.fail(ErrorCode.NothingToTake);
  opened.push(boxRefId);
  return { reward: context.give(reward) };
});

guildBuildingFeature.on('daily', player => {
  Object.assign(data(player), { given: {}, opened: [] });
});

// ---- skills

guildBuildingFeature.handle(CmdCode.GuildSkillList, player => ({
  guildSkillInfos: Object.entries(data(player).skills).map(([refId, level]) => ({ refId: Number(refId), level })),
}));

const levelRow = ({ world }: Context, refId: number, level: number) =>
  world.tables.GuildSkillLevelRef?.find(row => row.guildSkillRefId === refId && row.level === level);

guildBuildingFeature.handle(CmdCode.GuildSkillLevelUp, (player, { refId }, context) => {
  const { guild } = ownGuild(context);
  const { skills } = data(player);
  const level = skills[refId] ?? 0;
  const row = levelRow(context, refId, level);
  const limit = context.world.tables.GuildSkillLevelLimitRef?.find(
    each => each.guildSkillRefId === refId && each.refId === levelOf(context.world, guild),
  );
  if (!row || !limit) return context.fail(ErrorCode.NotFound);
  if (!row.cost || level >= limit.maxLevel) return context.refuse('船团升级后才能再学');
  context.pay(row.cost);
  skills[refId] = level + 1;
  return { guildSkillInfo: { refId, level: level + 1 } };
});

guildBuildingFeature.strengthens((player, context) =>
  Object.entries(data(player).skills).map(([refId, level]) => levelRow(context, Number(refId), level)?.value ?? ''),
);
