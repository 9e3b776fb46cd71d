import { EAttrType } from '#frame/enums/EAttrType';
import { readAttributes } from '#hero/attr/attributes';
import type { net } from '#protocol';
import { tempo } from '../../content/balance/balance';
import { flagOf, guildChallenge } from '../../content/balance/guild';
import type { Context } from '../Context';
import { dayOf, midnightOf } from '../calendar';
import { type Captain, captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { isServerOpen, serverIds } from '../login/servers';
import type { World } from '../World';
import { type Guild, guildById, guildsOn, membersOf } from './guilds';

// The day's challenge as a record: what each guild has done to the beast, also while no player looks.

const minute = 60_000;
const { visits } = guildChallenge;
/** Captains leave the last of it to those who come late. */
const spared = 0.1;
const leastLevel = 40;
/** Nobody looks more often than that. */
const watch = 10_000;

const newSiege = () => ({
  day: 0,
  less: 0,
  isOver: false,
  /** Up to when captains have come by themselves. */
  tendedAt: 0,
  /** By guild, then by member. */
  damage: {} as Record<number, Record<number, number>>,
  /** Who has blown the horn. */
  buyers: [] as number[],
  /** How it ended the last time, by guild. */
  last: { day: 0, places: {} as Record<number, number> },
  /** The same of guilds that have stayed away since. */
  earlier: {} as Record<number, { day: number; place: number }>,
});
export type Siege = ReturnType<typeof newSiege>;

export const siegeOf = (world: World): Siege => world.part('siege', newSiege());

export const siegeRules = ({ tables }: World) => tables.GuildChallengeConfigRef![0];

/** When it begins and ends on a day, as `dayOf` counts it. */
export function hoursOf(world: World, day: number): { opens: number; closes: number } {
  const { startTime, endTime } = siegeRules(world);
  return { opens: midnightOf(day) + startTime * minute, closes: midnightOf(day) + endTime * minute };
}

export function lifeOf(world: World): number {
  const attrs = world.row('MonsterRef', siegeRules(world).bossMonster)?.attrs ?? '';
  return readAttributes(attrs).get(EAttrType.hp) ?? 1;
}

// ---- who takes part

/** Of servers on which nobody plays, so that there is a dozen. Their numbers are negative. */
const afar = [
  ['深蓝食堂', flagOf('blue', 'whale')],
  ['浪里白条', flagOf('teal', 'shark')],
  ['半夜起锚', flagOf('storm', 'anchor')],
  ['独角鲸下午茶', flagOf('purple', 'trident')],
  ['贝壳收藏家', flagOf('sunrise', 'turtle')],
] as const;

type Flag = Pick<Guild, 'name' | 'serverId' | 'badgeRefId' | 'baseMapRefId'>;

function guildNamed(world: World, id: number): Flag | undefined {
  if (id > 0) return guildById(world, id);
  const [name, flag] = afar[-id - 1];
  return { name, serverId: serversAfar(world)[0] ?? 0, ...flag };
}

const serversAfar = (world: World) => serverIds.filter(id => isServerOpen(id) && !guildsOn(world, id).length).reverse();

/** Captains who are strong enough, with their guilds. */
export function besiegers(world: World): { captain: Captain; guildId: number }[] {
  const captains = captainsOf(world);
  const known = serverIds
    .flatMap(id => guildsOn(world, id))
    .flatMap(guild => membersOf(world, guild).map(id => ({ captain: captains.byId(id), guildId: guild.id })));
  const [far] = serversAfar(world);
  const others = captains.all
    .filter(({ serverId }) => serverId === far)
    .map((captain, index) => ({ captain, guildId: -1 - (index % afar.length) }));
  return [...known, ...others].flatMap(({ captain, guildId }) =>
    captain && captain.level >= leastLevel ? [{ captain, guildId }] : [],
  );
}

// ---- what they do

export function strikeFor(siege: Siege, guildId: number, id: number, damage: number) {
  siege.damage[guildId] ??= {};
  siege.damage[guildId][id] = (siege.damage[guildId][id] ?? 0) + Math.round(damage);
}

const hasStruck = ({ damage }: Siege, guildId: number, id: number) => !!damage[guildId]?.[id];

/** Those of the captains who have come since it was looked at last. */
function tend(world: World, siege: Siege) {
  const { opens, closes } = hoursOf(world, siege.day);
  const until = Math.min(world.now(), closes);
  if (siege.isOver || until <= siege.tendedAt || (until < closes && until - siege.tendedAt < watch)) return;
  const least = spared * lifeOf(world);
  for (const { captain, guildId } of besiegers(world)) {
    const { id, level, heroes, generals } = captain;
    const at = opens + (closes - opens) * chance(id, siege.day, 21);
    const isDue = at > siege.tendedAt && at <= until && chance(id, siege.day, 22) < visits.share;
    if (!isDue || hasStruck(siege, guildId, id)) continue;
    const attack = generals.reduce((sum, hero) => sum + (heroes[hero].attrs[EAttrType.attack] ?? 0), 0);
    const damage = attack * tempo(level) * visits.seconds * (0.7 + 0.6 * chance(id, siege.day, 23));
    strikeFor(siege, guildId, id, damage);
    siege.less = Math.max(Math.min(siege.less, least), siege.less - Math.round(damage));
    if (chance(id, siege.day, 24) < visits.buyers) siege.buyers.push(id);
  }
  siege.tendedAt = until;
}

/** Today's, as it stands now. */
export function today(world: World): Siege {
  const siege = siegeOf(world);
  const day = dayOf(world.now());
  if (siege.day !== day) {
    if (siege.day) conclude(world, siege);
    const { opens } = hoursOf(world, day);
    Object.assign(siege, { day, less: lifeOf(world), isOver: false, tendedAt: opens, damage: {}, buyers: [] });
  }
  tend(world, siege);
  if (world.now() >= hoursOf(world, day).closes) conclude(world, siege);
  return siege;
}

/** It is over for the day. */
export function conclude(world: World, siege: Siege) {
  if (siege.isOver) return;
  tend(world, siege);
  siege.isOver = true;
  const { last, earlier } = siege;
  for (const [id, place] of Object.entries(last.places)) earlier[Number(id)] = { day: last.day, place };
  const places = guildRanks(world, siege).map(([id], index) => [id, index + 1]);
  siege.last = { day: siege.day, places: Object.fromEntries(places) };
}

/** How a guild's last day ended: its members may come back for their prize only days later. */
export const resultOf = ({ last, earlier }: Siege, guildId: number): { day: number; place: number } | undefined =>
  last.places[guildId] ? { day: last.day, place: last.places[guildId] } : earlier[guildId];

// ---- ranks

const bestFirst = (scores: [id: number, score: number][]) => scores.sort(([, one], [, other]) => other - one);

/** A guild that is no more has left its place to the others. */
export const guildRanks = (world: World, { damage }: Siege) =>
  bestFirst(
    Object.entries(damage)
      .filter(([id]) => guildNamed(world, Number(id)))
      .map(([id, members]) => [Number(id), Object.values(members).reduce((a, b) => a + b, 0)]),
  );

export const memberRanks = ({ damage }: Siege, guildId: number) =>
  bestFirst(Object.entries(damage[guildId] ?? {}).map(([id, score]) => [Number(id), score]));

export function describeGuilds({ world }: Context, siege: Siege): net.CmdCenterRankDataVO[] {
  return guildRanks(world, siege).flatMap(([id, playerScore]) => {
    const guild = guildNamed(world, id);
    if (!guild) return [];
    const { name, serverId, baseMapRefId, badgeRefId } = guild;
    return [{ name, playerScore, serverId, baseMapRefId, badgeRefId }];
  });
}
