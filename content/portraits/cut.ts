import sharp from 'sharp';
import type { SkeletonFile } from '../../src/engine/load/formats';

export interface Format {
  width: number;
  height: number;
  /** Down to so far below the crown of a person's head; all of a figure that has none. */
  reach?: number;
  resolution?: number;
}

/** Cuts a portrait out of a figure that was painted with room around it. */
export async function cut(
  whole: Buffer,
  bounds: SkeletonFile['bounds'],
  fineness: number,
  { width, height, reach, resolution = 2 }: Format,
): Promise<Buffer> {
  const room = Math.max(bounds.width, bounds.height);
  const trimmed = await sharp(whole).trim().toBuffer({ resolveWithObject: true });
  let shown = sharp(trimmed.data);
  if (reach) {
    const top = -(trimmed.info.trimOffsetTop ?? 0);
    const depth = Math.round((room * 1.5 + bounds.y + reach) * fineness - top);
    const across = Math.round((depth * width) / height);
    shown = sharp(whole).extract({
      left: Math.round(room * fineness - across / 2),
      top,
      width: across,
      height: depth,
    });
  }
  const size = { width: width * resolution, height: height * resolution };
  return shown
    .resize({ ...size, fit: 'contain', background: '#0000' })
    .png()
    .toBuffer();
}
