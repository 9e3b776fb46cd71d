// Effects that the game asks for by fixed paths. Numbers and names of their animations are fixed, too.
import { burst } from '../../art/pieces/fireworks';
import { clay, disc, line, mirrored, shape } from '../figure/clay';
import { colours } from '../figure/colours';
import { emojiShape, type Part } from '../figure/Part';
import type { Steps } from '../things/thing';
import type { Effect, Effects } from './effect';
import { flash, type Layer, pulse, rise, spray } from './layers';
import { lettering } from './lettering';

const cloud: Part = {
  box: [-190, -120, 380, 240],
  shapes: clay(
    8,
    disc(-96, 30, 74, '#f4f1fb') +
      disc(-26, -24, 88, '#f4f1fb') +
      disc(66, -10, 80, '#f4f1fb') +
      disc(116, 40, 62, '#f4f1fb') +
      disc(0, 50, 70, '#f4f1fb'),
  ),
};

/** Fog over the whole screen that draws apart to both sides. */
const fog: Layer[] = Array.from({ length: 18 }, (_, index) => {
  const [column, row] = [index % 3, Math.floor(index / 3)];
  const x = (column - 1) * 250 + (row % 2 ? 60 : -60);
  const way = (x < 0 ? -1 : 1) * (460 + 60 * (row % 3));
  const steps: Steps = [
    [0, { alpha: 0, scale: 0.8 }, 'out'],
    [300, { alpha: 0.96 }],
    [700 + row * 60, { alpha: 0.96, x: way * 0.04 }, 'in'],
    [1700, { alpha: 0, x: way, scale: 1.25 }],
  ];
  return { part: 'cloud', x, y: (row - 2.5) * 230, scale: 1.25, steps };
});

/** Comes in big, lands, and stays. */
const land = (part: string, at: number, end: number, place: Partial<Layer> = {}): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, scale: 2.4 }, 'hold'],
    [at, { alpha: 0, scale: 2.4 }, 'in'],
    [at + 180, { scale: 0.92 }, 'out'],
    [at + 270, { scale: 1.06 }],
    [at + 360, {}],
    [end, {}],
  ],
});
const slide = (part: string, at: number, end: number, place: Partial<Layer> = {}): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, scaleX: 0.1 }, 'hold'],
    [at, { scaleX: 0.1 }, 'out'],
    [at + 200, { scaleX: 1.06 }],
    [at + 300, {}],
    [end, {}],
  ],
});

const ribbon = (colour: string, dark: string): Part => ({
  box: [-262, -60, 524, 130],
  shapes:
    clay(2, mirrored(shape('M-170 -14H-258L-234 24L-258 62H-170Z', dark))) +
    clay(4, shape('M-208 -46Q0 -66 208 -46V42Q0 22 -208 42Z', colour)) +
    line('M-204 -36Q0 -56 204 -36M-204 32Q0 12 204 32', colours.gold, 4),
});

const title = (
  words: string,
  letters: [string, string],
  cloth: [string, string],
  rim: string,
  light: string,
): Effect => {
  const end = 1500;
  return {
    duration: end,
    size: [270, 80],
    parts: { ribbon: ribbon(...cloth), words: lettering(words, 74, letters, rim) },
    layers: [
      {
        part: light,
        shines: true,
        y: -10,
        steps: [
          [0, { alpha: 0, scale: 1 }],
          [300, { alpha: 0.9, scale: 4.4 }],
          [end, { alpha: 0, scale: 4 }], // the letters keep their colours
        ],
      },
      slide('ribbon', 60, end),
      land('words', 240, end, { y: -6 }),
      spray('star', 10, { from: 400, to: end, reach: 270, arc: [-175, -5], fall: 60, turn: 200, scale: 0.9 }),
    ],
  };
};

const dot = (colour: string, sign: string): Part => ({
  box: [-15, -15, 30, 30],
  shapes: clay(1, disc(0, 0, 12.5, '#ffffff')) + clay(1, disc(0, 0, 10, colour)) + sign,
});

