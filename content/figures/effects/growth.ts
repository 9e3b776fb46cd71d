// What is seen when somebody grows: `spine/growth/<name>.sk`. It begins at his feet, and he is as large as on his own page.
import { clay, disc, shape } from '../figure/clay';
import type { Part } from '../figure/Part';
import type { Effects } from './effect';
import { flash, type Layer, pop, spray } from './layers';

const painted = { shines: false };

/** A ring on the ground that runs outwards. */
const ring = (colour: string, from: number, to: number, size: number): Layer =>
  flash(`ring-${colour}`, from, to, size, { ...painted, flat: true });

const column = (colour: string, to: number, width: number): Layer => ({
  part: `pillar-${colour}`,
  scale: width,
  steps: [
    [0, { alpha: 0, scaleY: 0.15 }, 'out'],
    [70, { alpha: 0.95, scaleY: 0.7 }, 'out'],
    [200, { alpha: 0.9 }, 'linear'],
    [to, { alpha: 0, scaleX: 0.35, scaleY: 1.15 }],
  ],
});

/** Rays behind somebody, which turn while they are seen. */
const rays: Part = {
  box: [-220, -220, 440, 440],
  soft: true,
  shapes: `<g fill="url(#ray)">${Array.from({ length: 12 }, (_, index) => `<path transform="rotate(${30 * index})" d="M0 0L-17 -214H17Z"/>`).join('')}</g>`,
  defs: '<radialGradient id="ray" gradientUnits="userSpaceOnUse" cx="0" cy="0" r="214"><stop offset="0" stop-color="#fff6c0"/><stop offset=".55" stop-color="#ffd75a" stop-opacity=".75"/><stop offset="1" stop-color="#ffc93a" stop-opacity="0"/></radialGradient>',
};

const turningRays = (to: number, y: number): Layer => ({
  part: 'rays',
  y,
  steps: [
    [0, { alpha: 0, scale: 0.3 }, 'out'],
    [180, { alpha: 0.9, scale: 1.1, angle: 14 }, 'linear'],
    [to * 0.7, { alpha: 0.75, scale: 1.2, angle: 38 }, 'linear'],
    [to, { alpha: 0, scale: 1.3, angle: 56 }],
  ],
});

// ---- the egg

const crack = 'L44 -62L26 -84L8 -60L-10 -86L-28 -60L-46 -82L-64 -64';
const speckles = (places: readonly [x: number, y: number, r: number][]) =>
  places.map(([x, y, r]) => disc(x, y, r, '#ff9f6b')).join('');

const eggTop: Part = {
  box: [-80, -190, 160, 140],
  shapes: clay(
    4,
    shape(`M-66 -64C-66 -130 -34 -180 0 -180C34 -180 66 -130 66 -64${crack}Z`, '#fff0d6') +
      speckles([
        [-22, -124, 11],
        [20, -146, 8],
        [34, -104, 10],
      ]),
  ),
};
const eggFoot: Part = {
  box: [-80, -100, 160, 110],
  shapes: clay(
    4,
    shape(`M66 -64${crack}C-66 -20 -36 0 0 0C36 0 66 -20 66 -64Z`, '#fff0d6') +
      speckles([
        [-30, -36, 9],
        [26, -32, 12],
      ]),
  ),
};

/** When the shell bursts. */
const bursts = 460;

const shell = (part: string, away: Layer['steps'][number][1]): Layer => ({
  part,
  scale: 1.25,
  steps: [
    [0, { alpha: 1, angle: 0 }, 'out'],
    [70, { angle: -9 }],
    [150, { angle: 9 }],
    [230, { angle: -13 }],
    [310, { angle: 13 }],
    [390, { angle: -6, scaleY: 0.92 }, 'out'],
    [bursts, { angle: 0, scaleY: 1.06 }, 'out'],
    [bursts + 330, away],
  ],
});

/** Arrows at both sides of somebody. */
const risingBeside = (part: string, to: number): Layer[] =>
  [-132, -104, 104, 132].map((x, index) => ({
    part,
    x,
    y: -60 - 50 * (index % 2),
    scale: 1.15,
    steps: [
      [0, { alpha: 0, y: 50, scale: 0.4 }, 'out'],
      [90, { alpha: 1, y: 10 }, 'out'],
      [to * 0.7, { alpha: 1, y: -80 }, 'linear'],
      [to, { alpha: 0, y: -110 }],
    ],
  }));

interface Growth extends Pick<Effects, 'parts' | 'size'> {
  duration: number;
  /** Nothing lies over a face: what is bright and broad is seen behind him. */
  behind?: (Layer | Layer[])[];
  before: (Layer | Layer[])[];
}

