import { Rectangle, Texture } from 'pixi.js';
import { addresses } from './addresses';
import { CardImage } from './CardImage';
import { files } from './files';
import type { AtlasFile, AtlasFrame } from './formats';

/** One big image on the graphics card and the pictures in it; or a single picture with a file of its own. */
export class Sheet {
  private textures = new Map<string, Texture>();

  constructor(
    readonly path: string,
    private image: CardImage,
    private frames: Record<string, AtlasFrame> | null,
  ) {}

  /** The paths of its pictures. */
  get pictures(): string[] {
    return this.frames ? Object.keys(this.frames) : [this.path];
  }

  texture(picture: string): Texture | null {
    let texture = this.textures.get(picture);
    if (texture) return texture;
    if (!this.frames) texture = new Texture({ source: this.image.source, label: picture });
    else if (Object.hasOwn(this.frames, picture)) texture = cut(this.image, this.frames[picture], picture);
    else return null;
    this.textures.set(picture, texture);
    return texture;
  }

  destroy() {
    for (const texture of this.textures.values()) texture.destroy();
    this.image.end();
  }
}

function cut(image: CardImage, frame: AtlasFrame, label: string): Texture {
  const { source } = image;
  const scale = 1 / source.resolution;
  const area = (x: number, y: number, width: number, height: number) =>
    new Rectangle(x * scale, y * scale, width * scale, height * scale);
  const { x, y, width, height, full, offset = [0, 0], slice } = frame;
  return new Texture({
    source,
    label,
    frame: area(image.x + x, image.y + y, width, height),
    orig: full && area(0, 0, ...full),
    trim: full && area(...offset, width, height),
    defaultBorders: slice && { left: slice[0], top: slice[1], right: slice[2], bottom: slice[3] },
  });
}

/** Loads an atlas with its image, or a single image. */
export async function loadSheet(path: string, priority: number): Promise<Sheet | null> {
  if (!path.endsWith('.atlas')) {
    const resource = await files.read(path, 'image', priority);
    return resource && new Sheet(path, CardImage.of(resource, 1, path, false), null);
  }
  const text = await files.read(path, 'text', priority);
  if (text === null) return null;
  const { image, resolution, frames } = JSON.parse(text) as AtlasFile;
  const file = path.slice(0, path.lastIndexOf('/') + 1) + image;
  const resource = await files.read(file, 'image', priority, path);
  if (!resource) return null;
  addresses.addAtlas(path, Object.keys(frames));
  return new Sheet(path, CardImage.of(resource, resolution, file), frames);
}
