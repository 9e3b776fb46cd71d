import { ExtensionType, type GlTexture, type ImageResource, TextureSource } from 'pixi.js';
import { clock } from '../clock';
import type { CardImage } from './CardImage';
import { FreeRoom, type Spot } from './FreeRoom';

/** Sides in pixels: of a page, and of the largest images on one. */
const [pageSize, largest] = [2048, 1024];
/** Between images, since shrunken ones are drawn from a little around them. */
const gap = 4;

/** A texture that small images of one resolution share. */
export class ImagePage extends TextureSource {
  /** Whether the renderer gains by them. */
  static isUsed = false;
  private static readonly pages: ImagePage[] = [];

  override uploadMethodId = 'page';
  /** Those that the graphics card does not have yet. */
  readonly fresh = new Set<CardImage>();
  readonly images = new Set<CardImage>();
  /** Others have lain here before: their pixels must go. */
  isWorn = false;
  private readonly room = new FreeRoom(pageSize, pageSize);

  /** Null for an image that is to be by itself. */
  static place(image: ImageResource, resolution: number): { page: ImagePage; spot: Spot } | null {
    const { width, height } = image as HTMLCanvasElement;
    if (!ImagePage.isUsed || width > largest || height > largest) return null;
    for (const page of ImagePage.pages) {
      const spot = page.resolution === resolution ? page.room.take(width + gap, height + gap) : null;
      if (spot) return { page, spot };
    }
    const page = new ImagePage(resolution);
    ImagePage.pages.push(page);
    return { page, spot: page.room.take(width + gap, height + gap)! };
  }

  private constructor(resolution: number) {
    const side = pageSize / resolution;
    super({ width: side, height: side, resolution, label: 'images', autoGenerateMipmaps: true });
  }

  add(image: CardImage) {
    this.images.add(image);
    this.fresh.add(image);
    clock.callLater(this, this.update); // those that come together are sent together
  }

  remove(image: CardImage) {
    if (!this.images.delete(image)) return;
    this.fresh.delete(image);
    this.isWorn = true;
    (image.resource as { close?: () => void }).close?.();
    if (!this.room.giveBack(image.spot!) || ImagePage.pages.length === 1) return;
    ImagePage.pages.splice(ImagePage.pages.indexOf(this), 1);
    clock.clearAll(this);
    this.destroy();
  }

  at(x: number, y: number): CardImage | null {
    for (const image of this.images) {
      const { spot } = image;
      if (spot && x >= spot.x && y >= spot.y && x < spot.x + spot.width && y < spot.y + spot.height) return image;
    }
    return null;
  }
}

/** Sends a page's new images to the graphics card; all of them to one that has just lost everything. */
export const pageUploader = {
  extension: { type: ExtensionType.TextureUploaderWebGL, name: 'page' },
  id: 'page',
  upload(page: ImagePage, texture: GlTexture, gl: WebGL2RenderingContext) {
    const { TEXTURE_2D } = gl;
    const { format, type } = texture;
    const isNew = texture.width !== pageSize;
    const isClean = isNew || !page.isWorn;
    if (isNew) {
      gl.texImage2D(TEXTURE_2D, 0, texture.internalFormat, pageSize, pageSize, 0, format, type, null);
      texture.width = texture.height = pageSize;
    }
    for (const { spot, resource } of isNew ? page.images : page.fresh) {
      const { x, y, width, height } = spot!;
      const blank = isClean ? null : new Uint8Array(width * height * 4);
      if (blank) gl.texSubImage2D(TEXTURE_2D, 0, x, y, width, height, format, type, blank);
      gl.texSubImage2D(TEXTURE_2D, 0, x, y, format, type, resource as TexImageSource);
    }
    page.fresh.clear();
  },
};
