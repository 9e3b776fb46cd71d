/**
 * Every window by its `NAME`, with the type of what it is opened with. Empty here: each window adds itself, in its own
 * file, with `declare module '#frame/window/WindowArgs' { interface WindowArgs { GoodsBuyTip: GoodsOffer } }`.
 * `undefined` is for windows that take nothing.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface WindowArgs {}

export type WindowName = keyof WindowArgs & string;

/** Arguments that may be missing need not be written. */
export type ArgsOf<N extends WindowName> = undefined extends WindowArgs[N]
  ? [args?: WindowArgs[N]]
  : [args: WindowArgs[N]];
