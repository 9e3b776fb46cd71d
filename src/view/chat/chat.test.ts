import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { JumpFnVO } from '#frame/JumpFnVO';
import { getOpenName } from '#frame/names/openNames';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { GlobalRefMgr } from '#frame/tables/GlobalRefMgr';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { TeamProxy } from '#guild/team/TeamProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { RemoteProxy } from '#net/RemoteProxy';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { C_Player } from '#player/player/PlayerVO';
import { net } from '#protocol';
import { ChatCmd } from '#social/chat/ChatCmd';
import { ChatProxy } from '#social/chat/ChatProxy';
import { allTables } from '../../../content/tables/all';
import playerViews from '../player/views';
import { opened, openViews } from '../testing';
import type { ChatMain } from './ChatMain';
import type { ChatWorld } from './ChatWorld';
import { PrivateItem } from './PrivateItem';
import views from './views';

const { System, World, Guild, Private, Team } = net.ChatChannel;
const channels = [System, World, Guild, Private, Team];

let tips: string[];
let sent: [string, unknown][];

beforeEach(async () => {
  await openViews(LoginProxy, RemoteProxy, NoticeProxy, GuildProxy, TeamProxy, ChatProxy);
  RefLoader.it.put(allTables());
  for (const each of [playerViews, views]) addViews(each);
  tips = [];
  sent = [];
  services.tips.showTextTips = text => void tips.push(text);
  vi.spyOn(NetMgr.it, 'send').mockImplementation((code: string, fields: unknown) => {
    sent.push([code, fields]);
    const chats = { chats: [], lastReadInfos: [], PrivateChatTabs: [] };
    return Promise.resolve(code === CmdCode.SendChat ? {} : chats) as never;
  });
  C_Player.playerId = 7;
  C_Player.level = 20;
});

let count = 0;
function hear(content: string, channel = World) {
  const personality = { avatarRefId: 0, avatarFrameRefId: 0, title: 0 };
  const who = { vipLevel: 0, level: 5, personality, serverId: 1, serverName: '', gender: 1 };
  const sender = { playerId: 8, playerName: '安妮', ...who };
  const i18nMsg = { refId: 0, content, params: [] };
  const rest = { type: 0, data: '', isRead: false, jsonString: '', revocation: false };
  ChatProxy.re.addChatVO({ sender, channel, sendTime: ++count, uuid: `u${count}`, i18nMsg, ...rest });
}

async function open(channel = World) {
  openWindow('ChatMain', { tabIndex: channels.indexOf(channel), data: channels });
  const window = await opened<ChatMain>('ChatMain');
  const page = window.getSubMediator(channels.indexOf(channel)) as unknown as ChatWorld;
  return { window, view: window.view, page, list: page.view.listChat };
}

test('a task that asks for a word leads to the chat', async () => {
  AppFacade.it.registerCommand(getOpenName(EFnId.Chat), ChatCmd);
  AppFacade.it.sendNotification(getOpenName(EFnId.Chat), JumpFnVO.create(EFnId.Chat));
  expect((await opened<ChatMain>('ChatMain')).view.visible).toBe(true);
});

test('the newest thirty are there; the list follows its end, but stays where somebody reads', async () => {
  const { window, list } = await open();
  for (let index = 1; index <= 45; index++) hear(`第${index}条`);
  await pass(500);
  const said = (index: number) => list.getItem(index).i18nMsg.content;
  const bar = list.scrollBar!;
  expect([list.length, said(0), said(29), bar.value]).toEqual([30, '第16条', '第45条', bar.max]);
  hear('一句很长很长的话，'.repeat(10));
  hear('又一句');
  await pass(500);
  expect([said(29), bar.value]).toEqual(['又一句', bar.max]);

  for (const meanwhile of ['', '还有一句']) {
    window.showTab(channels.indexOf(System)); // where there is more room
    await pass(500);
    if (meanwhile) hear(meanwhile);
    await pass(500);
    window.showTab(channels.indexOf(World));
    await pass(500);
    expect([meanwhile, bar.value]).toEqual([meanwhile, bar.max]);
  }

  list.scrollTo(10);
  bar.value += 5;
  const [item, above] = [list.getItem(10), 5];
  hear('下面的话');
  await pass(500);
  expect(list.getItem(9)).toBe(item);
  expect(bar.value).toBe(list.getScrollValAt(9) + above);
});

test('a tap on the face of somebody with whom one talks never closes the talk', () => {
  const { uiHead, btnClose } = new PrivateItem();
  const besideNose = btnClose.toLocal({ x: uiHead.width / 2 + 10, y: uiHead.height / 2 - 10 }, uiHead);
  expect(btnClose.hits(besideNose.x, besideNose.y)).toBe(false);
  expect(btnClose.hits(btnClose.width / 2, btnClose.height / 2)).toBe(true);
});

test('the first rule that stops a message says why', async () => {
  const { window, view } = await open();
  const say = async (channel: (typeof channels)[number], text: string) => {
    window.showTab(channels.indexOf(channel));
    view.input.text = text;
    tap(view.btnSend);
    await pass(50);
    return tips.splice(0).at(-1);
  };
  const { chatLevelLimit } = GlobalRefMgr.it.ref;
  C_Player.level = chatLevelLimit - 1;
  expect(await say(World, '')).toBe(`达到${chatLevelLimit}级可发言`);
  C_Player.level = chatLevelLimit;
  expect([await say(Guild, ''), await say(Team, ''), await say(Private, '')]).toEqual([
    '请先加入大船团',
    '请先加入战队',
    '请选择聊天对象',
  ]);
  expect(await say(World, '  ')).toBe('发言不能为空');
  expect([await say(World, '你好'), view.input.text]).toEqual([undefined, '']);
  const now = TimeUtil.serverTime;
  vi.spyOn(TimeUtil, 'serverTime', 'get').mockReturnValue(now + 2_300);
  expect([await say(World, '再来'), view.input.text]).toEqual(['发言过于频繁，请2秒后再次发言', '再来']);
  expect(sent.filter(([code]) => code === CmdCode.SendChat)).toHaveLength(1);
});
