import { expect, onTestFinished, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { GameServer } from '../GameServer';
import { enter } from './enter';

const experience = 106;

const functions = async (player: Player) =>
  player.page.evaluate(() => [200, 300, 3200, 2600, 102].filter(id => game.find(`fn#${id}`)));

test('a new player rises by experience; his power rolls, and functions take their places', async () => {
  const player = await openGame();
  await enter(player, 'anne');
  expect([await player.text('lblLv'), await player.text('lblExp'), await player.text('lblPower')]).toEqual([
    'LV.1',
    expect.stringMatching(/^\d(\.\d+)?%$/), // the captain fights the crabs on the beach by himself
    expect.stringMatching(/^\d{3,4}$/),
  ]);
  expect(await functions(player)).toEqual([300]);
  expect(Number(await player.text('uiGold'))).toBeGreaterThanOrEqual(60);

  await player.backend('addItem', `1_${experience}_30`);
  await expect.poll(async () => Number.parseFloat(await player.text('lblExp'))).toBeGreaterThanOrEqual(50);
  expect(await player.text('lblLv')).toBe('LV.1');
  await player.backend('addItem', `1_${experience}_1470`);
  expect(await player.text('lblLv')).toBe('LV.7');
  const banner = player.page.waitForFunction(() => /^\+\d+$/.test(game.find('lblChange')?.text ?? ''));
  await player.backend('addItem', `1_${item('hero/luosha')}_1`);
  await player.tap('boxClose'); // she is presented first
  await banner;
  await player.shot('main-level-up');
  await expect.poll(() => functions(player)).toEqual([300, 2600]);
  await player.backend('openTipShow', '200');
  await expect.poll(() => functions(player)).toEqual([200, 300, 2600]);
  await player.shot('main');
});

test('who logs in after another finds nothing of him', async () => {
  const server = await GameServer.start();
  onTestFinished(() => server.close());
  const player = await openGame({ server });
  await enter(player, 'anne');
  const firstPower = await player.text('lblPower'); // of a captain who is alone
  await player.backend('addItem', `1_${experience}_1500#1_101_777`);
  await player.see('fn#2600');
  const before = await player.texts();
  expect(before).toEqual(expect.arrayContaining(['LV.7', '777', '商 城']));

  const other = await openGame({ server });
  await enter(other, 'anne', 'btnLogin');
  expect(await other.text('lblLv')).toBe('LV.7');
  await player.tap('btnConfirm'); // the account is in use on another device
  await enter(player, 'mary');
  expect(await functions(player)).toEqual([300]);
  expect(await player.text('lblPower')).toBe(firstPower);
  const mine = ['LV.7', '777', '商 城', '40%', await other.text('lblName')];
  expect((await player.texts()).filter(text => mine.includes(text))).toEqual([]);
});
