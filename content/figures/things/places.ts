// Things on the map that one can use. Their animations are, by number: 0 at rest, 1 when they are open to the player,
// 2 as long as they are locked.
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { type Colour, colours, darker } from '../figure/colours';
import { cutEmoji, emojiShape, type Part } from '../figure/Part';
import { shadow } from '../figure/shadow';
import { many, type Piece, type Steps, type Thing } from './thing';

type Parts = Record<string, Part>;

/**
 * Shared by the buildings and the ring of stones. The dash pattern breaks two crossed lines into
 * chains; the body is painted after them and after the shackle, so it covers the crossing and the
 * open ends of the shackle at y = -8.
 */
const lock: Part = {
  box: [-80, -50, 160, 92],
  shapes:
    clay(2, line('M-66 -34L66 32M66 -34L-66 32', '#8c94a8', 9, 'stroke-dasharray="1 13"')) +
    clay(2, line('M-11 -8V-18Q-11 -30 0 -30Q11 -30 11 -18V-8', '#c5cbd8', 7)) +
    clay(4, shape('M-22 -10H22Q26 -10 26 -6V22Q26 28 20 28H-20Q-26 28 -26 22V-6Q-26 -10 -22 -10Z', colours.gold)) +
    disc(0, 6, 5, '#6b432a') +
    shape('M-3 6H3L4 18H-4Z', '#6b432a'),
};

/**
 * Four points reach 13 from the middle and the sides are pinched in towards it. It lies around the
 * origin, so it spins on the spot, and after a quarter turn it looks the same as before.
 */
const spark: Part = {
  box: [-14, -14, 28, 28],
  shapes: shape('M0 -13Q1 -1 13 0Q1 1 0 13Q-1 1 -13 0Q-1 -1 0 -13Z', '#fff6c0'),
};

/**
 * The foot of the pole is near the origin. So a position given for the flag is where the pole
 * stands, an angle sways it about the foot, and scaleX draws the cloth in towards the pole.
 */
const banner = (colour: Colour): Part => ({
  box: [-8, -70, 70, 78],
  shapes:
    clay(2, line('M0 6V-62', '#9a6232', 6) + disc(0, -64, 5, colours.gold)) +
    clay(2, shape('M3 -60Q18 -70 32 -60T58 -60L48 -44L58 -28Q44 -20 32 -28T3 -28Z', colours[colour])),
});

/**
 * A single step at 0 that holds for the whole animation. Pieces that must not show in an animation
 * are given this; a piece like the house, which is named in none, needs no steps.
 */
const hidden: Steps = [[0, { alpha: 0 }]];
/**
 * Lets the sparks flash one after another. A step names just what differs from the normal look, so
 * the one with angle 45 and no alpha or scale is where the spark is fully visible.
 */
const glitter = (duration: number, count: number): Record<string, Steps> =>
  many('spark', count, index => {
    // The starts are spread over the first 65 percent, so the last spark is out before the loop
    // ends. With 2000 and 4 they are 0, 325, 650 and 975; the last flash peaks at about 1308 and
    // is gone by about 1641.
    const at = Math.round((duration * 0.65 * index) / count);
    return [
      [0, { alpha: 0, scale: 0.3 }, 'hold'],
      [at, { alpha: 0, scale: 0.3 }],
      [at + duration / 6, { angle: 45 }],
      [at + duration / 3 - 1, { alpha: 0, scale: 0.3, angle: 90 }],
      [duration, { alpha: 0, scale: 0.3 }],
    ];
  });

interface Building {
  /** Drawn around the middle of its foot. */
  shapes: string;
  /**
   * Most of the layout follows from this. For [170, 136] the house box is [-91, -142, 182, 150],
   * the shadow 212.5 by 54.4, and the lock hangs at y = -48.96. The drawing has a margin of 6 at
   * the sides and top and 8 below.
   */
  size: [width: number, height: number];
  flag: Colour;
  /** Where the flag stands. */
  at: [x: number, y: number];
}

