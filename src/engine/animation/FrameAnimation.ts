import { Sprite, Texture } from 'pixi.js';
import { clock } from '../clock';
import type { FrameAnimationFile } from '../load/formats';
import { loader } from '../load/Loader';
import { type Look, paintedTexture } from '../load/looks';
import { pictures, sheets } from '../load/pictures';
import { Shared } from '../load/Shared';
import { Node } from '../Node';
import { registerClass } from '../scene/registry';
import { startPlaying } from './player';
import { takesTaps } from './Skeleton';

/** By the address of the animation file, with those that show it. */
export const frameFiles = new Shared<FrameAnimationFile>(
  async (path, priority) => {
    const file = await loader.load<FrameAnimationFile>(path, { type: 'json', priority, keep: false });
    if (file) await Promise.all(file.atlases.map(atlas => sheets.request(atlas, file, priority)));
    return file;
  },
  file => sheets.releaseAll(file),
);

/**
 * Pictures shown one after another, from the upper left corner. Emits 'loaded' or 'failed', and 'stopped' at the end of
 * a play that does not loop. Takes taps only if somebody listens for them.
 */
export class FrameAnimation extends Node {
  /** Which of the file's rows of pictures plays; empty is the first. */
  action = '';
  loop = true;

  private address = '';
  private loads = 0;
  private shownUrl = '';
  private file: FrameAnimationFile | null = null;
  private running = false;
  private frame = 0;
  private ownInterval = 0;
  private waited = 0;
  private painting: Look | '' = '';
  private drawing = this.addChild(new Sprite());

  // ---- the file

  get url(): string {
    return this.address;
  }

  set url(url: string) {
    if (url !== this.address) this.load(url);
  }

  get ready(): boolean {
    return !!this.file && this.shownUrl === this.address;
  }

  /** What was shown stands still until the file is there; then it plays if it was told to. */
  load(url: string, done?: (loaded: boolean) => void) {
    this.address = url ?? '';
    this.loads++;
    if (url) void this.fetch(url, this.loads, done);
    else this.use(null, '');
  }

  private async fetch(url: string, load: number, done?: (loaded: boolean) => void) {
    const file = await frameFiles.request(url, this);
    const overtaken = this.destroyed || load !== this.loads;
    if (!file || overtaken) frameFiles.release(url, this);
    if (overtaken) return;
    if (!file) this.address = '';
    this.use(file, url);
    this.emit(file ? 'loaded' : 'failed');
    done?.(!!file);
  }

  private use(file: FrameAnimationFile | null, url: string) {
    if (this.shownUrl) frameFiles.release(this.shownUrl, this);
    this.shownUrl = file ? url : '';
    this.file = file;
    this.draw();
    this.resized();
    if (this.running) this.begin();
  }

  /** Stops, and shows nothing. */
  clear() {
    this.stop();
    this.blendMode = 'inherit';
    this.load('');
  }

  // ---- playing

  play(frame = 0, loop = true, action = this.action) {
    this.action = action;
    this.loop = loop;
    this.frame = frame;
    this.waited = 0;
    this.running = true;
    this.draw();
    this.begin();
  }

  private begin() {
    if (this.pictures.length) startPlaying(this);
    // Who waits for the end of what is not there must not wait for ever.
    else if (!this.loop && this.shownUrl === this.address) clock.callLater(this, this.finish);
  }

  stop() {
    this.running = false;
    clock.clear(this, this.finish);
  }

  get isPlaying(): boolean {
    return this.running;
  }

  /** Setting it plays from the picture that is shown, or stops there. */
  get autoPlay(): boolean {
    return this.running;
  }

  set autoPlay(plays: boolean) {
    if (plays) this.play(this.frame, this.loop, this.action);
    else this.stop();
  }

  /** Number of the picture that is shown. */
  get index(): number {
    return this.frame;
  }

  set index(frame: number) {
    this.frame = frame;
    this.draw();
  }

  /** How long each picture stands, in ms: the file's own time unless it is set. */
  get interval(): number {
    return this.ownInterval || this.file?.interval || 100;
  }

  set interval(ms: number) {
    this.ownInterval = ms;
  }

  /** For the player alone. */
  advance(ms: number): boolean {
    if (!this.goesOn) return false;
    const { length } = this.pictures;
    const before = this.frame;
    this.waited += ms;
    while (this.waited >= this.interval) {
      this.waited -= this.interval;
      if (this.frame + 1 < length) this.frame++;
      else if (this.loop) this.frame = 0;
      else {
        this.finish();
        return this.goesOn;
      }
    }
    if (this.frame !== before) this.draw();
    return true;
  }

  private get goesOn(): boolean {
    return !this.destroyed && this.running && !!this.pictures.length && (this.active || !this.loop);
  }

  private finish() {
    this.running = false;
    this.draw();
    this.emit('stopped');
  }

  protected override onShow() {
    if (this.running) startPlaying(this);
  }

  // ---- drawing

  private get pictures(): readonly string[] {
    if (!this.file) return [];
    return this.file.actions[this.action] ?? Object.values(this.file.actions)[0] ?? [];
  }

  private draw() {
    const path = this.pictures[Math.min(this.frame, this.pictures.length - 1)];
    const texture = (path && pictures.get(path)) || Texture.EMPTY;
    const look = this.looksGray ? 'gray' : this.painting;
    this.drawing.texture = look ? paintedTexture(texture, look) : texture;
  }

  /** Painted over, as by a hit; grey wins. */
  get look(): Look | '' {
    return this.painting;
  }

  set look(look: Look | '') {
    this.painting = look;
    this.draw();
  }

  protected override onGray() {
    this.draw();
  }

  protected override naturalWidth(): number {
    return this.file ? this.drawing.texture.width : 0;
  }

  protected override naturalHeight(): number {
    return this.file ? this.drawing.texture.height : 0;
  }

  override hits(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return !this.mouseThrough && takesTaps(this) && x >= 0 && y >= 0 && x < this.width && y < this.height;
  }

  protected override onDestroy() {
    this.running = false;
    if (this.shownUrl) frameFiles.release(this.shownUrl, this);
  }
}

registerClass('FrameAnimation', FrameAnimation);
