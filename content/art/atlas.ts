// Packs many small pictures into few big ones, with a list of where each lies.
import { createHash } from 'node:crypto';
import { mkdir, writeFile } from 'node:fs/promises';
import { dirname } from 'node:path';
import sharp from 'sharp';
import type { AtlasFile, AtlasFrame, Slice } from '../../src/engine/load/formats';
import { codeOf, keptFiles } from '../kept';
import { resolution as usual } from '../theme/resolution';
import { pack } from './pack';

export interface Picture {
  /** The path by which the game asks for it: "ui/gg/button-gold.png". */
  path: string;
  /** PNG, or any other format with an alpha channel that `sharp` reads. */
  data: Buffer;
  /** Image pixels for one design pixel, 2 if left out. */
  resolution?: number;
  /** The edges that keep their size when the picture is stretched, in design pixels. */
  slice?: Slice;
}

export interface AtlasOptions {
  /** Image pixels for one design pixel in the atlas; pictures of another resolution are scaled. */
  resolution?: number;
  /** Of the compressed colours, 1 to 100. */
  quality?: number;
  /** Keeps all degrees of transparency, for shadows and light that fade out; else only what edges need. */
  softness?: boolean;
}

/** Edge pixels are repeated this far around each picture, so that no neighbour shines in when it is scaled. */
const bleeding = 2;
const largest = 2048;

/** Colours are stored for squares of two by two pixels; no picture shares one with its neighbour. */
const room = (length: number) => 2 * Math.ceil(length / 2 + bleeding);

interface Cut {
  pixels: Buffer;
  frame: AtlasFrame;
  paths: { path: string; frame: AtlasFrame }[];
}

/**
 * Writes `res/atlas/<path>.atlas` and its image into the folder `out`. What does not fit into one image goes into
 * further atlases, `<path>-2` and so on: the table of atlases tells the game where each picture is. Pictures that
 * look the same are stored once.
 */
export const writeAtlas = (out: string, path: string, pictures: Picture[], options: AtlasOptions = {}): Promise<void> =>
  keptFiles(out, codeOf('art/atlas.ts'), [path, options, ...pictures.flatMap(sourcesOf)], folder =>
    packAtlas(folder, path, pictures, options),
  );

const sourcesOf = ({ data, ...about }: Picture) => [about, data];

async function packAtlas(
  out: string,
  path: string,
  pictures: Picture[],
  { resolution = usual, quality = 78, softness = false }: AtlasOptions,
) {
  const cuts = merge(await Promise.all(pictures.map(picture => cut(picture, resolution))));
  const pages = pack(
    cuts.map(({ frame }) => ({ width: room(frame.width), height: room(frame.height) })),
    largest,
  );
  for (const [number, page] of pages.entries()) {
    const name = number ? `${path}-${number + 1}` : path;
    const file = `${out}/res/atlas/${name}`;
    const frames: Record<string, AtlasFrame> = {};
    const pixels = Buffer.alloc(page.width * page.height * 4);
    for (const { index, x, y } of page.places) {
      const { frame, pixels: source, paths } = cuts[index];
      copyWithBleeding(source, frame.width, frame.height, pixels, page.width, x + bleeding, y + bleeding);
      for (const each of paths) frames[each.path] = { ...each.frame, x: x + bleeding, y: y + bleeding };
    }
    const image = `${name.split('/').pop()}.webp`;
    const atlas: AtlasFile = {
      image,
      resolution,
      frames: Object.fromEntries(Object.entries(frames).sort(([a], [b]) => (a < b ? -1 : 1))),
    };
    await mkdir(dirname(file), { recursive: true });
    await sharp(pixels, { raw: { width: page.width, height: page.height, channels: 4 } })
      .webp({ quality, alphaQuality: softness ? 100 : 70, smartSubsample: true, effort: 5 })
      .toFile(`${dirname(file)}/${image}`);
    await writeFile(`${file}.atlas`, JSON.stringify(atlas));
  }
}

/**
 * Writes a big picture as a file of its own, at its path in the folder `out`. Whatever its name ends in, WebP is inside:
 * browsers look at the content. When it is finer than one pixel for a design pixel, or can be stretched, a small atlas
 * beside it says so, and the game finds it by the table of atlases like any other.
 */
