import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';

/** Suits: the stage of each part, and what parts of one stage give together. */
export const suitsFeature = new Feature('suits');

/** By "type_part"; parts at stage 0 are left out. */
const data = suitsFeature.data({ stages: {} as Record<string, number> });

const keyOf = (refId: number, part: number) => `${refId}_${part}`;

const rowsOf = ({ world }: Context, refId: number, part: number) =>
  world.tables.SuitStageRef?.filter(row => row.refId === refId && row.part === part) ?? [];

suitsFeature.handle(CmdCode.SuitInfo, player => ({
  infos: Object.entries(data(player).stages).map(([key, stage]) => {
    const [refId, part] = key.split('_').map(Number);
    return { refId, part, stage };
  }),
}));

suitsFeature.handle(CmdCode.SuitStageUp, (player, { refId, part }, context) => {
  const { stages } = data(player);
  const stage = (stages[keyOf(refId, part)] ?? 0) + 1;
  const next = rowsOf(context, refId, part).find(row => row.stageLv === stage);
  if (!next) return context.refuse('已经升到最高阶了');
  context.pay(next.cost);
  stages[keyOf(refId, part)] = stage;
  return { info: { refId, part, stage } };
});

suitsFeature.handle(CmdCode.SuitReset, (player, { refId, part }, context) => {
  const { stages } = data(player);
  const stage = stages[keyOf(refId, part)];
  if (!stage) return context.refuse('升阶后可重置');
  delete stages[keyOf(refId, part)];
  const spent = new Map<number, number>();
  for (const row of rowsOf(context, refId, part))
    if (row.stageLv > 0 && row.stageLv <= stage)
      for (const { refId: itemId, count } of readGoods(row.cost)) spent.set(itemId, (spent.get(itemId) ?? 0) + count);
  return { reward: context.give([...spent].map(([itemId, count]) => ({ refId: itemId, count }))) };
});

/** Suits hang in the wardrobe and help everybody. */
suitsFeature.strengthens((player, context) => {
  const together = new Map<string, number>();
  const parts = Object.entries(data(player).stages).map(([key, stage]) => {
    const [refId, part] = key.split('_').map(Number);
    together.set(keyOf(refId, stage), (together.get(keyOf(refId, stage)) ?? 0) + 1);
    return rowsOf(context, refId, part).find(row => row.stageLv === stage)?.attrs ?? '';
  });
  const bonuses = context.world.tables.SuitNumRef?.filter(
    ({ refId, stageLv, num }) => num <= (together.get(keyOf(refId, stageLv)) ?? 0),
  );
  return [...parts, ...(bonuses ?? []).map(({ attrs }) => attrs)];
});
