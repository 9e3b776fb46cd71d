import type { IPart, Place } from '#combat/displays';
import { PlainDisplay } from '#combat/PlainDisplay';
import { Node } from '#engine/Node';
import { throwErr } from '#frame/log/loggers';
import { MapFacade } from '#world/facade/MapFacade';
import { calcScale } from './calcScale';
import { DisplayComponent } from './DisplayComponent';
import { MapSpriteSke } from './MapSpriteSke';
import { PartUtil } from './PartUtil';
import { isBesieged, standsBack } from './standsBack';

/** How much of a body is seen behind trees. */
const behindTrees = 0.5;

/** The picture of one actor: its body, effects on it, and parts such as the bar of its hit points. */
export class DisplayActor extends PlainDisplay {
  readonly body = this.addChild(new MapSpriteSke());
  private buffs: Node | null = null;
  private readonly components = new Map<number, Node>();
  private testedX = Number.NaN;
  private testedY = Number.NaN;

  constructor() {
    super();
    this.mouseEnabled = false;
    this.body.mountOf = () => (this.owner && !this.owner.isRecycled ? this.owner.mountId : 0);
  }

  /** Effects on the body; they turn with it. Most never have any. */
  get buffCom(): Node | null {
    if (!this.buffs && !this.destroyed) {
      this.buffs = this.addChildAt(new Node(), 1);
      this.buffs.scaleX = this.body.scaleX;
    }
    return this.buffs;
  }

  override get beHitDisplay(): Node {
    return this.body;
  }

  // ---- what it does

  override play(animation: string, loop = false, done?: () => void, path = this.owner?.aniPath ?? '') {
    if (!this.owner || this.owner.isRecycled) return;
    super.play(animation, loop, done); // fights reckon with this time, whatever the picture takes
    if (path && animation) this.body.aniPlay(path, animation, loop);
  }

  override startPlay() {
    super.startPlay();
    this.body.startPlay();
  }

  override stopPlay() {
    super.stopPlay();
    this.body.stopPlay();
  }

  override reloadSkeSkin() {
    this.body.reload(this.owner?.aniPath ?? '');
  }

  override refreshMount() {
    this.body.refreshMount();
  }

  // ---- where it is

  override update() {
    const { owner, body } = this;
    if (!owner || (owner.x === this.testedX && owner.y === this.testedY)) return;
    this.testedX = owner.x;
    this.testedY = owner.y;
    if (body.alpha) body.fade(MapFacade.it.isShield(owner.x, owner.y) ? behindTrees : 1);
  }

  /** Straight up still counts as left: the direction is floored to tenths of a radian first. */
  override updateDir() {
    const radian = Math.floor((this.owner?.dir ?? 0) * 10) / 10;
    this.body.setFlipX(Math.abs(radian) <= Math.PI / 2 ? 1 : -1);
    if (this.buffs) this.buffs.scaleX = this.body.scaleX;
  }

  // ---- parts

  override addPart(asset: number, at: Place, size: string): IPart | null {
    if (this.owner && (standsBack(this.owner) || isBesieged(this.owner))) return null;
    const scale = calcScale(this, size);
    return PartUtil.addToTarget(this, at, asset)?.setScaleXY(scale, scale).hold() ?? null;
  }

  getCom(key: number): Node | null {
    return this.components.get(key) ?? null;
  }

  addActorCom<T extends Node>(make: () => T, key?: number): T {
    const component = make();
    const type = component instanceof DisplayComponent ? component.comType : key;
    if (type === undefined) throwErr('必须设置类型！！');
    this.components.set(type as number, component);
    return component;
  }

  updateCom(key: number, data?: unknown) {
    const component = this.components.get(key);
    if (component instanceof DisplayComponent) component.updateCom(data);
  }

  updateAllCom() {
    for (const key of this.components.keys()) this.updateCom(key);
  }

  override clear() {
    super.clear();
    for (const component of this.components.values())
      if (component instanceof DisplayComponent) component.destroyCom();
      else component.destroy();
    this.components.clear();
    this.body.destroy();
  }
}
