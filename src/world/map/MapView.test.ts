/*
 * Checks what a map shows while a window moves over it: ground cells, fog, standing things and the
 * sea around the world. `open` builds a map of 40 by 30 cells in memory and puts a view on it; the
 * cases move the view and compare the nodes and their places. Pictures come from served files, and
 * time goes on when a case passes it. Figures of the scene land in `things`, which the hooks in
 * `surroundings` hand to the view.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Box } from '#engine/controls/Box';
import { serveFiles } from '#engine/load/testFiles';
import { random, seedRandom } from '#engine/random';
import { expectNoLeaks, freshStage, pass } from '#engine/testing';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { UIUtil } from '#frame/ui/UIUtil';
import { resetInstances } from '#mvc/instances';
import { MapData } from './MapData';
import { MapView } from './MapView';
import { TiledIsometricRender } from './render/TiledIsometricRender';
import { TiledOrthogonalRender } from './render/TiledOrthogonalRender';
import { surroundings } from './surroundings';
import type { TiledLayer, TiledObject } from './TiledFile';

let files: string[];
let things: Box;

beforeEach(() => {
  things = freshStage().addChild(new Box());
  resetInstances();
  const size = { width: 128, height: 64 };
  files = serveFiles({ 'res/map/sheet.png': size, 'res/map/tree.png': size, 'res/map/fog.png': size });
  // The hooks belong to a shared module object and some cases replace them, so both are set again
  // before each test.
  surroundings.objLayer = () => things;
  surroundings.isRegionUnlock = () => true;
});

const columns = 40;
const rows = 30;
/**
 * Takes the place of the browser's `window` in this module.
 */
const window = { width: 320, height: 320, hScrollBar: null, vScrollBar: null };

const cells = (...filled: [col: number, row: number, gid: number][]) => {
  // Row after row, as `MapData` counts: column 4, row 2 is entry 84. Gid 0 means an empty cell.
  const data = new Array(columns * rows).fill(0);
  for (const [col, row, gid] of filled) data[row * columns + col] = gid;
  return data;
};

const tiles = (name: string, data: number[]): TiledLayer => ({ name, type: 'tilelayer', visible: true, data });

const thing = (x: number, more: Partial<TiledObject> = {}): TiledObject => ({
  gid: 20,
  x,
  y: 200,
  width: 64,
  height: 32,
  ...more,
});

/**
 * Goes straight to `initData`, so the map has no folder and the image paths are written from the
 * root. Gid 20 is a tree without a refId, 21 the same picture with refId 3. Gid 30 serves both as
 * the mark of region 5 and as the picture of fog.
 */
async function open(layers: TiledLayer[], panel = window): Promise<MapView> {
  const data = new MapData();
  await data.initData({
    orientation: 'orthogonal',
    width: columns,
    height: rows,
    tilewidth: 32,
    tileheight: 32,
    layers,
    tilesets: [
      { firstgid: 1, image: 'res/map/sheet.png', tilecount: 8, columns: 4, tilewidth: 32, tileheight: 32 },
      {
        firstgid: 20,
        tiles: [
          { id: 0, image: 'res/map/tree.png' },
          { id: 1, image: 'res/map/tree.png', properties: [{ name: 'refId', value: 3 }] },
        ],
      },
      { firstgid: 30, tiles: [{ id: 0, image: 'res/map/fog.png', properties: [{ name: 'refId', value: 5 }] }] },
    ],
  });
  const view = new MapView();
  view.init(data, panel);
  view.mapRoot.size(data.width, data.height);
  return view;
}

test('a moving window shows and hides exactly the cells that come and go', async () => {
  const { mapData } = await open([]);
  // A fixed seed repeats the same moves, so a failure can be run again.
  seedRandom(7);
  for (const [type, orientation] of [
    [TiledOrthogonalRender, 0],
    [TiledIsometricRender, 1],
  ] as const) {
    const shown = new Set<number>();
    // Holds what the renderers need of a view. The map data inherits from the real one and differs
    // in its orientation, so one map serves both kinds without being changed.
    const view = {
      mapData: Object.assign(Object.create(mapData) as MapData, { orientation }),
      paddingRect: { left: 64, top: 32, right: 64, bottom: 32 },
      showGrid: (col: number, row: number) => void shown.add(mapData.getIndex(col, row)),
      hideGrid: (col: number, row: number) => void shown.delete(mapData.getIndex(col, row)),
    };
    const renderer = new type(view);
    renderer.draw(type === TiledOrthogonalRender ? 0 : mapData.width / 2, 0, 300, 200);
    expect(shown.has(0)).toBe(true);
    for (let move = 0; move < 60; move++) {
      // Moves 0, 7, 14 and so on spread over 1500 pixels, the others over 90, so the new window
      // may overlap the old one widely or hardly at all.
      const far = move % 7 ? 90 : 1500;
      const [x, y] = [(random() - 0.2) * far + move * 9, (random() - 0.2) * far + move * 5];
      renderer.draw(x, y, 300, 200);
      // Copied before the set is emptied, because the fresh renderer reports into the same set.
      const known = [...shown].sort();
      shown.clear();
      const fresh = new type(view);
      fresh.draw(x, y, 300, 200);
      // What the moved renderer has left standing must equal a first drawing at the same place.
      // The set then holds that drawing, and the next move goes on from it.
      expect(known).toEqual([...shown].sort());
    }
  }
});

