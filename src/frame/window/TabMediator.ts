import { clock } from '#engine/clock';
import type { Panel } from '#engine/controls/Panel';
import type { Tab } from '#engine/controls/Tab';
import type { Node } from '#engine/Node';
import type { View } from '#engine/scene/View';
import { tween } from '#engine/tween/Tween';
import { AppFacade } from '../AppFacade';
import { throwErr } from '../log/loggers';
import { services } from '../services';
import { Lang } from '../texts/Lang';
import { SubMediator } from './SubMediator';
import { TabArgs } from './TabArgs';

export interface SubClass {
  // biome-ignore lint/suspicious/noExplicitAny: pages take arguments of their own
  new (name: string, args?: any): SubMediator;
  NAME: string;
  fnId?: number;
}

export interface TabView extends View {
  tab: Tab;
  /** Holds the pages. */
  boxView: Node;
  /** Scrolls the tab bar. */
  panel?: Panel;
}

/** In which a tab that was half in sight comes out; ms. */
const slideTime = 150;

/** A window whose tabs show pages. A page is made when its tab is first chosen, and lives as long as the window. */
export abstract class TabMediator<V extends TabView = TabView> extends SubMediator<V, TabArgs> {
  protected override _isSub = false;
  /** Chooses a tab while the window opens. */
  protected _isSetDefaultTab = true;
  /** Prefers the first tab with a red point, unless a certain one was asked for. */
  protected _isDefaultToRPTab = false;
  /** Locked tabs stand behind the open ones. */
  protected _isPutOpenTabAtFirst = false;
  protected _isAdjustPanelRight = false;
  protected _selectedIndex = -1;
  protected _lastSelectedIndex = -1;
  protected _subArr: (SubMediator | undefined)[] = [];

  /** The page classes, by tab index. */
  protected abstract getSubNameList(): Readonly<Record<number, SubClass>>;

  protected override dealArgs(value: unknown): TabArgs {
    return TabArgs.create(value as object);
  }

  protected get tabArgs(): TabArgs {
    return this._args;
  }

  get selectedIndex(): number {
    return this._selectedIndex;
  }

  get tab(): Tab {
    return this.view.tab;
  }

  get boxView(): Node {
    return this.view.boxView;
  }

  getSubMediator(index: number): SubMediator | undefined {
    return this._subArr[index];
  }

  protected getSubCtor(index: number): SubClass | undefined {
    return this.getSubNameList()[index];
  }

  // ---- hooks

  protected onBeforeTabChanged(_page: SubMediator, _index: number) {}
  protected onTabChanged(_page: SubMediator, _index: number) {}
  protected getSubArgs(_index: number): unknown {
    return null;
  }
  protected addTabItems() {}
  protected setTabRedPoint(_flag: boolean) {}
  protected setSubTitle(_index: number) {}
  protected showLockTip(_index: number) {}
  protected isTabOpen(_index: number): boolean {
    return true;
  }

  // ---- building the bar

  onInitUI() {
    this.addTabItems();
    this.boxView.mouseThrough = true;
    if (this.view.panel) this.view.panel.hScrollBarSkin = '';
    this.tab.selectHandler = index => this.onTabHandler(index);
    this.setTabRedPoint(true);
    this.layoutTabs();
    const firstOpen = this.checkTabOpen();
    if (this._isSetDefaultTab) this.setDefaultTabIndex(firstOpen);
    if (this._isAdjustPanelRight) this.adjustPanelRight();
  }

  protected addTabItem(item: Node, autoLayout = true) {
    this.tab.addItem(item, autoLayout);
  }

  protected layoutTabs() {
    const { items, space } = this.tab;
    if (items.length > 4) this.tab.width = items.reduce((sum, item) => sum + item.width + space, -space);
  }

  /** Greys what is locked. Returns the first open tab, or -1. */
  protected checkTabOpen(): number {
    let first = -1;
    this.tab.items.forEach((item, index) => {
      item.gray = !this.isTabOpen(index);
      if (!item.gray && first < 0) first = index;
    });
    clock.frameOnce(1, this, this.placeItems);
    return first;
  }

  private placeItems() {
    const { items, space } = this.tab;
    if (this._isPutOpenTabAtFirst) {
      const ordered = [...items.filter(item => !item.gray), ...items.filter(item => item.gray)];
      ordered.forEach((item, slot) => {
        item.x = (item.width + space) * slot;
      });
    }
    this.layoutTabs();
    this.bringTabIntoSight();
  }

