import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

async function open(player: Player, name: 'TowerMainView' | 'ArenaMain') {
  await player.page.evaluate(async window => (await game.aids()).showWindow(window), name);
  await player.idle();
}

async function strongCrew(player: Player) {
  await enter(player);
  await player.backend('level', '40');
  await player.backend('crew');
  await player.backend('generalMax');
  await player.backend('openAllFunc');
  await closeAll(player);
}

test('who wins a floor is led to the next one, and finds the tower one floor higher', async () => {
  const player = await openGame();
  await strongCrew(player);
  await player.backend('subItem', '1_112_3'); // two tickets are left, so nobody is sent on after the second floor
  await open(player, 'TowerMainView');
  expect(await player.texts()).toContain('第1层');
  await player.tap('btnChallenge');
  await player.tap('btnBat');
  await player.seeWindow('BattleResultWin');
  await player.page.waitForFunction(() => !game.windows().includes('BattleResultWin'), null);
  await player.seeWindow('BattleResultWin');
  await player.tap('btnOK');
  await player.seeOnTop('TowerMainView');
  await player.see('第3层');
  await player.shot('tower-climbed');
});

test('a match begins by itself, and its end changes the score', async () => {
  const player = await openGame();
  await strongCrew(player);
  await open(player, 'ArenaMain');
  const before = (await player.find('lblPrg'))?.text;
  await player.tap('btnMatch');
  await player.seeWindow('InsMainView');
  await player.page.waitForFunction(() => game.windows().some(name => name.startsWith('BattleResult')), null, {
    timeout: 120_000,
  });
  await player.shot('arena-match-over');
  await player.tapAt(360, 1230);
  await player.seeOnTop('ArenaMain');
  await player.idle();
  expect((await player.find('lblPrg'))?.text).not.toBe(before);
});
