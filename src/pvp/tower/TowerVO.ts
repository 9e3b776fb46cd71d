import type { net } from '#protocol';

/** How far the player has climbed, and with whom he climbs. Each reply brings a new one. */
export class TowerVO {
  /** The highest floor that he has passed; the next one is open. */
  refId = 0;
  /** The team, in the order of its places. */
  generalIds: readonly number[] = [];
  /** Floors whose chest he has opened. */
  processIds: readonly number[] = [];
  /** He has the day's reward. */
  rankReward = false;

  static create({ refId, generalIds, processIds, rankReward }: net.CmdTowerInfo): TowerVO {
    return Object.assign(new TowerVO(), { refId, generalIds, processIds, rankReward });
  }
}
