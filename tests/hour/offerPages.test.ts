import { expect, test } from 'vitest';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { GameSetting } from '#frame/settings/GameSetting';
import { ViewMgr } from '#frame/window/ViewMgr';
import { ItemProxy } from '#items/item/ItemProxy';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { type ItemName, item } from '../../content/tables/ids';
import { PlayedGame } from './PlayedGame';

const day = 86_400_000;
const { DailyRecharge, AccRecharge, DailySupply, SignInRecharge, SaveMoneyRecharge, dailyFirstRecharge, selectShop } =
  net.CmdEnumActivityType;
const activities: Record<string, number> = {
  'daily-recharge': DailyRecharge,
  'total-recharge': AccRecharge,
  'daily-supply': DailySupply,
  'paid-sign-in': SignInRecharge,
  'savings-jar': SaveMoneyRecharge,
  'first-recharge-of-day': dailyFirstRecharge,
  'select-shop': selectShop,
};

/** Somebody with all offers in front of him, and tokens to pay with. */
async function start() {
  const game = await PlayedGame.start();
  GameSetting.enableGuide = false;
  await game.enter('anne');
  const { command, closeAll } = game;
  const open = async (fnId: EFnId) => {
    await closeAll();
    AppFacade.it.sendJumpByFnId(fnId);
    await game.pass(1500);
  };
  const tap = async (name: string) => {
    const sight = game.find(name);
    if (!sight) throw new Error(`No "${name}" among ${game.texts().join(' | ')}`);
    game.press(sight);
    await game.pass(1500);
  };
  /** Buys what costs so much, and has seen what it is. */
  const buy = async (price: string) => {
    await tap(price);
    await tap('btnConfirm');
    const names = game.windows();
    for (const name of ['PayToken', 'RewardDialog']) if (names.includes(name)) ViewMgr.it.popByName(name);
    await game.pass(500);
  };
  const tabs = () => ViewMgr.it.getTop()?.view;
  const isCalling = (fnId: EFnId) => RPMgr.isShow(RPPathMgr.prePath(fnId));
  await command('level', 20);
  await command('openAllFunc');
  await command('addItem', `1_${EItemRefId.Token}_5000`);
  const now = Number(await command('clock', 0));
  const endTime = now + 7 * day;
  for (const [activityId, activityType] of Object.entries(activities))
    await command('activity', { activityId, activityType, endTime, closeTime: endTime });
  const reads = (...texts: string[]) => texts.filter(text => !game.texts().includes(text));
  return { game, command, open, tap, buy, tabs, isCalling, reads, closeAll };
}

test('every offer says what it costs and gives; one purchase lights what it has earned, and a tap puts it out', async () => {
  const { game, command, open, tap, buy, isCalling, reads } = await start();
  await open(EFnId.DailyFirstRecharge);
  expect(reads('前往充值', '价值:')).toEqual([]);
  await open(EFnId.DailySupply);
  expect(reads('¥12', '第1天', '120')).toEqual([]);
  await buy('¥12');
  expect(reads('领取')).toEqual([]);
  const earned = [EFnId.DailySupply, EFnId.DailyRecharge, EFnId.AccRecharge, EFnId.SignIn, EFnId.SaveMoneyRecharge];
  expect(earned.map(isCalling)).toEqual(earned.map(() => true));
  await tap('领取');
  ViewMgr.it.popByName('RewardDialog');
  expect([isCalling(EFnId.DailySupply), !!game.find('imgReward')]).toEqual([false, true]);

  const pages: [EFnId, button: string, then: string][] = [
    [EFnId.DailyRecharge, '领取', '120/60'],
    [EFnId.AccRecharge, '领取', '120/60'],
    [EFnId.SaveMoneyRecharge, '领取', '已经连续充值:1天'],
    [EFnId.DailyFirstRecharge, '领取奖励', '领取奖励'],
    [EFnId.MonthCard, '30元', '未激活'],
  ];
  for (const [fnId, button, then] of pages) {
    await open(fnId);
    expect(reads(button, then), EFnId[fnId]).toEqual([]);
    if (fnId === EFnId.MonthCard) await buy(button);
    else await tap(button);
    expect(isCalling(fnId), EFnId[fnId]).toBe(false);
  }
  await command('clock', day - 5000);
  await game.pass(1000);
  expect(isCalling(EFnId.MonthCard)).toBe(false);
  await game.pass(8000);
  expect(isCalling(EFnId.MonthCard), 'a day after the purchase, to the second').toBe(true);
  await open(EFnId.MonthCard);
  expect(reads('月卡剩余天数:28天', '领取')).toEqual([]);
  await tap('领取');
  expect(isCalling(EFnId.MonthCard)).toBe(false);
  expect(game.errors).toEqual([]);
});

