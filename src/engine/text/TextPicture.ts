import { Rectangle, Texture } from 'pixi.js';
import { type TextPlace, textPages } from './textPages';

/** Pictures that nobody shows at the moment are kept up to this number: windows open again with the same texts. */
const spareLimit = 200;
/** Wider pictures than this many pixels are more than some phones can draw. */
const widest = 4096;

const byKey = new Map<string, TextPicture>();
/** Without users, the longest unused first. */
const spare = new Set<TextPicture>();

/** How to paint a text that is not painted yet. Lengths are design pixels. */
export interface Painting {
  /** Equal keys are equal pictures. */
  key: string;
  width: number;
  height: number;
  paint(context: CanvasRenderingContext2D): void;
}

/** A painted text. Whoever shows the same one shares it. */
export class TextPicture {
  readonly texture: Texture;
  private users = 0;
  private readonly place: TextPlace;

  /** `together`: it is one of many that are painted in this frame. */
  static take(painting: Painting, resolution: number, together: boolean): TextPicture {
    const scale = Math.min(resolution, widest / painting.width);
    const key = `${scale}|${painting.key}`;
    let picture = byKey.get(key);
    if (!picture) byKey.set(key, (picture = new TextPicture(key, painting, scale, together)));
    picture.users++;
    spare.delete(picture);
    return picture;
  }

  private constructor(
    private readonly key: string,
    { width, height, paint }: Painting,
    scale: number,
    together: boolean,
  ) {
    // Whole pixels, or the renderer stretches them.
    const wide = Math.ceil(width * scale);
    const high = Math.ceil(height * scale);
    this.place = textPages.take(wide, high, together);
    const { page, spot } = this.place;
    const { context, source } = page;
    const { x, y } = spot;
    context.save();
    context.beginPath();
    context.rect(x, y, spot.width, spot.height);
    context.clip();
    context.clearRect(x, y, spot.width, spot.height);
    context.translate(x, y);
    context.scale(scale, scale);
    paint(context);
    context.restore();
    this.texture = new Texture({
      source,
      frame: new Rectangle(x, y, wide, high),
      orig: new Rectangle(0, 0, wide / scale, high / scale),
    });
  }

  release() {
    if (--this.users) return;
    if (!textPages.isShared(this.place)) return this.end();
    spare.add(this);
    if (spare.size > spareLimit) for (const oldest of spare) return oldest.end();
  }

  private end() {
    spare.delete(this);
    byKey.delete(this.key);
    this.texture.destroy();
    textPages.giveBack(this.place);
  }

  /** Ends all that nobody shows. */
  static dropSpare() {
    for (const picture of spare) picture.end();
  }
}
