import { CellPixel } from '#frame/settings/ClientConst';
import { MapGroupData } from '#world/path/MapGroupData';
import type { SquadSprite } from '../actor/SquadSprite';
import { LayoutMgr } from '../layout/LayoutMgr';

/** A hero who was stuck or has fallen behind walks after the squad. A way that still leads there is kept. */
export function moveToJoystick(owner: SquadSprite) {
  if (!owner.rocking || !owner.canMove()) return;
  const { spritePathComponent: way } = owner;
  let place = LayoutMgr.it.actorPoint(owner.getID());
  const end = way.getEndTrack();
  if (end && Math.hypot(end.x - place.x, end.y - place.y) < 2 * CellPixel) return;
  if (owner.aiRocking && !MapGroupData.it.isMovableXy(place.x, place.y, false))
    place = LayoutMgr.it.findEmptyPos(owner);
  way.clearPath();
  way.findPathMoveTo({ x: place.x, y: place.y });
}
