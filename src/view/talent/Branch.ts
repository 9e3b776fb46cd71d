import { Image } from '#engine/controls/Image';
import { ProgressBar } from '#engine/controls/ProgressBar';
import { Node } from '#engine/Node';
import { tween } from '#engine/tween/Tween';
import { degreesOf } from '#frame/util/geometry';

const thickness = 30;
const twigs = { width: 112, height: 60 };
/** Leaves stand so far apart on an upright piece. */
const between = 262;

interface Point {
  x: number;
  y: number;
}

/** A straight piece of the branch. Sap runs along it, from where it begins to the node that it carries. */
export class Branch extends Node {
  private readonly bar = new ProgressBar();

  constructor(from: Point, to: Point, filled: boolean) {
    super();
    const [width, height] = [Math.abs(to.x - from.x), Math.abs(to.y - from.y)];
    this.mouseEnabled = false;
    this.position.set(Math.min(from.x, to.x) - thickness / 2, Math.min(from.y, to.y) - thickness / 2);
    this.size(width + thickness, height + thickness); // the whole of it is known, so it is drawn only when in view
    for (let y = between / 2; y < height; y += between) this.sprout(thickness / 2 + y);
    const { bar } = this;
    bar.skin = 'ui/talent/branch.png';
    bar.size(width + height + thickness, thickness);
    bar.anchorY = 0.5;
    bar.angle = degreesOf(Math.atan2(to.y - from.y, to.x - from.x));
    bar.position.set(from.x - this.x, from.y - this.y);
    bar.value = Number(filled);
    this.addChild(bar);
  }

  private sprout(y: number) {
    const leaves = this.addChild(Object.assign(new Image(), { skin: 'ui/talent/twigs.png', ...twigs }));
    leaves.position.set((thickness - twigs.width) / 2, y - twigs.height / 2);
  }

  fill() {
    if (!this.bar.value) tween(this.bar, { value: 1 }, 300);
  }
}
