import { clock } from '#engine/clock';
import type { Button } from '#engine/controls/Button';
import type { Image } from '#engine/controls/Image';
import { guarded } from '#engine/errors';
import { loader } from '#engine/load/Loader';
import type { Node } from '#engine/Node';
import type { PointerEvent } from '#engine/Pointer';
import type { View } from '#engine/scene/View';
import type { Label } from '#engine/text/Label';
import { strongOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { Mediator } from '#mvc/Mediator';
import { AppFacade } from '../AppFacade';
import { AniMgr } from '../animation/AniMgr';
import { AssetsMgr } from '../assets/AssetsMgr';
import { ELayerType } from '../enums/client';
import { throwErr } from '../log/loggers';
import { NotifyName } from '../names/NotifyName';
import { services } from '../services';
import { GameSetting } from '../settings/GameSetting';
import { Lang } from '../texts/Lang';
import { showRule } from '../ui/rules';
import { addDebugLabels } from './debugLabels';
import { letGo } from './letGo';
import { ViewMgr } from './ViewMgr';

/** Controls that the base looks after where a view has them. */
export interface WindowView extends View {
  btnClose?: Node;
  btnBack?: Node;
  mainTitle?: View & { btnClose?: Button };
  lblTitle?: Label;
  imgTips?: Image;
  imgBg?: Image;
}

/**
 * The base of every window: a mediator that owns one view, and everything loaded or timed under its name. `init` sets
 * the flags and makes the view; `onInitUI` fills it. `A` is what it is opened with, declared in `WindowArgs` as well. A
 * window that was closed is never used again.
 */
export abstract class BaseMediator<V extends View = View, A = unknown> extends Mediator {
  /** One number for each opening of any window; its closing bears the same. */
  private static lastLogId = 0;

  protected _args = null as A;
  protected _fnId: number | null;
  protected _isDialog = false;
  protected _isCloseOnSide = false;
  protected _isEnableEffect = false;
  protected _canClose = true;
  /** How dark the screen behind the dialog becomes; 0 leaves it alone. */
  maskAlpha = 0.7;
  /** The text behind the rule icon. */
  protected _ruleId = 0;
  /** Atlases and images that the window owns. */
  protected _atlasNames: string[] | null = null;
  /** Announces its opening and closing. */
  protected _isEventSwitch = false;
  protected _uiIds: string[] | null = null;
  protected _logGUId = 0;
  protected _logStayTime = -1;
  protected _dialogFullScreen = false;
  protected _foldPadFull = false;
  /** Shows for itself how somebody's power grows. What that means for the whole crew is told afterwards. */
  readonly tellsPower: boolean = false;

  constructor(name: string, args?: unknown) {
    super(name);
    this._fnId = (this.constructor as { fnId?: number }).fnId ?? null;
    this.args = args ?? null;
  }

  abstract init(): void;
  abstract onInitUI(): void;

  // ---- what it is

  set args(value: unknown) {
    this._args = this.dealArgs(value);
  }

  getArgs(): A {
    return this._args;
  }

  /** Turns what was pushed into what the window works with. */
  protected dealArgs(value: unknown): A {
    return value as A;
  }

  get fnId(): number | null {
    return this._fnId;
  }

  set fnId(value: number | null) {
    this._fnId = value;
  }

  get logGUId(): number {
    return this._logGUId;
  }

  /** A dialog that is laid out like a full-screen window. */
  get dialogFullScreen(): boolean {
    return this._dialogFullScreen;
  }

  set dialogFullScreen(value: boolean) {
    this._dialogFullScreen = value;
  }

  /** Reaches to the edges of wide screens. */
  get foldPadFull(): boolean {
    return this._foldPadFull;
  }

  set foldPadFull(value: boolean) {
    this._foldPadFull = value;
  }

  get view(): V {
    return this.viewComponent as V;
  }

  private get parts(): WindowView {
    return this.viewComponent as WindowView;
  }

  getLayerType(): ELayerType {
    return ELayerType.UI;
  }

  isSetFnId(): boolean {
    return (this._fnId ?? 0) > 0;
  }

  isDialog(): boolean {
    return this._isDialog;
  }

  isEnableEffect(): boolean {
    return this._isEnableEffect;
  }

  isCloseOnSide(): boolean {
    return this._canClose && this._isCloseOnSide;
  }

  /** A dialog with an effect can be closed beside it only when it has opened all the way. */
  protected toDialog(effect = true, closeOnSide = true) {
    this._isDialog = true;
    this._isCloseOnSide = closeOnSide;
    this._isEnableEffect = effect;
    this._canClose = !effect;
  }

  // ---- hooks

  /** First step of the removal. */
  onClose() {}
  /** Pushed again while it was open; the new arguments are there. */
  onReopen() {}
  /** On top again, since the window above it closed. */
  onReActive() {}
  onPopTweenDone() {}
  /** Tells the tutorial of its targets, by `setGuideUI`. */
  protected collectGuideNode() {}

  onPushTweenDone() {
    this._canClose = true;
  }

  isVisible(): boolean {
    return this.view.visible;
  }

  setVisible(flag: boolean) {
    this.view.visible = flag;
    this.onVisibleUI(flag);
  }

  protected onVisibleUI(flag: boolean) {
    if (!flag) return;
    this.collectGuideNode();
    collectTargets(this.view);
  }

  // ---- registration and removal, step by step

  override onRegister() {
    if (this._atlasNames) AssetsMgr.it.add(this._atlasNames, this.mediatorName);
    guarded(() => this.onInitUI());
    this.view.varName = this.view.constructor.name;
    this.getCloseBtn()?.on('click', this.onBtnClose, this);
    this.parts.btnBack?.on('click', this.onBtnClose, this);
    this.setOwnTitle();
    this.setRuleIcon();
    this.onVisibleUI(true);
    this.eventSwitch(NotifyName.MediatorOpen);
    if (!this._isEnableEffect) services.guide.sendEvent(this._uiIds, true);
    this.logEvent(true);
    if (GameSetting.showLabel) clock.once(1000, this, this.label);
  }

  private label() {
    addDebugLabels(this.view, this.mediatorName);
  }

  private setOwnTitle() {
    const name = this.parts.lblTitle && this.isSetFnId() ? services.functions.nameOf(this._fnId!) : '';
    if (name) this.setTitle(name);
  }

  private setRuleIcon() {
    const { imgTips } = this.parts;
    if (!imgTips || this._ruleId <= 0) return;
    imgTips.visible = true;
    imgTips.on('click', (event: PointerEvent) => {
      event.stopPropagation();
      showRule(this._ruleId);
    });
  }

  override onRemove() {
    const name = this.mediatorName;
    if (this._isEnableEffect) this.removeTween();
    guarded(() => this.onClose());
    if (this._uiIds) services.guide.removeList(this._uiIds);
    else services.guide.sendEvent(null, false);
    this._uiIds = null;
    this.view?.destroy();
    this.eventSwitch(NotifyName.MediatorClose);
    AssetsMgr.it.remove(name);
    AniMgr.it.removeNoUseAnis(name);
    loader.clearGroup(name);
    clock.clearAll(this);
    letGo(this);
    AssetsMgr.it.closeViewAsset(name);
    this._atlasNames = null;
    this._args = null as A;
    this._fnId = null;
    this.logEvent(false);
  }

  protected eventSwitch(name: typeof NotifyName.MediatorOpen | typeof NotifyName.MediatorClose) {
    if (this._isEventSwitch) AppFacade.it.eventAll(name, this);
  }

  /** Tells the log when it opened, and how long it stayed. */
  protected logEvent(open: boolean) {
    const { behaviour } = services;
    const now = clock.date();
    if (open) this._logGUId = ++BaseMediator.lastLogId;
    this._logStayTime = open ? now : now - this._logStayTime;
    const kind = open ? 'open_view' : 'close_view';
    behaviour.sendResult(kind, this.mediatorName, this._logGUId, ViewMgr.it.getNameList(), this._logStayTime);
    if (!open) behaviour.removeView(this.mediatorName);
  }

  // ---- what it owns

  collectAsset(url: string) {
    if (!url) return;
    this._atlasNames ??= [];
    if (!this._atlasNames.includes(url)) this._atlasNames.push(url);
    AssetsMgr.it.set(url, this.mediatorName);
  }

  enableLock(flag: boolean) {
    ViewMgr.it.enableLock(flag);
  }

  // ---- opening and closing

  addPushTween(done: () => void) {
    const { view } = this;
    view.scale.set(0);
    tween(view, { scaleX: 1.05, scaleY: 1.05 }, 200, {
      done: () => tween(view, { scaleX: 1, scaleY: 1 }, 100, { done }),
    });
  }

  addPopTween(done: () => void) {
    const { view } = this;
    if (!view || view.destroyed) done();
    else tween(view, { scaleX: 0, scaleY: 0 }, 200, { ease: strongOut, done, replace: true }); // it may still be opening
  }

  removeTween() {
    if (this.view && !this.view.destroyed) stopTweens(this.view);
  }

  getBtnClose(): Node | undefined {
    return this.parts?.btnClose;
  }

  protected getCloseBtn(): Node | undefined {
    return this.parts.mainTitle ? this.parts.mainTitle.btnClose : this.parts.btnClose;
  }

  protected onBtnClose(event?: PointerEvent) {
    const operation = event && services.behaviour.operationOf(event.currentTarget);
    if (operation) services.behaviour.bindView(this.mediatorName, operation);
    this.destroy();
  }

  destroy() {
    ViewMgr.it.popMediator(this);
  }

  // ---- title, background, red points

  setTitle(text: string, font?: string, color?: string) {
    const { lblTitle } = this.parts;
    if (!lblTitle) return;
    lblTitle.text = text;
    if (font) lblTitle.font = font;
    if (color) lblTitle.color = color;
    lblTitle.visible = true;
  }

  setBg(skin: string) {
    if (this.parts.imgBg) this.parts.imgBg.skin = skin;
  }

  /** The path of the window's function, with all that stands above it. */
  protected preRPPath(): string {
    return services.redPoints.prePath(this.needFnId());
  }

  protected rpPath(): string {
    return `RP_${this.needFnId()}`;
  }

  protected needFnId(): number {
    return this.isSetFnId() ? this._fnId! : throwErr(Lang.p231);
  }

  // ---- targets of the tutorial

  setGuideUI(id: string, target: Node | (() => Node | null | undefined), notify = false) {
    this._uiIds ??= [];
    if (!this._uiIds.includes(id)) this._uiIds.push(id);
    services.guide.set(id, target, notify);
  }

  removeGuideUI(id: string, notify = false) {
    const index = this._uiIds?.indexOf(id) ?? -1;
    if (index < 0) return;
    this._uiIds!.splice(index, 1);
    services.guide.remove(id, notify);
  }
}

/** Scripts anywhere in a tree may have targets for the tutorial. */
function collectTargets(node: Node) {
  for (const script of node.scripts) (script as { collectGuideNode?(): void }).collectGuideNode?.();
  for (const child of node.nodes) collectTargets(child);
}
