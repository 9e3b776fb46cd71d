import { beforeEach, expect, test, vi } from 'vitest';
import { clock } from '#engine/clock';
import { pass } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { addViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { TimeUtil } from '#frame/util/TimeUtil';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { FnMgr } from '#player/fn/FnMgr';
import type { net } from '#protocol';
import { MonthCardProxy } from '#shop/monthCard/MonthCardProxy';
import { BoxProxy } from '#world/box/BoxProxy';
import type { BoxVO } from '#world/box/BoxVO';
import { cast } from '#world/cast';
import { MapFacade } from '#world/facade/MapFacade';
import { SceneProxy } from '#world/scene/SceneProxy';
import { drawWorld } from '#world/testing';
import { opened, openViews } from '../../testing';
import { enterScene } from '../testing';
import views from '../views';
import { newBox2scene } from './newBox2scene';
import type { SceneBox } from './SceneBox';
import type { SceneBoxDialog } from './SceneBoxDialog';
import { SceneBoxTipsScript } from './SceneBoxTipsScript';

const sent: unknown[][] = [];
const told: [name: string, uids: number[]][] = [];
let answer: object = {};

beforeEach(async () => {
  await openViews(SceneProxy, BoxProxy, MonthCardProxy);
  addViews(views);
  cast.newBox2scene = newBox2scene;
  sent.length = told.length = 0;
  vi.spyOn(NetMgr.it, 'send').mockImplementation((async (code: string, body: unknown) => {
    sent.push([code, body]);
    return answer;
  }) as never);
  drawWorld([{ sceneId: 2, group: 2, map: ['....'] }], {
    BoxRef: [
      { refId: 1, sceneId: 2, name: '木箱', showReward: '' },
      { refId: 9, sceneId: 0, showReward: '' },
    ],
  });
  RefLoader.it.put({ ItemRef: [] });
  for (const name of [NotifyName.MapSceneBoxNew, NotifyName.MapSceneBoxDel] as const)
    AppFacade.dsp.on(name, told, (body: (number | BoxVO)[]) =>
      told.push([name, body.map(each => (typeof each === 'number' ? each : each.uid))]),
    );
});

const record = (uid: number, more: Partial<net.BoxVO> = {}) =>
  ({ uid, refId: 1, expire: 0, x: 100 * uid, y: 300, sceneId: 2, ...more }) as net.BoxVO;

test('only chests that can be opened are known; a scene is laid out anew, without what bosses dropped', async () => {
  const { serverTime } = TimeUtil;
  BoxProxy.re.onBoxChange([record(1), record(2, { expire: serverTime - 1 }), record(3, { refId: 9 })]);
  expect(told).toEqual([['MapSceneBoxNew', [1, 3]]]);
  BoxProxy.re.onBoxChange([record(1, { expire: serverTime - 1 })]);
  expect(told.at(-1)).toEqual(['MapSceneBoxDel', [1]]);
  answer = { sceneCount: 4, vos: [record(5), record(6, { refId: 9 })] };
  told.length = 0;
  await BoxProxy.re.sendBoxInfo();
  expect(told).toEqual([
    ['MapSceneBoxDel', [3]],
    ['MapSceneBoxNew', [5, 6]],
    ['MapSceneBoxDel', [6]],
  ]);
  expect([BoxProxy.re.sceneCount, BoxProxy.re.getSceneBox(2).map(({ uid }) => uid)]).toEqual([4, [5]]);
});

test('a chest shows its button to whoever is near, opens its dialog, and goes with its record', async () => {
  const { scene, view } = enterScene(2, 0, 300);
  BoxProxy.re.onBoxChange([record(3), record(5)]);
  const [near, far] = scene.boxList as SceneBox[];
  scene.tickBox();
  await pass(300);
  expect([near.boxDetail.visible, far.boxDetail.visible]).toEqual([true, false]);
  const taps = [near, far].map(box => [box.tap(box.x, box.y + 20), box.tap(box.x, box.y - 20)]);
  expect(taps).toEqual([
    [false, true],
    [false, false],
  ]);
  (await opened<SceneBoxDialog>('SceneBoxDialog')).destroy();
  near.btnDetail.emit('click');
  const dialog = await opened<SceneBoxDialog>('SceneBoxDialog');
  answer = { rewards: [], sceneCount: 1 };
  dialog.view.btnGet1.emit('click');
  await pass(400);
  expect(sent.at(-1)).toEqual([CmdCode.BoxOpen, { uid: 3, rate: 1, sceneId: 2 }]);
  expect([near.destroyed, ViewMgr.it.has('SceneBoxDialog')]).toEqual([true, false]);
  expect([scene.boxList.includes(near), near.tap(300, 280)]).toEqual([true, false]);
  view.destroy();
});

test('whoever has the monthly card opens a chest twice; others are led to the card', async () => {
  const jump = vi.spyOn(AppFacade.it, 'sendJumpByFnId').mockReturnValue(undefined as never);
  vi.spyOn(FnMgr.it, 'isShow').mockReturnValue(true);
  const active = vi.spyOn(MonthCardProxy.re, 'isEffectActive').mockReturnValue(null);
  BoxProxy.re.onBoxChange([record(1)]);
  const [box] = BoxProxy.re.getSceneBox(2);
  openWindow('SceneBoxDialog', box);
  const { btnGet2 } = (await opened<SceneBoxDialog>('SceneBoxDialog')).view;
  expect(btnGet2.gray).toBe(true);
  btnGet2.emit('click');
  expect([jump.mock.calls.length, sent]).toEqual([1, []]);
  active.mockReturnValue({} as never);
  AppFacade.it.eventAll(NotifyName.MonthCardUpdate);
  expect(btnGet2.gray).toBe(false);
  btnGet2.emit('click');
  expect(sent).toEqual([[CmdCode.BoxOpen, { uid: 1, rate: 2, sceneId: 2 }]]);
});

test('the arrow tells of the nearest chest, points to it while it is out of view, and looks for the next', async () => {
  const { scene, view } = enterScene(2, 0, 300);
  BoxProxy.re.onBoxChange([record(20), record(9)]);
  const script = view.uiBoxTips.addScript(SceneBoxTipsScript);
  const { img1, img2, imgDir } = view.uiBoxTips;
  const shown = () => [view.uiBoxTips.visible, img1.visible, img2.visible];
  script.flush(scene);
  await pass(2900);
  expect(shown()[0]).toBe(false);
  await pass(200);
  expect(shown()).toEqual([true, true, false]);
  await pass(3000);
  expect([...shown(), Math.round(imgDir.angle)]).toEqual([true, false, true, 90]);
  await pass(4000);
  expect(shown()).toEqual([true, false, false]);
  MapFacade.it.updateActorPoint(850, 300);
  await pass(8200);
  expect(shown()).toEqual([true, false, false]); // one can see it
  answer = { rewards: [], sceneCount: 1 };
  await BoxProxy.re.sceneBoxOpen(9, 1, 2);
  await pass(3200);
  expect(shown()).toEqual([true, true, false]);
  view.destroy();
  expect(clock.waiting()).not.toContain(script);
});
