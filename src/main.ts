import '#engine/browser/missing';
import { listenToBackGesture } from '#engine/browser/backGesture';
import { startHost } from '#engine/browser/startHost';
import { startStage } from '#engine/browser/startStage';
import { clock, Phase } from '#engine/clock';
import { host } from '#engine/host';
import { idle } from '#engine/idle';
import { findSight, shownTexts } from '#engine/inspect';
import { stage } from '#engine/Stage';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { isRelease } from '#frame/settings/build';
import { iosNative, isNative } from '#frame/settings/ClientConst';
import { addViews } from '#frame/start/registry';
import { startGame } from '#frame/start/startGame';
import { ViewMgr } from '#frame/window/ViewMgr';
import { askForVersions } from '#login/chain/loadContent';
import { findHost } from '#login/kit/findHost';
import { http } from '#net/HttpClient';
import { earlyViews } from '#view/early';
import * as earlyFeatures from './earlyFeatures';

startHost();
host.globals.loadingView = { hide: hidePicture, remove: removePicture };
if (!isRelease) {
  const name = host.query.get('host');
  if (name) (await import('#login/kit/fake/fakeHost')).fakeHost(name);
  const windows = () => ViewMgr.it.names;
  const aids = () => import('./gallery/aids');
  host.globals.game = { windows, find: findSight, texts: shownTexts, idle, backend, aids };
}
findHost();
if (!isNative && !host.miniGame) listenToBackGesture();
askForVersions();
const drawing = startStage(stage, { size: () => ScreenAdapter.size(), coarse: iosNative, toTheEdge: isNative });
// If the page has not yet done it. Only now, so that the renderer's code is not the last in a long row of pictures.
for (const link of document.querySelectorAll<HTMLLinkElement>('link[rel=after-code]')) link.rel = 'preload';
await drawing;
for (const views of earlyViews) addViews(views);
startGame(Object.values(earlyFeatures), async () => Object.values(await import('./features')));

/** The local back end does what a tester or the console asks of it. */
async function backend(command: string, argument?: unknown): Promise<unknown> {
  return JSON.parse(await http.post('/backend', JSON.stringify([command, argument]), { type: 'application/json' }));
}

function removePicture() {
  document.getElementById('loading')?.remove();
  ViewMgr.it.isHidden = false;
}

/** The page's own picture stays until the login screen has its pictures and letters, but no longer than players wait. */
function hidePicture(): Promise<void> {
  ViewMgr.it.isHidden = !!document.getElementById('loading');
  return new Promise(resolve => {
    const remove = () => {
      removePicture();
      resolve();
    };
    clock.after(20_000, () => {
      if (ViewMgr.it.names.length) remove();
      else void Promise.reject(new Error('No server answers')); // the page's own script says so in words
    });
    const stop = clock.each(Phase.Late, () => {
      if (!ViewMgr.it.names.length) return;
      stop();
      void idle().then(remove);
    });
  });
}
