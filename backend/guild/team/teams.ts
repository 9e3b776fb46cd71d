import { dayOf } from '../../calendar';
import { type Captain, captainsOf } from '../../captains/captains';
import { chance } from '../../captains/chance';
import type { Player } from '../../Player';
import type { World } from '../../World';
import { teamNames } from './names';

/** A few captains of whatever servers, players or not, who sail together. */
export interface Team {
  id: number;
  name: string;
  avatarRefId: number;
  /** Whoever asks is in at once. */
  autoJoin: boolean;
  leaderId: number;
  members: number[];
  lv: number;
  /** Within the level. */
  exp: number;
  /** Who would like to join. */
  applicants: number[];
  /** Until when their horn can be heard. */
  hornUntil: number;
  /** On which day it was blown last, and how often. */
  horns: { day: number; count: number };
  tower: Tower;
}

/** How far they have come this week. */
export interface Tower {
  week: number;
  floor: number;
  /** What is left of who waits there; -1 for all. */
  less: number;
  /** The highest floor that they have taken. */
  highest: number;
  /** Who has hurt him, and how much. */
  hurt: Record<number, number>;
  /** Until when the captains' own fights are counted. */
  seen: number;
  /** Captains who have fought beside a player on that day. They don't come again. */
  fought: Record<number, number>;
  last: { week: number; floor: number; highest: number };
}

const firstId = 600_001;

const kept = (world: World) => world.part('teams', { count: 0, teams: [] as Team[], grownOn: 0 });

/** All teams there are. The first time, captains find each other. */
export function teamsOf(world: World): Team[] {
  const own = kept(world);
  const today = dayOf(world.now());
  if (!own.count) {
    foundFirst(world);
    own.grownOn = today;
  }
  const days = Math.min(60, today - own.grownOn);
  if (days > 0) for (const team of own.teams) gainExp(world, team, days * givenBy(team));
  own.grownOn = Math.max(own.grownOn, today);
  return own.teams;
}

/** What the captains in a team donate a day. */
const givenBy = ({ members, id }: Team): number =>
  members.reduce((sum, member) => sum + (isCaptain(member) ? Math.round(25 + 40 * chance(member, id)) : 0), 0);

export const isCaptain = (id: number): boolean => id < 1_000_000 || id >= 10_000_000;

export const teamById = (world: World, id: number): Team | undefined => teamsOf(world).find(team => team.id === id);
export const teamOf = (world: World, memberId: number): Team | undefined =>
  teamsOf(world).find(({ members }) => members.includes(memberId));

export const playersIn = (world: World, { members }: Team): Player[] => members.flatMap(id => world.player(id) ?? []);

// ---- founding

export function foundTeam(world: World, fields: Pick<Team, 'name' | 'avatarRefId' | 'leaderId'>): Team {
  const own = kept(world);
  const team: Team = {
    ...fields,
    id: firstId + own.count++,
    autoJoin: true,
    members: [fields.leaderId],
    lv: 1,
    exp: 0,
    applicants: [],
    hornUntil: 0,
    horns: { day: 0, count: 0 },
    tower: {
      week: 0,
      floor: 1,
      less: -1,
      highest: 0,
      hurt: {},
      seen: world.now(),
      fought: {},
      last: { week: 0, floor: 0, highest: 0 },
    },
  };
  own.teams.push(team);
  return team;
}

export function endTeam(world: World, team: Team) {
  const own = kept(world);
  own.teams = own.teams.filter(({ id }) => id !== team.id);
}

/**
 * Who is about as strong as one finds each other. Of every four captains one still looks for friends, and half of the teams
 * have a place left.
 */
function foundFirst(world: World) {
  const strength = ({ id, power }: Captain) => power * (0.7 + 0.6 * chance(id, firstId));
  const captains = [...captainsOf(world).all]
    .sort((one, other) => strength(other) - strength(one))
    .filter((_, index) => index % 4);
  const icons = world.tables.TeamIconRef?.length ?? 1;
  teamNames.forEach((name, index) => {
    const crew = captains.splice(0, 3 + Math.floor(2 * chance(index, firstId, 1)));
    const [leader] = [...crew].sort((one, other) => other.power - one.power);
    const team = foundTeam(world, { name, avatarRefId: 1 + (index % icons), leaderId: leader.id });
    team.members = crew.map(({ id }) => id);
    team.lv = 1 + Math.floor(5 * chance(index, firstId, 2) ** 2);
    team.autoJoin = chance(index, firstId, 3) < 0.7;
    team.tower.seen = 0;
  });
}

// ---- growing

export const levelOf = (world: World, { lv }: Pick<Team, 'lv'>) => world.tables.TeamLvRef?.find(row => row.lv === lv);

export const hasRoom = (world: World, team: Team): boolean =>
  team.members.length < (levelOf(world, team)?.teamNum ?? 0);

export function gainExp(world: World, team: Team, exp: number) {
  team.exp += exp;
  for (;;) {
    const need = levelOf(world, team)?.exp ?? 0;
    const isLast = !levelOf(world, { lv: team.lv + 1 });
    if (isLast || team.exp < need) {
      if (isLast) team.exp = 0;
      return;
    }
    team.exp -= need;
    team.lv++;
  }
}

/** What the team has learned, by the numbers of `TeamSkillRef`. */
export const hasLearned = (world: World, { lv }: Pick<Team, 'lv'>, skill: number): boolean =>
  !!world.tables.TeamLvRef?.some(row => row.lv <= lv && row.skillList.split('#').includes(String(skill)));
