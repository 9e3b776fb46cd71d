import type { Node } from '#engine/Node';
import { ObjPool, type Pooled } from '#frame/util/ObjPool';
import { MapFacade } from '#world/facade/MapFacade';
import { ScenePos } from '#world/scene/ScenePos';
import { displays, type IDisplay, type IShown } from '../displays';
import type { EActorState, ESpriteType } from '../enums';
import type { SpineSpriteVO } from '../records/SpineSpriteVO';
import { StateMachine } from '../states/StateMachine';

/** Whoever has fallen behind walks so much faster. */
const hurry = 1.4;
/** Hurt numbers appear so far above the head; pixels. */
const overHead = 15;

/**
 * The root of all that stands on the map: a record, a display, a place and a state machine. Actors are pooled: the same
 * object is somebody else later, so keep ids, not actors.
 */
export abstract class Actor implements Pooled {
  isReuse = false;
  isRecycled = false;
  /** Whether it looks where it goes. */
  isTurnable = true;
  fellBehind = false;
  displayUpdate = false;
  protected readonly stateMachine = new StateMachine();
  protected record: SpineSpriteVO | null = null;
  /** It has moved, and who is near does not know yet. */
  protected needsSync = false;
  private shown: IDisplay | null = null;
  private readonly place = new ScenePos();
  private ownSpeed = 1;

  abstract readonly type: ESpriteType;

  getID(): number {
    return this.record?.getID() ?? -1;
  }

  /** The server knows what it sends off by its sender. */
  getOwnerID(): number {
    return this.getID();
  }

  initActor(vo: SpineSpriteVO) {
    this.place.clear();
    this.bindVO(vo);
    this.bindDisplay();
    this.init();
    this.registerStates();
  }

  bindVO(vo: SpineSpriteVO | null) {
    if (vo) this.record = vo;
  }

  bindDisplay() {
    if (this.shown || !this.record) return;
    this.shown = displays.create(this.record.type);
    this.shown.owner = this as unknown as IShown;
  }

  init() {}

  abstract registerStates(): void;

  get vo(): SpineSpriteVO | null {
    return this.record;
  }

  // ---- how it looks

  get display(): IDisplay | null {
    return this.shown;
  }

  set display(display: IDisplay | null) {
    this.shown = display;
  }

  addTo(container: Node | null) {
    if (!this.shown || !container) return;
    container.addChild(this.shown);
    this.displayUpdate = true;
  }

  dropDisplay() {
    const display = this.shown;
    this.shown = null;
    if (!display || display.destroyed) return;
    display.clear();
    display.destroy({ children: true });
  }

  get aniPath(): string {
    return this.record?.getAniPath() ?? '';
  }

  get scale(): number {
    return this.record?.getScale() ?? 1;
  }

  get mountId(): number {
    return 0;
  }

  get beHitDisplay(): Node | null {
    return this.shown?.beHitDisplay ?? null;
  }

  get hurtPosX(): number {
    return this.place.x;
  }

  get hurtPosY(): number {
    const { shown } = this;
    return this.place.y - (shown ? shown.cfgHeight * shown.scaleY : 0) - overHead;
  }

  get bodyY(): number {
    const { shown } = this;
    return this.place.y + (shown ? shown.posBody[1] * shown.scaleY : 0);
  }

  /** In stage coordinates. */
  checkClick(x: number, y: number): boolean {
    const { shown } = this;
    if (!shown) return false;
    const point = shown.toLocal({ x, y });
    return shown.hits(point.x, point.y);
  }

  /** Whether a place of the world lies on its body. */
  covers({ x, y }: { x: number; y: number }): boolean {
    const { shown, place } = this;
    return !!shown && shown.hits((x - place.x) / shown.scaleX, (y - place.y) / shown.scaleY);
  }

  // ---- where it is

  get pos(): ScenePos {
    return this.place;
  }

  get x(): number {
    return this.place.x;
  }

  get y(): number {
    return this.place.y;
  }

  get dir(): number {
    return this.place.dir;
  }

  set dir(value: number) {
    this.place.dir = value;
    this.shown?.updateDir();
  }

  setPos(x: number, y: number, dir?: number) {
    const { place, shown } = this;
    place.x = x;
    place.y = y;
    if (shown) {
      shown.position.set(x, y);
      shown.zOrder = y;
    }
    if (dir !== undefined) this.dir = dir;
    this.needsSync = true;
  }

  // ---- walking

  get speed(): number {
    return this.ownSpeed;
  }

  set speed(value: number) {
    this.ownSpeed = value;
  }

  /** Pixels in this frame. */
  get mapMoveSpeed(): number {
    return this.actorInMapSpeed * (this.fellBehind ? hurry : 1);
  }

  get actorInMapSpeed(): number {
    return MapFacade.moveSpeed;
  }

  /** It walks that way. */
  turnTo(angle: number) {
    this.dir = angle;
  }

  /** It wants to walk and cannot. */
  onBlocked() {}

  // ---- what it does

  update() {
    this.stateMachine.update();
    if (this.displayUpdate && this.shown?.visible) this.shown.update();
  }

  changeState(state: EActorState, argument?: unknown) {
    this.stateMachine.changeState(state, argument);
  }

  getCurState(): EActorState {
    return this.stateMachine.getCurState();
  }

  isStateOf(state: EActorState): boolean {
    return this.stateMachine.getCurState() === state;
  }

  addTimeState(state: EActorState, start: number, duration: number, argument?: unknown): boolean {
    return this.stateMachine.addTimeState(state, start, duration, argument);
  }

  removeTimeState(state: EActorState) {
    this.stateMachine.removeTimeState(state);
  }

  isExistTime(state: EActorState): boolean {
    return this.stateMachine.isExistTime(state);
  }

  hasStopTimeState(): boolean {
    return this.stateMachine.hasStopTimeState();
  }

  // ---- its end

  recycleSelf() {
    ObjPool.it.recycleObj(this);
  }

  onRecycle() {
    this.stateMachine.clearTimeState();
    this.stateMachine.clearState();
    this.dropDisplay();
    this.record = null;
    this.displayUpdate = false;
    this.fellBehind = false;
    this.needsSync = false;
    this.ownSpeed = 1;
  }
}
