import type { net } from '#protocol';
import { arenaScore, power as powerAt, topLevel } from '../../content/balance/balance';
import { dayLength, dayOf, midnightOf } from '../calendar';
import type { Captain } from '../captains/captains';
import { chance } from '../captains/chance';
import type { World } from '../World';

/** A day of the calendar that was a Sunday. */
const firstSunday = 3;
const minute = 60_000;

export interface Season extends net.CmdArenaStatue {
  number: number;
}

const configOf = ({ tables }: World) => tables.ArenaConfigRef?.[0];

/** The season of a moment, with the times of its phases. */
export function seasonOf(world: World, now = world.now()): Season {
  const { days = 7 } = configOf(world) ?? {};
  return seasonNumbered(world, Math.floor((dayOf(now) - firstSunday) / days));
}

export function seasonNumbered(world: World, number: number): Season {
  const { days = 7, endRank = 0, initBattle = 0, startBattle = 0, endBattle = 0 } = configOf(world) ?? {};
  const startRankTime = midnightOf(firstSunday + number * days);
  const at = (minutes: number) => startRankTime + minutes * minute;
  return {
    number,
    startRankTime,
    endRankTime: at(endRank),
    initBattleTime: at(initBattle),
    startBattleTime: at(startBattle),
    endBattleTime: at(endBattle),
  };
}

export const victory = 40;
export const defeat = -30;

/** So many matches a day. */
const matches = 6;

/**
 * A captain's score: that of somebody as strong as he is, and what he has won and lost since the season began. Nothing
 * more is won after its last day.
 */
export function scoreOf({ id, power }: Captain, world: World, season = seasonOf(world)): number {
  const { number, startRankTime, endRankTime } = season;
  let level = 30;
  while (level < topLevel && powerAt(level + 1) <= power) level++;
  const start = arenaScore(level);
  if (start <= 0) return 0;
  const played = Math.floor((matches * (Math.min(world.now(), endRankTime) - startRankTime)) / dayLength);
  let score = start;
  for (let match = 0; match < played; match++) score += chance(id, number, match) < 0.45 ? victory : defeat;
  return Math.max(1, score);
}
