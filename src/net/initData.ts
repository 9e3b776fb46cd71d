import type { InitReqFn } from '#frame/BaseProxy';
import type { Replies } from '#protocol';

/** A part of the first data that a proxy asks for when the game is entered, and what takes the reply. */
export const initData = <C extends keyof Replies>(cmdCode: C, fn: (reply: Replies[C]) => void): InitReqFn => ({
  cmdCode,
  fn,
});
