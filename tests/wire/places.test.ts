import '#engine/headless';
import { expect, test } from 'vitest';
import { Battlefield, middle } from '#combat/testing';
import { clock } from '#engine/clock';
import { seedRandom } from '#engine/random';
import { allTables } from '../../content/tables/all';
import { item, monster } from '../../content/tables/ids';

const tables = allTables();

// What everybody sees of a fight: who stands where. Nobody may hide another.
test.each([
  ['a newcomer', ['beilu'], 'xie/1', 3, [0, -320], 45],
  ['a crew', ['beilu', 'tiemao', 'luosha'], 'houzi/5', 3, [0, -320], 60],
  ['a crew that meets a boss', ['beilu', 'tiemao', 'luosha', 'laohai'], 'boss/xiewang/10', 1, [165, -280], 60],
] as const)('%s and those whom it fights stand beside each other', (_, crew, kind, count, [aside, ahead], least) => {
  const gaps: number[] = [];
  for (let seed = 1; seed <= 8; seed++) {
    const battle = new Battlefield(tables);
    seedRandom(seed);
    const life = { attack: 1, hp: 1e7 };
    const ours = crew.map((name, place) => battle.hero(item(`hero/${name}`), life, middle + 110 * place, middle));
    const theirs = Array.from({ length: count }, (__, place) =>
      battle.monster(monster(kind), middle + aside + 60 * place, middle + ahead + 40 * place),
    );
    for (const foe of theirs) foe.initHp(1e7, 1e7);
    battle.begin();
    clock.step(6000);
    const all = [...ours, ...theirs];
    for (const [index, one] of all.entries())
      gaps.push(
        Math.min(...all.filter((___, other) => other !== index).map(two => Math.hypot(one.x - two.x, one.y - two.y))),
      );
    expect(ours.every(({ context }) => context!.lastAttackTime)).toBe(true);
  }
  gaps.sort((one, two) => one - two);
  expect(gaps[Math.floor(gaps.length / 10)]).toBeGreaterThan(least);
});
