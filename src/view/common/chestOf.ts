const worths = ['wood', 'bronze', 'silver', 'gold', 'purple'];

/** The picture of a chest by its worth, in a row of so many from the least to the dearest. */
export const chestOf = (index: number, count: number): string =>
  `icon/item/chest-${worths[Math.round((index * (worths.length - 1)) / Math.max(1, count - 1))]}.png`;
