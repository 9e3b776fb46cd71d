import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const day = 86_400_000;
/** Welfare pages by function, and what each says. */
const pages: [fnId: number, words: string][] = [
  [1200, '¥45'],
  [2100, '68元'],
  [4400, '码头试吃'],
  [1101, '今日获得60点VIP经验'],
  [1000, '累计获得300点VIP经验'],
  [4500, '渔获'],
  [500, '¥12'],
  [1105, '今日奖励'],
  [5200, '已经连续充值:0天'],
];

/** The bar of tabs shows five at a time. By the wheel it moves at once, and does not roll on. */
async function turnTo(player: Player, fnId: number) {
  const { mouse } = player.page;
  await mouse.move(360, 1225);
  const look = async () => {
    const tab = await player.find(`fn#${fnId}`);
    const isThere = !!tab && Math.abs(tab.x + tab.width / 2 - 360) < 250;
    if (!isThere) await mouse.wheel(0, 240);
    return isThere;
  };
  await expect.poll(look).toBe(true);
  await player.tap(`fn#${fnId}`);
}

test('all that is offered for money, page by page; a gift waits on the main screen until its time is up', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', 20);
  const now = Number(await player.backend('clock', 0));
  const kinds = { 'daily-recharge': 3, 'total-recharge': 7, 'daily-supply': 8, 'paid-sign-in': 9 };
  const others = { 'first-recharge-of-day': 18, 'savings-jar': 24, 'select-shop': 26 };
  for (const [activityId, activityType] of Object.entries({ ...kinds, ...others }))
    await player.backend('activity', { activityId, activityType, endTime: now + day, closeTime: now + day });
  await closeAll(player);
  await player.tap('fn#1100');
  for (const [fnId, words] of pages) {
    await turnTo(player, fnId);
    await expect.poll(() => player.texts()).toContain(words);
    await player.shot(`offer-${fnId}`);
  }
  await closeAll(player);
  await player.tap('fn#5700');
  await player.tap('¥68');
  await player.see('SelectShopDialogUI');
  await player.shot('offer-bundle');
  await closeAll(player);

  await player.tap('fn#600');
  await player.tap('btnPur');
  await expect.poll(() => player.text('lbPur')).toBe('领取');
  await player.shot('offer-first-charge');
  await closeAll(player);
  await player.backend('limitedGift', 1);
  await player.see('限时礼包');
  expect(await player.text('lblTime')).toMatch(/^01:59:/);
  await player.shot('offer-limited');
  await player.backend('clock', day / 12);
  await expect.poll(() => player.find('限时礼包')).toBeNull();
});
