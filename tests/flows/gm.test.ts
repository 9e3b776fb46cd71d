import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { enter } from './enter';

test('testers give commands, put monsters onto the map, and look at figures and maps', async () => {
  const player = await openGame();
  const { page } = player;
  await player.see('username');
  await page.keyboard.press('F10'); // nothing yet: the tables are not there
  expect(await player.windows()).not.toContain('GMTest');
  await enter(player);

  const run = async (command: string) => {
    if (!(await player.windows()).includes('GMTest')) await page.keyboard.press('F10');
    await player.fill('lblInput', command);
    await player.tap('btnGM');
  };
  await run('level:4'); // from the next one on, the day's gift opens by itself
  await expect.poll(() => player.texts()).toContain('LV.4');
  await run('sail:home');
  expect(player.errors.splice(0)).toHaveLength(1); // the back end knows no such command

  await run('actorSpine');
  expect(await player.text('lblId')).toMatch(/^1\d{6}$/);
  for (const kind of ['弹道', '怪物']) await player.tap(kind);
  await player.shot('gm-figures');
  await player.tap('btnClose');
  expect(await player.windows()).toEqual(['MainView', 'GMTest']);
  await player.tapAt(360, 1250); // beside the dialog
  await page.waitForFunction(() => game.windows().length === 1);

  await run('addMonster');
  await player.fill('tiId', '5');
  await player.hear('怪物不存在！', () => player.tap('btn2'));
  await player.fill('tiId', '1002');
  await player.tap('btn2');
  await page.waitForFunction(() => game.windows().length === 1);
  await player.shot('gm-monster');

  await page.keyboard.press('F10');
  await player.tap('btnMap');
  await player.tap('inputName');
  await page.keyboard.type('harbour');
  await player.tap('btnLoad');
  await player.shot('gm-map');
  await player.tap('btnClose');
  expect(await player.windows()).toEqual(['MainView']);
});
