import { clock } from '#engine/clock';
import { AppFacade } from '#frame/AppFacade';
import { NotifyName } from '#frame/names/NotifyName';
import { single } from '#mvc/instances';
import type { Part } from './Part';

/** All effects that live now, so that a fight can be halted. */
export class PartMgr {
  private readonly parts = new Map<number, Part>();

  static get it(): PartMgr {
    return single(PartMgr);
  }

  constructor() {
    AppFacade.dsp.on(NotifyName.BattlePause, this, this.pauseAllAni);
    AppFacade.dsp.on(NotifyName.BattleResume, this, this.resumeAllAni);
  }

  get size(): number {
    return this.parts.size;
  }

  push(part: Part) {
    this.parts.set(part.getID(), part);
  }

  remove(part: Part) {
    this.parts.delete(part.getID());
  }

  /** At the end of the frame it lies in the pool. */
  recycle(part: Part) {
    if (this.parts.delete(part.getID())) clock.callLater(part, part.destroy);
  }

  pauseAllAni() {
    for (const part of this.parts.values()) part.pause();
  }

  resumeAllAni() {
    for (const part of this.parts.values()) part.resume();
  }

  changePlaybackRate(rate: number) {
    for (const part of this.parts.values()) part.setRate(rate);
  }
}
