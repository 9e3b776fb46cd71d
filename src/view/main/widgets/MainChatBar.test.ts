import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { pass, tap } from '#engine/testing';
import { parseMarkup, plainText } from '#engine/text/markup';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { RefLoader } from '#frame/tables/RefLoader';
import { LayerMgr } from '#frame/window/LayerMgr';
import { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { net } from '#protocol';
import { ChatProxy } from '#social/chat/ChatProxy';
import { allTables } from '../../../../content/tables/all';
import { openViews } from '../../testing';
import { MainChatBar } from './MainChatBar';

const { System, World, Guild, Team, KuaFuChat } = net.ChatChannel;
let asked: unknown[] = [];
let time = 1;

beforeEach(async () => {
  await openViews(RemoteProxy, ChatProxy);
  RefLoader.it.put(allTables());
  asked = [];
  vi.restoreAllMocks();
  vi.spyOn(NetMgr.it, 'send').mockImplementation(async (code, fields) => {
    asked.push((fields as { channel?: number } | null)?.channel ?? code);
    return { chats: [], lastReadInfos: [], PrivateChatTabs: [] } as never;
  });
});

function bar() {
  const view = LayerMgr.it.sceneLayer.addChild(new mui.ui.main.MainChatBarUI());
  return { view, script: view.addScript(MainChatBar), shown: () => plainText(parseMarkup(view.html.innerHTML)) };
}

function say(channel: net.ChatChannel, content: string, playerName = '') {
  const sender = playerName ? { playerId: 7, playerName } : undefined;
  const i18nMsg = { refId: 0, content, params: [] };
  const chat = { channel, sender, i18nMsg, type: 0, sendTime: ++time, uuid: `m${time}`, data: '', jsonString: '' };
  NetMgr.it.event(CmdCode.ChatBc, { chat } as never);
  clock.step(500); // of many in a moment not all are shown
  return chat;
}

test('channels are asked for one after the other', async () => {
  vi.spyOn(ChatProxy.re, 'isKFChat', 'get').mockReturnValue(true);
  bar();
  expect(asked).toEqual([System]);
  await pass(2100);
  expect(asked).toEqual([System, KuaFuChat, World]);
  await pass(3000);
  expect(asked).toEqual([System, KuaFuChat, World, Guild, Team, CmdCode.GetPrivateChatTab]);
});

test('the newest line stands there, and no name or word of a player is taken for markup', () => {
  const { script, shown, view } = bar();
  say(World, '<b>你好</b>', "<img src='x'/>");
  expect(shown()).toBe("[世界]:<img src='x'/>:<b>你好</b>");
  say(World, '风'.repeat(100), '安妮');
  expect(view.html.contentWidth).toBeLessThanOrEqual(view.html.width); // no letter is cut in half
  say(System, '起风了', '安妮');
  expect(shown()).toBe('[传闻]:起风了');
  script.flush([Guild]);
  const chat = say(World, '有人吗', '安妮');
  expect(shown()).toBe('[传闻]:起风了');
  script.flush([World]);
  expect(shown()).toBe('[世界]:安妮:有人吗');
  NetMgr.it.event(CmdCode.ChatRevocationBc, { channel: World, sender: 7, target: 0, uuid: chat.uuid } as never);
  expect(shown()).not.toContain('有人吗');

  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockReturnValue();
  tap(view);
  expect([jump.mock.lastCall, view.visible]).toEqual([[EFnId.Chat, [World, [World]]], false]);
  AppFacade.it.sendNotification(NotifyName.ChatViewClose);
  expect(view.visible).toBe(true);
});

test('a long line is shown part by part, and rests at its beginning; the next one begins there', async () => {
  const { view } = bar();
  say(World, '风平浪静'.repeat(10), '安妮');
  const places = [view.html.y];
  for (const ms of [3000, 2800, 2800, 2800]) {
    await pass(ms);
    places.push(view.html.y);
  }
  expect(places).toEqual([3, -30, -63, 3, 3]);
  say(World, '风平浪静'.repeat(10), '安妮');
  await pass(3500);
  expect(view.html.y).toBe(-30);
  say(World, '起风了', '安妮');
  await pass(9000);
  expect(view.html.y).toBe(3);
});
