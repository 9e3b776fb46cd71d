// Hats, drawn around the neck: a head reaches from y = 14 (chin) up to -77, the eyes look out at -28, the ears end at
// x = 40. A hat sits with its rim at about -52.

import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours, darker, lighter } from '../figure/colours';
import { emojiShape } from '../figure/Part';

/**
 * Drawn around its own middle. The shift comes before the scale, so x and y stay in the hat's
 * measures whatever the size. The eyes give no cy, which SVG takes as 0.
 */
export const skull = (x: number, y: number, scale = 1) => `<g transform="translate(${x} ${y}) scale(${scale})">
  <path d="M-12 8L12 17M12 8L-12 17" stroke="#fff" stroke-width="4" stroke-linecap="round"/>
  <path d="M-9 0A9 9 0 1 1 9 0Q9 5 5.500 7V10H-5.500V7Q-9 5 -9 0Z" fill="#fff"/><circle cx="-3.700" r="2.800" fill="#2a2238"/><circle cx="3.700" r="2.800" fill="#2a2238"/></g>`;

/**
 * Only the outline can be chosen. The line along the middle is fixed, from (20, -92) to (62, -92),
 * so a path has to lie around it.
 */
const feather = (path: string, colour: string) =>
  clay(2, shape(path, colour)) + line('M20 -92Q44 -112 62 -92', lighter(colour, 0.5), 2, 'opacity=".7"');

