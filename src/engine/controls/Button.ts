import type { Follower } from '../Input';
import type { Node } from '../Node';
import { isTouched, type PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { registerClass } from '../scene/registry';
import { Captioned } from './Captioned';
import { Image } from './Image';
import { partSkin } from './states';

/** A finger needs this much, however small the picture is. */
const touch = 64;
/** How far a button gives way that has no picture of its own for it. */
const depth = 3;

/**
 * A picture to tap, with a caption and an icon. Its size is the picture's unless one is set. "-on" and "-pressed" pictures
 * are used where there are some.
 */
export class Button extends Captioned implements Follower {
  /** Each click turns `selected` over, before click handlers run, and emits 'change'. */
  toggle = false;
  protected readonly face = new Image();
  protected sinking = 0;
  private path = '';
  private chosen = false;
  private pressed = false;

  constructor() {
    super();
    this.addChild(this.face);
    this.face.mouseEnabled = false; // the button itself is what is tapped
    this.face.on('loaded', () => this.emit('loaded'));
  }

  // ---- picture

  get skin(): string {
    return this.path;
  }

  set skin(value: string) {
    if (value === this.path) return;
    this.path = value ?? '';
    this.dress();
  }

  get slice(): string {
    return this.face.slice;
  }

  set slice(value: string) {
    this.face.slice = value;
  }

  get selected(): boolean {
    return this.chosen;
  }

  set selected(value: boolean) {
    if (value === this.chosen) return;
    this.chosen = value;
    this.dress();
  }

  protected get isOn(): boolean {
    return this.chosen;
  }

  /** Shows the state that the button is in. */
  private dress() {
    const on = this.chosen ? partSkin(this.path, 'on') : '';
    const down = this.pressed && !on ? partSkin(this.path, 'pressed') : '';
    this.face.skin = on || down || this.path;
    this.face.y = this.sinking = this.pressed && !down ? depth : 0;
    this.recolor();
    this.arrange();
  }

  // ---- size

  protected override naturalWidth(): number {
    return this.face.width || super.naturalWidth();
  }

  protected override naturalHeight(): number {
    return this.face.height || super.naturalHeight();
  }

  protected override onResize() {
    this.face.size(this.hasOwnWidth ? this.width : Number.NaN, this.hasOwnHeight ? this.height : Number.NaN);
    super.onResize();
  }

  protected override onChildResized(child: Node) {
    if (child !== this.face) super.onChildResized(child);
    else if (!(this.hasOwnWidth && this.hasOwnHeight)) this.resized();
  }

  override hits(x: number, y: number): boolean {
    if (this.hitArea || this.mouseThrough) return super.hits(x, y);
    return isTouched(this, x, y, touch);
  }

  // ---- finger

  override get answersTaps(): boolean {
    return this.toggle;
  }

  override onPointer({ type, pointerId }: PointerEvent) {
    if (type === 'mousedown') {
      this.press(true);
      stage.input.follow(this, pointerId);
    } else if (type === 'click' && this.toggle) {
      this.selected = !this.selected;
      this.emit('change');
    }
  }

  private press(value: boolean) {
    if (value === this.pressed || this.destroyed) return;
    this.pressed = value;
    this.dress();
  }

  follow(x: number, y: number): boolean {
    if (!this.destroyed) {
      const point = this.toLocal({ x, y });
      this.press(this.hits(point.x, point.y));
    }
    return false;
  }

  letGo() {
    this.press(false);
  }
}

registerClass('Button', Button);
