/**
 * What the jumps to functions carry. Empty here: whoever hears a jump adds its function, in his own file, with
 * `declare module '#frame/JumpData' { interface JumpData { [EFnId.GoodsBuy]: GoodsOffer } }`. All others carry nothing,
 * and so do jumps to numbers that only a table knows.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface JumpData {}

/** Compared as texts, since the compiler takes any number for one of an enumeration. */
export type JumpDataOf<F extends number> = `${F}` extends `${keyof JumpData}`
  ? JumpData[F & keyof JumpData]
  : undefined;

/** Data that may be missing need not be written. `logData` goes to whoever writes down why a function stayed closed. */
export type JumpArguments<F extends number> =
  undefined extends JumpDataOf<F>
    ? [data?: JumpDataOf<F>, isClose?: boolean, logData?: unknown]
    : [data: JumpDataOf<F>, isClose?: boolean, logData?: unknown];
