import '#engine/headless';

import { expect, test } from 'vitest';
import { random, randomInt, randomOf, seedRandom } from '#engine/random';
import { AppFacade } from '#frame/AppFacade';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { FirstChargeProxy } from '#shop/firstCharge/FirstChargeProxy';
import { OneYuanProxy } from '#shop/oneYuan/OneYuanProxy';
import { PayProxy } from '#shop/pay/PayProxy';
import type { PayVO } from '#shop/pay/PayVO';
import { EShopId } from '#shop/shop/EShop';
import { ShopProxy } from '#shop/shop/ShopProxy';
import { VipProxy } from '#shop/vip/VipProxy';
import { readGoods } from '../../backend/items/rewardKey';
import type { Order } from '../../backend/shop/pay';
import { priceOf } from '../../backend/shop/products';
import { seeds } from '../seeds';
import { startLocalGame } from './LocalGame';
import { openBank } from './openBank';

const { Diamond, Token } = EItemRefId;
const start = { [Diamond]: 5000, [Token]: 300 };

/** A player who can pay. */
async function startShopping() {
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, LoginProxy, ItemProxy, FirstChargeProxy, PayProxy, ShopProxy, OneYuanProxy, VipProxy],
    tables: ['ItemRef', 'ShopRef', 'ShopItemRef', 'OneYuanGiftRef', 'OneYuanGiftRewardRef', 'VipLevelRef'],
  });
  const player = game.backend.world.online()[0];
  C_Player.playerId = player.id;
  const { bank, asked, line } = await openBank(game);
  for (const [refId, count] of Object.entries(start)) game.give(Number(refId), count);
  await client.pass(300);
  return { client, game, player, bank, asked, line };
}

const find = <T extends { refId: number }>(rows: readonly T[], id: number): T =>
  rows.find(({ refId }) => refId === id)!;
const sum = (numbers: Iterable<number>) => [...numbers].reduce((total, each) => total + each, 0);

test('two orders at once are each paid with their own product', async () => {
  const { client, bank, game } = await startShopping();
  game.backend.command('subItem', `1_${Token}_${start[Token]}`);
  const [cheap, dear] = PayProxy.re.getRechargeVOByPayType(net.CmdPayType.Diamond);
  for (const product of [cheap, dear, null]) void PayProxy.re.sendGetGameOrderId(product);
  await client.pass(1000);
  expect([...bank.values()]).toEqual([6, 30]);
  expect([cheap.payTimes, dear.payTimes, PayProxy.re.cumulCharge]).toEqual([1, 1, 36]);
  client.leave();
  expect([cheap.payTimes, PayProxy.re.getRechargeVOByProductId(cheap.payConfig.rechargeId)]).toEqual([0, cheap]);
  await client.enter();
  expect([cheap.payTimes, PayProxy.re.payTimes]).toEqual([1, 2]);
});

/** Half a minute of buying on a bad line, with orders that are paid in two ways, twice, or never. */
async function shop(seed: number) {
  const shopping = await startShopping();
  const { client, game, asked, line } = shopping;
  seedRandom(seed);
  const { wire } = client;
  wire.latency = () => randomInt(0, 4);
  wire.repeats = () => random() < 0.05;
  line.loses = () => random() < 0.1;
  const comeBack = async () => {
    if (!client.toldOf('GameLogout').length) return;
    client.leave();
    wire.heal();
    await client.enter();
  };
  const kinds = [net.CmdPayType.Diamond, net.CmdPayType.ShopItemRecharge, net.CmdPayType.OneYuanGift];
  const products: PayVO[] = kinds.flatMap(kind => PayProxy.re.getRechargeVOByPayType(kind));
  const packs = game.backend.world.tables.OneYuanGiftRewardRef!;
  const forget = (request: Promise<unknown>) => void request.catch(() => {});
  const deeds: [chance: number, () => void][] = [
    [20, () => forget(PayProxy.re.sendGetGameOrderId(randomOf(products)))],
    [20, () => asked.length && AppFacade.it.sendNotification('SDK_Call_Recharge', randomOf(asked))],
    [
      20,
      () => {
        if (!asked.length) return;
        const [gameOrderId, { payConfig }, payType] = randomOf(asked);
        forget(PayProxy.re.sendPayToken(gameOrderId, payType, payConfig.rechargeId));
      },
    ],
    [20, () => forget(ShopProxy.re.requestShopPurchaseItem(EShopId.Diamond, 1000 + randomInt(1, 5), randomInt(1, 2)))],
    [10, () => forget(OneYuanProxy.re.sendOneYuanGiftReward(randomOf(packs).refId))],
    [10, () => forget(VipProxy.re.sendVipReward(randomInt(0, 4)))],
    [4, () => wire.cut()],
    [4, () => wire.cut(randomInt(1, 300))],
    [4, () => wire.damageNext(frame => frame.subarray(0, randomInt(0, 10)))],
    [4, () => (wire.isDown = !wire.isDown)],
  ];
  const total = sum(deeds.map(([chance]) => chance));
  for (let step = 0; step < 100; step++) {
    let chosen = random() * total;
    deeds.find(([chance]) => (chosen -= chance) < 0)?.[1]();
    await client.pass(randomInt(0, 12) * 50);
    await comeBack();
  }
  wire.heal();
  line.loses = () => false;
  await client.pass(60_000);
  await comeBack();
  return shopping;
}

