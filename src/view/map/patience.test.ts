import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { Sprite } from '#combat/actor/Sprite';
import { ENpcType, ESpriteType } from '#combat/enums';
import { joinCast } from '#combat/joinCast';
import { RpgUtil } from '#combat/RpgUtil';
import { SceneFactory } from '#combat/SceneFactory';
import { files } from '#engine/load/files';
import { logger } from '#engine/log';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { GameSetting } from '#frame/settings/GameSetting';
import { SettingProxy } from '#frame/sound/SettingProxy';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { TimeUtil } from '#frame/util/TimeUtil';
import { CommonProxy } from '#frame/values/CommonProxy';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { InsArg } from '#instance/ins/InsArg';
import { InsProxy } from '#instance/ins/InsProxy';
import type { mui } from '#mui';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import type { net } from '#protocol';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { ETileProperty } from '#world/map/mapEnums';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { MapGroupData } from '#world/path/MapGroupData';
import type { SceneCell } from '#world/path/SceneCell';
import { sceneFeature } from '#world/scene/feature';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneRefMgr } from '#world/scene/SceneRefMgr';
import { drawWorld } from '#world/testing';
import { BaseInsCtrl } from '../instance/BaseInsCtrl';
import instanceViews from '../instance/views';
import { openViews } from '../testing';
import { BossFight } from './BossFight';
import { GuideCamera } from './GuideCamera';
import { JoystickScript } from './JoystickScript';
import { MapSceneScript } from './MapSceneScript';
import { SceneNpcFactory } from './npc/SceneNpcFactory';
import { voyage } from './npc/voyage';
import { enterScene, leaveScene } from './testing';
import views from './views';

// Whatever these flows wait for may never come. The game must go on all the same.

const [sea, wall] = [0, 2];
const [fire, house, ferry, crab] = [502, 8, 209, 7];
const person = (refId: number, type: number, more = {}) => ({
  ...{ refId, sceneId: 2, type, ani: 1, size: '100_100', posX: 300, posY: 300, cost: '', action: '', name: 'x' },
  ...{ finishCondition: '', data: '', cmpHide: 0, miwuUnlockCon: 0, mainTaskId: 0, bossId: 0, activeTips: '' },
  ...{ shipStart: '', shipEnd: '', showName: '' },
  ...more,
});

let view: mui.ui.map.MapSceneViewUI;
let scene: Scene;
const told = vi.fn();

beforeEach(async () => {
  await openViews(CommonProxy, SceneProxy, BoxProxy, SettingProxy, InsProxy);
  for (const each of [views, instanceViews]) addViews(each);
  joinCast();
  told.mockReset();
  const people = [
    person(fire, ENpcType.Bonfire, { cost: '1_1_1' }),
    person(house, ENpcType.FuncOpen, { cost: '1_1_1' }),
    person(ferry, ENpcType.DirectTrans, { data: '3', shipStart: '16#16', shipEnd: '400#16' }),
  ];
  const places = [
    { sceneId: 2, group: 2, map: ['....'] },
    { sceneId: 3, group: 2, map: ['....'] },
  ];
  drawWorld(places, {
    NpcRef: people,
    RefreshMonsterRef: [{ refId: 1, sceneId: 2, monsterId: crab, count: 1, radius: 1, posX: 320, posY: 320 }],
    SceneRegionRef: [{ sceneId: 2, refId: 1, npcId: fire }],
    MonsterRef: [{ refId: crab, name: '蟹王', type: 3, rebirth: 600, attrs: '', skill: '', model: 1, speed: 0 }],
    InsRef: [{ refId: 20, name: '挑战首领', time: 10, type: 20 }],
    InsLvRef: [{ refId: 1, insId: 20, lv: 1, sceneId: 3 }],
    SpineStyleRef: [{ refId: 1, name: 1, battleScale: 1, size: '1' }],
    AssetsRef: [{ refId: 1, group: 0, name: 'body', type: 0 }],
    AssetsTypeRef: [{ refId: 0, type: 'sk' }],
    AssetsGroupRef: [],
    ItemRef: [{ refId: 1, name: '木材' }],
    AttrRef: [],
  } as never);
  RefLoader.it.put({ GlobalRef: [{ NpcMonsterDist: 250 }] } as never);
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, body: { npcId: number }) =>
    code === '50102'
      ? { npcId: [body.npcId] }
      : code === CmdCode.InsEnter
        ? { data: { refId: 20, lv: 1, sprites: [], players: [] } }
        : {}) as never);
  for (const name of [NotifyName.MapTransfer, NotifyName.MapRegionUnlock] as const)
    AppFacade.dsp.on(name, told, () => told(name));
  const send = AppFacade.it.sendNotification.bind(AppFacade.it);
  vi.spyOn(AppFacade.it, 'sendNotification').mockImplementation((name, ...rest) => {
    if (name === NotifyName.MapTransfer || name === NotifyName.MapInsClose) told(name);
    send(name, ...(rest as []));
  });
  ({ view, scene } = enterScene(2, 300, 300));
  onTestFinished(() => {
    leaveScene(view);
    MapGroupData.it.clear();
    vi.restoreAllMocks();
  });
});

