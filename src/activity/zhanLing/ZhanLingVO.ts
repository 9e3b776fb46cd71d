import type { net } from '#protocol';

/** How far the player is on a pass, and what he has taken: levels go by the progress that they ask for. */
export class ZhanLingVO {
  activityRefId = '';
  rewarded: readonly number[] = [];
  superRewarded: readonly number[] = [];
  /** The second line is bought. */
  superActive = false;
  curValue = 0;

  static create({ activityRefId, rewarded, superRewarded, superActive, curValue }: net.CmdZhanLingVO): ZhanLingVO {
    return Object.assign(new ZhanLingVO(), { activityRefId, rewarded, superRewarded, superActive, curValue });
  }

  /** Something waits on this level. */
  canTake(process: number): boolean {
    return process <= this.curValue && !this.isTaken(process);
  }

  /** Nothing is left on any line that is the player's. */
  isTaken(process: number): boolean {
    return this.rewarded.includes(process) && (!this.superActive || this.superRewarded.includes(process));
  }
}
