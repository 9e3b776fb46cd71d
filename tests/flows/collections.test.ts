import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { closeAll, enter, goBack } from './enter';

const [crew, heroes, treasures, gems, book] = [200, 201, 206, 207, 208];

/** So many of each, by name. */
const give = (player: Player, goods: Record<string, number>) =>
  player.backend(
    'addItem',
    Object.entries(goods)
      .map(([name, count]) => `1_${item(name)}_${count}`)
      .join('#'),
  );

async function openCrew(player: Player, page: number) {
  await goBack(player);
  await player.tap(`fn#${crew}`);
  await player.tap(`fn#${page}`);
}

/** Their tailor lives in the harbour. */
async function openSuits(player: Player) {
  await goBack(player);
  await player.page.evaluate(async () => (await game.aids()).showWindow('SuitMain'));
  await player.idle();
}

test('gems, treasures and suits make heroes stronger, and are there after a reload', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '60');
  await player.backend('openAllFunc');
  await give(player, { 'gem/attack-3': 1, 'gem/attack-1': 1, 'gem-dust': 5, 'time-shell': 10, 'treasure-wool': 2 });
  await give(player, { 'gold-thread': 5, gold: 50_000 });

  await closeAll(player);
  await player.tap(`fn#${crew}`);
  await player.tap(`hero#${item('hero/beilu')}`);
  await player.tap(`fn#${gems}`);
  await player.tap('btnDress');
  expect(await player.texts()).toContain('3级攻击宝石');
  await player.tap('btnUndress');
  expect(await player.texts()).toContain('可镶嵌攻击宝石');
  await player.tap('btnDress');
  await player.shot('gems');

  await openCrew(player, book);
  await player.tap('btnLevel');
  expect((await player.find('lbStage'))?.text.trim()).toBe('1');

  await openCrew(player, treasures);
  await player.tap('海王三叉戟');
  expect(await player.find('养护')).toBeNull();
  await player.tap('btnStar');
  await player.tap('养护');
  await player.tap('btnUse');
  expect(await player.texts()).toContain('1/4');
  await player.shot('treasure');

  await openSuits(player);
  await player.tap('point1');
  await player.tap('btnUp');
  await player.tapAt(5, 5);
  await player.tap('point2');
  await player.tap('btnUp');
  expect(await player.texts()).toEqual(expect.arrayContaining(['(已激活)', '(2/4)']));
  await player.shot('suit');
  await player.tap('btnReset');

  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await closeAll(player);
  await openSuits(player);
  expect((await player.texts()).filter(text => text === '1阶')).toHaveLength(1);
  await openCrew(player, treasures);
  await player.tap('海王三叉戟');
  expect((await player.find('lblStar'))?.text).toBe('x1');
  await openCrew(player, book);
  expect((await player.find('lbStage'))?.text.trim()).toBe('1');
  await openCrew(player, heroes);
  await player.tap(`hero#${item('hero/beilu')}`);
  await player.tap(`fn#${gems}`);
  expect(await player.texts()).toContain('3级攻击宝石');
});
