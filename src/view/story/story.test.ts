import '#engine/headless';
import { expect, test, vi } from 'vitest';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { MapFacade } from '#world/facade/MapFacade';
import { allTables } from '../../../content/tables/all';
import { openViews } from '../testing';
import { Speech } from './Speech';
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

test('whoever goes away for good while he speaks takes his words along', async () => {
  await openViews();
  vi.spyOn(MapFacade.it, 'topLayer', 'get').mockReturnValue(stage.addChild(new Node()));
  const speaker = { x: 300, y: 600, height: 130, isThere: true };
  const speech = stage.addChild(new Speech(speaker, '船沉了，帽子还在。先把这些螃蟹赶走！'));
  await pass(500);
  expect(speech.destroyed).toBe(false);
  speaker.isThere = false;
  await pass(500);
  expect(speech.destroyed).toBe(true);
});
