import '#engine/headless';
import { beforeEach, expect, test, vi } from 'vitest';
import { TaskProxy } from '#activity/task/TaskProxy';
import { VoyageProxy } from '#activity/voyage/VoyageProxy';
import { View } from '#engine/scene/View';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { getOpenName } from '#frame/names/openNames';
import { GameSetting } from '#frame/settings/GameSetting';
import { addViews, installFeatures } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { BaseMediator } from '#frame/window/BaseMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { guildFeature } from '#guild/guild/feature';
import { GuildProxy } from '#guild/guild/GuildProxy';
import { WorldLvProxy } from '#hero/worldLv/WorldLvProxy';
import { InsProxy } from '#instance/ins/InsProxy';
import { ItemProxy } from '#items/item/ItemProxy';
import { LoginProxy } from '#login/account/LoginProxy';
import { UrlConfig } from '#login/account/UrlConfig';
import { ErrorMgr } from '#login/errors/ErrorMgr';
import type { NotificationName } from '#mvc/bodies';
import { CmdCode } from '#net/CmdCode';
import { RemoteProxy } from '#net/RemoteProxy';
import { FnMgr } from '#player/fn/FnMgr';
import { FnProxy } from '#player/fn/FnProxy';
import { MainCmd } from '#player/main/MainCmd';
import { NoticeProxy } from '#player/notice/NoticeProxy';
import { PlayerProxy } from '#player/player/PlayerProxy';
import { PopUps } from '#player/popup/PopUps';
import { net } from '#protocol';
import { GuildChallengeProxy } from '#pvp/guildChallenge/GuildChallengeProxy';
import { GuildChallengeVO } from '#pvp/guildChallenge/GuildChallengeVO';
import { varazizazuFeature } from '#pvp/varazizazu/feature';
import { VarazizazuProxy } from '#pvp/varazizazu/VarazizazuProxy';
import { VuzOzozuzProxy } from '#pvp/vuzOzozuz/VuzOzozuzProxy';
import { ChatProxy } from '#social/chat/ChatProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { excursion } from '#world/map/render/Ground';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { allTables } from '../../../content/tables/all';
import guildChallengeViews from '../guildChallenge/views';
import { MapSceneScript } from '../map/MapSceneScript';
import playerViews from '../player/views';
import { opened, openViews } from '../testing';
import type { MainView } from './MainView';
import views from './views';

/** A window of which only the opening matters. */
class InsMainView extends BaseMediator {
  static readonly NAME: string = 'InsMainView';
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {
    this._isEventSwitch = true;
  }
}
class Silent extends BaseMediator {
  static readonly NAME = 'Silent';
  init() {
    this.viewComponent = new View();
  }
  onInitUI() {}
}
class MapLoading extends InsMainView {
  static override readonly NAME: string = 'MapLoading';
}

let main: MainView;
const told: string[] = [];
const count = (name: string) => told.filter(each => each === name).length;
const send = (name: NotificationName, body?: unknown) => AppFacade.it.sendNotification(name, body as never);
const driver = {
  flush: vi.spyOn(MapSceneScript.prototype, 'flush').mockImplementation(() => {}),
  within: vi.spyOn(MapSceneScript.prototype, 'sameSceneTransfer').mockImplementation(() => {}),
  rest: vi.spyOn(MapSceneScript.prototype, 'stopRecordScene').mockImplementation(() => {}),
  restore: vi.spyOn(MapSceneScript.prototype, 'restoreScene').mockImplementation(() => {}),
};

beforeEach(async () => {
  await openViews(
    ChatProxy,
    RemoteProxy,
    CommonProxy,
    ExpireTimerProxy,
    LoginProxy,
    PlayerProxy,
    ItemProxy,
    FnProxy,
    NoticeProxy,
    SceneProxy,
    InsProxy,
    TaskProxy,
    VoyageProxy,
  );
  for (const type of [GuildProxy, GuildChallengeProxy, WorldLvProxy, VarazizazuProxy, VuzOzozuzProxy])
    AppFacade.it.registerProxy(new type(type.NAME));
  RefLoader.it.put(allTables());
  installFeatures([guildFeature]);
  for (const each of [playerViews, guildChallengeViews, views]) addViews(each);
  addViews({ windows: [InsMainView, MapLoading, Silent] });
  for (const name of [NotifyName.OpenMainView, getOpenName(EFnId.MainCity)])
    AppFacade.it.registerCommand(name, MainCmd);
  for (const spy of Object.values(driver)) spy.mockClear();
  const facade = AppFacade.it;
  const original = facade.sendNotification.bind(facade);
  vi.spyOn(facade, 'sendNotification').mockImplementation((...notification) => {
    told.push(notification[0]);
    original(...notification);
  });
  send(NotifyName.OpenMainView);
  main = await opened<MainView>('MainView');
  told.length = 0;
});