/** Effects whose file nobody can load. */
function lose(...paths: string[]) {
  const { source } = files;
  files.source = (address, ...rest) =>
    paths.some(path => address.includes(path)) ? Promise.reject(new Error('lost')) : source(address, ...rest);
}

const water = (isBlocked: boolean) => {
  const cell = (column: number): SceneCell => ({ s: 2, r: 0, b: isBlocked && column === 6 ? wall : sea }) as SceneCell;
  MapGroupData.it.initData(
    2,
    Array.from({ length: 20 }, (_, column) => [cell(column)]),
  );
};

test.each([
  ['no way leads there', true, false],
  ['something stops the ship', false, true],
  ['it sails', false, false],
])('a voyage arrives when %s', async (_, isBlocked, isStopped) => {
  water(isBlocked);
  const lock = vi.spyOn(ViewMgr.it, 'enableLock');
  voyage.createShip(ferry);
  expect([told.mock.calls.length, GameSetting.isGameStop]).toEqual([isBlocked ? 1 : 0, !isBlocked]);
  await pass(100);
  if (isStopped) AutoPathMgr.it.stop();
  await pass(isStopped ? 600 : 3000);
  expect(told.mock.calls).toEqual([[NotifyName.MapTransfer]]);
  expect([lock.mock.lastCall ?? [false], GameSetting.isGameStop, MapFacade.it.ship]).toEqual([[false], false, null]);
  await pass(400);
  expect(ViewMgr.it.has('SceneSailing')).toBe(false);
});

async function winOver(refId: number) {
  const npc = SceneNpcFactory.createNpc(SceneRefMgr.it.getNpcRef(refId)!)!;
  view.objUI.addChild(npc);
  await pass(300);
  npc.onClickTask();
  await pass(100);
  return npc;
}

test('a house opens its door although the light of its opening is lost', async () => {
  lose('gongnengjiesuo');
  const npc = await winOver(house);
  npc.tickVisible();
  expect(npc.btnDetail.parent!.visible).toBe(false);
  await pass(1500);
  npc.tickVisible();
  await pass(300);
  expect([npc.btnDetail.parent!.visible, npc.taskUI]).toEqual([true, null]);
});

test.each([['miwu'], ['body']])('the land behind a camp fire clears without %s', async path => {
  lose(path);
  await winOver(fire);
  await pass(3000);
  expect(told.mock.calls).toEqual([[NotifyName.MapRegionUnlock]]);
});

test('the camera comes back to the squad, also when the squad must leave before it has arrived', async () => {
  const camera = new GuideCamera(() => view.panel);
  for (const isSudden of [false, true]) {
    camera.start(2, '2#1000#900', 0);
    await pass(isSudden ? 500 : 1600);
    expect([scene.context.pause, MapFacade.it.mapMoving]).toEqual([true, true]);
    if (isSudden) camera.finish();
    else camera.close();
    await pass(isSudden ? 0 : 1400);
    expect([scene.context.pause, MapFacade.it.mapMoving, GameSetting.isGameStop]).toEqual([false, false, false]);
    await pass(4000);
  }
});

test('the camera stays at what it shows until the player has seen it; whoever asks again too soon is told so', async () => {
  Object.assign(view.addScript(MapSceneScript), { sceneId: 2 });
  const tips = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const ask = () => AppFacade.it.eventAll(NotifyName.MapGuideStart, ['2#1000#900', 0]);
  const refused = () => {
    const texts = tips.mock.calls.map(([text]) => text);
    tips.mockClear();
    return texts;
  };
  ask();
  await pass(3000);
  ask();
  expect([MapFacade.it.mapMoving, refused()]).toEqual([true, ['操作过于频繁，请稍后再试']]);
  await pass(60_000);
  expect([MapFacade.it.mapMoving, scene.context.pause]).toEqual([true, true]);
  AppFacade.it.eventAll(NotifyName.MapGuideClose);
  await pass(1400);
  expect([MapFacade.it.mapMoving, scene.context.pause]).toEqual([false, false]);
  ask();
  expect([MapFacade.it.mapMoving, refused().length]).toEqual([false, 1]);
  await pass(4000);
  ask();
  await pass(1600);
  expect([MapFacade.it.mapMoving, refused()]).toEqual([true, []]);
});

