import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ofChampion } from '../../content/balance/looks';
import type { Context } from '../Context';
import { type Captain, captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { describeCaptain, rankRow } from '../captains/describe';
import { heroesOf } from '../combat/fighters';
import { type Fight, fightOf, isGone, leaveFight, openFight } from '../combat/fights';
import type { Point } from '../combat/shared/Point';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { sendLooks } from '../player/looks';
import { profile } from '../player/player';
import { sendLetter } from '../social/letters';
import { listRanks, placeOf } from '../social/rankings';
import { arenaTeam, rewardOfPlace } from './arena';
import { type Season, seasonOf } from './arenaSeason';

/**
 * The last evening of the arena's season: the 32 best meet in one ring. Some crews fight there at a time; the next one
 * comes when one has fallen, and the others thin out meanwhile.
 */
export const arenaFinalsFeature = new Feature('arenaFinals');

const finalists = 32;
const { rank_arena } = net.CmdRankType;

const data = arenaFinalsFeature.data({ season: -1, place: 0 });

const second = 1000;
/** Crews in the ring beside the player's. */
export const crowd = 5;
/** One of those who wait falls somewhere else. */
const thinning = 5 * second;
/** What a hero walks in a second, and how near he comes to another; pixels. */
const [stride, reach] = [240, 100];
/** Where somebody stands within so many pixels, he goes so far to the side: a crew in one place would look like one hero. */
const [elbow, aside] = [40, 45];
const sides = [0, 1, -1, 2, -2, 3, -3, 4, -4, 5, -5];

const middle = { x: 768, y: 930 };
/** On the edge of the ring, the player below. */
export const gate = (number: number) => {
  const angle = Math.PI / 2 + (number * 2 * Math.PI) / (crowd + 1);
  return { x: Math.round(middle.x + 300 * Math.cos(angle)), y: Math.round(middle.y + 300 * Math.sin(angle)) };
};

// ---- who is in them

const finalistsOf = ({ world, player }: Context) =>
  listRanks(world, rank_arena, profile(player).serverId).slice(0, finalists);

/** The season's own order of the captains: strength, and the luck of the evening. */
function captainsInOrder(context: Context, { number }: Season): Captain[] {
  const captains = captainsOf(context.world);
  const weight = ({ id, power }: Captain) => power * (0.7 + 0.6 * chance(id, number, finalists));
  return finalistsOf(context)
    .flatMap(({ playerId }) => captains.byId(playerId) ?? [])
    .sort((one, other) => weight(other) - weight(one));
}

const placeIn = ({ player }: Context, { number }: Season) => (data(player).season === number ? data(player).place : 0);

arenaFinalsFeature.handle(CmdCode.ArenaFinalRank, (_player, _request, context) => {
  const season = seasonOf(context.world);
  const place = placeIn(context, season);
  const isOver = context.now() >= season.endBattleTime || place > 0;
  const scores = finalistsOf(context);
  const own = scores.find(({ playerId }) => playerId === context.player.id);
  const captains = isOver ? captainsInOrder(context, season) : [];
  const scoreOf = (id: number) => scores.find(({ playerId }) => playerId === id)?.playerScore ?? 0;
  const rankInfos = captains.map(captain => rankRow(describeCaptain(captain), scoreOf(captain.id)));
  if (place && own) rankInfos.splice(place - 1, 0, own);
  return {
    myRank: { myRank: place || -1, myScore: own?.playerScore ?? 0 },
    totalSize: rankInfos.length,
    rankInfos,
  };
});

// ---- the fight

/** Who still has somebody standing. */
class Ring {
  /** The heroes of each crew. */
  readonly crews = new Map<number, readonly number[]>();
  waiting: Captain[] = [];
  private gates = 1;

  constructor(readonly fight: Fight) {}

  isStanding = (uids: readonly number[]) => uids.some(uid => this.fight.isAlive(uid));

  get standing(): [captain: number, uids: readonly number[]][] {
    return [...this.crews].filter(([, uids]) => this.isStanding(uids));
  }

  nextGate() {
    return gate(1 + (this.gates++ % crowd));
  }
}

const rings = arenaFinalsFeature.memory(() => ({ ring: null as Ring | null }));

arenaFinalsFeature.handle(CmdCode.ArenaEnter, (player, _request, context) => {
  const { world } = context;
  const season = seasonOf(world);
  const now = context.now();
  if (now < season.initBattleTime || now > season.startBattleTime) return context.refuse('现在不能进入决赛');
  const place = placeOf(context, rank_arena);
  if (!place || place > finalists) return context.refuse('您未进入决赛');
  const insId = world.tables.ArenaConfigRef?.[0].finalIns ?? 0;
  const { sceneId } = world.tables.InsLvRef!.find(row => row.insId === insId)!;
  const pos = { ...gate(0), dir: 0 };
  const heroes = heroesOf(context, sceneId, { ids: arenaTeam(context), at: pos, camp: player.id });
  const waiting = captainsInOrder(context, season).reverse();
  const first = waiting.splice(0, crowd);
  const crews = first.map((captain, index) => ({
    captain,
    heroes: heroesOf(context, sceneId, { player: captain, at: gate(index + 1), camp: captain.id }),
  }));
  const fight = openFight(context, {
    insId,
    lv: 1,
    heroes,
    foes: crews.flatMap(crew => crew.heroes),
    isSilent: true,
    verdict: inside => end(inside),
  });
  const ring = new Ring(fight);
  ring.waiting = waiting;
  for (const crew of crews)
    ring.crews.set(
      crew.captain.id,
      crew.heroes.map(({ uid }) => uid),
    );
  rings(player).ring = ring;
  context.later(season.startBattleTime - now, later => begin(later, ring, season));
  context.later(season.endBattleTime - now, later => rings(later.player).ring === ring && end(later));
  return { data: fight.describe(), pos };
});

/** Whether he fights there: he has not gone elsewhere, nor closed the page. */
function isThere({ player, world }: Context, { fight }: Ring): boolean {
  return fightOf(player) === fight && !isGone(player, world);
}

function begin(context: Context, ring: Ring, season: Season) {
  const memory = rings(context.player);
  if (memory.ring !== ring) return;
  if (fightOf(context.player) !== ring.fight) return void (memory.ring = null); // and nobody comes in any more
  ring.fight.start(context);
  context.push(CmdCode.ArenaFinalInitBc, {});
  context.later(second, later => go(later, ring, season, 1));
}

/** Each second everybody goes up to whoever is nearest. */
function go(context: Context, ring: Ring, season: Season, seconds: number) {
  const { fight } = ring;
  if (rings(context.player).ring !== ring) return;
  if (!isThere(context, ring)) return end(context);
  if ((seconds * second) % thinning === 0) ring.waiting.shift();
  if (ring.standing.length < crowd) invite(context, ring);
  if (!ring.standing.length && !ring.waiting.length) return end(context);
  const updateLabile = ring.standing.flatMap(([, uids]) => uids.flatMap(uid => step(fight, uid) ?? []));
  if (updateLabile.length) context.push(CmdCode.SceneAoiBc, { pos: [], addSprites: [], updateLabile, remove: [] });
  context.later(second, later => go(later, ring, season, seconds + 1));
}

function invite(context: Context, ring: Ring) {
  const captain = ring.waiting.shift();
  if (!captain) return;
  const { sceneId } = ring.fight.level;
  const heroes = heroesOf(context, sceneId, { player: captain, at: ring.nextGate(), camp: captain.id });
  ring.crews.set(
    captain.id,
    heroes.map(({ uid }) => uid),
  );
  ring.fight.join(context, heroes);
}

/** Undefined for those who stand near enough, or stand no more. */
function step(fight: Fight, uid: number): net.SpriteLabileVO | undefined {
  const own = fight.sprites.get(uid)!;
  const from = own.labile.pos;
  if (!from || !fight.isAlive(uid)) return undefined;
  const far = ({ labile: { pos } }: net.SpriteVO) =>
    pos ? Math.hypot(pos.x - from.x, pos.y - from.y) : Number.MAX_VALUE;
  const foes = [...fight.sprites.values()].filter(each => each.campId !== own.campId && fight.isAlive(each.uid));
  const nearest = foes.reduce<net.SpriteVO | null>(
    (best, each) => (best && far(best) <= far(each) ? best : each),
    null,
  );
  const distance = nearest ? far(nearest) : 0;
  if (!nearest?.labile.pos || distance <= reach) return undefined;
  const { x, y } = nearest.labile.pos;
  const left = Math.max(distance - stride, reach * 0.8);
  const angle = Math.atan2(from.y - y, from.x - x);
  const places = sides.map(side => {
    const turn = angle + (side * aside) / left;
    return { x: Math.round(x + left * Math.cos(turn)), y: Math.round(y + left * Math.sin(turn)), dir: 0 };
  });
  const others = [...fight.sprites.values()].filter(each => each !== own && fight.isAlive(each.uid));
  const hasRoom = (place: Point) =>
    others.every(({ labile: { pos } }) => !pos || Math.hypot(pos.x - place.x, pos.y - place.y) >= elbow);
  own.labile.pos = places.find(hasRoom) ?? places[0];
  return { uid, pos: own.labile.pos };
}

/** The player has fallen or gone, time is up, or nobody else is left: his place goes by who is still there and stronger. */
function end(context: Context) {
  const { player } = context;
  const { ring } = rings(player);
  rings(player).ring = null;
  if (!ring) return;
  const season = seasonOf(context.world);
  const { fight } = ring;
  const lifeOf = (uids: readonly number[]) =>
    uids.reduce((sum, uid) => sum + (fight.isAlive(uid) ? (fight.sprites.get(uid)?.labile.hp?.cur ?? 0) : 0), 0);
  const crew = [...fight.sprites.values()].filter(({ playerId }) => playerId === player.id).map(({ uid }) => uid);
  const life = isThere(context, ring) ? lifeOf(crew) : 0;
  const stronger = ring.standing.filter(([, uids]) => lifeOf(uids) > life).length;
  const place = Math.min(finalists, 1 + stronger + (life ? 0 : ring.waiting.length));
  const time = fight.startTime ? Math.round((context.now() - fight.startTime) / second) : 0;
  if (fightOf(player) === fight) context.push(CmdCode.ArenaFinalEndBc, { rank: place, time });
  award(context, season, place);
  if (fight.won === null) fight.conclude(context, true);
}

/** His place stands in the ranks, and what it brings comes by letter. */
function award(context: Context, { number }: Season, place: number) {
  Object.assign(data(context.player), { season: number, place });
  const attachment = rewardOfPlace(context, 2, place);
  if (attachment) sendLetter(context, { refId: 4, text: [place], attachment });
  if (place === 1) sendLooks(context, ofChampion.won, ...ofChampion.looks);
}

/** Whoever leaves once it has begun has fallen; before that he may come again. */
arenaFinalsFeature.handle(CmdCode.ArenaFinalLeave, (player, _request, context) => {
  const { ring } = rings(player);
  const fight = leaveFight(context);
  if (!fight) return context.fail(ErrorCode.NotFound);
  if (!ring || ring.fight !== fight) return;
  rings(player).ring = null;
  const season = seasonOf(context.world);
  if (context.now() < season.startBattleTime) return;
  award(context, season, Math.min(finalists, 1 + ring.standing.length + ring.waiting.length));
});
