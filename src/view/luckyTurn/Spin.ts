import { clock } from '#engine/clock';
import type { Node } from '#engine/Node';
import { quadOut } from '#engine/tween/ease';
import { stopTweens } from '#engine/tween/registry';
import { tween } from '#engine/tween/Tween';
import { SoundMgr } from '#frame/sound/SoundMgr';

const slots = 12;
const angle = 360 / slots;
const rounds = 2;
/** In ms. */
const pace = 100;
const slowSteps = 6;
/** From one field to the next; shorter than the quickest step. */
const swing = 90;

/** The hand's way round the wheel: two rounds from where it rests, field by field, slower and slower. */
export class Spin {
  /** The field on which it rests. */
  place = 0;

  constructor(private readonly hand: Node) {}

  run(target: number, done: () => void) {
    this.step(this.place, rounds * slots + target, done);
    this.place = target;
  }

  stop() {
    clock.clearAll(this);
  }

  private step(now: number, last: number, done: () => void) {
    const left = last - now;
    if (!left) return done();
    clock.once(pace * Math.max(1, slowSteps + 1 - left), this, () => {
      this.point(angle * ((now + 1) % slots));
      this.step(now + 1, last, done);
    });
  }

  private point(to: number) {
    const { hand } = this;
    stopTweens(hand);
    hand.angle = to - angle;
    tween(hand, { angle: to }, swing, { ease: quadOut });
    SoundMgr.it.playSound('ratchet');
  }
}
