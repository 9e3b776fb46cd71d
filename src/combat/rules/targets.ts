import { randomOf } from '#engine/random';
import { TimeUtil } from '#frame/util/TimeUtil';
import type { IScene } from '#world/IScene';
import type { LootSprite } from '../actor/LootSprite';
import type { Sprite } from '../actor/Sprite';
import { rulesIn } from '../FightRules';
import { heroesIn, isFighter, isHero, isMonster, livingNear, lootsIn, monstersIn, seenBy } from '../fighters';
import {
  calcAngle,
  calcDistance,
  getRectanglePoints,
  inAoiArea,
  isInPolygon,
  modifyAngle,
  type Point,
} from './geometry';
import { canAtk, fightsMonsters, isOutOfChaseRange } from './opponents';
import { calcPathDistance } from './places';

type Ids = ReadonlySet<number>;
const nobody: Ids = new Set();

const pursueOf = ({ pursue }: Sprite) => (pursue === -1 ? Number.POSITIVE_INFINITY : pursue);

// ---- who is near

export function getAoiFightSprites(scene: IScene | null, point: Point, except = nobody): Sprite[] {
  if (!scene) return [];
  return livingNear(scene, point).filter(
    sprite => isFighter(sprite) && !except.has(sprite.getID()) && inAoiArea(point, sprite),
  );
}

export function getAoiLootSprites(scene: IScene | null, point: Point, except = nobody): LootSprite[] {
  if (!scene) return [];
  return lootsIn(scene).filter(
    loot =>
      loot.lootable && !loot.isHideAndStop() && inAoiArea(point, loot) && !loot.isDead() && !except.has(loot.getID()),
  );
}

/** Whom a sprite has in sight already: cheaper than a search of the scene. */
export function getSpriteAoiSprites(sprite: Sprite, except = nobody, withLoot = true): Sprite[] {
  const { heroes, monsters, loots } = seenBy(sprite);
  const isWanted = (other: Sprite) => !other.isDead() && !except.has(other.getID());
  const finds = withLoot ? loots.filter(loot => loot.lootable && isWanted(loot)) : [];
  return [...finds, ...heroes.filter(isWanted), ...monsters.filter(isWanted)];
}

/** Whom a sprite may fight around a point. While a camp is locked, only that one. */
export function getFightSprites(
  point: Point,
  sprite: Sprite,
  radius: number,
  except = nobody,
  fromOwnLists = false,
): Sprite[] {
  const camp = sprite.spriteAiComponent.blackboard.getLockedTarget();
  // Everybody asks this of all around him, many times a second: most are no opponents at all.
  const isFoe = (other: Sprite) =>
    (!camp || other.camp === camp) &&
    canAtk(sprite, other) &&
    calcDistance(point, other) <= radius &&
    !other.isHideAndStop() &&
    !except.has(other.getID());
  if (!fromOwnLists) return getAoiFightSprites(sprite.scene, point).filter(isFoe);
  const { heroes, monsters } = seenBy(sprite);
  return [...heroes.filter(isFoe), ...(fightsMonsters(sprite) ? monsters.filter(isFoe) : [])];
}

export const getLootSprites = (point: Point, sprite: Sprite, radius: number, except = nobody): LootSprite[] =>
  getAoiLootSprites(sprite.scene, point, except).filter(
    loot => calcDistance(point, loot) <= radius && canAtk(sprite, loot),
  );

// ---- choosing one

export function getNearestFightSprite(point: Point, sprite: Sprite, fromOwnLists = false): Sprite | null {
  const others = getFightSprites(point, sprite, sprite.atkDis, nobody, fromOwnLists);
  return nearest(others, other => calcDistance(point, other), pursueOf(sprite));
}

export function getRandomFightSprites(point: Point, sprite: Sprite, count: number, radius: number): Sprite[] {
  const others = getFightSprites(point, sprite, radius);
  if (others.length <= count) return others;
  const chosen = new Set<Sprite>();
  for (let draw = 0; draw < count; draw++) chosen.add(randomOf(others));
  return [...chosen];
}

export const getNearestLoot = (sprite: Sprite): LootSprite | null =>
  nearestOnFoot(
    getLootSprites(sprite.pos, sprite, sprite.atkDis).filter(loot => !isOutOfChaseRange(sprite, loot)),
    sprite,
    sprite.pos,
  );

/** Whom a sprite should go for. Heroes who see nobody to fight gather, or else join their mates. */
export const getNearestTargetByPriority = (sprite: Sprite, fromOwnLists = false): Sprite | null =>
  getNearestFoe(sprite, fromOwnLists) ?? (isHero(sprite) ? (getNearestLoot(sprite) ?? getFoeOfCrew(sprite)) : null);

