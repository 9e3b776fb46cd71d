import { SevenLoginProxy } from '#activity/sevenLogin/SevenLoginProxy';
import { SevenLoginRefMgr } from '#activity/sevenLogin/SevenLoginRefMgr';
import type { Box } from '#engine/controls/Box';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { UIUtil } from '#frame/ui/UIUtil';
import { BaseMediator } from '#frame/window/BaseMediator';
import { mui } from '#mui';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { SevenLoginItemScript } from './SevenLoginItemScript';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    SevenLoginMediator: undefined;
  }
}

/** A gift for each of the first seven days. */
export class SevenLoginMediator extends BaseMediator<mui.ui.sevenLogin.SevenLoginMainUI> {
  static readonly NAME = 'SevenLoginMediator';
  static readonly fnId = EFnId.SevenLogin;

  init() {
    this.toDialog();
    this._isEventSwitch = true;
    this.viewComponent = new mui.ui.sevenLogin.SevenLoginMainUI();
  }

  onInitUI() {
    const days = this.view as unknown as Record<string, Box | undefined>;
    SevenLoginRefMgr.it.getSevenLoginRefs().forEach((ref, index) => {
      const node = days[`day${index + 1}`];
      if (!node) return;
      node.dataSource = ref;
      UIUtil.regScriptFlush(node, SevenLoginItemScript);
    });
  }

  /** With the last gift the function is over, and the main screen drops it. */
  override onClose() {
    const fn = FnRefMgr.it.getFn(EFnId.SevenLogin);
    if (fn && !SevenLoginProxy.re.isOpen()) this.sendNotification(NotifyName.FnOpen, fn);
  }
}
