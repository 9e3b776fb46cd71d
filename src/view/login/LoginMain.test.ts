import { readHost } from '#frame/settings/ClientConst';
import { SoundMgr } from '#frame/sound/SoundMgr';
import '#engine/headless';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { host, memoryStorage } from '#engine/host';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { ExtConfig, RoleRecord } from '#login/account/GameConfig';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import { EServerState, type ServerRecord } from '#login/account/ServerVO';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { opened, openViews } from '../testing';
import type { LoginMain } from './LoginMain';
import type { ServerMain } from './ServerMain';

const server: ServerRecord = {
  ...{ id: 1, name: '橘子湾', state: EServerState.Good, newStatus: 0, commend: 1, area: '', openTime: 0, sort: 1 },
  ...{ extend: '{}', address: '127.0.0.1', port: 1, warning: '船坞正在维修' },
};
const role: RoleRecord = { serverId: 1, playerId: 7, playerName: '安妮', level: 3, vipLevel: 0, isMain: true };

let tips: string[];
let sent: string[];

beforeEach(async () => {
  await openViews(LoginProxy, NoticeProxy);
  tips = [];
  sent = [];
  host.storage = memoryStorage();
  vi.spyOn(services.tips, 'showTextTips').mockImplementation(text => void tips.push(text));
  const send = AppFacade.it.sendNotification.bind(AppFacade.it);
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((...notification) => {
    sent.push(notification[0]);
    send(...notification);
  });
  return () => {
    vi.restoreAllMocks();
    ServersVO.clear();
  };
});

async function open(channel: ExtConfig = {}, change: Partial<ServerRecord> = {}, roles: RoleRecord[] = []) {
  const login = LoginProxy.re;
  login.allConfig = { gameConfig: { channelJsonConfigs: { loginSelect: '1', ...channel } } } as never;
  openWindow('LoginMain');
  const window = await opened<LoginMain>('LoginMain');
  login.reqServerList({ serverList: [{ ...server, ...change }] });
  login.reqPlayerList({ players: roles });
  return window.view;
}

const starts = () => sent.filter(name => name === NotifyName.LoginGameServer).length;

test('nobody is told that there are no notices before they can have come', async () => {
  const { btnNotice } = await open();
  tap(btnNotice);
  vi.spyOn(LoginProxy.re, 'loginCheck', 'get').mockReturnValue({} as never);
  const notices = vi.spyOn(NoticeProxy.re, 'openNotice').mockReturnValue(true);
  tap(btnNotice);
  expect([tips, notices.mock.calls.length]).toEqual([['正在连接服务器，请稍等'], 1]);
});

test('the player must agree first, and a second tap changes nothing', async () => {
  const { btnStart, cbSelect, cbSelect2, serverName, boxPrg } = await open({ loginSelect: '0' });
  expect([serverName.text, cbSelect.selected]).toEqual(['橘子湾', false]);
  tap(btnStart);
  expect([tips, starts()]).toEqual([['请同意用户协议以及隐私协议'], 0]);
  tap(cbSelect2);
  expect([cbSelect.selected, host.storage.get('LoginSelect')]).toEqual([true, '1']);
  tap(btnStart);
  tap(btnStart);
  expect([tips[1], starts()]).toEqual(['正在连接服务器，请稍等', 1]);
  await pass(200);
  expect(boxPrg.visible).toBe(true);
  AppFacade.it.sendNotification(NotifyName.LoginGameServerFail);
  await pass(500);
  expect(boxPrg.visible).toBe(false);
  tap(btnStart);
  expect(starts()).toBe(2);
});

test.each<[string, Partial<ServerRecord>, RoleRecord[], string[]]>([
  [
    'opens at a known time',
    { state: EServerState.WaitOpen, openTime: 86_400_000 },
    [],
    [expect.stringMatching(/^1970-.* 开服$/)],
  ],
  ['opens some day', { state: EServerState.WaitOpen }, [], ['船坞正在维修']],
  ['is repaired, without a word', { state: EServerState.Repair, warning: '' }, [], []],
  ['is full', { state: EServerState.Full }, [], ['该服务已爆满，请到别的服务器创建角色']],
])('a server that %s is not entered', async (_, change, roles, expected) => {
  const { btnStart } = await open({}, change, roles);
  tap(btnStart);
  expect([tips, starts()]).toEqual([expected, 0]);
});

test('on a platform any tap asks it for the account again, after a pause', async () => {
  await open({ sdkLoginAgain: '1' });
  vi.spyOn(LoginProxy.re, 'hasOpenId', 'get').mockReturnValue(false);
  vi.spyOn(SoundMgr.it, 'playMusic').mockImplementation(() => {});
  const before = host.miniGame;
  onTestFinished(() => {
    host.miniGame = before;
    readHost();
  });
  host.miniGame = 'wc';
  readHost();
  const asked = async (ms: number) => {
    await pass(ms);
    AppFacade.it.sendCustomEvent(NotifyName.GlobalClick, null);
    return sent.filter(name => name === NotifyName.SdkLoginAgain).length;
  };
  expect([await asked(0), await asked(1500), await asked(1000)]).toEqual([1, 1, 2]);
});

test('a full server lets in who has a role there', async () => {
  const { btnStart } = await open({}, { state: EServerState.Full }, [role]);
  tap(btnStart);
  expect([tips, starts()]).toEqual([[], 1]);
});

test('where no agreement is needed, new players may enter by themselves, once', async () => {
  const { boxAgree } = await open({ needUserAgree: '0', autoEnterSever: '1', loginSelect: '0' });
  expect([boxAgree.visible, starts()]).toEqual([false, 1]);
  AppFacade.it.sendNotification(NotifyName.LoginGameServerFail);
  AppFacade.it.sendNotification(NotifyName.ReqPlayerListEnd);
  expect(starts()).toBe(1);
});

test('the server list fills when the servers come, and stays closed while one is entered', async () => {
  const { imgServer, btnStart } = await open();
  ServersVO.clear();
  tap(imgServer);
  const { view } = await opened<ServerMain>('ServerMain');
  LoginProxy.re.reqPlayerList({ players: [] });
  expect([view.tab.items.length, view.list.length]).toEqual([3, 1]);
  ViewMgr.it.popByName('ServerMain');
  await pass(500);
  tap(btnStart);
  tap(imgServer);
  await pass(500);
  expect([ViewMgr.it.names, tips]).toEqual([['LoginMain'], ['正在连接服务器，请稍等']]);
});

test('the bar fills only when the server has let the player in', async () => {
  const { boxLoading, panelProg, imgProg, lblProgress, btnStart } = await open();
  AppFacade.it.sendNotification(NotifyName.LoadingProgress, 20);
  expect(boxLoading.visible).toBe(false);
  AppFacade.it.sendNotification(NotifyName.GameEnterProg);
  await pass(150);
  expect([boxLoading.visible, btnStart.visible, lblProgress.text]).toEqual([true, false, '资源加载中:60%']);
  expect(panelProg.width).toBe(imgProg.width * 0.6);
  for (let load = 0; load < 3; load++) AppFacade.it.sendNotification(NotifyName.LoadingProgress, 20);
  expect([lblProgress.text, sent.filter(name => name === NotifyName.GameEnter).length]).toEqual(['资源加载中:80%', 1]);
});
