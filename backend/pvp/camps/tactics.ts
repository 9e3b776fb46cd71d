import type { net } from '#protocol';
import { landing, strait } from '../../../content/maps/islands/crews';
import { chance } from '../../captains/chance';
import type { Crew } from '../../combat/shared/Crew';
import { distance, type Point } from '../../combat/shared/Point';
import type { CampBattle } from './CampBattle';
import type { Target } from './Goal';

const tile = 64;
const pixels = ([x, y]: readonly [number, number]) => ({ x: x * tile, y: y * tile });
/** Who comes so near is fought; and at a place that a crew holds whoever comes so near to one of its heroes. Pixels. */
const [sight, beside] = [330, 260];
/** Of each camp so many stay with what it has; one less beside a player, who has friends to go along with him. */
const defenders = 2;
/** The same for the player's friends. */
const careless = 0.15;
/** So many fight him whom a beast follows; the others strike the beast. */
const bold = 0.5;
/** How long one keeps to a mistake; ms. */
const whim = 20_000;

const nearest = <T>(at: Point, things: readonly T[], placeOf: (thing: T) => Point): T | undefined => {
  let best: T | undefined;
  let least = Number.MAX_VALUE;
  for (const thing of things) {
    const far = distance(at, placeOf(thing));
    if (far < least) [best, least] = [thing, far];
  }
  return best;
};

/** What a captain does who wants his camp to win. */
export function aimOf(battle: CampBattle, crew: Crew, now: number): net.SpriteVO | Point | null {
  const { fight, goal } = battle;
  if (now < fight.startTime) return null;
  const friends = [...fight.crews.values()].filter(({ camp }) => camp === crew.camp);
  const role = friends.filter(({ captain }) => captain).indexOf(crew);
  const leader = friends.find(({ player }) => player);
  const guards = leader ? defenders - 1 : defenders;
  const isFollower =
    !!leader?.isStanding && role >= guards && role < guards + goal.followers + Number(isAshore(leader)); // one more waits for who does not come along
  const isAstray = chance(crew.id, Math.floor(now / whim)) < (leader ? careless : goal.careless);
  const from = isFollower ? leader.at : crew.at;
  const target = choose(goal.targets, { crew, from, isGuard: role < guards, role, isAstray, now });
  const isThere = !!target && distance(target.at, crew.at) <= sight;
  // Whoever stands before a beast strikes the beast, or him whom it follows.
  if (isThere && target.beast) return rivalOf(target, crew) ?? target.beast;
  const isMet = (other: Crew) => distance(other.at, crew.at) <= sight || (isThere && areBeside(crew, other));
  const foe = nearest(crew.at, fight.inside.filter(isFoeOf(crew)).filter(isMet), ({ at }) => at);
  if (foe) return foe.living[0];
  if (isFollower && distance(leader.at, crew.at) > sight / 2) return { ...leader.at };
  return target ? (target.beast ?? target.at) : null;
}

/** Where his camp has landed, or the other one. */
const isAshore = (crew: Crew) => strait.camps.some(at => distance(pixels(at), crew.at) <= tile * landing);

/** Who has just landed is left in peace. */
const isFoeOf =
  ({ camp }: Crew) =>
  (other: Crew) =>
    other.camp !== camp && other.isStanding && !isAshore(other);

/** Crews spread: those at the edge would look on while their neighbours fight. */
const areBeside = (crew: Crew, other: Crew) =>
  crew.living.some(({ labile: { pos: own } }) =>
    other.living.some(({ labile: { pos } }) => !!own && !!pos && distance(own, pos) <= beside),
  );

function rivalOf({ holder, beast }: Target, crew: Crew): net.SpriteVO | undefined {
  if (!holder || !isFoeOf(crew)(holder)) return undefined;
  return chance(crew.id, beast!.uid) < bold ? holder.living[0] : undefined;
}

interface Mind {
  crew: Crew;
  from: Point;
  role: number;
  isGuard: boolean;
  isAstray: boolean;
  now: number;
}

function choose(targets: readonly Target[], { crew, from, role, isGuard, isAstray, now }: Mind): Target | undefined {
  const placeOf = ({ at }: Target) => at;
  const mood = Math.floor(now / whim);
  if (isAstray) return targets[Math.floor(chance(crew.id, mood, 1) * targets.length)];
  const own = targets.filter(({ camp }) => camp === crew.camp);
  const others = targets.filter(({ camp }) => camp !== crew.camp);
  if (isGuard && own.length > role) {
    // The dearest first; each looks after one.
    return [...own].sort((one, other) => other.worth - one.worth)[role];
  }
  return nearest(from, others.length ? others : own, placeOf);
}
