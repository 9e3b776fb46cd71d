import { type ImageResource, ImageSource, type Texture, type TextureSource } from 'pixi.js';
import { endSource } from './endSource';
import type { Spot } from './FreeRoom';
import { ImagePage } from './ImagePage';

/** Where the pixels of a texture lie: in an image, at a place in image pixels. */
interface Pixels {
  image: CanvasImageSource;
  left: number;
  top: number;
}

/**
 * An image as the graphics card has it: by itself, or on a page with others. A card draws only from a few textures at a
 * time, and figures, effects and flashes would be hundreds.
 */
export class CardImage {
  /** Set where there is a card: sends an image as soon as it is there. Those of a new window would hold up its first frame. */
  static send: ((source: TextureSource) => void) | null = null;
  private readonly companions: (() => void)[] = [];

  private constructor(
    readonly source: TextureSource,
    readonly resource: ImageResource,
    readonly spot: Spot | null,
  ) {}

  /** `mayShare`: all its users know that their part of it begins at (`x`, `y`). */
  static of(resource: ImageResource, resolution: number, label: string, mayShare = true): CardImage {
    const place = mayShare ? ImagePage.place(resource, resolution) : null;
    const options = { resource, resolution, label: label.slice(0, 200), autoGenerateMipmaps: true };
    const image = new CardImage(place?.page ?? new ImageSource(options), resource, place?.spot ?? null);
    if (place) place.page.add(image);
    else CardImage.send?.(image.source);
    return image;
  }

  /** Of a texture that lies among others; null for all else. */
  static behind({ source, frame }: Texture): CardImage | null {
    return source instanceof ImagePage ? source.at(frame.x * source.resolution, frame.y * source.resolution) : null;
  }

  /** In pixels of its source. */
  get x(): number {
    return this.spot?.x ?? 0;
  }

  get y(): number {
    return this.spot?.y ?? 0;
  }

  /** What was made from it goes with it. */
  onEnd(run: () => void) {
    this.companions.push(run);
  }

  end() {
    for (const run of this.companions.splice(0)) run();
    if (this.source instanceof ImagePage) this.source.remove(this);
    else endSource(this.source);
  }
}

/** For whoever paints with a texture on a canvas; null if it has no pixels there. */
export function pixelsOf(texture: Texture): Pixels | null {
  const { source, frame } = texture;
  const shared = CardImage.behind(texture);
  const image = (shared?.resource ?? source.resource) as CanvasImageSource | undefined;
  if (!image) return null;
  const scale = source.resolution;
  return { image, left: frame.x * scale - (shared?.x ?? 0), top: frame.y * scale - (shared?.y ?? 0) };
}
