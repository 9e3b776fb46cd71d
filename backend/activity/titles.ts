import { ConditionType } from '#frame/enums/ConditionType';
import type { Context } from '../Context';
import { doneOf } from '../progress';

/** The captain's voyage title. Everybody begins with the first. */
export const titleOf = ({ player }: Context): number => doneOf(player, `${ConditionType.VoyageTitle}_1`) || 1;

/** How far it lets him rise. */
export const highestLevelOf = (context: Context): number =>
  context.world.tables.VoyageTitleRef?.find(({ refId }) => refId === titleOf(context))?.maxLevel ??
  Number.POSITIVE_INFINITY;
