import { clock, Phase } from '#engine/clock';
import { sheets } from '#engine/load/pictures';
import type { Node } from '#engine/Node';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';
import { tweenedTargets } from '#engine/tween/registry';

/** Frames a second and what a frame costs, for developers; in detail also how much there is. */
class StatPanel {
  detailed = false;
  private label: Label | null = null;
  private presses = 0;
  private frames = 0;
  private since = 0;
  private stop: (() => void) | null = null;

  /** Odd presses show it, even ones hide it. */
  toggle() {
    this.presses++;
    this.show(this.presses % 2 === 1);
  }

  show(flag: boolean) {
    this.stop?.();
    this.label?.destroy();
    this.stop = null;
    this.label = null;
    if (!flag) return;
    this.label = Object.assign(new Label(), { fontSize: 20, color: '#9cf25a', stroke: 3, strokeColor: '#000000' });
    Object.assign(this.label, { left: 8, bottom: 8, zOrder: 100_000, mouseEnabled: false });
    stage.addChild(this.label);
    this.stop = clock.each(Phase.Late, () => this.count());
  }

  private count() {
    this.frames++;
    const now = clock.stopwatch();
    if (now - this.since < 1000 || !this.label) return;
    const speed = `${Math.round((this.frames * 1000) / (now - this.since))} fps  ${clock.scriptTime.toFixed(1)} ms`;
    this.label.text = this.detailed ? `${speed}  ${amounts()}` : speed;
    this.frames = 0;
    this.since = now;
  }
}

const countNodes = (node: Node): number => node.nodes.reduce((sum, child) => sum + countNodes(child), 1);

const amounts = () =>
  `${countNodes(stage)} nodes  ${tweenedTargets().length} tweened  ${clock.waiting().length} timed  ${sheets.inUse().length} images`;

export const statPanel = new StatPanel();
