// What one can gather on the islands, and the chests that the sea washes ashore.
import '#world/scene/sceneRefs';
import { chestsOf } from '../../maps/archipelagos';
import { loot } from '../../maps/loot';
import { table } from '../table';
import { reward } from '../values';

const [felling, mining] = [1, 2];

table('SceneLootRef', [
  { refId: loot.fellTree.refId, name: '大树', type: felling, count: 3, intervalTime: 60, reward: reward(['wood', 10]) },
  { refId: loot.fellLogs.refId, name: '木堆', type: felling, count: 2, intervalTime: 90, reward: reward(['wood', 15]) },
  { refId: loot.mineIron.refId, name: '礁石', type: mining, count: 3, intervalTime: 90, reward: reward(['stone', 2]) },
  {
    refId: loot.mineGold.refId,
    name: '金矿',
    type: mining,
    count: 3,
    intervalTime: 180,
    reward: reward(['gold', 200]),
  },
  {
    refId: loot.mineGem.refId,
    name: '水晶簇',
    type: mining,
    count: 4,
    intervalTime: 300,
    reward: reward(['gem-dust', 5]),
  },
]);

/** What a chest shows is what it gives. */
const holds = (goods: string) => ({ showReward: goods, reward: goods });

/** Where the chests of an island may lie. */
const on = (sceneId: number) => ({ sceneId, places: chestsOf(sceneId).join('#') });

table('BoxConfigRef', [{ refId: 1, initCount: 5 }]);

table(
  'BoxRef',
  [
    { refId: 201, ...on(2), name: '漂流木箱', weight: 100, ...holds(reward(['gold', 500], ['meat', 50])) },
    { refId: 301, ...on(3), name: '藤蔓宝箱', weight: 100, ...holds(reward(['gold', 1000], ['herb', 2])) },
    { refId: 401, ...on(4), name: '沉船宝箱', weight: 100, ...holds(reward(['gold', 2000], ['coral', 1])) },
    { refId: 501, ...on(5), name: '熔岩宝箱', weight: 100, ...holds(reward(['gold', 4000], ['star-stone', 5])) },
    {
      refId: 901,
      sceneId: 0,
      name: '首领宝箱',
      weight: 0,
      aliveTime: 1800,
      ...holds(reward(['gold', 3000], ['chest-bronze', 1])),
    },
  ],
  // What lies on an island waits for whoever finds it.
  { defaults: { aliveTime: 0, places: '' } },
);

table('BoxCountRef', [
  { refId: 1, lv: 10, add: 1 },
  { refId: 2, lv: 20, add: 2 },
  { refId: 3, lv: 30, add: 3 },
  { refId: 4, lv: 50, add: 5 },
]);
