// What a fight shows. These pictures are painted, not added to the ground behind them: gold light on a green lawn would
// turn lime. Warm colours tell of harm, cold ones of protection; what threatens the player's crew is always red.
import { clay, disc, line, shape } from '../figure/clay';
import type { PartSheet } from '../figure/Figure';
import type { Part } from '../figure/Part';
import type { Steps } from '../things/thing';
import type { Effect } from './effect';
import { flash, type Layer, rise, spray } from './layers';

const around = (width: number, height: number, shapes: string, defs = '', soft = false): Part => ({
  box: [-width / 2, -height / 2, width, height],
  shapes,
  defs,
  soft,
});

/** A star with rays of unlike lengths. */
const rays = (count: number, outer: number, inner: number, turn = 0) =>
  `M${Array.from({ length: 2 * count }, (_, index) => {
    const reach = index % 2 ? inner : outer * [1, 0.76, 0.9, 0.7, 0.95][(index / 2) % 5];
    const angle = (index * Math.PI) / count + turn;
    return `${(Math.cos(angle) * reach).toFixed(1)} ${(Math.sin(angle) * reach).toFixed(1)}`;
  }).join('L')}Z`;

const burst = (size: number, colours: [rim: string, outer: string, middle: string, core: string]) =>
  around(
    size,
    size,
    shape(
      rays(10, size * 0.46, size * 0.26),
      colours[1],
      `stroke="${colours[0]}" stroke-width="${size * 0.035}" stroke-linejoin="round"`,
    ) +
      shape(rays(10, size * 0.34, size * 0.2, 0.12), colours[2]) +
      shape(rays(10, size * 0.21, size * 0.13, 0.3), colours[3]),
  );

/** The way of a blade, thin at both ends. It bulges to the right. */
const arc = (light: string, dark: string): Part => ({
  ...around(
    250,
    290,
    `<g filter="url(#soft)">${shape(crescent(0), dark, 'opacity=".75"')}</g>${shape(crescent(0), 'url(#edge)')}${shape(crescent(16), '#fff')}${line('M-52 -92Q18 -84 40 -30', '#fff', 4, 'opacity=".8"')}`,
    `<filter id="soft" x="-30%" y="-30%" width="160%" height="160%"><feGaussianBlur stdDeviation="7"/></filter><linearGradient id="edge" x1="0" x2="1"><stop offset=".3" stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient>`,
  ),
  soft: true,
});
const crescent = (less: number) =>
  `M${-66 + less} ${-122 + less * 1.3}A126 126 0 0 1 ${-66 + less} ${122 - less * 1.3}A${152 - less * 0.5} ${152 - less * 0.5} 0 0 0 ${-66 + less} ${-122 + less * 1.3}Z`;

const flames = (scale: number, colour: string) =>
  `<g transform="scale(${scale})">${shape('M34 0A34 34 0 0 1 0 34Q-44 38 -108 14Q-72 10 -78 2Q-104 0 -120 -12Q-84 -14 -80 -20Q-92 -28 -96 -36Q-48 -36 0 -34A34 34 0 0 1 34 0Z', colour)}</g>`;

/** Drawn flat on the ground, round somebody's feet. */
const footRing = (colour: string, fill: string, marks = '', depth = 0.42): Part => ({
  box: [-90, -38, 180, 76],
  soft: true,
  shapes: `<ellipse rx="78" ry="29" fill="${fill}" fill-opacity="${depth}"/><ellipse rx="78" ry="29" fill="none" stroke="${fill}" stroke-width="11"/><ellipse rx="78" ry="29" fill="none" stroke="${colour}" stroke-width="5"/>${marks}`,
});

const spikes = Array.from({ length: 10 }, (_, index) => {
  const angle = (index * Math.PI) / 5;
  return `<g transform="translate(${(Math.cos(angle) * 66).toFixed(1)} ${(Math.sin(angle) * 24).toFixed(1)})">${shape('M-7 0L0 -5L7 0L0 5Z', '#ffd0b8')}</g>`;
}).join('');

const crystal = (x: number, y: number, height: number, lean: number) =>
  `<g transform="translate(${x} ${y}) rotate(${lean})">${clay(2, shape(`M-13 0L-17 ${-height * 0.6}L-2 ${-height}L15 ${-height * 0.66}L12 0Z`, '#7fd6ff'))}${shape(`M-9 -4L-12 ${-height * 0.58}L-3 ${-height * 0.86}L-2 -4Z`, '#fff', 'opacity=".75"')}</g>`;

