import type { JumpFnVO } from '#frame/JumpFnVO';
import type { SubMediator } from '#frame/window/SubMediator';
import { TabArgs } from '#frame/window/TabArgs';
import { type SubClass, TabMediator, type TabView } from '#frame/window/TabMediator';
import { FnRefMgr } from '#player/fn/FnRefMgr';
import { FnUtils } from '#player/fn/FnUtils';
import type { FnVO } from '#player/fn/FnVO';
import { RPMgr } from '#player/redpoint/RPMgr';
import { RPPathMgr } from '#player/redpoint/RPPathMgr';
import { TabFnItem } from './TabFnItem';

/** A window with a tab for each part of its function that is open now. Windows say which page shows which part. */
export abstract class OpenFnTabMediator<V extends TabView = TabView> extends TabMediator<V> {
  protected override _isAdjustPanelRight = true;
  private shownFns: FnVO[] | null = null;

  /** The page classes, by function id. */
  protected getSubMediatorCtor(): Record<number, SubClass> {
    return {};
  }

  /** In the order of the tabs. */
  protected get subFns(): FnVO[] {
    this.shownFns ??= (FnRefMgr.it.getFn(this.needFnId())?.getSubs() ?? [])
      .filter(fn => fn.isShow())
      .sort((one, other) => one.getRef()!.sort - other.getRef()!.sort || one.fnId - other.fnId);
    return this.shownFns;
  }

  protected override dealArgs(value: unknown): TabArgs {
    const jump = value as JumpFnVO | null;
    const args = TabArgs.create({ data: jump?.data });
    const index = this.subFns.findIndex(fn => fn.fnId === jump?.getFnId?.());
    if (index >= 0) Object.assign(args, { tabIndex: index, isDefaultOpen: false });
    return args;
  }

  protected override getSubNameList(): Record<number, SubClass> {
    const classes = this.getSubMediatorCtor();
    return Object.fromEntries(this.subFns.map(({ fnId }, index) => [index, classes[fnId]]));
  }

  /** One class may serve several parts. */
  protected override getSubCtor(index: number): SubClass | undefined {
    const type = super.getSubCtor(index);
    if (type) type.fnId = this.subFns[index].fnId;
    return type;
  }

  protected override addTabItems() {
    this.subFns.forEach((fn, index) => {
      const item = TabFnItem.createFromObjPool().init(index, fn.getIcon(), fn.getName());
      item.varName = `fn#${fn.fnId}`; // the bar itself goes by the item's name
      this.addTabItem(item);
    });
  }

  protected override setTabRedPoint(flag: boolean) {
    this.subFns.forEach(({ fnId }, index) => {
      const path = RPPathMgr.p2(this.preRPPath(), RPPathMgr.fnId(fnId));
      if (flag) RPMgr.setNode(this.tab.items[index], path);
      else RPMgr.removeNode(path);
    });
  }

  protected override onTabChanged(page: SubMediator, index: number) {
    const fn = this.subFns[index];
    FnUtils.markFnId(fn);
    page.fnId = fn.fnId;
  }
}
