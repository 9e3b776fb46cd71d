import { expect, test } from 'vitest';
import { item } from '../../content/tables/ids';
import { openGame, type Player } from '../browser';
import { enter } from './enter';

const [gold, chest, pieces, potion] = [105, 20018, 20034, 20001];

/** Both clicks come before the game can answer the first. */
async function doubleTap(player: Player, name: string) {
  const { x, y, width, height } = await player.see(name);
  await player.page.mouse.click(x + width / 2, y + height / 2, { clickCount: 2 });
  await player.idle();
}

const beside = (player: Player) => player.tapAt(360, 1262);

test('what the back end gives is counted everywhere; a chest bursts its rewards, and a double tap opens one', async () => {
  const player = await openGame();
  await enter(player);
  expect(await player.text('uiGold')).toBe('60');
  await player.tap('fn#300');
  await player.backend('addItem', `1_${gold}_500#1_${chest}_2`);
  expect(await player.text(`goods#${chest}`)).toBe('2');
  expect(await player.text('uiGold')).toBe('560');
  await player.shot('bag');

  await player.tap(`goods#${chest}`);
  await player.shot('gift');
  await doubleTap(player, 'btnAction');
  expect(await player.windows()).toEqual(['MainView', 'BagMainView', 'RewardDialog']);
  expect(await player.text('uiGold')).toBe('5607'); // 5,000, and a little for his level
  await player.shot('rewards');
  await player.tap(`goods#${gold}`);
  expect(await player.windows()).toContain('GoodsTipMediator');
  expect(await player.texts()).toContain('获取途径');
  await player.shot('goods-tip');
  await beside(player);
  await beside(player);
  expect([await player.windows(), await player.text(`goods#${chest}`)]).toEqual([['MainView', 'BagMainView'], '1']);
});

test('costs are red while they cannot be paid; then the player learns where the goods are', async () => {
  const player = await openGame();
  await enter(player);
  await player.backend('addItem', `1_${pieces}_12#1_${potion}_1`);
  await player.tap('fn#300');
  await player.tap(`goods#${pieces}`);
  await player.tap('btnMax');
  expect(await player.text('lblCost')).toBe('12/10');
  await player.shot('compound');
  await player.backend('subItem', `1_${pieces}_10`);
  await player.tap('btnDel');
  expect(await player.text('lblCost')).toBe('2/5');
  await player.shot('compound-lacking');
  await player.hear('钥匙碎片不足', () => player.tap('btnAction'));
});

test('what is not needed is sold or taken apart, as much of it as one likes', async () => {
  const player = await openGame();
  await enter(player);
  const [coconut, scroll, better] = [item('coconut'), item('scroll-blue'), item('scroll-purple')];
  await player.backend('addItem', `1_${coconut}_5#1_${better}_2`);
  await player.tap('fn#300');
  await player.tap(`goods#${coconut}`);
  await player.shot('goods-sale-tip');
  await player.tap('出售');
  await player.tap('btnMax');
  await player.tap('btnDel');
  expect(await player.text('lblGain')).toBe('80');
  await player.shot('goods-sale');
  await doubleTap(player, 'btnAction');
  expect(await player.text('uiGold')).toBe('140');
  expect([await player.windows(), await player.text(`goods#${coconut}`)]).toEqual([['MainView', 'BagMainView'], '1']);

  await player.tap(`goods#${better}`);
  await player.tap('分解');
  await player.tap('btnAction');
  expect(await player.windows()).toEqual(['MainView', 'BagMainView', 'RewardDialog']);
  await player.shot('goods-split');
  await beside(player);
  expect([await player.text(`goods#${better}`), await player.text(`goods#${scroll}`)]).toEqual(['1', '3']);
});

test('testers find items, give them to themselves and take them away', async () => {
  const player = await openGame();
  await enter(player);
  const { page } = player;
  await page.keyboard.press('F10');
  await player.tap('lblInput');
  await page.keyboard.type('钥匙');
  await player.tap('btnSearch');
  await player.tap(`goods#${pieces}`);
  await player.fill('numInput', '7');
  expect(await player.text('lblRefId')).toBe(`1_${pieces}_7`);
  await player.hear('发送成功', () => player.tap('btnSend'));
  await player.shot('gm');
  await player.tap('commands');
  await player.tap('扣除道具');
  await player.tap('btnSend');
  await player.hear('道具不足', () => player.tap('btnSend'));
  expect(player.errors.splice(0)).toHaveLength(1);
  await page.keyboard.press('F10');
  await page.waitForFunction(() => game.windows().length === 1);
});
