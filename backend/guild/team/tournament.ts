import type { TeamStageRef } from '#guild/team/teamRefs';
import type { net } from '#protocol';
import { teamStages } from '../../../content/balance/team';
import type { Context } from '../../Context';
import { dayLength, mondayOf, weekOf } from '../../calendar';
import { chance } from '../../captains/chance';
import { describeAnybody } from '../../captains/describe';
import { sendLetter } from '../../social/letters';
import type { World } from '../../World';
import { describeTeam, powerOf } from './describe';
import { isCaptain, playersIn, type Team, teamById, teamsOf } from './teams';

/** Teams that meet in one fight, as they were called then. Whoever meets nobody goes on. */
export interface Group {
  teams: net.CmdTeamBase[];
  /** 0 until it is over. */
  winner: number;
  /** Whom players have seen fall, the first one first. */
  fallen?: number[];
}

export interface Tournament {
  week: number;
  /** Who takes part. */
  registered: number[];
  /** The groups of each round that has been drawn. */
  rounds: Group[][];
  /** How many rounds are over. */
  settled: number;
  /** The last four as they were then, the best first. */
  best: net.CmdTeamVO[];
  /** Players who have had their prize: whoever joins another team afterwards gets none of theirs. */
  prized: number[];
}

export enum Phase {
  None,
  Registration,
  Battle,
  Display,
}

const second = 1000;
const minute = 60 * second;
const [registration, ...stages] = teamStages;
/** Their last one ends with the fight. */
const length = 15 * minute;
const groupSize = 4;
/** Clients ask as soon as their own clock says so. */
const haste = 1 * second;

const kept = (world: World): Tournament =>
  world.part('tournament', { week: 0, registered: [], rounds: [], settled: 0, best: [], prized: [] } as Tournament);

/** When the door of a round opens, its fight begins, and the round is over. */
export function timesOf(week: number, round: number) {
  const opens = mondayOf(week) + 3 * dayLength + stages[round].starts * minute;
  return { opens, begins: opens + stages[round].readyTime * second, ends: opens + length };
}

const stageRow = ({ tables }: World, round: number): TeamStageRef | undefined =>
  tables.TeamStageRef?.find(({ subId }) => subId === stages[round].subId);

/** Where the week is. `round` counts from 0. */
export function phaseOf(context: Context): { phase: Phase; round: number } {
  const { week, registered } = tournamentOf(context);
  const time = context.now() + haste;
  if (time < timesOf(week, 0).opens) return { phase: Phase.Registration, round: 0 };
  if (!registered.length) return { phase: Phase.None, round: 0 };
  const round = stages.findIndex((_, index) => time < timesOf(week, index).ends);
  return round < 0 ? { phase: Phase.Display, round: stages.length } : { phase: Phase.Battle, round };
}

/** This week's tournament as it is now: rounds that are over have their winners, and the next one is drawn. */
export function tournamentOf(context: Context): Tournament {
  const { world } = context;
  const own = kept(world);
  const now = context.now() + haste;
  const week = weekOf(now);
  if (own.week !== week) {
    if (own.week) {
      enlist(world, own, timesOf(own.week, 0).opens); // nobody may have looked since the first ones came
      play(context, own, Number.POSITIVE_INFINITY);
    }
    Object.assign(own, { week, registered: [], rounds: [], settled: 0, best: [], prized: [] });
  }
  enlist(world, own, now);
  play(context, own, now);
  return own;
}

/**
 * Captains register their teams in the first days of the week, whoever has a player in his in any case: only the leader can.
 * Some weeks nearly all come, in others the strongest have nobody to meet in the first round.
 */
export function enlist(world: World, own: Tournament, now: number) {
  if (own.rounds.length) return;
  const zeal = 0.5 + 0.5 * chance(own.week);
  const due = teamsOf(world).filter(
    team =>
      isCaptain(team.leaderId) &&
      (playersIn(world, team).length > 0 || chance(team.id, own.week, 1) < zeal) &&
      !own.registered.includes(team.id) &&
      now >= mondayOf(own.week) + 2 * dayLength * chance(team.id, own.week),
  );
  own.registered.push(...due.map(({ id }) => id));
}

