import { clock } from '#engine/clock';

const interval = 30_000;

/** Sends what has gathered, also while the page is hidden. */
export class LogTimer {
  private stop: (() => void) | null = null;

  constructor(private readonly send: () => void) {}

  setTimer() {
    this.stop = clock.every(interval, this.send);
  }

  /** The interval begins anew. */
  resetTimer() {
    this.stop?.();
    this.setTimer();
  }
}
