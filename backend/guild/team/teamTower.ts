import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import { sendLeftovers } from '../../activity/activities';
import type { Context } from '../../Context';
import { dayOf, weekOf } from '../../calendar';
import { captainsOf } from '../../captains/captains';
import { heroesOf, monsterOf } from '../../combat/fighters';
import { isGone, leaveFight } from '../../combat/fights';
import { SharedFight } from '../../combat/shared/SharedFight';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { readGoods } from '../../items/rewardKey';
import type { Player } from '../../Player';
import { sendLetter } from '../../social/letters';
import { ownTeam, tellTeam } from './team';
import { hasLearned, type Team, teamById, teamOf } from './teams';
import { conquer, floorOf, hurt, leftOf, lifeOf, spoilsOf, TeamSkill, towerOf } from './tower';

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
  const { rewards: bossRewards, fought, lastRewardTime: lastBossRewardTime } = data(player);
  return { bossRewards, bossTime: Math.ceil(fought), lastBossRewardTime };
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
    const { TeamBossWeekRef = [] } = world.tables;
    const ofWeek = TeamBossWeekRef.find(({ min, max }) => min <= last.floor && last.floor <= max)?.reward ?? '';
    const goods = readGoods([ofWeek, ...untaken(context, last).map(({ reward }) => reward)].filter(Boolean).join('#'));
    const attachment = goods.map(({ refId, count }) => `1_${refId}_${count}`).join('#');
    sendLetter(context, { refId: 43, text: [last.floor], attachment });
    own.lastRewardTime = context.now();
  }
  Object.assign(own, { week, rewards: [] });
}

/** Floors whose reward he could have. */
const untaken = ({ world, player }: Context, { highest }: { highest: number }) =>
  (world.tables.TeamBossRef ?? []).filter(
    ({ refId, reward }) => reward && refId <= highest && !data(player).rewards.includes(refId),
  );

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

// ---- the fight

/** Where a floor's boss waits; pixels of the map. */
const post = { x: 768, y: 820 };
/** Of a floor, among those of a team: see `SharedFight`. */
const fights = teamTowerFeature.memory(() => new Map<number, SharedFight>());
/** Whoever has fallen stands up after so many ms. */
const rest = 10_000;

const timeLeft = ({ world, player }: Context): number =>
  (world.tables.TeamConfigRef?.[0].bossSec ?? 0) - data(player).fought;

/** What the team's level and its horn add to a hero. */
function stronger(context: Context, team: Team, hero: net.SpriteVO): net.SpriteVO {
  const { world } = context;
  const has = (skill: TeamSkill) => hasLearned(world, team, skill);
  const horn =
    team.hornUntil > context.now() ? Number(world.tables.TeamInspireRef?.[0].attrs.split('_')[2]) / 10_000 : 0;
  const more: Record<number, number> = {
    [EAttrType.attack]: 1 + horn + (has(TeamSkill.Damage) ? 0.05 : 0),
    [EAttrType.hp]: has(TeamSkill.Life) ? 1.1 : 1,
  };
  const attrs = hero.attrs.map(({ key, value }) => ({ key, value: Math.round(value * (more[key] ?? 1)) }));
  const hp = attrs.find(({ key }) => key === EAttrType.hp)?.value ?? 1;
  return { ...hero, attrs, labile: { ...hero.labile, hp: { max: hp, cur: hp, shield: 0 } } };
}

