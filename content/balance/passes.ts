// The passes. Everybody has the first line; the second can be bought at any time and pays out from the first level on.
import { type Gift, times } from './gifts';
import type { PlannedFn } from './week';

export interface Pass {
  fn: PlannedFn;
  name: string;
  /** What it counts, and how much of it leads to the last step; the page has room for six letters. */
  goal: (count: number) => string;
  price: number;
  process: readonly number[];
  reward: readonly Gift[];
  superReward: readonly Gift[];
}

export const passes: readonly Pass[] = [
  {
    fn: 'ZhanLingLevel',
    name: '等级战令',
    goal: count => `升到${count}级`,
    price: 30,
    process: [10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 70, 80, 90, 100],
    reward: [['logbook', 1]],
    superReward: [
      ['star-stone', 2],
      ['bound-diamond', 20],
    ],
  },
  {
    fn: 'ZhanLingTower',
    name: '高塔战令',
    goal: count => `登上${count}层`,
    price: 18,
    process: [5, 10, 15, 20, 25, 30, 35, 40, 50, 60],
    reward: [['talent-leaf', 10]],
    superReward: [
      ['tower-token', 1],
      ['star-stone', 1],
    ],
  },
  {
    fn: 'ZhanLingArena',
    name: '竞技战令',
    goal: count => `打满${count}场`,
    price: 18,
    process: [3, 6, 10, 15, 20, 30, 40, 50, 70, 90],
    reward: [['arena-score', 50]],
    superReward: [
      ['hero-choice', 1],
      ['bound-diamond', 20],
    ],
  },
  {
    fn: 'ZhanLingStage',
    name: '任务战令',
    goal: count => `${count}个活跃宝箱`,
    price: 30,
    process: [3, 6, 10, 15, 20, 30, 40, 50, 65, 80],
    reward: [['haul', 1]],
    superReward: [['recruit-order', 1]],
  },
  {
    fn: 'ZhanLingTiLi',
    name: '招募战令',
    goal: count => `招募${count}次`,
    price: 18,
    process: [10, 20, 30, 40, 60, 80, 100, 130, 160, 200],
    reward: [['star-stone', 1]],
    superReward: [
      ['hero-choice', 1],
      ['bound-diamond', 15],
    ],
  },
];

/** `zhanLingRef`: what a pass gives at each step; later ones give up to twice as much. */
export const levelsOf = ({ process, reward, superReward }: Pass) =>
  process.map((value, index) => {
    const size = 1 + index / (process.length - 1);
    return { process: value, reward: times(size, ...reward), superReward: times(size, ...superReward) };
  });
