import { clock } from '#engine/clock';
import { Script } from '#engine/Script';

/**
 * Moves a layer of scenery sideways for ever: one that repeats by its step, any other from edge to edge. The latter begin
 * at their `centerX`; those that would begin beyond the edges are for wider screens.
 */
export class DriftScript extends Script {
  /** Design pixels a second; below 0 to the left. */
  speed = 10;
  /** After this distance the picture looks the same again; 0 when it never does. */
  step = 0;
  /** How far it rises and falls. */
  swell = 0;
  private middle = 0;
  private height = 0;

  protected override onAwake() {
    this.height = this.node.y;
    this.middle = this.node.centerX || 0;
    this.node.centerX = Number.NaN;
  }

  protected override onUpdate() {
    const { node, step } = this;
    const seconds = clock.now / 1000;
    const way = this.speed * seconds;
    if (step) node.x = modulo(way, step) - step;
    else this.cross(way);
    if (this.swell) node.y = this.height + this.swell * Math.sin(seconds * 1.1 + this.height);
  }

  private cross(way: number) {
    const { node, middle } = this;
    const room = node.parent?.width ?? 0;
    node.x = modulo((room + node.width) / 2 + middle + way, room + node.width) - node.width;
    node.visible = Math.abs(middle) < (room + node.width) / 2;
  }
}

const modulo = (value: number, by: number) => ((value % by) + by) % by;
