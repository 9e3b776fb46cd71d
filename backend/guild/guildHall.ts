import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { describePlayer } from '../captains/describe';
import { heroesOf } from '../combat/fighters';
import { leaveFight } from '../combat/fights';
import type { Crew } from '../combat/shared/Crew';
import type { Point } from '../combat/shared/Point';
import { SharedFight } from '../combat/shared/SharedFight';
import { Feature } from '../Feature';
import { ownGuild, rulesOf } from './guild';
import { type Guild, membersOf } from './guilds';

/** The hall of each guild: whoever is here walks about among the others. */
export const guildHallFeature = new Feature('guildHall');

const halls = guildHallFeature.memory(() => new Map<number, SharedFight>());

/** So many captains, each with the best of his crew. */
const mostGuests = 10;
const second = 1000;
/** How long one stays where he is. */
const stay = 15 * second;
const tile = 64;
const at = (x: number, y: number): Point => ({ x: x * tile, y: y * tile });
/** Where one can stand without standing before somebody: the square, the market, the way to the pier. */
export const places = [
  ...[at(12.6, 16.4), at(19.4, 16.2), at(9.4, 18.8), at(22.6, 18.6), at(12.8, 19.8), at(19.2, 20)],
  ...[at(10.2, 24.2), at(22.8, 24.2), at(16, 27.4), at(18.2, 30.4), at(15.8, 32.6), at(16.6, 35)],
];
/** Players begin side by side. */
const landingOf = ({ id }: Crew) => at(16 + 0.7 * ((id % 5) - 2), 22.4);

function open(context: Context, guild: Guild): SharedFight {
  const { world } = context;
  const here = membersOf(world, guild)
    .flatMap(id => captainsOf(world).byId(id) ?? [])
    .sort((one, other) => Number(other.isOnline) - Number(one.isOnline) || other.offlineTime - one.offlineTime)
    .slice(0, mostGuests);
  const order = new Map(here.map(({ id }, index) => [id, index]));
  /** They change places one after the other, and no two are at one. */
  const placeOf = ({ id }: Crew) =>
    places[(order.get(id)! + 5 * Math.floor((world.now() + second * 4 * chance(id)) / stay)) % places.length];
  const hall: SharedFight = new SharedFight(context, {
    insId: rulesOf(world).insId,
    isPeaceful: true,
    campOf: () => guild.id,
    heroesOfGuest: 1,
    aimOf: placeOf,
    startOf: crew => (crew.player ? landingOf(crew) : placeOf(crew)),
    // Everybody comes alone, so that one sees who is who.
    heroesOf: (each, point, camp) =>
      heroesOf(each, hall.level.sceneId, { ids: describePlayer(each.player).generals.slice(0, 1), at: point, camp }),
  });
  hall.invite(context, here, 3 * second);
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
