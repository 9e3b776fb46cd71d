import type { Node } from '#engine/Node';
import type { JumpFnVO } from '../JumpFnVO';
import { type FunctionInfo, services } from '../services';
import { TabArgs } from './TabArgs';
import { type SubClass, TabMediator, type TabView } from './TabMediator';

/** A tabbed window whose tabs are the sub-functions of its function; `getSubNameList` goes by their ids. */
export abstract class FnTabMediator<V extends TabView = TabView> extends TabMediator<V> {
  protected override _isPutOpenTabAtFirst = true;
  /** Shows red points on the tabs. */
  protected _hasRedPoint = false;

  getFnVO(): FunctionInfo | null {
    return services.functions.getFn(this._fnId ?? 0);
  }

  private get subFnIds(): number[] {
    return this.getFnVO()?.subFnIds ?? [];
  }

  /** A jump to one of the sub-functions opens its tab. */
  protected override dealArgs(value: unknown): TabArgs {
    const jump = value as JumpFnVO | null;
    const fnId = this.needFnId();
    const args = TabArgs.create();
    const asked = jump?.getFnId?.() ?? fnId;
    if (asked !== fnId) {
      const index = this.subFnIds.indexOf(asked);
      if (index >= 0) args.tabIndex = index;
      args.isDefaultOpen = false;
    }
    args.data = jump?.data;
    return args;
  }

  protected override addTabItems() {
    this.subFnIds.forEach((fnId, index) => {
      const fn = services.functions.getFn(fnId);
      const item = services.functions.tabItem(index, fn?.icon ?? '', fn?.name ?? '');
      if (item) this.addTabItem(item);
    });
  }

  protected override getSubCtor(index: number): SubClass | undefined {
    const fnId = this.subFnIds[index];
    const type = this.getSubNameList()[fnId];
    if (type) type.fnId = fnId;
    return type;
  }

  protected override getSubArgs(_index: number): unknown {
    return this.tabArgs.subArgs;
  }

  protected override isTabOpen(index: number): boolean {
    const fnId = this.subFnIds[index];
    return fnId === undefined || services.functions.isUse(fnId);
  }

  protected override showLockTip(index: number) {
    services.functions.isUse(this.subFnIds[index], true);
  }

  /** True leaves out the red point of a tab. */
  protected tabRPFilter(_fnId: number, _item: Node, _flag: boolean): boolean {
    return false;
  }

  protected override setTabRedPoint(flag: boolean) {
    if (!this._hasRedPoint) return;
    this.subFnIds.forEach((fnId, index) => {
      const item = this.tab.items[index];
      if (this.tabRPFilter(fnId, item, flag)) return;
      const path = `${this.preRPPath()}.RP_${fnId}`;
      if (flag) services.redPoints.setNode(item, path);
      else services.redPoints.removeNode(path);
    });
  }

  override onReopen() {
    this.showTab(this.tabArgs.tabIndex);
  }
}
