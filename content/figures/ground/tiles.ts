// Sheets of ground tiles and their tile sets, for maps in `res/map/`.
import { mkdir, writeFile } from 'node:fs/promises';
import { codeOf, keptFiles } from '../../kept';
import { layers, noiseAt, type Place, sea, tileSize } from './layers';
import { clamp, mix, slope } from './noise';
import { clear, type Pixel, picture } from './pixels';

/** Column: which corners of the tile the layer covers, 1 upper left + 2 upper right + 4 lower left + 8 lower right. */
const masks = 16;
/** Row: looks that may stand beside each other. */
const variants = 4;

/** Layers that end softly. Of the others' edges a few shades are enough: newcomers wait for them. */
const fading = ['shallow'];

const seaSize = 256;

/** The pixel of a layer on a tile. */
function pixelOf(paint: (place: Place) => Pixel, mask: number, variant: number, x: number, y: number): Pixel {
  if (!mask) return clear;
  const corner = (bit: number) => (mask >> bit) & 1;
  const coverAt = (right: number, down: number) => {
    if (mask === masks - 1) return 1;
    const [across, low] = [slope(0, 1, right), slope(0, 1, down)];
    return mix(mix(corner(0), corner(1), across), mix(corner(2), corner(3), across), low);
  };
  const square = (right: number, down: number) => !!corner((right < 0.5 ? 0 : 1) + (down < 0.5 ? 0 : 2));
  return paint({ x, y, cover: coverAt(x, y), coverAt, square, variant, ...noiseAt(x, y, variant) });
}

/** Each tile is surrounded by its own edge pixels, or compression and scaling would let its neighbours shine in. */
const border = 8;
const pitch = tileSize + 2 * border;

/**
 * `ground/<layer>.webp` and the tile set `ground/<layer>.json`: tile number `mask + 16 * variant`. Tiles of 64 stand on
 * every second cell of 32. `ground/sea.webp` is one tile of 256 that fits itself on all sides.
 */
export const writeGround = (out: string) => keptFiles(out, codeOf('figures/ground/tiles.ts'), [], paintGround);

async function paintGround(out: string) {
  const folder = `${out}/res/map/ground`;
  await mkdir(folder, { recursive: true });
  const within = (place: number) => (clamp((place % pitch) - border, 0, tileSize - 1) + 0.5) / tileSize;
  for (const [name, paint] of Object.entries(layers)) {
    const sheet = picture(masks * pitch, variants * pitch, (x, y) =>
      pixelOf(paint, Math.floor(x / pitch), Math.floor(y / pitch), within(x), within(y)),
    );
    await sheet
      .webp({ quality: 74, alphaQuality: fading.includes(name) ? 100 : 70, effort: 5 })
      .toFile(`${folder}/${name}.webp`);
    await writeTileSet(folder, name, tileSize, masks, variants, border);
  }
  await picture(seaSize, seaSize, (x, y) => sea(x / seaSize, y / seaSize))
    .webp({ quality: 82, effort: 5 })
    .toFile(`${folder}/sea.webp`);
  await writeTileSet(folder, 'sea', seaSize, 1, 1, 0);
}

/** Where a tile lies in its sheet. */
export const tilePlace = (tile: number) => ({
  left: (tile % masks) * pitch + border,
  top: Math.floor(tile / masks) * pitch + border,
});

const writeTileSet = (folder: string, name: string, size: number, columns: number, rows: number, margin: number) =>
  writeFile(
    `${folder}/${name}.json`,
    JSON.stringify({
      name,
      // Read from the map's folder, not from this one.
      image: `ground/${name}.webp`,
      imagewidth: columns * (size + 2 * margin),
      imageheight: rows * (size + 2 * margin),
      tilewidth: size,
      tileheight: size,
      columns,
      tilecount: columns * rows,
      margin,
      spacing: 2 * margin,
      version: '1.10',
    }),
  );
