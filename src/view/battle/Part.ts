import type { IPart } from '#combat/displays';
import { Skeleton } from '#engine/animation/Skeleton';
import { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { MapFacade } from '#world/facade/MapFacade';
import { battleOwner } from './battleOwner';
import { PartMgr } from './PartMgr';

let lastId = 0;

/**
 * An effect on an actor or on the ground: sparks of a blow, stars of the dizzy. Pooled, and its end with its parent brings
 * it back too; who keeps one for long keeps what `hold` gives.
 */
export class Part extends Node {
  isRecycled = false;
  isReuse = false;
  private readonly id = ++lastId;
  private readonly skeleton = this.addChild(new Skeleton());
  private path = '';
  /** How often it was somebody else's before. */
  private lives = 0;

  static create(): Part {
    return ObjPool.it.getUIObj(Part);
  }

  getID(): number {
    return this.id;
  }

  // ---- set up

  addTo(parent: Node | null = MapFacade.it.effectLayer): this {
    if (parent && !parent.destroyed) parent.addChild(this);
    return this;
  }

  /** A path, or an asset's number. */
  setAni(ani: string | number): this {
    this.path = typeof ani === 'number' ? getAsset(ani) : ani;
    return this;
  }

  setXY(x = 0, y = 0): this {
    this.position.set(x, y);
    return this;
  }

  setScaleXY(scaleX = 1, scaleY = 1): this {
    this.scale.set(scaleX, scaleY);
    return this;
  }

  setRotation(degrees = 0): this {
    this.angle = degrees;
    return this;
  }

  setAlpha(alpha = 1): this {
    this.alpha = alpha;
    return this;
  }

  setRate(rate = 1): this {
    this.skeleton.playbackRate = rate;
    return this;
  }

  // ---- play

  /** Goes back to the pool at its end, or when its file cannot be had; `done` runs in both cases. */
  oncePlay(rate = 0, done?: () => void): this | null {
    if (!this.path) return null;
    const end = () => {
      done?.();
      PartMgr.it.recycle(this);
    };
    this.load(rate, loaded => (loaded ? this.skeleton.play(0, false, end) : end()));
    return this;
  }

  /** Until somebody recycles it. */
  loopPlay(rate = 0): this {
    if (this.path) this.load(rate);
    return this;
  }

  private load(rate: number, loaded?: (success: boolean) => void) {
    PartMgr.it.push(this);
    if (!this.parent) this.addTo();
    if (rate) this.setRate(rate);
    AniMgr.it.saveSpine2Mediator(this.path, battleOwner);
    this.skeleton.load(this.path, loaded);
  }

  pause() {
    this.skeleton.pause();
  }

  resume() {
    this.skeleton.resume();
  }

  // ---- its end

  /** Ends this life of the part, and none that it has later. */
  hold(): IPart {
    const { lives } = this;
    return { recycle: () => this.lives === lives && PartMgr.it.recycle(this) };
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }

  onRecycle() {
    this.lives++;
    PartMgr.it.remove(this);
    this.path = '';
    this.skeleton.load('');
    this.skeleton.resume();
    this.setRate();
    ResetUIUtil.offEvents(this);
    ResetUIUtil.reset(this);
  }
}
