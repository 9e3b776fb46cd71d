import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { activityFnOf } from '#frame/start/registry';
import type { SubMediator } from '#frame/window/SubMediator';
import type { TabView } from '#frame/window/TabMediator';
import { FnUtils } from '#player/fn/FnUtils';
import type { FnVO } from '#player/fn/FnVO';
import { FnTabMediator } from './FnTabMediator';

/**
 * The window of a function of which only some parts are shown, as activities come and go: the others have no tab. When
 * they change, the window closes and comes back on its first tab, or stays closed when nothing is left to show.
 */
export abstract class OpenFnTabMediator<V extends TabView = TabView> extends FnTabMediator<V> {
  protected override _isPutOpenTabAtFirst = false;
  protected override _hasRedPoint = true;
  protected override _isAdjustPanelRight = true;
  private shownFns: FnVO[] | null = null;

  /** Whether the window shows activities of that `net.CmdEnumActivityType`; it comes back anew with each change of one. */
  protected hostsActivity(type: number): boolean {
    return !!this.getFnVO()?.hasSub(activityFnOf(type) ?? 0);
  }

  override onInitUI() {
    super.onInitUI();
    AppFacade.dsp.on(NotifyName.DActivityUpdate, this, this.onActivity);
  }

  private onActivity(change: unknown) {
    if (this.hostsActivity((change as { type: number }).type)) clock.callLater(this, this.comeBack); // several may change at once
  }

  protected override onPartsChanged() {
    const shown = this.findShown();
    if (shown.length !== this.subFns.length || shown.some((fn, index) => fn !== this.subFns[index])) this.comeBack();
  }

  private comeBack() {
    const fnId = this.needFnId();
    this.destroy();
    AppFacade.it.sendJumpByFnId(fnId);
  }

  /** As they were when the window opened. */
  protected override get subFns(): FnVO[] {
    this.shownFns ??= this.findShown();
    return this.shownFns;
  }

  /** Parts with a tab, in their order. */
  protected findShown(): FnVO[] {
    return super.subFns
      .filter(fn => fn.isShow())
      .sort((one, other) => one.getRef()!.sort - other.getRef()!.sort || one.fnId - other.fnId);
  }

  /** Nothing to show, or a part without a page, closes the window. */
  protected override createSub(index: number) {
    if (this.subFns[index] && this.getSubCtor(index)) super.createSub(index);
    else clock.frameOnce(1, this, this.destroy);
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
