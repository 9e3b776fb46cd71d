import '#engine/headless';
import { onTestFinished } from 'vitest';
import type { SceneFile } from '#engine/load/formats';
import { serveFiles } from '#engine/load/testFiles';
import { addScenes } from '#engine/scene/scenes';
import { freshStage, pass, watchForLeaks } from '#engine/testing';
import { AppFacade } from '#frame/AppFacade';
import type { ProxyClass } from '#frame/Feature';
import { SysLog } from '#frame/log/loggers';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { addViews } from '#frame/start/registry';
import { LayerMgr } from '#frame/window/LayerMgr';
import { ViewMgr } from '#frame/window/ViewMgr';
import { resetInstances } from '#mvc/instances';
import { NetMgr } from '#net/NetMgr';
import { readScenes } from '../../content/scenes/readScenes';
import { earlyViews } from './early';

watchForLeaks(() => [...AppFacade.dsp.callers(), ...NetMgr.it.listeners()]);

let scenes: Promise<SceneFile> | undefined;

/** For one test: a stage on which the game's windows open. All pictures are of one size, and no server answers. */
export async function openViews(...proxies: ProxyClass[]) {
  addScenes(await (scenes ??= readScenes()));
  const { level } = SysLog;
  SysLog.level = 'silent';
  onTestFinished(() => {
    ViewMgr.it.popAll();
    SysLog.level = level;
  });
  freshStage();
  resetInstances();
  serveFiles(new Proxy({}, { get: (_, path: string) => contentOf(path) }));
  for (const type of proxies) AppFacade.it.registerProxy(new type(type.NAME));
  for (const views of earlyViews) addViews(views);
  ScreenAdapter.size();
  LayerMgr.it.init();
  ViewMgr.it.init();
}

function contentOf(path: string): unknown {
  const idle = { name: 'idle', duration: 1000 };
  const bounds = { x: 0, y: 0, width: 80, height: 80 };
  if (path.endsWith('.sk')) return { atlases: [], bounds, bones: [{ name: 'root' }], slots: [], animations: [idle] };
  if (path.endsWith('.atlas')) return { image: 'all.png', resolution: 1, frames: {} };
  return bounds;
}

/** The window of that name, open all the way. */
export async function opened<T>(name: string): Promise<T> {
  await pass(400);
  return ViewMgr.it.getMediator(name) as T;
}
