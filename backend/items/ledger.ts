import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode, Refusal } from '../ErrorCode';
import { sendLetter, surplus } from '../social/letters';
import { isGear, makeGear, roomForGear } from './gear';
import { regrowth } from './regrowth';
import { type Goods, type Item, readGoods } from './rewardKey';

interface Bag {
  counts: Record<number, number>;
  /** When the next one comes by itself, of what has become less than it may be. */
  restoreTimes: Record<number, number>;
}

/**
 * Every cost and every reward goes through here: what a player has, and nothing that he cannot pay. What comes back by
 * itself is added whenever somebody looks.
 */
function bagOf(context: Context): Bag {
  const bag = context.player.part<Bag>('bag', { counts: {}, restoreTimes: {} });
  const now = context.now();
  for (const { refId, most, time } of regrowth) {
    const held = bag.counts[refId] ?? 0;
    const next = bag.restoreTimes[refId] ?? now + time;
    const grown = Math.max(0, Math.floor((now - next) / time) + 1);
    if (held < most && grown) bag.counts[refId] = Math.min(most, held + grown);
    if (held + grown < most) bag.restoreTimes[refId] = next + grown * time;
    else delete bag.restoreTimes[refId];
  }
  return bag;
}

const lack: Record<number, ErrorCode> = {
  [EItemRefId.Gold]: ErrorCode.NotEnoughGold,
  [EItemRefId.Diamond]: ErrorCode.NotEnoughDiamonds,
};

export const countOf = (context: Context, refId: number): number => bagOf(context).counts[refId] ?? 0;

/** Some are there with nothing left of them: more will come. */
export function allItems(context: Context): net.CmdItemVO[] {
  const { counts, restoreTimes } = bagOf(context);
  return Object.keys({ ...restoreTimes, ...counts }).map(refId => heldOf(context, Number(refId)));
}

export function heldOf(context: Context, refId: number): net.CmdItemVO {
  const { counts, restoreTimes } = bagOf(context);
  const time = restoreTimes[refId];
  const attrs = time ? [{ key: 'restoreTime', type: 'int64', int64Value: time }] : [];
  return { refId, count: counts[refId] ?? 0, attrs };
}

export function pay(context: Context, cost: Goods) {
  const parts = read(cost).flatMap(({ refId, count }) => {
    const held = countOf(context, refId);
    const twin = held < count ? twinOf(context, refId) : 0;
    const lacking = count - held;
    if (lacking <= 0) return { refId, count };
    if (!twin || countOf(context, twin) < lacking) return context.fail(lack[refId] ?? ErrorCode.NotEnoughItems);
    return [
      { refId, count: held },
      { refId: twin, count: lacking },
    ];
  });
  const items = read(parts);
  // A twin may be asked for twice: for itself, and for its other half.
  for (const { refId, count } of items)
    if (countOf(context, refId) < count) context.fail(lack[refId] ?? ErrorCode.NotEnoughItems);
  change(context, items, -1);
}

/** Some items have a twin that pays for what they lack. */
const twinOf = ({ world }: Context, refId: number): number => world.row('ItemRef', refId)?.bindItem ?? 0;

/** So many days what found no room waits in its letter. */
const keptFor = 7;

/** Equipment for which there is no room comes by mail. */
export function give(context: Context, reward: Goods): net.CmdItemVO[] {
  const items = read(reward);
  const gear = items.filter(({ refId }) => isGear(context, refId));
  const left = gear.flatMap(({ refId, count }) => {
    const fitting = Math.min(count, roomForGear(context));
    if (fitting) makeGear(context, refId, fitting);
    return fitting < count ? `1_${refId}_${count - fitting}` : [];
  });
  if (left.length) sendLetter(context, { refId: surplus, text: [keptFor], attachment: left.join('#'), days: keptFor });
  change(
    context,
    items.filter(item => !gear.includes(item)),
    1,
  );
  return listed(items);
}

/** As windows name them. */
export const listed = (goods: Goods): net.CmdItemVO[] =>
  readGoods(goods).map(({ refId, count }) => ({ refId, count, attrs: [] }));

function read(goods: Goods): Item[] {
  try {
    return readGoods(goods);
  } catch (error) {
    throw new Refusal(ErrorCode.BadRequest, String((error as Error).message));
  }
}

/** The client takes the new counts from the push, whatever it has asked for. */
function change(context: Context, items: Item[], sign: 1 | -1) {
  if (!items.length) return;
  const { counts } = bagOf(context);
  for (const { refId, count } of items) {
    const next = Math.min((counts[refId] ?? 0) + sign * count, Number.MAX_SAFE_INTEGER);
    if (next) counts[refId] = next;
    else delete counts[refId];
  }
  context.push(CmdCode.ItemBc, { itemList: items.map(({ refId }) => heldOf(context, refId)) });
}
