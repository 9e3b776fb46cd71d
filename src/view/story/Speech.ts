import type { Sprite } from '#combat/actor/Sprite';
import { clock, Phase } from '#engine/clock';
import { stage } from '#engine/Stage';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';
import { cast } from '#world/cast';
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
/** So long one reads a letter, and looks up before; ms. */
const [perLetter, glance] = [100, 1000];
/** Who has had so much of it has read it. */
const enough = 0.7;

/** Two lines that somebody on the map says. They go where he goes, take no taps, and leave by themselves. */
export class Speech extends mui.ui.map.SceneTalkUI {
  private readonly stop = clock.each(Phase.Late, () => this.follow());
  private readonly begun = clock.now;
  private readonly time: number;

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
    this.zOrder = 1e6;
    this.follow();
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
    if (this.destroyed) return;
    if (!speaker.isThere) return this.leave();
    this.position.set(speaker.x, speaker.y - speaker.height - headroom);
    const tip = parent ? parent.toGlobal(this.position) : { x: stage.width / 2, y: stage.height / 2 };
    const lower = Math.max(roof + this.height - tip.y, 0);
    this.y += lower - Math.max(tip.y - stage.height * (1 - floor), 0);
    const pivot = this.placeFor(tip.x, lower > headroom);
    // It jumps only when it comes up.
    const isNew = clock.now - this.begun < popTime;
    this.pivot.x += (pivot - this.pivot.x) * (isNew ? 1 : smoothness);
    imgTail.x = Math.min(width - 2 * imgTail.width, Math.max(imgTail.width, this.pivot.x - imgTail.width / 2));
    imgTail.visible = this.pivot.x > 0 && this.pivot.x < width;
  }

  /**
   * How far to the left of him it begins: as near to his middle as the screen's edges and the faces of the others allow.
   * Where there is no room above his own it stands beside him.
   */
  private placeFor(middle: number, isBeside: boolean): number {
    const { width, speaker } = this;
    const faces = (cast.heroes() as unknown as readonly Sprite[]).filter(
      ({ x, y }) => (x !== speaker.x || y !== speaker.y) && this.y > y - hat && this.y - this.height < y - chin,
    );
    const isFree = (pivot: number) =>
      faces.every(({ x }) => x + cheek < speaker.x - pivot || x - cheek > speaker.x - pivot + width);
    const [least, most] = [middle + width + edge - stage.width, middle - edge];
    const inside = (pivot: number) => Math.min(most, Math.max(least, pivot));
    if (isBeside) return inside(middle < stage.width / 2 ? -cheek : width + cheek);
    const places = [0, 1, -1, 2, -2, 3, -3, 4, -4].map(part => inside(width / 2 + (part * width) / 10));
    return places.find(isFree) ?? places[0];
  }

  readonly leave = () => {
    if (!this.destroyed)
      tween(this, { scaleX: 0, scaleY: 0 }, leaveTime, { replace: true, done: () => this.destroy() });
  };

  protected override onDestroy() {
    this.stop();
    clock.clearAll(this);
    Surprises.it.end('story');
    super.onDestroy();
  }
}
