import type { Reaction, Reactions } from '#mvc/Reactions';
import { NotifyName } from './NotifyName';

export type OpenName = `OpenView_${number}`;
export type CloseName = `CloseView_${number}`;

/** The name that opens the screen of a function. */
export const getOpenName = <F extends number>(fnId: F) => `${NotifyName.OpenView_}${fnId}` as `OpenView_${F}`;

export const getCloseName = <F extends number>(fnId: F) => `${NotifyName.CloseView_}${fnId}` as `CloseView_${F}`;

/** One reaction to the opening of any of these functions. */
export const opening = (fnIds: readonly number[], open: Reaction<OpenName>): Reactions =>
  Object.fromEntries(fnIds.map(fnId => [getOpenName(fnId), open])) as Record<OpenName, typeof open>;

/** The function whose open name this is; not a number for any other name. */
export const getOpenNameFnId = (name: string): number => {
  const rest = name.split(NotifyName.OpenView_)[1];
  return rest === undefined ? Number.NaN : Number(rest);
};
