import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { animIdle, animMove, animSit, Second } from '#frame/settings/ClientConst';
import { getAsset } from '#frame/tables/AssetsRefMgr';
import { SpineStyleRefMgr } from '#frame/tables/SpineStyleRefMgr';
import { StrUtil } from '#frame/util/StrUtil';
import { MountRefMgr } from '#hero/mount/MountRefMgr';

/** So long somebody must have done nothing but stand and walk before he mounts. */
const mountDelay = 3 * Second;

const canRide = (animation: string) => animation === animIdle || animation === animMove;

interface Mount {
  id: number;
  back: Skeleton;
  front: Skeleton;
}

/** A figure that plays by name, and sits on its mount: one layer of the animal behind it, one before it. */
export class MapSpriteSke extends Node {
  readonly figure = this.addChild(new Skeleton());
  aniName = '';
  aniLoop = false;
  /** Row of `MountRef`; 0 for none. */
  mountOf = () => 0;
  private mount: Mount | null = null;

  flip(right: boolean) {
    this.scaleX = right ? 1 : -1;
  }

  /** A loop that plays already goes on as it is. */
  aniPlay(path: string, animation: string, loop: boolean, done?: () => void) {
    if (!canRide(animation)) this.dismount();
    else if (!this.mount && !clock.has(this, this.mountUp) && this.mountOf())
      clock.once(mountDelay, this, this.mountUp);
    const isSame = loop && this.aniLoop && animation === this.aniName && path === this.figure.url;
    if (isSame) return;
    this.aniName = animation;
    this.aniLoop = loop;
    if (path !== this.figure.url) this.figure.load(path);
    if (this.isRiding) this.ride();
    else this.figure.play(animation, loop, done);
  }

  // ---- the mount

  private get isRiding(): boolean {
    return !!this.mount?.back.visible;
  }

  private mountUp() {
    this.showMount(this.mountOf());
  }

  showMount(id: number) {
    clock.clear(this, this.mountUp);
    const ref = id && canRide(this.aniName || animIdle) ? MountRefMgr.it.getMountRef(id) : null;
    const style = ref && SpineStyleRefMgr.it.getRef(ref.spineId);
    if (!style) {
      this.dismount();
      return;
    }
    if (this.mount?.id === id) return;
    this.dismount();
    const [scale, x, y] = ref.ridePos.split('_').length > 2 ? StrUtil.split2Float(ref.ridePos, '_') : [1, 0, 0];
    const layer = (zOrder: number) => {
      const skeleton = this.addChild(new Skeleton());
      Object.assign(skeleton, { zOrder, visible: false });
      skeleton.scale.set(scale);
      return skeleton;
    };
    const mount = { id, back: layer(-1), front: layer(1) };
    this.mount = mount;
    const path = getAsset(style.name);
    const show = () => {
      if (this.mount !== mount || !mount.back.ready || !mount.front.ready) return;
      mount.back.visible = mount.front.visible = true;
      this.figure.position.set(x, y);
      this.ride();
    };
    mount.back.load(path, show);
    mount.front.load(path, show);
  }

  private ride() {
    const { aniName } = this;
    this.mount?.back.play(`${aniName}_hou`);
    this.mount?.front.play(`${aniName}_qian`);
    if (this.figure.animationName !== animSit) this.figure.play(animSit);
  }

  private dismount() {
    clock.clear(this, this.mountUp);
    const { mount } = this;
    if (!mount) return;
    this.mount = null;
    mount.back.destroy();
    mount.front.destroy();
    this.figure.position.set(0, 0);
    this.aniName = ''; // the seat is no way to stand
  }

  // ---- standing still

  private get layers(): Skeleton[] {
    return this.mount ? [this.figure, this.mount.back, this.mount.front] : [this.figure];
  }

  startPlay() {
    for (const layer of this.layers) layer.resume();
  }

  stopPlay() {
    for (const layer of this.layers) layer.pause();
  }

  /** A hidden figure need not move. */
  changeSkUpdate(stop: boolean) {
    this.figure.stopFlag = stop;
  }

  set playRate(rate: number) {
    this.figure.playbackRate = rate;
  }
}
