import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { RPZhanLingCtrl } from '#activity/zhanLing/RPZhanLingCtrl';
import { ZhanLingProxy } from '#activity/zhanLing/ZhanLingProxy';
import { EFnId } from '#frame/enums/EFnId';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { CmdCode } from '#net/CmdCode';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { net } from '#protocol';
import { TestGame, type TestPlayer } from '../../backend/testing';
import { allTables } from '../../content/tables/all';
import { product } from '../../content/tables/values';
import { startLocalGame } from './LocalGame';

const { ZhanLingActivity } = net.CmdEnumActivityType;
const day = 24 * 3_600_000;

function buy(player: TestPlayer, number: number, price: number): number | undefined {
  const productId = product('ZhanLing', number, price);
  const payType = net.CmdPayType.ZhanLing;
  const order = {
    payType,
    productId,
    payChannelId: productId,
    payAmount: String(price),
    buyNum: 1,
    payCurrency: 'CNY',
  };
  const fields = { ...order, param: String(number) };
  const refusal = player.refusal(CmdCode.GetGameOrderId, fields);
  if (refusal) return refusal;
  const { gameOrderId } = player.ask(CmdCode.GetGameOrderId, fields);
  return player.refusal(CmdCode.PayToken, { payType, productId, gameOrderId });
}

async function start() {
  const game = new TestGame();
  const player = await game.enter();
  game.give(EItemRefId.Token, 500);
  const infoOf = (id: string) => player.ask(CmdCode.ZhanLingInfo).infos.find(each => each.activityRefId === id)!;
  const take = (activityRefId: string, process: number) =>
    player.refusal(CmdCode.ZhanLingGetReward, { activityRefId, process });
  return { game, player, infoOf, take };
}

test('levels are taken once; the second line pays from the first level on, and is sold once', async () => {
  const { game, player, infoOf, take } = await start();
  const pass = 'ZhanLingLevel';
  expect(take(pass, 10)).toBeDefined();
  game.backend.command('level', 21);
  expect([take(pass, 10), take(pass, 11)]).toEqual([undefined, expect.any(Number)]);
  expect(take(pass, 10)).toBeDefined();
  expect([buy(player, 1, 30), buy(player, 1, 30)]).toEqual([undefined, expect.any(Number)]);
  expect(take(pass, 10)).toBeUndefined();
  const { rewarded, superRewarded, rewardItems } = player.ask(CmdCode.ZhanLingGetAllReward, { activityRefId: pass });
  expect([rewarded, superRewarded]).toEqual([
    [10, 15, 20],
    [10, 15, 20],
  ]);
  expect(rewardItems.length).toBeGreaterThan(1);
  expect(player.refusal(CmdCode.ZhanLingGetAllReward, { activityRefId: pass })).toBeDefined();
  expect(infoOf(pass)).toMatchObject({ superActive: true, curValue: 21 });
});

test('passes side by side keep their own books; what nobody took comes by mail when one ends', async () => {
  const { game, player, infoOf, take } = await start();
  const endTime = game.backend.world.now() + day;
  for (const activityId of ['ModuleZhanLing', 'XCQDZhanLing'])
    game.backend.command('activity', { activityId, activityType: ZhanLingActivity, endTime, closeTime: endTime });
  game.backend.command('passPoints', 4);
  expect(buy(player, 6, 12)).toBeUndefined();
  expect(take('ModuleZhanLing', 20)).toBeUndefined();
  expect(['ModuleZhanLing', 'XCQDZhanLing'].map(infoOf)).toMatchObject([
    { superActive: true, rewarded: [20], superRewarded: [20], curValue: 40 },
    { superActive: false, rewarded: [], superRewarded: [], curValue: 40 },
  ]);
  game.skip(day + 3_600_000);
  const letters = player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.title.refId === 60);
  expect(letters).toHaveLength(2);
});

test('the client shows the pass of a function, its point, and no point of one that is gone', async () => {
  RefLoader.it.put(allTables());
  vi.spyOn(UIUtil, 'showRewardGetTip').mockReturnValue();
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, DActivityProxy, ZhanLingProxy] });
  const { re } = ZhanLingProxy;
  const points = new RPZhanLingCtrl();
  const activityId = 'ZhanLingLevel';
  const path = RPPathMgr.p2(RPPathMgr.prePath(EFnId.ZhanLingLevel), activityId);
  const isLit = async () => {
    points.throttle();
    await client.pass(1000);
    return RPMgr.isShow(path);
  };
  await client.finish(re.sendZhanLingInfo());
  expect([re.isOpen(EFnId.ZhanLingLevel), re.isOpen(EFnId.ZhanLingArena), await isLit()]).toEqual([true, false, false]);
  game.backend.command('level', 12);
  await client.pass(500);
  expect(await isLit()).toBe(true);
  await client.finish(re.sendZhanLingGetReward(activityId, 10));
  expect(await isLit()).toBe(false);
  game.backend.command('level', 15);
  await client.pass(500);
  expect(await isLit()).toBe(true);
  game.backend.command('activity', activityId);
  await client.pass(500);
  expect([re.isOpen(EFnId.ZhanLingLevel), await isLit()]).toEqual([false, false]);
});
