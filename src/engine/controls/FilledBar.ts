import { Node } from '../Node';
import { Image } from './Image';
import { partSkin } from './states';

/** The base of ProgressBar and Slider: a track, and its "-fill" picture up to the present place. */
export abstract class FilledBar extends Node {
  protected readonly track = new Image();
  protected readonly filling = new Image();

  constructor() {
    super();
    for (const image of [this.track, this.filling]) {
      image.mouseEnabled = false;
      image.on('loaded', this.fill, this);
      this.addChild(image);
    }
  }

  /** From 0 to 1. */
  protected abstract readonly share: number;

  get skin(): string {
    return this.track.skin;
  }

  /** A picture without a filling is its own filling, on nothing. */
  set skin(value: string) {
    const fill = partSkin(value, 'fill');
    this.track.skin = value;
    this.track.visible = !!fill;
    this.filling.skin = fill || value;
    this.fill();
  }

  /** The track's rim: what the filling's picture is smaller than the track's. */
  protected get rim(): number {
    const track = this.track.texture?.height ?? 0;
    return Math.max(0, track - (this.filling.texture?.height ?? track)) / 2;
  }

  protected fill() {
    const { rim, filling, share } = this;
    const height = this.height - 2 * rim;
    filling.visible = share > 0;
    filling.position.set(rim, rim);
    // A filling shorter than it is high would lose its round ends.
    filling.size(Math.max(height, (this.width - 2 * rim) * share), height);
  }

  protected override naturalWidth(): number {
    return this.track.texture?.width ?? 0;
  }

  protected override naturalHeight(): number {
    return this.track.texture?.height ?? 0;
  }

  protected override onResize() {
    this.track.size(this.hasOwnWidth ? this.width : Number.NaN, this.hasOwnHeight ? this.height : Number.NaN);
    this.fill();
  }

  protected override onChildResized(child: Node) {
    if (child === this.track && !(this.hasOwnWidth && this.hasOwnHeight)) this.resized();
  }
}
