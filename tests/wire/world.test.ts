import { beforeEach, expect, test, vi } from 'vitest';
import { startLocalGame } from './LocalGame';
import '#engine/controls';
import { clock } from '#engine/clock';
import { serveFiles } from '#engine/load/testFiles';
import { logger } from '#engine/log';
import { stage } from '#engine/Stage';
import { addScenes } from '#engine/scene/scenes';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { services } from '#frame/services';
import { GameSetting } from '#frame/settings/GameSetting';
import { SettingProxy } from '#frame/sound/SettingProxy';
import { mui } from '#mui';
import { MapSceneScript } from '#view/map/MapSceneScript';
import { BoxProxy } from '#world/box/BoxProxy';
import { MapFacade } from '#world/facade/MapFacade';
import { sceneFeature } from '#world/scene/feature';
import { SceneMgr } from '#world/scene/SceneMgr';
import { SceneProxy } from '#world/scene/SceneProxy';
import { SceneTransferArg } from '#world/scene/SceneTransferArg';
import { drawWorld } from '#world/testing';
import joystick from '../../content/scenes/ui/common/Joystick';
import mapSceneView from '../../content/scenes/ui/map/MapSceneView';
import sceneBoxTips from '../../content/scenes/ui/map/SceneBoxTips';

const row = (middle: string) => middle.padStart(25, '.').padEnd(50, '.');
const open = Array.from({ length: 44 }, () => row(''));
/** A wall across the first island, with a way round it at its right end. */
const walled = open.map((each, index) => (index === 20 ? `${'#'.repeat(40)}${'.'.repeat(10)}` : each));

const places = [
  { sceneId: 2, group: 2, map: walled, birthPos: '656_592' },
  { sceneId: 3, group: 2, left: 40, map: open, birthPos: '800_600' },
  { sceneId: 1, group: 1, map: open, birthPos: '100_100' },
];

const picture = { width: 80, height: 80 };

/** The player on the islands, with the map's node and nothing else. */
async function land(files: (made: Record<string, unknown>) => void = () => {}) {
  const { client, game } = await startLocalGame({ proxies: [SceneProxy, BoxProxy, SettingProxy] });
  sceneFeature.install!();
  const made = drawWorld(places);
  files(made);
  serveFiles(new Proxy(made, { get: (all, path: string) => all[path] ?? (/png$/.test(path) ? picture : undefined) }));
  addScenes({
    'ui/map/MapSceneView': mapSceneView().node,
    'ui/map/SceneBoxTips': sceneBoxTips().node,
    'ui/common/Joystick': joystick().node,
  });
  GameSetting.isEnterGame = true;
  vi.spyOn(logger, 'warn').mockReturnValue(); // figures are not served
  const tips = vi.spyOn(services.tips, 'showTextTips');
  const travel = async (sceneId: number, ms = 2000) => {
    SceneTransferArg.argSceneId(sceneId);
    for (const node of stage.nodes) if (node instanceof mui.ui.map.MapSceneViewUI) node.destroy();
    const view = stage.addChildAt(new mui.ui.map.MapSceneViewUI(), 0);
    view.size(720, 1280);
    const script = view.addScript(MapSceneScript);
    script.flush();
    await client.pass(ms, 16);
    return { view, script };
  };
  const squad = () => game.backend.command('whereabouts') as Record<string, number>;
  return { client, game, tips, travel, squad, at: MapFacade.it.actorPoint };
}

/** Drags from the middle of the screen into a direction and holds the finger there. */
function push(x: number, y: number) {
  stage.input.down(360, 700);
  stage.input.move(360 + x, 700 + y);
}

const release = () => stage.input.up(360, 700);

test('the squad walks under the joystick, slides along a wall, and the back end follows', async () => {
  const { client, travel, squad, at } = await land();
  await travel(2);
  expect([at.x, at.y, SceneMgr.it.curScene]).toEqual([656, 592, 2]);
  push(0, 100);
  await client.pass(500, 16);
  expect(at.y).toBeLessThan(640); // before the wall
  const before = at.x;
  stage.input.move(460, 800);
  await client.pass(1500, 16);
  expect(at.x).toBeGreaterThan(before + 250);
  expect(at.y).toBeLessThan(640);
  release();
  await client.pass(3000, 16);
  expect(squad()).toMatchObject({ sceneId: 2, x: Math.floor(at.x), y: Math.floor(at.y), isInside: true });
});

