/**
 * What opens by itself, the most urgent first: what the player has to know, a new level, what he has gained, a new
 * function, something that is on, something to buy.
 */
export const popUpRanks = ['notice', 'level', 'gain', 'function', 'event', 'offer'] as const;
export type PopUpRank = (typeof popUpRanks)[number];
