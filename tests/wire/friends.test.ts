import '#engine/headless';

import { expect, test } from 'vitest';
import { EApplyOpera, EFriendOpera, EFriendType } from '#frame/enums/shared';
import { services } from '#frame/services';
import { RefLoader } from '#frame/tables/RefLoader';
import { CmdCode } from '#net/CmdCode';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { FriendProxy } from '#social/friend/FriendProxy';
import { FriendUtil } from '#social/friend/FriendUtil';
import { captainsOf } from '../../backend/captains/captains';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

async function start() {
  const { client, game } = await startLocalGame({ proxies: [PlayerProxy, FriendProxy] });
  RefLoader.it.put(allTables());
  C_Player.playerId = services.player.playerId();
  C_Player.level = 1;
  const { re } = FriendProxy;
  const command = async (name: string, argument?: unknown) => {
    game.backend.command(name, argument);
    await client.pass(5_000); // pushes arrive one by one
  };
  const ids = (list: { baseInfo: { playerId: number } }[]) => list.map(({ baseInfo }) => baseInfo.playerId).sort();
  return { client, game, re, command, ids };
}

test('others are found, asked, and become friends; a blocked one changes his list in one step', async () => {
  const { client, game, re, ids } = await start();
  const captains = captainsOf(game.backend.world);
  await client.finish(re.sendFriendRecommendList());
  expect(re.getRecommendList()).toHaveLength(10);
  const [{ nickname, id, serverId }] = captains.all;
  await client.finish(re.sendFriendFind(nickname.slice(1)));
  expect(ids(re.getRecommendList())).toEqual([id]);
  await client.finish(re.sendFriendFind('没有这个人'));
  expect(re.getRecommendList()).toEqual([]);

  await client.finish(re.sendFriendRecommendList());
  const asked = re.getAllFriends();
  await client.finish(re.sendFriendApply(asked));
  expect(re.getAllFriends()).toEqual([]);
  await client.pass(15_000);
  expect(re.getFriendList().length).toBeGreaterThan(4); // most are glad
  const [friend] = re.getFriendList();
  const who = FriendUtil.toPlayerServer(friend.baseInfo);
  await client.finish(re.sendFriendOpera(EFriendOpera.Block, [who]));
  expect([re.checkIsMyFriends(who.playerId), re.checkIsBlacklist(who.playerId)]).toEqual([false, true]);
  await client.finish(re.sendFriendOpera(EFriendOpera.Unblock, [who]));
  expect(re.getBlackList()).toEqual([]);
  const stranger = FriendUtil.toPlayerServerVO(1, serverId);
  await expect(client.finish(re.sendFriendApply([stranger]))).rejects.toEqual(expect.any(Number));
});

test('applications: those for whom there is no room stay', async () => {
  const { client, re, command } = await start();
  await command('friends', 28); // of 30
  await command('applicants', 40);
  const waiting = re.getApplyList().length;
  expect(waiting).toBe(12); // the others are friends already
  const [{ baseInfo }] = re.getApplyList();
  await client.finish(re.sendFriendApplyOpera(EApplyOpera.Reject, baseInfo.playerId));
  await client.finish(re.sendFriendApplyOpera(EApplyOpera.AcceptAll));
  expect([re.getFriendList().length, re.checkFriendEnough(), re.getApplyList().length]).toEqual([
    30,
    true,
    waiting - 3,
  ]);
  await client.finish(re.sendFriendApplyOpera(EApplyOpera.RejectAll));
  expect(re.getApplyList()).toEqual([]);
});

test('gifts are sent once a day and taken up to a limit; a new day renews them', async () => {
  const { client, game, re, command } = await start();
  await command('friends', 25);
  expect([re.checkCanSend(), re.checkHaveAward(), re.checkCanGift()]).toEqual([true, true, true]);
  await client.finish(re.sendFriendRewardGift(1, re.getFriendList()[0].baseInfo.playerId));
  await client.finish(re.sendFriendRewardGift(2));
  expect([re.rewardGiftCount, re.checkCanGift(), re.checkHaveAward()]).toEqual([20, false, true]);
  await client.finish(re.sendFriendSendGift());
  expect(re.checkCanSend()).toBe(false);
  game.backend.command('clock', 24 * 3_600_000);
  await client.pass(200);
  await client.finish(re.sendFriendList(EFriendType.Friend));
  expect([re.rewardGiftCount, re.checkCanSend()]).toEqual([0, true]);
  expect(client.toldOf(CmdCode.FriendRewardGift)).toHaveLength(2);
  re.clear();
  expect([re.getFriendList(), re.rewardGiftCount]).toEqual([[], 0]);
});
