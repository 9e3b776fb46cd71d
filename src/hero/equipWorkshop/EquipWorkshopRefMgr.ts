import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface EquipWorkshopLevelRef {
  level: number;
}

/** A material: an item. */
export interface EquipWorkshopItemRef {
  refId: number;
}

/** How much of a material a piece takes at a level. */
export interface EquipWorkshopCostRef {
  refId: number;
  level: number;
  num: number;
}

/** By the round of luck: with so many points a piece of that quality is sure. */
export interface EquipWorkshopLuckyRef {
  refId: number;
  score: number;
  assignOrder: number;
}

/** How likely a quality is, for a material at a level. */
export interface EquipWorkshopProShowRef {
  refId: number;
  level: number;
  assignOrder: number;
  weight: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    EquipWorkshopLevelRef: EquipWorkshopLevelRef;
    EquipWorkshopItemRef: EquipWorkshopItemRef;
    EquipWorkshopCostRef: EquipWorkshopCostRef;
    EquipWorkshopLuckyRef: EquipWorkshopLuckyRef;
    EquipWorkshopProShowRef: EquipWorkshopProShowRef;
  }
}

/** What the smith can do. */
export class EquipWorkshopRefMgr {
  private readonly levels = RefLoader.it.gain('EquipWorkshopLevelRef') ?? [];
  private readonly items = RefLoader.it.gain('EquipWorkshopItemRef') ?? [];
  private readonly costs = RefLoader.it.gain('EquipWorkshopCostRef') ?? [];
  private readonly luck = RefLoader.it.gainDict('EquipWorkshopLuckyRef');
  private readonly chances = RefLoader.it.gain('EquipWorkshopProShowRef') ?? [];

  static get it(): EquipWorkshopRefMgr {
    return single(EquipWorkshopRefMgr);
  }

  getEquipWorkshopItems(): readonly EquipWorkshopItemRef[] {
    return this.items;
  }

  getEquipWorkshopLevelRef(level: number): EquipWorkshopLevelRef | null {
    return this.levels.find(ref => ref.level === level) ?? null;
  }

  getEquipWorkshopLevelRefs(): readonly EquipWorkshopLevelRef[] {
    return this.levels;
  }

  getEquipWorkshopCostRef(itemId: number, level: number): EquipWorkshopCostRef | null {
    return this.costs.find(ref => ref.refId === itemId && ref.level === level) ?? null;
  }

  getEquipWorkshopLuckyRef(round: number): EquipWorkshopLuckyRef | null {
    return this.luck.get(round);
  }

  getEquipWorkshopProShowRefs(itemId: number, level: number): EquipWorkshopProShowRef[] {
    return this.chances.filter(ref => ref.refId === itemId && ref.level === level);
  }

  getEquipWorkshopProShowTotalWeight(itemId: number, level: number): number {
    return this.getEquipWorkshopProShowRefs(itemId, level).reduce((sum, { weight }) => sum + weight, 0);
  }
}
