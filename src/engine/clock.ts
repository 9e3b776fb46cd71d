import { reportError } from './errors';

/** What a frame does, in this order. Input and socket callbacks come between frames. */
export enum Phase {
  Timers,
  Tweens,
  Scripts,
  Late,
  Draw,
}

// biome-ignore lint/suspicious/noExplicitAny: methods of every shape are timed
type Method = (...args: any[]) => void;

interface Timer {
  owner: object;
  method: Method;
  args: unknown[];
  /** Engine milliseconds, or the frame number. */
  due: number;
  interval: number;
  byFrame: boolean;
  loop: boolean;
  dead: boolean;
}

interface FrameCall {
  run: () => void;
  stopped: boolean;
  /** Of the engine itself. */
  lasts: boolean;
}

interface PlatformTimer {
  due: number;
  interval: number;
  run: () => void;
  cancel?: () => void;
}

/** Where real time comes from; tests have none and call `step`. */
interface Source {
  now(): number;
  date(): number;
  frames(run: () => void): void;
  after(ms: number, run: () => void): () => void;
}

/**
 * The one clock. Engine timers belong to an owner, run in frames, and are told apart by owner and method: the same pair
 * again replaces the pending one, so pass methods, not fresh arrow functions. Platform timers (`after`, `every`) run
 * between frames and go on while the page is hidden.
 */
class Clock {
  /** Engine time in ms, and the length of the last frame. */
  now = 0;
  delta = 1000 / 60;
  frame = 0;
  /** What the frames of late have cost without their drawing, in ms. */
  scriptTime = 0;
  /** This frame has more to do than most. */
  isBusy = false;
  /** Frames a second that are asked for. */
  frameRate = 60;
  /** How fast engine time passes beside the device's; below 1 everything moves slowly. */
  pace = 1;

  private source?: Source;
  private timers: Timer[] = [];
  private owners = new Map<object, Map<Method, Timer>>();
  private phases: FrameCall[][] = [[], [], [], [], []];
  private later: { owner: object; method: Method; args: unknown[] }[] = [];
  private platform = new Set<PlatformTimer>();
  /** For tests: the device's time when it is reset. */
  firstDate = Date.UTC(2026, 0, 1);
  private handDate = this.firstDate;
  private lastFrame = 0;

  /** Device time in ms since 1970. Game rules ask for server time instead. */
  date(): number {
    return this.source ? this.source.date() : Math.floor(this.handDate);
  }

  /** Milliseconds that pass while code runs, to measure and to share out a frame. Stands still between steps by hand. */
  stopwatch(): number {
    return this.source ? this.source.now() : this.now;
  }

  // ---- engine timers

