import { AoiHeight, AoiWidth } from '#frame/settings/ClientConst';
import { ScenePos } from '#world/scene/ScenePos';
import { EDirection } from '../enums';

export interface Point {
  x: number;
  y: number;
}

/** Clockwise from the right, as y grows downwards. */
const ways = [
  EDirection.Right,
  EDirection.RightDown,
  EDirection.Down,
  EDirection.LeftDown,
  EDirection.Left,
  EDirection.LeftUp,
  EDirection.Up,
  EDirection.RightUp,
];
const diagonals = [EDirection.RightDown, EDirection.LeftDown, EDirection.LeftUp, EDirection.RightUp];

/** `Math.hypot` is many times slower, and fights ask this thousands of times a second. */
export function calcDistance(one: Point, other: Point): number {
  const [x, y] = [other.x - one.x, other.y - one.y];
  return Math.sqrt(x * x + y * y);
}

export const calcAngle = (from: Point, to: Point): number => Math.atan2(to.y - from.y, to.x - from.x);

/** In degrees. */
export const calcAngular = (from: Point, to: Point): number => (calcAngle(from, to) * 180) / Math.PI;

/** Into half a turn to either side, from at most one turn outside. */
export function modifyAngle(radian: number): number {
  if (radian > Math.PI) return radian - 2 * Math.PI;
  return radian < -Math.PI ? radian + 2 * Math.PI : radian;
}

/** The same in degrees. */
export function modifyAngler(degrees: number): number {
  if (degrees > 180) return degrees - 360;
  return degrees < -180 ? degrees + 360 : degrees;
}

/** Which way somebody faces at an angle in radians; `four` knows only the diagonals. */
export function getDirection(radian: number, four = false): EDirection {
  const degrees = ((radian * 180) / Math.PI + 360) % 360;
  if (four) return degrees === 0 ? EDirection.RightUp : diagonals[Math.ceil(degrees / 90) - 1];
  return ways[Math.ceil((degrees - 22.5) / 45) % 8] ?? EDirection.Right;
}

export const inAoiArea = (centre: Point, { x, y }: Point): boolean =>
  Math.abs(x - centre.x) <= AoiWidth && Math.abs(y - centre.y) <= AoiHeight;

/** The corners of a rectangle that reaches from the middle of one side into a direction. */
export function getRectanglePoints({ x, y }: Point, angle: number, halfWidth: number, length: number): ScenePos[] {
  const far = { x: x + Math.cos(angle) * length, y: y + Math.sin(angle) * length };
  const corner = (from: Point, side: number) => {
    const way = angle + (side * Math.PI) / 2;
    return new ScenePos(from.x + Math.cos(way) * halfWidth, from.y + Math.sin(way) * halfWidth, angle);
  };
  return [corner({ x, y }, 1), corner(far, 1), corner(far, -1), corner({ x, y }, -1)];
}

/** Upper and left edges belong to it, the others do not. */
export function isInPolygon(point: Point | null | undefined, corners: readonly Point[]): boolean {
  if (!point) return false;
  let isInside = false;
  for (const [index, one] of corners.entries()) {
    const other = corners[(index + 1) % corners.length];
    if (point.y < Math.min(one.y, other.y) || point.y >= Math.max(one.y, other.y)) continue;
    const crossing = one.x + ((point.y - one.y) * (other.x - one.x)) / (other.y - one.y);
    if (crossing > point.x) isInside = !isInside;
  }
  return isInside;
}
