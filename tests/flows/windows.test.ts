import sharp from 'sharp';
import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

test('every window opens over the main screen, closes, and leaves no timer behind', { timeout: 600_000 }, async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('openAllFunc'); // nobody else can open them
  await closeAll(player);
  const { page } = player;
  const names = await page.evaluate(async () => (await game.aids()).windowNames());
  expect(names.length).toBeGreaterThan(15);
  const faults: string[] = [];
  for (const name of names) {
    // Some leave by themselves before a busy machine has drawn them.
    const opens = page.waitForFunction(wanted => game.windows().includes(wanted), name, { timeout: 20_000 });
    await page.evaluate(async wanted => (await game.aids()).showWindow(wanted), name);
    await opens.catch(() => faults.push(`${name} does not open`));
    await player.idle();
    const { entropy } = await sharp(await player.shot(`windows/${name}`)).stats();
    if (!entropy) faults.push(`${name}: an empty picture`);
    await page.evaluate(async () => (await game.aids()).closeWindows());
    await page.waitForFunction(() => game.windows().length === 1);
    await player.idle();
    const left = await page.evaluate(async () => (await game.aids()).forgottenTimers());
    faults.push(...left.map(owner => `${name} leaves a timer of a gone ${owner}`));
    faults.push(...player.errors.splice(0).map(error => `${name}: ${error}`));
  }
  expect(faults).toEqual([]);
});
