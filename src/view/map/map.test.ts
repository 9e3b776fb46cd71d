import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { serveFiles } from '#engine/load/testFiles';
import { stage } from '#engine/Stage';
import { pass, tap } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { Lang } from '#frame/texts/Lang';
import { UIUtil } from '#frame/ui/UIUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { ETileProperty } from '#world/map/mapEnums';
import { surroundings } from '#world/map/surroundings';
import { AutoPathMgr } from '#world/path/AutoPathMgr';
import { MapGroupData } from '#world/path/MapGroupData';
import type { Scene } from '#world/scene/Scene';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { drawWorld } from '#world/testing';
import { openViews } from '../testing';
import { BigMapScript } from './BigMapScript';
import { JoystickScript } from './JoystickScript';
import { MapSceneScript } from './MapSceneScript';
import { SmallMapScript } from './SmallMapScript';
import views from './views';
import { walkTo } from './walkTo';
import { waysOut } from './waysOut';

const heard: [name: string, body: unknown][] = [];

beforeEach(async () => {
  await openViews(SceneProxy, BoxProxy);
  addViews(views);
  heard.length = 0;
  for (const name of ['StartJoystickAngle', 'UpdateJoystickAngle', 'StopJoystickAngle'] as const)
    AppFacade.dsp.on(name, heard, body => heard.push([name, body]));
});

async function takeStick() {
  const view = new mui.ui.map.MapSceneViewUI();
  view.size(720, 1280);
  stage.addChild(view);
  view.joystick.position.set(360, 990);
  const script = view.joystick.addScript(JoystickScript);
  script.flush(view.panel);
  stage.input.down(300, 600);
  await pass();
  return { script, stick: view.joystick as mui.ui.common.JoystickUI, view };
}

test('the stick comes under the finger, points where it goes, and returns', async () => {
  const { script, stick } = await takeStick();
  expect([stick.x, stick.y, heard]).toEqual([300, 600, [['StartJoystickAngle', undefined]]]);
  stage.input.move(310, 600);
  for (const [x, y, angle] of [
    [1, 0, 0],
    [Math.cos(Math.PI / 6), Math.sin(Math.PI / 6), 30],
    [0, -1, 270],
  ]) {
    stage.input.move(300 + 200 * x, 600 + 200 * y);
    expect([script.angle, Math.round(stick.dir.angle)]).toEqual([angle, angle + 90]);
    const [left, top] = [stick.axis.x + 40 - 90, stick.axis.y + 40 - 90];
    expect(Math.abs(Math.hypot(left, top) - 50)).toBeLessThan(1.5); // on the rim
  }
  expect(heard.at(-1)![1]).toBeCloseTo(-Math.PI / 2);
  stage.input.up(300, 400);
  expect([stick.x, stick.y, stick.dir.visible, heard.at(-1)![0]]).toEqual([360, 990, false, 'StopJoystickAngle']);
});

test('no stick while the camera travels, nor on somebody who wants to be spoken to', async () => {
  const { view } = await takeStick();
  stage.input.up(300, 600);
  heard.length = 0;
  MapFacade.it.mapMoving = true;
  stage.input.down(300, 600);
  stage.input.up(300, 600);
  MapFacade.it.mapMoving = false;
  vi.spyOn(SceneMgr.it, 'curSceneObj', 'get').mockReturnValue({ isClickNpc: () => true } as never);
  stage.input.down(300, 600);
  stage.input.up(300, 600);
  expect(heard).toEqual([]);
  view.destroy();
});

test('a stick that is held rests while the squad travels, and goes on afterwards', async () => {
  const { view } = await takeStick();
  MapGroupData.it.initData(1, [], 50, 50);
  const { actorPoint } = MapFacade.it;
  const walk = async (isTravelling: boolean) => {
    MapFacade.it.mapMoving = isTravelling;
    actorPoint.setXYD(320, 320);
    await pass(100);
    return actorPoint.x > 320;
  };
  stage.input.move(500, 600);
  expect([await walk(false), await walk(true), await walk(false)]).toEqual([true, false, true]);
  stage.input.up(500, 600);
  view.destroy();
  MapGroupData.it.clear();
});

test('pushed straight at what stands in the way the squad stops; aslant it slides along', async () => {
  const { view } = await takeStick();
  const { actorPoint } = MapFacade.it;
  const walk = async (toY: number) => {
    const column = (x: number) =>
      Array.from({ length: 20 }, (_, y) => (x === 8 && y > 7 && y < 11 ? { b: ETileProperty.red } : {}));
    MapGroupData.it.initData(1, Array.from({ length: 20 }, (_, x) => column(x)) as never);
    actorPoint.setXYD(6 * 32 + 16, 9 * 32 + 16);
    stage.input.move(500, toY);
    await pass(1500);
    MapGroupData.it.clear();
    return actorPoint.x > 9 * 32;
  };
  expect([await walk(600), await walk(700)]).toEqual([false, true]);
  stage.input.up(500, 600);
  view.destroy();
});

