import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from './Context';
import { ErrorCode, Refusal } from './ErrorCode';
import type { Player } from './Player';
import { type Goods, type Item, readGoods } from './rewardKey';

/** Every cost and every reward goes through here: what a player has, and nothing that he cannot pay. */
const bagOf = (player: Player) => player.part('bag', { counts: {} as Record<number, number> }).counts;

const lack: Record<number, ErrorCode> = {
  [EItemRefId.Gold]: ErrorCode.NotEnoughGold,
  [EItemRefId.Diamond]: ErrorCode.NotEnoughDiamonds,
};

export const countOf = (player: Player, refId: number): number => bagOf(player)[refId] ?? 0;

export const allItems = (player: Player): net.CmdItemVO[] =>
  Object.entries(bagOf(player)).map(([refId, count]) => recordOf({ refId: Number(refId), count }));

export function pay(context: Context, cost: Goods) {
  const parts = read(cost).flatMap(({ refId, count }) => {
    const held = countOf(context.player, refId);
    const twin = held < count ? twinOf(context, refId) : 0;
    const lacking = count - held;
    if (lacking <= 0) return { refId, count };
    if (!twin || countOf(context.player, twin) < lacking) return context.fail(lack[refId] ?? ErrorCode.NotEnoughItems);
    return [
      { refId, count: held },
      { refId: twin, count: lacking },
    ];
  });
  const items = read(parts);
  // A twin may be asked for twice: for itself, and for its other half.
  for (const { refId, count } of items)
    if (countOf(context.player, refId) < count) context.fail(lack[refId] ?? ErrorCode.NotEnoughItems);
  change(context, items, -1);
}

/** Some items have a twin that pays for what they lack. */
const twinOf = ({ world }: Context, refId: number): number =>
  world.tables.ItemRef?.find(row => row.refId === refId)?.bindItem ?? 0;

export function give(context: Context, reward: Goods): net.CmdItemVO[] {
  const items = read(reward);
  change(context, items, 1);
  return items.map(recordOf);
}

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
  const counts = bagOf(context.player);
  const changed = items.map(({ refId, count }) => {
    const next = Math.min((counts[refId] ?? 0) + sign * count, Number.MAX_SAFE_INTEGER);
    if (next) counts[refId] = next;
    else delete counts[refId];
    return recordOf({ refId, count: next });
  });
  context.push(CmdCode.ItemBc, { itemList: changed });
}

const recordOf = ({ refId, count }: Item): net.CmdItemVO => ({ refId, count, attrs: [] });