test('before a film a card is offered, until the player has had enough of it; with the card there are no more films', async () => {
  const { game, command, open, tap, buy, reads, closeAll } = await start();
  const top = () => game.windows().at(-1);
  await open(EFnId.DirectPurchase);
  expect(reads('码头放映', '本日限购:', 'VIP经验+60')).toEqual([]);
  await tap('btnAd');
  expect(top()).toBe('MonthlyCardAdDialog');
  await tap('btnClose');
  expect([top(), !!game.find('btnAd')]).toEqual(['ActivityMainView', true]); // no film, no gift
  await tap('btnAd');
  await tap('check');
  await tap('btnAd');
  expect(top()).toBe('RewardDialog');
  await closeAll();
  await open(EFnId.MonthCard);
  await buy('68元');
  await command('clock', day);
  await game.pass(5000);
  await open(EFnId.DirectPurchase);
  await tap('btnAd');
  expect([top(), reads('已为您自动跳过广告')]).toEqual(['RewardDialog', []]);
  expect(game.errors).toEqual([]);
});

test('what is paid day after day: today’s gift, and one for the days in a row', async () => {
  const { game, open, tap, reads, closeAll } = await start();
  await open(EFnId.SignIn);
  expect(reads('前往充值', '0天')).toEqual([]);
  await tap('btnRecharge');
  expect(game.windows().at(-1)).toBe('ShopMain');
  await tap('¥6');
  await tap('btnConfirm');
  await closeAll();
  await open(EFnId.SignIn);
  expect(reads('领取奖励', '1天')).toEqual([]);
  await tap('btnGet');
  expect(game.windows().at(-1)).toBe('RewardDialog');
  ViewMgr.it.popByName('RewardDialog');
  await game.pass(500);
  await tap('btnGet');
  expect(reads('今日奖励已经领取')).toEqual([]);
  await tap('imgDay'); // the last lantern
  expect(reads('连续充值3天可领奖')).toEqual([]);
  await tap('10'); // goods of the first, which is lit
  expect(game.windows().at(-1)).toBe('RewardDialog');
  expect(game.errors).toEqual([]);
});

test('a bundle is filled, paid for, and holds just what was chosen', async () => {
  const { game, open, tap, reads, closeAll } = await start();
  const held = (name: ItemName) => ItemProxy.re.getCount(item(name));
  const before = [held('recruit-order'), held('talent-leaf'), held('star-stone')];
  await open(EFnId.SelectShop);
  expect(reads('自选小箱(2/2)', '自选大箱(1/1)', '¥68')).toEqual([]);
  await tap('¥12'); // nothing is chosen yet
  expect(game.windows().at(-1)).toBe('SelectShopDialog');
  await tap('8');
  await tap('btnConfirm');
  expect(reads('请选择全部奖励')).toEqual([]);
  await tap('20');
  expect(game.windows().at(-1)).toBe('SelectShopDialog');
  await tap('btnConfirm');
  await tap('¥12');
  await tap('btnConfirm');
  await closeAll();
  const now = [held('recruit-order'), held('talent-leaf'), held('star-stone')];
  expect(now.map((count, index) => count - before[index])).toEqual([0, 20, 8]);
  await open(EFnId.SelectShop);
  expect(reads('自选小箱(1/2)')).toEqual([]);
  expect(game.errors).toEqual([]);
});

test('a card lets a fight go on by itself, also one that has begun; the first charge leaves with its last gift', async () => {
  const { game, command, open, tap, buy, reads, closeAll } = await start();
  await command('level', 26);
  await command('crew', 5);
  await command('generalMax', 35);
  await open(EFnId.Ins);
  await tap('btnEnter');
  await game.until(() => !!game.find('btnAuto'), 'the fight');
  await tap('btnAuto');
  expect([game.windows().at(-1), reads('请开通特权卡')]).toEqual(['ActivityMainView', []]);
  await buy('¥45'); // the trials'
  ViewMgr.it.popByName('ActivityMainView');
  await game.pass(500);
  await tap('btnAuto');
  expect(game.find('btnAuto')?.selected).toBe(true);
  await closeAll();

  const sign = `fn#${EFnId.FirstCharge}`;
  await tap(sign);
  await buy('¥6');
  for (const wait of [0, 2 * day, 0]) {
    if (wait) await command('clock', wait);
    await game.pass(3000);
    await open(EFnId.FirstCharge);
    await tap('btnPur');
    expect(game.windows().at(-1)).toBe('RewardDialog');
    expect(reads('领取')).toEqual([]);
  }
  await closeAll();
  expect(game.find(sign)).toBeNull();
  expect(game.errors).toEqual([]);
});

test('an offer that ends while its page is open takes its tab along; the window comes back at its first', async () => {
  const { game, command, open, closeAll } = await start();
  await open(EFnId.DailySupply);
  expect(game.texts()).toContain('¥12');
  await command('activity', 'daily-supply');
  await game.pass(2000);
  expect([game.windows(), game.find(`fn#${EFnId.DailySupply}`)]).toEqual([['MainView', 'ActivityMainView'], null]);
  expect(game.texts()).toContain('特权天数:');
  await closeAll();
  const sign = `fn#${EFnId.SelectShop}`;
  expect(game.find(sign)).not.toBeNull();
  await open(EFnId.SelectShop);
  expect(game.windows()).toEqual(['MainView', 'SelectShopView']);
  await command('activity', 'select-shop');
  await game.pass(2000);
  expect([game.windows(), game.find(sign)]).toEqual([['MainView'], null]);
  expect(game.errors).toEqual([]);
});
