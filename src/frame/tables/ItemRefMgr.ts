import { single } from '#mvc/instances';
import { Dictionary } from '../containers/Dictionary';
import type { EItemEffect, EItemFnType, EItemUse, EQuality, ESaleType } from '../enums/shared';
import { RefLoader } from './RefLoader';

/** Heroes' debris, pets, mounts, gems and equipment are items too: their ids are item ids. */
export interface ItemRef {
  refId: number;
  /** `CmdItemType` */
  type: number;
  name: string;
  icon: number;
  /** 0 where the icon serves small as well. */
  minIcon: number;
  quality: EQuality;
  group: number;
  desc: string;
  condition: string;
  /** Where it can be had: "x_fnId" joined by "#". */
  obtainId: string;
  /** The function that using it opens. */
  eventId: number;
  saleType: ESaleType;
  /** What one piece brings when it is sold: a reward key. */
  price: string;
  useType: EItemUse;
  effectType: EItemEffect | 0;
  /** A number as text: for compounds the row of `ItemCompoundRef`, for gifts the reward group. */
  effect: string;
  /** What one piece costs where it can be bought at once: a reward key. */
  cost: string;
  /** An item that counts as this one. */
  bindItem: number;
  /** Pieces that share a cell of the bag. */
  pile: number;
  fnType: EItemFnType;
}

export interface ItemCompoundRef {
  refId: number;
  type: number;
  subClass: number;
  reqGoods: string;
  targetGoods: string;
}

/** What a gift may hold (type 1), or what its owner may choose from (type 3). */
export interface ItemRewardRef {
  refId: number;
  type: number;
  itemRefId: number;
  rewardId: number;
}

/** One of the things that a group gives; each comes with a chance of its weight among the group's weights. */
export interface RewardGroupRef {
  refId: number;
  rewardGroupId: number;
  reward: string;
  weight: number;
  /** Above 0: the back end gives so much more of it as the captain's level earns. */
  byLevel?: number;
}

export interface RewardGroupIconRef {
  rewardGroupId: number;
  name: string;
  icon: number;
}

declare module './TableRows' {
  interface TableRows {
    ItemRef: ItemRef;
    ItemCompoundRef: ItemCompoundRef;
    ItemRewardRef: ItemRewardRef;
    RewardGroupRef: RewardGroupRef;
    RewardGroupIconRef: RewardGroupIconRef;
  }
}

type Lists<R> = Dictionary<Dictionary<R[]>>;

export class ItemRefMgr {
  private readonly items = RefLoader.it.gainDict('ItemRef');
  private readonly byType: ItemRef[][] = [];
  private readonly compounds = new Dictionary<ItemCompoundRef>();
  private readonly compoundLists: Lists<ItemCompoundRef> = new Dictionary();
  private readonly rewards: Lists<ItemRewardRef> = new Dictionary();
  private readonly rewardGroups = RefLoader.it.gainDictArr('RewardGroupRef', '${ rewardGroupId }');
  private readonly rewardGroupIcons = RefLoader.it.gainDict('RewardGroupIconRef', '${ rewardGroupId }');

  static get it(): ItemRefMgr {
    return single(ItemRefMgr);
  }

  constructor() {
    this.items.forEach(ref => {
      const list = this.byType[ref.type] ?? (this.byType[ref.type] = []);
      list.push(ref);
    });
    RefLoader.it.each('ItemCompoundRef', ref => {
      this.compounds.set(ref.refId, ref);
      this.compoundLists.set2Dict(Math.trunc(ref.type)).set2Arr(ref.subClass, ref);
    });
    RefLoader.it.each('ItemRewardRef', ref => {
      this.rewards.set2Dict(Math.trunc(ref.type)).set2Arr(ref.itemRefId, ref);
    });
  }

  getItemRef(refId: number | string): ItemRef | null {
    return this.items.get(refId);
  }

  getItemRefs(type: number): readonly ItemRef[] {
    return this.byType[type] ?? [];
  }

  getItemRefsAll(): ItemRef[] {
    return this.items.values;
  }

  eachItemRef(visit: (ref: ItemRef) => void) {
    this.items.forEach(visit);
  }

  getItemCompoundType(type: number): string[] {
    return this.compoundLists.get(type)?.keys ?? [];
  }

  getItemCompoundRefs(type: number, subClass: number | string): readonly ItemCompoundRef[] {
    return this.compoundLists.get(type)?.get(subClass) ?? [];
  }

  getItemCompoundRef(refId: number | string): ItemCompoundRef | null {
    return this.compounds.get(refId);
  }

  /** Ids of the gifts that have rows of this type, as texts. */
  getRewardIdsByType(type: number): string[] {
    return this.rewards.get(type)?.keys ?? [];
  }

  getRewardsByType(type: number, itemRefId: number | string): readonly ItemRewardRef[] {
    return this.rewards.get(type)?.get(itemRefId) ?? [];
  }

  getRewardGroupRefs(rewardGroupId: number | string): readonly RewardGroupRef[] {
    return this.rewardGroups.get(rewardGroupId) ?? [];
  }

  getRewardGroupIconRef(rewardGroupId: number | string): RewardGroupIconRef | null {
    return this.rewardGroupIcons.get(rewardGroupId);
  }
}
