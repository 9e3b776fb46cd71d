import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { describePiece, gearOf, makeGear, type Piece } from '../items/gear';
import { readGoods } from '../items/rewardKey';
import { crewOf, heroOf } from './crew';

/** Equipment: who wears what. */
export const equipFeature = new Feature('equip');

const rowOf = ({ world }: Context, { refId }: Piece) => world.tables.EquipRef?.find(row => row.refId === refId);

const pieceOf = (context: Context, id: string): Piece => {
  const { pieces } = gearOf(context);
  return Object.hasOwn(pieces, id) ? pieces[id] : context.fail(ErrorCode.NotFound);
};

const describe = (context: Context, ids: readonly string[]) =>
  ids.map(id => describePiece(id, gearOf(context).pieces[id]));

equipFeature.handle(CmdCode.EquipList, (_player, _request, context) => ({
  equips: describe(context, Object.keys(gearOf(context).pieces)),
}));

/** Whoever wore it gives it away, and what the hero wore there goes back into the chest. */
equipFeature.handle(CmdCode.EquipDress, (_, { generalId, equipId }, context) => {
  const piece = pieceOf(context, equipId);
  const hero = heroOf(context, generalId);
  const row = rowOf(context, piece);
  const type = context.world.tables.GeneralRef?.find(({ refId }) => refId === generalId)?.type;
  if (!row || row.generalType !== type) return context.refuse('他穿不了这件装备');
  if (hero.level < row.needLevel) return context.refuse(`船员${row.needLevel}级可穿戴该装备`);
  const { pieces } = gearOf(context);
  const before = Object.keys(pieces).filter(
    id => id !== equipId && pieces[id].generalId === generalId && rowOf(context, pieces[id])?.part === row.part,
  );
  for (const id of before) pieces[id].generalId = 0;
  piece.generalId = generalId;
  return { equips: describe(context, [equipId, ...before]) };
});

equipFeature.handle(CmdCode.EquipUndress, (_, { equipId }, context) => {
  pieceOf(context, equipId).generalId = 0;
  return { equip: describe(context, [equipId])[0] };
});

equipFeature.handle(CmdCode.EquipLock, (_, { equipId }, context) => {
  const piece = pieceOf(context, equipId);
  piece.lock = !piece.lock;
  return { equip: describe(context, [equipId])[0] };
});

/** What is worn or locked stays whole. */
equipFeature.handle(CmdCode.EquipSplit, (_, { equipIds }, context) => {
  const { pieces } = gearOf(context);
  const ids = [...new Set(equipIds)].filter(
    id => Object.hasOwn(pieces, id) && !pieces[id].generalId && !pieces[id].lock,
  );
  if (!ids.length) return context.refuse('暂无可分解的装备');
  const gains = ids.flatMap(id => {
    const item = context.world.tables.ItemRef?.find(({ refId }) => refId === pieces[id].refId);
    return readGoods(item?.price ?? '');
  });
  for (const id of ids) delete pieces[id];
  return { equipIds: ids, reward: context.give(gains) };
});

/** A hero fights with the set that he has on, for the open sea or for the arena. */
equipFeature.strengthens((_, context, generalId) => {
  const isActive = (part: number) => part > 10 === !!crewOf(context).heroes[generalId]?.equipType;
  return Object.values(gearOf(context).pieces).flatMap(piece => {
    const row = piece.generalId === generalId ? rowOf(context, piece) : undefined;
    if (!row || !isActive(row.part)) return [];
    const { EquipRandomAttrRef = [] } = context.world.tables;
    return [row.attrs, ...piece.rolled.map(id => EquipRandomAttrRef.find(({ refId }) => refId === id)?.attrs ?? '')];
  });
});

/** New pieces, as goods: "1_id_count". Without any a whole chest: so many of each kind that can be worn now. */
equipFeature.command('addEquip', (_, argument, context) => {
  const goods = argument.includes('_') ? readGoods(argument) : [];
  for (const { refId, count } of goods) makeGear(context, refId, count);
  if (!goods.length)
    for (const { refId } of context.world.tables.EquipRef ?? [])
      makeGear(context, refId, Math.min(99, Number(argument) || 1));
});
