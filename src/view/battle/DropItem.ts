import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { randomLook } from '#engine/random';
import { strongIn, strongInOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { Timeline } from '#engine/tween/Timeline';
import { tween } from '#engine/tween/Tween';
import { iosNative } from '#frame/settings/ClientConst';
import { getItemIcon } from '#frame/tables/AssetsRefMgr';
import { ResetUIUtil } from '#frame/ui/ResetUIUtil';
import { ObjPool } from '#frame/util/ObjPool';
import { mui } from '#mui';
import type { net } from '#protocol';

type Point = readonly [x: number, y: number];

interface Leg {
  from: Point;
  over: Point;
  to: Point;
  time: number;
}

const flyTime = 600;
/** Of the icon's end, then of its count: lengths, and how they overlap; ms. */
const ending = iosNative
  ? { icon: 200, count: 300, early: -100, stay: 300, leave: 50 }
  : { icon: 400, count: 300, early: -100, stay: 300, leave: 250 };

const still: Leg = { from: [0, 0], over: [0, 0], to: [0, 0], time: 0 };

/**
 * Booty that bursts out of somebody: a high arc and a short hop, then it fades and tells how much it was, or flies to
 * where it is kept. Pooled.
 */
export class DropItem extends mui.ui.map.DropItemUI {
  isRecycled = false;
  isReuse = false;
  private arc = still;
  private hop = still;
  private begun = 0;
  private target: Point | null = null;
  private done: (() => void) | null = null;
  private fade: Timeline | null = null;

  static create(): DropItem {
    return ObjPool.it.getUIObj(DropItem);
  }

  // ---- set up

  setDataSource({ itemRefId, number }: Pick<net.OutputVO, 'itemRefId' | 'number'>): this {
    return this.initData(getItemIcon(itemRefId), number);
  }

  initData(icon: string, count: number | string): this {
    this.img.skin = icon;
    this.lbl.text = `+${count}`;
    this.lbl.alpha = 0;
    return this;
  }

  setPos(x: number, y: number, parent?: Node | null): this {
    this.position.set(x, y);
    parent?.addChild(this);
    return this;
  }

  setBezier1(overX: number, overY: number, x: number, y: number, time = 800): this {
    this.arc = { from: [this.x, this.y], over: [overX, overY], to: [x, y], time };
    return this;
  }

  setBezier1Fast(dx: number, dy: number, time = 800): this {
    return this.setBezier1(this.x + dx / 2, this.y + dy, this.x + dx, this.y, time);
  }

  setBezier2Fast(dx = 10, dy = -20, time = 400): this {
    const [x, y] = this.arc.to;
    this.hop = { from: [x, y], over: [x + dx / 2, y + dy], to: [x + dx, y], time };
    return this;
  }

  /** To a point of its layer. */
  setFlyMode(target: Point): this {
    this.target = target;
    return this;
  }

  /** Behind somebody who looks in a direction of radians. */
  static randomEndPos({ dir }: { dir: number }): Point {
    const between = (least: number, most: number) => least + Math.floor(randomLook() * (most - least + 1));
    const [dx, dy] = [between(40, 80), between(-50, 50)];
    return [Math.abs(dir) <= Math.PI / 2 ? -dx : dx, dy];
  }

  // ---- the flight

  playAni(done?: () => void) {
    this.halt();
    this.done = done ?? null;
    this.lbl.visible = false;
    this.begun = clock.now;
    this.img.angle = this.arc.over[0] > this.arc.from[0] ? -360 : 360;
    tween(this.img, { angle: 0 }, this.arc.time);
    clock.frameLoop(1, this, this.fly);
  }

  private fly() {
    const passed = clock.now - this.begun;
    const { arc, hop } = this;
    if (passed <= arc.time) this.follow(arc, passed);
    else if (passed <= arc.time + hop.time) this.follow(hop, passed - arc.time);
    else {
      clock.clear(this, this.fly);
      this.follow(hop, hop.time);
      if (this.target) this.playFlyAni(this.target);
      else this.fadeAway();
    }
  }

  private follow({ from, over, to, time }: Leg, passed: number) {
    const share = time ? passed / time : 1;
    const rest = 1 - share;
    const [x, y] = [0, 1].map(axis => rest ** 2 * from[axis] + 2 * share * rest * over[axis] + share ** 2 * to[axis]);
    this.position.set(x, y);
  }

  private fadeAway() {
    const { img, lbl } = this;
    lbl.visible = true;
    const { icon, count, early, stay, leave } = ending;
    this.fade ??= new Timeline()
      .to(img, { alpha: 0, y: -25 }, icon, { ease: strongInOut })
      .to(lbl, { alpha: 1 }, count, { offset: early })
      .to(lbl, { alpha: 0, y: -10, scaleX: 0.9, scaleY: 0.9 }, leave, { offset: stay });
    this.fade.complete = () => this.end();
    this.fade.play();
  }

  playFlyAni([x, y]: Point, time = flyTime) {
    tween(this, { x, y, scaleX: 0.7, scaleY: 0.7 }, time, { ease: strongIn, done: () => this.end() });
  }

  private end() {
    const { done } = this;
    this.done = null;
    done?.();
    this.destroy();
  }

  private halt() {
    clock.clear(this, this.fly);
    this.fade?.stop();
    for (const each of [this, this.img, this.lbl]) stopTweens(each);
  }

  override destroy() {
    ObjPool.it.recycleUIObj(this);
  }

  onRecycle() {
    this.halt();
    this.target = null;
    this.done = null;
    ResetUIUtil.reset(this);
    Object.assign(this.img, { alpha: 1, y: 0, angle: 0 });
    Object.assign(this.lbl, { alpha: 0, y: 0, scaleX: 1, scaleY: 1 });
  }
}
