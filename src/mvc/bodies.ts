/**
 * Every notification name with the type of its body. Empty here: whoever introduces a name adds it, with
 * `declare module '#mvc/bodies' { interface NotificationBodies { PowerChanged: number } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface NotificationBodies {}

export type NotificationName = keyof NotificationBodies & string;

/** Names that may be sent alone. */
export type BareName = {
  [N in NotificationName]: undefined extends NotificationBodies[N] ? N : never;
}[NotificationName];

/** A body that may be missing need not be written. */
export type BodyArguments<N extends NotificationName> = undefined extends NotificationBodies[N]
  ? [body?: NotificationBodies[N], type?: string]
  : [body: NotificationBodies[N], type?: string];
