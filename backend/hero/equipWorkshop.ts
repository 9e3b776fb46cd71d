import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { makeGear, roomForGear } from '../items/gear';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { progress } from '../progress';

/** The smithy: equipment by chance, and after enough of it a good piece for sure. */
export const equipWorkshopFeature = new Feature('equipWorkshop');

const data = equipWorkshopFeature.data({ level: 30, round: 1, score: 0 });

const infoOf = (player: Player) => ({ ...data(player) });

equipWorkshopFeature.handle(CmdCode.EquipWorkshopInfo, player => ({ info: infoOf(player) }));

equipWorkshopFeature.handle(CmdCode.EquipWorkshopSetLevel, (player, { level }, context) => {
  if (!context.world.tables.EquipWorkshopLevelRef?.some(row => row.level === level)) context.fail(ErrorCode.NotFound);
  if (level > Math.max(30, profile(player).level)) return context.refuse(`你升到${level}级，才能锻造这样的装备`);
  data(player).level = level;
  return { info: infoOf(player) };
});

equipWorkshopFeature.handle(CmdCode.EquipWorkshopStart, (player, { itemId, count }, context) => {
  const { level } = data(player);
  const cost = context.world.tables.EquipWorkshopCostRef?.find(row => row.refId === itemId && row.level === level);
  if (!cost || !Number.isInteger(count) || count < 1) return context.fail(ErrorCode.NotAllowed);
  const room = roomForGear(context);
  if (count > room) return context.refuse(room ? `背包只放得下${room}件装备了` : '装备放不下了，先分解几件');
  context.pay([{ refId: itemId, count: cost.num * count }]);
  const equips = Array.from({ length: count }, () => forge(context, itemId, level)).flat();
  progress(context, ConditionType.Forge, 0, equips.length);
  return { info: infoOf(player), equips };
});

function forge(context: Context, itemId: number, level: number) {
  const { EquipRef = [] } = context.world.tables;
  const order = luckyOrder(context) ?? rollOrder(context, itemId, level);
  const pieces = EquipRef.filter(row => row.needLevel === level && row.order === order);
  const piece = pieces[Math.floor(context.random() * pieces.length)];
  return piece ? makeGear(context, piece.refId) : [];
}

/** A point each time. With the last one the next round begins; after the last round it comes again. */
function luckyOrder(context: Context): number | null {
  const luck = data(context.player);
  const rounds = context.world.tables.EquipWorkshopLuckyRef ?? [];
  const round = rounds.find(({ refId }) => refId === luck.round);
  luck.score++;
  if (!round || luck.score < round.score) return null;
  luck.score = 0;
  luck.round = Math.min(luck.round + 1, rounds.length);
  return round.assignOrder;
}

function rollOrder(context: Context, itemId: number, level: number): number {
  const chances = (context.world.tables.EquipWorkshopProShowRef ?? []).filter(
    row => row.refId === itemId && row.level === level,
  );
  let left = context.random() * chances.reduce((sum, { weight }) => sum + weight, 0);
  return (chances.find(({ weight }) => (left -= weight) < 0) ?? chances[0])?.assignOrder ?? 0;
}
