import { expect, test } from 'vitest';
import { openGame } from '../browser';

test('the page starts, and its own picture makes way for the login screen', async () => {
  const player = await openGame();
  await player.see('btnStart');
  await player.page.waitForFunction(() => !document.getElementById('loading'));
  await player.shot('start');
  expect((await player.windows())[0]).toBe('LoginMain');
});
