import '#engine/headless';
import { expect, test } from 'vitest';
import '#engine/controls';
import { Battlefield, middle } from '#combat/testing';
import { seedRandom } from '#engine/random';
import { pass } from '#engine/testing';
import { hero } from '../../content/balance/balance';
import { allTables } from '../../content/tables/all';
import { item, monster } from '../../content/tables/ids';

const crew = ['beilu', 'luosha', 'tiemao', 'xingzhi', 'guoguo'];

/** Heroes who have kept up, against monsters: how many seconds it takes, and how many heroes are left. */
async function fight(level: number, heroes: number, foes: readonly string[]) {
  const battle = new Battlefield(allTables());
  seedRandom(4);
  const ours = crew
    .slice(0, heroes)
    .map((name, index) =>
      battle.hero(item(`hero/${name}`), { ...hero(level) }, middle - 100 + 50 * index, middle + 120),
    );
  const theirs = foes.map((name, index) => battle.monster(monster(name), middle - 100 + 60 * index, middle - 60));
  battle.begin();
  const alive = (sprites: readonly { isDead(): boolean }[]) => sprites.filter(sprite => !sprite.isDead()).length;
  let seconds = 0;
  for (; seconds < 200 && alive(ours) && alive(theirs); seconds++) await pass(1000);
  return { seconds, left: alive(ours) };
}

test.each([
  ['a group on the islands', 11, 4, ['xie/10', 'xie/10', 'gui/8', 'houzi/12'], [6, 25]],
  ['a group of a later island', 24, 5, ['zhangyu/18', 'langfei/19', 'kulou/21', 'shuibing/21'], [8, 30]],
  ['the crab king', 11, 4, ['boss/xiewang/10'], [25, 45]],
  ['the ape king', 18, 5, ['boss/yuanwang/17'], [40, 110]],
] as const)('%s falls within the time that is planned for it', async (_, level, heroes, foes, [least, most]) => {
  const { seconds, left } = await fight(level, heroes, foes);
  expect(left).toBeGreaterThan(0);
  expect(seconds).toBeGreaterThanOrEqual(least);
  expect(seconds).toBeLessThanOrEqual(most);
});
