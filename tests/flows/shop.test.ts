import { expect, test } from 'vitest';
import { openGame, type Player } from '../browser';
import { closeAll, enter } from './enter';

const [diamond, token] = [101, 1125];

/** Closes the rewards that have just come. */
async function closeRewards(player: Player) {
  await expect.poll(() => player.windows()).toContain('RewardDialog');
  await player.tapAt(360, 1262);
  await expect.poll(() => player.windows()).not.toContain('RewardDialog');
  await player.idle();
}

/** As the head of the page shows them. */
const seeDiamonds = (player: Player, count: number) => expect.poll(() => player.texts()).toContain(String(count));

test('free packs call from the main screen down to their button; goods are bought for diamonds and for money, once', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('level', '20');
  await player.backend('addItem', `1_${diamond}_1000`);
  await closeAll(player);
  const openShop = async () => {
    await player.tap('fn#2600');
    return player.windows();
  };
  await expect.poll(openShop).toContain('ShopMain'); // the buttons of new functions push it aside
  await player.see('一键购买');
  await player.shot('shop-daily');
  await player.tap('免费');
  await closeRewards(player);
  expect(await player.texts()).not.toContain('免费');

  // A limited thing of which one is left comes at once; of others one chooses how many.
  await player.tap('fn#2601');
  await player.shot('shop-diamonds');
  await player.tap('免费');
  await closeRewards(player);
  await player.tap('星辰石');
  await player.see('GoodsBuyTipUI');
  await player.tap('btnAdd');
  await player.shot('shop-buy');
  await player.tap('btnOK');
  await closeRewards(player);
  await seeDiamonds(player, 1000 - 2 * 240);
  expect(await player.texts()).toContain('3/5');

  await player.tap('fn#2604');
  await player.shot('shop-recharge');
  const { x, y } = await player.see('¥6');
  await player.page.mouse.click(x + 9, y + 9, { clickCount: 3, delay: 30 }); // in a hurry
  await closeRewards(player);
  await player.tap('fn#2603');
  expect(await player.texts()).toEqual(expect.arrayContaining(['60/300', 'VIP1专属礼包']));
  await player.shot('shop-vip');
  await player.tap('btnPur');
  await closeRewards(player);
  expect(await player.texts()).toContain('已领取');
  await player.tap('btnRight');
  expect(await player.texts()).toContain('VIP等级不足');

  // Whoever has tokens is asked first; what is refused or left alone costs nothing.
  await player.backend('addItem', `1_${token}_6`);
  await player.tap('fn#2604');
  await player.tap('¥6');
  await player.see('剩余代币: 6');
  await player.shot('pay-token');
  await player.tap('btnConfirm');
  await closeRewards(player);
  await player.tap('fn#2601');
  await seeDiamonds(player, 1000 - 480 + 120 - 180 + 60);
  await player.tap('fn#2607');
  await player.shot('shop-gifts');
});