/** Each hat takes the colour of its cloth. */
export const hats = {
  // Crown, brim, gold edge and skull, from back to front. The gold line repeats the curve of the
  // brim slightly lower, so both must be changed together.
  tricorn: colour =>
    clay(4, shape('M-36 -66Q-38 -108 0 -110Q38 -108 36 -66Z', colour)) +
    clay(
      4,
      shape(
        'M-60 -71Q-47 -98 -24 -87Q0 -106 24 -87Q47 -98 60 -71Q64 -57 48 -58Q0 -42 -48 -58Q-64 -57 -60 -71Z',
        colour,
      ),
    ) +
    clay(1, line('M-58 -70Q-45 -94 -24 -83Q0 -102 24 -83Q45 -94 58 -70', colours.gold, 4.5)) +
    skull(0, -75, 0.95),
  // The knot comes first, to lie behind the cloth. Every second dot sits 9 higher, so their
  // heights go -76, -85, -76, -85.
  bandana: colour =>
    clay(2, shape('M32 -62Q52 -70 58 -56Q48 -56 42 -58Q54 -48 50 -38Q36 -46 32 -56Z', darker(colour, 0.2))) +
    clay(4, shape('M-41 -56Q-46 -98 0 -98Q46 -98 41 -56Q0 -74 -41 -56Z', colour)) +
    [-27, -10, 8, 26].map((x, index) => disc(x, -76 - (index % 2) * 9, 3.4, '#fff', 'opacity=".92"')).join('') +
    clay(1, shape('M-42 -60Q0 -78 42 -60L41 -50Q0 -68 -41 -50Z', darker(colour, 0.2))),
  // The crown is always white; the colour goes to the band and, darkened, to the peak.
  peaked: colour =>
    clay(4, shape('M-46 -72Q-58 -104 0 -106Q58 -104 46 -72Q0 -84 -46 -72Z', colours.white)) +
    clay(2, shape('M-42 -74Q0 -86 42 -74L41 -56Q0 -68 -41 -56Z', colour)) +
    clay(2, shape('M-41 -58Q0 -71 41 -58Q32 -44 0 -46Q-32 -44 -41 -58Z', darker(colour, 0.45))) +
    clay(1, line('M-40 -60Q0 -73 40 -60', colours.gold, 3.5) + disc(0, -76, 6.5, colours.gold)),
  // Only the ribbon takes the colour. The brim follows it and covers its lower edge.
  straw: colour =>
    clay(4, shape('M-33 -66Q-32 -104 0 -104Q32 -104 33 -66Z', '#f3cd72')) +
    clay(2, shape('M-33.500 -72Q0 -80 33.500 -72L34 -62Q0 -70 -34 -62Z', colour)) +
    clay(4, shape('M-66 -58Q-40 -72 0 -72Q40 -72 66 -58Q70 -50 56 -49Q0 -58 -56 -49Q-70 -50 -66 -58Z', '#f3cd72')) +
    line('M-56 -56Q0 -68 56 -56', '#c99a3c', 1.6, 'opacity=".7"'),
  chef: colour =>
    clay(
      8,
      disc(-22, -88, 20, colours.white) +
        disc(22, -88, 20, colours.white) +
        disc(0, -97, 25, colours.white) +
        shape('M-33 -84H33V-62H-33Z', colours.white),
    ) + clay(2, shape('M-36 -70Q0 -80 36 -70L37 -54Q0 -66 -37 -54Z', colour)),
  // One star, drawn around 0, is placed twice on the cone, at nine and seven tenths of its size.
  wizard: colour =>
    clay(4, shape('M-33 -64Q-14 -112 16 -138Q30 -144 30 -132Q16 -124 22 -108Q30 -86 33 -64Z', colour)) +
    clay(4, shape('M-64 -56Q-40 -74 0 -73Q40 -74 64 -56Q68 -48 54 -48Q0 -58 -54 -48Q-68 -48 -64 -56Z', colour)) +
    clay(1, shape('M-33 -72Q0 -81 33 -72L34 -63Q0 -71 -34 -63Z', colours.gold)) +
    ['translate(-8 -88) scale(.9)', 'translate(12 -104) scale(.7)']
      .map(
        where =>
          `<path transform="${where}" d="M0 -8L2.200 -2.200L8 0L2.200 2.200L0 8L-2.200 2.200L-8 0L-2.200 -2.200Z" fill="#fff3a8"/>`,
      )
      .join(''),
  // The feather is drawn before the crown, which hides its root near x = 14.
  plumed: colour =>
    feather('M14 -88Q30 -122 62 -108Q80 -98 68 -78Q62 -88 52 -84Q30 -78 14 -76Z', colours.white) +
    clay(4, shape('M-32 -64Q-34 -100 0 -100Q34 -100 32 -64Z', colour)) +
    clay(1, shape('M-33 -72Q0 -80 33 -72V-62Q0 -70 -33 -62Z', colours.gold)) +
    clay(
      4,
      shape('M-64 -70Q-52 -66 -34 -68Q0 -76 34 -66Q54 -60 66 -52Q60 -42 44 -46Q0 -58 -46 -50Q-64 -54 -64 -70Z', colour),
    ),
  // The horns come first, so that the steel covers their roots. The colour goes only to the rim
  // and the ridge.
  viking: colour =>
    clay(2, mirrored(shape('M36 -76Q60 -78 60 -112Q74 -92 66 -72Q58 -58 38 -60Z', colours.bone))) +
    clay(4, shape('M-42 -56Q-46 -102 0 -102Q46 -102 42 -56Q0 -70 -42 -56Z', colours.steel)) +
    clay(
      1,
      shape('M-43 -62Q0 -76 43 -62L42 -50Q0 -64 -42 -50Z', colour) +
        shape('M-5 -101H5V-64H-5Z', colour) +
        mirrored(disc(30, -59, 2.6, colours.gold)),
    ),
  // One outline runs down the outside and back up the inside at x = 33 and -33. That leaves the
  // face open from the brow down, between two cheek pieces.
  knight: colour =>
    clay(4, shape('M2 -96Q10 -134 44 -130Q74 -124 74 -92Q62 -102 50 -96Q30 -104 4 -90Z', colour)) +
    clay(
      4,
      shape(
        'M-43 -40Q-48 -104 0 -104Q48 -104 43 -40Q44 -14 38 2Q30 6 32 -10L33 -44Q0 -58 -33 -44L-32 -10Q-30 6 -38 2Q-44 -14 -43 -40Z',
        colours.steel,
      ),
    ) +
    clay(1, line('M-35 -45Q0 -59 35 -45', colours.gold, 5) + line('M0 -103V-57', '#eef4fd', 4)) +
    mirrored(disc(38, -38, 3, colours.gold)),
  // The second ring in the path is the opening for the face. Both rings run in the same direction,
  // so without the evenodd rule the hole would be filled.
  hood: colour =>
    clay(
      4,
      `<path fill-rule="evenodd" d="M0 -90Q58 -88 52 -20Q50 12 34 18Q0 26 -34 18Q-50 12 -52 -20Q-58 -88 0 -90ZM0 -60Q36 -58 35 -24Q32 8 0 10Q-32 8 -35 -24Q-36 -58 0 -60Z" fill="${colour}"/>`,
    ),
  // The flaps reach from x = 34 to about 50 and so cover the ears, which end at 40. The rim comes
  // after them, over their upper ends.
  fur: colour =>
    clay(4, shape('M-40 -62Q-42 -106 0 -106Q42 -106 40 -62Z', colour)) +
    clay(
      4,
      mirrored(shape('M34 -64Q52 -62 50 -30Q48 -6 40 -6Q32 -8 34 -30Z', '#f3e6d3')) +
        shape('M-46 -70Q0 -88 46 -70Q52 -54 42 -50Q0 -64 -42 -50Q-52 -54 -46 -70Z', '#f3e6d3'),
    ),
  sou: colour =>
    clay(4, shape('M-38 -60Q-42 -104 0 -104Q42 -104 38 -60Z', colour)) +
    clay(4, shape('M-50 -60Q0 -82 50 -60Q66 -40 58 -30Q46 -50 0 -54Q-46 -50 -58 -30Q-66 -40 -50 -60Z', colour)) +
    line('M0 -103V-76M-22 -98Q-28 -86 -28 -72M22 -98Q28 -86 28 -72', darker(colour, 0.25), 1.6, 'opacity=".6"'),
  headband: colour =>
    clay(2, shape('M36 -56Q60 -60 62 -44Q50 -50 42 -50Q56 -38 50 -26Q38 -40 36 -50Z', darker(colour, 0.2))) +
    clay(2, shape('M-41 -60Q0 -72 41 -60L41 -48Q0 -60 -41 -48Z', colour)),
  // Pushed up on the forehead: the lenses sit at y = -63, well above the eyes at -28. A glass of
  // 8.5 on a disc of 13 leaves a rim of 4.5 in the colour.
  goggles: colour =>
    clay(1, shape('M-42 -62Q0 -74 42 -62L41 -54Q0 -66 -41 -54Z', colours.leather)) +
    clay(2, mirrored(disc(14, -63, 13, colour))) +
    mirrored(disc(14, -63, 8.5, '#7fe0ff') + disc(11, -66, 2.6, '#fff')),
  // Ignores the colour. Because of such entries the type allows a promise, and a hat has to be
  // awaited like a back.
  crown: () => emojiShape('👑', 70, 0, -86),
  coral: colour =>
    clay(
      2,
      line(
        'M-34 -58Q-40 -84 -28 -92M-36 -74L-48 -84M-14 -64Q-18 -90 -10 -104M-14 -84L-26 -98M34 -58Q40 -84 28 -92M36 -74L48 -84M14 -64Q18 -90 10 -104M14 -84L26 -98',
        colour,
        7,
      ),
    ) + clay(1, line('M-40 -56Q0 -70 40 -56', colours.gold, 6) + disc(0, -64, 6, '#f7f2ff')),
  // The circles end 0.1 beside their start, because SVG leaves out an arc whose two ends are the
  // same. The window is centred at eye height: -56 + 28 = -28. The eight rivets lie on a radius of
  // 29.5, midway between 26 and 33, the edges of the ring.
  diver: colour =>
    clay(8, `<path fill-rule="evenodd" d="M0 -84A52 52 0 1 1 -.1 -84ZM0 -56A28 28 0 1 0 .1 -56Z" fill="${colour}"/>`) +
    clay(
      2,
      `<path fill-rule="evenodd" d="M0 -61A33 33 0 1 1 -.1 -61ZM0 -54A26 26 0 1 0 .1 -54Z" fill="${lighter(colour, 0.3)}"/>` +
        shape('M-34 14Q0 26 34 14L38 24Q0 36 -38 24Z', lighter(colour, 0.3)) +
        disc(0, -82, 8, lighter(colour, 0.3)),
    ) +
    Array.from({ length: 8 }, (_, index) =>
      disc(29.5 * Math.sin((index * Math.PI) / 4), -28 + 29.5 * Math.cos((index * Math.PI) / 4), 2.4, '#fff2b0'),
    ).join('') +
    line('M-17 -42Q-10 -50 0 -51', '#fff', 4, 'opacity=".8"'),
  // Two pieces with a gap between them, in the middle from about -54 to -21, through which the
  // eyes at -28 look out.
  mask: colour =>
    clay(4, shape('M-42 -50Q-46 -98 0 -98Q46 -98 42 -50Q0 -58 -42 -50Z', colour)) +
    clay(4, shape('M-40 -18Q0 -24 40 -18Q40 8 26 16Q0 24 -26 16Q-40 8 -40 -18Z', colour)) +
    clay(2, shape('M36 -64Q62 -70 66 -52Q52 -56 44 -54Q60 -44 58 -30Q42 -42 36 -54Z', darker(colour, 0.3))),
} satisfies Record<string, (colour: string) => string | Promise<string>>;

export type HatName = keyof typeof hats;
