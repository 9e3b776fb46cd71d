import type { Node } from '#engine/Node';
import { randomLook } from '#engine/random';
import { single } from '#mvc/instances';
import { MapFacade } from '#world/facade/MapFacade';
import { HurtNum } from './HurtNum';

/** Numbers that come together lie so far apart at most, to each side; pixels. */
const scatter = 12;

/** The numbers over the heads of those who are hurt and healed. */
export class HurtNumManager {
  private readonly free: HurtNum[] = [];
  private readonly used = new Set<HurtNum>();

  static get it(): HurtNumManager {
    return single(HurtNumManager);
  }

  /** How many are seen now. */
  get count(): number {
    return this.used.size;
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
  ) {
    const number = this.take();
    this.used.add(number);
    const end = () => {
      this.used.delete(number);
      if (!number.isDestroy) this.free.push(number);
    };
    number.start(value, x + (jitter ? scatter * (randomLook() * 2 - 1) : 0), y, end, crit, text, layer, extra);
  }

  private take(): HurtNum {
    const number = this.free.pop();
    return number && !number.isDestroy ? number : new HurtNum();
  }

  clear() {
    for (const number of [...this.free, ...this.used]) number.recycle(true);
    this.free.length = 0;
    this.used.clear();
  }
}
