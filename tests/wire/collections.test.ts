import { expect, test } from 'vitest';
import { instance } from '../../content/balance/balance';
import { allTables } from '../../content/tables/all';
import { type ItemName, item } from '../../content/tables/ids';

const tables = allTables();
/** Of each daily dungeon. */
const tickets = 2;
const [expCave, goldCity, mine, trial] = [3004, 3001, 3002, 3003];
const opensAt = { [expCave]: 12, [goldCity]: 20, [mine]: 30, [trial]: 45 };

/** How much of an item a reward or a cost holds. */
const countIn = (key: string, name: ItemName): number =>
  key
    .split('#')
    .map(piece => piece.split('_').map(Number))
    .reduce((sum, [, refId, count]) => sum + (refId === item(name) ? count : 0), 0);

/** What a captain of a level brings home every day from a dungeon. */
function found(insId: keyof typeof opensAt, name: ItemName, level: number): number {
  const rows = tables.InsLvRef!.filter(row => row.insId === insId && instance(opensAt[insId], row.lv).level <= level);
  return tickets * countIn(rows.at(-1)!.preReward, name);
}

/** Steps on each of so many days; the cheapest comes first. Each chain is a part of the collection. */
function grow(chains: readonly (readonly number[])[], daily: number, days: number): number[] {
  const left = chains.map(costs => [...costs]);
  let held = 0;
  return Array.from({ length: days }, () => {
    held += daily;
    for (let steps = 0; ; steps++) {
      const [next] = left.filter(costs => costs.length).sort((one, other) => one[0] - other[0]);
      if (!next || next[0] > held) return steps;
      held -= next.shift()!;
    }
  });
}

function chainsOf<R extends { cost: string }>(rows: readonly R[], keyOf: (row: R) => unknown, name: ItemName) {
  const keys = [...new Set(rows.map(keyOf))];
  return keys.map(key =>
    rows
      .filter(row => keyOf(row) === key)
      .map(({ cost }) => countIn(cost, name))
      .filter(Boolean),
  );
}

test.each<[string, insId: keyof typeof opensAt, name: ItemName, level: number, chains: number[][]]>([
  ['gems', trial, 'gem-dust', 45, chainsOf(tables.GemBookStageRef!, () => 0, 'gem-dust')],
  ['suits', mine, 'gold-thread', 45, chainsOf(tables.SuitStageRef!, row => `${row.refId}_${row.part}`, 'gold-thread')],
  ['treasures', goldCity, 'time-shell', 50, chainsOf(tables.TreasureStarRef!, row => row.refId, 'time-shell')],
  ['posters', expCave, 'bounty-scrap', 67, chainsOf(tables.PirateReportLevelRef!, row => row.refId, 'bounty-scrap')],
])('%s grow by play alone, from the day on which they open and for weeks', (_, insId, name, level, chains) => {
  const steps = grow(chains, found(insId, name, level), 28);
  expect(steps[0]).toBeGreaterThan(0);
  for (let day = 2; day < 14; day++) expect(steps[day] + steps[day - 1] + steps[day - 2]).toBeGreaterThan(0);
  expect(steps.slice(14).some(Boolean)).toBe(true);
});
