import { MapGroupData } from '#world/path/MapGroupData';
import type { LayoutVO } from './LayoutVO';

export const canStand = ({ worldPos: { x, y } }: LayoutVO, withEdge = true) =>
  MapGroupData.it.isMovableXy(x, y, withEdge);

/** Whether the member would stand in somebody's way. */
export const crush = (placed: readonly LayoutVO[], member: LayoutVO): boolean =>
  placed.some(other => Math.hypot(other.x - member.x, other.y - member.y) < other.actor.keepDis + member.actor.keepDis);

/** Of the twenty on a ring, those on the member's own side. */
const [ownSide, all] = [10, 20];

/**
 * On rings around the middle, near the direction in which the member stands. Where walls leave no room there, on the rings'
 * other side, and then farther out. Without a free spot it keeps its own. A spot on an edge can be stepped on, but no way
 * leads to it.
 */
export function findEmptyPos(placed: LayoutVO[], member: LayoutVO, withEdge = true) {
  const { x, y } = member;
  const direction = Math.atan2(y, x);
  // A pet keeps no distance itself.
  const step = 2 * (member.actor.keepDis || placed[0]?.actor.keepDis || 0);
  const rings = Math.max(1, placed.length - 2);
  const isFound = (farthest: number, edges: boolean, directions: number) => {
    for (let ring = 1; ring <= farthest; ring++)
      for (let attempt = 1; attempt <= directions; attempt++) {
        const turn = (Math.PI / 10) * Math.floor(attempt / 2) * (attempt % 2 ? 1 : -1);
        const distance = step * ring;
        member.setXy(Math.cos(direction + turn) * distance, Math.sin(direction + turn) * distance);
        if (canStand(member, edges) && !crush(placed, member)) return true;
      }
    return false;
  };
  const hasPlace = isFound(rings, withEdge, ownSide) || isFound(rings, withEdge, all) || isFound(rings + 2, false, all);
  if (!hasPlace) member.setXy(x, y);
  placed.push(member);
}

/** Ten pixels nearer to the first of those placed, but not into anybody. */
export function nearCenterPos(placed: LayoutVO[], member: LayoutVO) {
  const { x, y } = member;
  const distance = Math.max(placed[0].actor.keepDis + member.actor.keepDis, Math.hypot(x, y) - 10);
  const direction = Math.atan2(y, x);
  member.setXy(Math.cos(direction) * distance, Math.sin(direction) * distance);
  // What touches exactly may come out a hair too near.
  if (!canStand(member) || crushes(placed, member)) member.setXy(x, y);
  placed.push(member);
}

const hair = 1e-6;
const crushes = (placed: readonly LayoutVO[], member: LayoutVO) =>
  placed.some(
    other => Math.hypot(other.x - member.x, other.y - member.y) < other.actor.keepDis + member.actor.keepDis - hair,
  );
