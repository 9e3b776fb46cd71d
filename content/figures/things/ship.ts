// The ship Orange Sail, seen from the side, its bow to the right. Drawn around the middle of the water line.

import { embed } from '../drawing';
import { clay, disc, line, shape } from '../figure/clay';
import { colours, darker } from '../figure/colours';
import { type Part, paintPart } from '../figure/Part';
import { type Piece, type Steps, shifted } from './thing';

const [wood, timber, rail] = ['#b4692f', '#8a4f24', '#c98a4b'];

/** A sail on its yard; x and y are its upper left corner, seen from the foot of the mast. */
const sail = (x: number, y: number, width: number, height: number, cloth: string) =>
  clay(
    8,
    shape(
      `M${x} ${y}q${width / 2} 12 ${width} 0q${width * 0.2} ${height / 2} 0 ${height}q${-width / 2} -18 ${-width} 0q${width * 0.2} ${-height / 2} 0 ${-height}Z`,
      cloth,
    ),
  ) +
  [0.27, 0.52, 0.77]
    .map(part =>
      line(
        `M${x + width * part} ${y + 8}q${width * 0.16} ${height / 2 - 8} 0 ${height - 18}`,
        darker(cloth, 0.3),
        2.5,
        'opacity=".35"',
      ),
    )
    .join('') +
  clay(2, line(`M${x - 8} ${y - 2}H${x + width + 8}`, timber, 11));

const wheel = (x: number, y: number) =>
  `<g transform="translate(${x} ${y})">${disc(0, 0, 36, 'none', 'stroke="#fff6df" stroke-width="8"')}${[0, 60, 120].map(angle => `<path d="M0 -34V34" stroke="#fff6df" stroke-width="6" transform="rotate(${angle})"/>`).join('')}${disc(0, 0, 9, '#fff6df')}</g>`;

const mast = (height: number, sails: string): Part => ({
  box: [-110, -height - 20, 230, height + 40],
  shapes: clay(2, line(`M0 10V${-height}`, wood, 14)) + sails,
});

const flag = (colour: string): Part => ({
  box: [-4, -24, 84, 50],
  shapes: clay(2, shape('M0 -18Q18 -30 36 -18T70 -18Q58 -4 70 12Q54 22 36 12T0 12Z', colour)),
});

export const shipParts: Record<string, Part> = {
  hull: {
    box: [-250, -180, 520, 190],
    shapes:
      clay(2, line('M196 -96L262 -150', wood, 12)) +
      clay(
        2,
        line('M-160 -106Q0 -78 180 -112', rail, 9) +
          [-140, -105, -70, -35, 0, 35, 70, 105, 140]
            .map(x => line(`M${x} ${-94 + Math.abs(x) * -0.06}V-60`, rail, 7))
            .join(''),
      ) +
      clay(
        8,
        shape(
          'M-236 -142L-150 -128V-104Q-110 -82 0 -82Q110 -82 172 -108V-120L236 -134Q226 -30 158 -2H-130Q-216 -16 -236 -142Z',
          wood,
        ),
      ) +
      line('M-214 -68Q-40 -8 214 -66M-192 -38Q-10 14 190 -38', '#5a2c10', 3, 'opacity=".35"') +
      clay(
        4,
        shape(
          'M-238 -144L-150 -130V-106Q-110 -86 0 -86Q110 -86 172 -112V-124L238 -138L236 -112L180 -96Q120 -62 0 -62Q-120 -62 -156 -84V-104L-232 -116Z',
          colours.gold,
        ),
      ) +
      [-118, -56, 6, 68, 130]
        .map(
          x =>
            clay(2, shape(`M${x - 17} -51H${x + 17}V-21H${x - 17}Z`, colours.gold)) +
            shape(`M${x - 11} -45H${x + 11}V-27H${x - 11}Z`, '#2d1408'),
        )
        .join('') +
      clay(2, shape('M-208 -112H-186V-88H-208Z', '#ffe98a', `stroke="${timber}" stroke-width="4"`)) +
      clay(2, shape('M232 -140Q256 -150 252 -170Q238 -166 226 -150Z', colours.gold)),
  },
  foremast: mast(250, sail(-58, -222, 116, 72, colours.cream) + sail(-66, -134, 134, 90, '#ff9226')),
  mainmast: mast(330, sail(-66, -292, 132, 84, '#ff9226') + sail(-82, -192, 164, 120, '#ff9226') + wheel(8, -134)),
  mizzen: mast(270, sail(-52, -236, 104, 66, '#ff9226') + sail(-58, -154, 120, 84, colours.cream)),
  jib: {
    box: [-10, -190, 130, 200],
    shapes: clay(8, shape('M0 -180L104 -30Q50 -18 4 -8Q24 -90 0 -180Z', colours.cream)),
  },
  flag: flag('#2f8fe0'),
  pennant: flag('#ffd23f'),
  wake: {
    box: [-270, -34, 540, 70],
    shapes:
      shape(
        'M-262 10Q-190 -30 -110 -4Q-20 22 60 -6Q150 -34 262 4Q270 30 210 30H-210Q-266 30 -262 10Z',
        '#f2fdff',
        'opacity=".92"',
      ) + line('M-210 18Q-130 -2 -50 14Q40 30 120 12Q180 0 224 14', '#7fd0ea', 7),
  },
};

