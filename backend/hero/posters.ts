import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { openFunctions } from '../player/functions';

/** Bounty posters: each hangs at a level, or does not hang yet. */
export const postersFeature = new Feature('posters');

const data = postersFeature.data({ levels: {} as Record<number, number> });

const levelRow = ({ world }: Context, poster: number, at: number) =>
  world.tables.PirateReportLevelRef?.find(({ refId, level }) => refId === poster && level === at);

postersFeature.handle(CmdCode.PirateReportInfo, player => ({
  infos: Object.entries(data(player).levels).map(([refId, level]) => ({ refId: Number(refId), level })),
}));

postersFeature.handle(CmdCode.PirateReportLevelUp, (player, { refId }, context) => {
  const { levels } = data(player);
  if (!openFunctions(player).includes(EFnId.PirateReport)) return context.fail(ErrorCode.NotAllowed);
  const next = levelRow(context, refId, (levels[refId] ?? 0) + 1);
  if (!next) return context.fail(ErrorCode.NotFound);
  context.pay(next.cost);
  levels[refId] = next.level;
  return { info: { refId, level: next.level } };
});

postersFeature.strengthens((player, context) =>
  Object.entries(data(player).levels).map(([refId, level]) => levelRow(context, Number(refId), level)?.attrs ?? ''),
);
