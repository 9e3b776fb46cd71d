import { nextId } from '#frame/util/PoolVO';

/** Who a sprite is: its table's row, and the number by which everybody knows it. */
export class SpriteVOBase {
  private readonly spriteId: number;

  /** Without a number it gets one that is new in this run. */
  constructor(
    readonly refId: number,
    spriteId = 0,
  ) {
    this.spriteId = spriteId || nextId();
  }

  getID(): number {
    return this.spriteId;
  }
}
