import { CmdCode } from '#net/CmdCode';
import { isLater } from '../../content/tables/player/functions';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { isMet } from '../progress';
import type { World } from '../World';

/** Which functions are open to a player. Clients go by this list alone. */
export const functionsFeature = new Feature('functions');

const data = functionsFeature.data({ opened: [] as number[] });

const rowsOf = ({ tables }: World) => (tables.FnRef ?? []).filter(row => !isLater(row));

export const openFunctions = (player: Player): number[] => data(player).opened;

function openFunction(context: Context, ...ids: number[]) {
  const { opened } = data(context.player);
  const refIds = ids.filter(id => !opened.includes(id));
  opened.push(...refIds);
  if (!refIds.length) return;
  context.push(CmdCode.FuncOpenBc, { refIds });
  context.world.registry.tell('opened', context);
}

/** Whether some condition may name what has been done. Most deeds open nothing, and there are many of them. */
export const opensFunctions = (world: World, type: number): boolean =>
  rowsOf(world).some(({ finishCondition }) => finishCondition.includes(`${type}_`));

/** Opens all whose conditions are met. */
export function openDueFunctions(context: Context, day: number) {
  const { opened } = data(context.player);
  const due = rowsOf(context.world).filter(
    ({ refId, openDay, finishCondition }) =>
      !opened.includes(refId) && day >= openDay && isMet(context.player, finishCondition),
  );
  openFunction(context, ...due.map(({ refId }) => refId));
}

functionsFeature.command('openAllFunc', (_player, _argument, context) =>
  openFunction(context, ...rowsOf(context.world).map(({ refId }) => refId)),
);

functionsFeature.command('openTipShow', (_, argument, context) => {
  const row = rowsOf(context.world).find(({ refId }) => refId === Number(argument));
  if (!row) return context.fail(ErrorCode.NotFound);
  openFunction(context, row.refId);
});
