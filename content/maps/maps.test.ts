import { inflateSync } from 'node:zlib';
import { expect, test } from 'vitest';
import { serveFiles } from '#engine/load/testFiles';
import { freshStage } from '#engine/testing';
import { MapData } from '#world/map/MapData';
import { ELayerName, ETileProperty } from '#world/map/mapEnums';
import { firstThings } from '../figures/ground/firstThings';
import { allMaps, piecesOf } from './archipelagos';
import { battleground } from './battleground';
import { groundLayers } from './Ground';
import type { Archipelago, Island } from './Island';
import { arenas } from './islands/arenas';
import { meetings } from './islands/crews';
import { loot } from './loot';
import { MapWriter } from './MapWriter';
import { cell } from './Plants';
import { allPictures, type Picture } from './props';
import { box, join, round } from './shapes';
import { TileSets } from './TileSets';

const isle = (sceneId: number, more: Partial<Island>): Island => ({
  sceneId,
  file: `isle${sceneId}`,
  width: 16,
  height: 16,
  land: round(8, 8, 6),
  things: [],
  growth: [],
  monsters: {},
  people: {},
  start: [8, 8],
  ...more,
});

const palm: Picture = {
  image: 'prop/palm.png',
  width: 100,
  height: 220,
  part: { box: [0, 0, 1, 1], shapes: '' },
  isOwn: false,
  foot: [20, 16],
};
const pictures: Record<string, Picture> = {
  palm,
  hut: { ...palm, foot: [150, 46] },
  mine: { ...palm, foot: [60, 20], refId: 4 },
};

/** Two islands, a bridge between them, and a pond that nobody can cross round the second one's middle. */
const two: Archipelago = {
  group: 1,
  islands: [
    { island: isle(1, { things: [['palm', 8, 10]], monsters: { 3: { kind: 'xie/1', at: [6, 8] } } }), left: 0, top: 0 },
    {
      island: isle(2, { land: join(round(8, 8, 6)), piers: box(-5, 7, 8, 2), people: { 1: [9, 9] } }),
      left: 16,
      top: 0,
    },
  ],
};

/** A second bit of land, to which no way leads. */
const islet = (things: Island['things']): Partial<Island> => ({
  land: join(round(6, 8, 5), round(14.4, 8, 1.9)),
  things,
});

test('an archipelago is cut into maps that the client can read, and each of its cells belongs to one', async () => {
  freshStage();
  const tileSets = new TileSets(pictures);
  const writer = new MapWriter(two, pictures, tileSets);
  const [seaSheet, sheet] = [{ tilecount: 1 }, { tilecount: 64 }].map(each => ({
    image: 'x.png',
    columns: 1,
    ...each,
  }));
  serveFiles({
    'res/map/ground/sea.json': seaSheet,
    ...Object.fromEntries(groundLayers.map(name => [`res/map/ground/${name}.json`, sheet])),
    ...Object.fromEntries(Object.entries(tileSets.files).map(([path, file]) => [`res/map/${path}`, file])),
    ...Object.fromEntries(piecesOf(two).map(piece => [`res/map/${piece.island.file}.json`, writer.write(piece)])),
  });

  const owners = new Map<string, number>();
  const barrier = new Map<string, ETileProperty | undefined>();
  const marks: Record<string, { x: number; y: number }> = {};
  for (const { island, left, top, columns } of piecesOf(two)) {
    const map = new MapData();
    await map.loadJson(island.file);
    expect([map.numColumnsTile, columns]).toEqual([64, 32]);
    const data = map.getLayerData(ELayerName.barrier);
    for (let index = 0; index < data.length; index++) {
      if (!data[index]) continue;
      const { x, y } = map.getTilePos(index);
      const key = `${x + left * 2} ${y + top * 2}`;
      owners.set(key, (owners.get(key) ?? 0) + 1);
      barrier.set(key, map.getBarrierProperty(data[index]));
    }
    for (const [kind, places] of [
      ['monster', map.monsterPosMap],
      ['npc', map.npcPosMap],
    ] as const)
      for (const [index, number] of places.keys.entries()) marks[`${kind} ${number}`] = places.values[index];
  }
  expect([owners.size, new Set(owners.values())]).toEqual([64 * 32, new Set([1])]);

  const at = (x: number, y: number) => barrier.get(`${Math.floor(x * 2)} ${Math.floor(y * 2)}`);
  const { green, red } = ETileProperty;
  // The first island's middle, its palm and the place behind it, the bridge across the border, the sea beside it.
  expect([at(5, 8), at(8, 10), at(8, 9), at(16, 8), at(15.9, 8), at(16, 5)]).toEqual([
    green,
    red,
    green,
    green,
    green,
    red,
  ]);
  expect(marks).toEqual({ 'monster 3': { x: 384, y: 512 }, 'npc 1': { x: (9 + 16) * 64, y: 576 } });
});