test('an error while the map is built is told to the main screen, and nothing half built stays', async () => {
  serveFiles(drawWorld([{ sceneId: 1, group: 1, map: ['....'] }]));
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(SceneMgr.it, 'addonBattleHeroes').mockImplementation(() => {
    throw new Error('a hero without a body');
  });
  AppFacade.dsp.on('MapLoadError', heard, () => heard.push(['MapLoadError', SceneMgr.it.curScene]));
  const view = stage.addChild(new mui.ui.map.MapSceneViewUI());
  view.addScript(MapSceneScript).flush(SceneTransferArg.argSceneId(1));
  await pass(1500);
  expect(heard).toEqual([['MapLoadError', 0]]);
  view.destroy();
  vi.restoreAllMocks();
});

test.each([
  [true, true],
  [false, false],
])('a tap behind a region leads there if it is open: %s', (isOpen, walks) => {
  vi.spyOn(surroundings, 'isRegionUnlock').mockReturnValue(isOpen);
  const column = (r: number) => [{ s: 1, r }];
  MapGroupData.it.initData(1, [0, 0, 7, 7, 0, 0].map(column));
  MapFacade.it.updateActorPoint(16, 16);
  walkTo({ x: 5 * 32 + 16, y: 16 });
  expect(AutoPathMgr.it.isAutoPath).toBe(walks);
  AutoPathMgr.it.stop();
  MapGroupData.it.clear();
  vi.restoreAllMocks();
});

/** The scene where the squad is, and somebody at the same place of the islands that lie below it. */
function gather(monsters: object[], npcList: object[]) {
  const sceneOf = (group: number, values: object[], people: object[]) =>
    ({ ref: { group }, boxList: [], monsters: { values }, npcList: people }) as unknown as Scene;
  const here = sceneOf(1, monsters, npcList);
  SceneMgr.it.sceneMap.set(2, sceneOf(2, [], [{ x: 560, y: 10, width: 2000, height: 2000, visible: true }]));
  SceneMgr.it.sceneMap.set(1, here);
  vi.spyOn(SceneMgr.it, 'curSceneObj', 'get').mockReturnValue(here);
}

test('a tap on a boss leads before him, one on somebody else to his side', () => {
  const boss = { isBoss: true, x: 592, y: 16, isDead: () => false, scene: { ref: { refId: 1 } } };
  const person = { x: 300, y: 10, width: 80, height: 150, visible: true };
  gather([boss], [person]);
  const walk = vi.spyOn(AutoPathMgr.it, 'findPathMoveTo').mockReturnValue(true);
  MapGroupData.it.initData(
    1,
    Array.from({ length: 20 }, (_, column) => [{ s: column < 14 ? 2 : 1, r: 0 }]),
  );
  MapFacade.it.updateActorPoint(16, 16);
  walkTo({ x: 560, y: 10 });
  boss.scene.ref.refId = 2;
  walkTo({ x: 560, y: 10 });
  boss.isBoss = false;
  walkTo({ x: 560, y: 10 });
  person.y = -20;
  walkTo({ x: 310, y: -60 });
  walkTo({ x: 310, y: 10 }); // a task has led to him
  expect(walk.mock.calls.map(([, place]) => place)).toEqual([
    { x: 492, y: 16 }, // within his scene
    { x: 392, y: 16 },
    { x: 560, y: 10 },
    { x: 208, y: 20 },
    { x: 208, y: 20 },
  ]);
  SceneMgr.it.sceneMap.clear();
  MapGroupData.it.clear();
  vi.restoreAllMocks();
});

test('a tap on somebody on a pier leads before him, one on land behind the sea to the shore', () => {
  const [water, land] = [
    { s: 1, r: 0, b: ETileProperty.red },
    { s: 1, r: 0 },
  ];
  const isPier = (column: number, row: number) => column === 10 && row < 10;
  const isIsle = (column: number) => column > 25;
  const cells = Array.from({ length: 30 }, (_, column) =>
    Array.from({ length: 20 }, (__, row) =>
      isPier(column, row) || isIsle(column) || (row > 9 && column < 20) ? land : water,
    ),
  );
  MapGroupData.it.initData(1, cells, 30, 20);
  const ferryman = { x: 336, y: 250, width: 80, height: 150, visible: true };
  gather([], [ferryman]);
  const walk = vi.spyOn(AutoPathMgr.it, 'findPathMoveTo').mockReturnValue(true);
  MapFacade.it.updateActorPoint(176, 400);
  walkTo({ x: 340, y: 200 });
  walkTo({ x: 900, y: 400 });
  expect(walk.mock.calls[0][1]).toEqual({ x: 336, y: 360 });
  const { x, y } = walk.mock.calls[1][1];
  expect([x > 560 && x < 640, y]).toEqual([true, 400]);
  SceneMgr.it.sceneMap.clear();
  MapGroupData.it.clear();
  vi.restoreAllMocks();
});

test('on a long phone the ship on its way keeps its form, and fills the screen', async () => {
  stage.size(720, 1558);
  openWindow('MapLoading', 1);
  await pass(50);
  const { boxSea, imgBg } = ViewMgr.it.getMediator('MapLoading')!.viewComponent as mui.ui.map.MapLoadingUI;
  expect([imgBg.width, imgBg.height, boxSea.scaleX]).toEqual([720, 1280, boxSea.scaleY]);
  expect(boxSea.scaleY * 1280).toBeGreaterThan(1558);
});

