import { FightLog, SysLog } from '#frame/log/loggers';
import { EActorState } from '../enums';
import type { State } from './State';
import type { StateLook, TimeState } from './TimeState';

/** What a sprite does, one thing at a time, and the states that come and go beside it. Times are the server's, in ms. */
export class StateMachine {
  private readonly registered = new Map<EActorState, State>();
  private readonly timed = new Map<EActorState, TimeState>();
  private current: State | null = null;

  registerState(state: State) {
    this.registered.set(state.getStateKey(), state);
  }

  get isReady(): boolean {
    return this.registered.size > 0;
  }

  getStateByKey(key: EActorState): State | null {
    return this.registered.get(key) ?? null;
  }

  // ---- what he does

  changeState(key: EActorState, argument?: unknown) {
    const next = this.registered.get(key);
    if (!next) {
      SysLog.error(`未注册的实体状态: ${EActorState[key]}`);
      return;
    }
    const { current } = this;
    if (current === next) {
      next.onReEnter(argument);
      return;
    }
    current?.onLeave(key);
    this.current = next;
    next.onEnter(argument);
  }

  /** He is about to be somebody else, who does nothing yet. */
  clearState() {
    const { current } = this;
    this.current = null;
    current?.onLeave(EActorState.None);
  }

  getCurState(): EActorState {
    return this.current?.getStateKey() ?? EActorState.None;
  }

  update() {
    this.current?.update();
  }

  tick(now: number) {
    const ended = this.timed.size ? [...this.timed.values()].filter(state => state.timeout(now)) : [];
    this.current?.tick(now);
    for (const state of ended) this.removeTimeState(state.getStateKey());
  }

  // ---- what he is under

  isExistTime(key: EActorState): boolean {
    return this.timed.has(key);
  }

  getTimeStateByKey(key: EActorState): TimeState | null {
    return this.timed.get(key) ?? null;
  }

  /** False when another state keeps it off. One that lasts is only renewed. A duration of -1 has no end. */
  addTimeState(key: EActorState, start: number, duration: number, argument?: unknown): boolean {
    const present = this.timed.get(key);
    if (present) {
      present.renew(start, duration);
      return true;
    }
    const state = this.registered.get(key) as TimeState | undefined;
    if (!state || state.ant.some(each => this.timed.has(each))) {
      FightLog.debug('refused', EActorState[key]);
      return false;
    }
    state.renew(start, duration);
    this.timed.set(key, state);
    state.onEnter(argument as StateLook);
    for (const each of state.resist) this.removeTimeState(each);
    return true;
  }

  removeTimeState(key: EActorState) {
    const state = this.timed.get(key);
    if (!state) return;
    this.timed.delete(key);
    state.onLeave();
  }

  /** Whether any of them freezes the figure. */
  hasStopTimeState(): boolean {
    for (const state of this.timed.values()) if (state.stopPlay()) return true;
    return false;
  }

  /** Without the steps of leaving: the figure goes, too. */
  clearTimeState() {
    for (const state of this.timed.values()) state.destroyPart();
    this.timed.clear();
  }
}
