import type { Texture } from 'pixi.js';
import { clock } from '../clock';
import { DrawnNode } from '../DrawnNode';
import { type Look, paintedTexture } from '../load/looks';
import { Mosaic, placeSize } from '../Mosaic';
import type { Node } from '../Node';
import { registerClass } from '../scene/registry';
import { startPlaying } from './player';
import { type Pose, type SkeletonTemplate, skeletonTemplates } from './SkeletonTemplate';

interface Play {
  animation: string | number;
  loop: boolean;
  done?: () => void;
}

const firstAnimation: Play = { animation: 0, loop: true };

/**
 * A figure of bones that plays the animations of its file; its origin is between the feet. Emits 'loaded' or 'failed',
 * 'event' with a name when an animation passes one, and 'stopped' once when a play that does not loop has come to its
 * end. A play that a newer one replaces ends without a word. Takes taps only if somebody listens for them.
 */
export class Skeleton extends DrawnNode {
  override renderPipeId = 'mosaic';
  /** A tile for each slot. */
  readonly mosaic = new Mosaic(this);
  /** 1 is the speed of the file. */
  playbackRate = 1;
  /** While set, the figure stands still and costs nothing. */
  stopFlag = false;
  /** How long it takes to go over from one animation to another, in ms. */
  blendTime = 100;

  private address = '';
  private loads = 0;
  private loading = false;
  private template: SkeletonTemplate | null = null;

  /** What was asked for last; null when it has ended. */
  private asked: Play | null = null;
  private current = -1;
  private loop = true;
  private running = false;
  private paused = false;
  /** Since the play began; a loop counts on. */
  private time = 0;

  private shownImages: Pose['images'] = null;
  private painting: Look | '' = '';
  /** How the slots stood when another animation began, and how long that still counts. */
  private before: Float32Array = this.mosaic.places;
  private blendLeft = 0;
  /** Between the two. Otherwise all figures that take a pose share its numbers. */
  private between: Float32Array = this.mosaic.places;

  // ---- the file

  get url(): string {
    return this.address;
  }

  set url(url: string) {
    if (url !== this.address) this.load(url);
  }

  /** The file is still on its way. */
  get isComing(): boolean {
    return this.loading;
  }

  /** The file is there and can play. */
  get ready(): boolean {
    return !!this.template && !this.loading;
  }

  /**
   * Loads a file; what was shown stands still until it is there. Then it plays what `play` has asked for meanwhile, else
   * loops its first animation, and `done` hears whether it could be loaded. A load that another one overtakes, or the
   * node's end, says nothing. An empty url clears the figure.
   */
  load(url: string, done?: (loaded: boolean) => void) {
    this.stop();
    this.loads++;
    this.address = url ?? '';
    this.loading = !!url;
    if (url) void this.fetch(url, this.loads, done);
    else this.use(null);
  }

  private async fetch(url: string, load: number, done?: (loaded: boolean) => void) {
    const template = await skeletonTemplates.request(url, this);
    const overtaken = this.destroyed || load !== this.loads;
    if (!template || overtaken) skeletonTemplates.release(url, this);
    if (overtaken) return;
    this.loading = false;
    if (!template) this.address = '';
    this.use(template);
    this.emit(template ? 'loaded' : 'failed');
    done?.(!!template);
  }

  private use(template: SkeletonTemplate | null) {
    if (this.template) skeletonTemplates.release(this.template.url, this);
    this.template = template;
    this.current = -1;
    const slots = template?.slots ?? [];
    this.mosaic.clear(slots.length);
    for (const [index, { blendMode }] of slots.entries()) this.mosaic.tiles[index].glows = blendMode === 'add';
    this.mosaic.places = this.before = new Float32Array(slots.length * placeSize);
    this.shownImages = null;
    this.showImages();
    if (template || this.asked) this.begin(this.asked ?? firstAnimation);
    this.resized();
  }

  // ---- playing

  /** By name or number. `done` runs once when a play that does not loop has ended, or cannot be had. */
  play(animation: string | number, loop = true, done?: () => void) {
    this.asked = { animation, loop, done };
    this.paused = false;
    clock.clear(this, this.finish);
    if (!this.loading) this.begin(this.asked);
  }

  private begin(play: Play) {
    const index = this.template?.indexOf(play.animation) ?? -1;
    if (index < 0) {
      this.template?.warnMissing(play.animation);
      // Who waits for the end must not wait for ever.
      if (!play.loop) clock.callLater(this, this.finish);
      if (this.current < 0 && this.template?.names.length) this.begin(firstAnimation);
      return;
    }
    if (this.active && this.current >= 0 && this.current !== index) this.keepStance();
    else this.blendLeft = 0;
    this.current = index;
    this.loop = play.loop;
    this.time = 0;
    this.running = true;
    startPlaying(this);
    this.pose();
  }

  private finish() {
    const done = this.asked?.done;
    this.asked = null;
    this.emit('stopped');
    done?.();
  }

  /** Ends the play where it is, without a word. */
  stop() {
    this.running = false;
    this.asked = null;
    clock.clear(this, this.finish);
  }

  pause() {
    this.paused = true;
  }

