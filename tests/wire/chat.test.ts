import '#engine/headless';

import { expect, test } from 'vitest';
import { services } from '#frame/services';
import { CmdCode } from '#net/CmdCode';
import { RemoteProxy } from '#net/RemoteProxy';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { captainsOf } from '../../backend/captains/captains';
import { startLocalGame } from './LocalGame';

const { World, Private, System, KuaFuChat } = net.ChatChannel;
const { NormalMsg } = net.ChatType;

async function start() {
  const { client, game } = await startLocalGame({
    proxies: [PlayerProxy, RemoteProxy, NoticeProxy, ChatProxy],
    tables: ['GlobalRef'],
  });
  game.backend.command('level', 15);
  await client.pass(3_000); // all that a new level brings arrives one by one
  C_Player.playerId = services.player.playerId();
  const { re } = ChatProxy;
  const said = (channel: net.ChatChannel) => re.getChatVOs(channel).map(({ i18nMsg }) => i18nMsg!.content);
  const talk = (id: number) => re.getPrivateChatVOs(id).map(({ isMy, i18nMsg }) => [isMy, i18nMsg!.content]);
  const [captain, other] = captainsOf(game.backend.world).all;
  return { client, game, re, said, talk, captain, other };
}

test('what is said comes back to its channel, and somebody answers once', async () => {
  const { client, game, re, said } = await start();
  await expect(client.finish(re.sendSendChat(World, NormalMsg, '\u200b'))).rejects.toEqual(expect.any(Number)); // nothing
  await client.finish(re.sendSendChat(World, NormalMsg, ' 你好 '));
  expect([said(World), re.getLastChat()?.isMy]).toEqual([['你好'], true]);
  await expect(client.finish(re.sendSendChat(World, NormalMsg, '再来'))).rejects.toEqual(expect.any(Number)); // too soon
  await client.pass(12_000);
  expect(said(World)).toHaveLength(2);
  expect(re.getChannelNotRead(World)).toBe(2);

  re.curChannel = World;
  game.backend.command('hear', '有人吗');
  await client.pass(500);
  expect(client.toldOf(CmdCode.SetChatRead)).toHaveLength(1);
  expect([re.getChannelNotRead(World), re.getNotReadCount()]).toEqual([0, 0]);
  await client.finish(re.sendGetChat(World));
  expect([said(World).at(-1), re.getChannelNotRead(World)]).toEqual(['有人吗', 0]);
  for (const channel of [net.ChatChannel.Guild, net.ChatChannel.Team, net.ChatChannel.Horn])
    await expect(client.finish(re.sendSendChat(channel, NormalMsg, 'x'))).rejects.toEqual(expect.any(Number));
  expect(re.channels).toEqual([System, KuaFuChat, World, net.ChatChannel.Guild, Private, net.ChatChannel.Team]);
});

test('private talks are found again with what was not read, whole and in order', async () => {
  const { client, game, re, talk, captain, other } = await start();
  const { id, nickname, vipLevel, level, personality, serverId } = captain;
  re.openPrivateChat({ playerId: id, nickname, vipLevel, level, personality, serverId });
  await client.finish(re.sendSendChat(Private, NormalMsg, '你好', id, '', serverId));
  expect(talk(id)).toEqual([[true, '你好']]);
  re.curPrivate = null;
  await client.pass(9_000);
  expect([talk(id).length, re.getPrivateNotRead(id), re.getNotReadCount()]).toEqual([2, 1, 1]);

  // The client begins anew; a message comes before the talk is opened.
  const before = talk(id);
  re.clear();
  await client.finish(re.sendGetPrivateChatTab());
  expect(re.getPrivateNotRead(id)).toBe(1);
  game.backend.command('whisper', `${id}#还在吗`);
  game.backend.command('whisper', `${other.id}#我是新来的`);
  await client.pass(500);
  expect([re.getPrivateNotRead(id), re.getPrivateNotRead(other.id), re.isPrivateFetched(id)]).toEqual([2, 1, false]);
  await client.finish(re.sendGetPrivateChatInfo(id, serverId));
  expect(talk(id)).toEqual([...before, [false, '还在吗']]);
  await client.finish(re.sendReadPrivateChat([id]));
  expect(re.getNotReadCount()).toBe(1);
  await client.finish(re.sendClearPrivateChat(id));
  expect([re.getPrivateChatTabVOs().length, talk(id)]).toEqual([1, []]);
});

test('what the player writes stays in its talk, wherever he looks when it comes back', async () => {
  const { client, re, talk, captain, other } = await start();
  const open = ({ id, nickname, vipLevel, level, personality, serverId }: typeof captain) =>
    re.openPrivateChat({ playerId: id, nickname, vipLevel, level, personality, serverId });
  open(captain);
  const sending = re.sendSendChat(Private, NormalMsg, '只告诉你', captain.id, '', captain.serverId);
  open(other);
  await client.finish(sending);
  expect([talk(captain.id), talk(other.id), re.getNotReadCount()]).toEqual([[[true, '只告诉你']], [], 0]);
});

test('a withdrawn message is gone everywhere', async () => {
  const { client, game, re, said } = await start();
  game.backend.command('hear', '秘密');
  await client.pass(500);
  game.backend.command('withdraw');
  await client.pass(500);
  expect([said(World), re.getLastChat()!.i18nMsg!.content]).toEqual([['该消息已被撤回'], '该消息已被撤回']);
  await client.finish(re.sendGetChat(World));
  expect(said(World)).toEqual(['该消息已被撤回']);
});

test('of ten thousand messages only the newest are held; nothing of one account is found by the next', async () => {
  const { client, game, re } = await start();
  game.backend.command('hear', '浪来了');
  await client.pass(500);
  const [[first]] = client.toldOf(CmdCode.ChatBc) as [net.CmdChatVO][];
  for (let index = 1; index < 10_000; index++) re.addChatVO({ ...first, sendTime: first.sendTime + index });
  expect([re.getChatVOs(World).length, re.getChannelNotRead(World)]).toEqual([100, 10_000]);
  expect(re.getChatVOs(World).at(-1)).toBe(re.getLastChat());
  re.clear();
  expect([re.getChatVOs(World), re.getNotReadCount(), re.getLastChat()]).toEqual([[], 0, null]);
});
