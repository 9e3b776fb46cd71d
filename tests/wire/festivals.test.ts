import '#engine/headless';

import { expect, test } from 'vitest';
import { KfBusterRankProxy } from '#activity/busterRank/KfBusterRankProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { ModuleActivityProxy } from '#activity/moduleActivity/ModuleActivityProxy';
import { ModuleConsumeRankProxy } from '#activity/moduleConsumeRank/ModuleConsumeRankProxy';
import { ModuleSignProxy } from '#activity/moduleSign/ModuleSignProxy';
import { random, seedRandom } from '#engine/random';
import { EFnId } from '#frame/enums/EFnId';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { CmdCode } from '#net/CmdCode';
import { FnProxy } from '#player/fn/FnProxy';
import { net } from '#protocol';
import { TestGame, type TestPlayer } from '../../backend/testing';
import { festivalStall, festivals } from '../../content/balance/festivals';
import { wishes } from '../../content/balance/luck';
import { item } from '../../content/tables/ids';
import { product } from '../../content/tables/values';
import { startLocalGame } from './LocalGame';

const { ModuleActivity, ModuleSign, ModuleConsumeRank } = net.CmdEnumActivityType;
const { UnAccepted, Achieved, Finished } = net.TaskState;
const day = 24 * 3_600_000;
const [one, ten] = [1, 2];
const beach = { activityId: 'ModuleLottery' };

const held = (player: TestPlayer, name: string) => player.ask(CmdCode.ItemCount, { refId: item(name) }).item!.count;

/** On the first day of the first festival. */
async function enter() {
  seedRandom(7);
  const game = new TestGame({ random });
  const player = await game.enter();
  game.skip(day);
  return { game, player };
}

test('ten thousand wishes bring what the window says', async () => {
  const { game, player } = await enter();
  const draws = 10_000;
  game.give(item('wish-shell'), draws);
  const hits = wishes.map(() => 0);
  for (let made = 0; made < draws; made += 10) {
    const { selfRecord } = player.ask(CmdCode.ModuleConsumeRankWish, { ...beach, refId: ten });
    for (const { reward } of selfRecord.slice(0, 10))
      hits[
        wishes.findIndex(({ gifts: [[name, count]] }) => item(name) === reward[0].refId && count === reward[0].count)
      ]++;
  }
  const strange = wishes.flatMap(({ of10000 }, index) => {
    const share = of10000 / 10_000;
    const deviation = Math.abs(hits[index] - draws * share) / Math.sqrt(draws * share * (1 - share));
    return deviation > 3 ? [{ index, hits: hits[index], of10000 }] : [];
  });
  expect(strange).toEqual([]);
  expect([held(player, 'wish-shell'), held(player, 'festival-point')]).toEqual([0, 10 * draws]);
  const shown = JSON.parse(
    JSON.parse(
      player.ask(CmdCode.GetDynamicActivityInfo).dynamicActivityInfo.find(each => each.activityId === 'ModuleLottery')!
        .extJsons,
    )['moduleRewardShowRef.json'],
  );
  expect(shown.map(({ probability }: { probability: string }) => probability)).toEqual(
    wishes.map(({ of10000 }) => `${of10000 / 100}%`),
  );
});

test('one wish a day is free, then shells are taken, then diamonds', async () => {
  const { game, player } = await enter();
  game.give(item('wish-shell'), 1);
  game.give(item('diamond'), 100);
  const wish = { ...beach, refId: one };
  const purses = Array.from({ length: 3 }, () => {
    player.ask(CmdCode.ModuleConsumeRankWish, wish);
    return [held(player, 'wish-shell'), held(player, 'diamond')];
  });
  expect(purses).toEqual([
    [1, 100],
    [0, 100],
    [0, 40],
  ]);
  expect(player.refusal(CmdCode.ModuleConsumeRankWish, wish)).toBeDefined();
  game.skip(day);
  expect(player.ask(CmdCode.ModuleConsumeRankWish, wish).freeCount).toBe(1);
});

test('whoever the login window shows can be had for the points of fifteen wishes', async () => {
  for (const [index, { fn, guest }] of festivals.entries()) {
    const game = new TestGame();
    const player = await game.enter();
    game.skip([1, 4, 8][index] * day);
    const activityId = index ? `${fn}Lottery` : beach.activityId;
    const { wishItem } = festivals[index];
    game.give(item(wishItem), 20);
    const stall = { activityId, refId: 101 + festivalStall.findIndex(({ gift }) => gift[0] === 'guest'), buyCount: 1 };
    player.ask(CmdCode.ModuleConsumeRankWish, { activityId, refId: ten });
    game.give(item('festival-point'), 500);
    expect(player.refusal(CmdCode.ModuleConsumeRankShopBuy, stall)).toBeDefined();
    player.ask(CmdCode.ModuleConsumeRankWish, { activityId, refId: ten });
    const { reward } = player.ask(CmdCode.ModuleConsumeRankShopBuy, stall);
    expect(reward).toMatchObject([{ refId: item(guest[0]), count: guest[1] }]);
    expect(player.refusal(CmdCode.ModuleConsumeRankShopBuy, stall)).toBeDefined();
  }
});