/** A frame of light around a cell; sparks run along it. */
function claimable(): Effect {
  const [width, height, duration] = [160, 208, 1600];
  const border = (colour: string, thick: number, more = '') =>
    `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="26" fill="none" stroke="${colour}" stroke-width="${thick}" ${more}/>`;
  const around = (share: number) => {
    const way = ((share % 1) + 1) % 1;
    const [long, wide] = [height / (width + height) / 2, width / (width + height) / 2];
    if (way < wide) return [-width / 2 + (way / wide) * width, -height / 2];
    if (way < wide + long) return [width / 2, -height / 2 + ((way - wide) / long) * height];
    if (way < 2 * wide + long) return [width / 2 - ((way - wide - long) / wide) * width, height / 2];
    return [-width / 2, height / 2 - ((way - 2 * wide - long) / long) * height];
  };
  return {
    duration,
    size: [width / 2, height],
    parts: {
      frame: {
        box: [-100, -124, 200, 248],
        shapes: `<g filter="url(#soft)">${border('#ffb52e', 14)}</g>${border('#ffd95a', 7)}${border('#fffbe0', 3)}`,
        defs: '<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="6"/></filter>',
      },
    },
    layers: [
      {
        part: 'frame',
        steps: [
          [0, { alpha: 0.65, scale: 0.98 }],
          [duration / 2, { scale: 1.015 }],
          [duration, { alpha: 0.65, scale: 0.98 }],
        ],
      },
      ...[0, 0.5].map(
        (start): Layer => ({
          part: 'spark',
          shines: true,
          scale: 1.3,
          steps: Array.from({ length: 33 }, (_, step) => {
            const [x, y] = around(start + step / 32);
            return [(duration * step) / 32, { x, y }, 'linear'];
          }),
        }),
      ),
    ],
  };
}

const fireworks = (colour: string, x: number, y: number, from: number, size = 1): Layer[] => [
  ...spray(colour, 10, { from, to: from + 1100, reach: 150 * size, x, y, scale: 0.32 * size, shines: true, fall: 50 }),
  ...spray('spark', 10, { from: from + 60, to: from + 1000, reach: 96 * size, x, y, scale: 0.7 * size, fall: 40 }),
  flash(colour, from, from + 420, 2 * size, { x, y }),
];

/**
 * The great ones go from edge to edge, over whatever is on the screen: it gets a little darker, and one flower of fire
 * follows the other. A single one burns high up.
 */
function fireworksOfAll(): Effects {
  const duration = 3900;
  const flowers = {
    gold: ['#ffd23f', '#ff8a4a', '#ffe9a0'],
    red: ['#ff7fb0', '#ff5a7a', '#ffd0e4'],
    blue: ['#6ad0fa', '#59a8ff', '#e0f8ff'],
    green: ['#a6ec5c', '#66c53a', '#e4ffc0'],
    purple: ['#d7a3ff', '#a45cf0', '#f0dcff'],
  };
  const radius = 120;
  const bloom = (colour: keyof typeof flowers, x: number, y: number, from: number, size: number): Layer[] => [
    {
      part: 'spark',
      shines: true,
      x,
      y,
      scale: 1.6,
      steps: [
        [0, { alpha: 0, y: 420 }, 'hold'],
        [Math.max(1, from - 420), { alpha: 1, y: 420 }, 'out'],
        [from, { alpha: 1, y: 0 }, 'hold'],
        [from + 20, { alpha: 0 }],
      ],
    },
    flash(colour, from, from + 500, 1.7 * size, { x, y }),
    ...[1, 0.62].map(
      (share, ring): Layer => ({
        part: `flower-${colour}`,
        x,
        y,
        angle: 5 * ring,
        scale: size * share,
        steps: [
          [0, { alpha: 0, scale: 0.08 }, 'hold'],
          [from, { alpha: 1, scale: 0.08 }, 'out'],
          [from + 420, { alpha: 1, scale: 1 }, 'linear'],
          [from + 800, { alpha: 1, scale: 1.06, y: 8 }, 'in'],
          [from + 1350, { alpha: 0, scale: 1.1, y: 40 }],
        ],
      }),
    ),
    ...spray('spark', 7, { from: from + 250, to: from + 1400, reach: 130 * size, x, y, scale: size, fall: 90 }),
  ];
  const night = (end: number): Layer[] => [
    {
      part: 'night',
      scale: 60,
      steps: [
        [0, { alpha: 0 }],
        [350, { alpha: 0.5 }],
        [end - 900, { alpha: 0.5 }],
        [end, { alpha: 0 }],
      ],
    },
  ];
  const great = [
    ...night(duration),
    bloom('gold', 0, -290, 420, 1.9),
    bloom('blue', -220, -60, 800, 1.2),
    bloom('red', 215, -130, 1050, 1.35),
    bloom('purple', -200, -430, 1300, 1.25),
    bloom('green', 190, 130, 1550, 1.1),
    bloom('blue', 215, -450, 1750, 1.1),
    bloom('red', -205, 180, 1950, 1),
    bloom('gold', 0, -130, 2450, 2.3),
  ];
  const single = [
    bloom('gold', 0, -390, 420, 1.5),
    bloom('red', -230, -330, 650, 0.8),
    bloom('blue', 230, -350, 800, 0.8),
  ];
  return {
    size: [720, 1100],
    parts: {
      night: { box: [-20, -20, 40, 40], shapes: '<rect x="-20" y="-20" width="40" height="40" fill="#0b1440"/>' },
      ...Object.fromEntries(
        Object.entries(flowers).map(([name, colours]): [string, Part] => [
          `flower-${name}`,
          { box: [-radius - 6, -radius - 6, 2 * radius + 12, 2 * radius + 12], shapes: burst(radius, colours, 26) },
        ]),
      ),
    },
    animations: { great: [duration, great], single: [2300, single] },
  };
}

