import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

interface Known {
  sprites: { type: number; id: number }[];
}

const spritesOf = async (player: Player) => ((await player.backend('whereabouts')) as Known).sprites;

test('five heroes and a pet walk over the beach, rest, change places with others, and travel', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('crew');
  await player.backend('showPet');
  const { page } = player;
  await expect.poll(async () => (await spritesOf(player)).filter(({ type }) => type === 1).length).toBe(5);
  await page.waitForTimeout(2500);
  await player.shot('squad-beach');
  await page.mouse.move(360, 700);
  await page.mouse.down();
  await page.mouse.move(360, 600, { steps: 3 });
  await page.waitForTimeout(1500);
  await player.shot('squad-walks');
  await page.mouse.up();
  await page.waitForTimeout(4000);
  await player.shot('squad-rests');
  const sprites = await spritesOf(player);
  const heroes = sprites.filter(({ type }) => type === 1);
  expect([heroes.length, sprites.some(({ type }) => type === 2)]).toEqual([5, true]);
  for (const { id } of heroes.slice(3)) await player.backend('lineUp', id);
  // The client has taken the new line-up, and tells who stands on the map now.
  await expect.poll(async () => (await spritesOf(player)).filter(({ type }) => type === 1).length).toBe(3);
  await player.shot('squad-three');

  await travel(player, 2);
  await expect.poll(() => player.texts()).toContain('进入 橘帆港');
  await page.waitForTimeout(1000);
  await travel(player, 3);
  await page.waitForTimeout(900);
  await player.shot('squad-leaves');
  await page.waitForTimeout(2800);
  await player.shot('squad-arrives');
  await expect.poll(() => player.texts()).toContain('翠叶岛'); // stays on the small map, the welcome may be over
  await player.shot('squad-arrived');
});
