import { expect, test } from 'vitest';
import { ConditionType } from '#frame/enums/ConditionType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { levelRewards } from '../../content/balance/occasions';
import { reward } from '../../content/tables/values';
import { dayLength } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { readGoods } from '../items/rewardKey';
import { progress } from '../progress';
import { priceOf } from '../shop/products';
import { TestGame, TestPlayer } from '../testing';

const { AlreadyTaken, ActivityOver, NotAllowed, SoldOut } = ErrorCode;

/** Buys something with tokens. */
function pays(game: TestGame, player: TestPlayer, payType: number, productId: number): number | undefined {
  const price = priceOf(productId);
  game.give(EItemRefId.Token, price);
  const order = { payType, productId, payAmount: String(price), buyNum: 1, param: '' };
  const refused = player.refusal(CmdCode.GetGameOrderId, order as never);
  if (refused === undefined) player.ask(CmdCode.PayToken, player.ask(CmdCode.GetGameOrderId, order as never) as never);
  return refused;
}

test('a day is signed once, and twice by whoever pays; a round of thirty leads to the next', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const signs = () => player.refusal(CmdCode.DaySignInReward);
  const { CarnivalShopRef } = game.backend.world.tables;
  expect([signs(), signs()]).toEqual([undefined, AlreadyTaken]);
  const bundle = CarnivalShopRef!.find(({ days, productId, vipLv }) => days === 1 && productId && !vipLv)!;
  expect(pays(game, player, net.CmdPayType.CarnivalType, bundle.productId)).toBeUndefined();
  expect(player.heard(CmdCode.DaySignInBc)).toMatchObject([{ info: { signCount: 1, pay: true } }]);
  expect([signs(), signs()]).toEqual([undefined, AlreadyTaken]);
  for (let day = 2; day <= 30; day++) {
    game.skip(dayLength);
    expect(signs()).toBeUndefined();
  }
  expect(player.ask(CmdCode.DaySignInInfo).info.days).toHaveLength(30);
  game.skip(dayLength);
  expect(player.ask(CmdCode.DaySignInInfo).info).toMatchObject({ groupId: 2, signCount: 0, pay: false });
});

test('the gifts of the first seven days wait for whoever comes later', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const fetches = (days: number) => player.refusal(CmdCode.SevenLoginReward, { days });
  expect([fetches(1), fetches(1), fetches(2)]).toEqual([undefined, AlreadyTaken, NotAllowed]);
  game.skip(dayLength);
  game.skip(dayLength);
  expect([fetches(3), fetches(2), fetches(4)]).toEqual([undefined, undefined, NotAllowed]);
});

test('gifts for levels that nobody took come by mail when their days are over', async () => {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('level', 16);
  player.ask(CmdCode.LevelRewardGet, { activityId: 'LevelReward', refId: 10 });
  for (let day = 0; day < 14; day++) game.skip(dayLength);
  const sent = player.ask(CmdCode.EmailList).email.filter(({ i18n }) => i18n.content.params[0] === '等级豪礼');
  const { reward: gift } = levelRewards.find(({ level }) => level === 15)!;
  expect(sent.map(({ attachment }) => attachment)).toEqual([reward(...gift)]);
});

test('the carnival sells what its days bring, as often as it says, and ends', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const goods = game.backend.world.tables.CarnivalShopRef!;
  const find = (day: number, isPaid: boolean) =>
    goods.find(({ days, productId, vipLv }) => days === day && !vipLv && !!productId === isPaid)!;
  const buys = (refId: number) => player.refusal(CmdCode.TaskCarnivalBuy, { refId });
  const [own, paid] = [find(1, false), find(1, true)];
  game.give(EItemRefId.Diamond, 90000);
  game.give(EItemRefId.bDiamond, 90000);
  expect([buys(find(2, false).refId), buys(paid.refId)]).toEqual([NotAllowed, ErrorCode.NotFound]);
  for (let count = 0; count < own.canPayCount; count++) expect(buys(own.refId)).toBeUndefined();
  expect(buys(own.refId)).toBe(SoldOut);
  const pay = () => pays(game, player, net.CmdPayType.CarnivalType, paid.productId);
  for (let count = 1; count <= paid.canPayCount; count++) {
    expect(pay()).toBeUndefined();
    expect(player.heard(CmdCode.TaskCarnivalRechargeBc).at(-1)).toMatchObject({ refId: paid.refId, count });
  }
  expect(pay()).toBe(SoldOut);
  for (let day = 0; day < 7; day++) game.skip(dayLength);
  expect([buys(find(2, false).refId), pay()]).toEqual([ActivityOver, ActivityOver]);
});

test('time away is paid by the minute, up to the day’s limit', async () => {
  const game = new TestGame();
  const first = await game.enter();
  const { OnHookRef, OnHookLvRef } = game.backend.world.tables;
  const away = async (before: TestPlayer, minutes: number) => {
    before.line.closed();
    game.pass(minutes * 60_000);
    const player = new TestPlayer(game.backend);
    player.ask(CmdCode.PlayerLogin, { clientVO: await game.clientOf('anne') });
    player.ask(CmdCode.PlayerAllData, { cmdCode: [], last: true });
    return { player, earned: player.heard(CmdCode.OnHookBc) };
  };
  const limit = OnHookRef![0].offlineTime;
  const look = await away(first, 2);
  expect(look.earned).toEqual([]);
  const hour = await away(look.player, 60);
  expect(hour.earned).toMatchObject([{ offlineTime: 60, useTime: 60 }]);
  const [, refId, count] = OnHookLvRef![0].reward.split('#')[0].split('_').map(Number);
  expect(hour.earned[0].itemVO.find(item => item.refId === refId)?.count).toBe(60 * count);
  expect((await away(hour.player, limit)).earned).toMatchObject([{ offlineTime: limit - 60, useTime: limit }]);
});

test('a title is earned by its tasks and lets the captain rise', async () => {
  const game = new TestGame();
  const player = await game.enter();
  const { world } = game.backend;
  expect(player.refusal(CmdCode.VoyageLevelUp)).toBe(NotAllowed);
  const { tasks, title } = player.ask(CmdCode.VoyageInfo);
  expect(title).toBe(1);
  for (const { refId } of tasks) {
    expect(player.refusal(CmdCode.VoyageTaskReward, { taskRefId: refId })).toBe(NotAllowed);
    const { finishCondition } = world.tables.VoyageTaskRef!.find(row => row.refId === refId)!;
    const [type, count, subject = 0] = finishCondition.split('_').map(Number);
    if (type === ConditionType.Level) game.backend.command('level', String(count));
    else world.act(world.player(player.playerId)!, context => progress(context, type, subject, count));
    expect(player.heard(CmdCode.VoyageTaskBc).at(-1)?.tasks[0]).toMatchObject({ refId, progress: count });
    expect(player.refusal(CmdCode.VoyageTaskReward, { taskRefId: refId })).toBeUndefined();
  }
  // What he has learned meanwhile waits for the next title.
  const level = () => player.heard(CmdCode.PlayerInfoBc).at(-1)?.attrs[0].int64Value;
  const endOf = (each: number) => readGoods(world.tables.PlayerLevelRef![each - 1].exp)[0];
  const highest = world.tables.VoyageTitleRef![0].maxLevel;
  world.act(world.player(player.playerId)!, context => context.give([endOf(highest + 1)]));
  expect(level()).toBe(highest);
  expect(player.ask(CmdCode.VoyageLevelUp).title).toBe(2);
  expect(level()).toBe(highest + 2);
});
