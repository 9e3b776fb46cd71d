import { clock } from '../clock';
import type { Voice, VoiceOptions } from './Voice';

/** Where there is no page: nothing is heard, and every sound lasts a second, so that what waits for its end goes on. */
export class SilentVoice implements Voice {
  static length = 1000;

  private cancel: (() => void) | null = null;
  private passed = 0;
  private since = 0;

  constructor(private options: VoiceOptions) {
    this.passed = options.start;
    this.resume();
  }

  get position(): number {
    return (this.passed + (this.cancel ? clock.date() - this.since : 0)) % SilentVoice.length;
  }

  setVolume() {}
  setMuted() {}

  pause() {
    if (!this.cancel) return;
    this.passed += clock.date() - this.since;
    this.stop();
  }

  resume() {
    const { loops, ended } = this.options;
    this.since = clock.date();
    const left = loops * SilentVoice.length - this.passed;
    this.cancel = loops ? clock.after(left, ended) : () => {};
  }

  stop() {
    this.cancel?.();
    this.cancel = null;
  }
}
