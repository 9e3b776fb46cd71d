import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import type { SubClass } from '#frame/window/TabMediator';
import { mui } from '#mui';
import type { FnVO } from '#player/fn/FnVO';
import { FnTabMediator } from '../fn/FnTabMediator';
import { MountBag } from '../rare/MountBag';
import { MountRare } from '../rare/MountRare';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MountMain: JumpFnVO | undefined;
  }
}

const pages: Record<number, SubClass> = {
  [EFnId.MountRare]: MountRare,
  [EFnId.MountBag]: MountBag,
};

/** Mounts, and all that belongs to them. */
export class MountMain extends FnTabMediator<mui.ui.common.ComTabViewUI> {
  static readonly NAME = 'MountMain';
  static readonly fnId = EFnId.Mount;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  protected override _isEventSwitch = true;
  protected override _atlasNames = ['res/atlas/ui/mount.atlas', 'res/atlas/ui/general.atlas'];

  init() {
    this.viewComponent = new mui.ui.common.ComTabViewUI();
  }

  protected override getSubNameList() {
    return pages;
  }

  /** Only what has a page gets a tab. */
  protected override get subFns(): FnVO[] {
    return super.subFns.filter(({ fnId }) => pages[fnId]);
  }
}
