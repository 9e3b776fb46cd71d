import { Container, type IHitArea } from 'pixi.js';
import { clock } from './clock';
import { DrawingOrder } from './DrawingOrder';
import type { NodeDescription } from './load/formats';
import { Placement } from './Placement';
import type { PointerEvent } from './Pointer';
import type { Script, ScriptClass } from './Script';
import { stopTweens } from './tween/registry';

/** Colour, blend mode and visibility are to be found anew, here and below. */
const allFlags = 15;
/** Whose children stand in another order, perhaps, than they were drawn in. */
const unsettled = new Set<Node>();
/** In a crowd somebody passes another in every frame. They are drawn in their new order so often; ms. */
const patience = 90;

/** Runs before all is drawn. A frame with much to do leaves it to the next. */
export function settleOrders() {
  if (clock.isBusy) return;
  for (const node of unsettled) if (node.destroyed || node.settleOrder()) unsettled.delete(node);
}

/**
 * A node of the game's tree: pixi's container with a size of its own, edges to hang on, a drawing order apart from the
 * child order, grey and disabled looks, and scripts. Drawings (sprites, texts) are plain pixi children; `nodes` are the
 * children of ours. Angles are `angle`, in degrees.
 */
export class Node extends Container {
  /** Field of the view that holds this node, and the type by which a description named it. */
  varName = '';
  varClass = '';
  /** On the shown tree. */
  active = false;
  override hitArea: IHitArea | null = null;
  /** Taps inside the node's own rectangle fall through; those on its children still count. */
  mouseThrough = false;

  private ownName = '';
  private ownWidth = Number.NaN;
  private ownHeight = Number.NaN;
  private data: unknown;
  private takesTaps = true;
  private isDisabled = false;
  private isGray = false;
  private grayAbove = false;
  private order = 0;
  /** A child has an order of its own, so they are not drawn as they stand. */
  private ordered: DrawingOrder | null = null;
  private settled = Number.NEGATIVE_INFINITY;
  private placement: Placement | null = null;
  private scriptList: Script[] | null = null;

  // ---- name and data

  override get name(): string {
    return this.ownName;
  }

  override set name(value: string) {
    this.ownName = value;
  }

  /** What a list hands to its cell; cells override the setter to draw themselves. */
  get dataSource(): unknown {
    return this.data;
  }

  set dataSource(value: unknown) {
    this.data = value;
  }

  // ---- children

  get nodes(): Node[] {
    return this.children.filter(child => child instanceof Node);
  }

  getNodeByName(name: string): Node | null {
    for (const child of this.children) if (child instanceof Node && child.ownName === name) return child;
    return null;
  }

  /** The first node of that name or variable in the whole subtree, this one excluded. */
  findNode(name: string): Node | null {
    for (const child of this.children) {
      if (!(child instanceof Node)) continue;
      const found = child.ownName === name || child.varName === name ? child : child.findNode(name);
      if (found) return found;
    }
    return null;
  }

  contains(node: Container | null): boolean {
    for (let each = node; each; each = each.parent) if (each === this) return true;
    return false;
  }

  removeSelf(): this {
    this.removeFromParent();
    return this;
  }

  // pixi tells of every way in which a child comes and goes by these events.
  override emit(event: string | symbol, ...args: unknown[]): boolean {
    if (event === 'added') this.onAdded();
    else if (event === 'removed') this.onRemoved(args[0] as Container);
    else if (event === 'visibleChanged') this.resizedIn(this.parent);
    // Most nodes have no listeners, and this runs several times in each node's life.
    if (!(this as unknown as { _eventsCount: number })._eventsCount) return false;
    return super.emit(event as 'added', ...(args as [Container]));
  }

  private onAdded() {
    const parent = this.parent;
    if (!(parent instanceof Node)) return;
    if (this.order) parent.orderChanged();
    this.culled = false; // that was for its former place
    this.inheritGray(parent.looksGray);
    this.place();
    parent.onChildAdded(this);
    if (parent.active) this.activate();
  }

  private onRemoved(parent: Container) {
    if (this.active) this.deactivate();
    if (parent instanceof Node && !parent.destroyed) parent.onChildRemoved(this);
  }

