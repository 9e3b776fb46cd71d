import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { host } from '#engine/host';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { RefLoader } from '#frame/tables/RefLoader';
import { ViewMgr } from '#frame/window/ViewMgr';
import { LoginProxy } from '#login/account/LoginProxy';
import { ServersVO } from '#login/account/ServersVO';
import type { FakePlatform } from '#login/kit/fake/FakePlatform';
import { fakeHost } from '#login/kit/fake/fakeHost';
import { SdkUtil } from '#login/kit/SdkUtil';
import { CmdCode } from '#net/CmdCode';
import { ENetStatus } from '#net/ENetStatus';
import { LoginGameProxy } from '#net/LoginGameProxy';
import { NetMgr } from '#net/NetMgr';
import { PopUps } from '#player/popup/PopUps';
import { StartedGame } from './StartedGame';

const chain = [
  'GameInitPre',
  'SdkInitBasePath',
  'SdkInitBasePathEnd',
  'GameInit',
  'ResVerActiveEnd',
  'AtlasActiveEnd',
  'LoadPreUIEnd',
  'OpenLoginViewEnd',
  'LoadPreRefEnd',
  'SdkInitEnd',
  'SdkLoginEnd',
  'SdkLoginCheckEnd',
  'LoginGameServer',
  'GameEnterProg',
  'GameEnter',
  'OpenMainView',
  'RPInit',
  'LoadShieldWord',
];

test('a new player gets from the page into the game, and the log service hears of every step', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  expect(ServersVO.curServer?.getName()).toBe('橘子湾');
  await game.press();
  expect(game.names().filter(name => chain.includes(name))).toEqual(chain);
  await game.pass(500);
  expect(game.funnel).toMatchInlineSnapshot(`
    [
      "open_app",
      "engine_init",
      "init_file1_start",
      "init_file1_completed",
      "init_file2_completed",
      "engine_init_completed",
      "get_game_cfg_pre",
      "loading_preui",
      "get_game_cfg_completed",
      "loading_preref",
      "sdk_init_pre",
      "sdk_init_completed",
      "sdk_login_pre",
      "loading_font",
      "login_check_pre",
      "login_check_complete",
      "get_server_list_pre",
      "get_server_list_completed",
      "get_login_server_pre",
      "get_login_server_completed",
      "get_login_server_list_completed",
      "loading_ref",
      "loading_ui",
      "loading_bmfont",
      "connect_socket_pre",
      "login_server_complete",
      "connect_socket_complete",
      "login_server_pre",
      "createrole_start",
      "createrole_completed",
      "loading_start",
      "loading_completed",
      "req_proto_1",
    ]
  `);
  const stored = JSON.stringify(game.records()) + host.storage.get('account_records');
  expect(stored).not.toContain('sesame');
});

const config = /infocenter/;

test('without the configuration service the client starts from the copy of its last start', async () => {
  const first = await StartedGame.start();
  await first.until(() => ViewMgr.it.names.includes('LoginMain'));
  const copy = host.storage.get('ub_game_config')!;

  const game = await StartedGame.start({ stored: { ub_game_config: copy }, prepare: each => (each.deaf = config) });
  await game.register('anne');
  expect(game.calls.filter(({ path }) => config.test(path))).toHaveLength(3);
  expect(game.names()).not.toContain('SdkInitBasePath');

  // A reply that says nothing is no better, and leaves the copy alone.
  GameSetting.allConfig = null;
  game.deaf = null;
  for (const text of ['{}', '{"resourcesUpdateConfigV3":{}}']) {
    LoginProxy.re.allConfig = null;
    game.back.backend.http = async () => ({ status: 200, type: '', text });
    await LoginProxy.re.reqGameConfig();
    expect(LoginProxy.re.gameConfig?.bridgeUrl).toBe('http://127.0.0.1:8080');
    expect(host.storage.get('ub_game_config')).toBe(copy);
  }
});

test('without a copy it asks every second, and goes on as soon as it is answered', async () => {
  const game = await StartedGame.start({ prepare: each => (each.deaf = config) });
  await game.pass(5000);
  expect(ViewMgr.it.names).toEqual([]);
  expect(game.calls.filter(({ path }) => config.test(path)).length).toBeGreaterThan(4);
  game.deaf = null;
  await game.register('anne');
});

