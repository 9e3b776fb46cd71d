import { MapFacade } from '#world/facade/MapFacade';
import type { ISprite } from '../ISprite';

interface Point {
  x: number;
  y: number;
}

/** Somebody's place in the squad, from its middle; pixels. */
export class LayoutVO {
  private readonly point: Point = { x: 0, y: 0 };

  constructor(
    public actor: ISprite & { readonly keepDis: number },
    public x = 0,
    public y = 0,
  ) {}

  setXy(x = 0, y = 0): this {
    this.x = x;
    this.y = y;
    return this;
  }

  /** Overwritten by the next reading. */
  get worldPos(): Readonly<Point> {
    const { actorPoint } = MapFacade.it;
    this.point.x = actorPoint.x + this.x;
    this.point.y = actorPoint.y + this.y;
    return this.point;
  }
}