/** A building with a flag and glitter when it is open, and chains when not. */
function building({ shapes, size: [width, height], flag, at: [x, y] }: Building): Omit<Thing, 'path'> {
  // Listed from back to front: the flag comes before the house, so a pole set inside the outline
  // rises from behind it. The spark tables hold four numbers each; a larger count would read past
  // their end and give NaN positions.
  const pieces: Record<string, Piece> = {
    shadow: { part: 'shadow', y: -4 },
    flag: { part: 'flag', x, y },
    house: { part: 'house' },
    lock: { part: 'lock', y: -height * 0.36 },
    ...many('spark', 4, index => ({
      part: 'spark',
      x: width * [-0.42, 0.4, -0.2, 0.26][index],
      y: -height * [0.7, 0.5, 0.3, 0.86][index],
    })),
  };
  // The first and last poses are equal, so the loop closes without a jump. The flag makes two
  // waves in 2000, the length of both animations that use it.
  const waving: Steps = [
    [0, { scaleX: 1, angle: -2 }],
    [500, { scaleX: 0.86, angle: 3 }],
    [1000, { scaleX: 1, angle: -2 }],
    [1500, { scaleX: 0.86, angle: 3 }],
    [2000, { scaleX: 1, angle: -2 }],
  ];
  // The count must be the 4 used for the pieces and for glitter, otherwise some sparks would stay
  // lit at rest or behind the chains.
  const dark = many('spark', 4, () => hidden);
  return {
    parts: {
      shadow: shadow(width * 1.25, width * 0.32),
      house: { box: [-width / 2 - 6, -height - 6, width + 12, height + 14], shapes },
      flag: banner(flag),
      lock,
      spark,
    },
    pieces,
    animations: {
      idle: [2000, { flag: waving, lock: hidden, ...dark }],
      open: [2000, { flag: waving, lock: hidden, ...glitter(2000, 4) }],
      locked: [
        2000,
        {
          flag: hidden,
          lock: [
            [0, { scale: 1 }],
            [1000, { scale: 1.05 }],
            [2000, { scale: 1 }],
          ],
          ...dark,
        },
      ],
    },
    bounds: { x: -width / 2, y: -height, width, height },
  };
}

/**
 * A bigger lift brings y closer to 0, that is, further down. For size 168 the default gives -168 ×
 * 0.43 = -72.24, where half the size would give -84.
 */
const emoji = (sign: string, size: number, lift = 0.07) => emojiShape(sign, size, 0, -size * (0.5 - lift));

/**
 * The darker ellipse lies 8 lower and is 2 wider on each side, so its rim shows below the upper
 * one and gives the slab its thickness. The upper one is centred on y = -18, and so are the ring
 * and the runes.
 */
const stone = (colour: string) =>
  clay(4, `<ellipse cy="-10" rx="92" ry="37" fill="${darker(colour, 0.25)}"/>`) +
  clay(4, `<ellipse cy="-18" rx="90" ry="35" fill="${colour}"/>`);
/**
 * Bare path data instead of a finished shape, because it is used twice: in grey on the stone and
 * glowing in the overlay. Sharing it keeps the lit marks exactly over the carved ones.
 */
const runes = Array.from({ length: 8 }, (_, index) => {
  const angle = (index * Math.PI) / 4;
  // The marks lie on an ellipse of 68 by 25, outside the drawn ring of 52 by 19 and on the slab of
  // 90 by 35. Index 0 starts at 68.0 -18.0 and index 2 at 0.0 7.0; the relative commands after
  // that stamp the same mark each time.
  return `M${(68 * Math.cos(angle)).toFixed(1)} ${(-18 + 25 * Math.sin(angle)).toFixed(1)}l5 -4l4 5l-6 3z`;
}).join('');

