import { Skeleton } from '#engine/animation/Skeleton';
import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { AniMgr } from '#frame/animation/AniMgr';
import { animIdle, animMove, animSit, Second } from '#frame/settings/ClientConst';
import { battleOwner } from './battleOwner';
import { MountLayers } from './MountLayers';
import { Recoil } from './Recoil';

/** So long somebody must have done nothing but stand and walk before he mounts. */
const mountDelay = 3 * Second;

/** Of a change of transparency, in ms. */
const fadeTime = 150;

/** How flat a blow makes somebody at most. */
const [wider, lower] = [0.08, 0.1];

const canRide = (animation: string) => animation === animIdle || animation === animMove;

/**
 * The body of one actor. It plays by name; a new file takes the old one's place only when it can be drawn, so nobody
 * blinks. Whoever stands and walks for a while sits on his mount until he does something else.
 */
export class MapSpriteSke extends Node {
  /** Row of `MountRef`; 0 for none. */
  mountOf = () => 0;
  aniName = '';
  aniLoop = false;

  private path = '';
  private body: Skeleton | null = null;
  /** Is loading, unseen. */
  private next: Skeleton | null = null;
  private done: (() => void) | null = null;
  private mount: MountLayers | null = null;
  private rate = 1;
  private initScaleX = 1;
  private isHidden = false;
  private isPaused = false;
  /** The transparency that it has, or is about to have. */
  private wanted = 1;
  private flip = 1;
  private flatness = 0;
  readonly recoil = new Recoil(this);

  // ---- which way it looks

  /** -1 for art that looks to the left. */
  setInitScaleX(scale = 1) {
    this.initScaleX = scale;
    this.setFlipX();
  }

  /** 1 looks to the right. */
  setFlipX(flip = 1) {
    this.flip = flip;
    if (!this.destroyed) this.scaleX = this.initScaleX * flip * (1 + wider * this.flatness);
  }

  shove(x: number, flatness: number) {
    this.flatness = flatness;
    this.x = x;
    this.scaleY = 1 - lower * flatness;
    this.setFlipX(this.flip);
  }

  /** Half transparent as a whole: its parts must not shine through each other, so it is drawn into a picture first. */
  fade(alpha: number) {
    if (alpha === this.wanted) return;
    this.wanted = alpha;
    if (this.alpha === 1) {
      this.cacheAsTexture({ antialias: false });
      clock.frameLoop(1, this, this.updateCacheTexture);
    }
    tween(this, { alpha }, fadeTime, { replace: true, done: () => this.endFade() });
  }

  private endFade() {
    if (this.wanted < 1) return;
    this.cacheAsTexture(false);
    clock.clear(this, this.updateCacheTexture);
  }

  // ---- what it does

  /** `done` runs once when a play that does not loop has ended or cannot be had; never when another one replaces it. */
  aniPlay(path: string, animation: string, loop: boolean, done: (() => void) | null = null) {
    if (this.destroyed) return;
    this.lookForMount(animation);
    const goesOn = animation === this.aniName && loop === this.aniLoop && path === this.path && this.isUnderWay;
    this.done = done;
    if (goesOn) return;
    Object.assign(this, { path, aniName: animation, aniLoop: loop });
    if (path === this.body?.url) {
      this.dropNext();
      this.begin();
    } else if (path !== this.next?.url) this.loadNext(path);
  }

  /** The same from another file. */
  reload(path: string) {
    if (path && this.aniName) this.aniPlay(path, this.aniName, this.aniLoop, this.done);
  }

  /** A stroke that has ended is struck anew. */
  private get isUnderWay(): boolean {
    return !!this.next || (this.body?.url === this.path && (this.aniLoop || this.body.isPlaying));
  }

  private loadNext(path: string) {
    this.dropNext();
    const next = this.addChild(new Skeleton());
    next.visible = false;
    this.next = next;
    AniMgr.it.saveSpine2Mediator(path, battleOwner);
    next.load(path, loaded => this.change(next, loaded));
  }

  /** Without the new file the old body goes on, and the next play asks for it again. */
  private change(next: Skeleton, loaded: boolean) {
    this.next = null;
    if (loaded) {
      this.body?.destroy();
      this.body = next;
      next.visible = true;
      next.blendTime = 120;
    } else next.destroy();
    this.begin();
  }

  private dropNext() {
    this.next?.destroy();
    this.next = null;
  }

  private begin() {
    const { body } = this;
    if (!body) {
      this.finish();
      return;
    }
    body.playbackRate = this.rate;
    if (this.isRiding) this.ride();
    else if (this.aniLoop) body.play(this.aniName);
    else body.play(this.aniName, false, () => this.finish());
    this.rest();
    if (this.isPaused) body.pause();
  }

  private finish() {
    const { done } = this;
    this.done = null;
    if (!this.aniLoop) done?.();
  }

  // ---- the mount

  get isRiding(): boolean {
    return !!this.mount?.visible;
  }

  /** How much higher the rider sits; pixels. */
  get seatHeight(): number {
    return this.isRiding ? -this.mount!.seat.y : 0;
  }

  private lookForMount(animation: string) {
    if (!canRide(animation)) this.dismount();
    else if (!this.mount && !clock.has(this, this.refreshMount) && this.mountOf())
      clock.once(mountDelay, this, this.refreshMount);
  }

  /** Sits down at once, changes the animal, or gets off. */
  refreshMount() {
    clock.clear(this, this.refreshMount);
    const id = canRide(this.aniName || animIdle) ? this.mountOf() : 0;
    if (id && id === this.mount?.id) return;
    const wasRiding = this.isRiding;
    this.dismount();
    if (wasRiding) this.begin();
    this.mount = MountLayers.of(id, this, () => this.begin());
  }

  private ride() {
    const { body, mount } = this;
    if (!body || !mount) return;
    mount.play(this.aniName);
    body.position.copyFrom(mount.seat);
    const act = body.animationNames.includes(animSit) ? animSit : this.aniName; // as a crab he stands on its back
    if (body.animationName !== act || !body.isPlaying) body.play(act);
  }

  private dismount() {
    clock.clear(this, this.refreshMount);
    if (!this.mount) return;
    this.mount.destroy();
    this.mount = null;
    this.body?.position.set(0, 0);
  }

  // ---- standing still

  startPlay() {
    this.isPaused = false;
    this.body?.resume();
    this.mount?.resume();
  }

  stopPlay() {
    this.isPaused = true;
    this.body?.pause();
    this.mount?.pause();
  }

  /** For a moment, as two do who hit each other. */
  hold(ms: number) {
    if (this.isPaused || !this.body) return;
    this.body.pause();
    clock.once(ms, this, this.letGo);
  }

  private letGo() {
    if (!this.isPaused) this.body?.resume();
  }

  /** A hidden figure need not move. */
  changeSkUpdate(stop = false) {
    this.isHidden = stop;
    this.rest();
  }

  /** Somebody may wait for the end of a stroke, so that goes on unseen. */
  private rest() {
    if (this.body) this.body.stopFlag = this.isHidden && this.aniLoop;
  }

  set playRate(rate: number) {
    this.rate = rate;
    if (this.body) this.body.playbackRate = rate;
  }

  protected override onDestroy() {
    this.cacheAsTexture(false); // gives its picture back
    this.done = null;
    this.mount?.destroy();
    this.mount = null;
  }
}
