import type { Growth } from '../Island';

/** What lives in the water around every island. */
export const waterLife: readonly Growth[] = [
  {
    of: ['coral', 'turtle', 'fish', 'fishRight', 'turtleRight', 'reeds', 'rock3'],
    on: 'shallow',
    apart: 2.5,
    share: 0.6,
  },
  { of: ['fish', 'jelly', 'fishRight', 'puffer', 'squid'], on: 'sea', apart: 4.2, share: 0.5 },
  { of: ['dolphin', 'shark', 'seal', 'dolphin'], on: 'sea', apart: 9.5, share: 0.75 },
];

/** What the tide leaves behind. */
export const beachFinds: readonly Growth[] = [
  { of: ['rock2', 'rock3', 'stump1', 'rock1', 'stump2'], on: 'beach', apart: 3.4, share: 0.5 },
  { of: ['shell', 'oyster', 'coconut', 'flowerPink', 'sprout'], on: 'beach', apart: 1.8, share: 0.45 },
];

export const flowers: Growth = {
  of: ['flowerRed', 'flowerWhite', 'flowerPink', 'tulip', 'sunflower', 'sprout', 'flowerWhite'],
  on: 'grass',
  apart: 1.1,
  share: 0.55,
};
