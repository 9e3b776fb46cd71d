import { clock } from '#engine/clock';
import { Script } from '#engine/Script';
import { quadInOut } from '#engine/tween/ease';
import { Timeline } from '#engine/tween/Timeline';

const reach = 6;
const swings = 4;

/** Asks for attention: four swings, a pause, and again from the other side. */
export class ShakeAniScript extends Script {
  private readonly timeline = new Timeline();

  protected override onAwake() {
    this.playShake(true);
  }

  /** `direction`: the side of the first swing, -1 or 1. */
  playShake(on: boolean, direction = -1) {
    this.stop();
    if (!on) return;
    let side = direction;
    for (let swing = 0; swing < swings; swing++, side = -side)
      this.timeline.to(this.node, { angle: reach * side }, 200, { ease: quadInOut });
    this.timeline.to(this.node, { angle: 0 }, 100, { ease: quadInOut });
    this.timeline.complete = () => clock.once(1000, this, this.playShake, true, -side);
    this.timeline.play();
  }

  private stop() {
    clock.clear(this, this.playShake);
    this.timeline.reset();
    this.node.angle = 0;
  }

  protected override onDestroy() {
    this.stop();
  }
}
