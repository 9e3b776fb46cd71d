import { Image } from './Image';
import type { ScrollBar } from './ScrollBar';
import { partSkin } from './states';

/** What is seen of a scroll bar with a skin. It hides while there is nothing to scroll. */
export class ScrollThumb {
  private readonly track = new Image();
  private readonly knob = new Image();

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

  fit() {
    const { bar, track, knob } = this;
    track.visible = knob.visible = bar.canScroll;
    if (!bar.canScroll) return;
    const { vertical } = bar;
    const length = vertical ? bar.height : bar.width;
    const size = Math.max(40, length * Math.min(1, bar.thumbPercent));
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

  remove() {
    this.track.destroy();
    this.knob.destroy();
  }
}