export const fightSheet: PartSheet = {
  path: 'fight',
  parts: {
    burst: burst(150, ['#c23a0a', '#ff8a1f', '#ffd23f', '#fffdf0']),
    'burst-red': burst(120, ['#8a1220', '#f2463c', '#ff9a7a', '#fff2ea']),
    'burst-crit': burst(230, ['#7a0f16', '#f4391f', '#ffb92e', '#fffbe0']),
    arc: arc('#d9f6ff', '#2f9df0'),
    'arc-gold': arc('#fff3a8', '#ff9a1f'),
    comet: {
      box: [-126, -44, 166, 88],
      shapes:
        clay(2, flames(1, '#f2431c')) + flames(0.76, '#ff9a1f') + flames(0.52, '#ffe25a') + disc(4, -2, 13, '#fffdf0'),
    },
    ball: around(
      60,
      60,
      clay(4, disc(0, 0, 25, '#3b3550')) +
        disc(-8, -9, 6, '#fff', 'opacity=".75"') +
        line('M-20 12A24 24 0 0 0 18 16', '#ff8a3a', 4),
    ),
    /** Thin: five stand side by side, and their foes must be seen through them. */
    dome: around(
      190,
      190,
      disc(0, 0, 84, 'url(#dome)', 'stroke="#1d7bd2" stroke-width="5" stroke-opacity=".6"') +
        disc(0, 0, 83, 'none', 'stroke="#c8f4ff" stroke-width="3" stroke-opacity=".8"') +
        line('M-58 -38Q-42 -64 -14 -70', '#fff', 7),
      '<radialGradient id="dome"><stop offset=".72" stop-color="#9fe6ff" stop-opacity="0"/><stop offset="1" stop-color="#2f9df0" stop-opacity=".38"/></radialGradient>',
      true,
    ),
    badge: around(
      64,
      72,
      clay(
        2,
        shape('M0 -31Q14 -22 27 -23V4Q25 22 0 32Q-25 22 -27 4V-23Q-14 -22 0 -31Z', '#ffd23f') +
          shape('M0 -23Q11 -16 20 -16V3Q18 16 0 24Q-18 16 -20 3V-16Q-11 -16 0 -23Z', '#3fb2f4'),
      ) + shape('M0 -23V24Q-18 16 -20 3V-16Q-11 -16 0 -23Z', '#fff', 'opacity=".35"'),
    ),
    frozen: {
      box: [-80, -160, 160, 176],
      soft: true,
      shapes:
        shape(
          'M-60 0L-66 -62L-44 -118L-6 -150L38 -126L64 -68L60 0Q0 14 -60 0Z',
          'url(#cold)',
          'stroke="#fff" stroke-width="5" stroke-linejoin="round"',
        ) +
        shape('M-48 -18L-52 -64L-34 -104L-24 -62L-30 -14Z', '#fff', 'opacity=".6"') +
        shape('M38 -108L52 -68L46 -30L36 -64Z', '#fff', 'opacity=".45"') +
        crystal(-54, 6, 54, -22) +
        crystal(56, 6, 62, 20) +
        crystal(-22, 12, 36, -8) +
        crystal(26, 12, 40, 10),
      defs: '<linearGradient id="cold" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="#dff8ff" stop-opacity=".55"/><stop offset="1" stop-color="#4fbcf5" stop-opacity=".78"/></linearGradient>',
    },
    'ring-own': footRing('#e6fbff', '#46c0ff'),
    'ring-leader': footRing('#ffe27a', '#ffc02e'),
    'ring-rival': footRing('#ffd2c2', '#f04a30'),
    'ring-boss': footRing('#ff9a7a', '#e8301f', spikes, 0.66),
    alarm: around(
      84,
      80,
      shape(
        'M0 -32L36 28Q38 34 31 34H-31Q-38 34 -36 28Z',
        '#e0282f',
        'stroke="#fff" stroke-width="7" stroke-linejoin="round"',
      ) +
        line('M0 -10V10', '#fff', 9) +
        disc(0, 23, 5, '#fff'),
    ),
    /** Follows what flies to the right. */
    streak: {
      box: [-150, -12, 156, 24],
      soft: true,
      shapes: shape('M-146 0Q-60 -9 0 -9A9 9 0 0 1 0 9Q-60 9 -146 0Z', 'url(#fade)'),
      defs: '<linearGradient id="fade"><stop offset="0" stop-color="#ffd23f" stop-opacity="0"/><stop offset="1" stop-color="#fff6c0" stop-opacity=".95"/></linearGradient>',
    },
    crack: {
      box: [-120, -52, 240, 104],
      shapes:
        line(
          'M0 0L-34 -10L-58 4L-104 -8M-34 -10L-48 -32M0 0L30 -16L54 -12L96 -34M30 -16L36 -40M0 0L22 18L60 18L100 34M22 18L18 40M0 0L-26 18L-40 40L-84 36',
          '#4a2a1c',
          8,
        ) + line('M0 2L-34 -8L-58 6M0 2L30 -14L54 -10M0 2L22 20L60 20M0 2L-26 20', '#ff8a3a', 3),
    },
  },
};