const anvil: Record<string, Part> = {
  anvil: {
    box: [-110, -110, 220, 124],
    shapes:
      clay(
        8,
        shape(
          'M-76 10L-60 -20H-30Q-22 -48 -56 -58L-104 -74Q-104 -92 -70 -92H96V-66Q60 -56 46 -40Q40 -24 62 -20L76 10Z',
          '#6f6a80',
        ),
      ) + clay(2, shape('M-70 -94H96V-82H-78Z', '#a5a2b8')),
  },
  hammer: {
    box: [-40, -140, 110, 150],
    shapes:
      clay(4, line('M0 0L0 -88', '#9a6232', 13)) +
      clay(4, shape('M-34 -134H46V-88H-34Z', '#8d93a6')) +
      clay(2, shape('M-34 -134H-22V-88H-34ZM34 -134H46V-88H34Z', colours.gold)),
  },
  iron: { box: [-50, -24, 100, 30], shapes: clay(2, shape('M-44 -14H40L46 -4H-44Z', '#ff8a2b')) },
};
const stroke = (at: number): Steps => [
  [at, { angle: 12 }, 'out'],
  [at + 260, { angle: 78 }, 'in'],
  [at + 400, { angle: -6 }, 'out'],
];
const forging = (duration: number, strokes: number[]): [number, (Layer | Layer[])[]] => [
  duration,
  [
    {
      part: 'anvil',
      steps: [
        [0, {}],
        ...strokes.flatMap(
          (at): Steps => [
            [at + 390, {}],
            [at + 420, { scaleY: 0.96 }],
            [at + 500, {}],
          ],
        ),
      ],
    },
    { part: 'iron', y: -88, steps: [[0, {}]] },
    {
      part: 'hammer',
      x: 104,
      y: -100,
      angle: -70,
      steps: [[0, { angle: 12 }], ...strokes.flatMap(stroke), [duration, { angle: 12 }]],
    },
    ...strokes.map(at => [
      ...spray('spark', 7, {
        from: at + 395,
        to: at + 800,
        reach: 120,
        arc: [-170, -10],
        fall: 50,
        y: -94,
        scale: 0.8,
      }),
      flash('gold', at + 390, at + 640, 1.3, { y: -94 }),
    ]),
  ],
];

const lights = { blue: 'blue', zise: 'purple', yellow: 'gold', red: 'red' } as const;

