/** At what something must be looked at again. */
export interface Occasions {
  /** Notifications. The check is told what they bring. */
  news?: readonly (string | number)[];
  /** Items whose count has changed. */
  items?: readonly number[];
  /** `CmdItemType` of such items; the check is told which. */
  kinds?: readonly number[];
  /** `EItemFnType`: what such items of the bag are for. */
  uses?: readonly number[];
  /** Values that the server has saved for the client. */
  keys?: readonly string[];
  /** `CmdTaskType` of tasks that have changed. */
  tasks?: readonly number[];
  /** `CmdEnumActivityType` of activities that have ended. */
  activities?: readonly number[];
}

/** A controller's methods that look again, and when each is due. */
export type Checks<T> = { readonly [M in keyof T & `throttle${string}`]?: Occasions };
