import { emojiShape } from '../figure/Part';
import type { Steps, Thing } from '../things/thing';

const duration = 1200;

/** Each runs from rest to rest. */
const motions = {
  laugh: [
    [0, {}],
    [150, { y: -10, angle: -8 }],
    [300, {}],
    [450, { y: -10, angle: 8 }],
    [600, {}],
    [750, { y: -10, angle: -8 }],
    [900, {}],
    [1050, { y: -6, angle: 8 }],
    [duration, {}],
  ],
  shake: [
    [0, {}],
    [100, { x: -5, angle: -4 }],
    [200, { x: 5, angle: 4 }],
    [300, { x: -5, angle: -4 }],
    [400, { x: 5, angle: 4 }],
    [500, { x: -5, scale: 1.1 }],
    [600, { x: 5, scale: 1.1 }],
    [700, { x: -4 }],
    [800, {}],
    [duration, {}],
  ],
  beat: [
    [0, {}],
    [160, { scale: 1.22 }],
    [320, { scale: 0.96 }],
    [480, { scale: 1.22 }],
    [700, {}],
    [duration, {}],
  ],
  nod: [
    [0, {}],
    [250, { angle: 12, y: 4 }],
    [500, { angle: -6 }],
    [750, { angle: 12, y: 4 }],
    [1000, {}],
    [duration, {}],
  ],
  sink: [
    [0, {}],
    [500, { y: 8, scaleY: 0.92, scaleX: 1.04 }],
    [700, { y: 8, scaleY: 0.9, scaleX: 1.04, angle: 3 }],
    [900, { y: 8, scaleY: 0.92, scaleX: 1.04, angle: -3 }],
    [duration, {}],
  ],
  hop: [
    [0, {}],
    [120, { scaleY: 0.82, scaleX: 1.1 }],
    [360, { y: -30, scaleY: 1.08 }],
    [580, { scaleY: 0.86, scaleX: 1.08 }],
    [720, {}],
    [duration, {}],
  ],
} satisfies Record<string, Steps>;

const faces: Record<string, [sign: string, motion: keyof typeof motions]> = {
  daxiao: ['🤣', 'laugh'],
  ku: ['😭', 'sink'],
  fennu: ['😡', 'shake'],
  aixin: ['😍', 'beat'],
  jingya: ['😱', 'shake'],
  dezhi: ['😎', 'nod'],
  han: ['😅', 'sink'],
  fadai: ['🤔', 'nod'],
  zan: ['👍', 'hop'],
  paishou: ['👏', 'beat'],
  haidao: ['🏴‍☠️', 'nod'],
  fadacai: ['🤑', 'hop'],
};

/** The moving faces of the chat, `spine/face/<name>.sk`: 126 wide, on the middle of their lower edge. */
export const chatFaces = async (): Promise<Record<string, Omit<Thing, 'path'>>> =>
  Object.fromEntries(
    await Promise.all(
      Object.entries(faces).map(async ([name, [sign, motion]]) => [
        name,
        {
          parts: { face: { box: [-63, -63, 126, 126], shapes: await emojiShape(sign, 120) } },
          pieces: { face: { part: 'face', y: -64 } },
          animations: { play: [duration, { face: motions[motion] }] },
          bounds: { x: -63, y: -126, width: 126, height: 126 },
        },
      ]),
    ),
  );
