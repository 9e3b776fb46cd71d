import type { Follower } from '../Input';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { Image } from './Image';
import type { ScrollBar } from './ScrollBar';
import { partSkin } from './states';

/** What is seen of a scroll bar with a skin, and can be dragged. It hides while there is nothing to scroll. */
export class ScrollThumb implements Follower {
  private readonly track = new Image();
  private readonly knob = new Image();
  private grip = 0;

  constructor(
    private readonly bar: ScrollBar,
    readonly skin: string,
  ) {
    this.track.skin = skin;
    this.knob.skin = partSkin(skin, 'thumb');
    bar.addChild(this.track, this.knob);
    for (const image of [this.track, this.knob]) image.on('loaded', this.fit, this);
    this.fit();
  }

  private get length(): number {
    return this.bar.vertical ? this.bar.height : this.bar.width;
  }

  private get size(): number {
    return Math.max(40, this.length * Math.min(1, this.bar.thumbPercent));
  }

  fit() {
    const { bar, track, knob, length, size } = this;
    track.visible = knob.visible = bar.canScroll;
    if (!bar.canScroll) return;
    const { vertical } = bar;
    const start = ((length - size) * (bar.value - bar.min)) / (bar.max - bar.min);
    // Pulled beyond an end, the thumb is squeezed there.
    const squeezed = Math.max(20, size - Math.abs(bar.overshoot));
    const place = Math.round(bar.overshoot > 0 ? start + size - squeezed : start);
    if (vertical) {
      track.height = length;
      knob.height = squeezed;
      knob.y = place;
    } else {
      track.width = length;
      knob.width = squeezed;
      knob.x = place;
    }
  }

  /** The content behind the bar is not dragged along, which would go the other way. */
  press(event: PointerEvent) {
    event.stopPropagation();
    this.bar.stopScroll();
    this.grip = this.placeOf(event.stageX, event.stageY) - this.bar.value;
    stage.input.follow(this, event.pointerId);
  }

  follow(x: number, y: number): boolean {
    if (!this.bar.destroyed) this.bar.value = this.placeOf(x, y) - this.grip;
    return true;
  }

  letGo() {}

  /** The scroll value that belongs to a point of the track. */
  private placeOf(x: number, y: number): number {
    const { bar, length, size } = this;
    const point = bar.toLocal({ x, y });
    return ((bar.vertical ? point.y : point.x) * (bar.max - bar.min)) / Math.max(1, length - size);
  }

  remove() {
    this.track.destroy();
    this.knob.destroy();
  }
}
