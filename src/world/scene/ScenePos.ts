import type { net } from '#protocol';
import { surroundings } from '../map/surroundings';

interface Point {
  x: number;
  y: number;
}

/** A place in the world, in pixels, with the way one faces there: radians, 0 to the right, y downwards. */
export class ScenePos {
  constructor(
    public x = 0,
    public y = 0,
    public dir = 0,
  ) {}

  setXYD(x: number, y: number, dir = 0) {
    this.x = x;
    this.y = y;
    this.dir = dir;
  }

  /** In stage coordinates; null while no map is shown. */
  toStagePos(): Point | null {
    const point = surroundings.effectLayer()?.toGlobal({ x: this.x, y: this.y });
    return point ? { x: point.x, y: point.y } : null;
  }

  toCmd(): net.CmdPosVO {
    return { x: Math.floor(this.x), y: Math.floor(this.y), dir: this.dir };
  }

  copy(): ScenePos {
    return new ScenePos(this.x, this.y, this.dir);
  }

  clear() {
    this.setXYD(0, 0);
  }
}
