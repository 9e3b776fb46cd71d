import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import type { Button } from '#engine/controls/Button';
import { host, memoryStorage } from '#engine/host';
import { shownTexts } from '#engine/inspect';
import { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { View } from '#engine/scene/View';
import { expectNoLeaks, pass, tap } from '#engine/testing';
import { HtmlText } from '#engine/text/HtmlText';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { interestsOf } from '#mvc/Reactions';
import { CmdCode } from '#net/CmdCode';
import { http } from '#net/HttpClient';
import { NetMgr } from '#net/NetMgr';
import { ENOTICE_TYPE } from '#player/notice/ENOTICE_TYPE';
import { NoticeCmd } from '#player/notice/NoticeCmd';
import { NoticeProxy, type NoticeReply } from '#player/notice/NoticeProxy';
import type { NoticeEntry } from '#player/notice/NoticeVO';
import { PopUps } from '#player/popup/PopUps';
import { opened, openViews } from '../testing';
import type { NoticeMediator } from './NoticeMediator';

const { GAME, LOGIN, ROLL_SYSTEM, CHANNEL, GROUP_CHANNEL } = ENOTICE_TYPE;
const second = () => Math.round(TimeUtil.serverTime / 1000);

/** As the service tells it, open from now on for ten minutes. */
const noticeOf = (
  type: ENOTICE_TYPE,
  list: Partial<NoticeEntry>[] = [{ title: '一', content: `${type}` }],
  more = {},
) => ({
  ...{ id: type, type, startTime: `${second()}`, endTime: `${second() + 600}`, content: JSON.stringify({ list }) },
  ...more,
});

class MainView extends BaseMediator {
  static readonly NAME = 'MainView';
  static readonly fnId = EFnId.MainCity;
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {}
}

let published: ReturnType<typeof noticeOf>[];
let asked: URLSearchParams[];
let tips: string[];

beforeEach(async () => {
  host.storage = memoryStorage();
  await openViews(ExpireTimerProxy, LoginProxy, NoticeProxy);
  for (const name of interestsOf(NoticeCmd.hears)) AppFacade.it.registerCommand(name, NoticeCmd);
  RefLoader.it.put({ TaskQueueRef: [{ refId: 1, name: 'NoticeMediator', priority: 1 }] });
  published = [];
  asked = [];
  tips = [];
  vi.spyOn(services.tips, 'showTextTips').mockImplementation(text => void tips.push(text));
  vi.spyOn(http, 'post').mockImplementation(async (_, body) => {
    const fields = new URLSearchParams(body);
    asked.push(fields);
    return JSON.stringify({ noticeList: published.filter(({ type }) => `${type}` === fields.get('type')) });
  });
  LoginProxy.re.allConfig = {
    gameConfig: { noticeUrl: '/notice', partitionKey: 'big', channelPackCode: 'pack' },
  } as never;
  ServersVO.curServer = { getId: () => 7 } as never;
  return () => {
    ServersVO.clear();
    GameSetting.inLogout = false;
    vi.restoreAllMocks();
  };
});

const shown = async () => {
  await pass(400);
  return (ViewMgr.it.getTop()?.getArgs() as { type: ENOTICE_TYPE } | undefined)?.type;
};
const close = async () => {
  ViewMgr.it.popByName('NoticeMediator');
  await pass(400);
};

/** What the login check brings. */
async function login(...noticeList: NonNullable<NoticeReply['noticeList']>) {
  AppFacade.it.eventAll(NotifyName.LoginNotice, [{ noticeList }, LOGIN]);
  const type = await shown();
  await close();
  return type;
}

test('by itself the login notice comes once a day, or each time for those who want it; never to new players', async () => {
  const isNew = vi.spyOn(LoginProxy.re, 'isEmptyPlayer').mockReturnValue(true);
  expect(await login(noticeOf(LOGIN))).toBeUndefined();
  isNew.mockReturnValue(false);
  expect(await login()).toBe(LOGIN); // what is known still holds
  expect(await login()).toBeUndefined();
  vi.spyOn(LoginProxy.re, 'getOpenId').mockReturnValueOnce('another');
  expect(NoticeProxy.re.isTodayOpened()).toBe(false);

  expect(NoticeProxy.re.openNotice(LOGIN)).toBe(true);
  const { view } = await opened<NoticeMediator>('NoticeMediator');
  expect(view.cbNo.selected).toBe(true);
  tap(view.cbNo);
  tap(view.imgAlrRead);
  await pass(400);
  expect(await login()).toBe(LOGIN);
  NoticeProxy.re.clear();
  expect(await login(noticeOf(GROUP_CHANNEL))).toBe(GROUP_CHANNEL);
  expect(await login(noticeOf(LOGIN, [], { endTime: `${second() - 1}` }))).toBe(GROUP_CHANNEL);
  expect(new NoticeProxy('').notAutoOpen).toBe(false); // the device remembers it
});

test('each entry has a tab and a look of its own; a damaged one says so', async () => {
  const entries = [
    {
      title: '航线',
      content: '去\u200b<font color="#ff0000">贝壳滩</font>',
      color: '#112233',
      size: 30,
      lineHeight: 4,
    },
    { title: '长文', content: '风<br>'.repeat(90) },
    { title: '坏了' },
  ];
  NoticeProxy.re.updateNotices({ noticeList: [noticeOf(LOGIN, entries)] });
  NoticeProxy.re.openNotice(LOGIN);
  const { list, htmlNotice, panel } = (await opened<NoticeMediator>('NoticeMediator')).view;
  const tabs = () => list.cells.map(cell => cell.getNodeByName('btn') as Button);
  const look = () => [htmlNotice.text.slice(0, 4), htmlNotice.color, htmlNotice.fontSize, htmlNotice.leading];
  expect(tabs().map(({ label, selected }) => [label, selected])).toEqual([
    ['航线', true],
    ['长文', false],
    ['坏了', false],
  ]);
  expect(look()).toEqual(['去贝壳滩', '#112233', 30, 4]);
  tap(tabs()[1]);
  await pass(50);
  expect([tabs().map(({ selected }) => selected), look()]).toEqual([
    [false, true, false],
    ['风\n风\n', '#5a2e0e', 23, 10],
  ]);
  expect(panel.vScrollBar!.max).toBe(htmlNotice.contextHeight - panel.height);
  panel.scrollTo(0, 500);
  tap(tabs()[2]);
  expect([htmlNotice.text, panel.vScrollBar!.value]).toEqual(['未知错误公告', 0]);

  NoticeProxy.re.updateNotices({ noticeList: [{ type: LOGIN, content: '{"list":' }] });
  NoticeProxy.re.openNotice(LOGIN);
  await pass(50);
  expect([list.length, htmlNotice.text]).toEqual([0, '未知错误公告']);
});

test('after the notice of the game comes that of the channel, one by one, and nothing at a logout', async () => {
  PopUps.it.start();
  ViewMgr.it.push(MainView);
  published = [noticeOf(GAME), noticeOf(CHANNEL)];
  await NoticeProxy.re.sendHttpNotice(GAME);
  expect(await shown()).toBeUndefined(); // he has not asked for it
  NoticeProxy.re.notAutoOpen = false;
  await NoticeProxy.re.sendHttpNotice(GAME);
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
  expect(await shown()).toBe(GAME);
  expect(asked.map(fields => fields.get('type'))).toEqual(['1', '1']);
  await close();
  AppFacade.it.eventAll(NotifyName.TaskQueueRun);
  expect([await shown(), [...asked[2].keys()].join(), `${asked[2]}`]).toEqual([
    CHANNEL,
    'type,groupName,productCode,lan,channelName,serverId',
    expect.stringMatching(/^type=4&groupName=big&productCode=\w*&lan=zh_CN&channelName=pack&serverId=7$/),
  ]);
  expect([asked[0].has('channelName'), asked[0].has('serverId')]).toEqual([false, true]);
  GameSetting.inLogout = true;
  ViewMgr.it.popAll();
  expect(asked).toHaveLength(3);
});

test('without a notice the player is told when he asked, and the channel may have one', async () => {
  await NoticeProxy.re.sendHttpNotice(LOGIN, true);
  expect([tips, asked[0].has('serverId')]).toEqual([['无新公告'], false]);
  await NoticeProxy.re.sendHttpNotice(GAME);
  await pass();
  expect(asked.map(fields => fields.get('type'))).toEqual(['2', '1', '4']);
  ServersVO.curServer = { getId: () => -1 } as never;
  await NoticeProxy.re.sendHttpNotice(GAME);
  expect(asked).toHaveLength(3);
  NoticeProxy.re.updateNotices({ noticeList: [noticeOf(LOGIN)] });
  LoginProxy.re.gameConfig!.audit = true;
  expect([NoticeProxy.re.openNotice(LOGIN), tips, await shown()]).toEqual([false, ['无新公告', '无新公告'], undefined]);
});

// ---- over the top of the screen

const banner = () => LayerMgr.it.topLayer.getNodeByName('noticeRoll');
const rolling = () => (banner()?.findNode('html') as HtmlText | undefined)?.text;
const news = (languageCode = 'zh_CN') => NetMgr.it.event(CmdCode.PlayerNoticeNewBc, { languageCode });

/** The texts that roll within so many seconds, one for each time that one comes in. */
async function rolls(seconds: number): Promise<string[]> {
  const texts: string[] = [];
  let last = Number.NEGATIVE_INFINITY;
  for (let passed = 0; passed < seconds; passed += 0.25) {
    await pass(250);
    const html = banner()?.findNode('html');
    if (html && html.x > last) texts.push(rolling()!);
    last = html?.x ?? Number.NEGATIVE_INFINITY;
  }
  return texts;
}

test('a system notice rolls as often as it says, then once after each pause, however often it is announced', async () => {
  vi.spyOn(HtmlText.prototype, 'contextWidth', 'get').mockReturnValue(300); // 8 s from side to side
  published = [noticeOf(ROLL_SYSTEM, [{ content: '起风了' }], { rollTimes: 2, intervalSecond: 20 })];
  news('zh_HK');
  expect(asked).toEqual([]);
  news();
  await pass(100);
  expect([banner()!.y, banner()!.findNode('html')!.x]).toEqual([211, expect.closeTo(660 - 12, -1)]);
  expect(await rolls(34)).toEqual(['起风了', '起风了']);
  expect(await rolls(28)).toEqual(['起风了']);
  news();
  await pass(100);
  expect(await rolls(17)).toEqual(['起风了', '起风了']);
  expect(await rolls(56)).toEqual(['起风了', '起风了']);
  await rolls(600);
  expect([banner(), await rolls(60)]).toEqual([null, []]);
});

test('messages wait for each other, and say what players wrote as it is', async () => {
  RefLoader.it.put({ GameServerMsgRef: [{ refId: 1, msg: '<b>{0}</b>来了' }] } as never);
  const { re } = NoticeProxy;
  re.addCustomRollNotice('');
  re.addChatRollNotice({ i18nMsg: { refId: 1, content: '', params: ['<i>安妮{eventId=5}'] } });
  re.addChatRollNotice({ i18nMsg: { refId: 0, content: '<a href="{eventId=5}">点我</a>', params: [] } });
  expect(rolling()).toBe('<i>安妮{eventId=5}来了');
  expect(await rolls(40)).toEqual(['<i>安妮{eventId=5}来了', '<a href="{eventId=5}">点我</a>']);
});

test('only its links take taps, and nothing of it outlives the logout', async () => {
  const closed = vi.spyOn(AppFacade.it, 'sendCloseByFnId').mockReturnValue();
  const below = vi.fn();
  LayerMgr.it.uiLayer.addChild(new Node().size(720, 1280)).on('click', below);
  const tapAt = (x: number) => {
    stage.input.down(x, 230);
    stage.input.up(x, 230);
  };
  await expectNoLeaks(async () => {
    NoticeProxy.re.addCustomRollNotice("起风了，请各位船长 <a href='{eventId=5}'>收帆</a>");
    await pass(4000);
    const html = banner()!.findNode('html') as HtmlText;
    tapAt(html.toGlobal({ x: 20, y: 0 }).x);
    expect([below.mock.calls.length, closed.mock.calls]).toEqual([1, []]);
    tapAt(html.toGlobal({ x: html.contextWidth - 20, y: 0 }).x);
    expect([below.mock.calls.length, closed.mock.calls]).toEqual([1, [[5]]]);
    AppFacade.it.clearProxyCache();
  });
  expect([banner(), shownTexts()]).toEqual([null, []]);
});
