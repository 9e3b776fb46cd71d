import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { DActivityRef } from '#activity/delivery/DActivityRef';
import type { Read } from '#activity/moduleActivity/ModuleRefMgr';
import { grouped } from '#frame/containers/arrays';
import { EFnId } from '#frame/enums/EFnId';
import { net } from '#protocol';
import type { LuckyTurnConfigRef, LuckyTurnLotteryRef, LuckyTurnProcessRewardRef } from './luckyTurnRefs';

/** The tables that one wheel has brought along. */
export class LuckyTurnRefMgr {
  readonly fnId = EFnId.LuckyTurn;
  activityId: string | null = null;
  private config: LuckyTurnConfigRef | null = null;
  private lotteryRefs = new Map<number, LuckyTurnLotteryRef>();
  private processRefs = new Map<number, LuckyTurnProcessRewardRef[]>();

  /** Reads them once for each activity. */
  init(activityId: string) {
    if (activityId === this.activityId) return;
    this.clear();
    this.activityId = activityId;
    const activity = DActivityProxy.re.getActivityVO(net.CmdEnumActivityType.LuckyTurn, activityId);
    const rowsOf: Read = name => activity?.safeGetRef(name) ?? [];
    this.config = rowsOf(DActivityRef.luckyTurnConfigRef)[0] ?? null;
    for (const row of rowsOf(DActivityRef.luckyTurnLotteryRef)) this.lotteryRefs.set(row.refId, row);
    this.processRefs = grouped(rowsOf(DActivityRef.luckyTurnProcessRewardRef), ({ turn }) => turn);
  }

  clear() {
    this.activityId = null;
    this.config = null;
    this.lotteryRefs.clear();
    this.processRefs.clear();
  }

  getConfig(): LuckyTurnConfigRef | null {
    return this.config;
  }

  getLotteryRefs(): LuckyTurnLotteryRef[] {
    return [...this.lotteryRefs.values()];
  }

  getLotteryRef(refId: number): LuckyTurnLotteryRef | undefined {
    return this.lotteryRefs.get(refId);
  }

  getProcessRewardRefs(turn: number): LuckyTurnProcessRewardRef[] {
    return this.processRefs.get(turn) ?? [];
  }

  getProcessRewardRef(turn: number, refId: number): LuckyTurnProcessRewardRef | undefined {
    return this.getProcessRewardRefs(turn).find(row => row.refId === refId);
  }
}
