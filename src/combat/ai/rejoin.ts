import { CellPixel, CheckInterval } from '#frame/settings/ClientConst';
import { MapGroupData } from '#world/path/MapGroupData';
import type { SquadSprite } from '../actor/SquadSprite';
import { EActorState } from '../enums';
import { LayoutMgr } from '../layout/LayoutMgr';

/**
 * A hero or a pet who was stuck, has fallen behind or was left standing somewhere walks back to his place in the squad. A way
 * that still leads there is kept.
 */
export function rejoin(owner: SquadSprite, now: number) {
  const { spritePathComponent: way, spriteAiComponent: ai, rocking } = owner;
  if (!owner.canMove() || (!rocking && (way.isRunning || !owner.isStateOf(EActorState.Idle)))) return;
  let place = LayoutMgr.it.actorPoint(owner.getID());
  const [from, near] = rocking ? [way.getEndTrack(), 2 * CellPixel] : [owner, CellPixel / 2];
  if (from && Math.hypot(from.x - place.x, from.y - place.y) < near) return;
  if (!rocking) {
    if (now < ai.lastCheckTime + CheckInterval) return;
    ai.lastCheckTime = now;
  }
  // On a bridge his place may lie in the water, where no way leads.
  if (!MapGroupData.it.isMovableXy(place.x, place.y, false)) place = LayoutMgr.it.findEmptyPos(owner);
  way.clearPath();
  way.findPathMoveTo({ x: place.x, y: place.y });
}
