/*
 * Measures a path finder against EasyStar on three random grids of 200 by 200 cells, by time and
 * by length of route. Both get the same grid, and the trips are those that EasyStar can complete.
 * The lengths are summed in one untimed pass, after which whole walks over the forty trips are
 * timed side by side. Seeding before each field makes its walls and trips the same from run to
 * run.
 */
import EasyStar from 'easystarjs';
import { random, randomInt, seedRandom } from '#engine/random';
import { PathFinder } from '#world/path/PathFinder';
import type { Report } from '../../tools/bench/Figure';
import { sideBySide } from '../../tools/bench/sideBySide';

const side = 200;
const ways = 40;
const rounds = 10;

type Point = { x: number; y: number };
/** 0 is free. */
type Field = number[][];

const fieldOf = (isWall: (x: number, y: number) => boolean): Field =>
  Array.from({ length: side }, (_, y) => Array.from({ length: side }, (_, x) => (isWall(x, y) ? 1 : 0)));

/**
 * Functions rather than finished grids, so that a field is drawn only after run has set the seed.
 * In the maze, column 5 is open in rows 0 to 8 and column 15 in rows 192 to 199.
 */
const fields: Record<string, () => Field> = {
  'open field': () => fieldOf(() => random() < 0.02),
  'rocky field': () => fieldOf(() => random() < 0.25),
  /** Long walls, each with a gap at one end by turns, and rocks between them. */
  maze: () => fieldOf((x, y) => (x % 10 === 5 ? (x % 20 === 5 ? y > 8 : y < side - 8) : random() < 0.1)),
};

/** Forty ways across each field, beside those of a finder that many games use, which are the shortest. */
export function run(report: Report) {
  for (const [name, make] of Object.entries(fields)) {
    seedRandom(7);
    const field = make();
    const finder = new PathFinder(side, side);
    for (let y = 0; y < side; y++) for (let x = 0; x < side; x++) finder.setWalkable(x, y, field[y][x] === 0);
    const star = new EasyStar.js();
    star.setGrid(field);
    star.setAcceptableTiles([0]);
    star.enableDiagonals();
    star.disableCornerCutting();
    star.enableSync();
    // In sync mode the callback has run by the time calculate returns, so found is already filled.
    // No route gives an empty list.
    const theirs = (from: Point, to: Point): Point[] => {
      let found: Point[] = [];
      star.findPath(from.x, from.y, to.x, to.y, path => (found = path ?? []));
      star.calculate();
      return found;
    };
    const ours = (from: Point, to: Point): Point[] => pointsOf(finder.smooth(finder.find(from.x, from.y, to.x, to.y)));
    const trips = chooseTrips(field, (from, to) => theirs(from, to).length > 1);
    const lengths = [0, 0];
    for (const [from, to] of trips) {
      const [own, other] = [ours(from, to), theirs(from, to)];
      // EasyStar has already found a route for this trip, so an empty one here is a failure and
      // not a walled-off goal.
      if (!own.length) throw new Error(`No way was found in the ${name}`);
      lengths[0] += lengthOf(own);
      lengths[1] += lengthOf(other);
    }
    const walk = (find: (from: Point, to: Point) => unknown) => () => {
      for (const trip of trips) find(...trip);
    };
    const [time, reference] = sideBySide(rounds, 1, walk(ours), walk(theirs));
    report(`path, ${name}: time`, time / ways, 'µs', reference / ways);
    report(`path, ${name}: length`, lengths[0] / ways, 'cells', lengths[1] / ways);
  }
  seedRandom();
}

function chooseTrips(field: Field, leads: (from: Point, to: Point) => boolean): [Point, Point][] {
  const trips: [Point, Point][] = [];
  const place = () => ({ x: randomInt(0, side - 1), y: randomInt(0, side - 1) });
  // Ends only when enough trips are found, so a field needs free cells that are joined.
  while (trips.length < ways) {
    const [from, to] = [place(), place()];
    if (!field[from.y][from.x] && !field[to.y][to.x] && leads(from, to)) trips.push([from, to]);
  }
  return trips;
}

/** Column and row in turns, as our finder gives them. */
const pointsOf = (way: readonly number[]): Point[] =>
  Array.from({ length: way.length / 2 }, (_, index) => ({ x: way[2 * index], y: way[2 * index + 1] }));

/**
 * Dropping the first point shifts the index, so way[index] is the point before. From (0, 0) to (3,
 * 4) gives 5, and a single point gives 0.
 */
const lengthOf = (way: readonly Point[]) =>
  way.slice(1).reduce((sum, { x, y }, index) => sum + Math.hypot(x - way[index].x, y - way[index].y), 0);
