import { expect, test } from 'vitest';
import { allTables } from '../../content/tables/all';
import { isLater } from '../../content/tables/player/functions';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const announced = async (player: Player) => (await player.find('fn'))?.text;

/** Whether its function's path calls. */
const isLit = (player: Player, fnId: number): Promise<boolean> =>
  player.page.evaluate(async id => (await game.aids()).isCalling(id), fnId);

test('a closed function says why; what opens is announced, one dialog after the other', async () => {
  const player = await openGame();
  await enter(player);
  await player.hear('你要升到5级', () => player.tap('imgVip'));

  expect(await player.find('fn#200')).toBeNull();
  await player.backend('openTipShow', '200');
  await player.see('fn#200');
  await expect.poll(() => announced(player)).toBe('船 员');
  await player.shot('function-opened');
  await player.page.waitForFunction(() => game.windows().length === 1);

  for (const fnId of ['2300', '3200']) await player.backend('openTipShow', fnId);
  await expect.poll(() => announced(player)).toBe('任 务');
  await expect.poll(() => announced(player)).toBe('远 航');
  await player.page.waitForFunction(() => game.windows().length === 1);
});

test('a red point lights the way to what waits, and goes out when it is taken', async () => {
  const [offers, signIn] = [1100, 2000];
  const player = await openGame();
  await enter(player);
  await player.backend('level', '16');
  await closeAll(player);
  await expect.poll(() => isLit(player, signIn)).toBe(true);
  expect(await isLit(player, offers)).toBe(true);
  await player.tap(`fn#${offers}`);
  await player.tap(`fn#${signIn}`);
  await player.tap('btnGo');
  await expect.poll(() => isLit(player, signIn)).toBe(false);
  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await player.see(`fn#${offers}`);
  expect(await isLit(player, signIn)).toBe(false);
});

test('what has no screen so far is nowhere to be seen, though everything opens', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '100');
  await player.backend('openAllFunc');
  await closeAll(player);
  await player.see('fn#2600');
  for (const { refId, name } of allTables().FnRef!.filter(isLater))
    expect(await player.find(`fn#${refId}`), name).toBeNull();
  await player.shot('functions-all');
});
