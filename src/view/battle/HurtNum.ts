import { clock } from '#engine/clock';
import { Node } from '#engine/Node';
import { BitmapLabel } from '#engine/text/BitmapLabel';
import { backOutBy, linear } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { iosNative } from '#frame/settings/ClientConst';
import { StrUtil } from '#frame/util/StrUtil';

/** It pops up, stays and fades; ms. */
const [popTime, stayTime, fadeTime] = iosNative ? [300, 250, 50] : [400, 250, 250];
/** Then it is over, whatever has happened to its tweens. */
const longestTime = 1000;
const pop = backOutBy(2.5);

/** Above the name and the bar over the same head; pixels. */
const overBar = 50;

/** Stands over a number that hit harder, and leans with it. */
const critWord = '暴击';
const lean = -7;

export interface HurtStyle {
  text: string;
  font: string;
}

/** How a number is written, by what it means. */
export function styleOf(value: number, crit = false, text = '', extra = false): HurtStyle {
  if (text) return { text, font: extra ? 'zhandouzi_4' : 'zhandouzi_3' };
  const short = StrUtil.brief(Math.trunc(Math.abs(value)));
  if (value >= 0) return { text: `+${short}`, font: 'zhandouzi_0' };
  return { text: `-${short}`, font: crit ? 'zhandouzi_2' : 'zhandouzi_1' };
}

/** One number over somebody's head, used again and again. */
export class HurtNum {
  readonly label = new Node();
  private readonly number = this.label.addChild(new BitmapLabel());
  private word: BitmapLabel | null = null;
  private done: (() => void) | null = null;

  constructor() {
    this.label.mouseEnabled = false;
    Object.assign(this.number, { anchorX: 0.5, anchorY: 0.5 });
  }

  get isDestroy(): boolean {
    return this.label.destroyed;
  }

  start(
    value: number,
    x: number,
    y: number,
    done: () => void,
    crit = false,
    text = '',
    layer: Node | null = null,
    extra = false,
  ) {
    if (this.isDestroy) return;
    this.done = done;
    if (!layer || layer.destroyed) {
      this.recycle();
      return;
    }
    const { label } = this;
    const style = styleOf(value, crit, text, extra);
    this.number.font = style.font; // first: each font has letters of its own
    this.number.text = style.text;
    this.showWord(crit && !text && value < 0);
    label.alpha = 0;
    label.scale.set(0.3);
    label.position.set(x, y - overBar);
    layer.addChild(label);
    stopTweens(label);
    tween(label, { scaleX: 1, scaleY: 1 }, popTime, { ease: pop });
    tween(label, { alpha: 1 }, popTime / 2, { ease: linear });
    tween(label, { alpha: 0, scaleX: 0.7, scaleY: 0.7, y: y - overBar - 5 }, fadeTime, {
      delay: popTime + stayTime,
      done: () => this.recycle(),
    });
    clock.once(longestTime, this, this.recycle);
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
    clock.clear(this, this.recycle);
    const { done, label } = this;
    this.done = null;
    if (destroy) {
      label.destroy();
      return;
    }
    if (!label.destroyed) {
      stopTweens(label);
      this.number.text = '';
      label.removeSelf();
    }
    done?.();
  }
}
