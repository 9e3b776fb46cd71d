import { describe, expect, test } from 'vitest';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { groupBuy } from '../../content/balance/guild';
import { item } from '../../content/tables/ids';
import { product, reward } from '../../content/tables/values';
import { ErrorCode } from '../ErrorCode';
import { readGoods } from '../items/rewardKey';
import { TestGame, type TestPlayer } from '../testing';
import { priceOf } from './products';

const hour = 3_600_000;
const day = 24 * hour;

/** At 10:00 on his first day, with tokens to pay with. */
async function start(level = 20) {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('level', level);
  game.backend.command('openAllFunc');
  game.give(EItemRefId.Token, 5000);
  const held = (refId: number) => player.ask(CmdCode.ItemList).item.find(each => each.refId === refId)?.count ?? 0;
  const run = (activityId: string, activityType: number, days = 3) => {
    const endTime = game.backend.world.now() + days * day;
    game.backend.command('activity', { activityId, activityType, endTime, closeTime: endTime });
  };
  return { game, player, held, run };
}

/** The refusal's code; undefined when it is paid and delivered. */
function buy(player: TestPlayer, payType: keyof typeof net.CmdPayType, number: number, price: number) {
  const productId = product(payType, number, price);
  const kind = Number(net.CmdPayType[payType]);
  const order = { payType: kind, productId, payChannelId: productId, payAmount: String(priceOf(productId)) };
  const fields = { ...order, buyNum: 1, payCurrency: 'CNY', param: '' };
  const refusal = player.refusal(CmdCode.GetGameOrderId, fields);
  if (refusal) return refusal;
  const { gameOrderId } = player.ask(CmdCode.GetGameOrderId, fields);
  return player.refusal(CmdCode.PayToken, { payType: kind, productId, gameOrderId });
}

/** What has come by mail since nobody took it. */
const leftovers = (player: TestPlayer) =>
  player.ask(CmdCode.EmailList).email.flatMap(({ attachment, i18n }) => (i18n.title.refId === 60 ? attachment : []));

describe('cards', () => {
  test('a monthly card gives at once, a day later, and then each day; on its last one it can be had again', async () => {
    const { game, player, held } = await start();
    expect(buy(player, 'MonthlyCard', 1, 30)).toBeUndefined();
    const take = () => player.refusal(CmdCode.MonthlyCardReward, { refId: 10001 });
    expect([held(EItemRefId.Diamond), buy(player, 'MonthlyCard', 1, 30)]).toEqual([300, ErrorCode.Explained]);
    game.skip(23 * hour);
    expect(take()).toBe(ErrorCode.Explained);
    game.skip(2 * hour);
    expect([take(), take()]).toEqual([undefined, ErrorCode.AlreadyTaken]);
    game.skip(28 * day); // it ends tomorrow, and he has taken today's
    expect([take(), buy(player, 'MonthlyCard', 1, 30)]).toEqual([undefined, undefined]);
    const mailed = leftovers(player).flatMap(readGoods);
    const sum = mailed.reduce((all, { refId, count }) => all + (refId === EItemRefId.bDiamond ? count : 0), 0);
    expect(held(EItemRefId.bDiamond) + sum).toBe(30 * 30);
  });

  test('what cards allow is felt at once: chests for twice as much, more of them, one more try, more gold', async () => {
    const { game, player, held } = await start(30);
    const ticket = EItemRefId.EXPTicket;
    expect(held(ticket)).toBe(2);
    const { vos } = player.ask(CmdCode.BoxInfo);
    const open = (place: number) => player.refusal(CmdCode.BoxOpen, { ...vos[place], rate: 2 });
    expect(open(0)).toBe(ErrorCode.NotAllowed);
    buy(player, 'MonthlyCard', 2, 68);
    expect(open(0)).toBeUndefined();
    buy(player, 'PrivilegeType', 1, 30);
    expect(held(ticket)).toBe(3);
    game.skip(day);
    expect(held(ticket)).toBe(3);
    buy(player, 'PrivilegeType', 1, 30);
    const [{ buyTimes, effectTime }] = player.ask(CmdCode.PrivilegeInfo).infos;
    expect([buyTimes, game.backend.world.now() - effectTime]).toEqual([2, day]);
  });
});

test('the first charge is had once; its days are taken in order, up to today', async () => {
  const { game, player } = await start();
  const take = (days: number) => player.refusal(CmdCode.RewardFirstCharge, { refId: 1, days });
  expect(take(1)).toBe(ErrorCode.NotAllowed);
  expect([buy(player, 'FirstChargeType', 1, 6), buy(player, 'FirstChargeType', 1, 6)]).toEqual([
    undefined,
    ErrorCode.SoldOut,
  ]);
  expect([take(2), take(1), take(1)]).toEqual([ErrorCode.NothingToTake, undefined, ErrorCode.AlreadyTaken]);
  game.skip(3 * day);
  expect([take(3), take(2), take(3)]).toEqual([ErrorCode.NothingToTake, undefined, undefined]);
  expect(player.ask(CmdCode.ProductInfo).firstInfo[0].days).toEqual([1, 2, 3]);
});

