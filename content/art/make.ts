// Paints all pictures: small ones into atlases, big ones into files of their own.
import sharp from 'sharp';
import { turns } from '../../tools/machine';
import { type AtlasOptions, type Picture, writeAtlas, writeSingle } from './atlas';
import { type Drawing, paint } from './drawing';
import { atlases } from './pictures';
import { singles } from './singles';

/** Soft light needs few pixels but all its shades, and icons are mostly shown smaller than they are. */
const options: Record<string, AtlasOptions> = {
  'ui/effect': { resolution: 1, softness: true },
  'ui/first': { softness: true, quality: 72 },
  'ui/jgg': { softness: true },
  'ui/main': { quality: 72 },
  'ui/login': { resolution: 1.5, quality: 68 },
  'ui/lottery': { resolution: 1.5, softness: true },
  'ui/function': { resolution: 1.5, quality: 70 },
  'ui/moduleActivity': { resolution: 1.5, softness: true },
};

/** Newcomers wait for the first atlas: there only these keep all their shades. */
const soft = ['ui/jgg/shadow', 'ui/jgg/toast', 'ui/jgg/veil', 'ui/effect/spark'];
const isPlain = (atlas: string, path: string) => atlas === 'ui/first' && !soft.includes(path);

/** Pictures lie in memory until their atlas is full, so there are never more than so many under way. */
const inTurn = turns(8);

export async function makeArt(out: string): Promise<void> {
  const packed = Object.entries(atlases).map(([atlas, drawings]) =>
    inTurn(async () => {
      const ready = Object.entries(drawings).map(async ([path, drawing]) => {
        const made = await picture(`${path}.png`, drawing, options[atlas]?.resolution);
        return isPlain(atlas, path) ? { ...made, data: await withFewShades(made.data) } : made;
      });
      await writeAtlas(out, atlas, await Promise.all(ready), options[atlas]);
    }),
  );
  const others = Object.entries(singles).map(([path, drawing]) =>
    inTurn(async () => writeSingle(out, await picture(path, drawing, drawing.fineness))),
  );
  await Promise.all([...packed, ...others]);
}

/** 16 degrees of transparency are enough for edges, and take half the room. */
async function withFewShades(data: Buffer): Promise<Buffer> {
  const { data: pixels, info } = await sharp(data).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  for (let alpha = 3; alpha < pixels.length; alpha += 4) pixels[alpha] = Math.round(pixels[alpha] / 17) * 17;
  return sharp(pixels, { raw: info }).png().toBuffer();
}

/** Several names can mean one drawing. */
const painted = new Map<string, Promise<Buffer>>();

const picture = async (path: string, drawing: Drawing, resolution = 2): Promise<Picture> => ({
  path,
  data: await once(`${resolution} ${drawing.width} ${drawing.height} ${drawing.defs} ${drawing.body}`, () =>
    paint(drawing, resolution),
  ),
  resolution,
  slice: drawing.slice,
});

function once(key: string, make: () => Promise<Buffer>): Promise<Buffer> {
  let result = painted.get(key);
  if (!result) painted.set(key, (result = make()));
  return result;
}
