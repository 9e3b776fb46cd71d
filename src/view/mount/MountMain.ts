import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MountMain: JumpFnVO | undefined;
  }
}

/** Mounts, and all that belongs to them. */
export class MountMain extends FnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'MountMain';
  static readonly fnId = EFnId.Mount;
  override readonly tellsPower = true;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/mount.atlas', 'res/atlas/ui/general.atlas'];

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }
}
