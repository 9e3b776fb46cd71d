import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { randomLook } from '#engine/random';
import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import { HurtNum, styleOf, usual, type Weight } from './HurtNum';

/** Numbers that come together lie so far apart at most, to each side; pixels. */
const scatter = 12;
/** Whatever would hide one that can still be read stands above it, so many times. */
const lines = 5;
/** They may touch a little: the signs have a margin. */
const overlap = 0.62;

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
    weight: Weight = usual,
  ) {
    if (!layer || layer.destroyed) return;
    const number = this.take();
    number.write(styleOf(value, crit, text, extra), weight);
    const aside = jitter ? scatter * (randomLook() * 2 - 1) : 0;
    number.start(layer, x + aside, this.freeLine(number, x + aside, y), clock.now);
    if (!this.used.length) clock.frameLoop(1, this, this.move);
    this.used.push(number);
  }

  /** The lowest line over a head in which it hides no other. */
  private freeLine({ reach }: HurtNum, x: number, y: number): number {
    const readable = this.used.filter(number => number.canBeRead(clock.now));
    let top = y;
    for (let line = 0; line < lines; line++) {
      const other = readable.find(
        number =>
          Math.abs(x - number.x) < (reach.x + number.reach.x) * 0.9 &&
          Math.abs(top - number.y) < (reach.y + number.reach.y) * overlap - 0.5,
      );
      if (!other) return top;
      top = other.y - (reach.y + other.reach.y) * overlap;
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
