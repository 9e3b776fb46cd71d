import { expect, test } from 'vitest';
import { RefLoader } from '#frame/tables/RefLoader';
import { chestProgress, claimableChest, previewedChest } from './chests';
import { TowerVO } from './TowerVO';

const chests = [10, 20, 30].map(refId => ({ refId, reward: '' }));

test.each([
  // floors, chests taken: what the bar shows, which can be opened, which is previewed
  [0, [], 10, 0, undefined, 10],
  [10, [], 10, 10, 10, 10],
  [10, [10], 20, 0, undefined, 10],
  [23, [10], 20, 10, 20, 30],
  [23, [10, 20], 30, 3, undefined, 30],
  [34, [10, 20, 30], 30, 4, undefined, 30],
])('after floor %i with the chests %j taken', (refId, processIds, target, done, open, previewed) => {
  RefLoader.it.put({ TowerProcessRef: chests, TowerConfigRef: [], TowerLevelRef: [], TowerRankRewardRef: [] });
  const record = Object.assign(new TowerVO(), { refId, processIds });
  expect(chestProgress(record)).toEqual({ target, done });
  expect([claimableChest(record)?.refId, previewedChest(record)?.refId]).toEqual([open, previewed]);
});
