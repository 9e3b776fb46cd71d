// What lives in the pictures behind screens.
import { clay, disc, shape } from '../figure/clay';
import { emojiShape, type Part } from '../figure/Part';
import { rocking, shipParts, shipPieces, swell } from './ship';
import { many, type Steps, type Thing } from './thing';

const sign = async (name: string, size: number): Promise<Part> => ({
  box: [-size / 2, -size, size, size],
  shapes: await emojiShape(name, size, 0, -size / 2),
});

const splash: Part = {
  box: [-70, -40, 140, 56],
  shapes: shape(
    'M-62 6Q-40 -12 -20 -2Q-8 -34 4 -4Q22 -26 30 0Q50 -10 62 6Q50 14 0 14Q-50 14 -62 6Z',
    '#f2fdff',
    'opacity=".95"',
  ),
};

const gull: Part = {
  box: [-34, -22, 68, 36],
  shapes:
    clay(2, shape('M0 4Q-12 -16 -32 -12Q-18 -6 -10 6Q-4 10 0 8Q4 10 10 6Q18 -6 32 -12Q12 -16 0 4Z', '#ffffff')) +
    shape('M-3 8L0 13L3 8Z', '#ffa63d'),
};

const leap = (reach: number, height: number, from: number, to: number, end: number): Steps => [
  [0, { alpha: 0, x: reach / 2, y: 30, angle: 50 }, 'hold'],
  [from, { x: reach / 2, y: 30, angle: 50 }, 'out'],
  [(from + to) / 2, { x: 0, y: -height, angle: 0 }, 'in'],
  [to, { x: -reach / 2, y: 30, angle: -60 }, 'hold'],
  [to + 1, { alpha: 0, x: -reach / 2, y: 30, angle: -60 }],
  [end, { alpha: 0, x: reach / 2, y: 30, angle: 50 }],
];

const wetness = (at: number, end: number): Steps => [
  [0, { alpha: 0, scale: 0.4 }, 'hold'],
  [at - 120, { scale: 0.4 }, 'out'],
  [at + 160, { scale: 1 }, 'in'],
  [at + 520, { alpha: 0, scale: 1.2 }],
  [end, { alpha: 0 }],
];

const paper = ['#ff6b5e', '#ffd23f', '#59c8ff', '#8be04a', '#c58bff', '#ffffff'];
const strips = 24;

