import { mui } from '#mui';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { ZhanLingSub } from './ZhanLingSub';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    /** The function of a festival's pass. */
    ModuleZhanLing: number;
  }
}

/** The pass of a festival, in a window of its own. */
export class ModuleZhanLing extends ZhanLingSub<number> {
  static readonly NAME = 'ModuleZhanLing';
  protected override _isSub = false;

  override init() {
    this.viewComponent = new mui.ui.moduleActivity.ModuleZhanLingUI();
    this.fnId = this._args;
  }

  protected setImgTopBg() {
    const { config, fnId } = this;
    if (config?.iconName) this.view.imgTopBg.skin = config.iconName;
    const title = FnRefMgr.it.getFnRef(fnId ?? 0)?.name;
    if (title) (this.view as mui.ui.moduleActivity.ModuleZhanLingUI).lblTitle.text = title;
  }
}
