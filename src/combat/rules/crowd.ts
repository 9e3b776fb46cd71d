import type { IScene } from '#world/IScene';
import type { Sprite } from '../actor/Sprite';
import { heroesIn, monstersIn } from '../fighters';
import type { Point } from './geometry';

/** Pixels; a few figures fit into one. */
const cell = 128;
const keyOf = (column: number, row: number) => column * 0x10000 + row;
const at = (length: number) => Math.floor(length / cell);

/** Who stands close to a point, without asking all of them: the fighters of a scene by small cells. */
class Crowd {
  time = Number.NaN;
  private readonly cells = new Map<number, Sprite[]>();

  fill(scene: IScene, time: number): this {
    this.time = time;
    this.cells.clear();
    for (const sprites of [heroesIn(scene), monstersIn(scene)])
      for (const sprite of sprites) {
        const key = keyOf(at(sprite.x), at(sprite.y));
        const present = this.cells.get(key);
        if (present) present.push(sprite);
        else this.cells.set(key, [sprite]);
      }
    return this;
  }

  /** The visitor tests the distance himself; he may ask for a little more than he needs. */
  some({ x, y }: Point, radius: number, test: (sprite: Sprite) => boolean): boolean {
    for (let column = at(x - radius); column <= at(x + radius); column++)
      for (let row = at(y - radius); row <= at(y + radius); row++)
        if (this.cells.get(keyOf(column, row))?.some(test)) return true;
    return false;
  }

  near(point: Point, radius: number): Sprite[] {
    const found: Sprite[] = [];
    this.some(point, radius, sprite => {
      found.push(sprite);
      return false;
    });
    return found;
  }
}

const crowds = new WeakMap<IScene, Crowd>();

/** As they stood when somebody first asked in this tick. */
export function crowdOf(scene: IScene, time: number): Crowd {
  let crowd = crowds.get(scene);
  if (!crowd) crowds.set(scene, (crowd = new Crowd()));
  return crowd.time === time ? crowd : crowd.fill(scene, time);
}
