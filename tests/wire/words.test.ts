import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { CollectWordProxy } from '#activity/collectWord/CollectWordProxy';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { ESpriteType } from '#combat/enums';
import { random, seedRandom } from '#engine/random';
import { EFnId } from '#frame/enums/EFnId';
import { EFriendOpera } from '#frame/enums/shared';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { ErrorCode } from '../../backend/ErrorCode';
import { TestGame } from '../../backend/testing';
import { spoilsOf } from '../../backend/world/spoils';
import { receiveChipNum } from '../../content/balance/festivals';
import { allTables } from '../../content/tables/all';
import { item, itemNames } from '../../content/tables/ids';
import { startLocalGame } from './LocalGame';

const { CollectWord } = net.CmdEnumActivityType;
const minute = 60_000;
const activityId = 'CollectWord';
const letter = item('word/hang');

async function start() {
  const game = new TestGame();
  const player = await game.enter();
  game.backend.command('activity', { activityId, activityType: CollectWord });
  const held = (refId = letter) => player.ask(CmdCode.ItemList).item.find(each => each.refId === refId)?.count ?? 0;
  return { game, player, held };
}

test('a letter for somebody who does not want to hear of its giver stays where it is', async () => {
  const { game, player, held } = await start();
  game.backend.command('letters', 1);
  const bob = await game.enter('bob');
  const fields = { activityId, targetId: bob.playerId, targetServerId: 1, itemId: letter };
  const send = () => player.refusal(CmdCode.CollectWordSendChip, fields);
  const players = [{ playerId: player.playerId, serverId: 1 }];
  bob.ask(CmdCode.FriendOpera, { type: EFriendOpera.Block, players });
  expect([send(), held()]).toEqual([ErrorCode.Explained, 1]);
  bob.ask(CmdCode.FriendOpera, { type: EFriendOpera.Unblock, players });
  expect([send(), held()]).toEqual([undefined, 0]);
});

test('a friend who is asked sends a letter, which is taken once, and not more than so many a day', async () => {
  const { game, player, held } = await start();
  game.backend.command('friends', receiveChipNum + 1);
  const friends = player.ask(CmdCode.FriendList, { type: 1 }).friend.map(({ baseInfo }) => baseInfo.playerId);
  const refusals = friends.map(targetId => {
    const who = { activityId, targetId };
    const fields = { ...who, itemId: letter, targetServerId: 1 };
    expect(player.refusal(CmdCode.CollectWordAsk, fields)).toBeUndefined();
    game.skip(minute);
    const { privateChatInfos } = player.ask(CmdCode.GetPrivateChatInfo, {
      targetPlayerId: targetId,
      targetServerId: 1,
    });
    const sent = privateChatInfos.find(({ i18nMsg }) => i18nMsg.refId === 40)!;
    expect([sent.playerId, sent.i18nMsg.params]).toEqual([targetId, [`${letter}#${activityId}`]]);
    const take = () => player.refusal(CmdCode.CollectWordReceiveChip, { ...who, uuid: sent.uuid });
    const refusal = take();
    expect(take()).toBeDefined();
    // His own question is no letter to take.
    const own = privateChatInfos.find(({ playerId }) => playerId === player.playerId)!;
    expect(player.refusal(CmdCode.CollectWordReceiveChip, { ...who, uuid: own.uuid })).toBeDefined();
    return refusal;
  });
  expect(refusals.filter(refusal => refusal === undefined)).toHaveLength(receiveChipNum);
  expect(held()).toBe(receiveChipNum);
});

test('who gives a letter away has one less; nobody gives what he lacks', async () => {
  const { game, player, held } = await start();
  game.backend.command('friends', 1);
  const [{ baseInfo }] = player.ask(CmdCode.FriendList, { type: 1 }).friend;
  const fields = { activityId, targetId: baseInfo.playerId, itemId: letter, targetServerId: 1 };
  const give = () => player.refusal(CmdCode.CollectWordSendChip, fields);
  expect(give()).toBeDefined();
  game.backend.command('letters', 2);
  expect([give(), held()]).toEqual([undefined, 1]);
  expect(player.refusal(CmdCode.CollectWordSendChip, { ...fields, itemId: item('diamond') })).toBeDefined();
  expect(player.refusal(CmdCode.CollectWordSendChip, { ...fields, targetId: player.playerId })).toBeDefined();
  expect(held()).toBe(1);
});

test('one monster in twelve has a letter, the last one of a word half as often; more on the islands of a festival', async () => {
  seedRandom(3);
  const game = new TestGame({ random });
  const player = await game.enter();
  const { world } = game.backend;
  const kills = 12_000;
  const drops = (monsterId: number) => {
    const found = new Map<number, number>();
    world.act(world.player(player.playerId)!, context => {
      for (let kill = 0; kill < kills; kill++)
        for (const { refId, count } of spoilsOf(context, { type: ESpriteType.Monster, id: monsterId } as net.SpriteVO))
          if (itemNames.nameOf(refId)?.startsWith('word/')) found.set(refId, (found.get(refId) ?? 0) + count);
    });
    return { all: [...found.values()].reduce((sum, count) => sum + count, 0), found };
  };
  const livesOn = (sceneId: number) =>
    world.tables.RefreshMonsterRef!.find(each => each.sceneId === sceneId)!.monsterId;
  expect(drops(livesOn(1)).all).toBe(0);
  game.backend.command('activity', { activityId: 'ModuleCollect', activityType: CollectWord });
  game.skip(minute);
  const [here, elsewhere] = [drops(livesOn(1)), drops(livesOn(3))];
  expect(elsewhere.all / kills).toBeCloseTo(1 / 12, 2);
  expect(here.all / kills).toBeCloseTo(1 / 8, 2);
  expect(here.found.get(item('word/yu'))! / here.found.get(item('word/sha'))!).toBeCloseTo(0.5, 1);
});

test('two activities of letters keep their own records', async () => {
  RefLoader.it.put(allTables());
  vi.spyOn(UIUtil, 'showRewardGetTip').mockReturnValue();
  const { client, game } = await startLocalGame({ proxies: [ExpireTimerProxy, DActivityProxy, CollectWordProxy] });
  const { re } = CollectWordProxy;
  for (const id of ['CollectWord', 'ModuleCollect'])
    game.backend.command('activity', { activityId: id, activityType: CollectWord });
  game.backend.command('letters', 5);
  await client.pass(1000);
  const [own, festival] = [EFnId.CollectWord, EFnId.ModuleCollect].map(fnId => re.getVObyFnId(fnId)!);
  expect(own.exchangeItems).not.toEqual(festival.exchangeItems);
  await client.finish(re.reqExchange('ModuleCollect', 2, 2));
  await expect(client.finish(re.reqExchange('ModuleCollect', 2, 2))).rejects.toEqual(expect.any(Number)); // one is left
  expect([own, festival].map(record => record.getExchangeCount(2))).toEqual([3, 1]);
  game.backend.command('activity', 'ModuleCollect');
  await client.pass(1000);
  expect([EFnId.CollectWord, EFnId.ModuleCollect].map(fnId => re.isOpen(fnId))).toEqual([true, false]);
});
