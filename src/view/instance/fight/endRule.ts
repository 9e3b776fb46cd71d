import type { ISprite } from '#combat/ISprite';
import { EFinishType } from '#instance/ins/insRefs';
import type { Scene } from '#world/scene/Scene';

const isOver = (sprites: readonly ISprite[]) => sprites.every(sprite => sprite.isDead());

/** Whether the fight is won, as far as one can see it: the server judges. */
export function isFinished({ actors, monsters, loots }: Scene, rule: EFinishType): boolean {
  switch (rule) {
    case EFinishType.Monsters:
      return isOver(monsters.values);
    case EFinishType.Loots:
      return isOver(loots.values);
    case EFinishType.MonstersAndLoots:
      return isOver(monsters.values) && isOver(loots.values);
    case EFinishType.OneCampLeft: {
      const living = [...actors.values, ...monsters.values].filter(sprite => sprite.camp && !sprite.isDead());
      return new Set(living.map(({ camp }) => camp)).size < 2;
    }
    default:
      return false;
  }
}
