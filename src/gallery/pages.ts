import { Image } from '#engine/controls/Image';
import type { Tab } from '#engine/controls/Tab';
import type { Node } from '#engine/Node';
import type { Stage } from '#engine/Stage';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { EFnId } from '#frame/enums/EFnId';
import type { TabView } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { TabFnItem } from '#view/fn/TabFnItem';
import { openFunctions } from './entries/functions';
import { openGame, openMain } from './entries/mainScreen';
import { dim, fill } from './entries/windows';
import type { Entry } from './main';
import { type Parts, present } from './present';

export type FnName = keyof typeof EFnId;

/** A full-screen window with a tab for each of these functions. */
export interface Tabs {
  functions: readonly FnName[];
  /** In place of the chosen function's name. */
  title?: string;
  frame?: () => TabView & { lblTitle: Label };
}

/** A page of such a window, which belongs to the `chosen` function. */
export const tabEntry = <T extends Node>(
  name: string,
  { functions, title, frame = () => new mui.ui.common.ComTabViewUI() }: Tabs,
  chosen: FnName,
  make: () => T,
  show: (page: T) => void,
): Entry => ({
  name,
  async show(stage: Stage) {
    await openGame();
    const { tab, boxView, lblTitle } = fill(stage, frame());
    functions.forEach((each, index) => {
      const fn = FnRefMgr.it.getFn(EFnId[each])!;
      const item = TabFnItem.createFromObjPool().init(index, fn.getIcon(), fn.getName());
      item.among = functions.length;
      tab.addItem(item, true);
      if (each === chosen) lblTitle.text = title ?? fn.getName();
    });
    tab.selectedIndex = functions.indexOf(chosen);
    const page = make();
    boxView.addChild(Object.assign(page, { left: 0, right: 0, top: 0, bottom: 0 }));
    show(page);
  },
});

/** A dialog before a dimmed picture. */
export const dialogEntry = <T extends Node>(
  name: string,
  make: () => T,
  show: (view: T) => void,
  ground = 'single/bg/loading_1.jpg',
): Entry => ({
  name,
  async show(stage: Stage) {
    await openFunctions();
    fill(stage, Object.assign(new Image(), { skin: ground }));
    dim(stage, 0.66);
    show(stage.addChild(Object.assign(make(), { centerX: 0, centerY: 16 })));
  },
});

/** The page of one of a dialog's tabs. */
interface Page {
  tab: number;
  view: () => Node;
}

/** A dialog with sample data over the main screen. With a page, the data are that page's. */
export const overMain = (name: string, make: () => Node, parts: Parts = {}, page?: Page): Entry => ({
  name,
  async show(stage) {
    await openMain(stage);
    dim(stage, 0.66);
    const window = stage.addChild(make());
    Object.assign(window, { centerX: 0, centerY: 14 });
    if (page) (window as View & { boxView: Node }).boxView.addChild(present(page.view(), parts));
    else present(window, parts);
    const tab = window.findNode('tab') as Tab | null;
    if (tab) tab.selectedIndex = page?.tab ?? 0;
  },
});