/** From the strongest on. */
export const inOrder = (world: World, ids: readonly number[]): number[] =>
  ids
    .flatMap(id => teamById(world, id) ?? [])
    .map(team => ({ id: team.id, power: powerOf(world, team) }))
    .sort((one, other) => other.power - one.power)
    .map(({ id }) => id);

function play(context: Context, own: Tournament, now: number) {
  while (own.settled < stages.length && own.registered.length) {
    const round = own.settled;
    if (now < timesOf(own.week, round).opens) return;
    own.rounds[round] ??= draw(
      context.world,
      round,
      round ? own.rounds[round - 1].map(({ winner }) => winner) : own.registered,
    );
    if (now < timesOf(own.week, round).ends) return;
    for (const group of own.rounds[round]) settle(context, own, round, group);
    own.settled++;
  }
}

function baseOf(world: World, id: number): net.CmdTeamBase {
  const { name, leaderId } = teamById(world, id)!;
  return { id, name, serverId: describeAnybody(world, leaderId)?.serverId ?? 1 };
}

/** The strongest meet as late as can be. A team that is no more has left its place free. */
function draw(world: World, round: number, ids: readonly number[]): Group[] {
  const most = stages[round].joinNum;
  const entrants = inOrder(world, ids).slice(0, most);
  const groups = Array.from({ length: most / groupSize }, (): Group => ({ teams: [], winner: 0 }));
  entrants.forEach((id, index) => {
    const [row, place] = [Math.floor(index / groups.length), index % groups.length];
    groups[row % 2 ? groups.length - 1 - place : place].teams.push(baseOf(world, id));
  });
  const drawn = groups.filter(({ teams }) => teams.length);
  for (const group of drawn) if (group.teams.length === 1) group.winner = group.teams[0].id;
  return drawn;
}

/**
 * Where nobody has seen the fight, strength and luck decide; where its end was not seen, among those who still stood.
 * Everybody gets what he has come to.
 */
function settle(context: Context, own: Tournament, round: number, group: Group) {
  const { world } = context;
  const luck = (id: number) => 0.6 + 0.8 * chance(id, own.week, round);
  const weight = (id: number) => {
    const team = teamById(world, id);
    return team ? powerOf(world, team) * luck(id) : -1;
  };
  const { fallen = [] } = group;
  const lasted = (id: number) => {
    if (!teamById(world, id)) return -1;
    return fallen.includes(id) ? fallen.indexOf(id) : fallen.length;
  };
  const order = group.teams
    .map(({ id }) => ({ id, lasted: lasted(id), weight: weight(id) }))
    .sort((one, other) => other.lasted - one.lasted || other.weight - one.weight);
  group.winner ||= order[0].id;
  const isFinal = round === stages.length - 1;
  const ranked = [group.winner, ...order.map(({ id }) => id).filter(id => id !== group.winner)];
  const row = stageRow(world, round);
  for (const id of ranked) {
    const team = teamById(world, id);
    if (!team || !row) continue;
    if (id !== group.winner) award(context, own, team, row.loseReward, `${row.joinNum}强`);
    else if (isFinal) award(context, own, team, row.winReward, '冠军');
  }
  if (isFinal) own.best = ranked.flatMap(id => describeBest(context, id));
}

function award(context: Context, { prized }: Tournament, team: Team, attachment: string, place: string) {
  for (const player of playersIn(context.world, team)) {
    if (prized.includes(player.id)) continue;
    prized.push(player.id);
    sendLetter(context.for(player), { refId: 44, text: [team.name, place], attachment });
  }
}

/** As it was on that evening, whatever becomes of it. */
function describeBest(context: Context, id: number): net.CmdTeamVO[] {
  const team = teamById(context.world, id);
  return team ? [describeTeam(context, team)] : [];
}

export const registrationId = registration.subId;
export const idOfRound = (round: number): string => stages[round].subId;

export const groupOf = ({ rounds }: Tournament, round: number, teamId: number): Group | undefined =>
  rounds[round]?.find(({ teams }) => teams.some(({ id }) => id === teamId));
