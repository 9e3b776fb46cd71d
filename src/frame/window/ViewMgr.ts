import { Image } from '#engine/controls/Image';
import { guarded } from '#engine/errors';
import { countAsWork } from '#engine/idle';
import { stage } from '#engine/Stage';
import { single } from '#mvc/instances';
import type { Mediator } from '#mvc/Mediator';
import { AppFacade } from '../AppFacade';
import { AssetsMgr } from '../assets/AssetsMgr';
import { SysLog, throwErr } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { adaptWindow } from '../screen/DeviceAdaptation';
import { DeviceMgr } from '../screen/DeviceMgr';
import { services } from '../services';
import { hasQueryStr } from '../settings/toBoolean';
import { Lang } from '../texts/Lang';
import { delay } from '../util/wrappers';
import { afterPictures } from './afterPictures';
import type { BaseMediator } from './BaseMediator';
import type { Layer } from './Layer';
import { LayerMgr } from './LayerMgr';
import { BlankMask, BlurMask, Loading } from './overlays';

export interface WindowClass {
  // biome-ignore lint/suspicious/noExplicitAny: every window takes arguments of its own
  new (name: string, args?: any): BaseMediator;
  NAME: string;
  fnId?: number;
}

/** In which it gets dark and bright again behind a dialog, in ms: as long as one opens or closes. */
const fadingTime = 200;

/**
 * The open windows, the newest on top; one for each name. Opening and closing take effect 1 ms after the call, in the
 * order of the calls.
 */
export class ViewMgr {
  private stack: BaseMediator[] = [];
  private mask: BlurMask | null = null;
  private lock: BlankMask | null = null;
  private loading: Loading | null = null;
  /** A window is on its way out. */
  private popRunning = false;
  /** Calls that are about to take effect. */
  private asked = 0;
  private readonly moving = new Set<BaseMediator>();
  /** Their pictures are on their way. */
  private readonly unseen = new Set<BaseMediator>();
  /** The page's own picture still hides all windows: nobody would see how one opens. */
  isHidden = false;

  static get it(): ViewMgr {
    return single(ViewMgr);
  }

  /** Windows are being asked for, or open and close. */
  get isBusy(): boolean {
    return this.asked > 0 || this.moving.size > 0 || this.unseen.size > 0 || !!this.mask?.isFading;
  }

  /** After the layers are made, before the first window. */
  init() {
    this.mask = new BlurMask();
    this.mask.setAlpha(0.5);
    this.mask.on('click', this.onMaskClick, this);
    LayerMgr.it.uiLayer.addChild(this.mask);
    this.lock = new BlankMask();
    this.loading = new Loading(1600);
    LayerMgr.it.topLayer.addChild(this.lock, this.loading);
    AppFacade.dsp.on(NotifyName.StageResize, this, this.onResize);
    if (hasQueryStr('wxGame')) this.addHostCapsule();
  }

  /** Where a mini-game host has its own buttons, for a page that tries how screens look there. */
  private addHostCapsule() {
    const capsule = new Image();
    Object.assign(capsule, { skin: 'single/other/wx.png', scaleX: 1.8, scaleY: 1.8, right: 30 });
    capsule.top = DeviceMgr.topHeight + 32;
    LayerMgr.it.topLayer.addChild(capsule);
  }

  static getLayer(window: BaseMediator): Layer | undefined {
    return LayerMgr.it.getLayer(window.getLayerType());
  }

  // ---- questions

  getTop(): BaseMediator | undefined {
    return this.stack.at(-1);
  }

  /** Also true for script views, and for a window on its way out. */
  has(name: string): boolean {
    return AppFacade.it.hasMediator(name);
  }

  getMediator(name: string): Mediator | null {
    return AppFacade.it.retrieveMediator(name) as Mediator | null;
  }

  isMediatorShowing(name: string): boolean {
    return this.stack.some(window => window.mediatorName === name);
  }