/** A blade's way that is drawn while it is cut: it turns on, then fades. */
const cut = (
  part: string,
  from: number,
  to: number,
  [start, end]: [number, number],
  place: Partial<Layer> = {},
): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, angle: start, scale: 0.7 }, 'hold'],
    [from, { alpha: 1, angle: start, scale: 0.7 }, 'out'],
    [from + (to - from) * 0.4, { angle: end, scale: 1.02 }, 'linear'],
    [to, { alpha: 0, angle: end + 8, scale: 1.1 }],
  ],
});

/** Stands at once, trembles, and shrinks away: for what hits. */
const smash = (part: string, from: number, to: number, size: number, place: Partial<Layer> = {}): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, scale: size * 0.5 }, 'hold'],
    [from, { alpha: 1, scale: size * 0.5 }, 'out'],
    [from + 50, { scale: size * 1.12 }],
    [from + 100, { scale: size, angle: 6 }, 'linear'],
    [to, { alpha: 0, scale: size * 0.8, angle: 14 }],
  ],
});

const painted = { shines: false };

/** Shown once on the body of the one who is hit: `spine/effect/<name>.sk`. */
export const strikes = {
  strike: {
    duration: 300,
    layers: [smash('burst', 0, 260, 0.8), spray('spark', 6, { from: 30, to: 300, reach: 74, scale: 0.8 })],
  },
  crit: {
    duration: 460,
    layers: [
      smash('burst-crit', 0, 420, 1),
      spray('star', 6, { from: 40, to: 450, reach: 128, turn: 160, fall: 20, scale: 0.7 }),
      spray('spark', 8, { from: 40, to: 400, reach: 150, scale: 1.1 }),
    ],
  },
  /** Only the way of a weapon: where it lands, the blow has its own burst. */
  swing: { duration: 260, layers: [cut('arc', 0, 250, [-80, 20])] },
  sweep: { duration: 300, layers: [cut('arc-gold', 0, 290, [-100, 34])] },
  stab: {
    duration: 200,
    layers: [
      {
        part: 'streak',
        steps: [
          [0, { alpha: 0, x: -30, scaleX: 0.4 }, 'out'],
          [50, { alpha: 1, x: 40, scaleX: 0.8, scaleY: 1.2 }, 'linear'],
          [200, { alpha: 0, x: 70, scaleX: 0.7, scaleY: 0.5 }],
        ],
      },
    ],
  },
  /** On one of the player's own. */
  wound: { duration: 280, layers: [smash('burst-red', 0, 260, 0.9)] },
  cleave: {
    duration: 420,
    layers: [
      cut('arc', 0, 360, [-75, 18]),
      smash('burst', 90, 360, 0.75, { x: 26 }),
      spray('spark', 6, { from: 100, to: 420, reach: 96, arc: [-70, 70], scale: 0.9 }),
    ],
  },
  rage: {
    duration: 520,
    layers: [
      cut('arc-gold', 0, 330, [-80, 14]),
      cut('arc-gold', 130, 480, [110, 196], { scale: 0.92 }),
      smash('burst-crit', 150, 500, 0.8, { x: 20 }),
    ],
  },
  blast: {
    duration: 700,
    layers: [
      spray('soot', 8, { from: 80, to: 700, reach: 96, scale: 1, fall: -30 }),
      smash('burst-crit', 0, 380, 0.95),
      spray('flame', 7, { from: 40, to: 520, reach: 88, scale: 0.6 }),
      spray('spark', 6, { from: 40, to: 400, reach: 130 }),
    ],
  },
  freeze: {
    duration: 620,
    layers: [
      flash('white', 0, 360, 2, painted),
      spray('shard', 9, { to: 600, reach: 100, scale: 0.8, turn: 50 }),
      spray('snow', 5, { from: 60, to: 620, reach: 90, arc: [-160, -20], scale: 0.8 }),
    ],
  },
  mend: {
    duration: 900,
    layers: [
      // They rise at both sides, one after another, so that the face stays free.
      Array.from({ length: 6 }, (_, index) =>
        spray('plus', 1, {
          from: index * 70,
          to: 560 + index * 60,
          reach: 130,
          arc: [-90, -90],
          fall: -20,
          scale: 1.15,
          x: (index % 2 ? 1 : -1) * (52 + 16 * (index % 3)),
          y: 50,
        }),
      ).flat(),
      flash('ring-green', 0, 620, 1.2, { ...painted, y: 70, flat: true }),
    ],
  },
  /** Stands on the ground: a heavy foot, or something that fell. */
  quake: {
    duration: 900,
    size: [130, 90],
    layers: [
      {
        part: 'crack',
        steps: [
          [0, { alpha: 0, scale: 0.3 }, 'out'],
          [110, { scale: 1.1 }, 'linear'],
          [600, { scale: 1.1 }, 'linear'],
          [900, { alpha: 0, scale: 1.1 }],
        ],
      },
      spray('smoke', 8, { to: 620, reach: 140, arc: [180, 360], scale: 0.8 }),
    ],
  },
} satisfies Record<string, Effect>;