  /** For controls that look after their children. The child is in its place, and not yet shown. */
  protected onChildAdded(_child: Node) {}
  protected onChildRemoved(_child: Node) {}

  /** The children of a scene description that are to be built. Controls keep back what they build themselves, later. */
  childrenToBuild(children: readonly NodeDescription[], _where: string): readonly NodeDescription[] {
    return children;
  }

  /** Runs when the node joins the shown tree, children last; `onHide` when it leaves it, children first. */
  protected onShow() {}
  protected onHide() {}

  /** The stage calls it for the root; everything else follows by itself. */
  activate() {
    if (this.active || this.destroyed) return;
    this.active = true;
    this.onShow();
    if (this.scriptList) for (const script of [...this.scriptList]) script.show();
    if (this.children.length)
      for (const child of [...this.children]) if (child instanceof Node && this.active) child.activate();
  }

  deactivate() {
    if (!this.active) return;
    if (this.children.length) for (const child of [...this.children]) if (child instanceof Node) child.deactivate();
    this.active = false;
    if (this.scriptList) for (const script of [...this.scriptList]) script.hide();
    this.onHide();
  }

  // ---- size: the node's own, before its scale

  override get width(): number {
    return Number.isNaN(this.ownWidth) ? this.naturalWidth() : this.ownWidth;
  }

  override set width(value: number) {
    if (Object.is(value, this.ownWidth)) return;
    this.ownWidth = value;
    this.resized();
  }

  override get height(): number {
    return Number.isNaN(this.ownHeight) ? this.naturalHeight() : this.ownHeight;
  }

  override set height(value: number) {
    if (Object.is(value, this.ownHeight)) return;
    this.ownHeight = value;
    this.resized();
  }

  /** Sets both with one layout. */
  size(width: number, height: number): this {
    if (Object.is(width, this.ownWidth) && Object.is(height, this.ownHeight)) return this;
    this.ownWidth = width;
    this.ownHeight = height;
    this.resized();
    return this;
  }

  get hasOwnWidth(): boolean {
    return !Number.isNaN(this.ownWidth);
  }

  get hasOwnHeight(): boolean {
    return !Number.isNaN(this.ownHeight);
  }

  get displayWidth(): number {
    return this.width * Math.abs(this.scaleX);
  }

  get displayHeight(): number {
    return this.height * Math.abs(this.scaleY);
  }

  /** The size when none was set: how far the visible children reach. Controls answer with that of their drawing. */
  protected naturalWidth(): number {
    let reach = 0;
    for (const child of this.children)
      if (child instanceof Node && child.visible)
        reach = Math.max(reach, child.x - child.pivotX * child.scaleX + child.displayWidth);
    return reach;
  }

  protected naturalHeight(): number {
    let reach = 0;
    for (const child of this.children)
      if (child instanceof Node && child.visible)
        reach = Math.max(reach, child.y - child.pivotY * child.scaleY + child.displayHeight);
    return reach;
  }

  /** To be called by controls whose drawing changed its size. Places this node anew, then what hangs on its edges. */
  protected resized() {
    if (this.destroyed) return;
    this.placement?.applyAnchor(this);
    this.onResize();
    for (const child of this.children) if (child instanceof Node && child.placement) child.place();
    this.place();
    this.resizedIn(this.parent);
  }

  private resizedIn(parent: Container | null) {
    if (parent instanceof Node) parent.onChildResized(this);
  }

  protected onResize() {}

  /** Boxes that lay out their children listen here; size and visibility count. */
  protected onChildResized(_child: Node) {}

  // ---- place: distances to the parent's edges; NaN is unset

  private get placing(): Placement {
    this.placement ??= new Placement();
    return this.placement;
  }

  private edge(name: 'left' | 'right' | 'top' | 'bottom' | 'centerX' | 'centerY', value: number) {
    if (Object.is(this.placement?.[name] ?? Number.NaN, value)) return;
    this.placing[name] = value;
    this.place();
  }

  get left(): number {
    return this.placement?.left ?? Number.NaN;
  }

  set left(value: number) {
    this.edge('left', value);
  }

