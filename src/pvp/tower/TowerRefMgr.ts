import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface TowerConfigRef {
  refId: number;
  /** The ticket of one floor. */
  costItemId: number;
}

/** One floor; its number is the level of its instance as well. */
export interface TowerLevelRef {
  refId: number;
  name: string;
  insId: number;
  passReward: string;
  /** Recommended. */
  power: number;
  /** Who stands on its card, joined by "#". */
  monsterId: string;
}

/** The chest of a floor. */
export interface TowerProcessRef {
  refId: number;
  reward: string;
}

/** What the day brings to whoever has come so far. */
export interface TowerRankRewardRef {
  refId: number;
  minRank: number;
  maxRank: number;
  desc: string;
  reward: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    TowerConfigRef: TowerConfigRef;
    TowerLevelRef: TowerLevelRef;
    TowerProcessRef: TowerProcessRef;
    TowerRankRewardRef: TowerRankRewardRef;
  }
}

/** The floors of the tower, and what they give. */
export class TowerRefMgr {
  private readonly configs = RefLoader.it.gainDict('TowerConfigRef');
  private readonly levels = RefLoader.it.gainDict('TowerLevelRef');
  private readonly chests = RefLoader.it.gainDict('TowerProcessRef');
  private readonly rankRewards = RefLoader.it.gainDict('TowerRankRewardRef');

  static get it(): TowerRefMgr {
    return single(TowerRefMgr);
  }

  getTowerConfigRef(): TowerConfigRef | null {
    return this.configs.get(1);
  }

  getTowerLevelRefs(): TowerLevelRef[] {
    return this.levels.values;
  }

  getTowerLevelRef(floor: number): TowerLevelRef | null {
    return this.levels.get(floor);
  }

  getTowerProcessRefs(): TowerProcessRef[] {
    return this.chests.values;
  }

  getTowerProcessRef(floor: number): TowerProcessRef | null {
    return this.chests.get(floor);
  }

  getMaxTowerProcessRef(): TowerProcessRef | null {
    return this.chests.values.at(-1) ?? null;
  }

  getTowerRankRewards(): TowerRankRewardRef[] {
    return this.rankRewards.values;
  }

  getTowerRankReward(height: number): TowerRankRewardRef | undefined {
    return this.rankRewards.find(({ minRank, maxRank }) => minRank <= height && height <= maxRank);
  }
}
