import type { SubMediator } from '#frame/window/SubMediator';
import type { SubClass, TabView } from '#frame/window/TabMediator';
import { FnUtils } from '#player/fn/FnUtils';
import type { FnVO } from '#player/fn/FnVO';
import { FnTabMediator } from './FnTabMediator';

/** The window of a function of which only some parts are shown, as activities come and go: the others have no tab. */
export abstract class OpenFnTabMediator<V extends TabView = TabView> extends FnTabMediator<V> {
  protected override _isPutOpenTabAtFirst = false;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  private shownFns: FnVO[] | null = null;

  /** The page classes, by function id. */
  protected getSubMediatorCtor(): Record<number, SubClass> {
    return {};
  }

  protected override getSubNameList(): Record<number, SubClass> {
    return this.getSubMediatorCtor();
  }

  /** As they were when the window opened. */
  protected override get subFns(): FnVO[] {
    this.shownFns ??= super.subFns
      .filter(fn => fn.isShow())
      .sort((one, other) => one.getRef()!.sort - other.getRef()!.sort || one.fnId - other.fnId);
    return this.shownFns;
  }

  protected override isTabOpen(_index: number): boolean {
    return true;
  }

  protected override onTabChanged(page: SubMediator, index: number) {
    const fn = this.subFns[index];
    FnUtils.markFnId(fn);
    page.fnId = fn.fnId;
  }
}
