import type { Sprite } from './actor/Sprite';

/** Keeps a sprite for longer than a call. Sprites are pooled: once he is somebody else, nobody is held. */
export class SpriteHold {
  private readonly id: number;

  constructor(private readonly sprite: Sprite) {
    this.id = sprite.getID();
  }

  static of(sprite: Sprite | null): SpriteHold | null {
    return sprite && new SpriteHold(sprite);
  }

  get(): Sprite | null {
    return this.sprite.isRecycled || this.sprite.getID() !== this.id ? null : this.sprite;
  }
}
