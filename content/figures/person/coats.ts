// What is worn on the body, drawn around the hip: the neck is at y = -52, the shoulders at x = 21, the hem at y = 8.
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours, darker, lighter } from '../figure/colours';

/**
 * The outline shared by most cuts. Vest, bare and overalls repeat some of its points, such as -21
 * -49 and 36 7, in paths of their own; if it changes, those have to follow, or cloth will stick
 * out or leave a gap.
 */
const torso = 'M-21 -49Q0 -57 21 -49Q31 -22 36 7Q18 15 0 13Q-18 15 -36 7Q-31 -22 -21 -49Z';
/**
 * The white wedge at the neck. It has to come after the cloth and before the lapels, which cover
 * its edges.
 */
const shirt = shape('M-11 -51L0 -27L11 -51Q0 -56 -11 -51Z', colours.white);
/**
 * Strap, gold buckle and the dark opening in it, from back to front. Leather unless a colour is
 * given, as bare does.
 */
const belt = (colour: string = colours.leather) =>
  clay(1, shape('M-33.500 -9Q0 1 33.500 -9L35 0Q0 11 -35 0Z', colour)) +
  clay(1, shape('M-9 -8H9Q11 -8 11 -6V5Q11 7 9 7H-9Q-11 7 -11 5V-6Q-11 -8 -9 -8Z', colours.gold)) +
  shape('M-4.500 -4H4.500V3H-4.500Z', '#6b432a');
const lapels = (colour: string) => clay(1, mirrored(shape('M-12 -52Q-16 -38 -4 -22L0 -28L-8 -51Z', colour)));
/**
 * Each height gives a pair at x = -9 and 9, so captain's two heights make four buttons. Without
 * any height the result is empty.
 */
const buttons = (...heights: number[]) =>
  heights.map(y => disc(-9, y, 2.7, colours.gold) + disc(9, y, 2.7, colours.gold)).join('');