function openFloor(context: Context, team: Team): SharedFight {
  const { world } = context;
  const { id } = team;
  const { floor } = team.tower;
  const row = floorOf(world, floor)!;
  const boss = monsterOf(context, row.monsterId, post);
  boss.labile.hp = { max: lifeOf(world, floor), cur: leftOf(world, team.tower), shield: 0 };
  let last = context.now();
  const fight = new SharedFight(context, {
    insId: row.insId,
    foes: [boss],
    raisesAfter: rest,
    heroesOf: (own, at, camp) =>
      heroesOf(own, fight.level.sceneId, { at, camp }).map(hero => stronger(own, teamById(world, id) ?? team, hero)),
    struck(own, by, _target, damage) {
      const current = teamById(world, id);
      if (!current) return;
      hurt(world, current, by.id, damage);
      if (by.captain) current.tower.fought[by.id] = dayOf(own.now());
    },
    felled: own => win(own, fight, id),
    ranked: each => each.push(CmdCode.TeamBossRankBc, fight.board(each.player)),
    beat(own) {
      const passed = Math.min(2, (own.now() - last) / 1000); // somebody may have moved the clock
      last = own.now();
      for (const { player } of fight.players) {
        if (isGone(player, world)) continue; // he has the rest of his time when he comes back
        const each = own.for(player);
        data(player).fought += passed;
        if (timeLeft(each) <= 0) settle(each, fight);
      }
    },
  });
  const today = dayOf(context.now());
  const mates = team.members.filter(each => team.tower.fought[each] !== today);
  fight.invite(
    context,
    mates.flatMap(each => captainsOf(world).byId(each) ?? []),
  );
  return fight;
}

function win(context: Context, fight: SharedFight, teamId: number) {
  const team = teamById(context.world, teamId);
  if (!team) return;
  const goods = spoilsOf(context, team);
  const present = fight.players.map(({ player }) => context.for(player));
  conquer(
    context,
    team,
    present.map(({ player }) => player.id),
  );
  for (const each of present) settle(each, fight, each.give(goods));
  fight.end(context, true);
  fights(context.world).delete(teamId);
  tellTeam(context, team);
}

/** His fight is over: the floor is taken, or he has no time left. */
function settle(context: Context, fight: SharedFight, rewards: net.CmdItemVO[] = []) {
  const { player } = context;
  const crew = fight.crews.get(player.id);
  if (!crew?.isInside) return;
  const [totalDamage, rank] = [Math.round(crew.damage), Math.max(0, fight.placeOf(crew))];
  context.push(CmdCode.TeamBossRankBc, fight.board(player)); // so that it ends with the same numbers
  leaveFight(context);
  context.push(CmdCode.TeamBossSettleBc, { useTime: describeClimber(player).bossTime, rewards, totalDamage, rank });
}

teamTowerFeature.handle(CmdCode.TeamBossEnter, (_player, _request, context) => {
  const { world } = context;
  const team = ownTeam(context);
  const { floor, less } = towerOf(context, team);
  if (timeLeft(context) <= 0 || !less) return context.refuse('暂不可挑战');
  const all = fights(world);
  let fight = all.get(team.id);
  // As long as somebody is there, the others come to him; else one of the same team goes on where the last one ended.
  if (!fight?.players.length || fight.isOver || fight.ins.refId !== floorOf(world, floor)?.insId)
    all.set(team.id, (fight = openFloor(context, team)));
  return { data: fight.join(context) };
});

teamTowerFeature.handle(CmdCode.TeamBossLeave, (player, _request, context) => {
  const fight = fightIn(context);
  const curDamage = Math.round(fight?.crews.get(player.id)?.damage ?? 0);
  if (fight) leaveFight(context);
  return { useTime: describeClimber(player).bossTime, curDamage };
});

const fightIn = ({ world, player }: Context): SharedFight | undefined =>
  [...fights(world).values()].find(({ players }) => players.some(each => each.player === player));

/** He belongs to the team no more. What he has left lying on its floors comes by mail. */
export function comeDown(context: Context, team: Team) {
  const fight = fightIn(context);
  if (fight) settle(context, fight);
  climb(context); // his share of last week
  const left = untaken(context, towerOf(context, team));
  data(context.player).rewards.push(...left.map(({ refId }) => refId));
  sendLeftovers(
    context,
    '战队挑战',
    left.map(({ reward }) => reward),
  );
}
