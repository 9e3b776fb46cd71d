import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { randomLook } from '#engine/random';
import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import { HurtNum, styleOf } from './HurtNum';

/** Numbers that come together lie so far apart at most, to each side; pixels. */
const scatter = 12;
/** Where many come at once they stand in lines, one above the other. */
const lines = 3;
const [width, lineHeight] = [80, 30];

/** From whom a number comes, and where it drifts: 1 to the right, -1 to the left. */
export interface Origin {
  isDealt: boolean;
  way: number;
}

const nobody: Origin = { isDealt: false, way: 0 };

/** The numbers over the heads of those who are hurt and healed. One walk a frame moves all of them. */
export class HurtNumManager {
  private readonly free: HurtNum[] = [];
  private used: HurtNum[] = [];

  static get it(): HurtNumManager {
    return single(HurtNumManager);
  }

  /** How many are seen now. */
  get count(): number {
    return this.used.length;
  }

  /** A text stands in the number's place; `extra` gives it the colour of experience. */
  showDamageNum(
    value: number,
    x: number,
    y: number,
    crit = false,
    text = '',
    layer: Node | null = MapFacade.it.topLayer,
    jitter = true,
    extra = false,
    { isDealt, way }: Origin = nobody,
  ): HurtNum | null {
    if (!layer || layer.destroyed) return null;
    const number = this.take();
    const style = styleOf(value, crit, text, extra, isDealt);
    const aside = jitter ? scatter * (randomLook() * 2 - 1) : 0;
    number.start(style, layer, x + aside, this.freeLine(x, y), clock.now, crit && !text && value < 0, way, !!text);
    if (!this.used.length) clock.frameLoop(1, this, this.move);
    this.used.push(number);
    return number;
  }

  /** The lowest line over a head in which no other number can still be read. */
  private freeLine(x: number, y: number): number {
    for (let line = 0; line < lines; line++) {
      const top = y - line * lineHeight;
      const isTaken = this.used.some(
        number =>
          Math.abs(x - number.x) < width && Math.abs(top - number.y) < lineHeight * 0.8 && number.canBeRead(clock.now),
      );
      if (!isTaken) return top;
    }
    return y;
  }

  private move() {
    this.used = this.used.filter(number => {
      if (number.move(clock.now)) return true;
      number.recycle();
      if (!number.isDestroy) this.free.push(number);
      return false;
    });
    if (!this.used.length) clock.clear(this, this.move);
  }

  private take(): HurtNum {
    const number = this.free.pop();
    return number && !number.isDestroy ? number : new HurtNum();
  }

  clear() {
    for (const number of [...this.free, ...this.used]) number.recycle(true);
    this.free.length = 0;
    this.used.length = 0;
    clock.clear(this, this.move);
  }
}
