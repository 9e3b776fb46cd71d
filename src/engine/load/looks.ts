import { DOMAdapter, Rectangle, Texture } from 'pixi.js';
import { CardImage, pixelsOf } from './CardImage';

/** How a picture can be painted over: grey, red as if hit, or nearly white. */
export type Look = 'gray' | 'hit' | 'bright';

const paints: Record<Look, (pixels: Uint8ClampedArray) => void> = {
  gray(pixels) {
    for (let at = 0; at < pixels.length; at += 4)
      pixels[at] = pixels[at + 1] = pixels[at + 2] = 0.31 * pixels[at] + 0.61 * pixels[at + 1] + 0.08 * pixels[at + 2];
  },
  hit: pixels => add(pixels, 204, 54, 54),
  bright: pixels => add(pixels, 150, 150, 150),
};

function add(pixels: Uint8ClampedArray, red: number, green: number, blue: number) {
  for (let at = 0; at < pixels.length; at += 4) {
    pixels[at] += red;
    pixels[at + 1] += green;
    pixels[at + 2] += blue;
  }
}

const painted: Record<Look, WeakMap<Texture, Texture>> = {
  gray: new WeakMap(),
  hit: new WeakMap(),
  bright: new WeakMap(),
};

/** A grey copy of a picture. It is made once, and ends with the image that the picture comes from. */
export const grayTexture = (texture: Texture): Texture => paintedTexture(texture, 'gray');

export function paintedTexture(texture: Texture, look: Look): Texture {
  if (!painted[look].has(texture)) paintTogether([texture], look);
  return painted[look].get(texture) ?? texture;
}

/** Paints pictures that are shown together into one image, so that the graphics card draws them in one go. */
export function paintTogether(textures: readonly Texture[], look: Look) {
  const byImage = new Map<object, Texture[]>();
  for (const texture of textures) {
    const image = painted[look].has(texture) ? null : pixelsOf(texture)?.image;
    if (!image) continue;
    const together = byImage.get(image);
    if (together) together.push(texture);
    else byImage.set(image, [texture]);
  }
  for (const together of byImage.values()) paint(together, look);
}

function paint(textures: Texture[], look: Look) {
  const { source } = textures[0];
  const fine = source.resolution;
  // A flash is over before anybody sees that it is coarse, and must not hold up the fight.
  const resolution = look === 'gray' ? fine : fine / 2;
  const places = layOut(textures.map(({ frame }) => [frame.width * resolution, frame.height * resolution]));
  const width = Math.max(...places.map(place => place.right));
  const height = Math.max(...places.map(place => place.bottom));
  const canvas = DOMAdapter.get().createCanvas(width, height) as HTMLCanvasElement;
  const context = canvas.getContext('2d', { willReadFrequently: true });
  if (!context) return; // no page: the pictures stay as they are

  for (const [index, texture] of textures.entries()) {
    const { x, y } = places[index];
    const { image, left, top } = pixelsOf(texture)!;
    const { width: wide, height: high } = texture.frame;
    context.drawImage(image, left, top, wide * fine, high * fine, x, y, wide * resolution, high * resolution);
  }
  const pixels = context.getImageData(0, 0, width, height);
  paints[look](pixels.data);
  context.putImageData(pixels, 0, 0);

  const result = CardImage.of(canvas, fine, look);
  const origin = CardImage.behind(textures[0]);
  if (origin) origin.onEnd(() => result.end());
  else source.once('destroy', () => result.end());
  for (const [index, texture] of textures.entries()) {
    const [left, top] = [result.x + places[index].x, result.y + places[index].y];
    const { width: wide, height: high } = texture.frame;
    const size = resolution / fine; // a coarse one is stretched
    const frame = new Rectangle(left / fine, top / fine, wide * size, high * size);
    const { orig, trim, defaultBorders, label } = texture;
    painted[look].set(texture, new Texture({ source: result.source, frame, orig, trim, defaultBorders, label }));
  }
}

/** Puts rectangles into rows of about 1,024 pixels, with room between them. */
function layOut(sizes: number[][]) {
  let [x, y, rowHeight] = [0, 0, 0];
  return sizes.map(([width, height]) => {
    if (x && x + width > 1024) {
      y += rowHeight;
      x = rowHeight = 0;
    }
    const place = { x, y, right: Math.ceil(x + width), bottom: Math.ceil(y + height) };
    x = place.right + 2;
    rowHeight = Math.max(rowHeight, place.bottom - y + 2);
    return place;
  });
}
