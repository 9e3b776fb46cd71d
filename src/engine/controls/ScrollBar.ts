import { clock } from '../clock';
import type { PointerEvent } from '../Pointer';
import { registerClass } from '../scene/registry';
import { Box } from './Box';
import { ScrollThumb } from './ScrollThumb';

/** What remains of the speed after each millisecond of rolling. */
const rolling = 0.9975;
/** How fast pulled-out content comes back: the larger the faster. */
const spring = 1 / 70;
/** Slower than this, in pixels a millisecond, it stands. */
const standstill = 0.03;
/** Content can be pulled out as far as this. */
const reach = 160;

/**
 * One direction in which a list or panel scrolls. `value` stays between `min` and `max`; pulled beyond an end, the
 * content gives way by `overshoot` and springs back. Without a skin nothing is drawn and everything else works.
 * Emits 'change' with every new value or range, 'move' whenever the content moves, 'end' when a motion has ended.
 */
export class ScrollBar extends Box {
  vertical = true;
  /** Hears of what 'change' tells; one at a time. */
  changeHandler: ((value: number) => void) | null = null;
  /** A turn of the wheel scrolls at least this far. */
  scrollSize = 1;
  overshoot = 0;
  /** Whether the ends give way. */
  elastic = true;

  private least = 0;
  private most = 0;
  private present = 0;
  private share = 1;
  private speed = 0;
  private held = false;
  private pulled = 0;
  private thumb: ScrollThumb | null = null;

  get min(): number {
    return this.least;
  }

  set min(value: number) {
    this.setScroll(value, this.most, this.present);
  }

  get max(): number {
    return this.most;
  }

  set max(value: number) {
    this.setScroll(this.least, value, this.present);
  }

  get value(): number {
    return this.present;
  }

  set value(value: number) {
    this.setScroll(this.least, this.most, value);
  }

  /** Range and value at once. The range ends where it begins when `max` is smaller. */
  setScroll(min: number, max: number, value: number) {
    const most = Math.max(min, max);
    const next = Math.min(most, Math.max(min, value || 0));
    if (min === this.least && most === this.most && next === this.present) return;
    this.least = min;
    this.most = most;
    this.present = next;
    if (!this.canScroll) this.overshoot = 0;
    this.moved();
    this.changeHandler?.(this.present);
    this.emit('change', this.present);
  }

  get canScroll(): boolean {
    return this.most > this.least;
  }

  /** Where the content stands: the value, and how far it is pulled out. */
  get offset(): number {
    return this.present + this.overshoot;
  }

  /** The part of the content that is in view: the thumb's length. */
  get thumbPercent(): number {
    return this.share;
  }

  set thumbPercent(value: number) {
    this.share = value;
    this.thumb?.fit();
  }

  get skin(): string {
    return this.thumb?.skin ?? '';
  }

  set skin(value: string) {
    if (value === this.skin) return;
    this.thumb?.remove();
    this.thumb = value ? new ScrollThumb(this, value) : null;
  }

  // ---- motion

  get isRolling(): boolean {
    return !this.held && Math.abs(this.speed) > standstill;
  }

  /** Ends what it does by itself. A finger that holds the content goes on. */
  stopScroll() {
    this.speed = 0;
  }

  /** A finger takes hold of the content. */
  hold() {
    this.held = true;
    this.speed = this.pulled = 0;
    clock.frameLoop(1, this, this.run);
  }

  pull(distance: number) {
    this.pulled += distance;
    this.push(distance);
  }

  /** The content rolls on at the speed that the finger had. */
  release() {
    this.held = false;
    if (!clock.has(this, this.run)) clock.frameLoop(1, this, this.run);
  }

  private run() {
    const { delta } = clock;
    if (this.held) {
      this.speed = this.speed * 0.4 + (this.pulled / delta) * 0.6;
      this.pulled = 0;
      return;
    }
    if (this.overshoot) this.springBack(delta);
    else {
      this.push((this.speed * (rolling ** delta - 1)) / Math.log(rolling));
      this.speed *= rolling ** delta;
    }
    if (this.overshoot || this.isRolling) return;
    clock.clear(this, this.run);
    this.speed = 0;
    if (this.present < this.most) this.value = Math.round(this.present); // texts are sharp on whole pixels
    this.emit('end');
  }

  /** Beyond the ends every pixel of the finger counts for less. */
  private push(distance: number) {
    const back = this.overshoot * distance < 0 ? clampTo(distance, this.overshoot) : 0;
    this.overshoot += back;
    const wanted = this.present + distance - back;
    const next = Math.min(this.most, Math.max(this.least, wanted));
    if (this.elastic && this.canScroll) {
      this.overshoot += (wanted - next) * 0.5 * Math.max(0, 1 - Math.abs(this.overshoot) / reach);
    } else if (next !== wanted) this.speed = 0;
    if (next === this.present) this.moved();
    else this.value = next;
  }

  private springBack(delta: number) {
    const push = this.speed + spring * this.overshoot;
    const fade = Math.exp(-spring * delta);
    const next = (this.overshoot + push * delta) * fade;
    this.speed = (this.speed - spring * push * delta) * fade;
    const isBack = next * this.overshoot <= 0;
    this.overshoot = isBack ? 0 : next;
    if (isBack)
      this.push(next); // thrown back, it rolls on
    else if (Math.abs(next) < 0.5 && Math.abs(this.speed) < standstill) this.overshoot = this.speed = 0;
    this.moved();
  }

  override onPointer(event: PointerEvent) {
    if (event.type === 'mousedown' && this.canScroll) this.thumb?.press(event);
  }

  private moved() {
    this.thumb?.fit();
    this.emit('move');
  }

  protected override onResize() {
    super.onResize();
    this.thumb?.fit();
  }
}

/** As much of a way back as there is to go. */
const clampTo = (distance: number, overshoot: number) =>
  Math.abs(distance) > Math.abs(overshoot) ? -overshoot : distance;

registerClass('ScrollBar', ScrollBar);
