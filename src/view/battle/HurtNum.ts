import { Node } from '#engine/Node';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { cubicOut, sineIn, strongOut } from '#engine/tween/ease';
import { StrUtil } from '#frame/util/StrUtil';

/** Stands over a number that hit harder, and leans with it. */
const critWord = '暴击';
const lean = -7;

export interface HurtStyle {
  text: string;
  font: string;
}

/** How a number is written, by what it means. What the own side deals is cream, what it suffers red. */
export function styleOf(value: number, crit = false, text = '', extra = false, isDealt = false): HurtStyle {
  if (text) return { text, font: extra ? 'zhandouzi_4' : 'zhandouzi_3' };
  const short = StrUtil.brief(Math.trunc(Math.abs(value)));
  if (value >= 0) return { text: `+${short}`, font: 'zhandouzi_0' };
  return { text: `-${short}`, font: crit ? 'zhandouzi_2' : isDealt ? 'zhandouzi_5' : 'zhandouzi_1' };
}

/** How a number moves: pixels, and ms since it came. */
interface Flight {
  size: number;
  rise: number;
  /** Away from the blow. */
  drift: number;
}

const usual: Flight = { size: 1, rise: 50, drift: 26 };
const great: Flight = { size: 1.25, rise: 66, drift: 26 };
/** Words are told more quietly. */
const quiet: Flight = { size: 0.75, rise: 40, drift: 0 };
/** Too large at first, and a little when more is added. */
const swollen = { first: 1.4, more: 1.2 };
const [shrinks, rises, sinks, drifts, read, over] = [160, 180, 160, 340, 620, 800];
const sinking = 12;

const part = (time: number, length: number) => Math.min(1, Math.max(0, time / length));

/** One number over somebody's head, used again and again. It springs up, sinks a little, can be read, and goes. */
export class HurtNum {
  readonly label = new Node();
  private readonly number = this.label.addChild(new BitmapLabel());
  private word: BitmapLabel | null = null;
  private flight = usual;
  /** Where it has come up. */
  x = 0;
  y = 0;
  private way = 0;
  private begun = 0;
  /** When it was written last, and how much too large. */
  private written = { time: 0, size: swollen.first };

  constructor() {
    this.label.mouseEnabled = false;
    Object.assign(this.number, { anchorX: 0.5, anchorY: 0.5 });
  }

  get isDestroy(): boolean {
    return this.label.destroyed;
  }

  canBeRead(now: number): boolean {
    return now - this.begun < read;
  }

  /** `way` is where it drifts: 1 to the right, -1 to the left, 0 nowhere. */
  start(
    { text, font }: HurtStyle,
    layer: Node,
    x: number,
    y: number,
    now: number,
    crit = false,
    way = 0,
    isWord = false,
  ) {
    this.number.write(text, font);
    this.showWord(crit);
    Object.assign(this, { x, y, way, begun: now, flight: isWord ? quiet : crit ? great : usual });
    this.written = { time: now, size: swollen.first };
    layer.addChild(this.label);
    this.move(now);
  }

  /** More of the same: it stays where it is, and can be read for longer. False when it has gone. */
  grow({ text, font }: HurtStyle, now: number): boolean {
    if (!this.label.parent || !this.canBeRead(now)) return false;
    this.number.write(text, font);
    this.begun = Math.max(this.begun, now - drifts);
    this.written = { time: now, size: swollen.more };
    return true;
  }

  /** False when it is over. */
  move(now: number): boolean {
    const { label, flight, written } = this;
    const time = now - this.begun;
    if (label.destroyed || !label.parent || time >= over) return false;
    const size = flight.size * (written.size - (written.size - 1) * cubicOut(part(now - written.time, shrinks)));
    const height = flight.rise * strongOut(part(time, rises)) - sinking * sineIn(part(time - rises, sinks));
    label.scale.set(size);
    label.position.set(this.x + this.way * flight.drift * part(time, drifts), this.y - height);
    label.alpha = 1 - part(time - read, over - read);
    return true;
  }

  private showWord(shown: boolean) {
    this.label.angle = shown ? lean : 0;
    if (shown && !this.word) {
      const look = { font: 'zhandouzi_2', text: critWord, anchorX: 0.5, anchorY: 1, y: -12, scaleX: 0.7, scaleY: 0.7 };
      this.word = Object.assign(this.label.addChild(new BitmapLabel()), look);
    }
    if (this.word) this.word.visible = shown;
  }

  recycle(destroy = false) {
    const { label } = this;
    if (destroy) label.destroy();
    else if (!label.destroyed) label.removeSelf();
  }
}
