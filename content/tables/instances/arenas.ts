// The places in which instances are fought. They belong to no archipelago: one only enters them to fight.
import { EAtkStrategy } from '#combat/enums';
import { miniMapPath } from '../../maps/archipelagos';
import { arenas } from '../../maps/islands/arenas';
import { meetings } from '../../maps/islands/crews';
import '#world/scene/sceneRefs';
import { asset } from '../ids';
import { table } from '../table';

const tile = 64;

interface Place {
  name: string;
  bgm: string;
  /** The crew may go on where it fell, for a price. */
  revives: boolean;
  /** Or from where it has landed, for nothing. */
  comesBack?: true;
  strategy?: EAtkStrategy;
}

const places: Readonly<Record<number, Place>> = {
  91: { name: '海心小岛', bgm: 'conglin', revives: true },
  92: { name: '火山口', bgm: 'huoshan', revives: true },
  93: { name: '云霄塔', bgm: 'huoshan', revives: false },
  94: { name: '竞技场', bgm: 'conglin', revives: false, strategy: EAtkStrategy.All },
  95: { name: '船团大厅', bgm: 'conglin', revives: false },
  96: { name: '群岛海峡', bgm: 'conglin', revives: false, strategy: EAtkStrategy.All },
  201: { name: '海怪沙洲', bgm: 'conglin', revives: true, comesBack: true },
  203: { name: '喷火海峡', bgm: 'huoshan', revives: false, strategy: EAtkStrategy.All },
  202: { name: '公海无主礁', bgm: 'huoshan', revives: true, comesBack: true, strategy: EAtkStrategy.All },
};

const islands = [...arenas, ...meetings].flatMap(({ islands: [{ island }] }) => island);

table(
  'MapRef',
  islands.map(({ sceneId, file }) => ({ refId: sceneId, name: file })),
);

table(
  'SceneGroupRef',
  islands.map(({ sceneId }) => ({
    refId: sceneId,
    name: places[sceneId].name,
    initScene: sceneId,
    type: 0,
    canTimeRebirth: 0,
    scale: 1,
    canRebirthCurr: Number(places[sceneId].revives),
    rebirthPosCurr: Number(!!places[sceneId].comesBack),
    tipsType: Number(!places[sceneId].strategy), // captains can be seen without an arrow
  })),
);

table(
  'SceneRef',
  islands.map(({ sceneId, start }) => ({
    refId: sceneId,
    name: places[sceneId].name,
    bgm: places[sceneId].bgm,
    group: sceneId,
    mapId: sceneId,
    splice: '0_0',
    zOrder: 0,
    birthPos: start.map(at => at * tile).join('_'),
    type: 0,
    miniMap: asset(miniMapPath(sceneId)),
    monsterPosition: 1,
    canStop: 1,
    recHpRate: 0,
    strategy: places[sceneId].strategy ?? EAtkStrategy.Peace,
  })),
);
