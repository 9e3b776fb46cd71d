import { clock } from '#engine/clock';
import { EFnId } from '#frame/enums/EFnId';
import { FontMgr } from '#frame/fonts/FontMgr';
import { ScreenAdapter } from '#frame/screen/ScreenAdapter';
import { services } from '#frame/services';
import { registerProxies } from '#frame/start/BootstrapModels';
import { addViews, installFeatures, loadViews } from '#frame/start/registry';
import { RefLoader } from '#frame/tables/RefLoader';
import { LayerMgr } from '#frame/window/LayerMgr';
import { openWindow } from '#frame/window/openWindow';
import { ViewMgr } from '#frame/window/ViewMgr';
import type { ArgsOf, WindowName } from '#frame/window/WindowArgs';
import { earlyViews } from '#view/early';
import type { Entry } from '../main';
import { openSampleGame } from './windows';

/** The game's screens without a login, for somebody who has come halfway. */
export async function openFunctions() {
  for (const views of earlyViews) addViews(views);
  FontMgr.init();
  await openSampleGame();
  installFeatures(Object.values(await import('../../features')));
  registerProxies();
  await Promise.all([loadViews(), RefLoader.it.loadPreRef(), RefLoader.it.loadMainRef(), FontMgr.loadBMFonts()]);
  ScreenAdapter.size();
  LayerMgr.it.init();
  ViewMgr.it.init();
  services.player.login({ level: 22, rewardPreviewIds: [EFnId.Recruit] });
  services.player.setOpenFunctions([EFnId.More, EFnId.Recruit, EFnId.Ins, EFnId.Guild, EFnId.Voyage]);
}

const entry = <N extends WindowName>(name: string, window: N, ...args: ArgsOf<N>): Entry => ({
  name,
  async show() {
    await openFunctions();
    openWindow(window, ...args);
  },
});

export const preview = entry('functions: to come', 'FnPreview');
/** It flies away after two seconds; here time stands still before, so that a busy machine sees it, too. */
export const opened: Entry = {
  name: 'functions: just opened',
  async show() {
    await openFunctions();
    openWindow('FnTipOpen', EFnId.Voyage);
    clock.after(1000, () => void (clock.pace = 0));
  },
};
export const reminder = entry('functions: reminder', 'LoginDialog', 601);
