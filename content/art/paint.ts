// From SVG to pixels. New helpers for drawing belong elsewhere: whatever changes here paints the whole game anew.
import sharp from 'sharp';
import { codeOf, kept } from '../kept';
import { emoji } from './emoji';

/** Painted once for each text and size. */
export const paintText = (text: string, scale: number): Promise<Buffer> =>
  kept(codeOf('art/paint.ts'), [text, scale], () => paintAnew(text, scale));

export async function paintAnew(text: string, scale: number): Promise<Buffer> {
  const parts = await Promise.all(text.split(/(?= (?:emoji|whole-emoji|letters)=")/).map(fillIn));
  return sharp(Buffer.from(parts.join('')), { density: 72 * scale, unlimited: true })
    .png({ compressionLevel: 1 })
    .toBuffer();
}

async function fillIn(part: string): Promise<string> {
  const [mark, kind, name] = /^ (emoji|whole-emoji|letters)="([^"]+)"/.exec(part) ?? [];
  if (!mark) return part;
  if (kind === 'letters') {
    const { outline } = await import('../fonts/typefaces');
    return ` d="${outline(name, Number.parseFloat(part.slice(mark.length + ' size="'.length))).path}"${part.slice(mark.length)}`;
  }
  return ` xlink:href="${await signAddress(name, kind === 'emoji')}"${part.slice(mark.length)}`;
}

const signs = new Map<string, Promise<string>>();

/** The same few signs are in many drawings. */
function signAddress(name: string, trim: boolean): Promise<string> {
  const key = `${name} ${trim}`;
  let sign = signs.get(key);
  if (!sign) signs.set(key, (sign = emoji(name, 128, { trim }).then(address)));
  return sign;
}

export const address = (png: Buffer) => `data:image/png;base64,${png.toString('base64')}`;
