import { random } from '#engine/random';
import { AoiHeight, AoiWidth, CellPixel } from '#frame/settings/ClientConst';
import { MapFacade } from '#world/facade/MapFacade';
import { ScenePos } from '#world/scene/ScenePos';
import { EDirection, ESpriteType } from './enums';
import type { ISprite } from './ISprite';

interface Point {
  x: number;
  y: number;
}

const cellOf = (length: number) => Math.floor(length / CellPixel);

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

const generalUidLength = 14;
/** So often a place is drawn anew. */
const tries = 11;

/** Rules that all of the world and its fights share: places, angles, numbers of heroes. */
export class RpgUtil {
  static calcDistance(one: Point, other: Point): number {
    return Math.hypot(other.x - one.x, other.y - one.y);
  }

  static calcAngle(from: Point, to: Point): number {
    return Math.atan2(to.y - from.y, to.x - from.x);
  }

  /** In degrees. */
  static calcAngular(from: Point, to: Point): number {
    return (RpgUtil.calcAngle(from, to) * 180) / Math.PI;
  }

  /** How far one has to walk; infinite where no way leads. */
  static calcPathDistance(from: Point, to: Point): number {
    if (cellOf(from.x) === cellOf(to.x) && cellOf(from.y) === cellOf(to.y)) return RpgUtil.calcDistance(from, to);
    const way = MapFacade.it.findPathPos(from, to);
    if (!way.length) return Number.POSITIVE_INFINITY;
    return way.reduce((sum, point, index) => sum + RpgUtil.calcDistance(way[index - 1] ?? from, point), 0);
  }

  /** Into half a turn to either side, from at most one turn outside. */
  static modifyAngle(radian: number): number {
    if (radian > Math.PI) return radian - 2 * Math.PI;
    return radian < -Math.PI ? radian + 2 * Math.PI : radian;
  }

  /** The same in degrees. */
  static modifyAngler(degrees: number): number {
    if (degrees > 180) return degrees - 360;
    return degrees < -180 ? degrees + 360 : degrees;
  }

  /** Which way somebody faces at an angle in radians; `four` knows only the diagonals. */
  static getDirection(radian: number, four = false): EDirection {
    const degrees = ((radian * 180) / Math.PI + 360) % 360;
    if (four) return degrees === 0 ? EDirection.RightUp : diagonals[Math.ceil(degrees / 90) - 1];
    return ways[Math.ceil((degrees - 22.5) / 45) % 8] ?? EDirection.Right;
  }

  static inAoiArea(centre: Point, { x, y }: Point): boolean {
    return Math.abs(x - centre.x) <= AoiWidth && Math.abs(y - centre.y) <= AoiHeight;
  }

  // ---- areas

  /** The corners of a rectangle that reaches from the middle of one side into a direction. */
  static getRectanglePoints({ x, y }: Point, angle: number, halfWidth: number, length: number): ScenePos[] {
    const far = { x: x + Math.cos(angle) * length, y: y + Math.sin(angle) * length };
    const corner = (from: Point, side: number) => {
      const way = angle + (side * Math.PI) / 2;
      return new ScenePos(from.x + Math.cos(way) * halfWidth, from.y + Math.sin(way) * halfWidth, angle);
    };
    return [corner({ x, y }, 1), corner(far, 1), corner(far, -1), corner({ x, y }, -1)];
  }

  /** Upper and left edges belong to it, the others do not. */
  static isInPolygon(point: Point | null | undefined, corners: readonly Point[]): boolean {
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

  /** Opponents, dead or alive: monsters for a hero, heroes for a monster. */
  static getSpriteInRectangle({ type, scene }: ISprite, corners: readonly Point[] | null): ISprite[] {
    if (!scene || !corners?.length) return [];
    const opponents = { [ESpriteType.Monster]: scene.actors, [ESpriteType.Actor]: scene.monsters }[type as number];
    return opponents?.values.filter(sprite => RpgUtil.isInPolygon(sprite, corners)) ?? [];
  }

  // ---- places and numbers

  /** Anywhere in a disc where one can stand; null if there is hardly such a place. */
  static generateRandomPoint(sceneId: number, x: number, y: number, radius: number): Point | null {
    for (let attempt = 0; attempt < tries; attempt++) {
      const angle = random() * 2 * Math.PI;
      const distance = radius * Math.sqrt(random());
      const point = { x: x + Math.cos(angle) * distance, y: y + Math.sin(angle) * distance };
      if (MapFacade.it.worldXyMovable(point.x, point.y, sceneId)) return point;
    }
    return null;
  }

  /** Both numbers side by side, 14 digits in all. */
  static genGeneralUID(playerId: number, generalId: number): number {
    const player = String(playerId);
    const room = Math.max(0, generalUidLength - player.length);
    const general = room ? String(generalId).padStart(room, '0').slice(-room) : '';
    return Number(player + general);
  }
}
