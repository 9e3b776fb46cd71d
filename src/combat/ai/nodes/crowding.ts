import { CellPixel } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Sprite } from '../../actor/Sprite';
import { isLoot, isMonster } from '../../fighters';
import { crowdOf } from '../../rules/crowd';
import { calcAngle, calcDistance, type Point } from '../../rules/geometry';

/** Where one may stand around a target, seen from where he comes; radians. */
const sides = [1, -1, 2, -2, 3, -3].map(third => (third * Math.PI) / 3);
const steps = [0, CellPixel, 2 * CellPixel];
/** The farthest of them, and a hair. */
export const farAside = 2 * CellPixel + 1;

/** Whether one of his side who need not make room stands there already. */
export function isCrowded(sprite: Sprite, place: Point, now: number): boolean {
  const { camp, crushWeight, scene } = sprite;
  return (
    !!scene &&
    crowdOf(scene, now).some(
      place,
      CellPixel,
      other =>
        other !== sprite &&
        other.camp === camp &&
        other.crushWeight >= crushWeight &&
        !other.isDead() &&
        calcDistance(place, other) < CellPixel,
    )
  );
}

/** First farther away, then nearer. */
export function freePlaceAround(sprite: Sprite, target: Sprite, reach: number, now: number): Point | null {
  const from = calcAngle(target, sprite);
  for (const way of [1, -1])
    for (const step of steps) {
      const radius = reach + way * step;
      if (radius <= 0) break;
      for (const side of sides) {
        const place = { x: target.x + Math.cos(from + side) * radius, y: target.y + Math.sin(from + side) * radius };
        if (MapGroupData.it.isMovableXy(place.x, place.y, false) && !isCrowded(sprite, place, now)) return place;
      }
    }
  return null;
}

// ---- where one goes to fight

/** Nobody walks nearer than he must: so much of his reach is left between them. */
const enough = 0.9;
/** What a figure takes of the picture: whoever stands beside it is seen, and whoever stands this far behind it too. */
const room = { x: 112, y: 100 };
/** A boss takes so much more. */
const giant = 1.7;
/** Who is so near is there, or on his way; pixels. */
const about = 420;
/** Places around somebody, as turns from the straight way to him; radians. */
const turns = [0, 1, -1, 2, -2, 3, -3, 4, -4, 5, -5, 6].map(part => (part * Math.PI) / 6);
/** Radians that one walks to avoid a mate, to stand beside an opponent instead of before or behind him, or behind a boss. */
const [elbow, profile, hidden] = [3.4, 0.5, 1.6];
/** Monsters have long arms, and need not push in where it is full: so much farther out, for so many radians. */
const second = { row: 1.5 * CellPixel, cost: 0.7 };
/** Who goes round somebody keeps so much of his reach away, or he would stop there; and the corners of his way, in radians. */
const [detour, corner] = [1.15, Math.PI / 4];

/**
 * The way to a target, up to where one stands to fight him: each has a place of his own, best at the target's side. Null for
 * whoever does best to strike from where he is.
 */
export function wayUpTo(owner: Sprite, target: Sprite, reach: number, now: number): readonly Point[] | null {
  const way = MapFacade.it.findPathPos(owner.pos, target.pos);
  const before = way.at(-2) ?? owner.pos;
  const distance = calcDistance(before, target);
  const rest = meets(owner, target) ? (distance + reach * enough) / 2 : reach * enough;
  if (!way.length || isLoot(target) || distance <= rest) return way;
  const from = calcAngle(target, before);
  const at = (angle: number, radius: number) => ({
    x: target.x + Math.cos(angle) * radius,
    y: target.y + Math.sin(angle) * radius,
  });
  const others = placesTaken(owner, target, now);
  const outside = Math.max(rest, reach * detour);
  const size = owner.isBoss ? giant : 1;
  const costOf = (place: Point, turn: number) => {
    const height = Math.sin(from + turn);
    const aside = height < 0 && target.isBoss ? hidden : profile;
    return Math.abs(turn) + aside * Math.abs(height) + elbow * crowding(place, others, size);
  };
  const beyond = rest + second.row;
  const isSecond = isMonster(owner) && calcDistance(owner, target) <= beyond + CellPixel / 2;
  const rows = isMonster(owner) && !isSecond && distance > beyond ? [0, 1] : [0];
  const byCost = rows
    .flatMap(row =>
      turns.map(turn => {
        const place = at(from + turn, rest + row * second.row);
        return { turn, place, cost: costOf(place, turn) + row * second.cost };
      }),
    )
    .sort((one, two) => one.cost - two.cost);
  if (isSecond && costOf(owner, 0) + second.cost <= byCost[0].cost) return null;
  for (const { turn, place } of byCost) {
    const corners = Array.from({ length: Math.ceil((Math.abs(turn) - 0.01) / corner) - 1 }, (_, index) =>
      at(from + Math.sign(turn) * corner * (index + 1), outside),
    );
    if (corners.length) corners.push(at(from + turn, outside));
    const steps = [before, ...corners, place];
    if (steps.every((step, index) => !index || isOpen(steps[index - 1], step)))
      return withoutTurningBack(owner, [...way.slice(0, -1), ...corners, place], way.length);
  }
  return way;
}

/**
 * The bends of a way are those of the straight one to the target. Whoever aims again on a way around it, and went back to the
 * first of them each time, would tremble there.
 */
function withoutTurningBack(owner: Sprite, way: readonly Point[], bends: number): readonly Point[] {
  const next = bends > 1 ? way.findLastIndex((step, index) => index < bends && isOpen(owner, step)) : 0;
  return way.slice(Math.max(0, next));
}

/** Where those around a target stand, or are going to. */
function placesTaken(owner: Sprite, target: Sprite, now: number): Point[] {
  if (!owner.scene) return [];
  return crowdOf(owner.scene, now)
    .near(target, about)
    .filter(other => other !== owner && other !== target && !other.isDead())
    .map(other => other.spritePathComponent.getEndTrack() ?? other);
}

/** A monster walks to the end of its way before it looks up: it would run into whoever comes for it. */
const meets = (owner: Sprite, { spriteAiComponent: ai, spritePathComponent: way }: Sprite) =>
  isMonster(owner) && ai.target === owner && way.isRunning;

/** 1 for each who stands in the very same place, less for those beside it. */
function crowding({ x, y }: Point, others: readonly Point[], size: number): number {
  const [width, height] = [room.x * size, room.y * size];
  let sum = 0;
  for (const other of others) {
    const [across, down] = [(other.x - x) / width, (other.y - y) / height];
    const square = across * across + down * down;
    if (square < 1) sum += 1 - Math.sqrt(square) / 2;
  }
  return sum;
}

/** Whether one can go straight there. */
function isOpen(from: Point, to: Point): boolean {
  const steps = Math.ceil((2 * calcDistance(from, to)) / CellPixel);
  for (let step = 1; step <= steps; step++) {
    const share = step / steps;
    const [x, y] = [from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share];
    if (!MapGroupData.it.isMovableXy(x, y, false)) return false;
  }
  return true;
}