  resume() {
    this.paused = false;
    if (this.running) startPlaying(this);
  }

  get isPlaying(): boolean {
    return this.running && !this.paused;
  }

  /** Of the animation that plays or stands; empty without one. */
  get animationName(): string {
    return this.template?.names[this.current] ?? '';
  }

  get animationNames(): readonly string[] {
    return this.template?.names ?? [];
  }

  /** In ms, at the speed of the file; 0 for one that is not there. */
  animationLength(animation: string | number): number {
    return this.template?.durationOf(this.template.indexOf(animation)) ?? 0;
  }

  /** For the player alone. */
  advance(ms: number): boolean {
    if (this.destroyed || !this.goesOn) return false;
    if (this.stopFlag) return true;
    const duration = this.template!.durationOf(this.current);
    const from = this.time;
    const ends = !this.loop && from + ms * this.playbackRate >= duration;
    this.time = ends ? duration : from + ms * this.playbackRate;
    this.blendLeft -= ms;
    if (this.active && this.visible) this.pose();
    const play = this.asked;
    if (this.template!.eventsOf(this.current)) this.tellEvents(from, this.time, duration);
    if (ends && this.running && play === this.asked) {
      this.running = false;
      this.finish();
    }
    return !this.destroyed && this.goesOn;
  }

  /** A loop that nobody can see needs no time. */
  private get goesOn(): boolean {
    return this.running && !this.paused && (this.active || !this.loop);
  }

  private tellEvents(from: number, to: number, duration: number) {
    if (from === to) return;
    const play = this.asked;
    for (const [time, name] of this.template!.eventsOf(this.current)!) {
      const passed = this.loop
        ? Math.floor((to - time) / duration) > Math.floor((from - time) / duration)
        : time > from && time <= to;
      if (!passed && (from || time)) continue; // what lies at 0 belongs to the first step
      this.emit('event', name);
      if (this.destroyed || play !== this.asked) return; // the event has begun something new
    }
  }

  protected override onShow() {
    if (!this.running) return;
    startPlaying(this);
    this.blendLeft = 0;
    this.pose();
  }

  // ---- drawing

  private keepStance() {
    this.blendLeft = this.blendTime;
    const { places } = this.mosaic;
    this.before = places === this.between ? places.slice() : places;
  }

  private pose() {
    const template = this.template!;
    const duration = template.durationOf(this.current);
    const { slots, images } = template.poseAt(this.current, this.loop ? this.time % duration : this.time);
    if (images !== this.shownImages) {
      this.shownImages = images;
      this.showImages();
    }
    this.mosaic.places = this.blendLeft > 0 ? this.blend(slots) : slots;
    this.tellView();
  }

  private blend(now: Float32Array): Float32Array {
    const { before, blendLeft, blendTime } = this;
    if (this.between.length !== now.length) this.between = new Float32Array(now.length);
    const { between } = this;
    const old = blendLeft / blendTime;
    for (let at = 0; at < now.length; at++) between[at] = now[at] * (1 - old) + before[at] * old;
    // What is seen, and what is not, does not wait.
    for (let alpha = placeSize - 1; alpha < now.length; alpha += placeSize) between[alpha] = now[alpha];
    return between;
  }

  private showImages() {
    const look = this.looksGray ? 'gray' : this.painting;
    if (look) this.template?.paint(look);
    for (const [index, { anchorX = 0.5, anchorY = 0.5 }] of (this.template?.slots ?? []).entries()) {
      const texture = this.textureOf(index);
      this.mosaic.setTexture(index, look ? paintedTexture(texture, look) : texture, anchorX, anchorY);
    }
    this.tellView();
  }

  get bounds() {
    return this.mosaic.bounds;
  }

  private textureOf(index: number): Texture {
    return this.template!.texture(this.shownImages?.[index] ?? this.template!.slots[index].image);
  }

  /** Painted over, as by a hit; grey wins. */
  get look(): Look | '' {
    return this.painting;
  }

  set look(look: Look | '') {
    if (look === this.painting) return;
    this.painting = look;
    this.showImages();
  }

  protected override onGray() {
    this.showImages();
  }

  // ---- body: the file's bounds, around the feet

  protected override naturalWidth(): number {
    return this.template?.bounds.width ?? 0;
  }

  protected override naturalHeight(): number {
    return this.template?.bounds.height ?? 0;
  }

  /** Where the figure is, around its origin; for hit tests. */
  get bodyBounds(): { x: number; y: number; width: number; height: number } {
    return this.template?.bounds ?? { x: 0, y: 0, width: 0, height: 0 };
  }

  override hits(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    if (this.mouseThrough || !takesTaps(this)) return false;
    const { x: left, y: top, width, height } = this.bodyBounds;
    return x >= left && y >= top && x < left + width && y < top + height;
  }

  protected override onDestroy() {
    this.running = false;
    if (this.template) skeletonTemplates.release(this.template.url, this);
  }
}

/** Effects lie over buttons: one that nobody listens to lets taps through. */
export const takesTaps = (node: Node) =>
  node.listenerCount('click') + node.listenerCount('mousedown') + node.listenerCount('mouseup') > 0;

registerClass('Skeleton', Skeleton);