/** Whose place in the crew is far from its fight would stand there idle: he goes for whom the others fight. */
function getFoeOfCrew(hero: Sprite): Sprite | null {
  const mates = hero.scene && hero.selfActor ? heroesIn(hero.scene).filter(each => each.selfActor) : [];
  const foes = mates.map(mate => mate.spriteAiComponent.target);
  const { spriteAiComponent: ai } = hero;
  const camp = ai.blackboard.getLockedTarget();
  const canJoin = (foe: Sprite) =>
    isFighter(foe) &&
    (!camp || foe.camp === camp) &&
    canAtk(hero, foe) &&
    !isOutOfChaseRange(hero, foe) &&
    !ai.isOutOfReach(foe, true);
  return foes.find(foe => foe && canJoin(foe)) ?? null;
}

/** So long he looks one way; ms. */
const glance = 12_000;

/**
 * Whom twenty crews fight turns to the player's own every other while, as each of their clients sees it. True when a hero is
 * not the one whom he should look at now.
 */
export function isOutOfTurn(monster: Sprite, hero: Sprite): boolean {
  if (!isMonster(monster) || !isHero(hero) || !rulesIn(monster.scene).isCrowded) return false;
  return hero.selfActor !== (Math.floor(TimeUtil.serverTime / glance) % 2 === 0);
}

/** Heroes look for the shortest way. */
export function getNearestFoe(sprite: Sprite, fromOwnLists = false): Sprite | null {
  if (isMonster(sprite) && !sprite.hasPlayerInAOI()) return null;
  const from = (sprite.isBoss && sprite.birthPos) || sprite.pos;
  const all = getFightSprites(from, sprite, sprite.atkDis, nobody, fromOwnLists).filter(
    other => !other.inSafeArea && !isOutOfChaseRange(sprite, other),
  );
  const due = all.filter(other => !isOutOfTurn(sprite, other));
  const others = due.length ? due : all;
  return isHero(sprite) && !sprite.context?.noPathFind
    ? nearestOnFoot(others, sprite, from)
    : nearest(others, other => calcDistance(from, other), pursueOf(sprite));
}

function nearest<S extends Sprite>(others: readonly S[], distanceTo: (other: S) => number, reach: number): S | null {
  let [found, least] = [null as S | null, reach];
  for (const other of others) {
    const distance = distanceTo(other);
    if (distance < least) [found, least] = [other, distance];
  }
  return found;
}

/**
 * No way is shorter than the straight line, so most need not be looked for; nor is one that was too long a moment ago.
 */
function nearestOnFoot<S extends Sprite>(others: readonly S[], sprite: Sprite, from: Point): S | null {
  const reach = pursueOf(sprite);
  let [found, least] = [null as S | null, reach];
  const byDistance = others
    .map(other => ({ other, straight: calcDistance(from, other) }))
    .sort((one, two) => one.straight - two.straight);
  for (const { other, straight } of byDistance) {
    if (straight >= least) break;
    if (sprite.spriteAiComponent.isOutOfReach(other)) continue;
    const distance = calcPathDistance(from, other);
    if (distance >= reach) sprite.spriteAiComponent.cannotReach(other, Number.isFinite(distance));
    else if (distance < least) [found, least] = [other, distance];
  }
  return found;
}

// ---- areas

/** Opponents, dead or alive: monsters for a hero, heroes for a monster. */
export function getSpriteInRectangle(sprite: Sprite, corners: readonly Point[] | null): Sprite[] {
  const { scene } = sprite;
  if (!scene || !corners?.length) return [];
  const opponents: readonly Sprite[] = isMonster(sprite) ? heroesIn(scene) : isHero(sprite) ? monstersIn(scene) : [];
  return opponents.filter(other => !other.isHideAndStop() && isInPolygon(other, corners));
}

/** `halfWidth` to either side of the line from a place towards another. */
export const findRectangleTargets = (sprite: Sprite, from: Point, aim: Point, length: number, halfWidth: number) =>
  getSpriteInRectangle(sprite, getRectanglePoints(from, calcAngle(from, aim), halfWidth, length));

/** `angle` is the whole opening, in radians. */
export function findSectorTargets(sprite: Sprite, from: Point, aim: Point, radius: number, angle: number): Sprite[] {
  const way = calcAngle(from, aim);
  return getFightSprites(from, sprite, radius).filter(
    other => Math.abs(modifyAngle(calcAngle(from, other) - way)) <= angle / 2,
  );
}
