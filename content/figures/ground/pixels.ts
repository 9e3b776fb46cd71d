import sharp from 'sharp';
import { clamp, mix } from './noise';

/** Red, green, blue and alpha, each from 0 to 255. */
export type Pixel = [red: number, green: number, blue: number, alpha: number];

export const clear: Pixel = [0, 0, 0, 0];

const known = new Map<string, number[]>();

export function colour(hex: string, alpha = 1): Pixel {
  let parts = known.get(hex);
  if (!parts) known.set(hex, (parts = [1, 3, 5].map(start => Number.parseInt(hex.slice(start, start + 2), 16))));
  return [parts[0], parts[1], parts[2], 255 * alpha];
}

export const blend = (from: Pixel, to: Pixel, share: number): Pixel => [
  mix(from[0], to[0], share),
  mix(from[1], to[1], share),
  mix(from[2], to[2], share),
  mix(from[3], to[3], share),
];

export const faded = ([red, green, blue, alpha]: Pixel, share: number): Pixel => [
  red,
  green,
  blue,
  alpha * clamp(share),
];

/** A picture computed pixel by pixel. */
export function picture(width: number, height: number, at: (x: number, y: number) => Pixel) {
  const data = Buffer.alloc(width * height * 4);
  for (let y = 0, index = 0; y < height; y++)
    for (let x = 0; x < width; x++) for (const value of at(x, y)) data[index++] = clamp(Math.round(value), 0, 255);
  return sharp(data, { raw: { width, height, channels: 4 } });
}
