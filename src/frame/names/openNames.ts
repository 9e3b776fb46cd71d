import type { Reaction, Reactions } from '#mvc/Reactions';
import type { EFnId } from '../enums/EFnId';
import { NotifyName } from './NotifyName';

export type OpenName = `OpenView_${EFnId}`;
export type CloseName = `CloseView_${EFnId}`;
/** Of a number that only a table knows, it is one of them all. */
type Named<Prefix extends string, F extends number> = `${Prefix}${`${F}` extends `${EFnId}` ? F : EFnId}`;

/** The name that opens the screen of a function. */
export const getOpenName = <F extends number>(fnId: F) => `${NotifyName.OpenView_}${fnId}` as Named<'OpenView_', F>;

export const getCloseName = <F extends number>(fnId: F) => `${NotifyName.CloseView_}${fnId}` as Named<'CloseView_', F>;

/** One reaction to the opening of any of these functions. */
export const opening = (fnIds: readonly number[], open: Reaction<OpenName>): Reactions =>
  Object.fromEntries(fnIds.map(fnId => [getOpenName(fnId), open])) as Record<OpenName, typeof open>;

/** The function whose open name this is; not a number for any other name. */
export const getOpenNameFnId = (name: string): number => {
  const rest = name.split(NotifyName.OpenView_)[1];
  return rest === undefined ? Number.NaN : Number(rest);
};
