import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type { ArenaConfigRef, ArenaRankRewardRef, ArenaStageRef } from './arenaRefs';

const [preSeason, finals] = [1, 2];

/** A limit of -1 is none. */
const covers = (from: number, to: number, value: number) => from <= value && (to === -1 || value <= to);

/** The arena's fights, the stages of its score, and what places are worth. */
export class ArenaRefMgr {
  private readonly config: ArenaConfigRef | undefined;
  private readonly stages = new Dictionary<ArenaStageRef>();
  private readonly rewards: ArenaRankRewardRef[] = [];

  static get it(): ArenaRefMgr {
    return single(ArenaRefMgr);
  }

  constructor() {
    [this.config] = RefLoader.it.gainDict('ArenaConfigRef').values;
    RefLoader.it.each('ArenaStageRef', row => this.stages.set(row.lv, row));
    RefLoader.it.each('ArenaRankRewardRef', row => void this.rewards.push(row));
  }

  get preIns(): number {
    return this.config?.rankIns ?? 0;
  }

  get finalsIns(): number {
    return this.config?.finalIns ?? 0;
  }

  get stageRefs(): ArenaStageRef[] {
    return this.stages.values;
  }

  getStageRef(lv: number): ArenaStageRef | null {
    return this.stages.get(lv);
  }

  getPreRankRewards(day: number): ArenaRankRewardRef[] {
    return this.getRankRewards(preSeason, day);
  }

  getFinalsRankRewards(day: number): ArenaRankRewardRef[] {
    return this.getRankRewards(finals, day);
  }

  /** Those that hold on a day since the server's opening, the first places first. */
  getRankRewards(type: number, day: number): ArenaRankRewardRef[] {
    return this.rewards
      .filter(row => row.type === type && covers(row.startDay, row.endDay, day))
      .sort((one, other) => one.min - other.min);
  }

  getRankRewardRef(isPre: boolean, day: number, place: number): ArenaRankRewardRef | null {
    const rows = this.getRankRewards(isPre ? preSeason : finals, day);
    return rows.find(({ min, max }) => covers(min, max, place)) ?? null;
  }
}
