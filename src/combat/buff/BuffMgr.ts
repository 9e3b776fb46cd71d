import { SysLog } from '#frame/log/loggers';
import { single } from '#mvc/instances';
import type { Sprite } from '../actor/Sprite';
import type { EActorState } from '../enums';
import type { BuffRef } from '../skill/skillRefs';
import { stateByCode } from '../states/TimeState';
import { Buff } from './Buff';
import { type BuffKind, buffKinds } from './kinds';

/** What buffs do, by kind, and what their bearers are under meanwhile. A kind that fails is logged; the buff goes on. */
export class BuffMgr {
  static get it(): BuffMgr {
    return single(BuffMgr);
  }

  /** Null when the target withstands it. */
  create(ref: BuffRef, from: Sprite, to: Sprite, skillId: number, effectId: number, time: number): Buff | null {
    const buff = new Buff(ref, from, to, skillId, effectId, time);
    return buff.attach() ? buff : null;
  }

  attach(buff: Buff): boolean {
    this.attempt('buff attach error', buff, kind => kind.attach?.(buff));
    const state = this.getBuffType(buff);
    if (state === null || buff.to.addTimeState(state, buff.attachTime, buff.ref.time, buff.ref)) return true;
    // Refused: nothing of it may stay.
    this.attempt('buff detach error', buff, kind => kind.detach?.(buff));
    return false;
  }

  detach(buff: Buff) {
    this.attempt('buff detach error', buff, kind => kind.detach?.(buff));
    const state = this.getBuffType(buff);
    if (state !== null) buff.to.removeTimeState(state);
  }

  tick(buff: Buff) {
    this.attempt('buff tick error', buff, kind => kind.tick?.(buff));
  }

  getBuffType({ ref }: Buff): EActorState | null {
    return stateByCode.get(ref.state) ?? null;
  }

  private attempt(failure: string, buff: Buff, run: (kind: BuffKind) => void) {
    const kind = buffKinds[buff.getType()];
    if (!kind) return;
    try {
      run(kind);
    } catch (error) {
      SysLog.error(failure, error);
    }
  }
}
