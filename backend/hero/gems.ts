import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { give, pay } from '../items/ledger';
import { heroOf } from './crew';

/** Gems: which hero carries which, and the stage of the collection. */
export const gemsFeature = new Feature('gems');

/** By hero, then by slot: the gem's item. */
const data = gemsFeature.data({ slots: {} as Record<number, Record<number, number>>, bookStage: 0 });

gemsFeature.handle(CmdCode.GemInfo, player => {
  const { slots, bookStage } = data(player);
  const slotInfos = Object.entries(slots).flatMap(([generalId, gems]) =>
    Object.entries(gems).map(([slotRefId, itemId]) => ({
      generalId: Number(generalId),
      slotRefId: Number(slotRefId),
      itemId,
    })),
  );
  return { slotInfos, bookStage };
});

/** Gems only change their place: nothing is spent or won, so the bag's own books are enough. */
function takeOff(context: Context, { generalId, slotRefId }: net.CmdGemSlotInfo): boolean {
  const gems = data(context.player).slots[generalId];
  const itemId = gems?.[slotRefId];
  if (!itemId) return false;
  delete gems[slotRefId];
  give(context, [{ refId: itemId, count: 1 }]);
  return true;
}

/** The best gem in the bag for a slot; 0 for none. */
function bestFor(context: Context, types: readonly string[]): number {
  const fitting = (context.world.tables.GemRef ?? []).filter(
    ({ refId, type }) => types.includes(String(type)) && context.countOf(refId),
  );
  return fitting.reduce((best, gem) => (gem.score > best.score ? gem : best), { refId: 0, score: 0 }).refId;
}

/** One gem may be meant for two slots: the first one gets it, the other the best that is left. */
function putOn(context: Context, slot: net.CmdGemSlotInfo, given: ReadonlySet<number>): net.CmdGemSlotInfo | null {
  const { generalId, slotRefId } = slot;
  const place = context.row('GemSlotRef', slotRefId);
  if (heroOf(context, generalId).star < place.star) return context.refuse(`船员${place.star}星解锁`);
  const types = place.types.split('#');
  if (!types.includes(String(context.row('GemRef', slot.itemId).type))) return context.fail(ErrorCode.NotAllowed);
  const isGone = !context.countOf(slot.itemId);
  const itemId = isGone && given.has(slot.itemId) ? bestFor(context, types) : slot.itemId;
  if (!itemId || !context.countOf(itemId)) return null;
  takeOff(context, slot);
  pay(context, [{ refId: itemId, count: 1 }]);
  (data(context.player).slots[generalId] ??= {})[slotRefId] = itemId;
  return { generalId, slotRefId, itemId };
}

gemsFeature.handle(CmdCode.GemDress, (_, { slotInfos }, context) => {
  const given = new Set<number>();
  const filled = slotInfos.flatMap(slot => {
    const done = putOn(context, slot, given);
    if (done) given.add(done.itemId);
    return done ?? [];
  });
  return filled.length ? { slotInfos: filled } : context.fail(ErrorCode.NotEnoughItems);
});

gemsFeature.handle(CmdCode.GemUndress, (_, { slotInfos }, context) => {
  const emptied = slotInfos.filter(slot => takeOff(context, slot));
  return emptied.length ? { slotInfos: emptied } : context.fail(ErrorCode.NotFound);
});

const bookRow = ({ world }: Context, stage: number) =>
  world.tables.GemBookStageRef?.find(({ order }) => order === stage);

gemsFeature.handle(CmdCode.GemBookStageUp, (player, _, context) => {
  const book = data(player);
  const next = bookRow(context, book.bookStage + 1);
  if (!next) return context.refuse('图鉴已经升到最高阶了');
  context.pay(next.cost);
  book.bookStage++;
  return { bookStage: book.bookStage };
});

/** What he carries is his own; the collection helps everybody. */
gemsFeature.strengthens((player, context, generalId) => {
  const { slots, bookStage } = data(player);
  const gems = Object.values(slots[generalId] ?? {}).map(itemId => context.world.row('GemRef', itemId)?.attrs ?? '');
  return [...gems, bookRow(context, bookStage)?.attrs ?? ''];
});
