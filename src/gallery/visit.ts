import { clock } from '#engine/clock';
import { idle } from '#engine/idle';
import { GameSetting } from '#frame/settings/GameSetting';
import { TabMediator } from '#frame/window/TabMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { WindowName } from '#frame/window/WindowArgs';
import { chapter } from './contents';
import { openDoors } from './openDoors';
import { signIn, until } from './signIn';
import { closeWindows, showWindow, windowNames } from './windows';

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
  await idle();
  const list = document.createElement('nav');
  list.append(...chapter('Windows', windowNames()));
  document.body.append(list);
  addEventListener('hashchange', showChosen);
  await showChosen();
  clock.every(300, keepTab);
}

const chosen = () => location.hash.slice(1).split('/') as [name: WindowName, tab?: string];

async function showChosen() {
  const [name, tab] = chosen();
  if (!name) return location.reload();
  document.title = name;
  closeWindows();
  showWindow(name);
  await until(() => ViewMgr.it.names.includes(name));
  tabsOf(name)?.showTab(Number(tab));
}

/** The page is loaded anew when a source changes, and shows the same tab again. */
function keepTab() {
  const [name] = chosen();
  const tab = tabsOf(name)?.selectedIndex;
  if (tab !== undefined) history.replaceState(null, '', `#${name}/${tab}`);
}

function tabsOf(name: WindowName): TabMediator | null {
  const window = ViewMgr.it.getMediator(name);
  return window instanceof TabMediator ? window : null;
}