/** The ring of stones that carries heroes from island to island. */
const circle: Omit<Thing, 'path'> = {
  parts: {
    shadow: shadow(220, 80),
    base: {
      box: [-100, -60, 200, 92],
      shapes:
        stone('#aab4c6') +
        `<ellipse cy="-18" rx="52" ry="19" fill="none" stroke="#7c879c" stroke-width="4"/>${shape(runes, '#7c879c')}`,
    },
    runes: {
      box: [-100, -60, 200, 92],
      shapes: `<ellipse cy="-18" rx="52" ry="19" fill="#58d8ff" fill-opacity=".35" stroke="#a8f2ff" stroke-width="5"/><path d="${runes}" fill="#c9f8ff" stroke="#58d8ff" stroke-width="3"/>`,
    },
    beam: {
      box: [-60, -190, 120, 200],
      shapes: '<path d="M-50 -4Q0 14 50 -4L38 -184H-38Z" fill="url(#beam)"/>',
      defs: '<linearGradient id="beam" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#7fe6ff" stop-opacity=".75"/><stop offset="1" stop-color="#7fe6ff" stop-opacity="0"/></linearGradient>',
    },
    spark,
    lock,
  },
  pieces: {
    shadow: { part: 'shadow', y: -8 },
    base: { part: 'base' },
    runes: { part: 'runes', shines: true },
    beam: { part: 'beam', y: -14, shines: true },
    ...many('spark', 5, index => ({ part: 'spark', x: [-34, 20, -8, 36, -22][index], y: -20 })),
    lock: { part: 'lock', y: -40 },
  },
  animations: {
    idle: [
      2400,
      {
        runes: [
          [0, { alpha: 0.3 }],
          [1200, { alpha: 0.7 }],
          [2400, { alpha: 0.3 }],
        ],
        beam: hidden,
        lock: hidden,
        ...many('spark', 5, () => hidden),
      },
    ],
    open: [
      2400,
      {
        runes: [
          [0, { alpha: 0.7 }],
          [1200, {}],
          [2400, { alpha: 0.7 }],
        ],
        beam: [
          [0, { alpha: 0.6, scaleX: 0.92 }],
          [1200, { scaleX: 1 }],
          [2400, { alpha: 0.6, scaleX: 0.92 }],
        ],
        lock: hidden,
        ...many('spark', 5, (index): Steps => {
          // Starts at 0, 440, 880, 1320 and 1760. The last spark is gone at 1760 + 620 = 2380,
          // just inside the 2400 of the loop; a sixth would run over the end.
          const at = index * 440;
          // Invisible until its start, then it fades in within 120 and climbs while fading out
          // over the next 500. The y of -130 counts from the place of the piece, which is already
          // at -20.
          return [
            [0, { alpha: 0 }, 'hold'],
            [at, { alpha: 0 }, 'linear'],
            [at + 120, {}, 'linear'],
            [at + 620, { y: -130, alpha: 0 }],
            [2400, { alpha: 0 }],
          ];
        }),
      },
    ],
    locked: [
      2400,
      {
        runes: hidden,
        beam: hidden,
        lock: [
          [0, {}],
          [1200, { y: -5 }],
          [2400, {}],
        ],
        ...many('spark', 5, () => hidden),
      },
    ],
  },
  bounds: { x: -92, y: -60, width: 184, height: 76 },
};

/**
 * Both flames stand on the origin, so scaling makes them grow from the foot and not from the
 * middle. They are separate parts so that each can flicker in its own way.
 */
const flame = (inner: boolean): Part => ({
  box: [-40, -104, 80, 110],
  shapes: inner
    ? shape('M2 -58Q24 -30 20 -12Q18 2 0 2Q-20 2 -20 -14Q-18 -32 2 -58Z', '#fff3a8')
    : clay(
        4,
        shape('M4 -98Q36 -56 34 -22Q32 4 0 4Q-34 4 -34 -24Q-34 -44 -18 -60Q-14 -44 -6 -42Q-12 -74 4 -98Z', '#ff8a2b'),
      ),
});
/**
 * Seven steps 150 apart end at 900, the length of burning, in the pose they began with. Whenever
 * the flame stretches it also narrows, as with 1.12 by 0.92, which keeps its bulk. The turn
 * mirrors the sway alone: at step 1 the outer flame leans 3 and the inner one -3.
 */
const flicker = (turn: number): Steps =>
  [0, 1, 2, 3, 4, 5, 6].map((step): Steps[number] => [
    step * 150,
    {
      scaleY: [1, 1.12, 0.94, 1.08, 0.9, 1.1, 1][step],
      scaleX: [1, 0.92, 1.06, 0.95, 1.08, 0.94, 1][step],
      angle: [0, 3, -3, 2, -2, 3, 0][step] * turn,
    },
  ]);

/**
 * The order of the animations gives their numbers, so burning must stay second, where other things
 * have open. At rest the fire is out and smokes; locked leaves just the wood, the stones and the
 * shadow. The smoke is invisible at both ends of its loop, which hides the jump back to the wood.
 * Nine stones lie 40 degrees apart on an ellipse of 50 by 15.
 */