export const shipPieces: Record<string, Piece> = {
  ship: {},
  pennant1: { part: 'pennant', x: 128, y: -346, on: 'ship', scale: 0.8 },
  pennant2: { part: 'pennant', x: -134, y: -364, on: 'ship', scale: 0.8 },
  flag: { part: 'flag', x: 0, y: -428, on: 'ship' },
  jib: { part: 'jib', x: 146, y: -118, on: 'ship' },
  mizzen: { part: 'mizzen', x: -134, y: -98, on: 'ship' },
  foremast: { part: 'foremast', x: 128, y: -98, on: 'ship' },
  mainmast: { part: 'mainmast', x: 0, y: -90, on: 'ship' },
  hull: { part: 'hull', on: 'ship' },
  wake: { part: 'wake', y: 6 },
};

const waving: Steps = [
  [0, { angle: -6, scaleX: 1 }],
  [350, { angle: 5, scaleX: 0.9 }],
  [700, { angle: -6, scaleX: 1 }],
];
const repeated = (steps: Steps, duration: number, times: number): Steps =>
  Array.from({ length: times }, (_, round) =>
    steps.slice(round ? 1 : 0).map(([time, ...rest]): Steps[number] => [time + round * duration, ...rest]),
  ).flat();

/** One swell of the sea, in ms. */
export const swell = 4200;
const belly = (share: number): Steps =>
  shifted(
    [
      [0, { scaleX: 1, angle: -0.6 }],
      [swell / 2, { scaleX: 1.05, angle: 0.8 }],
      [swell, { scaleX: 1, angle: -0.6 }],
    ],
    swell,
    share,
  );

/** Rocks on the waves, with full sails and waving flags. */
export const rocking: Record<string, Steps> = {
  ship: [
    [0, { angle: -2, y: 0 }],
    [swell / 2, { angle: 2.2, y: 9 }],
    [swell, { angle: -2, y: 0 }],
  ],
  mizzen: belly(0.1),
  mainmast: belly(0.3),
  foremast: belly(0.5),
  jib: belly(0.6),
  flag: repeated(waving, 700, 6),
  pennant1: repeated(waving, 700, 6).map(([time, { angle, scaleX }]) => [time, { angle: -angle!, scaleX }]),
  pennant2: repeated(waving, 700, 6),
  wake: [
    [0, { scaleX: 1, y: 0 }],
    [swell / 2, { scaleX: 1.04, y: 5 }],
    [swell, { scaleX: 1, y: 0 }],
  ],
};

let picture: Promise<Buffer> | undefined;

/** The ship at rest as one picture. It is painted in full size first: soft light would look harder on a small drawing. */
export async function shipPicture(): Promise<string> {
  const pieces = Object.values(shipPieces).filter(({ part }) => part && part !== 'wake');
  const shapes = pieces.map(
    ({ part, x = 0, y = 0, scale = 1 }) =>
      `<g transform="translate(${x} ${y}) scale(${scale})">${shipParts[part!].shapes}</g>`,
  );
  const box: Part['box'] = [-260, -460, 530, 480];
  return embed(await (picture ??= paintPart({ box, shapes: shapes.join('') })), ...box);
}
