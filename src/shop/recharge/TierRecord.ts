import type { net } from '#protocol';

/** What was paid for a list of steps, in VIP experience, and which of them are taken. */
export class TierRecord {
  readonly count: number;
  /** By the `refId` of their rows. */
  readonly rewardIds: number[];

  constructor({ count, rewardIds }: net.CmdRechargeInfo) {
    this.count = count;
    this.rewardIds = [...rewardIds];
  }

  setRewardId(refId: number) {
    if (!this.rewardIds.includes(refId)) this.rewardIds.push(refId);
  }
}