const campfire: Omit<Thing, 'path'> = {
  parts: {
    shadow: shadow(150, 50),
    wood: {
      box: [-64, -46, 128, 64],
      shapes:
        clay(
          4,
          Array.from({ length: 9 }, (_, index) =>
            disc(
              50 * Math.cos((index * 2 * Math.PI) / 9),
              -4 + 15 * Math.sin((index * 2 * Math.PI) / 9),
              10,
              '#9aa3b5',
            ),
          ).join(''),
        ) + clay(2, line('M-32 -2L26 -30M32 -2L-26 -30M0 4V-34', '#9a6232', 12)),
    },
    glow: {
      box: [-110, -110, 220, 180],
      shapes: disc(0, -30, 88, 'url(#glow)'),
      defs: '<radialGradient id="glow"><stop offset="0" stop-color="#ffd86a" stop-opacity=".8"/><stop offset="1" stop-color="#ff8a2b" stop-opacity="0"/></radialGradient>',
    },
    outer: flame(false),
    inner: flame(true),
    smoke: { box: [-22, -22, 44, 44], shapes: disc(0, 0, 17, '#e9e4ea', 'opacity=".7"') },
  },
  pieces: {
    shadow: { part: 'shadow', y: -2 },
    glow: { part: 'glow', shines: true },
    wood: { part: 'wood' },
    outer: { part: 'outer', y: -16 },
    inner: { part: 'inner', y: -14 },
    smoke: { part: 'smoke', y: -44 },
  },
  animations: {
    idle: [
      2400,
      {
        glow: hidden,
        outer: hidden,
        inner: hidden,
        smoke: [
          [0, { alpha: 0, scale: 0.4 }],
          [600, { alpha: 0.7, y: -20 }],
          [2200, { alpha: 0, y: -84, x: 14, scale: 1.4 }],
          [2400, { alpha: 0, y: -84, x: 14 }],
        ],
      },
    ],
    burning: [
      900,
      {
        glow: [
          [0, { scale: 0.95 }],
          [300, { scale: 1.06 }],
          [600, { scale: 0.97 }],
          [900, { scale: 0.95 }],
        ],
        outer: flicker(1),
        inner: flicker(-1),
        smoke: hidden,
      },
    ],
    locked: [2400, { glow: hidden, outer: hidden, inner: hidden, smoke: hidden }],
  },
  bounds: { x: -60, y: -110, width: 120, height: 120 },
};

/**
 * The roof is painted last, so its scalloped edge hangs over the top of the wall. It peaks at y =
 * -146, which is why the buildings made from it are 148 high. Both arguments are colour values,
 * not names as for a flag.
 */
const tent = (cloth: string, trim: string) =>
  clay(8, shape('M-74 0L-66 -78Q0 -92 66 -78L74 0Z', cloth)) +
  clay(4, shape('M-26 0Q-24 -52 0 -62Q24 -52 26 0Z', '#4a2f3a')) +
  clay(
    8,
    shape(
      'M-84 -72Q-40 -100 0 -146Q40 -100 84 -72Q70 -56 56 -70Q42 -54 28 -70Q14 -54 0 -70Q-14 -54 -28 -70Q-42 -54 -56 -70Q-70 -56 -84 -72Z',
      trim,
    ),
  );

/**
 * Painted from posts to awning. The fruit comes after the counter and overlaps its top edge by 3,
 * from -46 down to -43. The awning has six strips in alternating colours, each 24 wide above and
 * 28 below; the next strip covers the extra 4, so no gap opens between them. The casts are needed
 * because the pairs mix numbers and strings.
 */
const stall =
  clay(2, line('M-70 0V-96M70 0V-96', '#9a6232', 9)) +
  clay(4, shape('M-80 -46H80V0H-80Z', '#b5773d')) +
  line('M-80 -30H80M-80 -15H80', '#7c4a20', 2, 'opacity=".5"') +
  clay(
    4,
    [
      [-52, '#ff8a2b'],
      [-34, '#ff8a2b'],
      [-12, '#e5334b'],
      [6, '#e5334b'],
      [30, '#7fd352'],
      [50, '#7fd352'],
    ]
      .map(([x, colour]) => disc(x as number, -54, 11, colour as string))
      .join(''),
  ) +
  clay(
    4,
    [-72, -48, -24, 0, 24, 48]
      .map((x, index) =>
        shape(`M${x} -128H${x + 24}L${x + 28} -92Q${x + 14} -78 ${x} -92Z`, index % 2 ? '#fdf6ea' : '#e5334b'),
      )
      .join(''),
  );

