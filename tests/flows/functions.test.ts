import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const announced = async (player: Player) => (await player.find('fn'))?.text;

/** Whether its function's path calls. */
const isLit = (player: Player, fnId: number): Promise<boolean> =>
  player.page.evaluate(async id => (await game.aids()).isCalling(id), fnId);

test('a closed function says why; what opens is announced, one dialog after the other', async () => {
  const player = await openGame();
  await enter(player);
  await player.tap('imgVip');
  expect(await player.texts()).toContain('船长要升到5级');

  expect(await player.find('fn#200')).toBeNull();
  await player.backend('openTipShow', '200');
  await player.see('fn#200');
  await expect.poll(() => announced(player)).toBe('船 员');
  await player.shot('function-opened');
  await player.page.waitForFunction(() => game.windows().length === 1);

  for (const fnId of ['2300', '3200']) await player.backend('openTipShow', fnId);
  await expect.poll(() => announced(player), { timeout: 10_000 }).toBe('任 务');
  await expect.poll(() => announced(player), { timeout: 10_000 }).toBe('远 航');
  await player.page.waitForFunction(() => game.windows().length === 1);
});

test('a red point lights the cell and the way up to it, and goes out with the visit', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '16');
  await closeAll(player);
  await expect.poll(() => isLit(player, 102)).toBe(true);
  await player.tap('fn#102');
  await expect.poll(() => isLit(player, 4900)).toBe(true);
  await player.shot('functions-more');
  await player.tap('fn#4900');
  await expect.poll(() => isLit(player, 4900)).toBe(false);
  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await player.see('fn#102');
  expect(await isLit(player, 4900)).toBe(false);
});
