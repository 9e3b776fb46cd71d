import { CellPixel } from '#frame/settings/ClientConst';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Sprite } from '../../actor/Sprite';
import type { SquadSprite } from '../../actor/SquadSprite';
import { isHero } from '../../fighters';
import { LayoutMgr } from '../../layout/LayoutMgr';
import { calcDistance } from '../../rules/geometry';

/** Where a sprite belongs. */
export const homeOf = (sprite: Sprite) =>
  (isHero(sprite) ? LayoutMgr.it.actorPointOrBirth(sprite) : sprite.birthPos) ?? sprite.pos;

/** Walks to where it belongs. It stands as soon as it is there. */
export function goHome(sprite: Sprite) {
  const { x, y } = homeOf(sprite);
  const { spritePathComponent: way } = sprite;
  const end = way.getEndTrack();
  if (end?.x === x && end.y === y) return;
  way.clearPath();
  if (calcDistance(sprite, { x, y }) > CellPixel) way.findPathMoveTo({ x, y });
}

/** Back to his place in the squad, or beside it where nobody can stand. False while a way leads there. */
export function rejoinSquad(sprite: SquadSprite): boolean {
  const { spritePathComponent: way, rocking } = sprite;
  let place = LayoutMgr.it.actorPoint(sprite.getID());
  const end = way.getEndTrack();
  if (end && calcDistance(end, place) < (rocking ? 2 * CellPixel : 1)) return false;
  // On a bridge his place may lie in the water, where no way leads.
  if (!MapGroupData.it.isMovableXy(place.x, place.y, false)) place = LayoutMgr.it.findEmptyPos(sprite);
  way.clearPath();
  way.findPathMoveTo({ x: place.x, y: place.y });
  return true;
}
