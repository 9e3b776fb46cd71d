import type { net } from '#protocol';
import type { Context } from './Context';
import { type Captain, captainsOf } from './captains/captains';
import { describeCaptain, describePlayer, rankRow } from './captains/describe';
import { profile } from './features/player';
import type { Player } from './Player';
import type { World } from './World';

/** What a list is sorted by. Whoever has a score of 0 is not in it. */
export interface Ranking {
  ofPlayer(player: Player, world: World): number;
  ofCaptain(captain: Captain, world: World): number;
}

const rankings = new Map<number, Ranking>();

/** A feature brings the list of its own scores: `ranksBy(net.CmdRankType.rank_tower, { ... })`. */
export const ranksBy = (type: net.CmdRankType, ranking: Ranking) => void rankings.set(type, ranking);

/** The highest score first; of equal ones the stronger crew. Of one server, or of all. */
export function listRanks(world: World, type: net.CmdRankType, serverId?: number): net.CmdRankDataVO[] {
  const ranking = rankings.get(type);
  if (!ranking) return [];
  const isHere = (id: number) => serverId === undefined || id === serverId;
  const players = world.everybody().filter(player => profile(player).nickname && isHere(profile(player).serverId));
  const captains = captainsOf(world).all.filter(captain => isHere(captain.serverId));
  return [
    ...players.map(player => rankRow(describePlayer(player), ranking.ofPlayer(player, world))),
    ...captains.map(captain => rankRow(describeCaptain(captain), ranking.ofCaptain(captain, world))),
  ]
    .filter(({ playerScore }) => playerScore > 0)
    .sort((one, other) => other.playerScore - one.playerScore || other.power - one.power);
}

/** From 1; 0 for somebody who is not in the list. */
export function placeOf({ world, player }: Context, type: net.CmdRankType): number {
  const { serverId } = profile(player);
  return listRanks(world, type, serverId).findIndex(({ playerId }) => playerId === player.id) + 1;
}
