import { expect, test } from 'vitest';
import { openGame } from '../browser';

test('the page starts and shows the game’s name', async () => {
  const player = await openGame();
  await player.page.waitForFunction(() => globalThis.game?.texts().length);
  await player.idle();
  await player.shot('start');
  expect(await player.texts()).toContain('橘帆奇航');
});
