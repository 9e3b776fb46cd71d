import { RefLoader } from '#frame/tables/RefLoader';
import { single } from '#mvc/instances';

/** A card for so many days. Cards are known by their place in the table, from 1, and by their `refId`. */
export interface MonthlyCardRef {
  refId: number;
  name: string;
  privilege: string;
  imgBg: string;
  productId: number;
  extSecond: number;
  days: number;
  /** At once. */
  mainReward: string;
  dailyReward: string;
  descName: string;
  /** What it does, a line each. */
  desc: string[];
}

/** Which card brings an effect (`EMonthlyCardEffect`). */
export interface MonthlyCardEffectRef {
  /** The card's. */
  refId: number;
  type: number;
  effect: number;
}

declare module '#frame/tables/TableRows' {
  interface TableRows {
    MonthlyCardRef: MonthlyCardRef;
    MonthlyCardEffectRef: MonthlyCardEffectRef;
  }
}

export enum EMonthCardType {
  Normal = 1,
  Super = 2,
}

export class MonthlyCardRefMgr {
  private readonly cards = RefLoader.it.gainDict('MonthlyCardRef').values;
  private readonly effects = RefLoader.it.gainDict('MonthlyCardEffectRef', '${ type }');

  static get it(): MonthlyCardRefMgr {
    return single(MonthlyCardRefMgr);
  }

  getMonthlyCardRefs(): readonly MonthlyCardRef[] {
    return this.cards;
  }

  getMonthlyCardRef(index: number): MonthlyCardRef | undefined {
    return this.cards[index - 1];
  }

  getMonthlyCardRefById(refId: number): MonthlyCardRef | undefined {
    return this.cards.find(card => card.refId === refId);
  }

  getCardType(refId: number): number | undefined {
    const place = this.cards.findIndex(card => card.refId === refId);
    return place < 0 ? undefined : place + 1;
  }

  getEffectRefByType(type: number): MonthlyCardEffectRef | null {
    return this.effects.get(type);
  }
}
