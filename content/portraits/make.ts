import sharp from 'sharp';
import { type Picture, writeAtlas, writeSingle } from '../art/atlas';
import { at, paint } from '../art/drawing';
import type { Figure } from '../world/figure/Figure';
import { still } from '../world/figure/still';
import { figures } from '../world/figures';
import { heroes } from '../world/heroes';
import { animals, cardPath, headPath, largePath, people } from './sitters';
import { titleDrawings } from './titles';

interface Format {
  width: number;
  height: number;
  /** Down to so far below the crown of a person's head; all of a figure that has none. */
  reach?: number;
  resolution?: number;
}

const face: Format = { width: 80, height: 80, reach: 128 };
const animal: Format = { width: 80, height: 80 };
const card: Format = { width: 144, height: 178, reach: 192 };
const large: Format = { width: 400, height: 440, resolution: 1.5 };

export async function makePortraits(out: string): Promise<void> {
  const plates = Object.entries(titleDrawings).map(async ([path, drawing]) => ({ path, data: await paint(drawing) }));
  await writeAtlas(out, 'icon/title', await Promise.all(plates));

  const heads = [
    ...[...people].map(([name, path]) => portray(headPath(name), path, face)),
    ...[...animals].map(([name, path]) => portray(headPath(name), path, animal)),
  ];
  await writeAtlas(out, 'icon/generalIcon', await Promise.all(heads));
  const names = Object.keys(heroes);
  await writeAtlas(
    out,
    'icon/generalCard',
    await Promise.all(names.map(name => portray(cardPath(name), `hero/${name}`, card))),
  );
  for (const name of names) await writeSingle(out, await portray(largePath(name), `hero/${name}`, large));
}

/** Hats, wings and weapons reach beyond a figure's bounds, so it is painted with room and then cut to what is there. */
async function portray(path: string, source: string, format: Format): Promise<Picture> {
  const { width, height, reach, resolution = 2 } = format;
  const figure = withoutShadow(await figures[source]());
  const { bounds } = figure;
  const room = Math.max(bounds.width, bounds.height);
  const fineness = (2 * Math.max(width, height)) / (reach ?? room);
  const body = at(room, room * 1.5, await still(figure, 'idle', 0));
  const whole = await paint({ width: room * 2, height: room * 1.7, body }, fineness);
  const cut = await sharp(whole).trim().toBuffer({ resolveWithObject: true });

  let shown = sharp(cut.data);
  if (reach) {
    const top = -(cut.info.trimOffsetTop ?? 0);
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
  return {
    path,
    data: await shown
      .resize({ ...size, fit: 'contain', background: '#0000' })
      .png()
      .toBuffer(),
    resolution,
  };
}

/** The shadow on the ground lies among the tools that figures borrow. */
const withoutShadow = (figure: Figure): Figure => ({
  ...figure,
  borrows: figure.borrows?.map(sheet => ({
    ...sheet,
    parts: sheet.parts.shadow ? { ...sheet.parts, shadow: { ...sheet.parts.shadow, shapes: '' } } : sheet.parts,
  })),
});
