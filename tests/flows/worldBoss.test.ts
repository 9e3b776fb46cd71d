import { expect, test } from 'vitest';
import { openGame } from '../browser';
import { closeAll, enter } from './enter';

const minute = 60_000;

test('a beast is followed, hunted beside others, and calls when it is back; servers that join share theirs', async () => {
  const player = await openGame();
  const { page } = player;
  await enter(player);
  for (const [command, argument] of [['level', '50'], ['openAllFunc'], ['crew', '5'], ['generalMax', '50']])
    await player.backend(command, argument);
  await closeAll(player);
  const openBosses = async () => {
    // Icons of new functions may still fly to their places, and take a tap with them.
    const open = async () => {
      await player.tap('更 多');
      return player.find('海怪讨伐');
    };
    await expect.poll(open, { interval: 1000 }).not.toBeNull();
    await player.tap('海怪讨伐');
  };
  await openBosses();
  expect(await player.texts()).toContain('刺鲀太后');
  await player.tap('cbFollow');
  await player.tap('btnEnter');
  await page.waitForFunction(() => game.windows().at(-1) === 'InsMainView' && !!game.find('伤害榜'));
  // The crew goes up to him by itself.
  await page.waitForFunction(() => game.find('lbMyRank')?.text !== '未上榜');
  await player.shot('world-boss');
  await player.backend('bosses', '0.01');
  await player.seeWindow('BattleResultWin');
  expect((await player.texts()).join()).toMatch(/第\d+名/);
  await player.tapAt(360, 1230);
  await player.seeOnTop('WorldBossMain');
  expect(await player.texts()).toContain('重新浮出水面');

  await closeAll(player);
  await player.backend('clock', 8 * minute);
  await page.waitForFunction(() => game.find('又浮上来了！'));
  await closeAll(player);
  await openBosses();
  await player.backend('joinServers');
  await player.backend('clock', 24 * 60 * minute);
  await page.waitForFunction(() => !game.windows().includes('WorldBossMain')); // it has other tabs now
  await closeAll(player);
  await openBosses();
  expect(await player.texts()).toContain('暗礁刺鲀');
});