test('whoever asks for a task on other islands is told where to go, and stays where he is', async () => {
  Object.assign(view.addScript(MapSceneScript), { sceneId: 2 });
  const tips = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  vi.spyOn(SceneRefMgr.it, 'isSameGroup').mockReturnValue(false);
  AppFacade.it.eventAll(NotifyName.MapGuideStart, ['3#1000#900', 0]);
  await pass(500);
  expect(tips.mock.calls[0][0]).toMatch(/^请先前往: /);
  expect([MapFacade.it.mapMoving, AutoPathMgr.it.isAutoPath]).toEqual([false, false]);
});

test("a press ends the look at a task and is already the stick's; a tap leads to what is shown", async () => {
  MapGroupData.it.initData(2, [], 60, 60);
  Object.assign(view.addScript(MapSceneScript), { sceneId: 2 });
  view.joystick.addScript(JoystickScript).flush(view.panel);
  const { actorPoint, aside } = MapFacade.it;
  const look = async (ms = 1600, y = 640) => {
    AppFacade.it.eventAll(NotifyName.MapGuideStart, ['2#1000#900', 0]);
    await pass(ms);
    expect(MapFacade.it.mapMoving).toBe(true);
    stage.input.down(360, y);
    expect([MapFacade.it.mapMoving, GameSetting.isGameStop]).toEqual([false, false]);
  };
  await look();
  stage.input.move(460, 640);
  await pass(50);
  expect(actorPoint.x).toBeGreaterThan(305);
  expect(aside.x).toBeGreaterThan(100); // the camera is still on its way
  await pass(700);
  expect([aside.x, aside.y]).toEqual([0, 0]);
  stage.input.up(460, 640);
  await pass(4000);
  await look();
  stage.input.up(360, 640);
  await pass(4000);
  const isThere = () => Math.hypot(actorPoint.x - 1000, actorPoint.y - 900) < 3;
  expect(isThere()).toBe(true);
  Object.assign(actorPoint, { x: 300, y: 300 });
  await look(400); // he taps before the camera has arrived
  stage.input.up(360, 640);
  await pass(5000);
  expect(isThere()).toBe(true);
  Object.assign(actorPoint, { x: 300, y: 300 });
  await look(1600, 460); // he taps the mark
  stage.input.up(360, 460);
  await pass(5000);
  expect(isThere()).toBe(true);
});

test('the stick leads along the shore and never into the water, and out of it whichever way it points', async () => {
  const isWater = (column: number, row: number) => (column + row) % 7 === 0 || column < 2 || row < 2;
  const ground = Array.from({ length: 40 }, (_, column) =>
    Array.from({ length: 40 }, (__, row) => ({ s: 2, r: 0, b: isWater(column, row) ? wall : sea }) as SceneCell),
  );
  MapGroupData.it.initData(2, ground, 40, 40);
  view.joystick.addScript(JoystickScript).flush(view.panel);
  const { actorPoint } = MapFacade.it;
  const isDry = () => MapGroupData.it.isMovableXy(actorPoint.x, actorPoint.y, false);
  for (let way = 0; way < 16; way++) {
    const [x, y] = [Math.cos((way * Math.PI) / 8), Math.sin((way * Math.PI) / 8)];
    MapFacade.it.updateActorPoint(20 * 32 + 16, 20 * 32 + 16);
    stage.input.down(360, 640);
    stage.input.move(360 + 90 * x, 640 + 90 * y);
    for (let step = 0; step < 40; step++) {
      await pass(20);
      expect(isDry()).toBe(true);
    }
    MapFacade.it.updateActorPoint(21 * 32 + 10, 21 * 32 + 20);
    await pass(300);
    expect(isDry()).toBe(true);
    stage.input.up(360, 640);
  }
});

const boss = (uid: number): net.SpriteVO => ({
  ...{
    uid,
    id: crab,
    type: ESpriteType.Monster,
    campId: 0,
    playerId: 0,
    attrs: [{ key: 1, value: 500 }],
    skillList: [],
  },
  labile: { uid, pos: { x: 320, y: 320, dir: 0 }, hp: { max: 500, cur: 500, shield: 0 } },
});

