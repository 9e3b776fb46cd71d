import { NotifyName } from './NotifyName';

export type OpenName = `OpenView_${number}`;
export type CloseName = `CloseView_${number}`;

/** The name that opens the screen of a function. */
export const getOpenName = (fnId: number): OpenName => `${NotifyName.OpenView_}${fnId}`;

export const getCloseName = (fnId: number): CloseName => `${NotifyName.CloseView_}${fnId}`;

/** The function whose open name this is; not a number for any other name. */
export const getOpenNameFnId = (name: string): number => {
  const rest = name.split(NotifyName.OpenView_)[1];
  return rest === undefined ? Number.NaN : Number(rest);
};
