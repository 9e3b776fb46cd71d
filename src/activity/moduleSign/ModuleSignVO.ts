import type { Replies } from '#protocol';
import type { ModuleSignRef } from './ModuleSignRefMgr';

/** On how many days of a festival the player has come, and which gifts he has taken for it. */
export class ModuleSignVO {
  activityId = '';
  loginDays = 0;
  rewardIds: number[] = [];

  isReceive(id: number): boolean {
    return this.rewardIds.includes(id);
  }

  canReceive({ refId, days }: ModuleSignRef): boolean {
    return this.loginDays >= days && !this.isReceive(refId);
  }

  setDate({ activityId, loginDays, rewardIds }: Replies['10000']) {
    Object.assign(this, { activityId, loginDays, rewardIds: [...(rewardIds ?? [])] });
  }

  clear() {
    this.setDate({ activityId: '', loginDays: 0, rewardIds: [] });
  }
}
