import type { Follower } from '../Input';
import type { PointerEvent } from '../Pointer';
import { stage } from '../Stage';
import { registerClass } from '../scene/registry';
import { FilledBar } from './FilledBar';
import { Image } from './Image';
import { partSkin } from './states';

/** A finger that moved this far along the track means the slider, not what scrolls behind it. */
const start = 4;

/** Lets the player choose a number by dragging or tapping. 'change' and the handler hear of that, not of code. */
export class Slider extends FilledBar implements Follower {
  changeHandler: ((value: number) => void) | null = null;
  private least = 0;
  private most = 100;
  private present = 0;
  private readonly thumb = new Image();
  private dragging = false;
  private pressX = 0;
  private pressY = 0;

  constructor() {
    super();
    this.thumb.mouseEnabled = false;
    this.thumb.on('loaded', this.fill, this);
    this.addChild(this.thumb);
  }

  override get skin(): string {
    return super.skin;
  }

  override set skin(value: string) {
    super.skin = value;
    this.thumb.skin = partSkin(value, 'thumb');
  }

  get min(): number {
    return this.least;
  }

  set min(value: number) {
    this.least = value;
    this.value = this.present;
  }

  get max(): number {
    return this.most;
  }

  set max(value: number) {
    this.most = value;
    this.value = this.present;
  }

  get value(): number {
    return this.present;
  }

  set value(value: number) {
    this.present = Math.max(this.least, Math.min(this.most, value || 0));
    this.fill();
  }

  protected get share(): number {
    return this.most > this.least ? (this.present - this.least) / (this.most - this.least) : 0;
  }

  protected override fill() {
    super.fill();
    const { thumb, width, height, share } = this;
    thumb?.position.set((width - thumb.width) * share, (height - thumb.height) / 2);
  }

  override hits(x: number, y: number): boolean {
    const beside = Math.max(0, 64 - this.height) / 2;
    return x >= 0 && x < this.width && y >= -beside && y < this.height + beside;
  }

  // ---- finger

  override onPointer({ type, pointerId, stageX, stageY }: PointerEvent) {
    if (type === 'mousedown') {
      this.pressX = stageX;
      this.pressY = stageY;
      stage.input.follow(this, pointerId);
    } else if (type === 'click') this.take(stageX, stageY);
  }

  follow(x: number, y: number): boolean {
    if (this.destroyed || this.disabled) return false;
    const along = Math.abs(x - this.pressX);
    this.dragging ||= along > start && along > Math.abs(y - this.pressY);
    if (this.dragging) this.take(x, y);
    return this.dragging;
  }

  letGo() {
    this.dragging = false;
  }

  private take(x: number, y: number) {
    const half = this.thumb.width / 2;
    const share = (this.toLocal({ x, y }).x - half) / Math.max(1, this.width - 2 * half);
    const before = this.present;
    this.value = this.least + share * (this.most - this.least);
    if (this.present === before) return;
    this.changeHandler?.(this.present);
    this.emit('change', this.present);
  }
}

registerClass('Slider', Slider);
