import { readAttributes } from '#hero/attr/attributes';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';

interface Treasure {
  star: number;
  /** By item: how much it was fed. */
  fed: Record<number, number>;
}

/** Treasures: their stars, and what they were fed. */
export const treasuresFeature = new Feature('treasures');

const data = treasuresFeature.data({ owned: {} as Record<number, Treasure> });

const describe = (refId: number, { star, fed }: Treasure) => ({
  refId,
  star,
  materials: Object.entries(fed).map(([itemId, count]) => ({ refId: Number(itemId), count })),
});

const starRow = ({ world }: Context, refId: number, star: number) =>
  world.tables.TreasureStarRef?.find(row => row.refId === refId && row.star === star);

const limits = (row: ReturnType<typeof starRow>) =>
  new Map((row?.materialLimit ?? '').split('#').map(piece => piece.split('_').map(Number) as [number, number]));

treasuresFeature.handle(CmdCode.TreasureInfo, player => ({
  infos: Object.entries(data(player).owned).map(([refId, treasure]) => describe(Number(refId), treasure)),
}));

treasuresFeature.handle(CmdCode.TreasureStarUp, (player, { refId }, context) => {
  context.row('TreasureRef', refId);
  const { owned } = data(player);
  const next = starRow(context, refId, (owned[refId]?.star ?? 0) + 1);
  if (!next) return context.refuse('这件珍宝已经满星了');
  context.pay(next.cost);
  owned[refId] = { star: next.star, fed: owned[refId]?.fed ?? {} };
  return { info: describe(refId, owned[refId]) };
});

treasuresFeature.handle(CmdCode.TreasureMaterial, (player, { refId, addNum }, context) => {
  const treasure = data(player).owned[refId];
  const { refId: itemId, count } = addNum;
  if (!treasure) return context.refuse('先激活这件珍宝');
  if (!Number.isInteger(count) || count < 1) return context.fail(ErrorCode.BadRequest);
  const fed = (treasure.fed[itemId] ?? 0) + count;
  if (fed > (limits(starRow(context, refId, treasure.star)).get(itemId) ?? 0)) return context.refuse('请提升宝物星级');
  context.pay([addNum]);
  treasure.fed[itemId] = fed;
  return { info: describe(refId, treasure) };
});

/** Treasures help the heroes who belong to them. */
treasuresFeature.strengthens((player, context, generalId) =>
  Object.entries(data(player).owned).flatMap(([key, { star, fed }]) => {
    const refId = Number(key);
    if (!context.world.row('TreasureRef', refId)?.generals.split('#').includes(String(generalId))) return [];
    const row = starRow(context, refId, star);
    const food = [...limits(row).keys()].flatMap(itemId => {
      const unit = readAttributes(context.world.row('TreasureMaterialRef', itemId)?.attrs);
      return unit.keys.map(attribute => `${attribute}_${unit.get(attribute)! * (fed[itemId] ?? 0)}`);
    });
    return [row?.attrs ?? '', ...food];
  }),
);
