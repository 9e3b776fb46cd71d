import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

const squadOf = (player: Player) =>
  player.backend('whereabouts') as Promise<{ sceneId: number; y: number; dead: number[]; sprites: { type: number }[] }>;

test('a newcomer fights crabs by himself; where he loses he is told so, and comes home free of charge', async () => {
  const player = await openGame();
  await enter(player);
  const { page } = player;
  await page.mouse.move(360, 700);
  await page.mouse.down();
  await page.mouse.move(290, 610, { steps: 3 }); // until the crabs are within reach
  await expect.poll(async () => (await squadOf(player)).y).toBeLessThan(1720);
  await page.mouse.up();
  await expect.poll(async () => (await squadOf(player)).dead.length).toBeGreaterThan(0);
  await player.shot('fight-crabs');

  await travel(player, 5);
  await expect.poll(() => player.texts()).toContain('进入 熔岩岛');
  await page.mouse.move(360, 700);
  await page.mouse.down();
  await page.mouse.move(360, 600, { steps: 3 }); // to the spiders
  await player.see('btnQuit');
  await page.mouse.up();
  await page.waitForTimeout(1000);
  await player.shot('fight-lost');
  await player.tap('btnQuit');
  await expect.poll(async () => (await squadOf(player)).sceneId).toBeLessThan(3); // at home
  expect((await squadOf(player)).sprites.some(({ type }) => type === 1)).toBe(true);
});
