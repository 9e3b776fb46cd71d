import { clock } from '#engine/clock';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { AppFacade } from '#frame/AppFacade';
import { EFnId } from '#frame/enums/EFnId';
import { NotifyName } from '#frame/names/NotifyName';
import { SubMediator } from '#frame/window/SubMediator';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { SimpleCommand } from '#mvc/Command';
import { FnProxy } from '#player/fn/FnProxy';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { OpenFnTabMediator } from '#view/fn/OpenFnTabMediator';
import type { Entry } from '../main';
import { openFunctions } from './functions';

class Page extends SubMediator<View & { lblTitle: Label }> {
  static readonly NAME = 'GalleryPage';
  init() {
    this.viewComponent = new mui.ui.show.ShowPageUI();
  }
  onInitUI() {}
  override byTabChanged() {
    this.view.lblTitle.text = FnRefMgr.it.getFn(this.fnId ?? 0)?.getName() ?? '';
  }
}

class Arena extends OpenFnTabMediator {
  static readonly NAME = 'GalleryTabs';
  static readonly fnId = EFnId.Arena;
  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }
  protected override getSubNameList() {
    return { [EFnId.Arena1]: Page, [EFnId.Arena2]: Page, [EFnId.ArenaShop]: Page };
  }
}

/** The window is the only place to go to here. */
class OpenArena extends SimpleCommand {
  override execute() {
    ViewMgr.it.push(Arena);
  }
}

/** Two tabs; then the third part opens, and the window brings its tab. */
export const tabs: Entry = {
  name: 'functions: tabs',
  async show() {
    await openFunctions();
    AppFacade.it.registerCommand(NotifyName.JumpEvent, OpenArena);
    const parts = [EFnId.Arena, EFnId.Arena1, EFnId.ArenaShop];
    FnProxy.re.setCmdFnIds(parts);
    AppFacade.it.sendJumpByFnId(EFnId.Arena);
    clock.after(2500, () => {
      FnProxy.re.setCmdFnIds([...parts, EFnId.Arena2]);
      AppFacade.it.eventAll(NotifyName.FnOpen, FnRefMgr.it.getFn(EFnId.Arena2)!);
    });
  },
};
