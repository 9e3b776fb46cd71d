/** One piece of a reward key: "1_102_20" is 20 of item 102, and a fourth field 1 says that it may come or not. */
export interface Reward {
  refId: number;
  count: number;
  isRandom: boolean;
}

export function rewardOf(piece: string | null | undefined, factor = 1): Reward | null {
  if (!piece) return null;
  const [, refId, count, random] = piece.split('_').map(field => Number.parseInt(field, 10));
  return { refId, count: count * factor, isRandom: random === 1 };
}

/** Pieces are joined by "#"; empty ones are nothing. */
export const rewardsOf = (key: string | null | undefined, factor = 1): Reward[] =>
  (key ?? '')
    .split('#')
    .map(piece => rewardOf(piece, factor))
    .filter(reward => reward !== null);
