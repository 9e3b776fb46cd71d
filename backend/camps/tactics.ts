import type { net } from '#protocol';
import { chance } from '../captains/chance';
import type { Crew, Point } from '../shared/Crew';
import type { CampBattle } from './CampBattle';
import { distance, type Target } from './Goal';

/** Who comes so near is fought; pixels. */
const sight = 330;
/** Of each camp so many stay with what it has; one goes along with the player. */
const defenders = 2;
/** Some go to the wrong place now and then. */
const careless = 1 / 3;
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
  const foes = fight.inside.filter(other => other.camp !== crew.camp && other.isStanding);
  const foe = nearest(crew.at, foes, ({ at }) => at);
  if (foe && distance(foe.at, crew.at) <= sight) return foe.living[0];
  const friends = [...fight.crews.values()].filter(({ camp }) => camp === crew.camp);
  const role = friends.filter(({ captain }) => captain).indexOf(crew);
  const leader = friends.find(({ player }) => player);
  if (leader?.isStanding && role === defenders) return { ...leader.at };
  const target = choose(goal.targets, crew, role, now);
  return target ? (target.sprite ?? target.at) : null;
}

function choose(targets: readonly Target[], crew: Crew, role: number, now: number): Target | undefined {
  const placeOf = ({ at }: Target) => at;
  const own = targets.filter(({ camp }) => camp === crew.camp);
  const others = targets.filter(({ camp }) => camp !== crew.camp);
  if (role < defenders && own.length > role) {
    // The dearest first; each looks after one.
    return [...own].sort((one, other) => other.worth - one.worth)[role];
  }
  const mood = Math.floor(now / whim);
  if (chance(crew.id, 5) < careless && chance(crew.id, mood) < 0.5)
    return others[Math.floor(chance(crew.id, mood, 1) * others.length)];
  return nearest(crew.at, others.length ? others : own, placeOf);
}
