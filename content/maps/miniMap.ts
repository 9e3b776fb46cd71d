import sharp, { type OutputInfo } from 'sharp';
import { paintPart } from '../figures/figure/Part';
import { hills, slope } from '../figures/ground/noise';
import { blend, colour, type Pixel, picture } from '../figures/ground/pixels';
import type { Piece } from './archipelagos';
import type { Ground } from './Ground';
import { type Placed, tile } from './Plants';
import type { Picture } from './props';

/** Pixels of the picture for one of the map. The game shows it at half that size. */
const miniScale = 0.14;
const scale = 2 * miniScale;

/** Only what is large enough to be seen. */
const isSeen = ({ width, foot }: Picture) => width > (foot[0] ? 80 : 200);

const layers: [layer: Parameters<Ground['coverAt']>[0], light: string, dark: string][] = [
  ['shallow', '#7fe3df', '#5fd3da'],
  ['sand', '#f8dfa4', '#edca88'],
  ['grass', '#86cf4e', '#67b73d'],
  ['cliff', '#a3d766', '#7cbc48'],
  ['stone', '#e3d7bd', '#cfc0a0'],
];

/** A scene's map in small: flat colours with clear edges, and the large things on it. */
export async function paintMiniMap(
  { left, top, columns, rows }: Piece,
  ground: Ground,
  placed: readonly Placed[],
  pictures: Readonly<Record<string, Picture>>,
): Promise<Buffer> {
  const [width, height] = [Math.round(columns * tile * scale), Math.round(rows * tile * scale)];
  const there = layersByTile(ground);
  const base = picture(width, height, (x, y) => {
    const [atX, atY] = [left + x / (tile * scale), top + y / (tile * scale)];
    return soil(ground, there(Math.floor(atX), Math.floor(atY)), atX, atY);
  });
  const things = placed
    .map(({ prop, x, y }) => ({ prop, x: (x - left * tile) * scale, y: (y - top * tile) * scale }))
    .filter(({ prop, x, y }) => isSeen(pictures[prop]) && x > 30 && y > 50 && x < width - 30 && y < height - 10)
    .sort((one, other) => one.y - other.y);
  const drawn = await Promise.all(
    things.map(async ({ prop, x, y }) => {
      const { data, info } = await small(prop, pictures[prop]);
      const place = { left: Math.round(x - info.width / 2), top: Math.round(y - info.height) };
      return { input: data, ...place };
    }),
  );
  const fits = drawn.filter(({ left: across, top: down }) => across >= 0 && down >= 0);
  return sharp(await base.png().toBuffer())
    .composite(fits)
    .png()
    .toBuffer();
}

const shrunk = new Map<string, Promise<{ data: Buffer; info: OutputInfo }>>();

/** Things are drawn a little larger than they are. */
function small(name: string, { part, width }: Picture) {
  let image = shrunk.get(name);
  if (!image) {
    image = paintPart(part).then(data =>
      sharp(data)
        .resize(Math.round(width * scale * 1.25))
        .png()
        .toBuffer({ resolveWithObject: true }),
    );
    shrunk.set(name, image);
  }
  return image;
}

/** Most tiles are open sea, or show one layer only. */
function layersByTile(ground: Ground) {
  const known = new Map<number, typeof layers>();
  return (column: number, row: number) => {
    const key = row * ground.columns + column;
    let there = known.get(key);
    if (!there) {
      there = layers.filter(([layer]) => ground.maskOf(layer, column, row) || ground.maskOf(layer, column, row - 1));
      known.set(key, there);
    }
    return there;
  };
}

function soil(ground: Ground, there: typeof layers, x: number, y: number): Pixel {
  let paint = blend(colour('#1b80bf'), colour('#2596d2'), slope(0.4, 0.6, hills(x / 64, y / 64, 16, 3)));
  if (ground.isPier(x, y)) return blend(colour('#c98d4f'), colour('#9a6232'), Number((y * 3) % 1 < 0.25));
  if (!there.length) return paint;
  const shade = slope(0.35, 0.65, hills(x / 64, y / 64, 40, 7));
  for (const [layer, light, dark] of there) {
    const cover = ground.coverAt(layer, x, y);
    if (layer === 'sand') paint = blend(paint, colour('#ffffff'), slope(0.3, 0.36, cover));
    if (layer === 'grass' || layer === 'cliff') {
      const wall = ground.coverAt(layer, x, y - (layer === 'cliff' ? 0.45 : 0.2));
      paint = blend(paint, colour('#a8743f'), slope(0.46, 0.52, wall));
    }
    paint = blend(paint, blend(colour(light), colour(dark), shade), slope(0.46, 0.54, cover));
  }
  return paint;
}
