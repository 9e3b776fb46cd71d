import { Dictionary } from '#frame/containers/Dictionary';
import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A gem; its number is that of its item. */
export interface GemRef {
  refId: number;
  /** Row of `GemTypeRef`. */
  type: number;
  /** From 1 to 9. */
  level: number;
  /** Gems are compared by it. */
  score: number;
  attrs: string;
  name: string;
  quality: number;
}

export interface GemTypeRef {
  refId: number;
  name: string;
  colour: string;
}

/** A place for a gem. Every hero has them all. */
export interface GemSlotRef {
  refId: number;
  /** The place of equipment to which it belongs, from 1 to 8, and its number there. */
  equipPart: number;
  index: number;
  /** The star that opens it. */
  star: number;
  /** Types of gems that fit, joined by "#". */
  types: string;
}

/** A stage of the gem collection: what it costs to reach it, and all that it gives. */
export interface GemBookStageRef {
  order: number;
  cost: string;
  attrs: string;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    GemRef: GemRef;
    GemTypeRef: GemTypeRef;
    GemSlotRef: GemSlotRef;
    GemBookStageRef: GemBookStageRef;
  }
}

/** The types of gems that fit into a slot. */
export const typesOf = (slot: GemSlotRef | null): number[] =>
  (slot?.types ?? '').split('#').filter(Boolean).map(Number);

export class GemRefMgr {
  private readonly gems = RefLoader.it.gainDict('GemRef');
  private readonly types = RefLoader.it.gainDict('GemTypeRef');
  private readonly slots = RefLoader.it.gainDict('GemSlotRef');
  private readonly bookStages = RefLoader.it.gainDict('GemBookStageRef', '${ order }');
  private readonly gemsOfType = new Dictionary<GemRef[]>();
  private readonly slotsOfPart = new Dictionary<GemSlotRef[]>();

  constructor() {
    for (const gem of this.gems.values) this.gemsOfType.set2Arr(gem.type, gem);
    for (const slot of this.slots.values) this.slotsOfPart.set2Arr(slot.equipPart, slot);
  }

  static get it(): GemRefMgr {
    return single(GemRefMgr);
  }

  getGemRef(refId: number): GemRef | null {
    return this.gems.get(refId);
  }

  getGemTypeRef(refId: number): GemTypeRef | null {
    return this.types.get(refId);
  }

  getGemSlotRef(refId: number): GemSlotRef | null {
    return this.slots.get(refId);
  }

  getGemBookStageRef(order: number): GemBookStageRef | null {
    return this.bookStages.get(order);
  }

  getGemRefs(): GemRef[] {
    return this.gems.values;
  }

  getAllGemTypeRefs(): GemTypeRef[] {
    return this.types.values;
  }

  getGemAllGemLevel(): number[] {
    return [...new Set(this.gems.values.map(({ level }) => level))];
  }

  /** Null for a part without any. */
  getGemSlotRefs(equipPart: number): GemSlotRef[] | null {
    return this.slotsOfPart.get(equipPart);
  }

  /** One type after the other. */
  getGemTypeRefs(types: readonly number[]): GemRef[] {
    return types.flatMap(type => this.gemsOfType.get(type) ?? []);
  }

  getGemTypeItemRefIds(types: readonly number[]): number[] {
    return this.getGemTypeRefs(types).map(({ refId }) => refId);
  }
}
