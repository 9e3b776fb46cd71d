import { clay, disc, line, shape } from '../figure/clay';
import { colours } from '../figure/colours';
import { emojiShape, type Part } from '../figure/Part';
import type { Effect } from './effect';
import { type Layer, orbit, pulse, rise } from './layers';

const own = (width: number, height: number, shapes: string): Part => ({
  box: [-width / 2, -height / 2, width, height],
  shapes,
});

/** Turns round its middle for ever. */
const spinning = (part: string, duration: number, scale = 1): Layer => ({
  part,
  scale,
  steps: [
    [0, {}, 'linear'],
    [duration, { angle: 360 }],
  ],
});

/** Smoke or sparks left behind by what flies to the right. */
const trail = (part: string, scale: number, shines = false): Layer[] =>
  [0, 1, 2].map(index => ({
    part,
    scale,
    shines,
    steps: [
      [0, { x: -18 - index * 16, alpha: 0.8 - index * 0.22, scale: 1 - index * 0.2 }, 'linear'],
      [300, { x: -34 - index * 16, alpha: 0.58 - index * 0.22, scale: 0.8 - index * 0.2 }],
    ],
  }));

/** What flies, to the right: `spine/trajectory/<name>.sk`. */
export const shots = async () =>
  ({
    paodan: {
      duration: 300,
      layers: [trail('smoke', 0.5), pulse('ball', 300, 1, 1.04)],
      parts: { ball: own(40, 40, clay(4, disc(0, 0, 17, '#4a4360'))) },
    },
    zidan: {
      duration: 300,
      layers: [trail('gold', 0.22, true), pulse('slug', 300, 1, 1)],
      parts: { slug: own(28, 14, clay(1, shape('M-10 -4H4Q12 -2 12 0Q12 2 4 4H-10Z', colours.gold))) },
    },
    jian: {
      duration: 300,
      layers: [pulse('arrow', 300, 1, 1)],
      parts: {
        arrow: own(
          92,
          26,
          clay(
            1,
            line('M-36 0H30', '#b5773d', 4.5) +
              shape('M26 -8L44 0L26 8Z', colours.steel) +
              shape('M-42 -8H-28L-22 0L-28 8H-42L-36 0Z', colours.red),
          ),
        ),
      },
    },
    mofadan: {
      duration: 600,
      layers: [trail('purple', 0.4, true), pulse('purple', 600, 0.7, 0.85), spinning('spark', 600, 1.2)],
    },
    shuipao: {
      duration: 600,
      layers: [trail('drop', 0.4), pulse('blue', 600, 0.7, 0.8), pulse('drop', 600, 0.9, 1.05, { angle: 90 })],
    },
    jinbi: { duration: 500, layers: [pulse('gold', 500, 0.5, 0.6, { shines: true }), spinning('coin', 500)] },
    huixuanbiao: {
      duration: 360,
      layers: [spinning('boomerang', 360)],
      parts: { boomerang: own(64, 64, await emojiShape('🪃', 56)) },
    },
    zhadan: {
      duration: 600,
      layers: [spinning('bomb', 600)],
      parts: { bomb: own(56, 56, await emojiShape('💣', 50)) },
    },
    yinfu: { duration: 500, layers: [pulse('note', 500, 0.9, 1.15), trail('spark', 0.5)] },
    moye: {
      duration: 500,
      layers: [trail('ink', 0.6), pulse('ink', 500, 0.9, 1.05)],
      parts: {
        ink: own(56, 44, clay(2, shape('M-24 2Q-20 -16 2 -15Q24 -14 22 2Q22 16 0 15Q-26 16 -24 2Z', '#4b3a78'))),
      },
    },
    maotou: {
      duration: 300,
      layers: [pulse('anchor', 300, 1, 1)],
      parts: { anchor: own(80, 80, await emojiShape('⚓', 70, 0, 0, 90)) },
    },
    // These stand still and hurt whoever enters.
    xuanfeng: {
      duration: 600,
      size: [80, 150],
      layers: [0, 1, 2, 3, 4].map(
        (index): Layer => ({
          part: 'gust',
          y: -12 - index * 28,
          scale: 0.45 + index * 0.16,
          steps: [
            [0, { x: -5 + index }],
            [300, { x: 5 + index * (index % 2 ? -3 : 2), scaleX: 1.1 }],
            [600, { x: -5 + index }],
          ],
        }),
      ),
      parts: {
        gust: own(150, 56, clay(4, `<ellipse rx="66" ry="18" fill="none" stroke="#dff4ff" stroke-width="13"/>`)),
      },
    },
    huohai: {
      duration: 900,
      size: [90, 90],
      layers: [
        pulse('red', 900, 1.5, 1.7, { shines: true }),
        rise('flame', 8, { duration: 900, height: 34, width: 150, scale: 0.75 }),
      ],
    },
    dutan: {
      duration: 1500,
      size: [90, 60],
      layers: [
        pulse('puddle', 1500, 0.96, 1.02),
        rise('bubble', 6, { duration: 1500, height: 44, width: 130, scale: 0.6 }),
      ],
    },
    jianzhen: {
      duration: 1000,
      size: [90, 60],
      layers: [
        pulse('ring-gold', 1000, 1.1, 1.2, { flat: true }),
        orbit('sword', 4, { duration: 1000, width: 150, height: 60, scale: 0.8, y: -30 }),
      ],
    },
  }) satisfies Record<string, Effect>;
