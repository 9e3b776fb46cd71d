import { beforeEach, expect, test } from 'vitest';
import { random, seedRandom } from '#engine/random';
import { freshStage } from '#engine/testing';
import { resetInstances } from '#mvc/instances';
import { ETileProperty } from '../map/mapEnums';
import { MapGroupData } from './MapGroupData';
import { PathFinder } from './PathFinder';
import type { SceneCells } from './SceneCell';
import { SceneFence } from './SceneFence';

beforeEach(() => {
  freshStage();
  resetInstances();
});

/** `#` is a wall, S the start, E the end. */
function read(field: string) {
  const rows = field.trim().split(/\s+/);
  const finder = new PathFinder(rows[0].length, rows.length);
  const at = { S: [0, 0], E: [0, 0] };
  rows.forEach((row, y) => {
    [...row].forEach((letter, x) => {
      finder.setWalkable(x, y, letter !== '#');
      if (letter === 'S' || letter === 'E') at[letter] = [x, y];
    });
  });
  const find = (window?: Parameters<PathFinder['find']>[4]) => finder.find(at.S[0], at.S[1], at.E[0], at.E[1], window);
  return { rows, finder, find };
}

test.each([
  ['straight', 'S...E', 5, 2],
  ['round a wall', '..... .S#E. ..#..', 5, 4],
  ['behind walls', 'S.#E ..#.', 0, 0],
  ['one cell', 'E..', 1, 1],
])('a way %s', (_, field, length, corners) => {
  const { rows, finder, find } = read(field);
  const path = find();
  expect(path.length / 2).toBe(length);
  for (let index = 2; index < path.length; index += 2) {
    expect(Math.abs(path[index] - path[index - 2]) + Math.abs(path[index + 1] - path[index - 1])).toBe(1);
    expect(rows[path[index + 1]][path[index]]).not.toBe('#');
  }
  expect(finder.smooth(path).length / 2).toBe(corners);
});

test('no other way is shorter', () => {
  seedRandom(7);
  const side = 30;
  for (let field = 0; field < 30; field++) {
    const finder = new PathFinder(side, side);
    for (let cell = 1; cell < side * side; cell++)
      finder.setWalkable(cell % side, Math.floor(cell / side), random() > field / 60);
    const steps = new Map([[0, 1]]);
    for (const [cell, step] of steps) {
      const [x, y] = [cell % side, Math.floor(cell / side)];
      for (const [toX, toY] of [
        [x - 1, y],
        [x + 1, y],
        [x, y - 1],
        [x, y + 1],
      ] as const)
        if (finder.isWalkable(toX, toY) && !steps.has(toY * side + toX)) steps.set(toY * side + toX, step + 1);
    }
    for (let cell = 0; cell < side * side; cell += 7)
      expect(finder.find(0, 0, cell % side, Math.floor(cell / side)).length / 2).toBe(steps.get(cell) ?? 0);
  }
  seedRandom();
});

test('straight pieces touch free cells only, also at corners', () => {
  const { finder, find } = read('S..... .##... .....# ..#... .....E');
  const smooth = finder.smooth(find());
  expect([smooth.slice(0, 2), smooth.slice(-2)]).toEqual([
    [0, 0],
    [5, 4],
  ]);
  for (let index = 2; index < smooth.length; index += 2) {
    const [fromX, fromY, toX, toY] = smooth.slice(index - 2, index + 2);
    for (let share = 0; share <= 1; share += 0.01) {
      const [x, y] = [fromX + (toX - fromX) * share + 0.5, fromY + (toY - fromY) * share + 0.5];
      expect(finder.isWalkable(Math.floor(x), Math.floor(y))).toBe(true);
    }
  }
});

test('a search keeps to its window, and one outside the field finds nothing', () => {
  const { finder, find } = read('S#E .#. ...');
  expect(find({ left: 0, top: 0, right: 3, bottom: 2 })).toEqual([]);
  expect(find()).toHaveLength(14);
  expect(finder.find(0, 0, 9, 0)).toEqual([]);
});

/** All free but the blocked ones. */
function ground(columns: number, rows: number, ...blocked: [number, number][]) {
  const cells: SceneCells = Array.from({ length: columns }, () => Array.from({ length: rows }, () => ({ s: 1 })));
  for (const [x, y] of blocked) cells[x][y]!.b = ETileProperty.red;
  MapGroupData.it.clear();
  MapGroupData.it.initData(1, cells);
  return MapGroupData.it;
}

test('ways are looked for near their ends, and end at the very point', () => {
  const wall = Array.from({ length: 72 }, (_, row): [number, number] => [11, row]); // the gap lies in row 72
  const data = ground(40, 100, ...wall);
  const [start, end] = [
    { x: 10, y: 50 },
    { x: 12, y: 50 },
  ];
  expect(data.findPathPart(start, end)).toEqual([]); // rows up to 71
  data.findPathMult = 2;
  expect(data.findPathPart(start, end).length).toBeGreaterThan(2);
  expect(data.findPath(start, end).length).toBeGreaterThan(2);
  expect(data.findPathPoint({ x: 40, y: 40 }, { x: 50, y: 50 }, true)).toEqual([]);
  expect(data.findPathPoint({ x: 40, y: 40 }, { x: 40, y: 113 }, true)).toEqual([{ x: 40, y: 113 }]);
});

test('one may step to the edge of a blocked cell where its corner is free', () => {
  const corner = [5 * 32 + 26, 5 * 32 + 26] as const;
  expect(ground(10, 10, [5, 5]).isMovableXy(...corner)).toBe(true);
  expect(ground(10, 10, [5, 5]).isMovableXy(...corner, false)).toBe(false);
  expect(ground(10, 10, [5, 5]).isMovableXy(5 * 32 + 16, 5 * 32 + 16)).toBe(false);
  expect(ground(10, 10, [5, 5], [6, 6], [4, 6]).isMovableXy(...corner)).toBe(false);
  expect(ground(6, 6, [5, 5]).isMovableXy(...corner)).toBe(false);
});

test('a fence is round', () => {
  const fence = new SceneFence(10, 10, 20);
  expect([fence.inFence(30, 10), fence.inFence(25, 25)]).toEqual([true, false]);
});
