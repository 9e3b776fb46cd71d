// The places in which instances are fought. They belong to no archipelago: one only enters them to fight.
import { arenas } from '../../maps/islands/arenas';
import '#world/scene/sceneRefs';
import { table } from '../table';

const tile = 64;

const names: Readonly<Record<number, { name: string; bgm: string }>> = {
  91: { name: '海心小岛', bgm: 'conglin' },
  92: { name: '火山口', bgm: 'huoshan' },
};

const islands = arenas.flatMap(({ islands: [{ island }] }) => island);

table(
  'MapRef',
  islands.map(({ sceneId, file }) => ({ refId: sceneId, name: file })),
);

/** The crew may go on where it fell, for a price. */
table(
  'SceneGroupRef',
  islands.map(({ sceneId }) => ({
    refId: sceneId,
    name: names[sceneId].name,
    initScene: sceneId,
    type: 0,
    canTimeRebirth: 0,
    scale: 1,
    canRebirthCurr: 1,
    rebirthPosCurr: 0,
    tipsType: 1,
  })),
);

table(
  'SceneRef',
  islands.map(({ sceneId, start }) => ({
    refId: sceneId,
    ...names[sceneId],
    group: sceneId,
    mapId: sceneId,
    splice: '0_0',
    zOrder: 0,
    birthPos: start.map(at => at * tile).join('_'),
    type: 0,
    miniMap: 0,
    monsterPosition: 1,
    canStop: 1,
    recHpRate: 0,
    strategy: 0,
  })),
);
