import type { Sprite } from '../actor/Sprite';
import { SpriteHold } from '../SpriteHold';
import type { Skill } from '../skill/Skill';

/** What a sprite's behaviour remembers between ticks. Times are the server's, in ms. */
export class BaseBlackboard {
  /** For the next stroke; no clearing touches it. */
  skill: Skill | null = null;
  /** Of this tick. */
  now = 0;
  lastCheckTime = 0;
  lastWanderTime = 0;
  private target: SpriteHold | null = null;
  private lockId = 0;

  constructor(private readonly owner: Sprite) {}

  getSprite(): Sprite {
    return this.owner;
  }

  /** Whom it is after. */
  getTarget(): Sprite | null {
    return this.target?.get() ?? null;
  }

  setTarget(sprite: Sprite | null) {
    this.target = SpriteHold.of(sprite);
  }

  /** The only camp that it looks for; 0 for none. */
  getLockedTarget(): number {
    return this.lockId;
  }

  setLockedTarget(camp: number) {
    this.lockId = camp;
  }

  clearData() {
    this.target = null;
    this.lockId = 0;
    this.lastCheckTime = 0;
    this.lastWanderTime = 0;
  }
}
