import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';

/** Which functions are open to a player. Clients go by this list alone. */
export const functionsFeature = new Feature('functions');

const fromTheStart = [EFnId.MainCity, EFnId.Chat, EFnId.More, EFnId.Bag, EFnId.MainCombine];
/** Functions below it are dialogs, which nobody opens or closes. */
const firstFunction = EFnId.MainCity;

const data = functionsFeature.data({ opened: fromTheStart as number[] });

export const openFunctions = (player: Player): number[] => data(player).opened;

export function openFunction(context: Context, ...ids: number[]) {
  const { opened } = data(context.player);
  const refIds = ids.filter(id => !opened.includes(id));
  opened.push(...refIds);
  if (refIds.length) context.push(CmdCode.FuncOpenBc, { refIds });
}

functionsFeature.command('openAllFunc', (_player, _argument, context) => {
  const ids = Object.values(EFnId).filter(id => typeof id === 'number');
  openFunction(context, ...ids.filter(id => id >= firstFunction));
});

functionsFeature.command('openTipShow', (_, argument, context) => {
  const id = Number(argument);
  if (!EFnId[id]) return context.fail(ErrorCode.NotFound);
  openFunction(context, id);
});
