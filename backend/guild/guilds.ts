import { EAttrType } from '#frame/enums/EAttrType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { captainsOf } from '../captains/captains';
import type { Player } from '../Player';
import { profile } from '../player/player';
import type { World } from '../World';

const { PRESIDENT, VICE_PRESIDENT } = net.CmdMemberType;
const { GUILD_LOG_TYPE_JOIN, GUILD_LOG_TYPE_LEAVE, GUILD_LOG_TYPE_KICK, GUILD_LOG_TYPE_LEVEL_UP } = net.CmdGuildLogType;

export interface Guild {
  id: number;
  serverId: number;
  name: string;
  declaration: string;
  bulletin: string;
  autoApply: boolean;
  badgeRefId: number;
  baseMapRefId: number;
  exp: number;
  /** Of one day, as `dayOf` counts it. */
  daily: { day: number; exp: number };
  applicants: number[];
  /** The latest last. */
  logs: net.CmdGuildLog[];
  works: net.CmdGuildConstructLog[];
  lastRecruitTime: number;
  foundedAt: number;
  /** Up to when the captains in it have done their part. */
  tendedAt: number;
  /** Captains who have asked to join, and who has lent one of them the lead. */
  comers: number;
  lentBy: number;
}

export interface Membership {
  guildId: number;
  type: net.CmdMemberType;
  contribution: number;
  joinedAt: number;
}

/** Everybody has one place here, so nobody is in two guilds. Captains whom the back end plays have theirs, too. */
const data = (world: World) =>
  world.part('guilds', {
    count: 0,
    guilds: {} as Record<number, Guild>,
    members: {} as Record<number, Membership>,
    /** When somebody left his last one, or had to. */
    left: {} as Record<number, number>,
    /** Servers on which the captains have theirs. */
    settled: [] as number[],
  });

const mostLogs = 40;

// ---- who is where

export const guildById = (world: World, id: number): Guild | undefined => data(world).guilds[id];
export const membershipOf = (world: World, id: number): Membership | undefined => data(world).members[id];
export const guildOf = (world: World, id: number): Guild | undefined =>
  guildById(world, membershipOf(world, id)?.guildId ?? 0);
export const guildsOn = (world: World, serverId: number): Guild[] =>
  Object.values(data(world).guilds).filter(guild => guild.serverId === serverId);
export const leftAt = (world: World, id: number): number => data(world).left[id] ?? 0;

export const membersOf = (world: World, { id }: Guild): number[] =>
  Object.entries(data(world).members)
    .filter(([, { guildId }]) => guildId === id)
    .map(([member]) => Number(member));

/** Those who play now, also who has just lost his line: he hears of all when he is back. */
export const playersOf = (world: World, guild: Guild): Player[] =>
  world.everybody().filter(({ id, session }) => session && membershipOf(world, id)?.guildId === guild.id);

export const countOfType = (world: World, guild: Guild, type: net.CmdMemberType): number =>
  membersOf(world, guild).filter(id => membershipOf(world, id)!.type === type).length;

export const presidentOf = (world: World, guild: Guild): number =>
  membersOf(world, guild).find(id => membershipOf(world, id)!.type === PRESIDENT) ?? 0;

export const isAdmin = (world: World, id: number): boolean =>
  (membershipOf(world, id)?.type ?? Number.POSITIVE_INFINITY) <= VICE_PRESIDENT;

/** Whether the captains of a server have their guilds already; from now on they do. */
export function settles(world: World, serverId: number): boolean {
  const { settled } = data(world);
  if (settled.includes(serverId)) return false;
  settled.push(serverId);
  return true;
}

// ---- levels

export const levelOf = ({ tables }: World, { exp }: Guild): number =>
  tables.GuildLevelRef?.findLast(({ guildExp }) => guildExp <= exp)?.refId ?? 1;

export const levelRowOf = (world: World, guild: Guild) => world.row('GuildLevelRef', levelOf(world, guild))!;

export const hasRoom = (world: World, guild: Guild): boolean =>
  membersOf(world, guild).length < levelRowOf(world, guild).memberLimit;

export const dailyExp = (guild: Guild, now: number): number => (guild.daily.day === dayOf(now) ? guild.daily.exp : 0);

