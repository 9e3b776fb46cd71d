import { EAttrType } from '#frame/enums/EAttrType';
import type { TeamBossRef } from '#guild/team/teamRefs';
import { readAttributes } from '#hero/attr/attributes';
import type { Context } from '../../Context';
import { dayOf, hourLength, midnightOf, mondayOf, weekOf } from '../../calendar';
import { captainsOf } from '../../captains/captains';
import { chance } from '../../captains/chance';
import { readGoods, writeGoods } from '../../items/rewardKey';
import { sendLetter } from '../../social/letters';
import type { World } from '../../World';
import { hasLearned, type Team, type Tower } from './teams';

/** By their numbers in `TeamSkillRef`. */
export enum TeamSkill {
  Damage = 1,
  LongHorn,
  Harvest,
  Life,
}

export const floorOf = ({ tables }: World, floor: number): TeamBossRef | undefined =>
  tables.TeamBossRef?.find(({ refId }) => refId === floor);

export const lifeOf = (world: World, floor: number): number =>
  readAttributes(world.row('MonsterRef', floorOf(world, floor)?.monsterId ?? 0)?.attrs).get(EAttrType.hp) ?? 0;

/** How far the team is now: the captains in it have fought meanwhile, and each Monday it begins anew. */
export function towerOf(context: Context, team: Team): Tower {
  const { tower } = team;
  const now = context.now();
  const week = weekOf(now);
  if (tower.week && tower.week !== week) {
    fightAlone(context, team, mondayOf(tower.week + 1));
    tower.last = { week: tower.week, floor: tower.floor, highest: tower.highest };
    Object.assign(tower, { floor: 1, less: -1, highest: 0, hurt: {}, fought: {} });
  }
  tower.week = week;
  tower.seen = Math.max(tower.seen, mondayOf(week));
  fightAlone(context, team, now);
  return tower;
}

// ---- captains without a player

/** Each of them looks in once a day, and fights for three of his five minutes. */
const visit = 180;
/** Hits of a hero in a second: what `balance` counts on at these levels. */
const tempo = 0.9;

export const damageOf = (context: Context, captainId: number, seconds: number): number => {
  const { heroes = {} } = captainsOf(context.world).byId(captainId) ?? {};
  const attack = Object.values(heroes).reduce((sum, { attrs }) => sum + (attrs[EAttrType.attack] ?? 0), 0);
  return Math.round(attack * tempo * seconds);
};

function fightAlone(context: Context, team: Team, until: number) {
  const { tower, members } = team;
  const visits = [];
  for (let day = dayOf(tower.seen); day <= dayOf(until); day++)
    for (const id of members) {
      const at = midnightOf(day) + (9 + 13 * chance(id, day, 5)) * hourLength;
      const isDue = at > tower.seen && at <= until && tower.fought[id] !== day;
      if (isDue && captainsOf(context.world).byId(id)) visits.push({ at, id });
    }
  tower.seen = Math.max(tower.seen, until);
  for (const { id } of visits.sort((one, other) => one.at - other.at)) visitTower(context, team, id);
}

/** A captain fights for his time, on the next floors too if he comes so far. */
export function visitTower(context: Context, team: Team, id: number) {
  let left = damageOf(context, id, visit);
  while (left > 0 && team.tower.less !== 0) left -= strike(context, team, id, left) || left;
}

// ---- blows

export const leftOf = (world: World, { less, floor }: Tower): number => (less < 0 ? lifeOf(world, floor) : less);

/** Returns what it did. */
function strike(context: Context, team: Team, id: number, damage: number): number {
  const taken = Math.min(leftOf(context.world, team.tower), damage);
  hurt(context.world, team, id, taken);
  if (!team.tower.less) conquer(context, team);
  return taken;
}

export function hurt(world: World, { tower }: Team, id: number, taken: number) {
  tower.less = leftOf(world, tower) - taken;
  tower.hurt[id] = (tower.hurt[id] ?? 0) + taken;
}

/** The floor is theirs. Whoever has hurt its boss gets his share; those who are away, by mail. */
export function conquer(context: Context, team: Team, present: readonly number[] = []) {
  const { world } = context;
  const { tower } = team;
  const attachment = writeGoods(spoilsOf(context, team));
  for (const id of Object.keys(tower.hurt).map(Number)) {
    const player = present.includes(id) ? null : world.player(id);
    if (player) sendLetter(context.for(player), { refId: 45, title: [tower.floor], attachment });
  }
  tower.highest = Math.max(tower.highest, tower.floor);
  if (!floorOf(world, tower.floor + 1)) return; // nobody waits above him
  Object.assign(tower, { floor: tower.floor + 1, less: -1, hurt: {} });
}

/** What the floor brings on which they are. */
export function spoilsOf({ world }: Context, team: Team) {
  const more = hasLearned(world, team, TeamSkill.Harvest) ? 1.2 : 1;
  const goods = readGoods(floorOf(world, team.tower.floor)?.passReward ?? '');
  return goods.map(({ refId, count }) => ({ refId, count: Math.round(count * more) }));
}
