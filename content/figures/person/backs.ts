// What hangs behind the body, drawn around the neck; the ground is at y = 88.

import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours, darker } from '../figure/colours';
import { emojiShape } from '../figure/Part';

/**
 * Each entry returns SVG markup as a string, in which later parts cover earlier ones. The type
 * also allows a promise, so whoever draws a back has to await it. The colour is that of the cloth
 * or main part; wood, metal and feathers keep their own.
 */
export const backs = {
  // No point of the outline lies lower than y = 86, so the hem stays clear of the ground at 88.
  cape: colour =>
    clay(
      4,
      shape('M-18 0Q0 -8 18 0Q44 40 54 74Q40 84 30 74Q16 86 0 76Q-16 86 -30 74Q-40 84 -54 74Q-44 40 -18 0Z', colour),
    ) + line('M-16 14Q-28 44 -30 70M16 14Q28 44 30 70M0 20V72', darker(colour, 0.3), 2.5, 'opacity=".55"'),
  // The group moves the whole by 20 to the right and 2 up. Arrows come first and the gold rim
  // last, so the case lies in front of the shafts.
  quiver: colour =>
    `<g transform="translate(20 -2)">${
      clay(2, line('M30 -20L44 -58M36 -18L56 -52M24 -22L33 -62', '#b5773d', 3)) +
      clay(2, shape('M28 -52L38 -70L44 -54Z', colours.red) + shape('M39 -52L50 -67L51 -50Z', colours.white)) +
      clay(2, shape('M49 -46L62 -60L61 -43Z', colours.red)) +
      clay(2, shape('M14 -22L44 -10L28 42Q14 44 4 34Z', colour)) +
      clay(1, line('M15 -21L43 -10', colours.gold, 5))
    }</g>`,
  pack: colour =>
    clay(4, shape('M-38 6Q-38 -10 0 -10Q38 -10 38 6L42 50Q0 62 -42 50Z', colour)) +
    clay(2, shape('M-44 -18Q0 -30 44 -18V-2Q0 -14 -44 -2Z', '#e7d4a8')) +
    clay(1, line('M-24 -24V2M24 -24V2', colours.leather, 5)),
  barrel: colour =>
    clay(4, shape('M-34 -22Q0 -34 34 -22Q46 14 34 52Q0 64 -34 52Q-46 14 -34 -22Z', colour)) +
    clay(1, line('M-39 0Q0 -10 39 0M-39 32Q0 44 39 32', colours.grey, 6)) +
    line('M-14 -26Q-18 14 -14 56M14 -26Q18 14 14 56', darker(colour, 0.4), 2, 'opacity=".5"'),
  wings: colour =>
    clay(4, mirrored(shape('M6 6Q30 -44 72 -40Q66 -26 74 -16Q62 -10 66 4Q52 6 52 20Q36 20 30 34Q14 32 6 6Z', colour))) +
    mirrored(
      line('M14 4Q36 -20 64 -32M18 12Q38 -2 60 -6M22 22Q34 14 46 16', darker(colour, 0.35), 2.4, 'opacity=".6"'),
    ),
  // The cloth begins at x = 24, where the pole stands. The smaller disc on the white one leaves a
  // white ring of 11 - 6.5 = 4.5.
  banner: colour =>
    clay(2, line('M24 60V-92', '#9a6232', 5)) +
    clay(4, shape('M24 -90Q44 -100 60 -88Q76 -78 92 -90V-44Q76 -32 60 -42Q44 -52 24 -44Z', colour)) +
    `<g transform="translate(57 -70)">${disc(0, 0, 11, '#fff')}${disc(0, 0, 6.5, colour)}</g>`,
  tank: colour =>
    clay(4, mirrored(shape('M6 -16Q6 -30 20 -30Q34 -30 34 -16V34Q34 42 20 42Q6 42 6 34Z', colour))) +
    clay(2, mirrored(disc(20, -33, 5, colours.gold)) + line('M-20 -36Q0 -56 20 -36', '#5a5470', 4)),
  // Takes no colour, as the emoji brings its own.
  parrot: () => emojiShape('🦜', 44, 38, -14),
} satisfies Record<string, (colour: string) => string | Promise<string>>;

export type BackName = keyof typeof backs;