test('greetings and waiting dialogs follow the first sight of the world, once', async () => {
  for (const _ of [1, 2]) send(NotifyName.MapMainResLoad);
  expect([count('GuideInit'), count('FnTipsOpen'), count('TaskQueueRun')]).toEqual([1, 1, 0]);
  await pass(500);
  expect([count('TaskQueueRun'), count('PvpReconnectChk')]).toEqual([1, 0]);
  await pass(1700);
  expect(count('PvpReconnectChk')).toBe(1);
});

test('who has arrived is called to the challenge that his guild fights already', async () => {
  const challenge = new GuildChallengeVO();
  vi.spyOn(challenge, 'endTime', 'get').mockReturnValue(TimeUtil.serverTime + 1e6);
  challenge.setData({ status: net.CmdGuildBossStatus.GUILD_BOSS_START });
  vi.spyOn(GuildChallengeProxy.re, 'getVO').mockReturnValue(challenge);
  vi.spyOn(GuildProxy.re, 'isHaveGuild').mockReturnValue(true);
  const isOpen = vi.spyOn(FnMgr.it, 'isOpen').mockReturnValue(false);
  const call = () => main.view.findNode('mainGuildBossTips')?.visible ?? false;
  send(CmdCode.GuildChallengeStatusBc);
  expect(call()).toBe(false);
  isOpen.mockReturnValue(true);
  send(NotifyName.MapMainResLoad);
  await pass(2200);
  expect(call()).toBe(true);
});

test('several windows that close: the queue runs once, when the main screen is on top', async () => {
  for (const type of [MapLoading, InsMainView]) ViewMgr.it.push(type);
  await pass(100);
  expect(main.view.visible).toBe(false);
  ViewMgr.it.popByName('InsMainView');
  await pass(700);
  expect(count('TaskQueueRun')).toBe(0);
  ViewMgr.it.popByName('MapLoading');
  await pass(700);
  expect(count('TaskQueueRun')).toBe(0);
  await pass(500);
  expect(count('TaskQueueRun')).toBe(1);
  ViewMgr.it.push(InsMainView);
  await pass(100);
  send(getOpenName(EFnId.MainCity));
  expect([ViewMgr.it.names, main.view.visible, count('TaskQueueRun')]).toEqual([['MainView'], true, 2]);
});

test('what could not come up beside a window comes after it, also when the window ends without a word', async () => {
  ViewMgr.it.push(Silent);
  await pass(100);
  ViewMgr.it.popByName('Silent');
  await pass(1100);
  expect([count('FnTipsOpen'), count('TaskQueueRun')]).toEqual([1, 1]);
});

test('what opens by itself still comes when a tap has led to a place on the map, and no window was open', async () => {
  send(NotifyName.MapMainResLoad);
  await pass(500);
  ViewMgr.it.popAllWithoutMainUI();
  const open = vi.fn();
  PopUps.it.add({ rank: 'function', open });
  await pass(1300);
  expect(open).toHaveBeenCalledOnce();
});

test('a journey within the islands hides the way home for a while; to others, a new map takes the old one’s place', async () => {
  const { view } = main;
  const home = () => view.btnBackCity.visible;
  MapFacade.it.updateActorPoint(0, 0, 0);
  vi.spyOn(SceneTransferArg.prototype, 'sameSceneGroup', 'get').mockReturnValueOnce(true).mockReturnValue(false);
  const target = SceneTransferArg.argSceneId(3);
  send(NotifyName.MapTransfer, target);
  expect([home(), driver.within.mock.calls.length, MapFacade.it.actorPoint.x]).toEqual([false, 1, target.toPoint.x]);
  await pass(7100);
  expect(home()).toBe(true);
  const { uiMap } = view;
  send(NotifyName.MapTransfer, target);
  await pass(50);
  expect([uiMap.destroyed, view.getChildIndex(view.uiMap), driver.flush.mock.calls.length]).toEqual([true, 0, 2]);
  expect(ViewMgr.it.names).toContain('MapLoading');
});

