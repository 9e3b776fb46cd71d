import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';
import type {
  LotteryConfigRef,
  LotteryCostRef,
  LotteryGeneralRef,
  LotteryLuckyRef,
  LotteryRefreshCostRef,
} from './lotteryRefs';

/** The tables of recruiting. */
export class LotteryRefMgr {
  private readonly configs = RefLoader.it.gainDict('LotteryConfigRef');
  private readonly costs = RefLoader.it.gainDictDict('LotteryCostRef', 'refId', 'times');
  private readonly generals = RefLoader.it.gainDict('LotteryGeneralRef');
  private readonly refreshes = RefLoader.it.gainDict('LotteryRefreshCostRef');
  private readonly luckies = RefLoader.it.gainDict('LotteryLuckyRef');

  static get it(): LotteryRefMgr {
    return single(LotteryRefMgr);
  }

  getLotteryConfigRef(): LotteryConfigRef | null {
    return this.configs.get(1);
  }

  /** By the number of the draw within its deal. */
  getLotteryCostRef(refId: number, times: number): LotteryCostRef | null {
    return this.costs.get(refId)?.get(times) ?? null;
  }

  /** The multiples that one may choose. */
  getLotteryCosttTimesMinMax(refId: number): [min: number, max: number] {
    const rows = this.costs.get(refId)?.values ?? [];
    return [rows[0]?.times ?? 1, rows.at(-1)?.times ?? 1];
  }

  /** After the last row the price stays. */
  getLotteryRefreshCostRef(count: number): LotteryRefreshCostRef | undefined {
    return this.refreshes.get(count) ?? this.refreshes.values.at(-1);
  }

  getLotteryLuckyRef(stage: number): LotteryLuckyRef | null {
    return this.luckies.get(stage);
  }

  getLotteryGeneralRef(refId: number): LotteryGeneralRef | null {
    return this.generals.get(refId);
  }
}