test('whatever is ordered, cut off, repeated or refused: paid once, delivered once', { timeout: 1e8 }, async () => {
  const all = seeds(30);
  const settled = { money: 0, tokens: 0, given: 0 };
  for (const seed of all) {
    const { game, player, bank } = await shop(seed);
    const { paid, cumulCharge } = player.part('pay', { paid: [] as Order[], cumulCharge: 0 });
    const { bought } = player.part('shops', { bought: {} as Record<number, { count: number }> });
    const prices = (by: Order['by']) =>
      sum(paid.filter(order => order.by === by).map(order => priceOf(order.productId)));
    const rows = game.backend.world.tables.ShopItemRef!;
    const diamondsIn = (goods: string) =>
      sum(readGoods(goods).map(({ refId, count }) => (refId === Diamond ? count : 0)));
    const trade = Object.entries(bought).map(([id, { count }]) => {
      const row = rows.find(each => each.id === Number(id))!;
      expect(count, `seed ${seed}: limit of ${row.name}`).toBeLessThanOrEqual(row.amount);
      return count * (diamondsIn(row.item) - diamondsIn(row.price));
    });
    const { counts } = player.part('dailyPacks', { counts: {} as Record<number, number> });
    const { OneYuanGiftRef = [], OneYuanGiftRewardRef = [], VipLevelRef = [] } = game.backend.world.tables;
    const packs = Object.entries(counts).map(([id, count]) => {
      const refId = Number(id);
      expect(count, `seed ${seed}: pack ${id}`).toBeLessThanOrEqual(find(OneYuanGiftRef, refId).count);
      return count * diamondsIn(find(OneYuanGiftRewardRef, refId).reward);
    });
    const { gifts } = player.part('vip', { gifts: [] as number[] });
    const honours = gifts.map(level => {
      const { vipGift, cost } = find(VipLevelRef, level);
      return diamondsIn(vipGift) - diamondsIn(cost);
    });
    expect(new Set(gifts).size, `seed ${seed}: VIP gifts`).toBe(gifts.length);
    settled.given += packs.length + gifts.length;
    const recharges = paid.filter(({ productId }) => productId < 200_000).map(({ productId }) => productId);
    const recharged = sum([...recharges, ...new Set(recharges)].map(product => priceOf(product) * 10));
    const held = (refId: number) => ItemProxy.re.getCount(refId);
    settled.money += bank.size;
    settled.tokens += paid.length - bank.size;
    expect(
      { bank: sum(bank.values()), tokens: held(Token), diamonds: held(Diamond), charge: PayProxy.re.cumulCharge },
      `seed ${seed}`,
    ).toEqual({
      bank: prices('money'),
      tokens: start[Token] - prices('tokens'),
      diamonds: start[Diamond] + recharged + sum([...trade, ...packs, ...honours]),
      charge: cumulCharge,
    });
  }
  expect(Math.min(...Object.values(settled))).toBeGreaterThan(all.length);
  seedRandom();
});
