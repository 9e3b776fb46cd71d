import { readFileSync } from 'node:fs';
import sharp, { type Sharp } from 'sharp';
import { expect, test } from 'vitest';
import { compare } from './Album';

const stored = readFileSync('tests/pictures/sample.webp');
const box = { left: 0, top: 0, width: 180, height: 320 };
const paint = (width: number, height: number, background: string) =>
  sharp({ create: { width, height, channels: 3, background } })
    .png()
    .toBuffer();

/** The same window as somebody else's machine, or a mistake, would show it; how many design pixels are four times more. */
const views: Record<string, (picture: Sharp) => Sharp | Promise<Sharp>> = {
  'with softer letters and edges': picture => picture.blur(0.6),
  'with sharper ones': picture => picture.sharpen({ sigma: 0.6 }),
  'half a pixel aside': picture => picture.affine([1, 0, 0, 1], { odx: 0.12, ody: 0.12 }).extract(box),
  '! invisible': async picture => picture.composite([{ input: await paint(180, 320, '#0b1c33') }]),
  '! without one small label': async picture =>
    picture.composite([{ input: await paint(16, 9, '#fcf3de'), left: 83, top: 116 }]),
  '! without its title': async picture =>
    picture.composite([{ input: await paint(42, 12, '#2f78c4'), left: 69, top: 28 }]),
  '! 12 design pixels too far to the left': picture =>
    picture.extract({ ...box, left: 3, width: 177 }).extend({ right: 3, background: '#0b1c33' }),
};

test.each(Object.entries(views))('a window %s', async (name, change) => {
  const view = await change(sharp(stored));
  const differs = (await compare(stored, await view.png().toBuffer())).length > 0;
  expect(differs).toBe(name.startsWith('!'));
});
