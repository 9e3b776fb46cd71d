import { clock } from '../clock';
import type { Ease } from './ease';
import { addTween, dropTween } from './registry';
import { run } from './run';
import { begin, move, type Track, tracksOf, type Values } from './tracks';

interface Leg {
  target: object;
  tracks: Track[];
  start: number;
  duration: number;
  ease?: Ease;
  reached: boolean;
}

/**
 * Tweens that follow each other. Legs are added, then played from the start as often as one likes; each run begins at
 * the values of that moment. It stops when one of its targets ends.
 */
export class Timeline {
  /** Runs at the end of a run that does not loop. */
  complete: (() => void) | null = null;
  private legs: Leg[] = [];
  private end = 0;
  private length = 0;
  private present: Run | null = null;

  /** `offset`: milliseconds after the end of the leg added before, or before it when negative. */
  to(target: object, values: Values, duration: number, { ease, offset = 0 }: { ease?: Ease; offset?: number } = {}) {
    const start = Math.max(0, this.end + offset);
    this.legs.push({ target, tracks: tracksOf(target, values), start, duration, ease, reached: false });
    this.end = start + duration;
    this.length = Math.max(this.length, this.end);
    return this;
  }

  get playing(): boolean {
    return !!this.present;
  }

  play(loop = false) {
    this.stop();
    if (this.legs.length) this.present = new Run(this.legs, this.length, loop, ended => this.ended(ended));
  }

  /** Leaves everything where it is. */
  stop() {
    this.present?.stop();
  }

  /** Drops the legs, so that new ones can be added. */
  reset() {
    this.stop();
    this.legs = [];
    this.end = this.length = 0;
  }

  private ended(atEnd: boolean) {
    this.present = null;
    if (atEnd) this.complete?.();
  }
}

/** One playing of a timeline. */
class Run {
  over = false;
  private start = clock.now;

  constructor(
    private readonly legs: readonly Leg[],
    private readonly length: number,
    private readonly loop: boolean,
    private readonly ended: (atEnd: boolean) => void,
  ) {
    this.legs = [...legs].sort((one, other) => one.start - other.start);
    for (const leg of this.legs) {
      leg.reached = false;
      leg.tracks.forEach(begin);
      addTween(leg.target, this);
    }
    this.chain();
    run(this);
  }

  /** A leg starts where an earlier one has left the same number. */
  private chain() {
    const last = new Map<object, Map<string, number>>();
    for (const { tracks } of this.legs) {
      for (const track of tracks) {
        let values = last.get(track.holder);
        if (!values) last.set(track.holder, (values = new Map()));
        track.from = values.get(track.name) ?? track.from;
        values.set(track.name, track.to);
      }
    }
  }

  stop() {
    this.finish(false);
  }

  private finish(atEnd: boolean) {
    if (this.over) return;
    this.over = true;
    for (const leg of this.legs) dropTween(leg.target, this);
    this.ended(atEnd);
  }

  advance() {
    let time = clock.now - this.start;
    if (this.loop && this.length > 0 && time >= this.length) {
      this.show(this.length);
      this.rewind();
      time %= this.length;
      this.start = clock.now - time;
    }
    this.show(time);
    if (time >= this.length && (!this.loop || !this.length)) this.finish(true);
  }

  private show(time: number) {
    for (const leg of this.legs) {
      if (this.over || leg.start > time) return;
      if ((leg.target as { destroyed?: boolean }).destroyed) return this.stop();
      if (leg.reached) continue;
      const atEnd = time >= leg.start + leg.duration;
      const share = atEnd ? 1 : (time - leg.start) / leg.duration;
      const eased = leg.ease ? leg.ease(share) : share;
      for (const track of leg.tracks) move(track, eased, atEnd);
      leg.reached = atEnd;
    }
  }

  private rewind() {
    for (let index = this.legs.length - 1; index >= 0 && !this.over; index--) {
      const leg = this.legs[index];
      leg.reached = false;
      for (const track of leg.tracks) track.holder[track.name] = track.from;
    }
  }
}
