import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const hour = 3_600_000;

/** At ten nothing begins that would open a window of its own. */
async function waitForMorning(player: Player) {
  const now = Number(await player.backend('clock', 0));
  const sinceMidnight = (now + 8 * hour) % (24 * hour);
  await player.backend('clock', (34 * hour - sinceMidnight) % (24 * hour));
}

test("a guild's beast is called, all gather and beat it, and whoever has helped has his share", async () => {
  const player = await openGame();
  const { page } = player;
  await enter(player);
  await waitForMorning(player);
  for (const [command, argument] of [['level', '50'], ['openAllFunc'], ['crew', '5'], ['generalMax', '50']])
    await player.backend(command, argument);
  await closeAll(player);
  await page.evaluate(async () => (await game.aids()).showWindow('GuildListDialog'));
  await player.tap('btnRandom');
  const seeHall = () => page.waitForFunction(() => game.windows().at(-1) === 'InsMainView' && !!game.find('猎兽人'));
  await seeHall();

  await player.backend('guildBoss');
  await player.tap('讨伐');
  await player.see('wbBossHp');
  await player.shot('guild-boss-gathering');
  await player.backend('guildBoss', 'start');
  // The crew goes up to it by itself.
  await expect.poll(() => player.backend('guildBoss', 'done')).toBeGreaterThan(0);
  await player.shot('guild-boss');
  await player.backend('guildBoss', '0.01');
  await player.seeWindow('BattleResultWin');
  await player.see('战利品');
  await player.shot('guild-boss-share');
  await player.tapAt(360, 1230);

  await seeHall();
  await page.evaluate(async () => (await game.aids()).showWindow('GuildBoss'));
  await player.see('风平浪静');
  expect(await player.text('lblRewardNum')).toBe('2');
});
