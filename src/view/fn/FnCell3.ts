import { AppFacade } from '#frame/AppFacade';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import type { FnVO } from '#player/fn/FnVO';

/** One way to come by something that the player looks at. */
export class FnCell3 extends mui.ui.fn.FnCell3UI {
  private fn: FnVO | null = null;

  constructor() {
    super();
    this.btnGo.on('click', this.go, this);
  }

  setData(fn: FnVO) {
    this.fn = fn;
    this.lbCount.text = fn.getRef()?.desc ?? '';
  }

  private go() {
    if (!this.fn) return;
    ViewMgr.it.pop();
    AppFacade.it.sendJumpByFnId(this.fn.fnId);
  }
}