test('the cover goes after four seconds, or at the second double tap', async () => {
  const open = async () => {
    openWindow('MapLoading', 1);
    await pass(50);
  };
  const isOpen = () => ViewMgr.it.has('MapLoading');
  await open();
  await pass(3800);
  expect(isOpen()).toBe(true);
  await pass(800);
  expect(isOpen()).toBe(false);
  await open();
  for (const left of [true, false]) {
    for (let tap = 0; tap < 2; tap++) {
      stage.input.down(360, 300);
      stage.input.up(360, 300);
    }
    await pass(500);
    expect(isOpen()).toBe(left);
  }
});

const npc = (refId: number, type: number, more = {}) => ({ refId, sceneId: 2, type, posX: 1000, posY: 2000, ...more });

test('ways out say where they lead, and a boat leads to other islands', () => {
  const places = [1, 2, 3, 4].map(sceneId => ({ sceneId, group: sceneId === 1 ? 1 : 2, map: ['....'] }));
  const circle = (sceneId: number, cost = '') => npc(sceneId * 100, 1, { sceneId, cost });
  drawWorld(places, {
    NpcRef: [npc(101, 6, { sceneId: 1, data: '2' }), circle(2), circle(3, '1_1_1'), circle(4, '1_1_1'), npc(201, 4)],
    SceneTransferRef: [2, 3, 4].map(sceneId => ({
      refId: sceneId,
      groupId: 2,
      sceneId,
      npcId: sceneId > 2 ? sceneId * 100 : 0,
    })),
  } as never);
  const told = vi.spyOn(UIUtil, 'showTips').mockImplementation(() => {});
  const open = vi.spyOn(SceneProxy.re, 'isNpcUnlock').mockImplementation(id => id === 400);
  for (const id of [101, 200, 300, 400, 201]) waysOut.tell(id);
  open.mockReturnValue(false);
  waysOut.tell(200);
  expect(told.mock.calls.flat()).toEqual([
    '前往scene2',
    '前往scene4',
    Lang.z2,
    '前往scene2',
    '别的岛上，传送点还没修好',
  ]);
  expect([waysOut.placeFor(1, 4), waysOut.placeFor(2, 1)]).toEqual([{ x: 908, y: 2040 }, null]);
  vi.restoreAllMocks();
});

test('ways out and bosses lie where the map has them', async () => {
  drawWorld([{ sceneId: 2, group: 2, map: ['....'] }], {
    NpcRef: [npc(1, 1, { showName: '码头' }), npc(2, 4)],
    RefreshMonsterRef: [{ refId: 1, sceneId: 2, monsterId: 7, posX: 500, posY: 100, type: 2 }],
    MonsterRef: [{ refId: 7, name: '章鱼王' }],
  });
  RefLoader.it.put({ SpineStyleRef: [] });
  const view = stage.addChild(new mui.ui.miniMap.scene.SmallMapUI());
  view.dataSource = 2;
  const script = view.getScript(SmallMapScript)!;
  for (let round = 0; round < 2; round++) script.flush();
  await pass(50);
  const marks = view.imgMap.nodes.filter(({ name }) => name);
  expect(marks.map(({ name, x, y }) => [name, Math.round(x), Math.round(y)])).toEqual([
    ['Trans', 140, 280],
    ['Boss', 70, 14],
  ]);
  const told = vi.spyOn(AppFacade.it, 'sendNotification');
  script.enlarge(2);
  tap(marks[1]);
  expect(told.mock.lastCall).toEqual([NotifyName.MapGuideStart, ['2#500#100', 7]]);
});

test('islands are locked until their people are won over', () => {
  const transfer = (sceneId: number, npcId: number) => ({ refId: sceneId, groupId: 2, sceneId, npcId });
  drawWorld(
    [2, 3, 4].map(sceneId => ({ sceneId, group: 2, map: ['....'] })),
    { SceneTransferRef: [transfer(2, 0), transfer(3, 301)] },
  );
  RefLoader.it.get('SceneRef')!.forEach(ref => void (ref.type = 1));
  const tips = vi.spyOn(services.tips, 'showTextTips').mockReturnValue();
  const opened = vi.spyOn(AppFacade.it, 'sendNotification');
  const view = stage.addChild(new mui.ui.miniMap.scene.BigMap1UI());
  view.getScript(BigMapScript)!.flush();
  const places = view.boxBuild.nodes as unknown as { imgLock: { visible: boolean }; emit(name: string): void }[];
  expect(places.slice(0, 3).map(({ imgLock }) => imgLock.visible)).toEqual([false, true, true]);
  places[1].emit('click');
  expect(tips.mock.lastCall?.[0]).toBe('传送点未解锁');
  places[0].emit('click');
  expect(opened.mock.lastCall).toEqual([NotifyName.MiniMapOpenBuild, 2]);
  expect(clock.waiting()).not.toContain(view);
});
