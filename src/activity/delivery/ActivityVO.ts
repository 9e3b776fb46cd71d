import { EActivityState } from '#frame/enums/client';
import { ObjPool } from '#frame/util/ObjPool';
import { ObjPoolVO } from '#frame/util/PoolVO';
import { TimeUtil } from '#frame/util/TimeUtil';

const usualLead = 300_000;

/** When a function may be used, by the server's time in ms. Its cell counts down from `startInterval` before. Pooled. */
export class ActivityVO extends ObjPoolVO {
  fnId = Number.NaN;
  openTime = Number.NaN;
  endTime = Number.NaN;
  startInterval = Number.NaN;

  static create(fnId: number, openTime: number, endTime: number, startInterval = usualLead): ActivityVO {
    const lead = startInterval || usualLead;
    return Object.assign(ObjPool.it.getObj(ActivityVO), { fnId, openTime, endTime, startInterval: lead });
  }

  onRecycle() {
    this.fnId = this.openTime = this.endTime = this.startInterval = Number.NaN;
  }

  get startCDTime(): number {
    return this.openTime - this.startInterval;
  }

  getState(): EActivityState {
    const now = TimeUtil.serverTime;
    if (now < this.startCDTime) return EActivityState.NoStart;
    if (now < this.openTime) return EActivityState.CountDown;
    return now < this.endTime ? EActivityState.OnGoing : EActivityState.End;
  }

  getStartLeft(): string {
    return leftUntil(this.openTime);
  }

  getEndLeft(): string {
    return leftUntil(this.endTime);
  }
}

const leftUntil = (time: number) => TimeUtil.leftTime(Math.max(0, time - TimeUtil.serverTime));
