import type { ISprite } from '#combat/ISprite';
import { TeamProxy } from '#guild/team/TeamProxy';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';

/** Of the heroes of other teams who still stand. */
export function nearestRival({ actors }: Scene): ISprite | null {
  const { x, y } = MapFacade.it.actorPoint;
  const distance = (hero: ISprite) => Math.hypot(hero.x - x, hero.y - y);
  return actors.values
    .filter(hero => !hero.isDead() && !TeamProxy.re.isMyTeamMember(hero.camp ?? 0))
    .reduce<ISprite | null>((best, hero) => (best && distance(best) <= distance(hero) ? best : hero), null);
}