  /** One of the windows that are open does. */
  get tellsPower(): boolean {
    return this.stack.some(window => window.tellsPower);
  }

  getMediatorCount(): number {
    return this.stack.length;
  }

  getNameList(): string {
    return this.stack.map(window => window.mediatorName).join(',');
  }

  /** Names on the stack, the bottom first. */
  get names(): string[] {
    return this.stack.map(window => window.mediatorName);
  }

  // ---- opening

  push(type: WindowClass, args?: unknown) {
    this.pushMediator(type.NAME, type, args);
  }

  pushMediator(name: string, type: WindowClass, args?: unknown) {
    if (!name) throwErr(Lang.p144);
    this.asked++;
    this.open(name, type, args);
  }

  private readonly open = delay((name: string, type: WindowClass, args: unknown) => {
    this.asked--;
    SysLog.info(`打开界面 ${name}`);
    this.popRunning = false;
    const held = AppFacade.it.retrieveMediator(name) as BaseMediator | null;
    if (!held) {
      AssetsMgr.it.openViewAsset(name);
      const window = new type(name, args);
      window.init();
      this.add(window);
      return;
    }
    held.args = args;
    guarded(() => held.onReopen());
    if (this.stack.includes(held)) this.bringToTop(held);
    else {
      held.removeTween(); // it was closing: now it stays
      held.view.mouseEnabled = true;
      held.setVisible(true); // another one may have covered it
      this.add(held);
    }
  });

  private add(window: BaseMediator) {
    const layer = ViewMgr.getLayer(window);
    if (!layer) return;
    layer.addChild(window.view);
    this.stack.push(window);
    if (window.tellsPower) services.tips.holdPower();
    AppFacade.it.registerMediator(window);
    this.completePush(window);
    if (this.isHidden || !window.isEnableEffect()) {
      window.onPushTweenDone();
      return;
    }
    this.moving.add(window);
    window.addPushTween(() => {
      this.moving.delete(window);
      window.onPushTweenDone();
    });
  }

  private bringToTop(window: BaseMediator) {
    if (this.getTop() === window) return;
    window.setVisible(true);
    ViewMgr.getLayer(window)?.addChild(window.view);
    this.stack = [...this.stack.filter(each => each !== window), window];
    this.completePush(window);
    window.onPushTweenDone();
  }

  private completePush(window: BaseMediator) {
    adaptWindow(window);
    if (!window.isDialog()) this.cover(window);
    else if (this.isHidden) this.adjustMask();
    else this.changeMask();
  }

  /** What lies below stays in sight until there is something to see instead. */
  private cover(window: BaseMediator) {
    if (this.unseen.has(window)) return; // asked for again meanwhile
    this.unseen.add(window);
    afterPictures(window.view, () => {
      this.unseen.delete(window);
      this.adjustMask();
      const index = this.stack.indexOf(window);
      if (index > 0) this.setBelow(index - 1, false);
    });
  }

  // ---- closing

  /** From now on nothing in the window can be tapped: a hasty second tap must not buy or answer once more. */
  popMediator(window: BaseMediator) {
    if (this.stack.includes(window)) window.view.mouseEnabled = false;
    stage.input.spendTap();
    this.asked++;
    this.close(window);
  }

  private readonly close = delay((window: BaseMediator) => {
    this.asked--;
    if (!this.stack.includes(window)) return;
    this.popRunning = true;
    const wasTop = this.getTop() === window;
    this.stack = this.stack.filter(each => each !== window);
    if (!window.isEnableEffect()) {
      this.completePop(window, wasTop && window.isDialog());
      return;
    }
    this.moving.add(window);
    if (wasTop && window.isDialog()) this.brighten();
    window.addPopTween(() => this.completePop(window));
  });