test('fog lies over a cell while the region up and right of it is locked', async () => {
  surroundings.isRegionUnlock = region => region !== 5;
  const view = await open([
    tiles('region', cells([4, 2, 30])),
    tiles('cloud', cells([2, 4, 30], [6, 6, 30], [2, 1, 30])),
  ]);
  view.moveViewPort(0, 0);
  const fog = view.getLayerByName('cloud')!.dictGrid.get(30)!;
  // Of the three fog cells just column 2, row 4 is covered by the locked mark at column 4, row 2.
  // Its sprite lies at 2 * 32 and 4 * 32.
  expect(fog.map(({ x, y }) => [x, y])).toEqual([[64, 128]]);
  await pass(50);
  // Far to the right of a map that is 40 * 32 = 1280 pixels wide. The sprite is hidden but kept,
  // and the same one shows again below.
  view.moveViewPort(5000, 0);
  expect(fog[0].visible).toBe(false);
  view.moveViewPort(0, 0);
  await pass(50);
  expect(fog[0].visible).toBe(true);
});

test('things stand on the middle of their foot, decoration among the figures, the rest with the scene', async () => {
  // Tiled marks a horizontal flip in the highest bit of a 32-bit gid. A power is used because 1 <<
  // 31 is negative in JavaScript.
  const horizontal = 2 ** 31;
  const view = await open([
    {
      name: 'building',
      type: 'objectgroup',
      objects: [thing(100), thing(200, { gid: horizontal + 21 }), thing(9000), thing(1, { visible: false })],
    },
  ]);
  view.mapRoot.position.set(1000, 0);
  view.moveViewPort(0, 0);
  const [tree] = view.createObjSprites();
  // 1000 of the map's root, 200 of the object and half of its width of 64 make 1232. The flip bit
  // turns into scaleX -1 and leaves gid 21.
  expect([tree.x, tree.y, tree.zOrder, tree.refId, tree.scaleX, tree.realGId]).toEqual([1232, 200, 200, 3, -1, 21]);
  // The tree without a refId stands among the figures at 1000 + 100 + 32; the one at 9000 is out
  // of sight and has no node yet.
  expect(things.nodes.map(({ x }) => x)).toEqual([1132]);
  view.moveViewPort(8900, 0);
  expect(things.nodes.map(({ x }) => x)).toEqual([10032]);
  // The invisible object and the one with a refId are left out; the two others form a part each.
  expect(view.getLayerByName('building')!.noneDataObjChunk.length).toBe(2);
  await pass(50);
  // Gids 20 and 21 name the same picture, which is fetched once for all sprites.
  expect(files.filter(path => path.includes('tree'))).toHaveLength(1);
});

test('a window that grows shows more, and the sea where the world ends', async () => {
  // A copy, because the case widens it and the other tests share the original.
  const panel = { ...window };
  const objects = [thing(700)];
  const view = await open([tiles('bg', cells([0, 0, 1])), { name: 'building', type: 'objectgroup', objects }], panel);
  const world = new Box();
  world.size(columns * 32, rows * 32);
  view.surround(world);
  view.createObjSprites();
  const [sea] = world.nodes;
  await pass(50);
  // A window of 320 around 160 ends at 320, short of the thing at 700 and of the world's edge.
  view.worldCenterXyChange(160, 160);
  expect([things.nodes.length, sea.visible]).toEqual([0, false]);
  view.getLayerByName('building')!.noneDataObjChunk[0][0].visible = false; // by the scene's tick
  // Around 1000 the window now reaches from 0 to 2000, past the world's 1280, so the sea has to
  // appear.
  panel.width = 2000;
  view.worldCenterXyChange(1000, 160);
  // The sea must not stretch the world that it is added to.
  expect([things.nodes.map(each => each.visible), sea.visible, world.width]).toEqual([[true], true, columns * 32]);
  view.destroy();
  expect(world.nodes).toEqual([]);
});

