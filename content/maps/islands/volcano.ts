import type { Island } from '../Island';
import { box, join, round, way } from '../shapes';
import { beachFinds, waterLife } from './growth';

/** Black rock and bright gems under a smoking mountain. Its north lies in fog. */
export const volcano: Island = {
  sceneId: 5,
  file: 'volcano',
  width: 48,
  height: 48,
  land: join(
    round(24, 26, 15, 13.5),
    way(4, [26, 36], [26, 42]),
    way(4.4, [-2, 21], [6, 21], [12, 23]),
    round(40, 40, 3.5, 2.9),
    round(8, 37, 3.1, 2.7),
  ),
  beach: 2.4,
  sand: join(round(24, 22, 6.5, 5), round(31, 30, 3, 2)),
  cliffs: join(round(24, 20, 3.4, 1.8), round(14, 28, 2.4, 2), round(35, 23, 2, 3), round(31, 34, 1.8, 1.2)),
  paths: join(
    way(1.6, [26, 39], [25, 32], [20, 27], [12, 23], [3, 21]),
    way(1.6, [25, 32], [31, 27], [30, 20], [24, 16]),
  ),
  piers: box(25.5, 39.5, 2, 9),
  safe: round(26, 37, 4, 4),
  regions: { 1: box(6, 8, 36, 11.5) },
  clearing: join(
    way(2.6, [26, 40], [25, 32], [20, 27], [12, 23], [0, 21]),
    way(2.6, [25, 32], [31, 27], [30, 20], [24, 16]),
  ),
  things: [
    ['chestRed', 40, 40],
    ['chest', 21.6, 15.4],
    ['volcano', 24, 20.6],
    ['castle', 24, 14.8],
    ['danger', 27.4, 33],
    ['mineGem', 19.4, 23.6],
    ['mineGem', 28.2, 24],
    ['mineGem', 33, 30.8],
    ['mineGold', 18, 31],
    ['cannon', 28.8, 37.3],
    ['lantern', 24.8, 38.1],
    ['sign', 27.8, 38.2],
    ['tent', 22.6, 36.6],
    ['whale', 42, 15],
  ],
  growth: [
    { of: ['fir1', 'fir2', 'fir1', 'tree2'], on: 'grass', apart: 2, share: 0.65 },
    { of: ['fir2', 'rock2', 'rock1'], on: 'cliff', apart: 1.6 },
    { of: ['mineIron', 'rock1', 'rock2', 'mineGold', 'stump1'], on: 'grass', apart: 2.8, share: 0.5 },
    { of: ['rock1', 'rock2', 'mineGem', 'cactus2'], on: 'beach', apart: 2.8, share: 0.55 },
    { of: ['mushroom1', 'mushroom2', 'sprout', 'flowerWhite', 'flowerRed'], on: 'grass', apart: 1.4, share: 0.45 },
    ...beachFinds,
    ...waterLife,
  ],
  monsters: {
    1: { kind: 'xiezi/16', at: [21, 30], count: 3, radius: 2.5 },
    2: { kind: 'fu/14', at: [13, 25], count: 3, radius: 2.5 },
    3: { kind: 'zhizhu/22', at: [32, 28], count: 3, radius: 2.5 },
    4: { kind: 'kuloupao/34', at: [30, 18], count: 3, radius: 2.5 },
    5: { kind: 'youling/30', at: [18, 17], count: 3, radius: 2.5 },
    6: { kind: 'boss/canglong/50', at: [26, 17], count: 1, radius: 1 },
  },
  people: { 1: [28.4, 36.6], 2: [31.4, 22] },
  start: [26, 37],
};