  /** The screen below comes back, whatever fails in one of the windows. It may still be getting bright. */
  private completePop(window: BaseMediator, softly = false) {
    SysLog.info(`关闭界面 ${window.mediatorName}`);
    this.moving.delete(window);
    this.popRunning = false;
    guarded(() => window.onPopTweenDone());
    guarded(() => AppFacade.it.removeMediator(window.mediatorName));
    if (softly) this.changeMask();
    else this.adjustMask();
    const top = this.getTop();
    if (top) {
      adaptWindow(top);
      guarded(() => top.onReActive());
      guarded(() => AppFacade.it.eventAll(NotifyName.ReActiveView, top));
    }
    if (!window.isDialog()) this.setBelow(this.stack.length - 1, true);
  }

  pop() {
    this.getTop()?.destroy();
  }

  popByName(name: string) {
    (AppFacade.it.retrieveMediator(name) as BaseMediator | null)?.destroy();
  }

  /** Closes that window and all above it. */
  popTopByName(name: string) {
    const index = this.stack.findIndex(window => window.mediatorName === name);
    if (index >= 0) for (const window of this.stack.slice(index)) window.destroy();
  }

  /** At once, and without tweens. */
  popAllWithoutMainUI() {
    while (this.stack.length > 1) this.completePop(this.stack.pop()!);
    const [bottom] = this.stack;
    if (bottom) AppFacade.it.eventAll(NotifyName.ReActiveView, bottom);
  }

  popAll() {
    const windows = this.stack;
    this.stack = [];
    for (const window of windows.reverse()) this.completePop(window);
  }

  // ---- what lies below

  /** Shows or hides from there down to the first full-screen window. */
  private setBelow(from: number, visible: boolean) {
    for (let index = from; index >= 0; index--) {
      const window = this.stack[index];
      window.setVisible(visible);
      if (!window.isDialog()) return;
    }
  }

  /** How dark it is behind the top window. */
  private get veil(): number {
    const top = this.getTop();
    return this.stack.length > 1 && top?.isDialog() ? top.maskAlpha : 0;
  }

  private adjustMask() {
    const { mask, veil } = this;
    if (!mask) return;
    mask.setAlpha(veil);
    if (veil > 0) LayerMgr.it.uiLayer.setChildIndex(mask, this.maskPlace);
    mask.show(veil > 0);
  }

  /** Just below the topmost window; when the one above it has gone, the mask itself is on top. */
  private get maskPlace(): number {
    const { uiLayer } = LayerMgr.it;
    const mask = this.mask!;
    const top = uiLayer.nodes.filter(node => node !== mask).at(-1);
    if (!top) return 0;
    const place = uiLayer.getChildIndex(top);
    return uiLayer.getChildIndex(mask) < place ? place - 1 : place;
  }

  /** The same for the eyes to follow: while a dialog opens, or when it has gone at once. */
  private changeMask() {
    const { mask, veil } = this;
    const layer = LayerMgr.it.uiLayer;
    if (!mask) return;
    if (!mask.visible) mask.setAlpha(0);
    else if (layer.getChildIndex(mask) !== this.maskPlace) mask.handDown();
    if (veil > 0) layer.setChildIndex(mask, this.maskPlace);
    mask.show(veil > 0);
    mask.fadeTo(veil, veil, fadingTime);
  }

  /** While the top dialog closes. */
  private brighten() {
    const { mask, veil } = this;
    if (veil > 0) mask?.placeLower(this.getTop()!.view);
    mask?.fadeTo(0, veil, fadingTime);
  }

  private onMaskClick() {
    const top = this.getTop();
    if (!this.popRunning && top?.isDialog() && top.isCloseOnSide()) top.destroy();
  }

  private onResize() {
    for (const window of this.stack) adaptWindow(window);
  }

  // ---- overlays

  /** Not counted: the last call holds. */
  enableLock(flag: boolean) {
    this.lock?.show(flag);
  }

  /** For waits in which nothing may be tapped. Ordinary requests do without. */
  showLoading(flag: boolean) {
    this.loading?.show(flag);
  }

  clearLoading() {
    this.loading?.clear();
  }
}

countAsWork(() => ViewMgr.it.isBusy);