/** `spine/scene/<name>.sk`. Loops, if not said otherwise. */
export const scenes = async (): Promise<Record<string, Omit<Thing, 'path'>>> => ({
  // The ship of the login screen, around the middle of its water line. Newcomers wait for it.
  ship: {
    resolution: 1.5,
    quality: 74,
    parts: shipParts,
    pieces: shipPieces,
    animations: { idle: [swell, rocking] },
    bounds: { x: -260, y: -450, width: 520, height: 470 },
  },
  // Comes up, looks around and goes down again; around the water line.
  whale: {
    parts: { whale: await sign('🐳', 130), splash },
    pieces: { whale: { part: 'whale', y: 24 }, splash: { part: 'splash', y: 18 } },
    animations: {
      idle: [
        6000,
        {
          whale: [
            [0, { y: 12, angle: -3 }],
            [1500, { y: 0, angle: 3 }],
            [3000, { y: 12, angle: -3 }],
            [4500, { y: 0, angle: 3 }],
            [6000, { y: 12, angle: -3 }],
          ],
          splash: [
            [0, { scaleX: 0.95 }],
            [1500, { scaleX: 1.05 }],
            [3000, { scaleX: 0.95 }],
            [4500, { scaleX: 1.05 }],
            [6000, { scaleX: 0.95 }],
          ],
        },
      ],
    },
    bounds: { x: -65, y: -110, width: 130, height: 130 },
  },
  // Leaps out of the water every few seconds; around the water line.
  dolphin: {
    parts: { dolphin: await sign('🐬', 84), splash },
    pieces: {
      dolphin: { part: 'dolphin' },
      in: { part: 'splash', x: 110, scale: 0.7 },
      out: { part: 'splash', x: -110, scale: 0.8 },
    },
    animations: {
      idle: [5200, { dolphin: leap(220, 110, 600, 1900, 5200), in: wetness(640, 5200), out: wetness(1860, 5200) }],
    },
    bounds: { x: -150, y: -190, width: 300, height: 200 },
  },
  // Three of them, gliding in the wind.
  gulls: {
    parts: { gull },
    pieces: {
      gull0: { part: 'gull' },
      gull1: { part: 'gull', x: 74, y: 34, scale: 0.7 },
      gull2: { part: 'gull', x: -62, y: 44, scale: 0.55 },
    },
    animations: {
      idle: [
        4000,
        many('gull', 3, index =>
          Array.from({ length: 9 }, (_, step): Steps[number] => [
            step * 500,
            {
              scaleY: (step + index) % 2 ? 0.55 : 1,
              y: 8 * Math.sin((step * Math.PI) / 4 + index),
              x: 10 * Math.cos((step * Math.PI) / 4 + index),
            },
          ]),
        ),
      ],
    },
    bounds: { x: -100, y: -30, width: 200, height: 90 },
  },
  // Falls over a screen of 720 by 1280, from its upper left corner.
  confetti: {
    parts: Object.fromEntries(
      paper.map((colour, index) => [
        `paper${index}`,
        {
          box: [-8, -11, 16, 22],
          shapes: `<rect x="-6" y="-9" width="12" height="18" rx="3" fill="${colour}"/>`,
        } satisfies Part,
      ]),
    ),
    pieces: many('strip', strips, index => ({
      part: `paper${index % paper.length}`,
      x: ((index * 197) % 720) + 1,
      y: -30,
    })),
    animations: {
      idle: [
        3600,
        many('strip', strips, index => {
          const start = (index * 1390) % 3600;
          const fallen = (time: number) => (((time - start + 3600) % 3600) / 3600) * 1340;
          const turn = (time: number) => ({
            y: fallen(time),
            x: 26 * Math.sin(time / 240 + index),
            angle: ((index % 2 ? 1 : -1) * fallen(time)) / 1.6,
            scaleX: Math.cos(time / 170 + index),
          });
          const times = Array.from({ length: 25 }, (_, step) => step * 150).filter(time => Math.abs(time - start) > 40);
          const steps = [
            ...times.map((time): Steps[number] => [time, turn(time), 'linear']),
            [Math.max(0, start - 1), turn(start - 0.001), 'hold'],
            [start, turn(start), 'linear'],
          ] as Steps;
          return steps.filter(([time]) => time <= 3600).sort(([a], [b]) => a - b);
        }),
      ],
    },
    bounds: { x: 0, y: 0, width: 720, height: 1280 },
  },
  // Turns slowly behind a prize.
  rays: {
    resolution: 0.75,
    parts: {
      rays: {
        soft: true,
        box: [-320, -320, 640, 640],
        shapes: `<path d="${Array.from({ length: 16 }, (_, index) => {
          const at = (angle: number) => `${(316 * Math.cos(angle)).toFixed(1)} ${(316 * Math.sin(angle)).toFixed(1)}`;
          return `M0 0L${at((index * Math.PI) / 8 - 0.1)}L${at((index * Math.PI) / 8 + 0.1)}Z`;
        }).join('')}" fill="url(#rays)"/>${disc(0, 0, 200, 'url(#core)')}`,
        defs: '<radialGradient id="core"><stop offset="0" stop-color="#fffbe0"/><stop offset="1" stop-color="#ffdf70" stop-opacity="0"/></radialGradient><radialGradient id="rays" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="316"><stop offset="0" stop-color="#fff6b8" stop-opacity=".9"/><stop offset=".5" stop-color="#ffdf70" stop-opacity=".4"/><stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient>',
      },
    },
    pieces: { rays: { part: 'rays' } },
    animations: {
      idle: [
        16000,
        {
          rays: [
            [0, {}, 'linear'],
            [16000, { angle: 360 }],
          ],
        },
      ],
    },
    bounds: { x: -320, y: -320, width: 640, height: 640 },
  },
});
