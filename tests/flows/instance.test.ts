import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { enter } from './enter';

const seeIslands = (player: Player) => player.page.waitForFunction(() => game.windows().join() === 'MainView');

/** The fights that developers have on their keys: one that is won, one that is lost. */
async function fight(player: Player, key: 'q' | 'w') {
  await seeIslands(player);
  await player.page.keyboard.press(key);
  await player.page.waitForFunction(
    () => game.windows()[1] === 'InsMainView' && !game.windows().includes('MapLoading'),
  );
}

/** Where time is short the crew may fall before the player has decided. */
async function leave(player: Player) {
  await expect
    .poll(
      async () => {
        const ways = await Promise.all(['btnLeave', 'btnQuit', 'btnWaive'].map(name => player.find(name)));
        const way = ways.find(each => each);
        if (way) await player.page.mouse.click(way.x + way.width / 2, way.y + way.height / 2);
        return player.windows();
      },
      { interval: 700 },
    )
    .not.toContain('InsMainView');
  expect((await player.windows())[0]).toBe('MainView');
}

test('a fight is won, lost, taken up again and left; afterwards the squad stands where it was', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('crew');
  const squad = () => player.backend('whereabouts') as Promise<{ sceneId: number; sprites: unknown[] }>;
  const { sceneId } = await squad();

  await fight(player, 'q');
  await player.seeWindow('BattleResultWin');
  expect(await player.texts()).toContain('2/2');
  await player.shot('instance-won');
  await player.tapAt(360, 1230);

  await player.backend('addItem', '1_101_100');
  await fight(player, 'w');
  await player.seeWindow('BattleResultFail');
  await player.tap('btnRevive');
  await player.seeOnTop('InsMainView');
  await player.shot('instance-revived');
  await player.seeWindow('BattleResultFail');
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
  await leave(player);
});