test.each<[string, string, Partial<Island>]>([
  ['a start without a bridge', 'nobody can come to its start', { piers: undefined }],
  ['a chest in the water', 'nobody can come to the chest at 1, 14', { chests: [[1, 14]] }],
  ['a mine on an isle', 'nobody can come to the mine at 14.4, 8.0', islet([['mine', 14.4, 8]])],
  [
    'a mine in a hut',
    'nobody can come to the mine at 8.0, 9.8',
    {
      things: [
        ['hut', 8, 10],
        ['mine', 8, 9.8],
      ],
    },
  ],
  ['a mine where there is peace', 'nobody gathers the mine at 9.0, 8.0', { things: [['mine', 9, 8]] }],
  ['a herd in the water', 'xie/1 has no room', { monsters: { 1: { kind: 'xie/1', at: [1, 14], radius: 2 } } }],
  [
    'a herd that is spread over the sea',
    'xie/1 has no room',
    { monsters: { 1: { kind: 'xie/1', at: [12, 8], radius: 12 } } },
  ],
])('%s is a fault', (_, fault, more) => {
  const [one, { island, ...place }] = two.islands;
  const wrong: Archipelago = { group: 1, islands: [one, { ...place, island: { ...island, ...more } }] };
  expect(() => new MapWriter(wrong, pictures, new TileSets(pictures))).toThrow(`isle2: ${fault}`);
});

test('there is peace around people, but not where a herd lives', () => {
  const lived = isle(1, { monsters: { 1: { kind: 'xie/1', at: [5, 8], radius: 1 } }, people: { 1: [8, 8] } });
  const alone: Archipelago = { group: 1, islands: [{ island: lived, left: 0, top: 0 }] };
  const [piece] = piecesOf(alone);
  const { layers } = new MapWriter(alone, pictures, new TileSets(pictures)).write(piece);
  const { data } = layers!.find(({ name }) => name === ELayerName.area)!;
  const cells = new Uint32Array(new Uint8Array(inflateSync(Buffer.from(data as string, 'base64'))).buffer);
  const isSafe = (x: number) => cells[8 * 2 * piece.columns * 2 + x * 2] > 0;
  expect([5, 7, 8, 9].map(isSafe)).toEqual([false, false, true, true]);
});

test('ships have water of their own, which nobody can reach from the land', () => {
  const [one, other] = two.islands;
  const at = (lanes: Archipelago['lanes']) => {
    const { ways } = new MapWriter({ ...two, islands: [one, other], lanes }, pictures, new TileSets(pictures));
    return (x: number, y: number) => ways.at(Math.floor(x * 2), Math.floor(y * 2));
  };
  const { green, red } = ETileProperty;
  const lane = at(box(0, 0, 32, 1));
  expect([lane(16, 0.5), lane(16, 1.5)]).toEqual([green, red]);
  expect(() => at(box(0, 4, 32, 1))).toThrow('A ship would run aground');
});

test('where one only fights nothing is there to be gathered: the scene would leave it out', () => {
  const islands = [...arenas, ...meetings].flatMap(({ islands: [{ island }] }) => island);
  const props = islands.flatMap(({ things, growth }) => [
    ...things.map(([name]) => name),
    ...growth.flatMap(({ of }) => of),
  ]);
  expect(props.filter(name => name in loot)).toEqual([]);
});

test('newcomers wait for no picture of other islands', async () => {
  const things = await allPictures();
  const sets = new TileSets(things);
  const isTheirs = ({ island }: { island: Island }) => island.file === 'newcomers';
  const home = allMaps.find(({ islands }) => islands.some(isTheirs))!;
  const { layers } = new MapWriter(home, things, sets).write(piecesOf(home).find(isTheirs)!);
  const gids = new Set(layers?.flatMap(({ objects = [] }) => objects.map(({ gid }) => gid)));
  const shown = Object.entries(things).filter(([name]) => gids.has(sets.thing(name)));
  expect(shown.length).toBeGreaterThan(20);
  const pictures = shown.map(([, { image }]) => image.replace(/^.*\/|\.png$/g, ''));
  expect(pictures.filter(name => !firstThings.includes(name))).toEqual([]);
});

test('where captains fight nobody is sent into a rock or the sea', async () => {
  const all = await allPictures();
  const tileSets = new TileSets(all);
  for (const place of allMaps) {
    const isFree = battleground(place.group);
    if (!isFree) continue;
    const { ways } = new MapWriter(place, all, tileSets);
    const cells = Array.from({ length: ways.rows * ways.columns }, (_, index) => ({
      column: index % ways.columns,
      row: Math.floor(index / ways.columns),
    })).filter(({ column, row }) => isFree({ x: (column + 0.5) * cell, y: (row + 0.5) * cell }));
    expect(cells.length).toBeGreaterThan(200);
    expect(cells.filter(({ column, row }) => ways.at(column, row) === ETileProperty.red)).toEqual([]);
  }
});
