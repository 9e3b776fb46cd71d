// What one is given, and what it is worth: all events, offers and prizes are measured with the same rule.
import type { ConditionType } from '#frame/enums/ConditionType';
import type { ItemName } from '../tables/ids';
import { diamonds } from './balance';

export type Gift = readonly [item: ItemName, count: number];

/** What is asked for it: a kind of condition, and how often. */
export type Asks = readonly [kind: keyof typeof ConditionType, count: number];

/**
 * In diamonds, by what the shops ask for one piece. Meat and experience come in parcels that hold eight minutes of the
 * captain's own level (`haul`, `logbook`): a fixed sum would drown a newcomer and bore him a week later.
 */
const pieces: Readonly<Record<string, number>> = {
  diamond: 1,
  'bound-diamond': 1,
  haul: diamonds(8),
  logbook: diamonds(8),
  share: diamonds(8),
  'recruit-order': 90,
  'hero-choice': 40,
  'star-stone': 24,
  'talent-leaf': 5,
  'pet-feed': 5,
  'mount-feed': 5,
  'tower-token': 35,
  'arena-token': 50,
  'boss-token': 50,
  'pouch-gold': 5,
  'pouch-green': 12,
  'chest-silver': 60,
  'chest-gold': 250,
  'chest-purple': 980,
  'gift-orange': 1500,
  'scroll-red': 300,
  'wheel-ticket': 60,
  'capsule-coin': 60,
  'wish-shell': 60,
  megaphone: 20,
  'guild-contribution': 0.5,
  'team-contribution': 0.5,
  honour: 0.5,
  'arena-score': 0.5,
};

/** In diamonds. Looks have no price: they are for whoever likes them. */
export const worthOf = (gifts: readonly Gift[]): number =>
  gifts.reduce((all, [item, count]) => all + (pieces[item] ?? 0) * count, 0);

/** So many times the same, in whole pieces. */
export const times = (factor: number, ...gifts: readonly Gift[]): Gift[] =>
  gifts.map(([item, count]) => [item, Math.max(1, Math.round(count * factor))]);

/** `moduleConsumeRankRewardRef`: what a place is worth among captains who set sail in the same week. */
export const rankPrizes = (...prize: readonly Gift[]) =>
  (
    [
      [1, 1, 5],
      [2, 3, 4],
      [4, 10, 3],
      [11, 50, 1],
    ] as const
  ).map(([first, last, size]) => ({
    range: [first, last] as const,
    reward: times(size, ...prize),
  }));

/** One of several things: parts of ten thousand, which add up. */
export interface Chance {
  gifts: readonly Gift[];
  /** Of ten thousand draws. */
  of10000: number;
}

/** What a draw is worth on average. */
export const average = (chances: readonly Chance[]): number =>
  chances.reduce((all, { gifts, of10000 }) => all + (worthOf(gifts) * of10000) / 10_000, 0);
