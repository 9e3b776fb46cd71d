import { expect, test } from 'vitest';
import { resetInstances } from '#mvc/instances';
import { drawWorld } from '../testing';
import { preyOn } from './HuntCmd';

const [crab, ape, king] = [1, 2, 3];

test('the hunt leads to the strongest whom the captain can beat, never to a boss', () => {
  resetInstances();
  const herd = (monsterId: number, type = 1) => ({ refId: monsterId, sceneId: 1, monsterId, type });
  drawWorld([{ sceneId: 1, group: 1, map: ['.'] }], {
    RefreshMonsterRef: [herd(ape), herd(king, 2), herd(crab)],
    MonsterRef: [
      { refId: crab, level: 3 },
      { refId: ape, level: 7 },
      { refId: king, level: 8 },
    ],
  });
  const preyAt = (level: number) => preyOn(1, level)?.monsterId;
  expect([1, 3, 6, 7, 20].map(preyAt)).toEqual([crab, crab, crab, ape, ape]);
  expect(preyOn(2, 9)).toBeNull();
});
