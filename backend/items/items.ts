import { EItemRefId } from '#frame/enums/EItemRefId';
import { EItemEffect, EItemUse, ESaleType } from '#frame/enums/shared';
import type { ItemRef } from '#frame/tables/ItemRefMgr';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { daily, type Thing, worth } from '../../content/balance/balance';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { learned } from '../hero/worldLevel';
import { profile } from '../player/player';
import { gearOf, gearRoom } from './gear';
import { allItems, heldOf } from './ledger';
import { regrowth } from './regrowth';
import { type Goods, type Item, readGoods } from './rewardKey';

/** The bag. What is in it changes through `context.pay` and `context.give` alone. */
export const itemsFeature = new Feature('items');

/** How often each item was used today. */
const data = itemsFeature.data({ usedToday: {} as Record<number, number> });

itemsFeature.on('daily', player => {
  data(player).usedToday = {};
});

itemsFeature.handle(CmdCode.ItemList, (player, _, context) => ({
  item: allItems(context),
  records: Object.entries(data(player).usedToday).map(([refId, dailyUseCount]) => ({
    refId: Number(refId),
    dailyUseCount,
  })),
}));

itemsFeature.handle(CmdCode.ItemCount, (_, { refId }, context) => ({ item: heldOf(context, refId) }));

/** No item is a book of experience so far, so none is in effect. */
itemsFeature.handle(CmdCode.ItemExpBookInfo, () => ({ info: { curId: 0, endTime: 0, list: [] } }));

/** Dice are thrown for each piece, so there is an end to it. */
const mostAtOnce = 100_000;

function checkCount(context: Context, count: number) {
  if (!(Number.isInteger(count) && count > 0 && count <= mostAtOnce)) context.fail(ErrorCode.BadRequest);
}

const times = (goods: Goods, factor: number): Item[] =>
  readGoods(goods).map(({ refId, count }) => ({ refId, count: count * factor }));

// ---- using

type Opened = (context: Context, contents: readonly Item[]) => void;
const opened = new Map<number, Opened>();

/** What else happens when somebody uses an item; it is told what he got. */
export const whenOpened = (refId: number, then: Opened) => void opened.set(refId, then);

itemsFeature.handle(CmdCode.ItemUse, (player, { refId, useCount, extParams }, context) => {
  checkCount(context, useCount);
  const row = context.row('ItemRef', refId);
  if (row.useType !== EItemUse.One && row.useType !== EItemUse.Multi) return context.fail(ErrorCode.NotAllowed);
  context.pay([{ refId, count: useCount }]);
  const { usedToday } = data(player);
  usedToday[refId] = (usedToday[refId] ?? 0) + useCount;
  const contents: Partial<Record<number, () => Item[]>> = {
    [EItemEffect.Gift]: () => unpack(context, Number(row.effect), useCount),
    [EItemEffect.OptionalGift]: () => chosen(context, row, useCount, extParams),
  };
  const goods = contents[row.effectType]?.() ?? [];
  opened.get(refId)?.(context, goods);
  return { rewards: context.give(goods) };
});

const parcels: Partial<Record<number, Thing>> = {
  [EItemRefId.Meat]: 'meat',
  [EItemRefId.Exp]: 'exp',
  [EItemRefId.Gold]: 'gold',
};

/** Some minutes of each thing, as the captain earns it. */
function parcelOf(context: Context, goods: Goods): Item[] {
  const { level } = profile(context.player);
  const earned = readGoods(goods).map(({ refId, count }) => ({
    refId,
    count: count * worth(parcels[refId]!, daily('parcel', level), level),
  }));
  return learned(context, earned);
}

/** All that has no weight, and for each piece one of the things that have. */
function unpack(context: Context, groupId: number, count: number): Item[] {
  const rows = context.world.tables.RewardGroupRef?.filter(row => row.rewardGroupId === groupId) ?? [];
  const sure = rows
    .filter(row => !row.weight)
    .flatMap(row => times(row.byLevel ? parcelOf(context, row.reward) : row.reward, count));
  const drawn = rows.filter(row => row.weight);
  const total = drawn.reduce((sum, row) => sum + row.weight, 0);
  const hits = new Map<string, number>();
  for (let piece = 0; total && piece < count; piece++) {
    let left = context.random() * total;
    const row = drawn.find(({ weight }) => (left -= weight) < 0) ?? drawn.at(-1)!;
    hits.set(row.reward, (hits.get(row.reward) ?? 0) + 1);
  }
  return [...sure, ...[...hits].flatMap(([reward, often]) => times(reward, often))];
}

