import { type Picture, writeAtlas, writeSingle } from '../art/atlas';
import { at, paint, svg } from '../art/drawing';
import { paintAnew } from '../art/paint';
import type { Figure } from '../figures/figure/Figure';
import { still } from '../figures/figure/still';
import { figures } from '../figures/figures';
import { heroes } from '../figures/heroes';
import { codeOf, kept } from '../kept';
import { cut, type Format } from './cut';
import { dungeonCards } from './dungeons';
import { animals, cardPath, firstCrew, headPath, largePath, people } from './sitters';
import { titleDrawings } from './titles';

const face: Format = { width: 80, height: 80, reach: 128 };
const animal: Format = { width: 80, height: 80 };
const card: Format = { width: 144, height: 178, reach: 192 };
const large: Format = { width: 400, height: 440, resolution: 1.5 };

export async function makePortraits(out: string): Promise<void> {
  const plates = Object.entries(titleDrawings).map(async ([path, drawing]) => ({ path, data: await paint(drawing) }));
  await writeAtlas(out, 'icon/title', await Promise.all(plates));

  const faces = (isFirst: boolean) =>
    [...people]
      .filter(([name]) => firstCrew.includes(name) === isFirst)
      .map(([name, path]) => portray(headPath(name), path, face));
  await writeAtlas(out, 'icon/firstIcon', await Promise.all(faces(true)));
  const heads = [...faces(false), ...[...animals].map(([name, path]) => portray(headPath(name), path, animal))];
  await writeAtlas(out, 'icon/generalIcon', await Promise.all(heads));
  const names = Object.keys(heroes);
  await writeAtlas(
    out,
    'icon/generalCard',
    await Promise.all(names.map(name => portray(cardPath(name), `hero/${name}`, card))),
  );
  for (const name of names) await writeSingle(out, await portray(largePath(name), `hero/${name}`, large));
  for (const { path, drawing } of await dungeonCards())
    await writeSingle(out, { path, data: await paint(drawing, 1.5), resolution: 1.5 });
}

/** Hats, wings and weapons reach beyond a figure's bounds, so it is painted with room and then cut to what is there. */
async function portray(path: string, source: string, format: Format): Promise<Picture> {
  const { width, height, reach, resolution } = format;
  const figure = withoutShadow(await figures[source]());
  const { bounds } = figure;
  const room = Math.max(bounds.width, bounds.height);
  const fineness = (2 * Math.max(width, height)) / (reach ?? room);
  const body = at(room, room * 1.5, await still(figure, 'idle', 0));
  const drawing = svg(room * 2, room * 1.7, body);
  const data = await kept(
    codeOf('art/paint.ts', 'portraits/cut.ts'),
    [drawing, fineness, figure.bounds, format],
    async () => cut(await paintAnew(drawing, fineness), figure.bounds, fineness, format),
  );
  return { path, data, resolution };
}

/** The shadow on the ground lies among the tools that figures borrow. */
const withoutShadow = (figure: Figure): Figure => ({
  ...figure,
  borrows: figure.borrows?.map(sheet => ({
    ...sheet,
    parts: sheet.parts.shadow ? { ...sheet.parts, shadow: { ...sheet.parts.shadow, shapes: '' } } : sheet.parts,
  })),
});
