import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

const squadOf = (player: Player) => player.backend('whereabouts') as Promise<{ sceneId: number; x: number; y: number }>;

/** By taps on the map, as far as the screen shows it, to a place in the world. */
async function walk(player: Player, x: number, y: number) {
  const goOn = async () => {
    const squad = await squadOf(player);
    const [across, down] = [x - squad.x, y - squad.y];
    const distance = Math.hypot(across, down);
    const step = Math.min(1, 280 / distance);
    if (distance >= 80) await player.page.mouse.click(360 + across * step, 640 + down * step);
    return distance;
  };
  await expect.poll(goOn, { interval: 2000 }).toBeLessThan(80);
}

test('a chest is found and opened, and the island counts it', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('generalMax');
  await travel(player, 2);
  await expect.poll(async () => (await squadOf(player)).sceneId).toBe(2);
  await player.page.waitForFunction(() => game.windows().length === 1);
  await walk(player, 38.6 * 64, (48 + 21.5) * 64);
  await player.tap('打开');
  await player.shot('island-chest');
  await player.tap('btnGet1');
  await player.page.evaluate(async () => (await game.aids()).closeWindows());
  await player.tap('橘帆港');
  await player.tap('btnTask');
  await player.shot('island-tasks');
  expect(await player.texts()).toContain('(1/5)');
});
