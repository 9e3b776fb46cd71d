/**
 * Every notification name with the type of its body. Empty here: whoever introduces a name adds it, with
 * `declare module '#mvc/bodies' { interface NotificationBodies { PowerChanged: number } }`.
 */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface NotificationBodies {}

/** Names that may be used before anybody has told their bodies: until then they carry nothing. */
// biome-ignore lint/suspicious/noEmptyInterface: filled from outside
export interface KnownNames {}

export type NotificationName = (keyof NotificationBodies | keyof KnownNames) & string;

export type BodyOf<N extends NotificationName> = N extends keyof NotificationBodies ? NotificationBodies[N] : undefined;

/** Names that may be sent alone. */
export type BareName = {
  [N in NotificationName]: undefined extends BodyOf<N> ? N : never;
}[NotificationName];

/** A body that may be missing need not be written. */
export type BodyArguments<N extends NotificationName> =
  undefined extends BodyOf<N> ? [body?: BodyOf<N>, type?: string] : [body: BodyOf<N>, type?: string];
