import '#engine/headless';
import { expect, test } from 'vitest';
import { allTables } from '../../../content/tables/all';
import { twoLines } from './twoLines';

const { TaskMainRef = [], GeneralRef = [], NpcRef = [] } = allTables();

test('a speech is cut between two sentences, so that neither line is long', () => {
  expect(twoLines('船沉了，帽子还在。先把这些螃蟹赶走！')).toEqual(['船沉了，帽子还在。', '先把这些螃蟹赶走！']);
  expect(twoLines('火药够了！……再来一点！再来一点点！')).toEqual(['火药够了！……', '再来一点！再来一点点！']);
  expect(twoLines('蛋里有人喊“旱鸭子！”。它饿了。')).toEqual(['蛋里有人喊“旱鸭子！”。', '它饿了。']);
  expect(twoLines('抬头')).toEqual(['抬头', '']);
});

test('each main task has its two lines, short enough for a bubble, and somebody who says them', () => {
  const speakers = new Set([...GeneralRef, ...NpcRef].map(({ refId }) => refId));
  for (const { name, desc, speaker } of TaskMainRef) {
    const lines = twoLines(desc);
    expect(
      lines.every(line => line.length > 0 && line.length <= 21),
      `${name}: ${lines}`,
    ).toBe(true);
    expect(speakers.has(speaker ?? 0), name).toBe(true);
  }
});
