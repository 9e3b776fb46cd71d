// Pictures from the emoji set, soft and rounded like all our drawings.
import { readFile } from 'node:fs/promises';
import sharp from 'sharp';
import { codeOf, kept } from '../kept';
import { resolution } from '../theme/resolution';

const folder = 'node_modules/@lobehub/fluent-emoji-3d/assets';

export interface EmojiOptions {
  /** Cuts off the empty edges first, so that the thing itself fills the size. */
  trim?: boolean;
  scale?: number;
}

/**
 * The picture of an emoji in a square of `size` design pixels, as PNG. The name is the sign itself ("⚓"), so that
 * a list of pictures can be read; of signs with several forms the coloured one is taken.
 */
export const emoji = (
  sign: string,
  size: number,
  { trim = false, scale = resolution }: EmojiOptions = {},
): Promise<Buffer> =>
  kept(codeOf('art/emoji.ts'), [sign, size, scale, String(trim)], () => fit(sign, size, trim, scale));

async function fit(sign: string, size: number, trim: boolean, scale: number): Promise<Buffer> {
  let picture = sharp(await readEmoji(sign));
  if (trim) picture = sharp(await picture.trim({ threshold: 1 }).png().toBuffer());
  const side = Math.round(size * scale);
  return picture
    .resize(side, side, { fit: 'contain', background: '#00000000', kernel: 'lanczos3' })
    .png({ compressionLevel: 1 })
    .toBuffer();
}

async function readEmoji(sign: string): Promise<Buffer> {
  const code = [...sign].map(letter => letter.codePointAt(0)!.toString(16).padStart(4, '0')).join('-');
  const plain = code.replaceAll('-fe0f', '');
  for (const name of [code, plain, `${plain}-fe0f`]) {
    const file = await readFile(`${folder}/${name}.webp`).catch(() => undefined);
    if (file) return file;
  }
  throw new Error(`The emoji set has no picture of ${sign} (${code})`);
}