/** Each cut takes the colour of its cloth and the skin below. */
export const coats = {
  // The jacket with a second row of buttons, and with gold on the shoulders, which comes last to
  // lie on top of the cloth.
  captain: colour =>
    clay(4, shape(torso, colour)) +
    shirt +
    lapels(darker(colour)) +
    line('M0 -26V12', darker(colour), 2) +
    belt() +
    clay(1, buttons(-20, -13)) +
    clay(2, mirrored(shape('M-27 -45Q-25 -54 -14 -51L-13 -45Q-20 -44 -26 -39Z', colours.gold))),
  jacket: colour =>
    clay(4, shape(torso, colour)) +
    shirt +
    lapels(darker(colour)) +
    line('M0 -26V12', darker(colour), 2) +
    belt() +
    clay(1, buttons(-18)),
  // The torso is white here and the colour only covers the sides, so the shirt shows between x =
  // -9 and 9.
  vest: colour =>
    clay(4, shape(torso, colours.white)) +
    clay(2, mirrored(shape('M-21 -49Q-14 -53 -9 -52Q-16 -22 -9 12Q-24 14 -36 7Q-31 -22 -21 -49Z', colour))) +
    line('M0 -50V-12', '#d8c3a2', 1.6) +
    belt(),
  // The stripes run from -40 to 40, wider than the torso, and the clip path cuts them to its
  // outline. Its id is fixed, so no other drawing in the same SVG should give that id to a
  // different outline.
  sailor: colour =>
    clay(
      4,
      `<clipPath id="torso"><path d="${torso}"/></clipPath><g clip-path="url(#torso)">${shape(torso, colours.white)}${[-38, -24, -10, 4].map(y => line(`M-40 ${y}Q0 ${y + 9} 40 ${y}`, colour, 6)).join('')}</g>`,
    ) +
    clay(
      2,
      shape('M-17 -51Q0 -38 17 -51L13 -42Q4 -36 0 -36Q-4 -36 -13 -42Z', colours.red) +
        shape('M-3 -38L-9 -22L0 -28L9 -22L3 -38Z', colours.red),
    ),
  // The torso takes the skin's colour and the cloth only hangs at the sides. Only this cut and
  // wrap use the second argument.
  bare: (colour, skin) =>
    clay(4, shape(torso, skin)) +
    line('M-12 -28Q-6 -24 -1 -28M12 -28Q6 -24 1 -28', darker(skin, 0.25), 2) +
    clay(2, mirrored(shape('M-21 -49Q-17 -52 -13 -52Q-22 -20 -20 12Q-30 11 -36 7Q-31 -22 -21 -49Z', colour))) +
    belt(darker(colour, 0.5)),
  // Has an outline of its own, as it reaches down beyond y = 30, far below the usual hem at 8.
  robe: colour =>
    clay(4, shape('M-21 -49Q0 -57 21 -49Q32 -14 42 30Q20 38 0 36Q-20 38 -42 30Q-32 -14 -21 -49Z', colour)) +
    clay(2, shape('M-6 -50L0 -42L6 -50L10 36Q0 38 -10 36Z', lighter(colour, 0.25))) +
    clay(1, line('M-41 27Q-20 34 0 32Q20 34 41 27', colours.gold, 4.5)) +
    clay(1, line('M-31 -8Q0 2 31 -8', colours.gold, 5) + disc(0, -3, 6, '#7fe0ff')),
  // Two skirts, the longer and lighter one first so that it shows below the other. The bodice then
  // covers their upper edge, and the gold band the seam.
  dress: colour =>
    clay(
      4,
      shape(
        'M-20 -12Q0 -6 20 -12Q36 6 42 24Q30 32 21 25Q10 34 0 26Q-10 34 -21 25Q-30 32 -42 24Q-36 6 -20 -12Z',
        lighter(colour, 0.35),
      ),
    ) +
    clay(
      4,
      shape('M-21 -12Q0 -6 21 -12Q32 2 36 14Q26 21 18 14Q9 22 0 14Q-9 22 -18 14Q-26 21 -36 14Q-32 2 -21 -12Z', colour),
    ) +
    clay(2, shape('M-20 -48Q-10 -44 0 -40Q10 -44 20 -48Q22 -28 20 -8Q0 -2 -20 -8Q-22 -28 -20 -48Z', colour)) +
    clay(1, shape('M-20 -15Q0 -8 20 -15L21 -8Q0 0 -21 -8Z', colours.gold)) +
    line('M-4 -34L4 -28M4 -34L-4 -28M-4 -26L4 -20M4 -26L-4 -20', colours.white, 1.6),
  // The coloured plates start at y = -4 and are drawn after the steel, so they overlap its lower
  // edge; the gold line then covers the join.
  armour: colour =>
    clay(4, shape('M-25 -47Q0 -57 25 -47Q35 -22 30 -6Q0 4 -30 -6Q-35 -22 -25 -47Z', colours.steel)) +
    clay(2, mirrored(shape('M-3 -4L-31 -8L-38 10Q-20 18 -3 14Z', colour))) +
    clay(1, line('M0 -50V-3', '#e9f0fb', 2.5) + line('M-31 -7Q0 3 31 -7', colours.gold, 4.5)) +
    mirrored(disc(22, -38, 2.2, '#fff')) +
    disc(0, -30, 7.5, colours.gold) +
    disc(0, -30, 4.5, colour),
  apron: colour =>
    clay(4, shape(torso, colour)) +
    clay(2, shape('M-13 -44Q0 -40 13 -44L16 -20L28 -12L29 14Q0 22 -29 14L-28 -12L-16 -20Z', colours.white)) +
    line('M-13 -44L-17 -51M13 -44L17 -51', colours.white, 3) +
    clay(1, shape('M-12 -8Q0 -5 12 -8V6Q0 11 -12 6Z', '#f3d9b0')),
  // The wedge at the neck shows skin instead of a shirt. The sash comes after the bands and hides
  // where they end.
  wrap: (colour, skin) =>
    clay(4, shape(torso, colour)) +
    shape('M-9 -52L0 -34L9 -52Q0 -55 -9 -52Z', skin) +
    clay(
      1,
      line('M13 -51Q4 -26 -24 -12', lighter(colour, 0.55), 5) +
        line('M-13 -51Q-8 -40 -3 -33', lighter(colour, 0.55), 5),
    ) +
    clay(2, shape('M-33 -14Q0 -4 33 -14L35 0Q0 11 -35 0Z', darker(colour, 0.45))) +
    clay(1, shape('M12 -4L22 16L14 18L8 2Z', darker(colour, 0.3))),
  // The trimmings are rows of overlapping discs on half a sine wave. At the hem x goes from -32 to
  // 32 and y from 9 at the ends to 12 in the middle; the collar sinks from -46 to -41. The divisor
  // is one less than the number of discs, so a changed length needs a changed divisor, or the arc
  // becomes lopsided.
  fur: colour =>
    clay(4, shape(torso, colour)) +
    line('M0 -40V8', darker(colour), 2.5) +
    clay(
      2,
      Array.from({ length: 9 }, (_, index) =>
        disc(-32 + index * 8, 9 + 3 * Math.sin((index / 8) * Math.PI), 6.5, '#f3e6d3'),
      ).join(''),
    ) +
    clay(
      2,
      Array.from({ length: 7 }, (_, index) =>
        disc(-21 + index * 7, -46 + 5 * Math.sin((index / 6) * Math.PI), 7, '#f3e6d3'),
      ).join(''),
    ) +
    clay(1, [-26, -12].map(y => line(`M-7 ${y}H7`, colours.gold, 4)).join('')),
  // The shirt is yellow whatever the colour, which goes to the bib and straps; the pocket is a
  // lighter shade of it.
  overalls: colour =>
    clay(4, shape(torso, colours.yellow)) +
    clay(
      2,
      shape('M-14 -36Q0 -33 14 -36L17 -16Q28 -12 34 -6L36 7Q18 15 0 13Q-18 15 -36 7L-34 -6Q-28 -12 -17 -16Z', colour),
    ) +
    clay(
      1,
      line('M-13 -35L-18 -50M13 -35L18 -50', colour, 6) +
        mirrored(disc(13, -34, 3, colours.gold)) +
        shape('M-9 -26H9V-13Q0 -9 -9 -13Z', lighter(colour, 0.25)),
    ),
  // Longer than the torso, like the robe. The collar is drawn last, over the top end of the middle
  // seam.
  raincoat: colour =>
    clay(4, shape('M-21 -49Q0 -57 21 -49Q34 -14 42 18Q20 27 0 25Q-20 27 -42 18Q-34 -14 -21 -49Z', colour)) +
    line('M0 -48V25M-24 2L-15 4M24 2L15 4', darker(colour, 0.3), 2.5) +
    clay(1, [-34, -18, -2].map(y => disc(6, y, 3.6, '#5a3b2a')).join('')) +
    clay(2, shape('M-19 -50Q0 -42 19 -50L23 -42Q0 -32 -23 -42Z', darker(colour, 0.12))),
  diving: colour =>
    clay(4, shape('M-24 -47Q0 -57 24 -47Q36 -20 35 8Q18 16 0 14Q-18 16 -35 8Q-36 -20 -24 -47Z', colour)) +
    line('M-26 -14Q0 -6 26 -14M-30 2Q0 10 30 2', darker(colour, 0.25), 2, 'opacity=".6"') +
    clay(2, shape('M-27 -48Q0 -58 27 -48Q30 -36 20 -30Q0 -22 -20 -30Q-30 -36 -27 -48Z', '#d98a3d')) +
    mirrored(disc(18, -38, 2.6, '#fff2b0')) +
    clay(1, shape('M-33 -8Q0 2 33 -8L34 0Q0 11 -34 0Z', colours.leather) + shape('M-12 -7H12V8H-12Z', colours.grey)),
  // No torso is drawn, so what lies behind shows between the ribs. Each rib is 2 narrower on both
  // sides than the one above: the first spans -19 to 19, the third -15 to 15.
  ribs: colour =>
    clay(
      2,
      line('M0 -52V2', colours.bone, 8) +
        [-42, -32, -22]
          .map((y, index) =>
            line(`M${-19 + index * 2} ${y + 4}Q0 ${y - 5} ${19 - index * 2} ${y + 4}`, colours.bone, 6),
          )
          .join(''),
    ) +
    clay(2, mirrored(shape('M-20 -50Q-26 -20 -35 5Q-26 8 -22 3L-17 9Q-13 -20 -13 -52Z', colour))) +
    clay(2, shape('M-24 -8Q0 0 24 -8L30 8L20 5L12 13L0 7L-12 13L-20 5L-30 8Z', darker(colour, 0.35))),
  // The simplest cut, only torso and belt.
  plain: colour => clay(4, shape(torso, colour)) + belt(),
} satisfies Record<string, (colour: string, skin: string) => string>;

export type CoatName = keyof typeof coats;
