import type { Sprite } from '../actor/Sprite';
import type { SquadSprite } from '../actor/SquadSprite';
import { ESpriteType } from '../enums';
import { rejoin } from './rejoin';
import { wander } from './wander';

/**
 * What a sprite does by itself. Monsters stroll around their place while somebody can see them; heroes look for a
 * way back to their squad.
 */
export class SpriteAiComponent {
  /** Whom it fights. */
  target: Sprite | null = null;
  lastWanderTime = 0;
  lastCheckTime = 0;

  constructor(private readonly owner: Sprite) {}

  tick(now: number) {
    const { owner } = this;
    if (owner.selfActor) rejoin(owner as SquadSprite, now);
    else if (owner.type === ESpriteType.Monster && (owner.isBoss || owner.hasPlayerInAOI()) && !this.target)
      if (owner.canMove()) wander(owner, now);
  }

  clearData() {
    this.target = null;
    this.lastWanderTime = 0;
    this.lastCheckTime = 0;
  }

  onRecycle() {
    this.clearData();
  }
}