/**
 * The dark filling at the end repeats the curve of the gateway, from -50 over -74 to 50, so the
 * two must change together or a gap will show. The swords are added by places, on top of this.
 */
const arena =
  clay(
    8,
    shape(
      'M-86 0V-96Q-86 -108 -74 -108H-50V-60Q-50 -96 0 -96Q50 -96 50 -60V-108H74Q86 -108 86 -96V0H50V-44Q46 -74 0 -74Q-46 -74 -50 -44V0Z',
      '#c8b49a',
    ),
  ) +
  clay(
    4,
    shape('M-92 -112H-44V-98H-92ZM44 -112H92V-98H44Z', '#a58e72') +
      shape('M-56 -98Q0 -134 56 -98L50 -84Q0 -116 -50 -84Z', '#e5334b'),
  ) +
  shape('M-50 0V-44Q-46 -74 0 -74Q46 -74 50 -44V0Z', '#3a2c44', 'opacity=".75"');

/**
 * The hearth goes on before its flame, so the fire burns inside the opening. The chimney is
 * painted over the roof and reaches y = -146, within the height of 148 given to the building.
 */
const forge =
  clay(8, shape('M-64 0V-76H64V0Z', '#8d8794')) +
  clay(8, shape('M-78 -70L-44 -118H52L78 -70Z', '#b4512f')) +
  clay(4, shape('M26 -146H54V-100H26Z', '#77707f')) +
  clay(4, shape('M-34 0V-34Q-34 -54 -10 -54Q14 -54 14 -34V0Z', '#3a2430')) +
  clay(2, shape('M-28 0Q-30 -26 -12 -40Q-8 -24 2 -30Q12 -12 8 0Z', '#ff8a2b')) +
  clay(4, shape('M26 0L30 -12H24Q20 -24 36 -24H72V-16L60 -10L66 0Z', '#5d586a'));

/**
 * The red bands follow the slope of the tower, whose half width shrinks from 36 to 24 over a
 * height of 150. At y = -34 the wall is at 33.28 and the band at 33; if the taper changes, the
 * corners of the bands must follow.
 */
const lighthouse =
  clay(8, shape('M-36 0L-24 -150H24L36 0Z', colours.white)) +
  clay(8, shape('M-33 -34L-29 -70H29L33 -34ZM-26.500 -104L-24 -138H24L26.500 -104Z', colours.red)) +
  clay(4, shape('M-32 -156H32V-144H-32Z', '#5b4a63')) +
  clay(4, shape('M-18 -188H18V-156H-18Z', '#ffe98a')) +
  clay(4, shape('M-26 -186L0 -212L26 -186Z', colours.red)) +
  clay(2, shape('M-10 0V-22Q0 -34 10 -22V0Z', '#7c4a20'));