export const writeSingle = (out: string, picture: Picture, quality = 80): Promise<void> =>
  keptFiles(out, codeOf('art/atlas.ts'), [quality, ...sourcesOf(picture)], folder =>
    packSingle(folder, picture, quality),
  );

async function packSingle(out: string, { path, data, resolution = usual, slice }: Picture, quality: number) {
  const file = `${out}/${path}`;
  await mkdir(dirname(file), { recursive: true });
  const { width, height } = await sharp(data).webp({ quality, smartSubsample: true, effort: 5 }).toFile(file);
  if (resolution === 1 && !slice) return;
  const atlas: AtlasFile = {
    image: path.split('/').pop()!,
    resolution,
    frames: { [path]: { x: 0, y: 0, width, height, slice } },
  };
  await writeFile(`${file}.atlas`, JSON.stringify(atlas));
}

/** Takes off the empty edges; a stretchable picture keeps them, since its slices count from there. */
async function cut({ path, data, resolution = usual, slice }: Picture, target: number): Promise<Cut> {
  let image = sharp(data).ensureAlpha().toColourspace('srgb');
  if (resolution !== target) {
    const { width, height } = await image.metadata();
    image = image.resize(
      Math.max(1, Math.round((width * target) / resolution)),
      Math.max(1, Math.round((height * target) / resolution)),
      { fit: 'fill' },
    );
  }
  const { data: pixels, info } = await image.raw().toBuffer({ resolveWithObject: true });
  const { width, height } = info;
  if (width > largest - 2 * bleeding || height > largest - 2 * bleeding)
    throw new Error(`${path} is too big for an atlas: ${width} x ${height}`);
  const edges = slice ? { left: 0, top: 0, right: width, bottom: height } : contentBox(pixels, width, height);
  const frame: AtlasFrame = { x: 0, y: 0, width: edges.right - edges.left, height: edges.bottom - edges.top };
  if (frame.width !== width || frame.height !== height) {
    frame.full = [width, height];
    frame.offset = [edges.left, edges.top];
  }
  if (slice) frame.slice = slice;
  const kept = Buffer.alloc(frame.width * frame.height * 4);
  for (let row = 0; row < frame.height; row++) {
    const start = ((edges.top + row) * width + edges.left) * 4;
    pixels.copy(kept, row * frame.width * 4, start, start + frame.width * 4);
  }
  return { pixels: kept, frame, paths: [{ path, frame }] };
}

function contentBox(pixels: Buffer, width: number, height: number) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3] < 2) continue;
      left = Math.min(left, x);
      right = Math.max(right, x + 1);
      top = Math.min(top, y);
      bottom = y + 1;
    }
  return right ? { left, top, right, bottom } : { left: 0, top: 0, right: 1, bottom: 1 };
}

function merge(cuts: Cut[]): Cut[] {
  const known = new Map<string, Cut>();
  const seen = new Set<string>();
  for (const each of cuts) {
    const [{ path }] = each.paths;
    if (seen.has(path)) throw new Error(`Two pictures are called ${path}`);
    seen.add(path);
    const look = `${each.frame.width} ${createHash('sha1').update(each.pixels).digest('hex')}`;
    const twin = known.get(look);
    if (twin) twin.paths.push(...each.paths);
    else known.set(look, each);
  }
  return [...known.values()];
}

function copyWithBleeding(
  source: Buffer,
  width: number,
  height: number,
  target: Buffer,
  targetWidth: number,
  left: number,
  top: number,
) {
  const within = (value: number, end: number) => Math.min(Math.max(value, 0), end - 1);
  for (let y = -bleeding; y < height + bleeding; y++) {
    const row = within(y, height) * width;
    const start = (top + y) * targetWidth + left;
    source.copy(target, start * 4, row * 4, (row + width) * 4);
    for (let x = 1; x <= bleeding; x++) {
      source.copy(target, (start - x) * 4, row * 4, (row + 1) * 4);
      source.copy(target, (start + width - 1 + x) * 4, (row + width - 1) * 4, (row + width) * 4);
    }
  }
}