/** What the player has asked for, as "item_count#item_count": one thing of the list for each piece. */
function chosen(context: Context, { refId }: ItemRef, count: number, wish: string): Item[] {
  const isChoice = 3;
  const offered = context.world.tables.ItemRewardRef?.filter(row => row.type === isChoice && row.itemRefId === refId);
  const items = wish.split('#').map(piece => {
    const [item, amount] = piece.split('_').map(Number);
    return { refId: item, count: amount };
  });
  const isOffered = items.every(item => item.count >= 0 && offered?.some(row => row.rewardId === item.refId));
  const total = items.reduce((sum, item) => sum + item.count, 0);
  return isOffered && total === count ? items : context.fail(ErrorCode.BadRequest);
}

// ---- making, taking apart, selling, buying

itemsFeature.handle(CmdCode.ItemCompound, (_, { refId, count }, context) => {
  checkCount(context, count);
  const row = context.world.tables.ItemCompoundRef?.find(each => each.refId === refId);
  if (!row) return context.fail(ErrorCode.NotFound);
  context.pay(times(row.reqGoods, count));
  return { rewards: context.give(times(row.targetGoods, count)) };
});

itemsFeature.handle(CmdCode.ItemSplit, (_, { split }, context) => {
  const gains = split.flatMap(({ refId, count }) => {
    checkCount(context, count);
    const row = context.row('ItemRef', refId);
    return row.saleType === ESaleType.Decompose ? times(row.price, count) : context.fail(ErrorCode.NotAllowed);
  });
  context.pay(split);
  return { rewards: context.give(gains) };
});

itemsFeature.handle(CmdCode.ItemSale, (_, { refId, saleCount }, context) => {
  checkCount(context, saleCount);
  const row = context.row('ItemRef', refId);
  if (row.saleType !== ESaleType.Sale) return context.fail(ErrorCode.NotAllowed);
  context.pay([{ refId, count: saleCount }]);
  context.give(times(row.price, saleCount));
});

itemsFeature.handle(CmdCode.ItemDirectBuy, (_, { itemId, count }, context) => {
  checkCount(context, count);
  const { cost } = context.row('ItemRef', itemId);
  if (!cost) return context.fail(ErrorCode.NotAllowed);
  context.pay(times(cost, count));
  return { reward: context.give([{ refId: itemId, count }]) };
});

// ---- room

const { CmdItemType: Kind, CmdBagType: Bag } = net;
const kindsOf: Record<number, readonly number[]> = {
  [Bag.BagAttr]: [Kind.playerAttr],
  [Bag.BagItem]: [Kind.item, Kind.safetyGift],
  [Bag.BagEquip]: [Kind.equip],
  [Bag.BagGeneral]: [Kind.general_debris],
  [Bag.BagGem]: [Kind.gem],
  [Bag.BagPet]: [Kind.pet_debris],
  [Bag.BagMount]: [Kind.mount_debris],
};
const cells = gearRoom;

itemsFeature.handle(CmdCode.BagCapacity, (_, { type }, context) => {
  const rows = new Map(context.world.tables.ItemRef?.map(row => [row.refId, row]));
  const pieces = Object.keys(gearOf(context).pieces).length;
  const used = (bag: number) =>
    allItems(context).reduce(
      (sum, { refId, count }) => {
        const row = rows.get(refId);
        return row && kindsOf[bag]?.includes(row.type) ? sum + Math.ceil(count / (row.pile || 1)) : sum;
      },
      bag === net.CmdBagType.BagEquip ? pieces : 0,
    );
  return { capacities: type.map(bag => ({ type: bag, cur: used(bag), max: cells })) };
});

itemsFeature.on('created', (_, context) => {
  context.give(context.world.tables.GlobalRef?.[0].initReward ?? []);
  context.give(regrowth.map(({ refId, most }) => ({ refId, count: most })));
});

itemsFeature.command('addItem', (_, goods, context) => void context.give(goods));
itemsFeature.command('subItem', (_, goods, context) => context.pay(goods));