/** A day brings no more than its limit. */
export function gainExp(world: World, guild: Guild, amount: number, time = world.now()) {
  const before = levelOf(world, guild);
  const today = dailyExp(guild, time);
  const gain = Math.min(amount, levelRowOf(world, guild).dailyGuildExpLimit - today);
  if (gain <= 0) return;
  guild.exp += gain;
  guild.daily = { day: dayOf(time), exp: today + gain };
  for (let level = before + 1; level <= levelOf(world, guild); level++)
    log(guild, { type: GUILD_LOG_TYPE_LEVEL_UP, time, nickName: '', newLevel: level });
}

export function keep<T>(list: T[], item: T) {
  list.push(item);
  if (list.length > mostLogs) list.shift();
}

const log = (guild: Guild, entry: net.CmdGuildLog) => keep(guild.logs, entry);

// ---- coming and going

export type NewGuild = Pick<Guild, 'serverId' | 'name' | 'declaration' | 'autoApply' | 'badgeRefId' | 'baseMapRefId'>;

export function foundGuild(world: World, wishes: NewGuild): Guild {
  const kept = data(world);
  const id = ++kept.count;
  kept.guilds[id] = {
    ...wishes,
    id,
    bulletin: '',
    exp: 0,
    daily: { day: 0, exp: 0 },
    applicants: [],
    logs: [],
    works: [],
    lastRecruitTime: 0,
    foundedAt: world.now(),
    tendedAt: world.now(),
    comers: 0,
    lentBy: 0,
  };
  return kept.guilds[id];
}

/** He waits before no other door any more. */
export function enroll(world: World, guild: Guild, id: number, type: net.CmdMemberType, nickName = '') {
  data(world).members[id] = { guildId: guild.id, type, contribution: 0, joinedAt: world.now() };
  for (const each of Object.values(data(world).guilds)) withdraw(each, id);
  if (nickName) log(guild, { type: GUILD_LOG_TYPE_JOIN, time: world.now(), nickName, newLevel: 0 });
}

export function withdraw(guild: Guild, id: number): boolean {
  const place = guild.applicants.indexOf(id);
  if (place >= 0) guild.applicants.splice(place, 1);
  return place >= 0;
}

/** A guild without members is no more. */
export function strikeOut(world: World, guild: Guild, id: number, nickName: string, isExpelled = false) {
  const { members, guilds, left } = data(world);
  delete members[id];
  left[id] = world.now();
  const type = isExpelled ? GUILD_LOG_TYPE_KICK : GUILD_LOG_TYPE_LEAVE;
  log(guild, { type, time: world.now(), nickName, newLevel: 0 });
  if (!membersOf(world, guild).length) delete guilds[guild.id];
}

// ---- as clients know them

/** What all guilds of a server are worth, the strongest first. */
export function rankedGuilds(world: World, serverId: number): { guild: Guild; power: number }[] {
  return guildsOn(world, serverId)
    .map(guild => ({ guild, power: powerOf(world, guild) }))
    .sort((one, other) => other.power - one.power || one.guild.id - other.guild.id);
}

const powerOf = (world: World, guild: Guild): number =>
  membersOf(world, guild).reduce((sum, id) => {
    const player = world.player(id);
    return sum + (player ? profile(player).attrs[EAttrType.power] : (captainsOf(world).byId(id)?.power ?? 0));
  }, 0);

export function describeBase(world: World, guild: Guild, rank: number, power: number): net.CmdGuildBaseVO {
  const { id: guildId, name, declaration, autoApply, badgeRefId, baseMapRefId, serverId } = guild;
  return {
    ...{ guildId, name, declaration, autoApply, badgeRefId, baseMapRefId, serverId, rank, power },
    level: levelOf(world, guild),
    memberCount: membersOf(world, guild).length,
  };
}

/** Tells all members who play now, and not the one whose request it was if he knows it from the reply. */
export function tellMembers(context: Context, guild: Guild, guildOptInfo: net.CmdGuildOptionalInfo, except?: Player) {
  for (const player of playersOf(context.world, guild))
    if (player !== except) context.for(player).push(CmdCode.GuildChangeBaseInfoBc, { guildOptInfo });
}
