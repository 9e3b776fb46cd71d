import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { AppFacade } from '#frame/AppFacade';
import type { JumpFnVO } from '#frame/JumpFnVO';
import { NotifyName } from '#frame/names/NotifyName';
import { allPages } from '#frame/start/registry';
import { TabArgs } from '#frame/window/TabArgs';
import { type SubClass, TabMediator, type TabView } from '#frame/window/TabMediator';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TabFnItem } from './TabFnItem';

/**
 * A tabbed window whose tabs are the parts of its function, locked ones last; one that opens meanwhile is unlocked at
 * once.
 */
export abstract class FnTabMediator<V extends TabView = TabView> extends TabMediator<V> {
  protected override _isPutOpenTabAtFirst = true;
  /** Shows red points on the tabs. */
  protected _hasRedPoint = false;

  /** By function: the pages that features list in their views. */
  protected getSubNameList(): Readonly<Record<number, SubClass>> {
    return allPages();
  }

  getFnVO(): FnVO | null {
    return FnRefMgr.it.getFn(this._fnId ?? 0);
  }

  override onInitUI() {
    super.onInitUI();
    AppFacade.dsp.on(NotifyName.FnOpen, this, this.onFnOpen);
  }

  private onFnOpen({ fnId }: FnVO) {
    if (this.getFnVO()?.hasSub(fnId)) clock.callLater(this, this.onPartsChanged); // many may open at once
  }

  /** Parts of the function have opened. */
  protected onPartsChanged() {
    this.checkTabOpen();
  }

  override onClose() {
    AppFacade.dsp.offCaller(this);
    super.onClose();
  }

  /** In the order of the tabs. One without a page is still to come. */
  protected get subFns(): FnVO[] {
    const pages = this.getSubNameList();
    return (this.getFnVO()?.getSubs() ?? []).filter(({ fnId }) => pages[fnId]);
  }

  /** A jump to one of the parts opens its tab. */
  protected override dealArgs(value: unknown): TabArgs {
    const jump = value as JumpFnVO | null;
    const fnId = this.needFnId();
    const asked = jump?.getFnId?.() ?? fnId;
    const tabIndex = Math.max(
      0,
      this.subFns.findIndex(fn => fn.fnId === asked),
    );
    return TabArgs.create({ tabIndex, isDefaultOpen: asked === fnId, data: jump?.data });
  }

  override onReopen() {
    this.showTab(this.tabArgs.tabIndex);
  }

  protected override addTabItems() {
    const { subFns } = this;
    subFns.forEach((fn, index) => {
      const item = TabFnItem.createFromObjPool().init(index, fn.getIcon(), fn.getName());
      item.varName = `fn#${fn.fnId}`; // the bar itself goes by the item's name
      item.among = subFns.length;
      this.addTabItem(item);
    });
  }

  /** One class may serve several parts. */
  protected override getSubCtor(index: number): SubClass | undefined {
    const { fnId } = this.subFns[index];
    const type = this.getSubNameList()[fnId];
    if (type) type.fnId = fnId;
    return type;
  }

  protected override getSubArgs(_index: number): unknown {
    return this.tabArgs.subArgs;
  }

  protected override isTabOpen(index: number): boolean {
    return this.subFns[index]?.isUse() ?? true;
  }

  /** Says why it is locked. */
  protected override showLockTip(index: number) {
    this.subFns[index]?.isUse(true);
  }

  /** True leaves out the red point of a tab. */
  protected tabRPFilter(_fnId: number, _item: Node, _flag: boolean): boolean {
    return false;
  }

  protected override setTabRedPoint(flag: boolean) {
    if (!this._hasRedPoint) return;
    this.subFns.forEach(({ fnId }, index) => {
      const item = this.tab.items[index];
      if (this.tabRPFilter(fnId, item, flag)) return;
      const path = RPPathMgr.p2(this.preRPPath(), RPPathMgr.fnId(fnId));
      if (flag) RPMgr.setNode(item, path);
      else RPMgr.removeNode(path);
    });
  }
}