/** Larger steps are larger, and none takes longer than one likes to look at it. */
const steps: Record<string, Growth> = {
  level: {
    duration: 620,
    size: [150, 330],
    behind: [
      column('gold', 520, 2.1),
      spray('spark', 11, { to: 580, reach: 250, arc: [-200, 20], scale: 1.5, y: -120 }),
    ],
    before: [ring('gold', 0, 460, 2), risingBeside('up', 600)],
  },
  /** What he wears, and whatever else makes him stronger. */
  gear: {
    duration: 560,
    size: [150, 330],
    before: [
      ring('blue', 0, 440, 1.8),
      flash('spark', 0, 340, 5, { x: 84, y: -160 }),
      flash('spark', 110, 460, 4, { x: -74, y: -80 }),
      risingBeside('up-blue', 540),
    ],
  },
  skill: {
    duration: 1100,
    size: [180, 380],
    behind: [
      column('blue', 900, 2.5),
      spray('star', 9, { from: 60, to: 1000, reach: 270, arc: [-200, 20], fall: 60, turn: 140, y: -130 }),
      spray('spark', 10, { from: 30, to: 900, reach: 300, arc: [-205, 25], scale: 1.4, y: -120 }),
    ],
    before: [ring('blue', 0, 560, 2.2), ring('purple', 160, 820, 2.7)],
  },
  star: {
    duration: 1350,
    size: [240, 460],
    parts: { rays },
    behind: [
      turningRays(1350, -190),
      column('gold', 1000, 2.9),
      spray('star', 14, { from: 60, to: 1300, reach: 330, arc: [-205, 25], fall: 120, turn: 200, y: -150 }),
    ],
    before: [ring('gold', 0, 560, 2.3), ring('gold', 190, 860, 3), pop('star', 60, 1280, { y: -386, scale: 2.3 })],
  },
  hatch: {
    duration: 1350,
    size: [240, 460],
    parts: { rays, 'egg-top': eggTop, 'egg-foot': eggFoot },
    behind: [later(turningRays(860, -150), bursts - 60)],
    before: [
      shell('egg-foot', { alpha: 0, y: 26, scaleX: 1.25 }),
      shell('egg-top', { alpha: 0, x: 120, y: -230, angle: 160 }),
      flash('white', bursts - 40, bursts + 260, 4, { y: -110 }),
      spray('feather', 9, { from: bursts, to: 1340, reach: 250, arc: [-190, 10], fall: 130, turn: 220, y: -100 }),
      spray('star', 8, { from: bursts, to: 1200, reach: 270, arc: [-185, 5], fall: 90, turn: 160, y: -110 }),
    ],
  },
  saddle: {
    duration: 1250,
    size: [280, 420],
    parts: { rays },
    behind: [turningRays(1200, -130)],
    before: [
      spray('smoke', 5, { to: 620, reach: 210, arc: [150, 190], scale: 1.3 }),
      spray('smoke', 5, { to: 620, reach: 210, arc: [-10, 30], scale: 1.3 }),
      ring('gold', 0, 620, 3),
      spray('leaf', 10, { from: 40, to: 1200, reach: 290, arc: [-190, 10], fall: 150, turn: 260, y: -110, scale: 1.2 }),
      spray('star', 7, { from: 80, to: 1100, reach: 270, arc: [-185, 5], fall: 90, turn: 160, y: -120 }),
    ],
  },
  /** Around its middle, not above it: a light on the tree. */
  leaf: {
    duration: 560,
    size: [90, 0],
    before: [
      flash('white', 0, 260, 1.5),
      flash('ring-green', 0, 420, 1.3, painted),
      spray('leaf', 7, { to: 560, reach: 92, fall: 36, turn: 180 }),
      spray('spark', 6, { to: 420, reach: 84, scale: 0.8 }),
    ],
  },
  /** Around the middle of a card, which lands on its place or opens it. */
  place: {
    duration: 640,
    size: [130, 0],
    before: [
      spray('smoke', 10, { to: 460, reach: 128, scale: 0.8 }),
      flash('ring-gold', 0, 480, 2.1, painted),
      spray('star', 8, { from: 30, to: 640, reach: 142, fall: 40, turn: 160 }),
    ],
  },
};

/** Each is played twice: its first animation before him, its second behind him. */
export const growth: Record<string, Effects> = Object.fromEntries(
  Object.entries(steps).map(([name, { duration, before, behind = [], parts, size }]) => [
    name,
    { parts, size, animations: { before: [duration, before], behind: [duration, behind] } },
  ]),
);

/** The same, so many ms later. */
function later(layer: Layer, by: number): Layer {
  const [[, first]] = layer.steps;
  const steps = layer.steps.map(([time, ...rest]): Layer['steps'][number] => [time + by, ...rest]);
  return { ...layer, steps: [[0, first, 'hold'], ...steps] };
}
