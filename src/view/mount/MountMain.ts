import { EFnId } from '#frame/enums/EFnId';
import type { JumpFnVO } from '#frame/JumpFnVO';
import type { SubClass } from '#frame/window/TabMediator';
import { mui } from '#mui';
import { FnTabMediator } from '../fn/FnTabMediator';
import { MountBag } from '../rare/MountBag';
import { MountRare } from '../rare/MountRare';
import { MountBook } from './MountBook';
import { MountList } from './MountList';
import { MountRein } from './MountRein';

declare module '#frame/window/WindowArgs' {
  interface WindowArgs {
    MountMain: JumpFnVO | undefined;
  }
}

const pages: Record<number, SubClass> = {
  [EFnId.MountRare]: MountRare,
  [EFnId.MountList]: MountList,
  [EFnId.MountRein]: MountRein,
  [EFnId.MountBook]: MountBook,
  [EFnId.MountBag]: MountBag,
};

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

  protected override getSubNameList() {
    return pages;
  }
}