  get right(): number {
    return this.placement?.right ?? Number.NaN;
  }

  set right(value: number) {
    this.edge('right', value);
  }

  get top(): number {
    return this.placement?.top ?? Number.NaN;
  }

  set top(value: number) {
    this.edge('top', value);
  }

  get bottom(): number {
    return this.placement?.bottom ?? Number.NaN;
  }

  set bottom(value: number) {
    this.edge('bottom', value);
  }

  get centerX(): number {
    return this.placement?.centerX ?? Number.NaN;
  }

  set centerX(value: number) {
    this.edge('centerX', value);
  }

  get centerY(): number {
    return this.placement?.centerY ?? Number.NaN;
  }

  set centerY(value: number) {
    this.edge('centerY', value);
  }

  /** The point of the node that lies on (x, y), as a share of its size. NaN: `pivotX` and `pivotY` hold. */
  get anchorX(): number {
    return this.placement?.anchorX ?? Number.NaN;
  }

  set anchorX(value: number) {
    this.placing.anchorX = value;
    this.placing.applyAnchor(this);
    this.place();
  }

  get anchorY(): number {
    return this.placement?.anchorY ?? Number.NaN;
  }

  set anchorY(value: number) {
    this.placing.anchorY = value;
    this.placing.applyAnchor(this);
    this.place();
  }

  private place() {
    if (this.placement && this.parent instanceof Node) this.placement.apply(this, this.parent);
  }

  get pivotX(): number {
    return this.pivot.x;
  }

  set pivotX(value: number) {
    this.pivot.x = value;
    this.place();
  }

  get pivotY(): number {
    return this.pivot.y;
  }

  set pivotY(value: number) {
    this.pivot.y = value;
    this.place();
  }

  get scaleX(): number {
    return this._scale.x;
  }

  set scaleX(value: number) {
    this.scale.x = value;
    this.place();
  }

  get scaleY(): number {
    return this._scale.y;
  }

  set scaleY(value: number) {
    this.scale.y = value;
    this.place();
  }

  // ---- drawing order

  /** Siblings are drawn in rising order, equal ones as they stand; the child order stays as it is. */
  get zOrder(): number {
    return this.order;
  }

  set zOrder(value: number) {
    if (value === this.order) return;
    this.order = value;
    if (this.parent instanceof Node) this.parent.orderChanged();
  }

  private orderChanged() {
    this.ordered ??= new DrawingOrder(child => (child instanceof Node ? child.order : 0));
    if (this.collectRenderablesSimple === Container.prototype.collectRenderablesSimple)
      this.collectRenderablesSimple = this.collectInOrder;
    if (this.renderGroup ?? this.parentRenderGroup) unsettled.add(this);
  }