  protected adjustPanelRight() {
    const { items, space } = this.tab;
    if (this.view.panel && items.length)
      this.view.panel.width = Math.min(570, items[0].width * items.length + space * (items.length - 1));
  }

  protected setDefaultTabIndex(firstOpen: number) {
    const { tabIndex, isDefaultOpen } = this.tabArgs;
    const wanted = this._isDefaultToRPTab && isDefaultOpen ? this.getRedPointTabIndex(this.tab) : tabIndex;
    const index = Math.max(wanted, firstOpen);
    if (this.tab.selectedIndex === index) this.onTabHandler(index);
    else this.tab.selectedIndex = index;
  }

  protected getRedPointTabIndex(tab: Tab): number {
    return Math.max(
      0,
      tab.items.findIndex(item => services.redPoints.isShowByNode(item)),
    );
  }

  // ---- choosing

  /** Selects a tab by code and returns its page. */
  showTab(index: number): SubMediator | undefined {
    if (!(index >= 0 && index < this.tab.items.length)) return undefined;
    this.tab.selectedIndex = index;
    return this._subArr[index];
  }

  protected onTabHandler(index: number) {
    if (!(index >= 0) || index === this._selectedIndex) return;
    if (!this.isTabOpen(index)) {
      this.showLockTip(index);
      this.tab.selectedIndex = this._selectedIndex;
      return;
    }
    this.leavePage();
    this._selectedIndex = index;
    this.enterPage(index);
    clock.callLater(this, this.bringTabIntoSight);
  }

  /** The bar scrolls no farther than it must. */
  private bringTabIntoSight() {
    const { panel } = this.view;
    const item = this.tab.items[this._selectedIndex];
    const bar = panel?.hScrollBar;
    if (!panel || !item || !bar) return;
    const left = this.tab.x + item.x;
    const value = Math.min(left, Math.max(bar.value, left + item.width - panel.width));
    if (value === bar.value) return;
    bar.stopScroll();
    tween(bar, { value }, slideTime, { replace: true });
  }

  /** Another window may have borrowed the page that is shown here, and closed with it. */
  override onReActive() {
    const index = this._selectedIndex;
    if (index >= 0 && this._subArr[index]?.view.parent !== this.boxView) this.enterPage(index);
  }

  private leavePage() {
    const index = this._selectedIndex;
    if (index < 0) return;
    this._lastSelectedIndex = index;
    const page = this._subArr[index];
    if (page?.view.parent !== this.boxView) return;
    this.onBeforeTabChanged(page, index);
    page.byBeforeTabChanged(index);
    page.setVisible(false);
  }

  private enterPage(index: number) {
    this.createSub(index);
    const page = this._subArr[index];
    if (!page) return;
    page.setVisible(true);
    this.setSubTitle(index);
    this.onTabChanged(page, index);
    page.byTabChanged(index);
  }

  /** Makes the tab's page, or takes the one that is there, if need be from another tab or window. */
  protected createSub(index: number) {
    const type = this.getSubCtor(index) ?? throwErr(`${Lang.p174}index:${index}`);
    const held = AppFacade.it.retrieveMediator(type.NAME) as SubMediator | null;
    if (held) {
      if (held.view.parent !== this.boxView) this.boxView.addChild(held.view);
      held.fnId = type.fnId ?? null;
      held.onReuse(index);
      this._subArr[index] = held;
      return;
    }
    const page = new type(type.NAME, this.getSubArgs(index));
    page.init();
    this.dealSubUI(page.view);
    AppFacade.it.registerMediator(page);
    this._subArr[index] = page;
  }

  protected dealSubUI(view: View) {
    view.mouseThrough = true;
    Object.assign(view, { left: 0, right: 0, top: 0, bottom: 0 });
    this.boxView.addChild(view);
  }

  removeAllSub() {
    for (const page of new Set(this._subArr))
      if (page?.view.parent === this.boxView) AppFacade.it.removeMediator(page.mediatorName);
    this._subArr = [];
  }

  override onClose() {
    this.setTabRedPoint(false);
    this._selectedIndex = -1;
    this._lastSelectedIndex = -1;
    clock.clear(this, this.placeItems);
    this.removeAllSub();
    this.tab.selectHandler = null;
    this.tab.selectedIndex = -1;
  }
}
