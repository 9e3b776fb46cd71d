import { clock } from '../clock';
import type { Ease } from './ease';
import { addTween, dropTween, stopTweens } from './registry';
import { run } from './run';
import { begin, move, type Track, tracksOf, type Values } from './tracks';

export interface TweenOptions {
  /** Linear if left out. */
  ease?: Ease;
  /** Milliseconds before it moves. The values from which it starts are read then. */
  delay?: number;
  /** Runs when the end is reached, not when the tween is stopped. */
  done?: () => void;
  /** Stops the target's other tweens first. */
  replace?: boolean;
}

/** Moves numbers of any object to new values. It ends with its target, and `stop` leaves everything where it is. */
export class Tween {
  over = false;
  private begun = false;
  private readonly start: number;
  private readonly tracks: Track[];

  constructor(
    private readonly target: object,
    values: Values,
    private readonly duration: number,
    private readonly options: TweenOptions,
  ) {
    this.tracks = tracksOf(target, values);
    this.start = clock.now + (options.delay ?? 0);
    addTween(target, this);
    run(this);
  }

  stop() {
    if (this.over) return;
    this.over = true;
    dropTween(this.target, this);
  }

  advance() {
    if ((this.target as { destroyed?: boolean }).destroyed) return this.stop();
    const elapsed = clock.now - this.start;
    if (elapsed < 0) return;
    if (!this.begun) {
      this.begun = true;
      this.tracks.forEach(begin);
    }
    const atEnd = elapsed >= this.duration;
    const time = atEnd ? 1 : elapsed / this.duration;
    const share = this.options.ease ? this.options.ease(time) : time;
    for (let index = 0; index < this.tracks.length && !this.over; index++) move(this.tracks[index], share, atEnd);
    if (!atEnd || this.over) return; // a setter may have stopped it
    this.stop();
    this.options.done?.();
  }
}

export function tween(target: object, values: Values, duration: number, options: TweenOptions = {}): Tween {
  if (options.replace) stopTweens(target);
  return new Tween(target, values, duration, options);
}
