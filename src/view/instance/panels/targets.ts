import type { ISprite } from '#combat/ISprite';
import { calcDistance } from '#combat/rules/geometry';
import { MapFacade } from '#world/facade/MapFacade';
import type { Scene } from '#world/scene/Scene';

const [monsters, loots] = [1, 2];

/** Living monsters (1), things to gather (2), or both: the nearest to the squad first. */
export function targetsOf(scene: Scene, type: number): ISprite[] {
  const all = [...(type === loots ? [] : scene.monsters.values), ...(type === monsters ? [] : scene.loots.values)];
  const { actorPoint } = MapFacade.it;
  return all
    .filter(sprite => !sprite.isDead())
    .sort((one, other) => calcDistance(actorPoint, one) - calcDistance(actorPoint, other));
}
