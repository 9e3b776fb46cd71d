import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { enter } from './enter';

const dayLength = 86_400_000;
const [carnivalMain, carnival] = [4000, 4001];

/** These functions are to be had from now on; none of them is announced. */
async function open(player: Player, ...fnIds: number[]) {
  for (const fnId of fnIds) await player.backend('openTipShow', String(fnId));
}

/** Some days later, just after midnight. */
async function sleep(player: Player, days = 1) {
  const now = Number(await player.backend('clock', 0));
  const sinceMidnight = (now + 8 * 3_600_000) % dayLength;
  await player.backend('clock', days * dayLength - sinceMidnight - 500);
}

test('the carnival’s rewards are fetched; midnight opens the next day in the open window, and the last one ends it', async () => {
  const player = await openGame();
  await enter(player);
  await open(player, carnival, carnivalMain);
  await player.tap(`fn#${carnivalMain}`);
  await player.tap('领取');
  await expect.poll(() => player.find('领取')).toBeNull();

  await player.tap('第2天');
  expect(await player.find('登船1天(1/1)')).not.toBeNull(); // it has not come yet
  await sleep(player);
  await expect
    .poll(async () => {
      await player.tap('第2天');
      return player.find('登船1天(1/1)');
    })
    .toBeNull();
  await player.shot('carnival');
  await sleep(player, 6);
  // The window says so, or has gone with its last tab.
  await expect
    .poll(async () => {
      await player.page.evaluate(async () => (await game.aids()).closeWindows());
      return [await player.windows(), await player.find(`fn#${carnivalMain}`)];
    })
    .toEqual([['MainView'], null]);
  // Whatever was asked of the other activities while the days were skipped came too late.
  const others = player.errors.filter(error => !error.includes('活动已经结束'));
  player.errors.splice(0, player.errors.length, ...others);
});

test('a draw brings somebody new before the curtain; who leaves in the middle of one finds the stage free', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('addItem', `1_${item('recruit-coin')}_1000`);
  const goToTavern = () => player.page.evaluate(async () => (await game.aids()).showWindow('LotteryMainView'));
  await goToTavern();
  await player.shot('tavern');
  await player.tap('btnGO');
  await expect.poll(() => player.windows()).toContain('LotteryGetPlayerDialog');
  await player.shot('tavern-new-hero');
  await player.tapAt(360, 1240);
  await expect.poll(() => player.windows()).toEqual(['MainView', 'LotteryMainView']);

  const { x, y } = await player.see('btnGO');
  await player.page.mouse.click(x + 20, y + 20);
  await player.page.reload();
  await enter(player, 'anne', 'btnLogin');
  await goToTavern();
  await player.tap('btnGO');
  await expect.poll(() => player.windows()).toContain('LotteryGetPlayerDialog');
});
