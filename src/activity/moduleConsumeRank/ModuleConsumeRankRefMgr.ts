import { DActivityRef } from '#activity/delivery/DActivityRef';
import { ModuleRefMgr, type Read } from '#activity/moduleActivity/ModuleRefMgr';
import { grouped } from '#frame/containers/arrays';
import { net } from '#protocol';
import { ModuleConsumeRankProxy } from './ModuleConsumeRankProxy';
import type {
  EModuleShopType,
  ModuleConsumeRankConfigRef,
  ModuleConsumeRankRewardRef,
  ModuleConsumeRankShopItemRef,
  ModuleConsumeRankTaskRef,
  ModuleRewardShowRef,
  ModuleWishConfigRef,
  ModuleWishCostRef,
  ModuleWishProcessRewardRef,
} from './moduleConsumeRankRefs';

interface Row {
  refId: number;
}

/** What the wishes of one festival cost and bring, with its shop, its packs and its tasks. */
export class ModuleConsumeRankRefMgr extends ModuleRefMgr {
  protected readonly type = net.CmdEnumActivityType.ModuleConsumeRank;
  private config: ModuleConsumeRankConfigRef | null = null;
  private wishConfig: ModuleWishConfigRef | null = null;
  private rewardRefs: ModuleConsumeRankRewardRef[] = [];
  private shopRefs = new Map<number, ModuleConsumeRankShopItemRef[]>();
  private costRefs: ModuleWishCostRef[] = [];
  private taskRefs: ModuleConsumeRankTaskRef[] = [];
  private showRefs = new Map<number, ModuleRewardShowRef[]>();
  private stepRefs = new Map<number, ModuleWishProcessRewardRef[]>();
  private normalRefs: Row[] = [];
  private bigRefs: Row[] = [];

  protected read(rowsOf: Read) {
    this.config = rowsOf(DActivityRef.moduleConsumeRankConfigRef)[0] ?? null;
    this.wishConfig = rowsOf(DActivityRef.moduleWishConfigRef)[0] ?? null;
    this.rewardRefs = rowsOf(DActivityRef.moduleConsumeRankRewardRef);
    this.costRefs = rowsOf(DActivityRef.moduleWishCostRef);
    this.taskRefs = rowsOf(DActivityRef.moduleConsumeRankTaskRef);
    this.normalRefs = rowsOf(DActivityRef.commonNormalRewardRef);
    this.bigRefs = rowsOf(DActivityRef.commonBigRewardRef);
    this.shopRefs = grouped(rowsOf(DActivityRef.moduleConsumeRankShopItemRef), ({ type }) => type);
    this.showRefs = grouped(rowsOf(DActivityRef.moduleRewardShowRef), ({ type }) => type);
    this.stepRefs = grouped(rowsOf(DActivityRef.moduleWishProcessRewardRef), ({ min }) => min);
  }

  get fnId(): number {
    return this.config?.fnId ?? 0;
  }

  getConfig(): ModuleConsumeRankConfigRef | null {
    return this.config;
  }

  getWishConfigRef(): ModuleWishConfigRef | null {
    return this.wishConfig;
  }

  getRewardRefs(): readonly ModuleConsumeRankRewardRef[] {
    return this.rewardRefs;
  }

  getRewardRef(refId: number): ModuleConsumeRankRewardRef | undefined {
    return findRow(this.rewardRefs, refId);
  }

  /** Null where there are none. */
  getShopRefs(type: EModuleShopType): readonly ModuleConsumeRankShopItemRef[] | null {
    return this.shopRefs.get(type) ?? null;
  }

  getItemRefs(): readonly ModuleWishCostRef[] {
    return this.costRefs;
  }

  getItemRef(refId: number): ModuleWishCostRef | undefined {
    return findRow(this.costRefs, refId);
  }

  /** Of one wish, or of ten. */
  getCostRef(times: number): ModuleWishCostRef | undefined {
    return this.costRefs.find(row => row.times === times);
  }

  isTask(): boolean {
    return this.taskRefs.length > 0;
  }

  getTaskRefs(): readonly ModuleConsumeRankTaskRef[] {
    return this.taskRefs;
  }

  getTaskRef(refId: number): ModuleConsumeRankTaskRef | undefined {
    return findRow(this.taskRefs, refId);
  }

  getTaskRefsByDay(day: number): ModuleConsumeRankTaskRef[] {
    return this.taskRefs.filter(({ days }) => days === day);
  }

  /** By class, the great prizes first. */
  getRewardShowRefs(): ModuleRewardShowRef[][] {
    return [...this.showRefs.values()];
  }

  getRewardShowRef(type: number): ModuleRewardShowRef[] | undefined {
    return this.showRefs.get(type);
  }

  getRewardShowRefsByShow(): ModuleRewardShowRef[] {
    return this.getRewardShowRefs()
      .flat()
      .filter(({ show }) => show === 1);
  }

  getNormalRewardRef(refId: number): Row | undefined {
    return findRow(this.normalRefs, refId);
  }

  getBigRewardRef(refId: number): Row | undefined {
    return findRow(this.bigRefs, refId);
  }

  /** Those on the bar that is shown: the first with a gift that has not been taken, at the end the last. */
  getWishProcessRewardRefs(): ModuleWishProcessRewardRef[] {
    const taken = ModuleConsumeRankProxy.re.getInfo(this.activityId ?? '')?.processIds ?? [];
    const bars = [...this.stepRefs.values()];
    return bars.find(rows => rows.some(({ refId }) => !taken.includes(refId))) ?? bars.at(-1) ?? [];
  }
}

const findRow = <R extends Row>(rows: readonly R[], refId: number): R | undefined =>
  rows.find(row => row.refId === refId);
