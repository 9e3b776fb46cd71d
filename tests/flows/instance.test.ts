import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';

const seeWindow = (player: Player, name: string) =>
  player.page.waitForFunction(wanted => game.windows().includes(wanted), name, { timeout: 40_000 });
const seeIslands = (player: Player) => player.page.waitForFunction(() => game.windows().join() === 'MainView');

/** The fights that developers have on their keys: one that is won, one that is lost. */
async function fight(player: Player, key: 'q' | 'w') {
  await seeIslands(player);
  await player.page.keyboard.press(key);
  await player.page.waitForFunction(
    () => game.windows()[1] === 'InsMainView' && !game.windows().includes('MapLoading'),
  );
}

test('a fight is won, lost, taken up again and left; afterwards the squad stands where it was', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('crew');
  const squad = () => player.backend('whereabouts') as Promise<{ sceneId: number; sprites: unknown[] }>;
  const { sceneId } = await squad();

  await fight(player, 'q');
  await seeWindow(player, 'BattleResultWin');
  expect(await player.texts()).toContain('2/2');
  await player.shot('instance-won');
  await player.page.waitForTimeout(600); // a hasty tap would not count
  await player.page.mouse.click(360, 1230);

  await player.backend('addItem', '1_101_100');
  await fight(player, 'w');
  await seeWindow(player, 'BattleResultFail');
  await player.tap('btnRevive');
  await player.page.waitForFunction(() => game.windows().at(-1) === 'InsMainView');
  await player.shot('instance-revived');
  await seeWindow(player, 'BattleResultFail');
  await player.tap('btnWaive');
  await seeIslands(player);
  expect((await squad()).sceneId).toBe(sceneId);
  await expect.poll(async () => (await squad()).sprites.length).toBeGreaterThan(4);
});

test('a reload in the middle of a fight leads back to the islands, and the next fight begins', async () => {
  const player = await openGame();
  await enter(player);
  await fight(player, 'w');
  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await fight(player, 'w');
  await player.tap('btnWaive');
  await player.tap('btnLeave');
  await seeWindow(player, 'BattleResultFail');
  await player.tap('btnQuit');
  await seeIslands(player);
});
