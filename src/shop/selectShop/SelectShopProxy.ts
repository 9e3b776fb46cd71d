import type { ActivityTable, ActivityTables } from '#activity/delivery/DActivityRef';
import type { DActivityVO } from '#activity/delivery/DActivityVO';
import { BaseProxy } from '#frame/BaseProxy';
import { showGains } from '#items/item/showGains';
import { proxyOf } from '#mvc/instances';
import { CmdCode } from '#net/CmdCode';
import { NetMgr } from '#net/NetMgr';
import { net } from '#protocol';
import { shownActivity } from '../recharge/RechargeProxy';

declare module '#mvc/bodies' {
  interface NotificationBodies {
    [CmdCode.SelectShopInfo]: undefined;
    /** The bundle's `refId`. */
    [CmdCode.SelectShopConfirm]: number;
    [CmdCode.SelectShopBuyBc]: number;
    /** Something has been chosen for a bundle or taken back: its row. */
    SELECT_SHOP_CHANGE: number;
    SELECT_SHOP_REMOVE: number;
  }
}

declare module '#activity/delivery/DActivityRef' {
  interface ActivityTables {
    selectShopRef: SelectShopRef;
    selectShopItemRef: SelectShopItemRef;
  }
}

/** A bundle: a fixed part, and places that the buyer fills, so many of each grade. */
export interface SelectShopRef {
  refId: number;
  name: string;
  reward: string;
  /** How often it can be bought. */
  count: number;
  productId: number;
  selectReward1: number;
  selectReward2: number;
  selectReward3: number;
  open: number;
  sort: number;
}

/** Something that can be chosen for a bundle. */
export interface SelectShopItemRef {
  refId: number;
  shopId: number;
  /** The grade, from 1. */
  order: number;
  item: string;
}

export const grades = [1, 2, 3] as const;

/** Bundles for money that their buyers fill. */
export class SelectShopProxy extends BaseProxy {
  static readonly NAME = 'SelectShopProxy';
  static readonly SelectShopRef = 'selectShopRef.json';
  static readonly SelectShopItemRef = 'selectShopItemRef.json';

  private activityId = '';
  private states = new Map<number, net.CmdSelectShopInfo>();

  static get re(): SelectShopProxy {
    return proxyOf(this);
  }

  override onRegister() {
    NetMgr.it.on(CmdCode.SelectShopBuyBc, this, ({ info, reward }) => {
      this.states.set(info.refId, info);
      showGains(reward);
      this.sendNotification(CmdCode.SelectShopBuyBc, info.refId);
    });
  }

  clear() {
    this.activityId = '';
    this.states.clear();
  }

  // ---- questions

  getActivityVO(): DActivityVO | null {
    return shownActivity(net.CmdEnumActivityType.selectShop);
  }

  isOpen(): boolean {
    return !!this.getActivityVO()?.noClose;
  }

  getRef<N extends ActivityTable>(name: `${N}.json`): ActivityTables[N][] {
    return [...(this.getActivityVO()?.safeGetRef(name) ?? [])];
  }

  /** How the player stands with each bundle. */
  get infos(): ReadonlyMap<number, net.CmdSelectShopInfo> {
    return this.states;
  }

  /** By their `refId`. */
  getItemRefs(): ReadonlyMap<number, SelectShopItemRef> {
    return new Map(this.getRef(SelectShopProxy.SelectShopItemRef).map(row => [row.refId, row]));
  }

  getOrderSelectCount(bundle: SelectShopRef, grade: number): number {
    return grade === 1 ? bundle.selectReward1 : grade === 2 ? bundle.selectReward2 : bundle.selectReward3;
  }

  getPlaces(bundle: SelectShopRef): number {
    return bundle.selectReward1 + bundle.selectReward2 + bundle.selectReward3;
  }

  getRemain({ refId, count }: SelectShopRef): number {
    return count - (this.states.get(refId)?.buyCount ?? 0);
  }

  /** What the server knows to be chosen, by place; null where nothing is. */
  getChoice(bundle: SelectShopRef): (SelectShopItemRef | null)[] {
    const rows = this.getItemRefs();
    const items = this.states.get(bundle.refId)?.items ?? [];
    return Array.from({ length: this.getPlaces(bundle) }, (_, place) => {
      const item = items.find(({ index }) => index === place);
      return (item && rows.get(item.shopItemRefId)) ?? null;
    });
  }

  // ---- requests

  async sendSelectShopInfo(activityId: string): Promise<void> {
    const reply = await NetMgr.it.send(CmdCode.SelectShopInfo, { activityId });
    this.activityId = reply.activityId;
    this.states = new Map(reply.infos.map(info => [info.refId, info]));
    this.sendNotification(CmdCode.SelectShopInfo);
  }

  async sendSelectShopConfirm(refId: number, items: net.CmdSelectItem[]): Promise<void> {
    const { activityId } = this;
    const { info } = await NetMgr.it.send(CmdCode.SelectShopConfirm, { activityId, refId, items });
    this.states.set(info.refId, info);
    this.sendNotification(CmdCode.SelectShopConfirm, info.refId);
  }
}