test('a pack for money is delivered as often as it is sold', async () => {
  const { game, player } = await enter();
  game.give(item('token'), 100);
  const payType = net.CmdPayType.ModuleConsumeRankType;
  const productId = product('ModuleConsumeRankType', 3, 6);
  const order = {
    payType,
    productId,
    payAmount: '6',
    buyNum: 1,
    param: '3',
    payChannelId: productId,
    payCurrency: 'CNY',
  };
  const buy = () => {
    const { gameOrderId } = player.ask(CmdCode.GetGameOrderId, order);
    player.ask(CmdCode.PayToken, { gameOrderId, payType, productId });
  };
  buy();
  buy();
  const pushes = player.heard(CmdCode.ModuleConsumeRankPurchaseUpdateBc);
  expect(pushes.map(({ activityId, id, count }) => [activityId, id, count])).toEqual([
    ['ModuleLottery', 3, 1],
    ['ModuleLottery', 3, 2],
  ]);
  expect(held(player, 'wish-shell')).toBe(4);
  expect(player.refusal(CmdCode.GetGameOrderId, order)).toBeDefined();
});

test('tasks open with their day; each reward comes once, and what nobody fetched comes by mail', async () => {
  const { game, player } = await enter();
  const states = () =>
    player.ask(CmdCode.ModuleConsumeRankActivityInfo, beach).tasks.map(({ taskRefId, state }) => [taskRefId, state]);
  expect(states()).toContainEqual([101, Achieved]); // he is on board
  expect(states()).toContainEqual([201, UnAccepted]);
  const first = { ...beach, taskRefId: 101 };
  expect(player.ask(CmdCode.ModuleConsumeRankTaskReward, first).task).toMatchObject({ state: Finished });
  expect(player.refusal(CmdCode.ModuleConsumeRankTaskReward, first)).toBeDefined();
  player.pushes.length = 0;
  game.skip(day);
  const told = player.heard(CmdCode.ModuleConsumeRankTaskBc).flatMap(({ tasks }) => tasks);
  expect(told.map(({ taskRefId }) => taskRefId)).toContain(201);
  expect(player.heard(CmdCode.ModuleSignInfoBc).at(-1)).toMatchObject({ loginDays: 2 });
  game.give(item('wish-shell'), 10);
  player.ask(CmdCode.ModuleConsumeRankWish, { ...beach, refId: ten });
  game.skip(2 * day);
  const letters = player.ask(CmdCode.EmailList).email.flatMap(({ i18n, attachment }) => {
    const { refId, params } = i18n!.content!;
    return params[0] === '夏日海滩' ? [[refId, attachment.split('#').length]] : [];
  });
  // Two kinds of gifts for ten wishes, two for two days on board, and the place in the rank.
  expect(letters.sort()).toEqual([
    [60, 2],
    [60, 2],
    [7, 2],
  ]);
  expect(player.refusal(CmdCode.ModuleConsumeRankActivityInfo, beach)).toBeDefined();
});

const proxies = [
  FnProxy,
  ExpireTimerProxy,
  DActivityProxy,
  KfBusterRankProxy,
  ModuleActivityProxy,
  ModuleConsumeRankProxy,
  ModuleSignProxy,
];

test('two festivals at once keep their records, ranks and functions apart', async () => {
  const { client, game } = await startLocalGame({ proxies });
  const endTime = game.backend.world.now() + 3 * day;
  for (const [hub, part] of [
    ['ModuleActivity', 'Module'],
    ['HSHD', 'HSHD'],
  ])
    for (const [activityId, activityType] of [
      [hub, ModuleActivity],
      [`${part}Sign`, ModuleSign],
      [`${part}Lottery`, ModuleConsumeRank],
    ] as const)
      game.backend.command('activity', { activityId, activityType, endTime, closeTime: endTime });
  game.give(item('wish-conch'), 10);
  await client.pass(1000);
  const { re } = ModuleConsumeRankProxy;
  await client.finish(re.sendModuleConsumeRankWish('HSHDLottery', ten));
  await client.finish(re.sendModuleConsumeRankProcessReward('HSHDLottery', 1));
  await client.finish(ModuleSignProxy.re.sendModuleSignReward('ModuleSign', 1));
  await Promise.all(['ModuleLottery', 'HSHDLottery'].map(id => client.finish(re.sendModuleConsumeRankInfo(id))));
  const wished = ['ModuleLottery', 'HSHDLottery'].map(id => {
    const info = re.getInfo(id)!;
    const rank = KfBusterRankProxy.re.getRemoteRankInfo(id)!.myRank!;
    return [info.historyCount, info.myScore, info.processIds, rank.myScore, info.servers.length];
  });
  expect(wished).toEqual([
    [0, 0, [], 0, 1],
    [10, 100, [1], 100, 3],
  ]);
  const signed = ['ModuleSign', 'HSHDSign'].map(id => ModuleSignProxy.re.getInfo(id)!.rewardIds);
  expect(signed).toEqual([[1], []]);
  const isOpen = () => [EFnId.ModuleLottery, EFnId.HSHDLottery, EFnId.XCQDLottery].map(fnId => re.isOpen(fnId));
  expect(isOpen()).toEqual([true, true, false]);
  game.backend.command('activity', 'HSHDLottery');
  await client.pass(1000);
  expect([...isOpen(), re.getInfo('HSHDLottery'), re.getInfo('ModuleLottery')?.activityId]).toEqual([
    true,
    false,
    false,
    null,
    'ModuleLottery',
  ]);
  expect(TimeUtil.serverTime).toBeLessThan(endTime);
});
