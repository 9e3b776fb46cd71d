/*
 * Checks how a map is read, from the file up to the answers about its cells. `mapOf` builds a file
 * of three columns and two rows, `load` serves it as `isle` beside the outside tileset
 * `marks.json` and reads it through `loadJson`. The cases then ask for tiles, regions, marks and
 * cell positions, or compare the message with which a bad file is refused.
 */
import { deflateSync } from 'node:zlib';
import { beforeEach, expect, test, vi } from 'vitest';
import { serveFiles } from '#engine/load/testFiles';
import { freshStage } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { MapData } from './MapData';
import { MapUtil } from './MapUtil';
import { ETileProperty } from './mapEnums';
import { surroundings } from './surroundings';
import type { TiledLayer, TiledMapFile } from './TiledFile';

beforeEach(() => {
  freshStage();
  resetInstances();
});

/**
 * Each gid takes four bytes, so the six cells of a full layer unpack to 24 bytes, and three gids
 * to the 12 that the short layer is refused for.
 */
const pack = (gids: number[]) => deflateSync(Buffer.from(Uint32Array.from(gids).buffer)).toString('base64');

const layer = (name: string, data: TiledLayer['data'], more: Partial<TiledLayer> = {}): TiledLayer => ({
  name,
  type: 'tilelayer',
  data,
  ...more,
});

const mapOf = (layers: TiledLayer[], more: Partial<TiledMapFile> = {}): TiledMapFile => ({
  orientation: 'orthogonal',
  width: 3,
  height: 2,
  tilewidth: 32,
  tileheight: 32,
  layers,
  tilesets: [
    { firstgid: 100, name: 'moveValue', image: 'a.png', tilecount: 4 },
    { firstgid: 200, name: 'other', image: 'a.png', tilecount: 4 },
    { firstgid: 300, source: 'marks.json' },
  ],
  ...more,
});

/**
 * With the firstgid 300 of `mapOf`, the keys 0 and 5 become the gids 300 and 305. The numbers
 * between them have no tile.
 */
const marks = {
  tileoffset: { x: 1, y: 2 },
  properties: [{ name: 'offsetX', value: 10 }],
  tiles: {
    0: { image: '../single/a.png', properties: [{ name: 'refId', value: 7 }] },
    5: { image: 'b.png', properties: [{ name: 'offsetX', value: 100 }] },
  },
};

async function load(file: unknown): Promise<MapData> {
  serveFiles({ 'res/map/isle.json': file, 'res/map/marks.json': marks });
  const map = new MapData();
  await map.loadJson('isle');
  return map;
}

test('tiles have their gid, place, picture and meaning', async () => {
  const map = await load(mapOf([]));
  // Gid 102 is id 2 of the `moveValue` set and takes that id as its property. Gid 202 has the same
  // id in a set of another name and gets none.
  expect([100, 102, 202].map(gid => map.getBarrierProperty(gid))).toEqual([0, ETileProperty.red, undefined]);
  const [first, sixth] = [300, 305].map(gid => map.getTile(gid)!);
  // 1 from the tileset's tileoffset plus 10 from its own offsetX; the tile adds nothing.
  expect([first.imagePath, first.offSetX, first.offSetY]).toEqual(['res/single/a.png', 11, 2]);
  // The tile's own 100 comes on top of the same 11.
  expect([sixth.imagePath, sixth.offSetX]).toEqual(['res/map/b.png', 111]);
  expect(map.getTile(301)).toBeUndefined();
});

test('a region is what the mark on its cell says, and open without one', async () => {
  const map = await load(mapOf([layer('region', pack([300, 305, 0, 0, 0, 300]), { compression: 'zlib' })]));
  map.sceneId = 9;
  const isRegionUnlock = vi.spyOn(surroundings, 'isRegionUnlock').mockReturnValue(false);
  const cells = [
    [0, 0],
    [1, 0],
    [2, 0],
    [2, 1],
    [3, 0],
    [0, -1],
  ];
  // Column 2, row 1 is index 1 * 3 + 2 = 5, where gid 300 carries refId 7. Gid 305 has a tile but
  // no refId, and the last two cells lie outside the map; all of these give 0.
  expect(cells.map(([col, row]) => map.getRegionId(-1, col, row))).toEqual([7, 0, 0, 7, 0, 0]);
  expect(cells.map(([col, row]) => map.isRegionUnlock(-1, col, row))).toEqual([false, true, true, false, true, true]);
  expect(isRegionUnlock).toHaveBeenLastCalledWith(7, 9);
  isRegionUnlock.mockRestore();
});

test('of two marks with one number the later one counts', async () => {
  const map = await load(mapOf([layer('monster', [0, 300, 0, 0, 0, 300])]));
  // Both marks carry refId 7. Index 5 is column 2, row 1, so 64 and 32 replace the place of index
  // 1.
  expect([map.monsterPosMap.keys, map.monsterPosMap.values]).toEqual([['7'], [{ x: 64, y: 32 }]]);
  expect(map.npcPosMap.size).toBe(0);
});

test('places of diamond cells', async () => {
  const map = await load(mapOf([], { orientation: 'isometric', tileheight: 16 }));
  // Columns and rows together are 5, so the sides are 5 * 32 / 2 and 5 * 16 / 2.
  expect([map.width, map.height]).toEqual([80, 40]);
  expect(map.getTilePositionByMapPos(40, 0)).toEqual({ x: 0, y: 0 });
  // Across is 17 / 32 = 0.53 and down 9 / 16 = 0.56; their sum is just over 1 and their difference
  // just over 0.
  expect(map.getTilePositionByMapPos(40 + 16 + 1, 9)).toEqual({ x: 1, y: 0 });
});

test.each<[string, unknown, string]>([
  ['a missing file', undefined, 'The map res/map/isle.json cannot be loaded'],
  ['half a file', '{"orientation": "ortho', 'The map res/map/isle.json cannot be loaded'],
  ['a foreign form', mapOf([], { orientation: 'hexagonal' }), 'Unsupported map orientation: hexagonal'],
  ['no size', mapOf([], { width: 0 }), 'The map isle has no size'],
  ['a group of layers', mapOf([layer('x', [], { type: 'group' })]), 'Unsupported layer type: group'],
  ['unpacked text', mapOf([layer('x', 'AAAA')]), 'Unsupported packing of layer: x'],
  [
    'a short layer',
    mapOf([layer('x', pack([1, 2, 3]), { compression: 'zlib' })]),
    'Expected 24 bytes of tile data; received 12',
  ],
])('%s fails and says why', async (_name, file, message) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Both outcomes become a string: a map that loads against expectation fails the comparison, and
  // the rejection has its handler before the clock moves.
  const loading = load(file).then(
    () => 'loaded',
    error => error.message,
  );
  const { clock } = await import('#engine/clock');
  // Event loop and engine clock take turns, so that work waiting for either of them can go on.
  for (let step = 0; step < 5; step++) {
    await new Promise(setImmediate);
    clock.step(400);
  }
  expect(await loading).toBe(message);
  vi.restoreAllMocks();
});

test.each([
  ['res/map', 'a/b.png', 'res/map/a/b.png'],
  ['', 'b.png', 'b.png'],
  ['res/map', '../ui/b.png', 'res/ui/b.png'],
  ['res/map', '../../b.png', 'b.png'],
])('%s and %s is %s', (folder, relative, path) => {
  expect(MapUtil.mergeResPath(folder, folder ? folder.split('/') : [], relative)).toBe(path);
});
