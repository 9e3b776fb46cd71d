// The small tasks of each island, and what the whole island gives.
import { hero } from '../../balance/balance';
import type { ItemName } from '../ids';
import { table } from '../table';
import { attrs, reward } from '../values';
import { chestOn, herdOf, landingOf, likesOf } from './places';
import { type Short, taskRow } from './rows';

interface IslandTasks {
  /** The level of a captain who has done with it. */
  level: number;
  hunts: readonly (readonly [kind: string, count: number])[];
  boxes?: number;
  gathers?: number;
  gives: readonly (readonly [item: ItemName, count: number])[];
}

const islands: Readonly<Record<number, IslandTasks>> = {
  1: { level: 3, hunts: [['xie/1', 10]], gathers: 3, gives: [['bound-diamond', 20]] },
  2: {
    level: 10,
    hunts: [
      ['xie/3', 30],
      ['houzi/5', 30],
      ['gui/7', 20],
      ['boss/xiewang/10', 1],
    ],
    boxes: 5,
    gives: [
      ['bound-diamond', 50],
      ['recruit-order', 2],
    ],
  },
  3: {
    level: 16,
    hunts: [
      ['houzi/12', 30],
      ['she/11', 40],
      ['wamao/13', 30],
      ['boss/yuanwang/17', 1],
    ],
    gathers: 15,
    gives: [
      ['bound-diamond', 80],
      ['recruit-order', 3],
    ],
  },
  4: {
    level: 23,
    hunts: [
      ['zhangyu/18', 40],
      ['langfei/19', 40],
      ['kulou/21', 40],
      ['boss/wuzei/24', 1],
    ],
    boxes: 20,
    gives: [
      ['bound-diamond', 100],
      ['recruit-order', 4],
    ],
  },
  5: {
    level: 34,
    hunts: [
      ['xiezi/25', 60],
      ['fu/24', 60],
      ['kuloupao/28', 60],
      ['boss/canglong/50', 1],
    ],
    gathers: 50,
    gives: [
      ['bound-diamond', 150],
      ['recruit-order', 5],
    ],
  },
};

function tasksOf(sceneId: number, { hunts, boxes = 0, gathers = 0 }: IslandTasks): Short[] {
  const pay = [['gold', 1000 * sceneId] as const, ['potion-green', sceneId] as const];
  const chases = hunts.map(([kind, count]): Short => {
    const { place, name } = herdOf(sceneId, kind);
    return [count > 1 ? `击败${count}只${name}` : `打败${name}`, ['Beat', count, ...likesOf(kind)], pay, place];
  });
  const landing = landingOf(sceneId);
  return [
    ...chases,
    ...(boxes ? [[`打开${boxes}个宝箱`, ['Box', boxes], pay, chestOn(sceneId)] as const] : []),
    ...(gathers ? [[`砍树挖矿${gathers}次`, ['Gather', gathers], pay, landing] as const] : []),
  ];
}

const all = Object.entries(islands).map(([id, island]) => ({ sceneId: Number(id), island }));

table(
  'TaskMapRef',
  all.flatMap(({ sceneId, island }) =>
    tasksOf(sceneId, island).map((task, index) => ({
      ...taskRow(100 * sceneId + index + 1, index + 1, task),
      mapId: sceneId,
    })),
  ),
  { names: { mapId: 'SceneRef' }, filled: ['reward'] },
);

table(
  'TaskMapBigRef',
  all.map(({ sceneId, island: { level, gives } }) => {
    const { attack, hp } = hero(level);
    return {
      refId: sceneId,
      mapId: sceneId,
      attrs: attrs({ attack: attack / 50, hp: hp / 50 }),
      reward: reward(...gives),
    };
  }),
  { names: { mapId: 'SceneRef' } },
);
