import { CanvasSource, DOMAdapter, Rectangle, Texture } from 'pixi.js';

/** Canvases of pictures that nobody shows at the moment are kept for the next ones, up to this number. */
const sparePictures = 80;
/** Wider pictures than this many pixels are more than some phones can draw. */
const widest = 4096;

const byKey = new Map<string, TextPicture>();
/** Without users, the longest unused first. */
const spare = new Set<TextPicture>();

/**
 * A painted text. Whoever shows the same shares it; texts that change again and again keep their canvas, and with it
 * their place in the renderer's batch.
 */
export class TextPicture {
  texture = Texture.EMPTY;
  private key = '';
  private users = 0;
  private readonly source: CanvasSource;
  private readonly context: CanvasRenderingContext2D;

  private constructor(pixelWidth: number, pixelHeight: number) {
    const canvas = DOMAdapter.get().createCanvas(pixelWidth, pixelHeight);
    this.source = new CanvasSource({ resource: canvas, resolution: 1 });
    this.context = canvas.getContext('2d') as CanvasRenderingContext2D;
  }

  /** Width and height are design pixels. `paint` runs if nobody has painted this key yet. `old` is given up. */
  static take(
    key: string,
    width: number,
    height: number,
    resolution: number,
    paint: (context: CanvasRenderingContext2D) => void,
    old: TextPicture | null,
  ): TextPicture {
    const scale = Math.min(resolution, widest / width);
    const fullKey = `${scale}|${key}`;
    let picture = byKey.get(fullKey);
    old?.release();
    if (!picture) {
      // In steps, so that a countdown, whose width changes all the time, fits its canvas.
      const pixelWidth = Math.ceil((width * scale) / 32) * 32;
      const pixelHeight = Math.ceil((height * scale) / 8) * 8;
      picture = TextPicture.blank(pixelWidth, pixelHeight, old);
      picture.paint(fullKey, width, height, scale, paint);
    }
    picture.users++;
    spare.delete(picture);
    return picture;
  }

  private static blank(pixelWidth: number, pixelHeight: number, old: TextPicture | null): TextPicture {
    const fits = ({ source }: TextPicture) => source.pixelWidth === pixelWidth && source.pixelHeight === pixelHeight;
    if (old && !old.users && fits(old)) return old;
    for (const picture of spare) if (fits(picture)) return picture;
    return new TextPicture(pixelWidth, pixelHeight);
  }

  private paint(
    key: string,
    width: number,
    height: number,
    scale: number,
    paint: (context: CanvasRenderingContext2D) => void,
  ) {
    const { context, source } = this;
    byKey.delete(this.key);
    byKey.set(key, this);
    this.key = key;
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, source.pixelWidth, source.pixelHeight);
    context.scale(scale, scale);
    paint(context);
    source.resize(source.pixelWidth / scale, source.pixelHeight / scale, scale);
    source.update();
    this.texture.destroy();
    // Whole pixels, or the renderer stretches them.
    const frame = new Rectangle(0, 0, Math.ceil(width * scale) / scale, Math.ceil(height * scale) / scale);
    this.texture = new Texture({ source, frame });
  }

  release() {
    if (--this.users) return;
    spare.add(this);
    if (spare.size > sparePictures) for (const oldest of spare) return oldest.end();
  }

  private end() {
    spare.delete(this);
    byKey.delete(this.key);
    this.texture.destroy(true);
  }
}
