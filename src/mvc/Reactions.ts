import type { BodyOf, NotificationName } from './bodies';

/**
 * What somebody does at which news, by its name; what he is interested in follows from it. The body has the type that
 * is declared for the name, so that a misspelt name or field does not compile.
 */
export type Reactions = { [N in NotificationName]?: Reaction<N> };

export type Reaction<N extends NotificationName> = (body: BodyOf<N>, type?: string) => unknown;

/** For whoever hands on what has been heard: there the name is known only at run time. */
export type AnyReactions = Record<string, ((body: unknown, type?: string) => unknown) | undefined>;

export const interestsOf = (reactions: Reactions) => Object.keys(reactions) as NotificationName[];
