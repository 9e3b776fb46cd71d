// Arms are drawn around the shoulder, with the hand at y = 31; legs around the hip joint, with the sole at y = 34.

import { clay, disc, line, shape } from '../figure/clay';
import { colours, darker, lighter } from '../figure/colours';
import type { Part } from '../figure/Part';

/**
 * The hem dips to y = 26.5 in the middle: the curve runs from 24 over a control point at 29 back
 * to 24, and (24 + 2 × 29 + 24) / 4 = 26.5. The disc of the hand begins at 22.4, so the two
 * overlap without a gap.
 */
const sleeve = 'M-9 -1Q-8 -9 0 -9Q8 -9 9 -1L10 24Q0 29 -10 24Z';
const hand = (skin: string) => clay(2, disc(0, 30, 7.6, skin));

/**
 * Later strings paint over earlier ones, so the hand comes first and the cloth covers its upper
 * edge. Short, bare and bones show the forearm and draw their own hand in the same clay call as
 * the arm.
 */
export const sleeves = {
  cuffed: (colour, skin) =>
    hand(skin) + clay(2, shape(sleeve, colour)) + clay(2, shape('M-11 15Q0 21 11 15L12 23Q0 30 -12 23Z', colours.gold)),
  long: (colour, skin) => hand(skin) + clay(2, shape(sleeve, colour)),
  short: (colour, skin) =>
    clay(2, disc(0, 30, 7.8, skin) + shape('M-7 0H7L6.500 28H-6.500Z', skin)) +
    clay(2, shape('M-10 -1Q-8 -9 0 -9Q8 -9 10 -1L11 11Q0 16 -11 11Z', colour)),
  bare: (colour, skin) =>
    clay(2, shape('M-8.500 -1Q-8 -9 0 -9Q8 -9 8.500 -1Q11 10 7 28H-7Q-11 10 -8.500 -1Z', skin) + disc(0, 30, 8, skin)) +
    clay(1, shape('M-7.500 17Q0 20 7.500 17V24Q0 27 -7.500 24Z', colour)),
  wide: (colour, skin) =>
    hand(skin) +
    clay(2, shape('M-8 -1Q-8 -9 0 -9Q8 -9 8 -1L15 22Q0 31 -15 22Z', colour)) +
    clay(1, line('M-14 21Q0 29 14 21', colours.gold, 3)),
  plate: (colour, skin) =>
    hand(skin) +
    clay(2, shape(sleeve, colour)) +
    clay(
      2,
      shape('M-12 0Q-11 -12 0 -12Q11 -12 12 0Q0 7 -12 0Z', colours.steel) +
        shape('M-10.500 12Q0 17 10.500 12L11 23Q0 29 -11 23Z', colours.steel),
    ),
  fluffy: (colour, skin) =>
    hand(skin) +
    clay(2, shape(sleeve, colour)) +
    clay(2, disc(-7, 20, 5.5, '#f3e6d3') + disc(0, 22, 6, '#f3e6d3') + disc(7, 20, 5.5, '#f3e6d3')),
  bones: (colour, skin) =>
    clay(2, line('M0 -3V26', skin, 6) + disc(0, 29, 6.5, skin)) +
    clay(2, shape('M-9 -1Q-8 -9 0 -9Q8 -9 9 -1L9 9L5 6L1 12L-4 6L-9 10Z', colour)),
} satisfies Record<string, (colour: string, skin: string) => string>;

export type SleeveName = keyof typeof sleeves;

/**
 * Ends at y = 18. Boots start at 13, the peg at 14 and greaves at 8, and they are painted
 * afterwards, which hides the hem.
 */
const trousers = (colour: string) => clay(2, shape('M-10 -4H10L9.500 18H-9.500Z', colour));

/** Legs take the colour of the boots, shoes or trousers that show most. */
export const legs = {
  // The chosen colour goes to the boot, with a lighter band at the top; the trousers keep one
  // fixed cloth colour.
  boots: colour =>
    trousers('#f3dfbb') +
    clay(2, shape('M-10 13Q0 17 10 13L10.500 25Q14 28 13 34Q0 37 -14 34Q-15 28 -10.500 25Z', colour)) +
    clay(1, shape('M-11 11Q0 16 11 11L11.500 17Q0 22 -11.500 17Z', lighter(colour, 0.2))),
  shoes: colour =>
    trousers(colour) + clay(2, shape('M-9 20Q0 17 9 20Q14 28 13 34Q0 37 -14 34Q-15 26 -9 20Z', darker(colour, 0.6))),
  sandals: (colour, skin) =>
    clay(2, shape('M-7.500 8H7.500L8 26Q12 29 11 33Q0 35 -12 33Q-12 28 -8 26Z', skin)) +
    clay(1, shape('M-13 31Q0 34 12 31V35H-13Z', '#a86a34')) +
    clay(2, shape('M-10 -4H10L10.500 13Q0 17 -10.500 13Z', colour)),
  stockings: colour =>
    clay(2, shape('M-7.500 -4H7.500L7 26H-7Z', colours.white)) +
    clay(2, shape('M-8 24Q0 27 8 24Q13 29 12 34Q0 36 -13 34Q-13 28 -8 24Z', colour)),
  peg: colour =>
    trousers(colour) +
    clay(2, shape('M-8 14H8L5 20L3.500 34H-3.500L-5 20Z', '#b5773d')) +
    clay(1, shape('M-4 30H4V35H-4Z', colours.grey)),
  // Takes neither colour nor skin. A look must still name a colour, as in "bones white", because
  // its type asks for one.
  bones: () =>
    clay(2, line('M0 -2V27', colours.bone, 6) + shape('M-5 26Q0 24 5 26L7 34H-12Q-12 28 -5 26Z', colours.bone)),
  greaves: colour =>
    trousers(colour) +
    clay(2, shape('M-11 8Q0 4 11 8L10.500 25Q15 28 14 34Q0 37 -15 34Q-16 28 -10.500 25Z', colours.steel)) +
    clay(1, disc(0, 10, 4, colour)),
} satisfies Record<string, (colour: string, skin: string) => string>;

export type LegName = keyof typeof legs;

/**
 * One box for every style, as x, y, width and height. It runs from y = -15 to 41, and the lowest
 * hand, that of bare, ends at 30 + 8 = 38; a longer arm needs a larger box.
 */
export const armPart = (name: SleeveName, colour: string, skin: string): Part => ({
  box: [-19, -15, 38, 56],
  shapes: sleeves[name](colour, skin),
});
export const legPart = (name: LegName, colour: string, skin: string): Part => ({
  box: [-18, -8, 36, 46],
  shapes: legs[name](colour, skin),
});
