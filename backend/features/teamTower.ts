import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { dayOf, weekOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { sendLetter } from '../mail';
import type { Player } from '../Player';
import { readGoods } from '../rewardKey';
import { hasLearned, teamOf } from '../teams/teams';
import { TeamSkill, towerOf } from '../teams/tower';
import { ownTeam, tellTeam } from './team';

/** The teams' tower: each floor's boss is fought by one member after the other, and each Monday it begins anew. */
export const teamTowerFeature = new Feature('teamTower');

const data = teamTowerFeature.data({
  week: 0,
  /** Floors whose reward he has this week. */
  rewards: [] as number[],
  /** Seconds of today. */
  fought: 0,
  lastRewardTime: 0,
});

teamTowerFeature.on('daily', (player, context) => {
  data(player).fought = 0;
  climb(context);
});

export function describeClimber(player: Player) {
  const { rewards: bossRewards, fought: bossTime, lastRewardTime: lastBossRewardTime } = data(player);
  return { bossRewards, bossTime, lastBossRewardTime };
}

// ---- the week

/** The player's team as it is now. When a week has ended he gets its reward, and what he has not taken of it. */
export function climb(context: Context) {
  const { world, player } = context;
  const own = data(player);
  const week = weekOf(context.now());
  const team = teamOf(world, player.id);
  const last = team && towerOf(context, team).last;
  if (own.week === week) return;
  if (last && own.week && last.week >= own.week) {
    const { TeamBossWeekRef = [], TeamBossRef = [] } = world.tables;
    const ofWeek = TeamBossWeekRef.find(({ min, max }) => min <= last.floor && last.floor <= max)?.reward ?? '';
    const untaken = TeamBossRef.filter(
      ({ refId, reward }) => reward && refId <= last.highest && !own.rewards.includes(refId),
    );
    const goods = readGoods([ofWeek, ...untaken.map(({ reward }) => reward)].filter(Boolean).join('#'));
    const attachment = goods.map(({ refId, count }) => `1_${refId}_${count}`).join('#');
    sendLetter(context, { refId: 43, text: [last.floor], attachment });
    own.lastRewardTime = context.now();
  }
  Object.assign(own, { week, rewards: [] });
}

teamTowerFeature.handle(CmdCode.TeamBossInfo, (_player, _request, context) => {
  const { floor, less } = towerOf(context, ownTeam(context));
  return { boss: { curBossId: floor, lessHp: less } };
});

teamTowerFeature.handle(CmdCode.TeamBossReward, (player, { bossRefId }, context) => {
  climb(context);
  const { rewards } = data(player);
  const row = context.world.tables.TeamBossRef?.find(({ refId, reward }) => refId === bossRefId && reward);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (rewards.includes(bossRefId)) return context.fail(ErrorCode.AlreadyTaken);
  if (towerOf(context, ownTeam(context)).highest < bossRefId) return context.fail(ErrorCode.NothingToTake);
  rewards.push(bossRefId);
  return { rewards: context.give(row.reward) };
});

// ---- the horn

const longerHorn = 600;

teamTowerFeature.handle(CmdCode.TeamBossInspire, (player, _request, context) => {
  const { world } = context;
  const team = ownTeam(context);
  const [rules] = world.tables.TeamConfigRef ?? [];
  const today = dayOf(context.now());
  const blown = team.horns.day === today ? team.horns.count : 0;
  if (blown >= rules!.inspireCount) return context.refuse('今日鼓舞达到上限');
  context.pay(rules!.inspireCost);
  team.horns = { day: today, count: blown + 1 };
  const seconds = rules!.inspireTime + (hasLearned(world, team, TeamSkill.LongHorn) ? longerHorn : 0);
  team.hornUntil = Math.max(context.now(), team.hornUntil) + seconds * 1000;
  tellTeam(context, team, player);
  return { inspireExpired: team.hornUntil };
});
