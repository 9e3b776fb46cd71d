import { cellOf, generateRandomPoint as pointInDisc } from '#frame/util/geometry';
import { MapFacade } from '#world/facade/MapFacade';
import { calcDistance, type Point } from './geometry';

const generalUidLength = 14;
/** So often a place is drawn anew. */
const tries = 11;

/** How far one has to walk; infinite where no way leads. */
export function calcPathDistance(from: Point, to: Point): number {
  if (cellOf(from.x) === cellOf(to.x) && cellOf(from.y) === cellOf(to.y)) return calcDistance(from, to);
  const way = MapFacade.it.findPathPos(from, to);
  if (!way.length) return Number.POSITIVE_INFINITY;
  return way.reduce((sum, point, index) => sum + calcDistance(way[index - 1] ?? from, point), 0);
}

/** Anywhere in a disc where one can stand; null if there is hardly such a place. */
export function generateRandomPoint(sceneId: number, x: number, y: number, radius: number): Point | null {
  for (let attempt = 0; attempt < tries; attempt++) {
    const point = pointInDisc({ x, y }, radius);
    if (MapFacade.it.worldXyMovable(point.x, point.y, sceneId)) return point;
  }
  return null;
}

/** Both numbers side by side, 14 digits in all. */
export function genGeneralUID(playerId: number, generalId: number): number {
  const player = String(playerId);
  const room = Math.max(0, generalUidLength - player.length);
  const general = room ? String(generalId).padStart(room, '0').slice(-room) : '';
  return Number(player + general);
}
