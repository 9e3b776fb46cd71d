import { expect, test } from 'vitest';
import { openGame } from '../browser';

test('the game starts: its first screen stands and can be read', async () => {
  const player = await openGame();
  await player.page.waitForFunction(() => game.windows().length);
  await player.idle();
  await player.shot('start');
  expect((await player.texts()).length).toBeGreaterThan(0);
});
