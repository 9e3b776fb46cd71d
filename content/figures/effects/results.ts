// What a fight's end is announced with: `spine/result/<name>.sk`. It stands when it has ended.
import { marks } from '../../art/pieces/marks';
import { outline } from '../../fonts/typefaces';
import type { Part } from '../figure/Part';
import type { Steps } from '../things/thing';
import type { Effect } from './effect';
import { type Layer, spray } from './layers';

/** A piece of the windows, around its middle. */
function piece(name: string, scale = 1): Part {
  const { width, height, body, defs } = marks[`ui/gg/${name}`];
  return {
    box: [(-width * scale) / 2, (-height * scale) / 2, width * scale, height * scale],
    shapes: `<g transform="scale(${scale}) translate(${-width / 2} ${-height / 2})">${body}</g>`,
    defs,
  };
}

/** Thick letters with a dark edge, to stand on cloth. */
function headline(text: string, [top, bottom]: [string, string], rim: string): Part {
  const size = 82;
  const { path, width } = outline(text, size);
  const letters = (colour: string, thick: number, y = 0) =>
    `<path transform="translate(0 ${y})" d="${path}" fill="${colour}" stroke="${colour}" stroke-width="${thick}" stroke-linejoin="round"/>`;
  return {
    box: [-width / 2 - 20, -size * 0.75, width + 40, size * 1.5],
    shapes: `<g transform="translate(0 ${size * 0.36})">${letters(rim, 17, 5)}${letters(rim, 17)}${letters('url(#ink)', 3.5)}</g>`,
    defs: `<linearGradient id="ink" gradientUnits="userSpaceOnUse" x1="0" y1="${-size * 0.85}" x2="0" y2="${size * 0.1}"><stop offset=".35" stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/></linearGradient>`,
  };
}

const end = 1800;

/** Falls from above onto its place, and shakes it. */
const fall = (part: string, at: number, place: Partial<Layer>): Layer => ({
  part,
  ...place,
  steps: [
    [0, { alpha: 0, scale: 2.6, y: -60 }, 'hold'],
    [at, { alpha: 0, scale: 2.6, y: -60 }, 'in'],
    [at + 170, { scale: 0.86 }, 'out'],
    [at + 260, { scale: 1.1 }],
    [at + 350, {}],
    [end, {}],
  ],
});

const unroll: Steps = [
  [0, { scaleX: 0.1, alpha: 0 }, 'out'],
  [60, { scaleX: 0.3 }, 'out'],
  [240, { scaleX: 1.05 }],
  [340, {}],
  [end, {}],
];

/** Words that drop onto their ribbon, and nothing else. */
const plain = (ribbon: string, text: string, ink: [string, string], rim: string): Effect => ({
  duration: end,
  size: [355, 120],
  parts: { ribbon: piece(ribbon, 1.14), words: headline(text, ink, rim) },
  layers: [
    { part: 'ribbon', steps: unroll },
    {
      part: 'words',
      y: -12,
      steps: [
        [0, { alpha: 0, y: -46 }, 'hold'],
        [260, { alpha: 0, y: -46 }, 'in'],
        [560, { y: 5 }, 'out'],
        [700, {}],
        [end, {}],
      ],
    },
  ],
});

export const results = {
  'result/ui_zdsl': {
    duration: end,
    size: [355, 250],
    parts: {
      ribbon: piece('ribbon', 1.14),
      words: headline('大获全胜', ['#fffbe6', '#ffc94a'], '#7a1313'),
      trophy: piece('star', 2.9),
    },
    layers: [
      fall('trophy', 520, { x: -148, y: -142, angle: -14, scale: 0.74 }),
      fall('trophy', 680, { x: 148, y: -142, angle: 14, scale: 0.74 }),
      fall('trophy', 860, { y: -164 }),
      { part: 'ribbon', steps: unroll },
      fall('words', 240, { y: -12 }),
      spray('star', 12, { from: 1030, to: end, reach: 320, arc: [-175, -5], fall: 70, turn: 200, y: -110 }),
    ],
  },
  'result/ui_zdsb': plain('ribbon-grey', '战斗失败', ['#ffffff', '#b4c4dc'], '#2c3048'),
  /** Neither won nor lost. */
  'result/ui_zdjs': plain('ribbon', '挑战结束', ['#fffbe6', '#ffc94a'], '#7a1313'),
} satisfies Record<string, Effect>;
