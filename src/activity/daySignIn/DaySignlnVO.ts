import type { net } from '#protocol';
import { type DaySignInRef, DaySignInRefMgr } from './DaySignInRefMgr';

/** How far the player is in a round of sign-ins, and what he has done today. */
export class DaySignlnVO {
  groupId = 0;
  /** Days of the round that are signed. */
  days: readonly number[] = [];
  /** Today: who has paid something may sign twice. */
  signCount = 0;
  pay = false;

  static create({ groupId, days = [], signCount, pay }: net.CmdDaySignInInfo): DaySignlnVO {
    return Object.assign(new DaySignlnVO(), { groupId, days, signCount, pay });
  }

  getDaySignInRefs(): DaySignInRef[] {
    return DaySignInRefMgr.it.getDaySignInRefs(this.groupId);
  }

  /** The last signed day is today's. */
  isZq(): boolean {
    const day = this.days.length;
    return this.signCount >= 1 && this.days.includes(day) && this.getDaySignInRefs().some(ref => ref.day === day);
  }

  /** A second gift waits, or today's first. */
  get isWaiting(): boolean {
    const day = this.days.length;
    if (this.days.includes(day) && this.signCount === 1 && this.pay) return true;
    return !this.isZq() && this.getDaySignInRefs().some(ref => ref.day === day + 1);
  }
}
