/*
 * Checks the choice of the kit, the back key, ads, text checks and the mini-game manager against
 * faked hosts. Each test calls `start` first, which sets the host up and reads the address; the
 * single instances made afterwards depend on that state. What the client asked of the platform is
 * read from `platform().calls`. Time moves by `clock.step`, so the pauses are tested to the
 * millisecond.
 */
import '#engine/headless';

import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { host, memoryStorage } from '#engine/host';
import { stage } from '#engine/Stage';
import { freshStage } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { ResMgr } from '#frame/assets/ResMgr';
import { EAdCodeType } from '#frame/enums/shared';
import { MgLog, SysLog } from '#frame/log/loggers';
import { DeviceMgr } from '#frame/screen/DeviceMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { services } from '#frame/services';
import { readHost } from '#frame/settings/ClientConst';
import { GameSetting } from '#frame/settings/GameSetting';
import { listenToBackKey } from '#frame/start/backKey';
import type { GameTipArgs } from '#frame/ui/GameTipArgs';
import { resetInstances } from '#mvc/instances';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import type { ExtConfig, GameConfig } from '../account/GameConfig';
import { LoginProxy } from '../account/LoginProxy';
import { UrlConfig } from '../account/UrlConfig';
import { ErrorMgr } from '../errors/ErrorMgr';
import type { FakePlatform } from './fake/FakePlatform';
import { fakeHost } from './fake/fakeHost';
import { findHost } from './findHost';
import { MiniGameMgr } from './MiniGameMgr';
import { miniGameHost } from './miniGame/MiniGameHost';
import type { KitAnswer } from './SdkCaller';
import { SdkUtil } from './SdkUtil';

/**
 * The state of a plain browser, put back before and after each test because `host` is shared.
 */
const hosts = { native: false, miniGame: '', ios: false, android: false, mac: false, pc: true };

/** As the first step of the chain does it. */
function start(name: string, query = '') {
  Object.assign(host, hosts, { address: `http://127.0.0.1/${query}`, globals: {} });
  // Comes before `readHost` and `UrlConfig.init`, since the fake changes the host's flags and
  // address that these go by.
  if (name) fakeHost(name);
  readHost();
  UrlConfig.init();
}

const configure = (channelJsonConfigs: ExtConfig) => {
  // Bypasses loading; the casts allow a configuration with nothing but the channel's part.
  GameSetting.allConfig = { gameConfig: { channelJsonConfigs } as GameConfig } as never;
};

beforeEach(() => {
  freshStage();
  resetInstances();
  host.storage = memoryStorage();
  SysLog.level = MgLog.level = 'silent';
  ScreenAdapter.renderH = 1280;
  // After `resetInstances`, so that the proxies belong to the fresh facade.
  for (const type of [LoginProxy, MonthCardProxy]) AppFacade.it.registerProxy(new type(type.NAME));
  // Vitest runs the returned function after each test.
  return () => {
    Object.assign(host, hosts, { address: '', globals: {} });
    readHost();
    GameSetting.allConfig = null;
    SysLog.level = 'trace';
    MgLog.level = 'info';
    Object.assign(DeviceMgr.dev, { topHeight: 0, bottomHeight: 0, ctrlBtnHeight: 0 });
    vi.restoreAllMocks();
  };
});

const platform = () => host.globals.platform as FakePlatform;

// Where two kits could apply, the row shows which wins: a mini game beats native, and native beats
// `web`. The fake adds its own parameters to the query given here.
test.each([
  ['', '?web=other', 'SdkForTest'],
  ['qv', '', 'SdkForQv'],
  ['native', '?web=qv', 'SdkForNative'],
  ['oppo', '?native=true&web=qv', 'SdkForMiniGame'],
])('on "%s" with %s the kit is %s', (name, query, kit) => {
  start(name, query);
  expect((SdkUtil.it as unknown as { sdkCaller: object }).sdkCaller.constructor.name).toBe(kit);
});

test('the back key of the shell asks the player, tells the platform and closes the app', () => {
  const asked = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockImplementation(() => {});
  const report = vi.spyOn(AppFacade.it, 'sendNotification');
  vi.spyOn(services.kit, 'exitGame').mockImplementation(done => SdkUtil.it.exitGame(done));
  start('native');
  // Connects the shell's back key to `host.onBackKey` and `host.exit` to the shell. It needs the
  // shell that `start` has just put into the globals.
  findHost();
  listenToBackKey();
  platform().pressBack();
  // Pressing the key has merely asked so far; the app closes once the player confirms.
  expect(platform().calls.map(([name]) => name)).not.toContain('exit');
  (asked.mock.calls[0][1] as unknown as GameTipArgs).confirmCb();
  expect(report).toHaveBeenCalledWith('SDK_Submit_Player_Data', 5);
  expect(platform().calls.at(-1)).toEqual(['exit']);
});