/** `spine/npc/<name>.sk` */
export const places = async (): Promise<Record<string, Omit<Thing, 'path'>>> => ({
  chuansongzhen: circle,
  gouhuo: campfire,
  matou: building({
    shapes:
      (await cutEmoji('⛵', 124, 'M0 0H256V196H0Z', 0, -56)) +
      clay(4, shape('M-76 -14H-64V6H-76ZM64 -14H76V6H64ZM-6 -14H6V6H-6Z', '#8a5326')) +
      clay(4, shape('M-84 -32H84V-10H-84Z', '#c98a4b')) +
      line('M-60 -31V-12M-30 -31V-12M0 -31V-12M30 -31V-12M60 -31V-12', '#7c4a20', 2, 'opacity=".5"'),
    size: [176, 140],
    flag: 'blue',
    at: [-70, -22],
  }),
  shangdian: building({ shapes: stall, size: [170, 136], flag: 'orange', at: [66, -118] }),
  tiejiangpu: building({ shapes: forge, size: [160, 148], flag: 'red', at: [-40, -106] }),
  jingjichang: building({
    shapes: arena + (await emojiShape('⚔️', 46, 0, -116)),
    size: [188, 140],
    flag: 'crimson',
    at: [68, -106],
  }),
  gonghui: building({ shapes: tent('#f2dcae', colours.purple), size: [170, 148], flag: 'purple', at: [0, -138] }),
  dengta: building({ shapes: lighthouse, size: [90, 214], flag: 'yellow', at: [26, -20] }),
  shijieshu: building({
    shapes:
      clay(4, shape('M-24 0Q-14 -30 -18 -80H18Q14 -30 24 0Q10 -8 0 0Q-10 -8 -24 0Z', '#9a6232')) +
      clay(
        8,
        shape(
          'M-70 -70Q-104 -84 -94 -118Q-98 -150 -62 -156Q-44 -196 0 -190Q44 -196 62 -156Q98 -150 94 -118Q104 -84 70 -70Q40 -52 0 -64Q-40 -52 -70 -70Z',
          '#5fbf4a',
        ),
      ) +
      (await emojiShape('🍀', 52, -42, -112)) +
      (await emojiShape('🌸', 40, 30, -146)) +
      (await emojiShape('🌸', 34, 54, -98)),
    size: [190, 196],
    flag: 'green',
    at: [34, -14],
  }),
  jiuguan: building({ shapes: await emoji('🛖', 168), size: [160, 150], flag: 'green', at: [44, -92] }),
  chongwuwu: building({
    shapes: tent('#bfe6c8', colours.green) + (await emojiShape('🐾', 34, 0, -96)),
    size: [170, 148],
    flag: 'green',
    at: [0, -138],
  }),
  caifengpu: building({
    shapes: tent('#ffe3ea', colours.crimson) + (await emojiShape('🧥', 40, 0, -96)),
    size: [170, 148],
    flag: 'crimson',
    at: [0, -138],
  }),
  xunbao: building({
    shapes:
      clay(2, line('M-48 0V-84M48 0V-84', '#9a6232', 9)) +
      clay(4, shape('M-66 -104H66V-34H-66Z', '#c98a4b')) +
      (await emojiShape('🗺️', 92, 0, -70)),
    size: [140, 112],
    flag: 'gold',
    at: [50, -96],
  }),
  shixiang: building({
    shapes: clay(4, shape('M-50 0V-18H50V0Z', '#8d93a6')) + (await emojiShape('🗿', 130, 0, -70)),
    size: [120, 134],
    flag: 'teal',
    at: [-46, -14],
  }),
});

/**
 * The body and the contents are drawn from the ground up, the lid around its lower edge. That edge
 * is placed at y = -44, the top of the body, so scaling folds the lid at the rim. The contents
 * need the body in front of them, which hides the lower halves of the coins.
 */
const chestBody = (wood: string, metal: string): Parts => ({
  body: {
    box: [-56, -54, 112, 62],
    shapes:
      clay(4, shape('M-48 -44H48L46 -4Q46 2 40 2H-40Q-46 2 -46 -4Z', wood)) +
      line('M-46 -28H46M-46 -14H46', darker(wood, 0.5), 2, 'opacity=".45"') +
      clay(2, mirrored(shape('M24 -46H38L37 3H25Z', metal))),
  },
  inside: {
    box: [-54, -64, 108, 40],
    shapes:
      shape('M-47 -58H47L48 -42H-48Z', '#4a2a17') +
      clay(2, [-32, -16, 0, 16, 32].map((x, index) => disc(x, -46 - (index % 2) * 5, 10, colours.gold)).join('')) +
      disc(8, -50, 5, '#e5334b') +
      disc(-24, -50, 5, '#46b3f2'),
  },
  lid: {
    box: [-58, -46, 116, 58],
    shapes:
      clay(4, shape('M-48 4Q-50 -38 -20 -38H20Q50 -38 48 4Z', wood)) +
      clay(2, mirrored(shape('M23 -37Q38 -34 38 5H24Z', metal)) + shape('M-51 -2H51V8H-51Z', metal)) +
      clay(2, shape('M-12 -6H12V12Q12 20 0 20Q-12 20 -12 12Z', metal)) +
      disc(0, 6, 4, '#6b432a'),
  },
});