test('a fight whose verdict never comes is lost, and the island is as before', async () => {
  const npc = SceneNpcFactory.createNpc(SceneRefMgr.it.getNpcRef(house)!)!;
  view.objUI.addChild(npc);
  scene.npcList.push(npc);
  const fight = new BossFight(() => view as Node);
  fight.start({ refId: 20, sprites: [boss(77)] });
  expect([npc.visible, scene.monsters.size, MapFacade.it.fence?.radius, scene.context.isFb]).toEqual([
    false,
    1,
    20,
    true,
  ]);
  const cells = vi.spyOn(MapFacade.it as unknown as { cellAt(): object }, 'cellAt');
  cells.mockReturnValue({ a: ETileProperty.green });
  expect(MapFacade.it.isSafeArea(320, 320), 'nobody is safe in the ring').toBe(false);
  cells.mockRestore();
  await pass(14_000);
  expect(fight.isOn).toBe(true);
  await pass(1500);
  expect([fight.isOn, npc.visible, scene.monsters.size, MapFacade.it.fence, scene.context.isFb]).toEqual([
    ...[false, true, 0, null, false],
  ]);
  expect(ViewMgr.it.has('BattleResultFail')).toBe(true);
});

test.each([
  ['hangs', () => new Promise<never>(() => {})],
  ['cannot be reached', () => Promise.reject(new TypeError('Failed to fetch'))],
])(
  'a fight whose map %s: the ship stays in sight, the player is told, and is back soon; the next try asks anew',
  async (_, fetch) => {
    const asked: string[] = [];
    const { source } = files;
    files.source = (address, ...rest) => {
      if (!address.endsWith('map3.json')) return source(address, ...rest);
      asked.push(address);
      return fetch();
    };
    vi.spyOn(logger, 'warn').mockReturnValue();
    vi.spyOn(BaseInsCtrl.prototype, 'generalIDs', 'get').mockReturnValue([]);
    const tips = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
    const fight = async () => {
      openWindow('InsMainView', InsArg.argInsIdLv(20, 1)!);
      let seconds = 0;
      for (await pass(100); ViewMgr.it.has('InsMainView'); seconds++) {
        expect([seconds < 12, ViewMgr.it.has('MapLoading')]).toEqual([true, true]);
        await pass(1000);
      }
    };
    await fight();
    expect([...new Set(tips.mock.calls.map(([text]) => text))]).toEqual(['网络请求失败，请检查网络']);
    expect(told.mock.lastCall).toEqual([NotifyName.MapInsClose]);
    const before = asked.length;
    await fight();
    expect(asked.length).toBeGreaterThan(before);
  },
);

/** The island with its king, as the tables have it. */
function loadIsland(): Scene {
  const ground = { mapRoot: { x: 0, y: 0 }, mapData: {}, createObjSprites: () => [] };
  vi.spyOn(MapFacade.it, 'getMapView').mockReturnValue(ground as never);
  vi.spyOn(RpgUtil, 'generateRandomPoint').mockReturnValue({ x: 320, y: 320 });
  return SceneFactory.createScene(2)!;
}

test('who lives in the fog rests until it clears', async () => {
  sceneFeature.install!();
  const foggy = { s: 2, r: 1, b: sea } as SceneCell;
  MapGroupData.it.initData(
    2,
    Array.from({ length: 20 }, () => Array.from({ length: 20 }, () => foggy)),
  );
  const island = loadIsland();
  SceneMgr.it.sceneMap.set(2, island);
  const [king] = island.monsters.values;
  expect(king.isHideAndStop()).toBe(true);
  vi.mocked(MapFacade.it.getMapView).mockRestore();
  await winOver(fire);
  await pass(3000);
  expect(king.isHideAndStop()).toBe(false);
});

test('a boss of the islands stays dead for its time, also while the player is away', () => {
  const save = vi.spyOn(CommonProxy.re, 'sendPlayerAppendInfoSave').mockResolvedValue();
  const load = () => {
    const { monsters, rebirths } = loadIsland();
    return { king: rebirths.values[0], isThere: monsters.size > 0 };
  };
  const { king, isThere } = load();
  expect(isThere).toBe(true);
  (king as Sprite).onDead(null);
  SceneProxy.re.clear(); // he comes back, and the server tells what it has kept for him
  vi.spyOn(CommonProxy.re, 'getJson').mockReturnValue(JSON.parse(save.mock.calls[0][1]));
  const again = load();
  const now = TimeUtil.serverTime;
  expect([again.isThere, again.king.timeToRebirth(now), again.king.timeToRebirth(now + 600_000)]).toEqual([
    ...[false, false, true],
  ]);
});
