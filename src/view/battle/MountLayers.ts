import { Skeleton } from '#engine/animation/Skeleton';
import type { Node } from '#engine/Node';
import { AniMgr } from '#frame/animation/AniMgr';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { MountRefMgr } from '#hero/mount/MountRefMgr';
import type { MountRef } from '#hero/mount/mountRefs';
import { battleOwner } from './battleOwner';

/** An animal with its rider between two layers. It is seen when both are there; a file that fails leaves him on foot. */
export class MountLayers {
  visible = false;
  readonly seat = { x: 0, y: 0 };
  private readonly back: Skeleton;
  private readonly front: Skeleton;

  /** Null when there is no such mount. `ready` runs once, when it can be ridden. */
  static of(id: number, parent: Node, ready: () => void): MountLayers | null {
    const ref = id ? MountRefMgr.it.getMountRef(id) : null;
    const style = ref && SpineStyleRefMgr.it.getRef(ref.spineId);
    return ref && style?.name ? new MountLayers(id, ref, getAsset(style.name), parent, ready) : null;
  }

  private constructor(
    readonly id: number,
    ref: MountRef,
    path: string,
    parent: Node,
    ready: () => void,
  ) {
    const numbers = StrUtil.split2Float(ref.ridePos, '_');
    const [scale, x, y] = numbers.length > 2 ? numbers : [1, 0, 0];
    Object.assign(this.seat, { x, y });
    const layer = (zOrder: number) => {
      const skeleton = parent.addChild(new Skeleton());
      Object.assign(skeleton, { zOrder, visible: false });
      skeleton.scale.set(scale);
      return skeleton;
    };
    this.back = layer(-1);
    this.front = layer(1);
    AniMgr.it.saveSpine2Mediator(path, battleOwner);
    const show = () => {
      if (!this.back.ready || !this.front.ready) return;
      this.visible = this.back.visible = this.front.visible = true;
      ready();
    };
    this.back.load(path, show);
    this.front.load(path, show);
  }

  play(animation: string) {
    const front = `${animation}_qian`;
    if (this.front.animationName === front && this.front.isPlaying) return;
    this.back.play(`${animation}_hou`);
    this.front.play(front);
  }

  pause() {
    this.back.pause();
    this.front.pause();
  }

  resume() {
    this.back.resume();
    this.front.resume();
  }

  destroy() {
    this.visible = false;
    if (!this.back.destroyed) this.back.destroy();
    if (!this.front.destroyed) this.front.destroy();
  }
}
