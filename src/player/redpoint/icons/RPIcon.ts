import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { ObjPool } from '#frame/util/ObjPool';
import { ERPIconType } from '../ERPIconType';
import { iconName, type RPInfo } from '../RPInfo';

const again = 6000;

/** The red dot at a corner of what it marks. It hops when it appears, and then every 6 s. Pooled. */
export class RPIcon extends Node {
  /** The path that bound it last, with a dot at its end. */
  curPathId = '';
  readonly type: ERPIconType = ERPIconType.Default;
  protected readonly url: string = 'spine/hongdian.sk';
  protected skeleton: Skeleton | null = null;

  init(): this {
    this.name = iconName;
    this.mouseEnabled = false;
    this.size(24, 24);
    Object.assign(this, { anchorX: 0.5, anchorY: 0.5, right: 5, y: 15 });
    if (!this.skeleton) {
      this.skeleton = this.addChild(new Skeleton());
      this.skeleton.position.set(12, 12);
      this.skeleton.on('stopped', this.againPlay, this);
    }
    return this;
  }

  /** True when there was something to tell it. */
  show(visible: boolean, info?: RPInfo | null): boolean {
    this.visible = visible;
    if (visible) this.playAni();
    info?.callback?.(this);
    return !!info;
  }

  protected playAni() {
    const { skeleton } = this;
    if (!skeleton) return;
    if (skeleton.url === this.url) this.play();
    else AniMgr.it.changeSpine(skeleton, this.url, 'RPIcon', () => this.play());
  }

  protected againPlay() {
    clock.loop(again, this, this.play);
  }

  protected play() {
    if (this.skeleton?.ready) this.skeleton.play(0, false);
  }

  onRecycle() {
    this.curPathId = '';
    this.right = Number.NaN;
    this.position.set(0, 0);
    this.scale.set(1);
  }

  override destroy() {
    this.removeScripts();
    ObjPool.it.recycleUIObj(this);
    clock.clearAll(this);
  }
}
