import { mui } from '#mui';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { CollectWordSub } from './CollectWordSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The function of a festival's letters. */
    ModuleCollectWord: number;
  }
}

/** The letters of a festival, in a window of their own. */
export class ModuleCollectWord extends CollectWordSub<number> {
  static override readonly NAME = 'ModuleCollectWord';
  protected override _isSub = false;

  override init() {
    const view = new mui.ui.moduleActivity.ModuleCollectWordUI();
    this.viewComponent = view;
    this.fnId = this._args;
    const title = FnRefMgr.it.getFnRef(this._args)?.name;
    if (title) view.lblTitle.text = title;
  }
}