// Ten things get a part each. Eleven need parts of two: five full ones and a last one with a
// single thing.
test.each([
  [10, 10, 1],
  [11, 6, 2],
])('%i things make %i parts', async (count, parts, size) => {
  const objects = Array.from({ length: count }, (_, index) => thing(index * 10));
  const view = await open([{ name: 'building', type: 'objectgroup', objects }]);
  view.createObjSprites();
  const chunks = view.getLayerByName('building')!.noneDataObjChunk;
  expect([chunks.length, chunks[0].length]).toEqual([parts, size]);
});

test('which layers are drawn, and how far beyond the window', async () => {
  const names = ['bg', 'building', 'cloud', 'barrier', 'area', 'region', 'monster', 'npc', 'grass'];
  const view = await open([]);
  const drawn = () => names.filter(name => view.isLayerShow(tiles(name, []))).join(' ');
  // Barrier, area and region layers carry data and are not drawn; monster and npc layers follow
  // the hook below.
  expect(drawn()).toBe('bg building cloud grass');
  surroundings.showNpcMonsterLayer = () => true;
  expect(drawn()).toBe('bg building cloud monster npc grass');
  surroundings.showNpcMonsterLayer = () => false;
  expect(view.isLayerShow({ ...tiles('grass', []), visible: false })).toBe(false);
  expect(view.paddingRect).toEqual({ left: 512, top: 768, right: 512, bottom: 768 });
  ScreenAdapter.foldPad = true;
  expect((await open([])).paddingRect.left).toBe(768);
  // Put back because the setting is static and would reach the tests that follow.
  ScreenAdapter.foldPad = false;
});

test('places in the world and on the map', async () => {
  const view = await open([]);
  view.mapRoot.position.set(100, 50);
  // The far corner itself still counts as inside.
  expect(view.worldPosInMap(100 + columns * 32, 50 + rows * 32)).toBe(true);
  expect(view.worldPos2mapPos(99, 60)).toBeNull();
  const [kept, fresh] = [view.worldPos2mapPos(110, 60), view.worldPos2mapPos(110, 60, true)];
  // Without the third argument the answers share one point, so this call changes `kept` from 10 to
  // 20, while `fresh` keeps its own values.
  expect(view.worldPos2mapPos(120, 60)).toBe(kept);
  expect([kept, fresh, view.mapPos2worldPos(1, 2)]).toEqual([
    { x: 20, y: 10 },
    { x: 10, y: 10 },
    { x: 101, y: 52 },
  ]);
});

test('a closed map leaves nothing behind', async () => {
  await expectNoLeaks(async () => {
    // Everything is locked, so the fog cell gets a sprite too and closing has to remove it.
    surroundings.isRegionUnlock = () => false;
    const view = await open([
      tiles('bg', cells([0, 0, 1], [3, 3, 2])),
      tiles('region', cells([4, 2, 30])),
      tiles('cloud', cells([2, 4, 30])),
      { name: 'building', type: 'objectgroup', objects: [thing(0), thing(50, { gid: 21 })] },
    ]);
    view.moveViewPort(0, 0);
    view.createObjSprites();
    await pass(20);
    view.destroy();
    expect(things.nodes).toEqual([]);
  });
});

test('a picture that failed is fetched again later', async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  serveFiles({});
  const view = await open([{ name: 'building', type: 'objectgroup', objects: [thing(0)] }]);
  view.createObjSprites();
  await pass(2000);
  expect(view.texCtrl.getTexture(20)).toBeNull();
  serveFiles({ 'res/map/tree.png': { width: 8, height: 8 } });
  // Nothing but time passes between the new files and the check, so the picture has to be fetched
  // without a new sprite being made.
  await pass(8000);
  expect(view.texCtrl.getTexture(20)?.width).toBe(8);
  vi.restoreAllMocks();
});

test('a damaged map is told to the player, and read anew when it is asked for again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const tell = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const file = { orientation: 'orthogonal', width: 2, height: 2, tilewidth: 32, tileheight: 32 };
  // The file arrives whole but its layer type is refused, so the failure comes from reading and
  // not from fetching.
  serveFiles({ 'res/map/isle.json': { ...file, layers: [{ name: 'x', type: 'group' }] } });
  expect(await MapView.open('isle', window)).toBeNull();
  expect(tell).toHaveBeenCalledWith('场景不存在，请重新刷新游戏', false);
  serveFiles({ 'res/map/isle.json': file });
  // A copy kept from the first try would fail again; `MapModel` clears it from the loader on
  // failure, so the new file is read and 2 * 32 = 64 comes out.
  expect((await MapView.open('isle', window))?.mapData.width).toBe(64);
  vi.restoreAllMocks();
});
