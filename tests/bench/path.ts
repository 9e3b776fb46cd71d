import EasyStar from 'easystarjs';
import { random, seedRandom } from '#engine/random';
import { PathFinder } from '#world/path/PathFinder';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';

const side = 200;
const [rounds, perRound] = [40, 20];

/** Ways across a field with walls and rocks, beside those of a finder that many games use. */
export async function run(report: Report) {
  const field = makeField();
  const finder = new PathFinder(side, side);
  for (let y = 0; y < side; y++) for (let x = 0; x < side; x++) finder.setWalkable(x, y, field[y][x] === 0);
  const star = new EasyStar.js();
  star.setGrid(field);
  star.setAcceptableTiles([0]);
  star.enableSync();
  const theirs = (x: number, y: number): number => {
    let length = 0;
    star.findPath(1, 1, x, y, path => {
      length = path?.length ?? 0;
    });
    star.calculate();
    return length;
  };
  const ours = (x: number, y: number): number => finder.smooth(finder.find(1, 1, x, y)).length;

  const far = side - 2;
  const walled = side / 2;
  for (const way of [theirs, ours]) {
    if (!way(far, far)) throw new Error('The goal was not reached');
    if (way(walled, walled)) throw new Error('A goal behind walls was reached');
  }
  const [reached, reference] = sideBySide(
    rounds,
    perRound,
    () => ours(far, far),
    () => theirs(far, far),
  );
  report('path: reached', reached, 'µs', reference);
  const [unreachable] = sideBySide(rounds, perRound, () => ours(walled, walled));
  report('path: unreachable', unreachable, 'µs', reached);
}

/** 0 is free. A closed room stands in the middle. */
function makeField(): number[][] {
  seedRandom(7);
  const field = Array.from({ length: side }, () => Array.from({ length: side }, () => (random() < 0.2 ? 1 : 0)));
  for (let wall = 20; wall < side; wall += 40)
    for (let y = 0; y < side; y++) field[y][wall] = y > 8 && y < side - 8 ? 1 : 0;
  for (let x = 1; x < side - 1; x++) for (const y of [1, 2, 3, side - 4, side - 3, side - 2]) field[y][x] = 0;
  const [low, high] = [side / 2 - 5, side / 2 + 5];
  for (let y = low; y <= high; y++)
    for (let x = low; x <= high; x++) field[y][x] = y === low || y === high || x === low || x === high ? 1 : 0;
  for (const y of [1, side - 2]) for (const x of [1, side - 2]) field[y][x] = 0;
  seedRandom();
  return field;
}
