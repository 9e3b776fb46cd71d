import type { Label } from '#engine/text/Label';
import { quadOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { StrUtil } from '#frame/util/StrUtil';

/** In ms. */
const time = 400;

/** A label's number on its way. */
class Counter {
  private value = 0;

  constructor(
    private readonly label: Label,
    private readonly write: (value: number) => string,
  ) {}

  /** Ends its tween. */
  get destroyed(): boolean {
    return this.label.destroyed;
  }

  get shown(): number {
    return this.value;
  }

  set shown(value: number) {
    this.value = value;
    this.label.text = this.write(Math.round(value));
  }
}

const counters = new WeakMap<Label, Counter>();

/** Writes a number. One that has `grown` runs up from what stood there; when it grows again meanwhile, it simply goes on. */
export function countUp(label: Label, value: number, grown: boolean, write: (value: number) => string = StrUtil.brief) {
  let counter = counters.get(label);
  if (!counter) counters.set(label, (counter = new Counter(label, write)));
  stopTweens(counter);
  if (grown && value > counter.shown) tween(counter, { shown: value }, time, { ease: quadOut });
  else counter.shown = value;
}
