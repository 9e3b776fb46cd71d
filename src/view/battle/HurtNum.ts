import { Node } from '#engine/Node';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { backOutBy } from '#engine/tween/ease';
import { iosNative } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';

export interface HurtStyle {
  text: string;
  font: string;
}

/** How much of the eye a number claims. */
export interface Weight {
  size: number;
  alpha: number;
  tint: number;
}

export const usual: Weight = { size: 0.92, alpha: 1, tint: 0xffffff };

/** How a number is written, by what it means. */
export function styleOf(value: number, crit = false, text = '', extra = false): HurtStyle {
  if (text) return { text, font: extra ? 'zhandouzi_4' : 'zhandouzi_3' };
  const short = StrUtil.brief(Math.trunc(Math.abs(value)));
  if (value >= 0) return { text: `+${short}`, font: 'zhandouzi_0' };
  return { text: `-${short}`, font: crit ? 'zhandouzi_2' : 'zhandouzi_1' };
}

/** It springs up, can be read, and goes; ms. */
const times = () => (iosNative ? { springs: 300, stands: 250, goes: 50 } : { springs: 400, stands: 250, goes: 250 });
const [smallest, last, rise] = [0.3, 0.7, 5];
const spring = backOutBy(2.5);

const part = (time: number, length: number) => Math.min(1, Math.max(0, time / length));

/** One number over somebody's head, used again and again. */
export class HurtNum {
  readonly label = new Node();
  private readonly number = this.label.addChild(new BitmapLabel());
  /** Where it stands. */
  x = 0;
  y = 0;
  private begun = 0;

  constructor() {
    this.label.mouseEnabled = false;
    Object.assign(this.number, { anchorX: 0.5, anchorY: 0.5 });
  }

  get isDestroy(): boolean {
    return this.label.destroyed;
  }

  /** Half of what it covers. */
  get reach(): { x: number; y: number } {
    const { scaleX, width, height } = this.number;
    return { x: (width * scaleX) / 2, y: (height * scaleX) / 2 };
  }

  canBeRead(now: number): boolean {
    const { springs, stands } = times();
    return now - this.begun < springs + stands;
  }

  write({ text, font }: HurtStyle, { size, alpha, tint }: Weight) {
    this.number.write(text, font);
    Object.assign(this.number, { scaleX: size, scaleY: size, alpha, tint });
  }

  start(layer: Node, x: number, y: number, now: number) {
    Object.assign(this, { x, y, begun: now });
    layer.addChild(this.label);
    this.move(now);
  }

  /** False when it is over. */
  move(now: number): boolean {
    const { label } = this;
    const { springs, stands, goes } = times();
    const time = now - this.begun;
    if (label.destroyed || !label.parent || time >= springs + stands + goes) return false;
    const up = spring(part(time, springs));
    const away = part(time - springs - stands, goes);
    label.scale.set(smallest + (1 - smallest) * up - (1 - last) * away);
    label.position.set(this.x, this.y - rise * away);
    label.alpha = Math.min(1, up) - away;
    return true;
  }

  recycle(destroy = false) {
    const { label } = this;
    if (destroy) label.destroy();
    else if (!label.destroyed) label.removeSelf();
  }
}