test('the start button works again once the game server does', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  game.wire.isDown = true;
  AppFacade.it.sendNotification(NotifyName.LoginGameServer);
  await game.hears('LoginGameServerFail');
  expect(game.tips).toEqual(['网络请求失败，请检查网络']);
  game.wire.isDown = false;

  // A server that refuses the player gives the button back, too, and its line is closed.
  const check = LoginProxy.re.loginCheck!;
  const { serverSign } = check;
  check.serverSign = 'forged';
  AppFacade.it.sendNotification(NotifyName.LoginGameServer);
  await game.hears('LoginGameServerFail');
  expect(NetMgr.it.netStatus).toBe(ENetStatus.Idle);
  await game.pass(600_000, 1000);
  expect(game.names()).not.toContain('GameLogout');

  check.serverSign = serverSign;
  await game.press();
});

test('after a logout somebody else plays, and nothing of the first player is left', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  await game.press();
  const first = { openId: LoginProxy.re.getOpenId(), session: LoginGameProxy.re.sessionId };

  AppFacade.it.sendNotification(NotifyName.GameLogout);
  expect([ServersVO.curServer, LoginProxy.re.loginCheck, LoginGameProxy.re.sessionId]).toEqual([null, null, null]);
  expect([GameSetting.isEnterGame, GameSetting.inLogout, NetMgr.it.netStatus]).toEqual([false, false, 0]);
  await game.register('mary');
  expect(LoginProxy.re.isEmptyPlayer()).toBe(true);
  expect(LoginProxy.re.records).toEqual(['anne', 'mary']);
  await game.press();
  expect(LoginProxy.re.getOpenId()).not.toBe(first.openId);
  expect(LoginGameProxy.re.sessionId).not.toBe(first.session);
  await game.pass(500);
  const sessions = game.records('client_event_open').map(record => String(record.session_id));
  expect(sessions).toHaveLength(2);
  expect(Number(sessions[1].split('_').at(-1)) - Number(sessions[0].split('_').at(-1))).toBe(1);
});

test('whoever changes servers keeps his account and is shown the list', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  await game.press();
  const openId = LoginProxy.re.getOpenId();
  AppFacade.it.sendNotification(NotifyName.GameSwitchServer);
  await game.until(() => ViewMgr.it.names.includes('ServerMain'), 'the server list');
  expect(LoginProxy.re.getOpenId()).toBe(openId);
  ServersVO.curServer = ServersVO.getServerVO(2);
  await game.press();
  expect(host.storage.get('server_record')).toBe('2');

  // When the check is never answered, the player is logged out in the end; if he does so himself, only once.
  game.deaf = /login.check/;
  for (const isHasty of [false, true]) {
    const asked = game.count('OpenView_2');
    AppFacade.it.sendNotification(NotifyName.GameSwitchServer);
    if (isHasty) AppFacade.it.sendNotification(NotifyName.GameLogout);
    await game.pass(10_000);
    expect(game.count('OpenView_2')).toBe(asked + 1);
  }
});

test('an account that the back end refuses is asked for again', async () => {
  const game = await StartedGame.start();
  const answer = game.back.backend.http.bind(game.back.backend);
  game.back.backend.http = async (path, ...call) =>
    /login.check/.test(path) ? { status: 200, type: '', text: '{"resultCode":0}' } : answer(path, ...call);
  const refused = game.register('anne');
  await game.until(() => game.count('OpenView_2') > 1, 'the account dialog');
  expect(game.tips).toEqual(['登录验证失败']);
  game.back.backend.http = answer;
  AppFacade.it.sendNotification(NotifyName.SdkLoginEnd);
  await refused;
});

test('scenes that do not arrive are asked for until they do', async () => {
  const game = await StartedGame.start({ prepare: each => (each.missing = /ui\.json/) });
  await game.pass(5000);
  expect([ViewMgr.it.names, game.count('LoadPreUIEnd')]).toEqual([[], 0]);
  game.missing = null;
  await game.register('anne');
  await game.press();
  expect(game.records('loading_preui').map(({ status }) => status)).toContain(2);
});

test('nobody enters without one of the tables: he is told, and they are asked for until they come', async () => {
  const game = await StartedGame.start({ prepare: each => (each.missing = /preRef/) });
  await game.pass(5000);
  expect([ViewMgr.it.names, game.tips[0]]).toEqual([['LoginMain'], '网络请求失败，请检查网络']);
  game.tips.length = 0;
  game.missing = /ref3/;
  await game.register('anne');
  AppFacade.it.sendNotification(NotifyName.LoginGameServer);
  await game.pass(10_000);
  expect([GameSetting.isEnterGame, RefLoader.it.isLoadMainRef, game.tips[0]]).toEqual([
    false,
    false,
    '网络请求失败，请检查网络',
  ]);
  game.missing = null;
  await game.until(() => GameSetting.isEnterGame, 'the game');
});

