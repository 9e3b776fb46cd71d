// The islands as scenes: where their maps lie, how one travels between them, and what hides in fog.
import { archipelagos, miniMapPath, piecesOf } from '../../maps/archipelagos';
import '#world/scene/sceneRefs';
import { asset } from '../ids';
import { table } from '../table';

const tile = 64;

/** Names, and who must be won over before one can travel there at once; the power is advice. */
const scenes: Readonly<Record<number, { name: string; power: number; npcId: number; bgm: string }>> = {
  1: { name: '贝壳滩', power: 0, npcId: 0, bgm: 'haitan' },
  2: { name: '橘帆港', power: 0, npcId: 0, bgm: 'dh' },
  3: { name: '翠叶岛', power: 5000, npcId: 301, bgm: 'conglin' },
  4: { name: '沉船湾', power: 12000, npcId: 401, bgm: 'chenchuan' },
  5: { name: '熔岩岛', power: 30000, npcId: 501, bgm: 'huoshan' },
};

const groups: Readonly<Record<number, { name: string; initScene: number }>> = {
  1: { name: '启程', initScene: 1 },
  2: { name: '橘帆群岛', initScene: 2 },
};

const places = archipelagos.flatMap(archipelago =>
  piecesOf(archipelago).map((piece, index) => ({ ...piece, group: archipelago.group, zOrder: index })),
);

/** In the pixels of the map. */
const birthOf = ({ island, insetX, insetY }: (typeof places)[number]) =>
  island.start.map((at, axis) => Math.round((at + [insetX, insetY][axis]) * tile)).join('_');

table(
  'MapRef',
  places.map(({ island }) => ({ refId: island.sceneId, name: island.file })),
);

table(
  'SceneGroupRef',
  Object.entries(groups).map(([id, group]) => ({ refId: Number(id), ...group, type: 1 })),
  {
    defaults: { canTimeRebirth: 1, scale: 0.9, canRebirthCurr: 0, rebirthPosCurr: 0, tipsType: 0 },
    names: { initScene: 'SceneRef' },
  },
);

table(
  'SceneRef',
  places.map(place => ({
    refId: place.island.sceneId,
    name: scenes[place.island.sceneId].name,
    bgm: scenes[place.island.sceneId].bgm,
    group: place.group,
    mapId: place.island.sceneId,
    splice: `${place.left * tile}_${place.top * tile}`,
    zOrder: place.zOrder,
    birthPos: birthOf(place),
    type: place.group === 2 ? 1 : 0,
    miniMap: asset(miniMapPath(place.island.sceneId)),
  })),
  {
    defaults: { monsterPosition: 1, canStop: 1, recHpRate: 1000, strategy: 0 },
    names: { group: 'SceneGroupRef' },
  },
);

table(
  'SceneTransferRef',
  places
    .filter(({ group }) => group === 2)
    .map((place, index) => {
      const { name, power, npcId } = scenes[place.island.sceneId];
      const sceneId = place.island.sceneId;
      return {
        refId: index + 1,
        groupId: place.group,
        sceneId,
        pos: birthOf(place),
        order: index + 1,
        npcId,
        power,
        name,
        icon: asset(miniMapPath(sceneId)),
      };
    }),
  { names: { groupId: 'SceneGroupRef', npcId: 'NpcRef' } },
);

/** Who clears the fog of each region: the camp fire at its edge. */
table('SceneRegionRef', [{ sceneId: 5, refId: 1, npcId: 502 }], {
  key: ['sceneId', 'refId'],
  names: { npcId: 'NpcRef' },
});

/** New players begin on the beach, until the first lesson is over. */
table('SceneEnterRef', [{ refId: 1, sort: 1, type: 1, unlock: 101, sceneId: 2 }]);