test('islands of which one could not be had are built anew by the next journey among them', () => {
  vi.spyOn(SceneTransferArg.prototype, 'sameSceneGroup', 'get').mockReturnValue(true);
  MapFacade.it.hasHoles = true;
  send(NotifyName.MapTransfer, SceneTransferArg.argSceneId(3));
  expect([driver.within.mock.calls.length, driver.flush.mock.calls.length]).toEqual([0, 2]);
});

test('a map that cannot be had is asked for twice more, then the squad goes home', () => {
  const log = vi.spyOn(ErrorMgr.it, 'setLog').mockImplementation(() => {});
  const target = SceneTransferArg.argSceneId(3);
  send(NotifyName.MapTransfer, target);
  told.length = 0;
  for (let error = 0; error < 3; error++) send(NotifyName.MapLoadError);
  expect([count('MapTransfer'), count('MapActorRebirthBackCity')]).toEqual([3, 1]); // the last one leads home
  expect(log.mock.calls).toEqual([[`MapTransfer fail: ${target}`]]);
  expect(count('GameLogout')).toBe(0);
});

test('whoever cannot be brought home is led to the login screen after the third try', () => {
  vi.spyOn(ErrorMgr.it, 'setLog').mockImplementation(() => {});
  send(NotifyName.MapTransfer, SceneTransferArg.argBackCity());
  for (const times of [0, 0, 1]) {
    send(NotifyName.MapLoadError);
    expect(count('GameLogout')).toBe(times);
  }
});

test('the world rests during an instance, and nothing moves it', async () => {
  const script = main.view.uiMap.getScript(MapSceneScript)!;
  installFeatures([varazizazuFeature]);
  VarazizazuProxy.re.vo.startTime = 1;
  const cancel = vi.spyOn(VarazizazuProxy.re, 'sendMatchCancel').mockResolvedValue();
  send(NotifyName.MapInsOpen, { ref: {} });
  await pass(50);
  expect([cancel.mock.calls.length, driver.rest.mock.calls.length, ViewMgr.it.names.at(-1)]).toEqual([
    1,
    1,
    'InsMainView',
  ]);
  send(NotifyName.MapTransfer, SceneTransferArg.argSceneId(3));
  expect(driver.flush).toHaveBeenCalledOnce();
  const stopped = vi.spyOn(script, 'sptActive', 'set');
  send(NotifyName.MapInsClose);
  expect([stopped.mock.calls, driver.restore.mock.calls.length]).toEqual([[[true]], 1]);
});

test('the way home is open while the camera shows a place, but not on a journey', () => {
  const { btnBackCity } = main.view;
  btnBackCity.visible = true;
  const calls = [true, false].map(isOn => {
    told.length = 0;
    MapFacade.it.mapMoving = true;
    excursion.isOn = isOn;
    tap(btnBackCity);
    return count('MapActorRebirthBackCity');
  });
  expect(calls).toEqual([1, 0]);
});

test('a boss fight during a journey keeps the way home closed', async () => {
  vi.spyOn(SceneTransferArg.prototype, 'sameSceneGroup', 'get').mockReturnValue(true);
  send(NotifyName.MapTransfer, SceneTransferArg.argSceneId(3));
  send(CmdCode.SceneNpcEnterIns, { refId: 0, sprites: [] });
  await pass(7100);
  expect(main.view.btnBackCity.visible).toBe(false);
  send(NotifyName.MapNpcBossSettle);
  expect(main.view.btnBackCity.visible).toBe(true);
});

test('who steers hits no button; testers have one more, if the channel lets them', async () => {
  const { btnBackCity, btnGm } = main.view;
  send(NotifyName.StartJoystickAngle);
  expect([btnBackCity.mouseEnabled, main.view.getNodeByName('boxRTLower')!.mouseEnabled]).toEqual([false, false]);
  main.view.visible = false; // a window has come over it meanwhile
  send(NotifyName.StopJoystickAngle);
  main.view.visible = true;
  expect(btnBackCity.visible).toBe(false); // newcomers have no home yet
  btnBackCity.visible = true;
  tap(btnBackCity);
  expect([btnBackCity.mouseEnabled, count('MapActorRebirthBackCity')]).toEqual([true, 1]);
  expect(btnGm.visible).toBe(true);
  UrlConfig.url.verType = '2';
  ViewMgr.it.popAll();
  send(NotifyName.OpenMainView);
  expect((await opened<MainView>('MainView')).view.btnGm.visible).toBe(false);
  UrlConfig.url.verType = '';
  GameSetting.isGameStop = false;
});