const still: Steps = [[0, {}]];

/** Like a pulse, but as strong at its smallest. */
const beat = (part: string, duration: number, to: number): Layer => ({
  part,
  steps: [
    [0, {}],
    [duration / 2, { scale: to }],
    [duration, {}],
  ],
});

/** As long as something lasts: `spine/buff/<name>.sk`. The first four lie at the feet, the next two on the body. */
export const lasting = {
  jiaoxia: { duration: 1600, size: [90, 40], layers: [beat('ring-own', 1600, 1.05)] },
  duizhang: { duration: 1600, size: [90, 40], layers: [beat('ring-leader', 1600, 1.05)] },
  dijiaoxia: { duration: 1600, size: [90, 40], layers: [beat('ring-rival', 1600, 1.05)] },
  bossjiaoxia: { duration: 900, size: [90, 40], layers: [beat('ring-boss', 900, 1.07)] },
  jinzhao: {
    duration: 1400,
    layers: [beat('dome', 1400, 1.04), { part: 'badge', y: 76, scale: 0.8, steps: still }],
  },
  bingkuai: {
    duration: 1600,
    layers: [
      { part: 'frozen', y: 66, steps: still },
      rise('snow', 3, { duration: 1600, height: 70, width: 110, scale: 0.6 }),
    ],
  },
  /** Over the head of a boss that gathers strength for a great blow. */
  xuli: {
    duration: 460,
    size: [44, 90],
    layers: [
      {
        part: 'alarm',
        y: -44,
        steps: [
          [0, {}],
          [110, { scale: 1.18, angle: -5 }],
          [230, { angle: 5 }],
          [460, {}],
        ],
      },
    ],
  },
} satisfies Record<string, Effect>;

/** Behind something that flies to the right, smaller and fainter the older it is. */
const wake = (part: string, count: number, scale: number, gap: number): Layer[] =>
  Array.from({ length: count }, (_, index) => {
    const [from, to] = [index / count, (index + 1) / count];
    const at = (share: number) => ({
      x: -22 - share * count * gap,
      alpha: 0.9 - share * 0.8,
      scale: 0.7 + share * 0.6,
      y: -share * 8,
    });
    return {
      part,
      scale,
      steps: [
        [0, at(from), 'linear'],
        [300, at(to)],
      ],
    };
  });

/** To the right: `spine/trajectory/<name>.sk`. */
export const flights = {
  huoliuxing: {
    duration: 300,
    layers: [wake('flame', 3, 0.42, 34).map(layer => ({ ...layer, x: -50, angle: -90 })), beat('comet', 300, 1.06)],
  },
  tiepao: { duration: 300, layers: [wake('smoke', 4, 0.62, 26), beat('ball', 300, 1.03)] },
  /** Booty on its way to the player; its picture lies on top. */
  zhanlipin: { duration: 300, layers: [beat('streak', 300, 1.05)] },
} satisfies Record<string, Effect>;
