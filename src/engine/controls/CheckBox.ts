import { registerClass } from '../scene/registry';
import { Button } from './Button';

/** Between the box and its caption. */
const gap = 10;

/**
 * A box to tick, with its caption at the right. Click handlers find `selected` already changed; 'change' tells of taps,
 * not of changes by code.
 */
export class CheckBox extends Button {
  override toggle = true;

  constructor() {
    super();
    this.face.on('loaded', this.arrange, this); // it stands by the picture's size
  }

  protected override arrange() {
    const { face, words } = this;
    const { height } = this;
    face.y = Math.round((height - face.height) / 2) + this.sinking;
    words?.position.set(face.width + gap, Math.round((height - words.height) / 2));
  }

  protected override naturalWidth(): number {
    return this.face.width + (this.label ? gap + this.words!.width : 0);
  }

  protected override naturalHeight(): number {
    return Math.max(this.face.height, this.words?.height ?? 0);
  }

  /** The box keeps its picture's size. */
  protected override onResize() {
    this.arrange();
  }
}

registerClass('CheckBox', CheckBox);