describe('activities', () => {
  const { DailySupply, SignInRecharge, SaveMoneyRecharge, selectShop, DailyRecharge } = net.CmdEnumActivityType;

  test('whoever buys the daily supply late gets the days before as well', async () => {
    const { game, player, held, run } = await start();
    run('daily-supply', DailySupply, 7);
    game.skip(2 * day);
    const sign = () => player.refusal(CmdCode.DailySupplySign, { activityId: 'daily-supply' });
    expect(sign()).toBe(ErrorCode.NothingToTake);
    expect([buy(player, 'DailySupplyType', 1, 12), sign(), sign()]).toEqual([undefined, undefined, 16]);
    expect([held(item('haul')), held(item('star-stone')), held(item('logbook'))]).toEqual([1, 2, 1]);
  });

  test('days with a purchase: the jar counts all, the signing in those in a row, the daily one begins anew', async () => {
    const { game, player, run } = await start();
    run('savings-jar', SaveMoneyRecharge, 7);
    run('paid-sign-in', SignInRecharge, 7);
    run('daily-recharge', DailyRecharge, 7);
    const days: number[][] = [];
    for (const pays of [true, true, false, true, true, true]) {
      if (pays) buy(player, 'Diamond', 1, 6);
      const jar = player.ask(CmdCode.SaveMoneyRechargeInfo, { activityId: 'savings-jar' }).info;
      const type = SignInRecharge;
      const sign = player.ask(CmdCode.SignInRechargeInfo, { type, activityId: 'paid-sign-in' }).info;
      const { count } = player.ask(CmdCode.DailyRechargeInfo, { activityId: 'daily-recharge' }).rechargeInfo;
      days.push([jar.rechargeDays, sign.continuityDays, count]);
      game.skip(day);
    }
    // What nobody took comes by mail, for as many days as each has something to give: two and five.
    const goods = [reward(['haul', 1]), reward(['star-stone', 1])];
    const mailed = (gift: string[]) => leftovers(player).filter(each => each === gift.join('#')).length;
    expect([mailed(goods), mailed([...goods].reverse())]).toEqual([2, 4]);
    expect(days).toEqual([
      [1, 1, 60],
      [2, 2, 60],
      [2, 2, 0],
      [3, 2, 60],
      [4, 2, 60],
      [5, 3, 60],
    ]);
  });

  test('a bundle holds what its buyer has chosen: something of its grade for each place, nothing twice', async () => {
    const { player, held, run } = await start();
    const activityId = 'select-shop';
    run(activityId, selectShop);
    const choose = (...ids: number[]) =>
      player.refusal(CmdCode.SelectShopConfirm, {
        activityId,
        refId: 1,
        items: ids.map((shopItemRefId, index) => ({ shopItemRefId, index })),
      });
    expect(buy(player, 'SelectShopType', 1, 12)).toBe(ErrorCode.Explained); // nothing is chosen
    for (const wrong of [[101], [111, 101], [101, 101], [101, 111, 112], [201, 211]])
      expect(choose(...wrong), String(wrong)).toBe(ErrorCode.BadRequest);
    const stones = held(item('star-stone'));
    expect([choose(103, 111), buy(player, 'SelectShopType', 1, 12)]).toEqual([undefined, undefined]);
    expect(held(item('star-stone')) - stones).toBe(8 + 4);
    expect(player.ask(CmdCode.SelectShopInfo, { activityId }).infos).toEqual([{ refId: 1, buyCount: 1, items: [] }]);
  });

  test('of the packs some come back each day; an activity that is over sells nothing', async () => {
    const { game, player } = await start();
    const activityId = 'weekly-packs';
    const take = (id: number, count = 1) => player.refusal(CmdCode.DirectPurchaseFree, { activityId, id, count });
    game.give(EItemRefId.bDiamond, 250);
    expect([take(1), take(1), take(3, 2), take(3), take(4)]).toEqual([undefined, 18, undefined, 6, 9]);
    game.skip(day);
    expect([take(1), take(3, 2)]).toEqual([undefined, ErrorCode.SoldOut]);
    expect(buy(player, 'DIRECT_PURCHASE', 6, 30)).toBeUndefined();
    expect(buy(player, 'DIRECT_PURCHASE', 6, 30)).toBe(ErrorCode.SoldOut);
    game.skip(7 * day);
    expect(take(1)).toBe(ErrorCode.ActivityOver);
    expect(buy(player, 'DIRECT_PURCHASE', 6, 30)).toBeUndefined(); // the next week's
  });
});

