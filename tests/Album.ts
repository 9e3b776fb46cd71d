import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import sharp from 'sharp';

const cell = 10;
/** How far colours of 0 to 255 may be apart on average in one cell. Other machines' edges and letters make up to 6. */
const tolerance = 12;
const changes = 'screenshots/changed';

/** Names, or parts of them, whose pictures are to be stored anew; `npm run pictures` gives them. */
const renewed = process.env.PICTURES?.split(' ');
/** A few windows are not worth several players. */
export const isForFew = !!process.env.PICTURES;
const isAskedFor = (name: string) => !renewed || renewed.some(word => name.includes(word));

/**
 * The stored pictures of one kind, a small file each. They are compared by blurred cells: letters and edges that another
 * machine draws a little differently pass, what is missing, invisible or 12 px beside its place doesn't.
 */
export class Album {
  constructor(private readonly folder: string) {}

  /** What is to be looked at in this run, of all that can be. When all are renewed, pictures of what has gone go, too. */
  choose<Name extends string>(all: readonly Name[]): Name[] {
    if (renewed?.includes('') && existsSync(this.folder)) {
      const known = new Set<string>(all.map(name => relative(this.folder, this.file(name))));
      const stored = readdirSync(this.folder, { recursive: true, encoding: 'utf8' });
      for (const path of stored)
        if (path.endsWith('.webp') && !known.has(path)) rmSync(join(this.folder, path), { force: true });
    }
    return all.filter(isAskedFor);
  }

  /** What is wrong with a picture, a data URL; nothing if it is as stored, or is stored now. */
  async judge(name: string, url: string): Promise<string[]> {
    // Packed as the stored one was: what that loses is lost in both.
    const picture = await sharp(Buffer.from(url.split(',')[1], 'base64'))
      .webp({ quality: 80 })
      .toBuffer();
    const file = this.file(name);
    const stored = existsSync(file) ? readFileSync(file) : null;
    const wrong = stored ? await compare(stored, picture) : [];
    if (stored && !wrong.length) return [];
    const report = join(changes, `${name.replaceAll('/', '-')}.png`);
    mkdirSync(changes, { recursive: true });
    await sharp(await sideBySide(stored, picture, wrong)).toFile(report);
    if (!renewed) {
      const fault = stored ? `looks different in ${wrong.length} places` : 'has no stored picture';
      return [`${fault}: see ${report}. If it is as it should be: npm run pictures ${basename(name)}`];
    }
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, picture);
    return [];
  }

  private file(name: string): string {
    return join(this.folder, `${name}.webp`);
  }
}

const colours = (picture: Buffer) => sharp(picture).removeAlpha().blur(1.2).raw().toBuffer({ resolveWithObject: true });

type Place = [left: number, top: number];

/** The cells in which two pictures differ. */
export async function compare(one: Buffer, other: Buffer): Promise<Place[]> {
  const [{ data: before, info }, { data: after }] = await Promise.all([colours(one), colours(other)]);
  if (before.length !== after.length) return [[0, 0]]; // a page has come or gone
  const { width } = info;
  const sums = new Map<string, number>();
  for (let at = 0; at < before.length; at += 3) {
    const [x, y] = [(at / 3) % width, Math.floor(at / 3 / width)].map(place => place - (place % cell));
    const apart = [0, 1, 2].map(part => Math.abs(before[at + part] - after[at + part]));
    sums.set(`${x} ${y}`, (sums.get(`${x} ${y}`) ?? 0) + Math.max(...apart));
  }
  const wrong = [...sums].filter(([, sum]) => sum > tolerance * cell * cell);
  return wrong.map(([place]) => place.split(' ').map(Number) as Place);
}

/**
 * What was stored, what is there now, and the same with a frame around each cell that differs: beside each other, or below
 * each other when a window has pages.
 */
async function sideBySide(stored: Buffer | null, picture: Buffer, wrong: readonly Place[]): Promise<Buffer> {
  const sizes = await Promise.all([stored ?? picture, picture].map(each => sharp(each).metadata()));
  const [width, height] = [Math.max(...sizes.map(size => size.width)), sizes[0].height];
  const frames = wrong.map(([x, y]) => `<rect x="${x}" y="${y}" width="${cell}" height="${cell}"/>`).join('');
  const marks = `<svg width="${width}" height="${height}"><g fill="none" stroke="red">${frames}</g></svg>`;
  const [right, down] = width > height ? [0, height + 4] : [width + 4, 0];
  const layers = [stored, picture, picture, Buffer.from(marks)].map((input, index) => {
    const place = Math.min(index, 2);
    return { input, left: right * place, top: down * place };
  });
  return sharp({ create: { width: width + right * 2, height: height + down * 2, channels: 3, background: '#fff' } })
    .composite(layers.filter(layer => layer.input) as { input: Buffer }[])
    .png()
    .toBuffer();
}
