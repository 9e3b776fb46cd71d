import { beforeAll, expect, test } from 'vitest';
import { campBattle } from '../../content/balance/sharedBosses';
import { allMaps, piecesOf } from '../../content/maps/archipelagos';
import { MapWriter } from '../../content/maps/MapWriter';
import { allPictures, type Picture } from '../../content/maps/props';
import { TileSets } from '../../content/maps/TileSets';
import { allTables } from '../../content/tables/all';
import { places as hallPlaces } from '../guild/guildHall';
import { gate as teamGate } from '../guild/team/teamArena';
import { other, own } from '../pvp/arena';
import { crowd, gate } from '../pvp/arenaFinals';
import { berth } from '../pvp/camps/CampBattle';
import { placeAround } from './fighters';
import type { Crew } from './shared/Crew';
import { den, fromAllSides } from './shared/fromAllSides';
import type { Point } from './shared/Point';

const tile = 64;
const largestCrew = 8;
/** The developers' fight against the clock: nobody shall beat him who waits there. */
const drill = 9999;
const { SceneRef = [], InsLvRef = [], VarazizazuCampRef = [] } = allTables();

let pictures: Record<string, Picture>;
beforeAll(async () => {
  pictures = await allPictures();
});

/** Those places on a scene's map at which nobody can stand. */
function walledIn(sceneId: number, places: readonly Point[]): Point[] {
  const maps = allMaps.find(({ islands }) => islands.some(({ island }) => island.sceneId === sceneId))!;
  const { ways } = new MapWriter(maps, pictures, new TileSets(pictures));
  const { left, top } = piecesOf(maps).find(({ island }) => island.sceneId === sceneId)!;
  return places.filter(({ x, y }) => !ways.isOpen(x + left * tile, y + top * tile));
}

const range = (count: number) => Array.from({ length: count }, (_, index) => index);
const crewsAt = (places: readonly Point[]) =>
  places.flatMap(at =>
    range(largestCrew).flatMap(size => range(size + 1).map(index => placeAround(at, index, size + 1))),
  );
const startOf = (sceneId: number): Point => {
  const [x, y] = SceneRef.find(({ refId }) => refId === sceneId)!
    .birthPos.split('_')
    .map(Number);
  return { x, y };
};

const beasts = range(3).map(id => fromAllSides(den)({ id, captain: {} } as Crew)!);
const landings = VarazizazuCampRef.flatMap(camp => range(campBattle.players).map(place => berth(camp, place)));
const sides = [2, 3, 4].flatMap(count =>
  range(count).flatMap(side => range(5).map(place => teamGate(side, count, place))),
);

test.each<[string, number, readonly Point[]]>([
  ['the exp dungeon', 91, crewsAt([startOf(91)])],
  ['the crater', 92, crewsAt([startOf(92)])],
  ['the tower', 93, crewsAt([startOf(93)])],
  ['the arena', 94, crewsAt([own, other, ...range(crowd + 1).map(gate), ...sides])],
  ["the guild's hall", 95, hallPlaces],
  ['the strait', 96, crewsAt(landings)],
  ['the sandbank', 201, crewsAt([startOf(201), ...beasts])],
  ["nobody's rock", 202, crewsAt([startOf(202), ...beasts])],
  ['the volcano', 203, crewsAt(landings)],
])('no hero begins in a wall: %s', (_, sceneId, places) => {
  expect(places.length).toBeGreaterThan(0);
  expect(walledIn(sceneId, places)).toEqual([]);
});

test('a crew can come to all who wait in dungeons', () => {
  const posts = new Map<number, Point[]>();
  for (const { insId, sceneId, refreshConfig } of InsLvRef) {
    if (insId === drill) continue;
    const places = refreshConfig.split('#').map(foe => foe.split('_').map(Number));
    // At 0, 0 stands who comes where the fight begins.
    const known = places.filter(([, x]) => x).map(([, x, y]) => ({ x, y }));
    posts.set(sceneId, [...(posts.get(sceneId) ?? []), ...known]);
  }
  expect([...posts].flatMap(([sceneId, places]) => walledIn(sceneId, places))).toEqual([]);
});