test('a limited gift follows a lost fight once a day, but no newcomer and no visit with another offer', async () => {
  const { game, player } = await start(36);
  let comrade = player;
  const lose = () => {
    comrade.pushes.length = 0;
    comrade.ask(CmdCode.LimitTimeGiftActive, { conditionType: 1 });
    return comrade.heard(CmdCode.LimitTimeGiftUpdateBc).length;
  };
  const comeBack = async () => {
    comrade = await game.enter();
  };
  expect(lose()).toBe(0); // the first charge has come up on the way to level 36
  await comeBack();
  expect(lose()).toBe(0); // he has been here for no half an hour
  game.skip(hour);
  expect([lose(), lose()]).toEqual([1, 0]);
  await comeBack();
  expect(lose()).toBe(0);
  game.give(EItemRefId.bDiamond, 100);
  const take = () => comrade.refusal(CmdCode.LimitTimeGiftBuy, { refId: 1 });
  expect([take(), take()]).toEqual([undefined, ErrorCode.ActivityOver]);
  game.skip(day);
  expect(lose()).toBe(1);
  game.skip(2 * hour);
  expect([take(), comrade.ask(CmdCode.LimitTimeGiftInfo).giftInfo]).toEqual([ErrorCode.ActivityOver, []]);
});

test('what happens at a bad moment waits for a better one: the gift for level 30 comes with the next visit', async () => {
  const { game, player } = await start(24);
  const gifts = (each: TestPlayer) =>
    each.heard(CmdCode.LimitTimeGiftUpdateBc).flatMap(({ changeInfo }) => changeInfo.map(({ refId }) => refId));
  game.skip(hour);
  for (const level of [25, 30, 31]) game.backend.command('level', level);
  const comrade = await game.enter();
  const before = [...gifts(player), ...gifts(comrade)];
  game.skip(hour / 6);
  comrade.ask(CmdCode.DaySignInReward); // anything that he does
  expect([before, gifts(comrade)]).toEqual([[], [2]]);
});

test('what all buyers of a guild get comes by mail to whoever does not come back for it that day', async () => {
  const { game, player } = await start();
  game.backend.command('guildGather');
  const buyAndLeave = (takes: boolean) => {
    game.backend.command('guildBuy', '0');
    expect(buy(player, 'GuildGroupBuy', 1, groupBuy.price)).toBeUndefined();
    const hours = 9;
    game.skip(hours * hour);
    if (takes) player.ask(CmdCode.GuildGroupBuyGainReward);
    game.skip(day - hours * hour);
    return leftovers(player);
  };
  expect(buyAndLeave(true)).toEqual([]);
  expect(buyAndLeave(false)).toEqual([reward(...groupBuy.groupBuyReward)]);
  game.skip(day);
  expect(leftovers(player)).toHaveLength(1);
});

test('so do friends in a guild of their own, also who is sent away after he has paid', async () => {
  const { game, player: anne } = await start();
  const friends = [anne];
  for (const name of ['bob', 'carl', 'dora', 'emil']) {
    friends.push(await game.enter(name));
    game.backend.command('openAllFunc');
    game.give(EItemRefId.Token, 5000);
  }
  game.backend.command(`addItem@${anne.playerId}`, '1_101_9000#1_111_9000');
  const wishes = { name: '海风船团', declaration: '', autoApply: true, badgeRefId: 1, baseMapRefId: 1 };
  const { guildId } = anne.ask(CmdCode.GuildCreate, wishes).guildInfo.guild.guild;
  for (const friend of friends.slice(1)) friend.ask(CmdCode.GuildApply, { guildId });
  game.backend.command('guildBuy', '0');
  const sendAway = ({ playerId }: TestPlayer) => anne.ask(CmdCode.GuildKickMember, { targetPlayerId: playerId });
  for (const friend of [...friends].reverse()) {
    expect(buy(friend, 'GuildGroupBuy', 1, groupBuy.price)).toBeUndefined();
    if (friend === friends[4]) sendAway(friend); // the others have not bought yet
  }
  anne.ask(CmdCode.GuildGroupBuyGainReward);
  for (const friend of friends.slice(1, 4)) sendAway(friend);
  anne.ask(CmdCode.GuildExit, { disband: true });
  for (const _ of [1, 2]) {
    game.skip(day);
    expect(friends.map(friend => leftovers(friend).length)).toEqual([0, 1, 1, 1, 1]);
  }
});
