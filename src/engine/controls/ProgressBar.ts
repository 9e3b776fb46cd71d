import { registerClass } from '../scene/registry';
import { FilledBar } from './FilledBar';

/** Shows how much there is of something. Children stand on it as markers. */
export class ProgressBar extends FilledBar {
  private present = 0;

  get value(): number {
    return this.present;
  }

  /** From 0 to 1; what lies beyond is cut off. */
  set value(value: number) {
    const next = Math.min(1, Math.max(0, value || 0));
    if (next === this.present) return;
    this.present = next;
    this.fill();
  }

  protected get share(): number {
    return this.present;
  }
}

registerClass('ProgressBar', ProgressBar);
