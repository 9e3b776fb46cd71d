import { clock, Phase } from '#engine/clock';
import { stage } from '#engine/Stage';
import { Label } from '#engine/text/Label';

/** Frames a second and what a frame costs, for developers. */
class StatPanel {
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
    this.label.text = `${Math.round((this.frames * 1000) / (now - this.since))} fps  ${clock.scriptTime.toFixed(1)} ms`;
    this.frames = 0;
    this.since = now;
  }
}

export const statPanel = new StatPanel();
