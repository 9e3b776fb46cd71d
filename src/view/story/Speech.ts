import { clock, Phase } from '#engine/clock';
import { stage } from '#engine/Stage';
import { backOut } from '#engine/tween/ease';
import { tween } from '#engine/tween/Tween';
import { mui } from '#mui';
import { Surprises } from '#player/popup/Surprises';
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
    const { speaker, parent, imgTail } = this;
    if (this.destroyed) return;
    if (!speaker.isThere) return this.leave();
    this.position.set(speaker.x, speaker.y - speaker.height - headroom);
    const tip = parent ? parent.toGlobal(this.position) : { x: stage.width / 2, y: stage.height / 2 };
    this.y += Math.max(roof + this.height - tip.y, 0) - Math.max(tip.y - stage.height * (1 - floor), 0);
    const middle = tip.x;
    const reach = this.width / 2 + edge;
    const shift = Math.max(reach - middle, 0) - Math.max(middle + reach - stage.width, 0);
    this.pivot.x = this.width / 2 - shift;
    imgTail.x = Math.min(this.width - 2 * imgTail.width, Math.max(imgTail.width, this.pivot.x - imgTail.width / 2));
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
