import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { StrUtil } from '#frame/util/StrUtil';
import type { IDisplay, IPart, IShown, Place } from './displays';

const atFeet: Place = [0, 0];

/**
 * A display without a picture: it knows its measures, and how long animations take. Whole fights run on it where nothing
 * is drawn.
 */
export class PlainDisplay extends Node implements IDisplay {
  /** In ms; what is not named takes 600. */
  static readonly lengths: Record<string, number> = { attack: 600, skill1: 800, skill2: 1000, dead: 800 };

  owner: IShown | null = null;
  animation = '';
  private area: readonly [x: number, y: number, width: number, height: number] = [0, 0, 0, 0];
  cfgWidth = 0;
  cfgHeight = 0;
  posHead = atFeet;
  posBody = atFeet;
  readonly posFoot = atFeet;
  private done: (() => void) | null = null;
  private ends = 0;
  private rest = 0;
  private stands = false;

  get beHitDisplay(): Node {
    return this;
  }

  initHitArea(text: string) {
    const [x, y, width, height] = text ? StrUtil.split2Int(text) : [];
    if (height === undefined) return;
    this.area = [x, y, width, height];
    this.cfgWidth = width;
    this.cfgHeight = height;
    this.posHead = [0, y];
    this.posBody = [0, y / 2];
  }

  /** The hit area counts, whatever the picture shows at the moment. */
  override hits(x: number, y: number): boolean {
    const [left, top, width, height] = this.area;
    return x >= left && x <= left + width && y >= top && y <= top + height;
  }

  play(animation: string, loop = false, done?: () => void) {
    this.animation = animation;
    this.done = (!loop && done) || null;
    clock.clear(this, this.finish);
    this.rest = PlainDisplay.lengths[animation] ?? 600;
    if (this.done && !this.stands) this.run();
  }

  private run() {
    this.ends = clock.now + this.rest;
    clock.once(this.rest, this, this.finish);
  }

  private finish() {
    const { done } = this;
    this.done = null;
    done?.();
  }

  stopPlay() {
    if (this.stands) return;
    this.stands = true;
    this.rest = Math.max(0, this.ends - clock.now);
    clock.clear(this, this.finish);
  }

  startPlay() {
    if (!this.stands) return;
    this.stands = false;
    if (this.done) this.run();
  }

  setActorScale(scale = 1) {
    this.scale.set((this.owner?.scale ?? 1) * scale);
  }

  addPart(_asset: number, _at: Place, _size: string): IPart | null {
    return null;
  }

  reloadSkeSkin() {}
  refreshMount() {}
  update() {}
  updateDir() {}
  updateHpCom(_rate: number) {}

  clear() {
    this.owner = null;
    this.done = null;
    clock.clearAll(this);
  }
}