  once(ms: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, ms, false, false);
  }

  /** The first run comes after one interval, and never two runs in one frame. */
  loop(ms: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, ms, false, true);
  }

  frameOnce(frames: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, frames, true, false);
  }

  frameLoop(frames: number, owner: object, method: Method, ...args: unknown[]) {
    this.add(owner, method, args, Math.max(1, frames), true, true);
  }

  /** At the end of this frame, before it is drawn; once, however often it is asked for. */
  callLater(owner: object, method: Method, ...args: unknown[]) {
    const waiting = this.later.find(each => each.owner === owner && each.method === method);
    if (waiting) waiting.args = args;
    else this.later.push({ owner, method, args });
  }

  has(owner: object, method: Method): boolean {
    return (
      !!this.owners.get(owner)?.has(method) || this.later.some(each => each.owner === owner && each.method === method)
    );
  }

  clear(owner: object, method: Method) {
    const timer = this.owners.get(owner)?.get(method);
    if (timer) this.drop(timer);
    if (this.later.length) this.later = this.later.filter(each => each.owner !== owner || each.method !== method);
  }

  clearAll(owner: object) {
    const timers = this.owners.get(owner);
    if (timers) for (const timer of [...timers.values()]) this.drop(timer);
    if (this.later.length) this.later = this.later.filter(each => each.owner !== owner);
  }

  /** Owners with timers that have not run yet, for leak checks. */
  waiting(): object[] {
    return [...this.owners.keys(), ...this.later.map(each => each.owner)];
  }

  private add(owner: object, method: Method, args: unknown[], interval: number, byFrame: boolean, loop: boolean) {
    let timers = this.owners.get(owner);
    if (!timers) this.owners.set(owner, (timers = new Map()));
    const old = timers.get(method);
    if (old) old.dead = true;
    const due = (byFrame ? this.frame : this.now) + interval;
    const timer = { owner, method, args, due, interval, byFrame, loop, dead: false };
    timers.set(method, timer);
    this.timers.push(timer);
  }

  private drop(timer: Timer) {
    timer.dead = true;
    const timers = this.owners.get(timer.owner);
    if (timers?.get(timer.method) !== timer) return;
    timers.delete(timer.method);
    if (!timers.size) this.owners.delete(timer.owner);
  }

  private runTimers() {
    const count = this.timers.length; // what is added meanwhile waits for the next frame
    for (let index = 0; index < count; index++) {
      const timer = this.timers[index];
      const time = timer.byFrame ? this.frame : this.now;
      if (timer.dead || timer.due > time) continue;
      if (timer.loop) timer.due = Math.max(timer.due + timer.interval, time);
      else this.drop(timer);
      this.attempt(timer.owner, timer.method, timer.args);
    }
    if (this.timers.some(timer => timer.dead)) this.timers = this.timers.filter(timer => !timer.dead);
  }

  private runLater() {
    // What a late call asks for is still done in this frame, but not for ever.
    for (let round = 0; this.later.length && round < 10; round++) {
      for (let count = this.later.length; count > 0; count--) {
        const call = this.later.shift(); // one by one, so that an earlier one can clear it
        if (call) this.attempt(call.owner, call.method, call.args);
      }
    }
  }

  private attempt(owner: object, method: Method, args: unknown[]) {
    try {
      method.apply(owner, args);
    } catch (error) {
      reportError(error);
    }
  }

  // ---- frames

  /** Runs in every frame, in the given phase. Returns how to stop it. */
  each(phase: Phase, run: () => void): () => void {
    const call = { run, stopped: false, lasts: false };
    this.phases[phase].push(call);
    return () => {
      call.stopped = true;
      this.phases[phase] = this.phases[phase].filter(each => each !== call);
    };
  }

  /** The same for a part of the engine, which never stops. */
  always(phase: Phase, run: () => void) {
    this.phases[phase].push({ run, stopped: false, lasts: true });
  }

  /** For tests in the page: at once a frame of so many ms, which is not drawn. */
  skip(ms: number) {
    this.runFrame(ms, false);
  }

  private runFrame(delta: number, draw = true) {
    this.delta = delta;
    this.now += delta;
    this.frame++;
    const start = this.stopwatch();
    this.runTimers();
    for (const phase of [Phase.Timers, Phase.Tweens, Phase.Scripts]) this.runPhase(phase);
    this.runLater();
    this.runPhase(Phase.Late);
    const spent = this.stopwatch() - start;
    this.isBusy = spent > this.scriptTime;
    this.scriptTime += (spent - this.scriptTime) / 30;
    if (draw) this.runPhase(Phase.Draw);
  }

  private runPhase(phase: Phase) {
    for (const call of this.phases[phase]) if (!call.stopped) this.attempt(this, call.run, []);
  }

  // ---- platform timers

  /** Runs once after the given time, also while the page is hidden. Returns how to cancel it. */
  after(ms: number, run: () => void): () => void {
    return this.schedule(ms, 0, run);
  }

  every(ms: number, run: () => void): () => void {
    return this.schedule(ms, Math.max(1, ms), run);
  }

  private schedule(ms: number, interval: number, run: () => void): () => void {
    const now = this.source ? this.source.date() : this.handDate;
    const timer: PlatformTimer = { due: now + Math.max(0, ms), interval, run };
    this.platform.add(timer);
    this.arm(timer, ms);
    return () => {
      this.platform.delete(timer);
      timer.cancel?.();
    };
  }

  private arm(timer: PlatformTimer, ms: number) {
    timer.cancel = this.source?.after(ms, () => this.fire(timer));
  }

  private fire(timer: PlatformTimer) {
    if (!this.platform.has(timer)) return;
    if (timer.interval) {
      timer.due += timer.interval;
      this.arm(timer, timer.interval);
    } else this.platform.delete(timer);
    this.attempt(timer, timer.run, []);
  }

  // ---- who drives it

  /** Lets the page drive the clock. While it is hidden, timers and tweens go on once a second and nothing is drawn. */
  start(source: Source) {
    this.source = source;
    this.lastFrame = source.now();
    for (const timer of this.platform) this.arm(timer, Math.max(0, timer.due - this.handDate));
    source.frames(() => {
      const now = source.now();
      const delta = now - this.lastFrame;
      if (delta < 1000 / this.frameRate - 4) return;
      this.lastFrame = now;
      this.runFrame(delta * this.pace);
    });
    source.after(1000, () => this.runHidden());
  }

  private runHidden() {
    const source = this.source;
    if (!source) return;
    const now = source.now();
    if (now - this.lastFrame > 900) {
      const delta = now - this.lastFrame;
      this.lastFrame = now;
      this.runFrame(delta, false);
    }
    source.after(1000, () => this.runHidden());
  }

  /** By hand: lets so many ms pass, with frames and platform timers in the order in which they fall due. */
  step(ms = 1000 / 60, frame = 1000 / 60) {
    const end = this.handDate + ms;
    while (end - this.handDate > 1e-6) {
      const from = this.handDate;
      const next = Math.min(from + frame, end);
      this.runPlatformTimers(next);
      this.handDate = next;
      this.runFrame(next - from);
    }
  }

  private runPlatformTimers(until: number) {
    for (;;) {
      let next: PlatformTimer | undefined;
      for (const timer of this.platform) if (timer.due <= until && (!next || timer.due < next.due)) next = timer;
      if (!next) return;
      this.handDate = Math.max(this.handDate, next.due);
      this.fire(next);
    }
  }

  /** For tests: forgets every timer and whatever ran in each frame, and sets the device's time. */
  reset(date = this.firstDate) {
    this.phases = this.phases.map(calls => calls.filter(call => call.lasts));
    for (const timer of this.platform) timer.cancel?.();
    this.platform.clear();
    this.owners.clear();
    this.timers = [];
    this.later = [];
    this.now = 0;
    this.frame = 0;
    this.pace = 1;
    this.handDate = date;
  }
}

export const clock = new Clock();
