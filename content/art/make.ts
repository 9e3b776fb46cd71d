// Paints all pictures: small ones into atlases, big ones into files of their own.
import { type AtlasOptions, type Picture, writeAtlas, writeSingle } from './atlas';
import { type Drawing, paint } from './drawing';
import { atlases } from './pictures';
import { singles } from './singles';

/** Soft light needs few pixels but all its shades, and icons are mostly shown smaller than they are. */
const options: Record<string, AtlasOptions> = {
  'ui/effect': { resolution: 1, softness: true },
  'ui/first': { softness: true },
  'ui/jgg': { softness: true },
  'ui/login': { resolution: 1.5 },
  'ui/lottery': { resolution: 1.5, softness: true },
  'ui/function': { resolution: 1.5, quality: 70 },
  'ui/moduleActivity': { resolution: 1.5, softness: true },
};

export async function makeArt(out: string): Promise<void> {
  const packed = Object.entries(atlases).map(async ([atlas, drawings]) => {
    const ready = Object.entries(drawings).map(([path, drawing]) =>
      picture(`${path}.png`, drawing, options[atlas]?.resolution),
    );
    await writeAtlas(out, atlas, await Promise.all(ready), options[atlas]);
  });
  const others = Object.entries(singles).map(async ([path, drawing]) =>
    writeSingle(out, await picture(path, drawing, drawing.fineness)),
  );
  await Promise.all([...packed, ...others]);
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