test('the shell’s methods have other names on one system', () => {
  Object.assign(host, { ios: true });
  start('native');
  // Has to follow `start`, which sets the flag back to false.
  host.ios = true;
  SdkUtil.it.copy('海');
  SdkUtil.it.hideLoadingView();
  expect(platform().calls).toEqual([
    ['createBridge', 'JSBridge'],
    ['copy:', '{"text":"海"}'],
    ['hideLoadingView:', ''],
  ]);
});

test('ads: not too often, none with the card, each place by its own code', () => {
  // Otherwise the ad would wait behind the offer of the card, and `watch` would get no answer.
  MonthCardProxy.re.showBuyDialog = false; // he has declined it
  start('native');
  // The map comes as JSON text, which `getAdCodeId` parses on first use.
  configure({ adUnitId: 'unit', adCodeMap: '{"1":"task"}' });
  const answers: KitAnswer[] = [];
  const watch = (type = EAdCodeType.Task) => SdkUtil.it.adWatch(answer => answers.push(answer), type);
  watch();
  // One millisecond short of the pause of 5000, so the next ad is refused with -2. The refusal
  // doesn't restart the pause: one more millisecond is enough.
  clock.step(4999);
  watch();
  expect(answers).toEqual(['{"code":0}', { code: -2 }]);
  clock.step(1);
  watch(EAdCodeType.Box);
  const codes = platform().calls.flatMap(([name, payload]) =>
    name === 'adWatch' ? JSON.parse(String(payload)).codeId : [],
  );
  // The second place has no code in the map and falls back to the unit's id.
  expect(codes).toEqual(['task', 'unit']);
  // Any truthy effect will do. The card is checked before the pause, so the ad that follows at
  // once still earns its 0.
  vi.spyOn(MonthCardProxy.re, 'isEffectActive').mockReturnValue({} as never);
  watch();
  // The three calls are `createBridge` and two `adWatch`; the skipped ad never reached the kit.
  expect([answers.at(-1), platform().calls.length]).toEqual([{ code: 0 }, 3]);
});

test('without a kit: texts pass, and a chat message says nothing of an account', () => {
  start('');
  const passes = vi.fn();
  SdkUtil.it.sdkCheckMsg(passes, '海怪');
  expect(passes).toHaveBeenCalledWith(true);
  // `JSON.stringify` drops undefined fields, so nothing remains without an account.
  expect(SdkUtil.it.chatExtParam).toBe('{}');
  expect(SdkUtil.it.isShowUserAgree()).toBe(true);
  configure({ needUserAgree: '0' });
  expect(SdkUtil.it.isShowUserAgree()).toBe(false);
});

test('a mini-game host tells of the phone, and the channel corrects it', () => {
  start('wc');
  const { dev } = DeviceMgr;
  expect(UrlConfig.url).toMatchObject({ channelId: 'sea.orange.mini', game_id: '7' });
  // The safe area ends at 590 of 640; the 50 below are capped to 30.
  expect(dev).toMatchObject({ model: 'Reef=7 & Co', os_version: '14', resolution: '360*640', bottomHeight: 30 });
  // 30 / 640 * 1280 = 60 for the top, and the menu's 60 + 10 = 70.
  expect([dev.topHeight, dev.ctrlBtnHeight, host.android]).toEqual([60, 70, true]);

  configure({
    miniGameSizeLimit: '19',
    wxTopHeightAll: '50',
    wxTopHeight: 'Other#9|Reef=7 & Co#40',
    wxBottomHeight: 'Other#9',
  });
  MiniGameMgr.it.fixMiniGameCfg();
  // The top is first 50 for all, then 40 for this model. The bottom's list names another model, so
  // 30 stays, and a limit of 19 is below the smallest.
  expect([dev.topHeight, dev.bottomHeight, miniGameHost()?.cacheLimit]).toEqual([40, 30, undefined]);
  MiniGameMgr.it.setGameSizeLimit('20');
  expect(miniGameHost()?.cacheLimit).toBe(20_971_520);
});

test('a mini-game host’s errors and its want of memory are heard', () => {
  start('tt');
  const told = vi.spyOn(ErrorMgr.it, 'setLog').mockImplementation(() => {});
  const collect = vi.spyOn(ResMgr.it, 'gc').mockImplementation(() => {});
  // Creating the instance is what registers its listeners.
  void MiniGameMgr.it;
  stage.emit('MiniGameError', new Error('one'));
  stage.emit('MiniGameError', null, 'two', '');
  // None of the three is logged: the first is empty, the second a number, the third a rejection.
  for (const noise of ['', '404', 'unhandledRejection: x']) stage.emit('MiniGameError', noise);
  expect(told.mock.calls).toEqual([['one'], ['two']]);
  stage.emit('MemoryWarn');
  clock.step(9000);
  stage.emit('MemoryWarn');
  clock.step(1000);
  stage.emit('MemoryWarn');
  // The first warning collects, the one after 9000 ms is dropped, and the one at 10,000 ms
  // collects again.
  expect(collect).toHaveBeenCalledTimes(2);
});
