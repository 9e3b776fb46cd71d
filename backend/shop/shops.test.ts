import { expect, test } from 'vitest';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { EShopId } from '#shop/shop/EShop';
import { allTables } from '../../content/tables/all';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { TestGame } from '../testing';
import { priceOf } from './products';

const { ShopItemRef = [], OneYuanGiftRewardRef = [], OneYuanGiftRef = [] } = allTables();

test('shops sell as often as they say, and anew with the next day or week', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('addItem', '1_101_100000');
  const daily = ShopItemRef.find(({ shopId, price, amount }) => shopId === EShopId.Diamond && price && amount > 1)!;
  const weekly = ShopItemRef.find(({ shopId, price, productId }) => shopId === EShopId.Week && !price && !productId)!;
  const locked = ShopItemRef.find(({ purchaseAuthority }) => purchaseAuthority === 2)!;
  const paid = ShopItemRef.find(({ productId }) => productId > 0)!;
  const buy = ({ id, shopId }: typeof daily, count = 1) =>
    player.refusal(CmdCode.ShopPurchaseItem, { shopId, shopItemRefId: id, count });
  const { NotAllowed, Explained, BadRequest } = ErrorCode;
  expect([buy(locked), buy(paid), buy(daily, -1), buy(daily, daily.amount + 1)]).toEqual([
    ...[NotAllowed, NotAllowed, BadRequest, Explained],
  ]);
  expect([buy(daily, daily.amount), buy(daily), buy(weekly), buy(weekly)]).toEqual([
    ...[undefined, Explained, undefined, Explained],
  ]);
  const states = () => {
    const { shops } = player.ask(CmdCode.ShopInfo, { shopId: [daily.shopId, weekly.shopId] });
    const all = shops.flatMap(({ item }) => item);
    return [daily, weekly].map(({ id }) => all.find(({ refId }) => refId === id)?.purchaseTimes);
  };
  expect(states()).toEqual([daily.amount, 1]);
  game.skip(dayLength); // a Tuesday
  expect(states()).toEqual([0, 1]);
  game.skip(6 * dayLength);
  expect(states()).toEqual([0, 0]);
});

test('the day’s packs: some are free, the others for money, all of them once a day', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('addItem', '1_1125_100');
  const rows = OneYuanGiftRewardRef.filter(({ openMax }) => openMax < 0);
  game.skip(30 * dayLength); // the server's first days have packs of their own
  const single = (row: (typeof rows)[number]) => OneYuanGiftRef.find(({ refId }) => refId === row.refId)?.count === 1;
  const free = rows.find(({ productId }) => !productId)!;
  const paid = rows.find(row => row.productId && single(row))!;
  const take = (refId: number) => player.refusal(CmdCode.OneYuanGiftReward, { refId });
  expect([take(free.refId), take(free.refId), take(paid.refId)]).toEqual([
    ...[undefined, ErrorCode.Explained, ErrorCode.NotAllowed],
  ]);
  const { productId } = paid;
  const payType = net.CmdPayType.OneYuanGift;
  const wish = {
    payType,
    productId,
    payChannelId: 1,
    payAmount: String(priceOf(productId)),
    buyNum: 1,
    payCurrency: '',
  };
  const order = () => player.ask(CmdCode.GetGameOrderId, wish).gameOrderId;
  const pay = (gameOrderId: string) => player.refusal(CmdCode.PayToken, { payType, productId, gameOrderId });
  const [one, other] = [order(), order()];
  expect([pay(one), pay(other), player.refusal(CmdCode.GetGameOrderId, wish)]).toEqual([
    ...[undefined, ErrorCode.Explained, ErrorCode.Explained],
  ]);
  expect(player.ask(CmdCode.ItemCount, { refId: 1125 }).item.count).toBe(100 - priceOf(productId));
  expect(player.heard(CmdCode.OneYuanGiftRewardBc)).toHaveLength(1);
  game.skip(dayLength);
  game.backend.command('freePacks');
  expect([take(free.refId), take(paid.refId)]).toEqual([undefined, undefined]);
});

test('who pays rises; each VIP level sells its gift once, and more attempts', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const gift = (refId: number) => player.refusal(CmdCode.VipReward, { refId });
  expect([gift(0), gift(0), gift(1)]).toEqual([undefined, ErrorCode.NotAllowed, ErrorCode.NotAllowed]);
  game.backend.command('addItem', '1_110_700#1_101_5000');
  expect(player.heard(CmdCode.PlayerInfoBc)).toMatchObject([{ attrs: [{ key: 'vipLevel', int64Value: 3 }] }]);
  expect([gift(3), gift(3), gift(4)]).toEqual([undefined, ErrorCode.NotAllowed, ErrorCode.NotAllowed]);
  const { infos } = player.ask(CmdCode.VipChallengeCountInfo);
  const { itemRefId } = infos[0];
  const buy = (count: number) => player.refusal(CmdCode.VipChallengeCountBuy, { itemRefId, count });
  expect([buy(2), buy(1), buy(0)]).toEqual([undefined, ErrorCode.Explained, ErrorCode.BadRequest]);
  const multiple = (times: number) => player.refusal(CmdCode.VipMultiRewardSet, { type: 10, times });
  expect([multiple(2), multiple(5), multiple(1)]).toEqual([undefined, ErrorCode.NotAllowed, undefined]);
});
