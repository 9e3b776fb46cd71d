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

/** Seconds until one side lies on the ground; below 0 if it is ours. */
function fight(level: number, heroes: number, kind: string, count: number, seed: number): number {
  const battle = new Battlefield(tables);
  seedRandom(seed);
  const ours = crew.slice(0, heroes).map((name, place) => join(battle, name, level, place));
  const theirs = Array.from({ length: count }, (_, place) =>
    battle.monster(monster(kind), middle + 250 + 50 * place, middle - 100 + 60 * place),
  );
  battle.begin();
  for (let seconds = 1; seconds < 200; seconds++) {
    clock.step(1000);
    if (theirs.every(({ context }) => context!.lastDeadTime)) return seconds;
    if (ours.every(each => each.isDead())) return -seconds;
  }
  return 200;
}

// As the plan of the first hour has it: who meets a great one too early loses, and wins some levels later.
test.each<[level: number, heroes: number, kind: string, count: number, least: number, most: number]>([
  [1, 1, 'xie/1', 3, 6, 18],
  [5, 3, 'houzi/5', 3, 6, 18],
  [9, 3, 'boss/xiewang/10', 1, -90, -10],
  [12, 4, 'boss/xiewang/10', 1, 40, 90],
  [18, 5, 'boss/yuanwang/17', 1, 40, 90],
  [20, 5, 'boss/wuzei/24', 1, -90, -10],
  [24, 5, 'boss/wuzei/24', 1, 40, 120],
  [25, 5, 'xiezi/25', 4, 6, 24],
  [26, 5, 'boss/canglong/50', 1, -30, -3],
])('level %i, %i heroes against %s (%i)', (level, heroes, kind, count, least, most) => {
  const times = [1, 2, 3, 4, 5].map(seed => fight(level, heroes, kind, count, seed)).sort((one, two) => one - two);
  expect(times[2]).toBeGreaterThanOrEqual(least);
  expect(times[2]).toBeLessThanOrEqual(most);
});