test('a tap sends the squad round the wall; over the border the next island shows its name', async () => {
  const { client, travel, tips, squad, at } = await land();
  await travel(2);
  stage.input.down(360, 900); // beyond the wall
  stage.input.up(360, 900);
  await client.pass(8000, 16);
  expect([Math.round(at.x), Math.round(at.y) > 700]).toEqual([656, true]);
  push(100, 0);
  await client.pass(6000, 16);
  release();
  expect(SceneMgr.it.curScene).toBe(3);
  expect(tips.mock.lastCall?.[0]).toBe('进入 scene3');
  await client.pass(2100, 50);
  expect(squad()).toMatchObject({ sceneId: 3, x: Math.floor(at.x) });
});

test('a journey within the islands glides there; another one may begin before it has ended', async () => {
  const { client, travel, squad, at } = await land();
  const { script, view } = await travel(2);
  const to = (sceneId: number) => {
    const transfer = SceneTransferArg.argSceneId(sceneId);
    script.sameSceneTransfer();
    return transfer;
  };
  to(3);
  await client.pass(3000, 16);
  expect([MapFacade.it.mapMoving, view.panel.scaleX < 0.8]).toEqual([true, true]);
  const back = to(2);
  await client.pass(7000, 16);
  expect([at.x, at.y, SceneMgr.it.curScene, view.panel.scaleX]).toEqual([back.toPoint.x, back.toPoint.y, 2, 1]);
  expect([MapFacade.it.mapMoving, GameSetting.isGameStop]).toEqual([false, false]);
  expect(squad()).toMatchObject({ sceneId: 2 });
});

test('an instance that opens in the middle of a journey finds the squad at its goal, and gives the world back', async () => {
  const { client, travel, at } = await land();
  const { script } = await travel(2);
  const { toPoint } = SceneTransferArg.argSceneId(3);
  script.sameSceneTransfer();
  await client.pass(1000, 16);
  script.sptActive = false;
  script.stopRecordScene();
  expect([SceneMgr.it.curScene, at.x]).toEqual([3, toPoint.x]);
  SceneMgr.it.onSceneChange(99, 99);
  await client.pass(8000, 50);
  expect(SceneMgr.it.curScene).toBe(99); // nothing of the journey is left
  script.sptActive = true;
  script.restoreScene();
  expect([SceneMgr.it.curScene, Math.floor(at.x)]).toEqual([3, toPoint.x]);
});

test('twenty journeys between groups of islands leave nothing behind', async () => {
  const { travel } = await land();
  await travel(2, 6000);
  const owners = () => clock.waiting().length + AppFacade.dsp.callers().length;
  await travel(1, 6000);
  const before = owners();
  for (let count = 0; count < 10; count++) for (const sceneId of [2, 1]) await travel(sceneId, 500);
  await travel(1, 6000);
  expect(owners()).toBe(before);
});

test('a missing map is told, and asks for another try; a node that went away builds nothing', async () => {
  const { client, travel, tips } = await land(files => delete files['res/map/map1.json']);
  const errors = vi.fn();
  AppFacade.dsp.on(NotifyName.MapLoadError, errors, errors);
  await travel(1);
  expect(errors).toHaveBeenCalledTimes(1);
  expect(tips.mock.calls.map(([text]) => text)).toContain('网络请求失败，请检查网络');
  for (const told of [0, 1]) {
    AppFacade.it.sendNotification(NotifyName.MapActorRebirthBackCity);
    expect(client.toldOf('GameLogout')).toHaveLength(told); // home cannot be built either
  }
  const { view } = await travel(2, 0);
  view.destroy();
  await client.pass(6000, 50);
  expect([SceneMgr.it.curScene, MapFacade.it.mapViews.length]).toEqual([0, 0]);
});

beforeEach(() => {
  GameSetting.isGameStop = false;
});