  /** All are collected anew only if they did change places. False when it is too early to look. */
  settleOrder(): boolean {
    if (clock.now - this.settled < patience) return false;
    this.settled = clock.now;
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group && this.ordered!.hasChanged(this.children)) group.structureDidChange = true;
    return true;
  }

  /** The children as they are drawn, rearmost first. */
  get drawingOrder(): readonly Container[] {
    return this.ordered ? this.ordered.of(this.children) : this.children;
  }

  protected childrenToDraw(): readonly Container[] {
    return this.ordered ? this.ordered.toDraw(this.children) : this.children;
  }

  /** Stands in for pixi's own method where there is an order; all other nodes are drawn at its full speed. */
  private collectInOrder(...[instructions, renderer, layer]: Parameters<Container['collectRenderablesSimple']>) {
    for (const child of this.childrenToDraw()) child.collectRenderables(instructions, renderer, layer);
  }

  /** Pixi forgets that what was drawn into a picture may be hidden with the nodes above, and fails to draw it. */
  override disableRenderGroup() {
    super.disableRenderGroup();
    this._updateFlags = allFlags;
  }

  // ---- input

  get mouseEnabled(): boolean {
    return this.takesTaps && !this.isDisabled;
  }

  set mouseEnabled(value: boolean) {
    this.takesTaps = value;
  }

  /** Grey, and takes no taps. */
  get disabled(): boolean {
    return this.isDisabled;
  }

  set disabled(value: boolean) {
    if (value === this.isDisabled) return;
    this.isDisabled = value;
    this.grayChanged();
  }

  /** Only looks grey; a tap still counts. */
  get gray(): boolean {
    return this.isGray;
  }

  set gray(value: boolean) {
    if (value === this.isGray) return;
    this.isGray = value;
    this.grayChanged();
  }

  get looksGray(): boolean {
    return this.isGray || this.isDisabled || this.grayAbove;
  }

  private inheritGray(above: boolean) {
    if (above === this.grayAbove) return;
    this.grayAbove = above;
    if (!this.isGray && !this.isDisabled) this.spreadGray();
  }

  private grayChanged() {
    this.spreadGray();
  }

  private spreadGray() {
    this.onGray(this.looksGray);
    for (const child of this.children) if (child instanceof Node) child.inheritGray(this.looksGray);
  }

  /** Controls swap their pictures and colours here. */
  protected onGray(_gray: boolean) {}

  /** What the control itself does with a pointer event, before its handlers hear of it. */
  onPointer(_event: PointerEvent) {}

  /** The control itself does something at a tap, also without handlers. */
  get answersTaps(): boolean {
    return false;
  }

  /** Whether a point, in the node's own coordinates, lies on its own body. A node without a size has none. */
  hits(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return !this.mouseThrough && x >= 0 && y >= 0 && x < this.bodyWidth() && y < this.bodyHeight();
  }

  protected bodyWidth(): number {
    return Number.isNaN(this.ownWidth) ? 0 : this.ownWidth;
  }

  protected bodyHeight(): number {
    return Number.isNaN(this.ownHeight) ? 0 : this.ownHeight;
  }

  /** Clipping nodes show, and take, only what lies inside their rectangle. */
  get clips(): boolean {
    return false;
  }

  showsAt(x: number, y: number): boolean {
    return x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  // Pointer events bring our own `PointerEvent`, not pixi's.
  // biome-ignore lint/suspicious/noExplicitAny: each event has arguments of its own
  override on(event: string | symbol, handler: (...args: any[]) => void, context?: unknown): this {
    return super.on(event as 'added', handler, context);
  }

  // biome-ignore lint/suspicious/noExplicitAny: as above
  override once(event: string | symbol, handler: (...args: any[]) => void, context?: unknown): this {
    return super.once(event as 'added', handler, context);
  }

  // biome-ignore lint/suspicious/noExplicitAny: as above
  override off(event: string | symbol, handler?: (...args: any[]) => void, context?: unknown): this {
    return super.off(event as 'added', handler, context);
  }

  /** All handlers of one kind, or of every kind. */
  offAll(type?: string): this {
    this.removeAllListeners(type);
    return this;
  }

  // ---- scripts

  get scripts(): readonly Script[] {
    return this.scriptList ?? [];
  }

  /** On a shown node the script wakes before this returns; `props` are set before it wakes. */
  addScript<T extends Script>(type: ScriptClass<T>, props?: Partial<T>): T {
    const script = type.create ? type.create() : new type();
    Object.assign(script, props);
    this.scriptList ??= [];
    this.scriptList.push(script);
    script.join(this);
    if (this.active) script.show();
    return script;
  }

  getScript<T extends Script>(type: ScriptClass<T>): T | null {
    if (this.scriptList) for (const script of this.scriptList) if (script instanceof type) return script;
    return null;
  }

  removeScript(script: Script) {
    const index = this.scriptList?.indexOf(script) ?? -1;
    if (index < 0) return;
    this.scriptList!.splice(index, 1);
    script.leave();
  }

  removeScripts() {
    if (this.scriptList) for (const script of [...this.scriptList]) this.removeScript(script);
  }

  // ---- end

  /** Ends the whole subtree with its scripts, timers and tweens. Pooled nodes override it and go back to their pool. */
  override destroy(options?: Parameters<Container['destroy']>[0]) {
    if (this.destroyed) return;
    if (this.active) this.deactivate();
    this.removeScripts();
    clock.clearAll(this);
    stopTweens(this);
    this.onDestroy();
    super.destroy(options ?? { children: true });
  }

  protected onDestroy() {}
}
