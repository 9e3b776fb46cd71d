import { RefLoader } from '#frame/tables/RefLoader';
import type { TableRows } from '#frame/tables/TableRows';
import type { TiledLayer, TiledMapFile } from './map/TiledFile';

const letters = { '#': 'barrier', s: 'area', f: 'region' } as const;
const values = { '#': 2, s: 1, f: 0 } as const;
const [moveValue, region] = [1, 10];

/**
 * A map from a drawing, a letter for each cell of 32 pixels: `#` is a wall, `s` a safe area, `f` lies in fog. All of it
 * has ground.
 */
function drawMap(rows: readonly string[]): TiledMapFile {
  const [height, width] = [rows.length, rows[0].length];
  const all = rows.join('');
  const layer = (name: string, data: number[]): TiledLayer => ({ name, type: 'tilelayer', data });
  const layers = [
    layer(
      'bg',
      [...all].map(() => 20),
    ),
  ];
  for (const [letter, name] of Object.entries(letters)) {
    const gid = letter === 'f' ? region : moveValue + values[letter as keyof typeof values];
    layers.push(
      layer(
        name,
        [...all].map(each => (each === letter ? gid : 0)),
      ),
    );
  }
  return {
    orientation: 'orthogonal',
    width,
    height,
    tilewidth: 32,
    tileheight: 32,
    layers,
    tilesets: [
      { firstgid: moveValue, name: 'moveValue', tilecount: 4 },
      { firstgid: region, tiles: [{ id: 0, properties: [{ name: 'refId', value: 1 }] }] },
      { firstgid: 20, tiles: [{ id: 0, image: 'ground.png' }] },
    ],
  };
}

interface Place {
  sceneId: number;
  group: number;
  /** In cells. */
  left?: number;
  map: readonly string[];
  birthPos?: string;
}

/** Tables and files of a small world; the scenes of a group lie side by side. */
export function drawWorld(places: readonly Place[], more: { [N in keyof TableRows]?: Partial<TableRows[N]>[] } = {}) {
  const groups = [...new Set(places.map(({ group }) => group))];
  RefLoader.it.put({
    MapRef: places.map(({ sceneId }) => ({ refId: sceneId, name: `map${sceneId}` })),
    SceneGroupRef: groups.map(group => ({
      refId: group,
      name: `group${group}`,
      type: 1,
      initScene: places.find(place => place.group === group)!.sceneId,
      canTimeRebirth: 1,
      scale: 1,
    })),
    SceneRef: places.map(({ sceneId, group, left = 0, birthPos = '48_48' }, index) => ({
      refId: sceneId,
      name: `scene${sceneId}`,
      group,
      mapId: sceneId,
      splice: `${left * 32}_0`,
      zOrder: index,
      birthPos,
      canStop: 1,
      bgm: '',
    })),
    SceneTransferRef: [],
    SceneRegionRef: [],
    SceneLootRef: [],
    RefreshMonsterRef: [],
    NpcRef: [],
    BoxConfigRef: [{ refId: 1, initCount: 5 }],
    BoxRef: [],
    BoxCountRef: [],
    SceneEnterRef: [],
    GlobalRef: [{ newHandSceneId: 1, mainSceneId: 2 }],
    ...more,
  });
  return Object.fromEntries([
    ...places.map(({ sceneId, map }) => [`res/map/map${sceneId}.json`, drawMap(map)]),
    ['res/map/ground.png', { width: 32, height: 32 }],
  ]);
}
