import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';
import { travel } from './travel';

const squadOf = (player: Player) => player.backend('whereabouts') as Promise<{ sceneId: number; x: number; y: number }>;

/**
 * By taps on the map, as far as the screen shows it, to the chest at a place in the world, and on what calls above it. A
 * tap on the chest itself opens it as well, so it is the open chest that ends the way.
 */
async function openChest(player: Player, x: number, y: number) {
  const goOn = async () => {
    await player.idle();
    if ((await player.windows()).includes('SceneBoxDialog')) return true;
    const call = await player.find('打开');
    if (call) await player.page.mouse.click(call.x + call.width / 2, call.y + call.height / 2);
    else {
      const squad = await squadOf(player);
      const [across, down] = [x - squad.x, y - squad.y];
      const step = Math.min(1, 280 / Math.hypot(across, down));
      await player.page.mouse.click(360 + across * step, 640 + down * step);
    }
    return false;
  };
  await expect.poll(goOn, { interval: 2000 }).toBe(true);
}

test('a chest is found and opened, and the island counts it', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('generalMax');
  await travel(player, 2);
  await expect.poll(async () => (await squadOf(player)).sceneId).toBe(2);
  await player.page.waitForFunction(() => game.windows().length === 1);
  await openChest(player, 38.6 * 64, (48 + 21.5) * 64);
  await player.shot('island-chest');
  await player.tap('btnGet1');
  await player.page.evaluate(async () => (await game.aids()).closeWindows());
  await player.tap('橘帆港');
  await player.tap('btnTask');
  await player.shot('island-tasks');
  expect(await player.texts()).toContain('(1/5)');
});
