import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { type Ease, quartOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { layoutCenter } from '#frame/ui/layoutCenter';
import { ObjPoolVO } from '#frame/util/PoolVO';

export const riseTime = 800;
const leaveTime = 120;

/** A short message that moves in, stands a while and fades. Used again and again, so it leaves nothing behind. */
export abstract class Tip<V extends Node = Node> extends ObjPoolVO {
  abstract readonly ui: V;

  /** `index` is the tip's place among those of its kind, from 1. */
  abstract play(index: number, done: () => void): void;

  /** From the middle of the layer to a height, then away. */
  protected rise(y: number, pause: number, fade: number, done: () => void) {
    const { ui } = this;
    ui.alpha = 1;
    layoutCenter(ui);
    this.moveAndFade({ y }, riseTime, quartOut, pause, fade, done);
  }

  protected moveAndFade(
    to: Record<string, number>,
    time: number,
    ease: Ease,
    pause: number,
    fade: number,
    done: () => void,
  ) {
    const vanish = () => tween(this.ui, { alpha: 0 }, fade, { delay: pause, done });
    tween(this.ui, to, time, { ease, done: vanish });
  }

  /** At once, and with nothing to follow. */
  leave() {
    tween(this.ui, { alpha: 0 }, leaveTime, { replace: true, done: () => this.recycleSelf() });
  }

  protected get stageHeight(): number {
    return stage.height;
  }

  onRecycle() {
    stopTweens(this.ui);
    this.ui.removeSelf();
  }
}
