import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { reach } from '../progress';

/** Talents: two chains, of which only the next node can be lit. */
export const talentsFeature = new Feature('talents');

const data = talentsFeature.data({ refIds: [] as number[], advanceIds: [] as number[] });

const infoOf = (player: Player) => ({ info: { ...data(player) } });
const levelOf = (player: Player) => profile(player).level;

talentsFeature.handle(CmdCode.TalentInfo, infoOf);

talentsFeature.handle(CmdCode.TalentActive, (player, _, context) => {
  const { refIds } = data(player);
  const { refId, level, cost } = context.row('TalentRef', (refIds.at(-1) ?? 0) + 1);
  if (levelOf(player) < level) return context.refuse(`你升到${level}级就能点亮`);
  context.pay(cost);
  refIds.push(refId);
  reach(context, ConditionType.Talent, 0, refIds.length);
  return infoOf(player);
});

talentsFeature.handle(CmdCode.TalentAdvanceActive, (player, _, context) => {
  const { refIds, advanceIds } = data(player);
  const { tables } = context.world;
  const next = (advanceIds.at(-1) ?? 0) + 1;
  const row = tables.TalentAdvanceRef?.find(({ refId }) => refId === next);
  if (!row) return context.fail(ErrorCode.NotFound);
  const reached = tables.TalentRef?.find(({ refId }) => refId === refIds.at(-1))?.level ?? 0;
  if (Math.min(levelOf(player), reached) < row.level) return context.refuse(`先点亮${row.level}级的叶子`);
  context.pay(row.cost);
  advanceIds.push(next);
  return infoOf(player);
});

talentsFeature.strengthens((player, { world: { tables } }) => {
  const { refIds, advanceIds } = data(player);
  return [
    ...(tables.TalentRef ?? []).filter(({ refId }) => refIds.includes(refId)),
    ...(tables.TalentAdvanceRef ?? []).filter(({ refId }) => advanceIds.includes(refId)),
  ].map(({ attrs }) => attrs);
});
