import type { ISprite } from '#combat/ISprite';

type Layer = Map<number, ISprite[]>;

const keyOf = (column: number, row: number) => column * 0x10000 + row;

/**
 * Sprites by coarse cells, in layers, as they stood when their layer was last filled. A cell is as large as what matters
 * to a sprite, so nine cells hold all that is near.
 */
export class AoiGrid {
  cellWidth = 1;
  cellHeight = 1;
  private readonly layers: Layer[];

  constructor(count: number) {
    this.layers = Array.from({ length: count }, () => new Map());
  }

  fill(layer: number, sprites: readonly ISprite[]) {
    const cells = this.layers[layer];
    cells.clear();
    for (const sprite of sprites) {
      const key = keyOf(this.columnOf(sprite.x), this.rowOf(sprite.y));
      const cell = cells.get(key);
      if (cell) cell.push(sprite);
      else cells.set(key, [sprite]);
    }
  }

  /** Those in the point's own cell, or also in the eight around it. */
  find(x: number, y: number, exact: boolean, isWanted: (sprite: ISprite) => boolean): ISprite[] {
    const found: ISprite[] = [];
    const reach = exact ? 0 : 1;
    const [column, row] = [this.columnOf(x), this.rowOf(y)];
    for (const layer of this.layers)
      for (let across = -reach; across <= reach; across++)
        for (let down = -reach; down <= reach; down++) {
          const cell = layer.get(keyOf(column + across, row + down));
          if (cell) for (const sprite of cell) if (isWanted(sprite)) found.push(sprite);
        }
    return found;
  }

  private columnOf(x: number): number {
    return Math.floor(x / this.cellWidth);
  }

  private rowOf(y: number): number {
    return Math.floor(y / this.cellHeight);
  }
}