/** The lid turns up and back, light and a rain of sparks come out. */
const chest = (wood: string, metal: string): Omit<Thing, 'path'> => {
  // The negative scale turns the lid upside down and 0.55 flattens it, which looks like a lid
  // tipped back. Both the end of open and the whole of opened use this pose, so the lid doesn't
  // jump between them.
  const lidUp = { y: -16, scaleY: -0.55 };
  // The opposite of hidden: one empty step, which shows a piece in its normal place. It serves the
  // lid at rest and also the contents once the chest is open.
  const closed: Steps = [[0, {}]];
  // The lid is placed twice, in front of the body and behind the contents. While opening, the
  // front one is squeezed to 0.1 by 330 and hidden at 331, as the back one appears at -0.1; both
  // are thin slivers then, so the swap is hardly seen. Pieces on box share its hops and squashes,
  // while shadow and sparks do not. The 2.5 is the middle of indices 0 to 5, so the sparks fly out
  // evenly, from -50 to 50 at 700 and from -80 to 80 at 1150.
  return {
    parts: {
      shadow: shadow(140, 42),
      ...chestBody(wood, metal),
      light: {
        box: [-80, -150, 160, 156],
        shapes: '<path d="M-44 0L-76 -146H76L44 0Z" fill="url(#light)"/>',
        defs: '<linearGradient id="light" x1="0" y1="1" x2="0" y2="0"><stop offset="0" stop-color="#fff3a8" stop-opacity=".9"/><stop offset="1" stop-color="#ffd23f" stop-opacity="0"/></linearGradient>',
      },
      spark,
    },
    pieces: {
      shadow: { part: 'shadow', y: -2 },
      box: {},
      lidBack: { part: 'lid', y: -44, on: 'box' },
      inside: { part: 'inside', on: 'box' },
      light: { part: 'light', y: -46, on: 'box', shines: true },
      body: { part: 'body', on: 'box' },
      lid: { part: 'lid', y: -44, on: 'box' },
      ...many('spark', 6, index => ({ part: 'spark', x: -30 + index * 12, y: -50 })),
    },
    animations: {
      idle: [
        2600,
        {
          box: [
            [0, {}],
            [1800, {}],
            [1900, { scaleY: 0.92, scaleX: 1.04 }],
            [2060, { y: -10, scaleY: 1.05, angle: 3 }],
            [2200, { scaleY: 0.95 }],
            [2320, {}],
            [2600, {}],
          ],
          lid: closed,
          lidBack: hidden,
          inside: hidden,
          light: hidden,
          ...many('spark', 6, () => hidden),
        },
      ],
      open: [
        1200,
        {
          box: [
            [0, {}],
            [160, { scaleY: 0.84, scaleX: 1.08 }],
            [320, { scaleY: 1.1, scaleX: 0.96, y: -8 }],
            [460, {}],
          ],
          lid: [
            [0, {}],
            [220, {}, 'in'],
            [330, { scaleY: 0.1, y: -14 }],
            [331, { alpha: 0, scaleY: 0.1, y: -14 }],
          ],
          lidBack: [
            [0, { alpha: 0 }, 'hold'],
            [330, { y: -14, scaleY: -0.1 }, 'out'],
            [460, lidUp],
          ],
          inside: [
            [0, { alpha: 0 }, 'hold'],
            [320, {}],
          ],
          light: [
            [0, { alpha: 0, scaleY: 0.3 }, 'hold'],
            [330, { scaleY: 0.3 }, 'out'],
            [560, {}],
            [1200, { alpha: 0.7 }],
          ],
          ...many(
            'spark',
            6,
            (index): Steps => [
              [0, { alpha: 0 }, 'hold'],
              [340, { scale: 0.5 }, 'out'],
              [700, { x: (index - 2.5) * 20, y: -90 - (index % 2) * 26, angle: 90 }, 'in'],
              [1150, { x: (index - 2.5) * 32, y: -40, alpha: 0, angle: 180 }],
            ],
          ),
        },
      ],
      opened: [
        1600,
        {
          lid: hidden,
          lidBack: [[0, lidUp]],
          inside: closed,
          light: [
            [0, { alpha: 0.45 }],
            [800, { alpha: 0.7 }],
            [1600, { alpha: 0.45 }],
          ],
          ...many('spark', 6, () => hidden),
        },
      ],
    },
    bounds: { x: -52, y: -86, width: 104, height: 90 },
  };
};

/** `spine/map/<name>.sk` */
export const chests = {
  baoxiang: chest('#b4692f', colours.gold),
  yinbaoxiang: chest('#5a6f9a', colours.steel),
  jinbaoxiang: chest('#b01f45', colours.gold),
};
