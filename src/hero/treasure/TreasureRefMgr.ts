import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

export interface TreasureRef {
  refId: number;
  name: string;
  icon: number;
  /** Quality. */
  color: number;
  /** The heroes whom it makes stronger, joined by "#". */
  generals: string;
}

/** A treasure at a star: what it cost to get there, and all that it gives. */
export interface TreasureStarRef {
  refId: number;
  star: number;
  attrs: string;
  cost: string;
  /** How much of each material it takes: "item_count#item_count". */
  materialLimit: string;
}

/** What one piece of a material adds; its number is that of its item. */
export interface TreasureMaterialRef {
  refId: number;
  attrs: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    TreasureRef: TreasureRef;
    TreasureStarRef: TreasureStarRef;
    TreasureMaterialRef: TreasureMaterialRef;
  }
}

export interface MaterialLimit {
  refId: number;
  most: number;
}

export const limitsOf = (row: TreasureStarRef | null | undefined): MaterialLimit[] =>
  (row?.materialLimit ?? '')
    .split('#')
    .filter(Boolean)
    .map(piece => {
      const [refId, most] = piece.split('_').map(Number);
      return { refId, most };
    });

export class TreasureRefMgr {
  private readonly treasures = RefLoader.it.gainDict('TreasureRef');
  private readonly stars = RefLoader.it.gainDictArr('TreasureStarRef');
  private readonly materials = RefLoader.it.gainDict('TreasureMaterialRef');

  static get it(): TreasureRefMgr {
    return single(TreasureRefMgr);
  }

  getTreasureRefs(): TreasureRef[] {
    return this.treasures.values;
  }

  getTreasureRef(refId: number): TreasureRef | null {
    return this.treasures.get(refId);
  }

  getStarRef(refId: number, star: number): TreasureStarRef | undefined {
    return this.stars.get(refId)?.find(row => row.star === star);
  }

  getMaxStarRef(refId: number): TreasureStarRef | undefined {
    return this.stars.get(refId)?.at(-1);
  }

  getMaxStar(refId: number): number {
    return this.getMaxStarRef(refId)?.star ?? 0;
  }

  getMaterialRef(itemId: number): TreasureMaterialRef | null {
    return this.materials.get(itemId);
  }
}
