import '#engine/headless';
import { expect, test } from 'vitest';
import { Battlefield, middle } from '#combat/testing';
import { clock } from '#engine/clock';
import { seedRandom } from '#engine/random';
import { hero, heroAt } from '../../content/balance/balance';
import { allTables } from '../../content/tables/all';
import { item, monster } from '../../content/tables/ids';

const tables = allTables();
/** In the order in which they join. */
const crew = ['beilu', 'guoguo', 'tiemao', 'xiaodouzi', 'luosha'];

/** One of them as he is at a level, with all that he has by then. */
function join(battle: Battlefield, name: string, level: number, place: number) {
  const id = item(`hero/${name}`);
  const [all, usual] = [hero(level), heroAt(level)];
  const own = tables.GeneralLvRef!.find(row => row.generalId === id && row.lv === level)!;
  const strength = { attack: (all.attack * own.attack) / usual.attack, hp: (all.hp * own.hp) / usual.hp };
  const sprite = battle.hero(id, strength, middle + 50 * place);
  const open = tables.GeneralSkillGroupRef!.filter(row => row.generalId === id && row.lock <= level);
  sprite.skillComponent.onRecycle();
  sprite.initSkill(open.map(({ skillId }) => skillId));
  return sprite;
}

interface Foe {
  id: number;
  x: number;
  y: number;
}

const herd = (kind: string, count: number): Foe[] =>
  Array.from({ length: count }, (_, place) => ({ id: monster(kind), x: 250 + 50 * place, y: 60 * place - 100 }));

/** Who waits in the first level of a daily dungeon, seen from the place where the crew comes in. */
const inmates = (dungeon: number): Foe[] =>
  tables
    .InsLvRef!.find(({ insId, lv }) => insId === dungeon && lv === 1)!
    .refreshConfig.split('#')
    .map(foe => foe.split('_').map(Number))
    .map(([id, x, y]) => ({ id, x: x - 768, y: y - 960 }));

/** Seconds until one side lies on the ground; below 0 if it is ours. */
function fight(level: number, heroes: number, foes: readonly Foe[], seed: number): number {
  const battle = new Battlefield(tables);
  seedRandom(seed);
  const ours = crew.slice(0, heroes).map((name, place) => join(battle, name, level, place));
  const theirs = foes.map(({ id, x, y }) => battle.monster(id, middle + x, middle + y));
  battle.begin();
  for (let seconds = 1; seconds < 200; seconds++) {
    clock.step(1000);
    if (theirs.every(({ context }) => context!.lastDeadTime)) return seconds;
    if (ours.every(each => each.isDead())) return -seconds;
  }
  return 200;
}

const timesOf = (level: number, heroes: number, foes: readonly Foe[]) =>
  [1, 2, 3, 4, 5].map(seed => fight(level, heroes, foes, seed)).sort((one, two) => one - two);

// As the plan of the first hour has it: who meets a great one too early loses, and wins some levels later.
test.each<[level: number, heroes: number, kind: string, count: number, least: number, most: number]>([
  [1, 1, 'xie/1', 3, 6, 18],
  [5, 3, 'houzi/5', 3, 6, 18],
  [11, 3, 'boss/xiewang/10', 1, -90, -10],
  [10, 4, 'boss/xiewang/10', 1, 30, 55],
  [12, 4, 'boss/xiewang/10', 1, 25, 40],
  [18, 5, 'boss/yuanwang/17', 1, 40, 90],
  [20, 5, 'boss/wuzei/24', 1, -90, -10],
  [24, 5, 'boss/wuzei/24', 1, 40, 120],
  [25, 5, 'xiezi/25', 4, 6, 24],
  [26, 5, 'boss/canglong/50', 1, -30, -3],
])('level %i, %i heroes against %s (%i)', (level, heroes, kind, count, least, most) => {
  const times = timesOf(level, heroes, herd(kind, count));
  expect(times[2]).toBeGreaterThanOrEqual(least);
  expect(times[2]).toBeLessThanOrEqual(most);
});

test.each([
  [13, 4, 3004],
  [21, 5, 3001],
  [31, 5, 3002],
])('level %i, %i heroes in the dungeon %i, which has just opened', (level, heroes, dungeon) => {
  const times = timesOf(level, heroes, inmates(dungeon));
  expect(times[1]).toBeGreaterThan(20);
  expect(times[3]).toBeLessThan(170);
});
