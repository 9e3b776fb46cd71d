import type { ISprite } from '#combat/ISprite';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';

/** Whoever rests so near a boss has come for him; pixels. */
const sight = 500;

/** The boss before whom the squad stands: to which of them it goes the player decides. */
export function nearestBeast({ monsters }: Scene): ISprite | null {
  const { x, y } = MapFacade.it.actorPoint;
  const distance = (beast: ISprite) => Math.hypot(beast.x - x, beast.y - y);
  return monsters.values
    .filter(beast => beast.isBoss && !beast.isDead() && distance(beast) <= sight)
    .reduce<ISprite | null>((best, beast) => (best && distance(best) <= distance(beast) ? best : beast), null);
}
