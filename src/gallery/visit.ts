import { clock } from '#engine/clock';
import { idle } from '#engine/idle';
import { FontMgr } from '#frame/fonts/FontMgr';
import { GameSetting } from '#frame/settings/GameSetting';
import { TabMediator } from '#frame/window/TabMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { chapter } from './contents';
import { openDoors } from './openDoors';
import { signIn, until } from './signIn';
import { closeWindows, type Sample, sampleNames, showWindow, windowOf } from './windows';

/** Whoever looks at windows here has an account of his own on the local back end. */
const visitor = ['gallery', 'open sesame'] as const;

/**
 * Starts the game in this page, and shows the window that the address names as players see it. On a wide page the others
 * are listed beside it.
 */
export async function visit() {
  await import('../main');
  GameSetting.enableGuide = false;
  await signIn(...visitor);
  await until(() => ViewMgr.it.names[0] === 'MainView' && !ViewMgr.it.isMediatorShowing('LoginMain'));
  await openDoors();
  await Promise.all([FontMgr.preloadTTF(), idle()]);
  const list = document.createElement('nav');
  list.append(...chapter('Windows', sampleNames()));
  document.body.append(list);
  addEventListener('hashchange', showChosen);
  await showChosen();
  clock.every(300, keepTab);
}

/** A sample by its name, and the tab that was chosen last. */
const chosen = () => decodeURI(location.hash).slice(1).split('/') as [sample: Sample, tab?: string];

async function showChosen() {
  const [sample, tab] = chosen();
  if (!sample) return location.reload();
  document.title = sample;
  closeWindows();
  showWindow(sample);
  await until(() => ViewMgr.it.names.includes(windowOf(sample)));
  tabsOf(sample)?.showTab(Number(tab));
}

/** The page is loaded anew when a source changes, and shows the same tab again. */
function keepTab() {
  const [sample] = chosen();
  const tab = tabsOf(sample)?.selectedIndex;
  if (tab !== undefined) history.replaceState(null, '', `#${sample}/${tab}`);
}

function tabsOf(sample: Sample): TabMediator | null {
  const window = ViewMgr.it.getMediator(windowOf(sample));
  return window instanceof TabMediator ? window : null;
}
