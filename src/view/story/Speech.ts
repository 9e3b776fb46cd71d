import { ownHeroes } from '#combat/fighters';
import { clock, Phase } from '#engine/clock';
import { stage } from '#engine/Stage';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { ViewMgr } from '#frame/window/ViewMgr';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';
import { MapFacade } from '#world/facade/MapFacade';
import { twoLines } from './twoLines';

/** Over whose head it stands. */
export interface Speaker {
  readonly x: number;
  /** Of his feet. */
  readonly y: number;
  readonly height: number;
  /** He can be seen. */
  readonly isThere: boolean;
}

const margin = 24;
const headroom = 14;
/** Its edge keeps this distance from that of the screen; above stands the main task, below the joystick. */
const edge = 8;
const [roof, floor] = [250, 0.3];
const [popTime, pause, leaveTime] = [160, 500, 160];
/** A face, from the middle and from the feet of a hero; and how much of the way to a better place it goes in a frame. */
const [cheek, chin, hat] = [44, 75, 155];
const smoothness = 0.12;
/** Where it may stand: parts of its width to either side, and pixels above. */
const aside = [0, 0.1, -0.1, 0.2, -0.2, 0.3, -0.3, 0.4, -0.4];
const rises = [0, 30, 60, 90, 120];
/** So long one reads a letter, and looks up before; ms. */
const [perLetter, glance] = [100, 1000];
/** Who has had so much of it has read it. */
const enough = 0.7;

/** Two lines that somebody on the map says. They go where he goes, take no taps, and leave by themselves. */
export class Speech extends mui.ui.map.SceneTalkUI {
  private readonly stop = clock.each(Phase.Late, () => this.follow());
  private readonly begun = clock.now;
  private readonly time: number;
  private readonly signs = ViewMgr.it.getTop()?.view.findNode('boxLeftUpper');
  private rise = 0;
  private isLeaving = false;

  constructor(
    private readonly speaker: Speaker,
    words: string,
  ) {
    super();
    const { imgBg, lblFirst, lblSecond } = this;
    const [first, second] = twoLines(words);
    Object.assign(lblFirst, { text: first });
    Object.assign(lblSecond, { text: second, alpha: 0 });
    this.width = imgBg.width = Math.max(lblFirst.width, lblSecond.width) + 2 * margin;
    if (!second) lblFirst.y += (lblSecond.y - lblFirst.y) / 2;
    this.pivot.set(this.width / 2, this.height);
    this.scale.set(0);
    tween(this, { scaleX: 1, scaleY: 1 }, popTime, { ease: backOut });
    tween(lblSecond, { alpha: 1 }, popTime, { delay: pause });
    this.time = glance + perLetter * words.length;
    clock.once(this.time, this, this.leave);
    Surprises.it.begin('story');
  }

  get isRead(): boolean {
    return clock.now - this.begun > enough * this.time;
  }

  /** The tail stays with him, also where the words have to keep away from the screen's edge or from what stands there. */
  private follow() {
    const { speaker, parent, imgTail, width } = this;
    const world = MapFacade.it.topLayer;
    if (this.destroyed || !parent) return;
    if (!speaker.isThere || !world || world.destroyed) return this.leave();
    const head = { x: speaker.x, y: speaker.y - speaker.height - headroom };
    const tip = world.toGlobal(head);
    const lower = Math.max(roof + this.height - tip.y, 0);
    head.y += lower - Math.max(tip.y - stage.height * (1 - floor), 0);
    const { pivot, rise } = this.placeFor(tip.x, head.y, lower > headroom, tip.y - this.height - roof);
    // It jumps only when it comes up.
    const share = clock.now - this.begun < popTime ? 1 : smoothness;
    this.rise += (rise - this.rise) * share;
    const { x, y } = parent.toLocal({ x: head.x, y: head.y - this.rise }, world);
    this.position.set(x, y);
    this.pivot.x += (pivot - this.pivot.x) * share;
    imgTail.x = Math.min(width - 2 * imgTail.width, Math.max(imgTail.width, this.pivot.x - imgTail.width / 2));
    imgTail.visible = this.pivot.x > 0 && this.pivot.x < width;
  }

  /**
   * How far to the left of him it begins, and how far above him: as near to him as the screen's edges and the faces of the
   * others allow. Where there is no room above his own it stands beside him.
   */
  private placeFor(middle: number, bottom: number, isBeside: boolean, room: number): { pivot: number; rise: number } {
    const { width, height, speaker } = this;
    const others = ownHeroes().filter(({ x, y }) => x !== speaker.x || y !== speaker.y);
    const [least, most] = [middle + width + edge - stage.width, middle - this.leftEdge()];
    const inside = (pivot: number) => Math.min(most, Math.max(least, pivot));
    if (isBeside) return { pivot: inside(middle < stage.width / 2 ? -cheek : width + cheek), rise: 0 };
    const isFree = (pivot: number, rise: number) =>
      others.every(
        ({ x, y }) =>
          x + cheek < speaker.x - pivot ||
          x - cheek > speaker.x - pivot + width ||
          bottom - rise < y - hat ||
          bottom - rise - height > y - chin,
      );
    const pivots = aside.map(part => inside(width / 2 + part * width));
    for (const rise of rises) {
      const pivot = rise > Math.max(0, room) ? undefined : pivots.find(each => isFree(each, rise));
      if (pivot !== undefined) return { pivot, rise };
    }
    return { pivot: pivots[0], rise: 0 };
  }

  /** It keeps clear of the signs at the left, if there is room beside them. */
  private leftEdge(): number {
    const signs = this.signs && !this.signs.destroyed ? this.signs.nodes : [];
    const top = this.parent?.toGlobal({ x: 0, y: this.y - this.height }).y ?? 0;
    const ends = signs.map(sign => sign.toGlobal({ x: sign.width, y: sign.height })).filter(({ y }) => y > top);
    const end = Math.max(0, ...ends.map(({ x }) => x));
    return Math.max(edge, Math.min(end + edge, stage.width - this.width - edge));
  }

  /** Once: whoever has gone for good would have it begin to leave in every frame, and never be gone. */
  readonly leave = () => {
    if (this.destroyed || this.isLeaving) return;
    this.isLeaving = true;
    tween(this, { scaleX: 0, scaleY: 0 }, leaveTime, { replace: true, done: () => this.destroy() });
  };

  protected override onDestroy() {
    this.stop();
    clock.clearAll(this);
    Surprises.it.end('story');
    super.onDestroy();
  }
}
