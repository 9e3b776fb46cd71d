import { DataProxy } from '#mvc/DataProxy';

/** One part of the initial data: a command code, and what takes the decoded reply. */
export interface InitReqFn {
  cmdCode: string;
  // biome-ignore lint/suspicious/noExplicitAny: each code has a reply of its own
  fn: (reply: any) => void;
}

/**
 * The base of every feature's proxy. `onRegister` binds its pushes, `clear` drops its records at logout and server
 * switch; the other hooks are called for all proxies in the order of their registration.
 */
export abstract class BaseProxy extends DataProxy {
  /** Asked once each time the game is entered. */
  getInitReqFns(): InitReqFn | InitReqFn[] | undefined {
    return undefined;
  }

  /** Every full hour of the server. */
  dealClock() {}

  /** At the server's midnight, right after `dealClock`. */
  dealOClock() {}

  abstract clear(): void;
}