/** Under `spine/`. */
export const special = async (): Promise<Record<string, Effect | Effects>> => ({
  // Leaving and arriving, at one and a half times the speed: he is hidden after 300 ms of it, and shown after 1050.
  chuansong: {
    size: [60, 200],
    animations: {
      chu: [
        900,
        [
          flash('ring-blue', 0, 620, 1.1, { flat: true }),
          flash('pillar-blue', 60, 800, 1),
          spray('spark', 7, { from: 200, to: 880, reach: 150, arc: [-112, -68] }),
          flash('white', 200, 480, 1.3, { y: -70 }),
        ],
      ],
      ru: [
        1500,
        [
          flash('ring-blue', 300, 1400, 1.2, { flat: true }),
          flash('pillar-blue', 500, 1450, 1.1),
          spray('spark', 8, { from: 900, to: 1480, reach: 110, y: -60 }),
          flash('white', 900, 1260, 1.5, { y: -70 }),
        ],
      ],
    },
  },
  // Number 1 stands in for a thing whose lock has just burst.
  gongnengjiesuo: {
    size: [90, 160],
    parts: { lock: { box: [-50, -64, 100, 110], shapes: await emojiShape('🔒', 84, 0, -8) } },
    animations: {
      idle: [900, [pulse('lock', 900, 0.94, 1, { y: -70 })]],
      jiesuo: [
        1300,
        [
          flash('gold', 420, 1290, 2.4, { y: -70 }),
          {
            part: 'lock',
            y: -70,
            steps: [
              [0, { scale: 0.6 }, 'out'],
              [120, { scale: 1.1 }],
              [200, { angle: -12 }],
              [270, { angle: 12 }],
              [340, { angle: -12 }],
              [410, { angle: 8, scale: 1.25 }, 'out'],
              [520, { alpha: 0, scale: 1.8 }],
            ],
          },
          spray('smoke', 8, { from: 420, to: 1200, reach: 90, y: -60, scale: 1.1 }),
          spray('star', 9, { from: 430, to: 1290, reach: 130, y: -70, turn: 160, scale: 0.9 }),
          flash('ring-gold', 430, 1000, 1.5, { y: -70 }),
        ],
      ],
    },
  },
  miwu: { duration: 1700, layers: [fog], parts: { cloud }, size: [360, 640] },
  'map/bossbiaoshi': {
    duration: 1000,
    size: [44, 96],
    parts: {
      boss: {
        box: [-50, -96, 100, 104],
        shapes: (await emojiShape('⚔️', 92, 0, -44)) + (await emojiShape('💀', 52, 0, -48)),
      },
    },
    layers: [
      pulse('red', 1000, 1, 1.25, { y: -46, shines: true }),
      {
        part: 'boss',
        steps: [
          [0, {}],
          [250, { y: -8, scaleY: 1.04 }],
          [500, { scaleY: 0.95 }],
          [1000, {}],
        ],
      },
    ],
  },

  hongdian: {
    duration: 1600,
    size: [12, 0],
    parts: { dot: dot('#ef2f3c', shape('M-2.200 -6.500H2.200L1.500 2H-1.500Z', '#fff') + disc(0, 5, 1.9, '#fff')) },
    layers: [
      {
        part: 'dot',
        steps: [
          [0, {}],
          [900, {}],
          [1020, { scale: 1.22 }],
          [1140, { scale: 0.92 }],
          [1260, { scale: 1.08 }],
          [1380, {}],
          [1600, {}],
        ],
      },
    ],
  },
  menkehongdian: {
    duration: 900,
    size: [12, 0],
    parts: { dot: dot('#2fb34a', shape('M0 -6.500L6 0H2.500V6H-2.500V0H-6Z', '#fff')) },
    layers: [
      {
        part: 'dot',
        steps: [
          [0, { y: 2 }],
          [450, { y: -3 }],
          [900, { y: 2 }],
        ],
      },
    ],
  },

  'daySignin/ui_mrqd': claimable(),
  // Cells put these two at (-10, 30) and, smaller, at (0, 30); they are drawn so that they meet the cell's middle there.
  'goods/ui_gxhd_djk_saoguang': {
    size: [60, 60],
    parts: {
      shine: {
        box: [-26, -56, 52, 112],
        shapes: shape('M2 -54H24L-2 54H-24Z', 'url(#shine)'),
        defs: '<linearGradient id="shine"><stop offset="0" stop-color="#fff" stop-opacity="0"/><stop offset=".5" stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>',
      },
    },
    animations: {
      ui_gxhd_djk: [
        520,
        [
          {
            part: 'shine',
            x: 10,
            y: -30,
            shines: true,
            steps: [
              [0, { x: -36, alpha: 0 }, 'linear'],
              [110, { x: -20 }, 'linear'],
              [400, { x: 22 }, 'linear'],
              [520, { x: 36, alpha: 0 }],
            ],
          },
        ],
      ],
    },
  },
  'goods/ui_gxhd_djk_bao': {
    duration: 420,
    size: [80, 80],
    layers: [
      flash('gold', 0, 400, 2.1, { y: -43 }),
      flash('ring-gold', 0, 380, 1.3, { y: -43 }),
      spray('spark', 8, { to: 420, reach: 100, y: -43 }),
    ],
  },

  'reward/ui_gxhd': title('恭喜获得', ['#fffbd0', '#ffc02e'], ['#e8404a', '#96182c'], '#6b1a10', 'gold'),
  'voyage/ui_jscg': title('晋升成功', ['#fffbd0', '#8fe05a'], ['#2f8fe0', '#1c4a9c'], '#173f6e', 'blue'),
  'arena/ui_pipei': {
    duration: 1900,
    size: [200, 120],
    parts: {
      left: lettering('V', 190, ['#d4f4ff', '#3fa8f5'], '#143a78'),
      right: lettering('S', 190, ['#ffe9a8', '#ff6a3d'], '#7a1414'),
    },
    layers: [
      flash('gold', 330, 1500, 4),
      {
        part: 'left',
        x: -58,
        steps: [
          [0, { x: -420, alpha: 0 }, 'in'],
          [330, { x: 14 }, 'out'],
          [460, { x: -8 }],
          [560, {}],
          [1900, {}],
        ],
      },
      {
        part: 'right',
        x: 56,
        y: 12,
        steps: [
          [0, { x: 420, alpha: 0 }, 'in'],
          [330, { x: -14 }, 'out'],
          [460, { x: 8 }],
          [560, {}],
          [1900, {}],
        ],
      },
      {
        part: 'bolt',
        scale: 1.5,
        angle: 12,
        steps: [
          [0, { alpha: 0 }, 'hold'],
          [330, {}, 'hold'],
          [400, { alpha: 0.2 }, 'hold'],
          [450, {}],
          [760, { alpha: 0 }],
        ],
      },
      spray('star', 10, { from: 330, to: 1200, reach: 240, turn: 200 }),
    ],
  },

  // Forging comes first and is played once; the smith's hammer then rests.
  'equip/ui-qianghua': {
    size: [130, 150],
    parts: anvil,
    animations: { dazao: forging(1700, [0, 520, 1040]), idle: forging(2200, [300]) },
  },
  yhqd: fireworksOfAll(),

  ...Object.fromEntries(
    Object.entries(lights).flatMap(([name, colour]): [string, Effect][] => [
      [
        `lottery/UI_choujiang_${name}_guangzhu`,
        {
          duration: 2400,
          size: [70, 300],
          layers: [
            flash(`pillar-${colour}`, 0, 2400, 1.4),
            flash(`pillar-${colour}`, 300, 2300, 1),
            spray('spark', 8, { from: 200, to: 2300, reach: 260, arc: [-104, -76] }),
          ],
        },
      ],
      // Cards put the base at (-50, -340) and the fireworks at (-45, -350): drawn so that both meet the card's foot.
      [
        `lottery/UI_choujiang_${name}_di`,
        {
          duration: 900,
          size: [90, 60],
          layers: [
            flash(`ring-${colour}`, 0, 880, 1.6, { x: 50, y: 340, flat: true }),
            flash(colour, 0, 700, 2, { x: 50, y: 340, flat: true }),
          ],
        },
      ],
    ]),
  ),
  'lottery/UI_choujiang_yanhua': {
    duration: 1250,
    size: [120, 120],
    layers: [fireworks('gold', 45, 270, 0, 0.8), fireworks('red', 0, 210, 140, 0.5)],
  },
  'lottery/UI_pinzhi_yellow': {
    duration: 1400,
    size: [80, 140],
    layers: [
      pulse('ring-gold', 1400, 1, 1.1, { flat: true }),
      rise('spark', 6, { duration: 1400, height: 130, width: 120 }),
    ],
  },
  'lottery/UI_pinzhi_red': {
    duration: 1400,
    size: [80, 140],
    layers: [
      pulse('ring-red', 1400, 1, 1.1, { flat: true }),
      rise('flame', 4, { duration: 1400, height: 70, width: 130, scale: 0.4 }),
      rise('spark', 6, { duration: 1400, height: 150, width: 120 }),
    ],
  },
});
