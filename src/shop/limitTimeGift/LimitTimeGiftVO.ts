import { TimeUtil } from '#frame/util/TimeUtil';
import { ItemFactory } from '#items/item/ItemFactory';
import type { ItemVO } from '#items/item/ItemVO';
import type { net } from '#protocol';
import { type LimitTimeGiftRef, LimitTimeGiftRefMgr, type LimitTimeGiftRewardRef } from './LimitTimeGiftRefMgr';

/** A gift that waits for the player, and until when. */
export class LimitTimeGiftVO {
  readonly refId: number;
  readonly startTime: number;
  readonly index: number;

  constructor({ refId, startTime, index }: net.CmdLimitTimeGiftVO) {
    this.refId = refId;
    this.startTime = startTime;
    this.index = index;
  }

  get ref(): LimitTimeGiftRef | null {
    return LimitTimeGiftRefMgr.it.getLimitTimeGiftRef(this.refId);
  }

  get rewardRef(): LimitTimeGiftRewardRef | null {
    return LimitTimeGiftRefMgr.it.getLimitTimeGiftRewardRef(this.refId, this.index);
  }

  get reward(): ItemVO[] {
    return ItemFactory.it.key2Items(this.rewardRef?.reward);
  }

  get endTime(): number {
    return this.startTime + (this.ref?.continueTime ?? 0) * TimeUtil.oneSecondMs;
  }

  /** In ms; nothing of a gift that the game does not know. */
  get remainTime(): number {
    return this.ref ? this.endTime - TimeUtil.serverTime : 0;
  }

  get remainTimeText(): string {
    return this.getRemainTimeText();
  }

  getRemainTimeText(format?: string): string {
    return TimeUtil.leftTime(this.remainTime, format);
  }
}
