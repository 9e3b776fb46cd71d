import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { Feature } from '../Feature';
import { leaveFight } from '../fights';
import { type Guild, membersOf } from '../guilds';
import type { Crew, Point } from '../shared/Crew';
import { SharedFight } from '../shared/SharedFight';
import { ownGuild, rulesOf } from './guild';

/** The hall of each guild: whoever is here walks about among the others. */
export const guildHallFeature = new Feature('guildHall');

const halls = guildHallFeature.memory(() => new Map<number, SharedFight>());

/** So many captains, each with the best of his crew. */
const mostGuests = 10;
const second = 1000;
/** How long one stays where he is. */
const stay = 15 * second;
/** The square before the great house, its market and the way to the pier; pixels of the map. */
const places: readonly Point[] = [
  [16, 16],
  [13, 17],
  [19, 17],
  [12, 20],
  [20, 20],
  [10, 22.6],
  [22, 22.6],
  [14, 24],
  [18, 24],
  [15, 28],
  [17, 31],
].map(([x, y]) => ({ x: x * 64, y: y * 64 }));

function open(context: Context, guild: Guild): SharedFight {
  const { world } = context;
  const hall = new SharedFight(context, {
    insId: rulesOf(world).insId,
    campOf: () => guild.id,
    heroesOfGuest: 1,
    aimOf: ({ id }) => places[Math.floor(chance(id, Math.floor(world.now() / stay + chance(id))) * places.length)],
    startOf: ({ id, player }: Crew) => (player ? { x: 16 * 64, y: 22.4 * 64 } : places[id % places.length]),
  });
  const here = membersOf(world, guild)
    .flatMap(id => captainsOf(world).byId(id) ?? [])
    .sort((one, other) => Number(other.isOnline) - Number(one.isOnline) || other.offlineTime - one.offlineTime);
  hall.invite(context, here.slice(0, mostGuests), 3 * second);
  return hall;
}

guildHallFeature.handle(CmdCode.GuildEnterScene, (_, _request, context) => {
  const { guild } = ownGuild(context);
  const known = halls(context.world);
  // With nobody in it, others come next time.
  const hall = known.get(guild.id)?.players.length ? known.get(guild.id)! : open(context, guild);
  known.set(guild.id, hall);
  return { data: hall.join(context) };
});

/** Also whoever is not inside any more may leave: his client waits for it. */
guildHallFeature.handle(CmdCode.GuildLeaveScene, (_, _request, context) => {
  if (isInHall(context)) leaveFight(context);
});

const isInHall = ({ world, player }: Context): boolean =>
  [...halls(world).values()].some(({ crews }) => crews.get(player.id)?.isInside);

/** He does not belong to the guild any more. */
export function putOut(context: Context) {
  if (isInHall(context)) leaveFight(context);
}
