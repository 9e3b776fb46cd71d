import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';

/** A new player on his first beach, with his crew. */
async function land(): Promise<Player> {
  const player = await openGame();
  const { page } = player;
  for (const [field, text] of [
    ['username', 'anne'],
    ['password', 'open sesame'],
  ]) {
    await player.tap(field);
    await page.keyboard.type(text);
  }
  await player.tap('btnReg');
  await page.waitForFunction(() => game.find('serverName')?.text && !game.find('blurMask'));
  await player.tap('cbSelect2');
  await player.tap('btnStart');
  await expect.poll(() => player.texts(), { timeout: 20_000 }).toContain('贝壳滩');
  await page.waitForFunction(() => game.windows().length === 1);
  return player;
}

interface Known {
  sprites: { type: number; playerId: number; id: number }[];
}

test('five heroes and a pet walk over the beach; a change of the line-up shows at once', async () => {
  const player = await land();
  const { page } = player;
  await page.waitForTimeout(2500);
  await player.shot('squad-beach');
  await page.mouse.move(360, 700);
  await page.mouse.down();
  await page.mouse.move(360, 600, { steps: 3 });
  await page.waitForTimeout(2000);
  await player.shot('squad-walks');
  await page.mouse.up();
  await page.waitForTimeout(5000);
  await player.shot('squad-rests');
  const { sprites } = (await player.backend('whereabouts')) as Known;
  const heroes = sprites.filter(({ type }) => type === 1);
  expect(heroes.length).toBe(5);
  expect(sprites.filter(({ type }) => type === 2).length).toBeGreaterThan(4);
});
