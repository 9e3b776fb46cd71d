import type { net } from '#protocol';
import type { Context } from '../Context';
import { dayLength, dayOf } from '../calendar';
import { type Captain, captainsOf } from '../captains/captains';
import { berthOf, minutesOf } from '../captains/companions';
import { describeCaptain, describePlayer, rankRow } from '../captains/describe';
import type { Player } from '../Player';
import { profile } from '../player/player';
import type { World } from '../World';
import { sendLetter } from './letters';

/** What a list is sorted by. Whoever has a score of 0 is not in it. */
export interface Ranking {
  ofPlayer(player: Player, world: World): number;
  ofCaptain(captain: Captain, world: World): number;
}

const rankings = new Map<number, Ranking>();

/** A feature brings the list of its own scores: `ranksBy(net.CmdRankType.rank_tower, { ... })`. */
export const ranksBy = (type: net.CmdRankType, ranking: Ranking) => void rankings.set(type, ranking);

/** Somebody whose file cannot be understood stands in no list, and keeps nobody else out of it. */
function rowsOf(world: World, players: readonly Player[], ofPlayer: Ranking['ofPlayer']): net.CmdRankDataVO[] {
  const rows: net.CmdRankDataVO[] = [];
  for (const player of players)
    world.attempt(() => rows.push(rankRow(describePlayer(player), ofPlayer(player, world))));
  return rows;
}

/** The highest score first; of equal ones the stronger crew. Of one server, or of all. */
export function listRanks(world: World, type: net.CmdRankType, serverId?: number): net.CmdRankDataVO[] {
  const ranking = rankings.get(type);
  if (!ranking) return [];
  const isHere = (id: number) => serverId === undefined || id === serverId;
  const players = world.everybody().filter(player => profile(player).nickname && isHere(profile(player).serverId));
  const captains = captainsOf(world).all.filter(captain => isHere(captain.serverId));
  return [
    ...rowsOf(world, players, ranking.ofPlayer),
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

const pageLength = 20;

/** One page, from 1, and the player's own place in the whole list. */
export function pageOf(player: Player, rows: readonly net.CmdRankDataVO[], page: number) {
  const place = rows.findIndex(({ playerId }) => playerId === player.id);
  const first = pageLength * (Math.max(1, page) - 1);
  return {
    myRank: { myRank: place + 1, myScore: rows[place]?.playerScore ?? 0 },
    totalSize: rows.length,
    rankInfos: rows.slice(first, first + pageLength),
  };
}

/** What an activity is about: what players have done in it, and what a captain has by then. */
export interface Race {
  ofPlayer(player: Player, world: World): number;
  /** He plays for so many minutes a day; the activity has been on for so many days, which need not be whole. */
  ofCaptain(captain: Captain, habit: { minutes: number; days: number }): number;
}

/**
 * The ranks of an activity that runs by each captain's own calendar: those who set sail on the same day on the same
 * server, fifty captains among them, or on one of several servers.
 */
export function listRace(
  { world, player }: Context,
  { startTime, endTime }: Pick<net.CmdDynamicActivityInfo, 'startTime' | 'endTime'>,
  { ofPlayer, ofCaptain }: Race,
  serverIds: readonly number[] = [profile(player).serverId],
): net.CmdRankDataVO[] {
  const { createTime } = profile(player);
  const at = Math.min(world.now(), endTime);
  const days = Math.max(0, at - startTime) / dayLength;
  const isPeer = (other: Player) =>
    serverIds.includes(profile(other).serverId) && dayOf(profile(other).createTime) === dayOf(createTime);
  const peers = world.everybody().filter(other => profile(other).nickname && isPeer(other));
  const captains = serverIds.flatMap(id => captainsOf(world).companions(id, createTime, at));
  return [
    ...rowsOf(world, peers, ofPlayer),
    ...captains.map(captain =>
      rankRow(
        describeCaptain(captain),
        Math.round(ofCaptain(captain, { minutes: minutesOf(berthOf(captain.id)!), days })),
      ),
    ),
  ]
    .filter(({ playerScore }) => playerScore > 0)
    .sort((one, other) => other.playerScore - one.playerScore || other.power - one.power);
}

const prizeLetter = 7;

/** An activity is over: what the player's place in its ranks is worth comes by mail. */
export function sendPrize(
  context: Context,
  { activityName }: net.CmdDynamicActivityInfo,
  ranks: readonly net.CmdRankDataVO[],
  rowOf: (place: number) => { reward: string } | undefined,
) {
  const place = ranks.findIndex(({ playerId }) => playerId === context.player.id) + 1;
  const prize = place > 0 ? rowOf(place) : undefined;
  if (prize) sendLetter(context, { refId: prizeLetter, text: [activityName, place], attachment: prize.reward });
}

/** For tables that write places as "4#10". */
export function isWithin(range: string, place: number): boolean {
  const [first, last] = range.split('#').map(Number);
  return first <= place && place <= last;
}