test('a back end that cannot be reached is asked again for the login check', async () => {
  const game = await StartedGame.start({ prepare: each => (each.deaf = /login.check/) });
  const registered = game.register('anne');
  await game.until(() => game.tips.length > 0, 'the message');
  game.deaf = null;
  await registered;
  expect(game.tips).toContain('网络请求失败，请检查网络');
});

test('a player who is thrown out reads why before he logs out', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  await game.press();
  game.told.length = 0;
  const opened = () => game.told.find(({ name }) => name === 'OpenView_3')?.body as { data: Record<string, unknown> };
  NetMgr.it.event(CmdCode.PlayerKickBc, { type: 0 });
  AppFacade.it.sendNotification(NotifyName.GameLogout, 'the line is dead');
  expect(opened().data).toMatchObject({ content: '账号异地登录', isSingleBtn: true, closeOnSide: false });
  const isAlone = () => PopUps.it.precede('event'); // dialogs that come by themselves do not cover it
  expect([GameSetting.isEnterGame, isAlone()]).toEqual([true, true]);
  (opened().data.confirmCb as () => void)();
  expect([GameSetting.isEnterGame, isAlone()]).toEqual([false, false]);
});

const platform = () => host.globals.platform as FakePlatform;
const calls = () => platform().calls.map(([name]) => name);

test.each([
  ['native', ['createBridge', 'globalCallBack', 'init', 'login', 'submitData']],
  ['qv', ['login', 'createRole', 'enter']],
  ['wc', ['login', 'submitData']],
])('the platform "%s" brings its player into the game', async (name, asked) => {
  const game = await StartedGame.start({ query: '?channelId=a.b', prepare: () => fakeHost(name) });
  vi.spyOn(services.player, 'report').mockImplementation(dataType => ({ dataType, roleId: 1, roleName: 'anne' }));
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
  await game.press();
  expect(calls()).toEqual(expect.arrayContaining(asked));
  expect(LoginProxy.re.getOpenId()).toBe(SdkUtil.it.account?.uid);
  await game.pass(500);
  const [login] = game.records('sdk_login_completed');
  expect(JSON.parse(String(login.extra))).toMatchObject({ game_id: '7' });
  expect(login.extra).not.toMatch(/token|sign/);

  // The platform is asked first when the player logs out; its next guest is somebody else.
  const before = LoginProxy.re.getOpenId();
  host.storage.remove('fake_platform_account');
  AppFacade.it.sendNotification(NotifyName.GameLogout);
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
  expect(LoginProxy.re.getOpenId()).not.toBe(before);
});

test('a platform tells of logouts by itself, and a refused login can be tried again', async () => {
  const game = await StartedGame.start({ prepare: () => fakeHost('native') });
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
  await game.press();
  platform().calls.length = 0;
  platform().refusal = '今天玩得够久了';
  platform().tell('{"apiType":10}');
  await game.until(() => game.tips.length > 0, 'the refusal');
  expect(game.tips).toEqual(['今天玩得够久了']);
  expect([calls().includes('logout'), LoginProxy.re.hasOpenId]).toEqual([false, false]);

  platform().refusal = '';
  AppFacade.it.sendNotification(NotifyName.SdkLoginAgain);
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
  platform().tell('no record');
  platform().tell('{"apiType":1}');
  expect(calls()).toContain('logout');
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
});

test('a platform whose old login ends during the start does not stop it', async () => {
  const game = await StartedGame.start({
    prepare({ back: { backend } }) {
      fakeHost('native');
      const answer = backend.http.bind(backend);
      let asked = 0;
      backend.http = (path, ...call) => {
        if (config.test(path) && ++asked === 2) platform().tell('{"apiType":10}');
        return answer(path, ...call);
      };
    },
  });
  await game.until(() => !!ServersVO.serversGroup, 'the server list');
  expect([game.count('LoadPreRefEnd'), game.count('SdkLoginEnd')]).toEqual([1, 1]);
  await game.press();
});

test('whoever logs out while he is let in can start again', async () => {
  const game = await StartedGame.start();
  await game.register('anne');
  game.wire.latency = () => 20;
  for (const frames of [5, 30, 45]) {
    AppFacade.it.sendNotification(NotifyName.LoginGameServer);
    await game.pass(frames * 25);
    AppFacade.it.sendNotification(NotifyName.GameLogout);
    await game.register(`mary${frames}`);
  }
  game.wire.latency = () => 1;
  await game.press();
  await game.pass(2000);
  expect(game.names()).not.toContain('LoginGameServerFail');
  expect(game.count('OpenMainView')).toBe(1);
  expect(game.tips).toEqual([]);
});
