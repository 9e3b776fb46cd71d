// How animals move: each limb by its role, the whole by its gait.
import type { AnimationData } from '../../../src/engine/load/formats';
import { type Pose, poses, type Step, type Sway, sway, type Tracks } from '../figure/motion';
import type { PlacedLimb } from './creature';

/** Degrees by which a limb of this role swings; for a limb on the left, below zero is outwards and forwards. */
interface Swing {
  idle: number;
  move: number;
  /** Drawn back before a blow, and thrown forward in it. */
  back: number;
  blow: number;
}

const roles = {
  leg: { idle: 0, move: 22, back: 10, blow: -16 },
  foot: { idle: 0, move: 12, back: 0, blow: -6 },
  claw: { idle: 5, move: 9, back: 34, blow: -46 },
  arm: { idle: 5, move: 26, back: 50, blow: -60 },
  tentacle: { idle: 7, move: 14, back: 24, blow: -26 },
  wing: { idle: 6, move: 34, back: 30, blow: -40 },
  head: { idle: 2, move: 4, back: 14, blow: -16 },
  tail: { idle: 6, move: 12, back: -16, blow: 24 },
  sting: { idle: 5, move: 7, back: 26, blow: -58 },
} satisfies Record<string, Swing>;

export type Role = keyof typeof roles;

const gaits = {
  /** Step by step. */
  walk: { pace: 620, breath: 1400, bounce: 4, roll: 3, height: 0, stretch: 0 },
  heavy: { pace: 900, breath: 1900, bounce: 6, roll: 4, height: 0, stretch: 0 },
  scuttle: { pace: 320, breath: 1100, bounce: 3, roll: 4, height: 0, stretch: 0 },
  hop: { pace: 460, breath: 1000, bounce: 18, roll: 3, height: 0, stretch: 0.06 },
  slide: { pace: 760, breath: 1500, bounce: 0, roll: 1, height: 0, stretch: 0.1 },
  float: { pace: 1100, breath: 1800, bounce: 8, roll: 4, height: 12, stretch: 0.05 },
  fly: { pace: 420, breath: 560, bounce: 9, roll: 3, height: 40, stretch: 0 },
} satisfies Record<string, object>;

export type Gait = keyof typeof gaits;

/** Beside its drawing: however big somebody is, the flash of his blow hides nobody. */
const largestFlash = 0.9;

interface Body {
  gait: Gait;
  limbs: Record<string, PlacedLimb>;
  size: number;
  strikes: string;
  peaceful?: boolean;
}

export function moves(body: Body): AnimationData[] {
  const quiet = [
    { name: 'idle', ...rest(body) },
    { name: 'move', ...go(body) },
  ];
  if (body.peaceful) return quiet;
  return [
    ...quiet,
    blow(body, 'attack', 0, 1),
    blow(body, 'skill1', 360, 1.6),
    leap(body),
    { name: 'dead', ...die(body) },
  ];
}

const side = ({ mirrored }: PlacedLimb) => (mirrored ? -1 : 1);
const breathing = (stretch: number, start: 0 | 2 = 0) => ({
  scaleY: [1, 0.96 - stretch, start] as Sway,
  scaleX: [1, 1.025 + stretch, start] as Sway,
});

function swingLimbs(limbs: Body['limbs'], duration: number, kind: 'idle' | 'move'): Tracks {
  const swings = Object.entries(limbs).map(([name, limb], index): [string, { angle: Sway }] => {
    const reach = roles[limb.role][kind] * side(limb);
    return [
      name,
      { angle: [-reach, reach, limb.role === 'wing' ? 0 : (((index * 2 + (limb.role === 'leg' ? 0 : 1)) % 4) as 0)] },
    ];
  });
  return sway(duration, Object.fromEntries(swings.filter(([, { angle }]) => angle[0])));
}

/** Who flies beats the wings at rest, too. */
function rest({ gait, limbs }: Body): { duration: number; bones: Tracks } {
  const { breath, height } = gaits[gait];
  const duration = breath;
  return {
    duration,
    bones: {
      ...sway(duration, { body: breathing(0), ...(height ? { root: { y: [-height, -height - 6, 1] as Sway } } : {}) }),
      ...swingLimbs(limbs, duration, gait === 'fly' ? 'move' : 'idle'),
    },
  };
}

function go({ gait, limbs }: Body): { duration: number; bones: Tracks } {
  const { pace, bounce, roll, height, stretch } = gaits[gait];
  return {
    duration: pace,
    bones: {
      ...sway(pace, {
        body: { ...breathing(stretch - 0.02), angle: [-roll - 2, roll - 2, 1] },
        ...swingLegs(height, bounce, pace, gait),
      }),
      ...(gait === 'walk' || gait === 'heavy' || gait === 'scuttle'
        ? sway(pace, { root: { y: [-height, -height - bounce] } }, 2)
        : {}),
      ...swingLimbs(limbs, pace, 'move'),
    },
  };
}

const swingLegs = (height: number, bounce: number, _pace: number, gait: Gait): Record<string, { y: Sway }> =>
  gait === 'slide' ? {} : { root: { y: [-height, -height - bounce] } };

function throwLimbs(limbs: Body['limbs'], kind: 'back' | 'blow', force = 1): Pose {
  return Object.fromEntries(
    Object.entries(limbs).map(([name, limb]) => [name, { angle: roles[limb.role][kind] * side(limb) * force }]),
  );
}

/** Draws back, then throws itself forward. Stronger blows swell before. */
function blow({ gait, limbs, size, strikes }: Body, name: string, swelling: number, force: number): AnimationData {
  const up = -gaits[gait].height;
  const reach = size * 0.2 * force;
  const start: Pose = { root: { y: up } };
  const swell: Step[] = swelling
    ? [
        [0, start],
        [swelling * 0.4, { root: { y: up }, body: { scaleX: 1.14, scaleY: 0.84 }, ...throwLimbs(limbs, 'back', 0.5) }],
        [
          swelling * 0.8,
          { root: { y: up - 6 }, body: { scaleX: 0.94, scaleY: 1.14 }, ...throwLimbs(limbs, 'back', 0.8) },
        ],
      ]
    : [[0, start]];
  const hit = swelling + 260;
  const steps: Step[] = [
    ...swell,
    [
      swelling + 180,
      { root: { x: reach * 0.4, y: up }, body: { angle: 7, scaleX: 0.93, scaleY: 1.04 }, ...throwLimbs(limbs, 'back') },
      'in',
    ],
    [
      hit,
      { root: { x: -reach, y: up - 4 }, body: { angle: -9, scaleX: 1.08, scaleY: 0.95 }, ...throwLimbs(limbs, 'blow') },
      'out',
    ],
    [hit + 110, { root: { x: -reach * 0.8, y: up }, body: { angle: -6 }, ...throwLimbs(limbs, 'blow', 0.8) }],
    [hit + 320, start],
  ];
  return {
    name,
    duration: hit + 320,
    ...withFlash(steps, hit, strikes, Math.min(largestFlash, (size / 110) * 0.7 * force)),
    events: [[hit, 'hit']],
  };
}

/** Jumps up and comes down hard. */
function leap({ gait, limbs, size }: Body): AnimationData {
  const up = -gaits[gait].height;
  const hit = 640;
  const steps: Step[] = [
    [0, { root: { y: up } }],
    [180, { root: { y: up }, body: { scaleX: 1.16, scaleY: 0.78 }, ...throwLimbs(limbs, 'back') }, 'out'],
    [
      440,
      {
        root: { y: up - size * 0.7, x: -size * 0.1 },
        body: { scaleX: 0.92, scaleY: 1.1, angle: 8 },
        ...throwLimbs(limbs, 'back', 1.3),
      },
      'in',
    ],
    [hit, { root: { x: -size * 0.2 }, body: { scaleX: 1.2, scaleY: 0.74 }, ...throwLimbs(limbs, 'blow') }, 'out'],
    [hit + 140, { root: { x: -size * 0.2 }, body: { scaleX: 0.96, scaleY: 1.05 }, ...throwLimbs(limbs, 'blow', 0.5) }],
    [hit + 420, { root: { y: up } }],
  ];
  return {
    name: 'skill2',
    duration: hit + 420,
    ...withFlash(steps, hit, 'quake', (size / 110) * 1.25, { x: size * 0.36, y: size * 0.34 }),
    events: [[hit, 'hit']],
  };
}

function withFlash(
  steps: Step[],
  hit: number,
  part: string,
  scale: number,
  shift = {},
): Pick<AnimationData, 'bones' | 'slots'> {
  const small: Pose = { flash: { ...shift, scaleX: scale * 0.5, scaleY: scale * 0.5 } };
  const grown: Pose = { flash: { ...shift, scaleX: scale, scaleY: scale } };
  return {
    bones: {
      ...poses(steps),
      ...poses([
        [0, small],
        [hit - 20, small, 'out'],
        [hit + 120, grown],
      ]),
    },
    slots: {
      flash: {
        image: [
          [0, ''],
          [hit - 20, `tools/${part}`],
          [hit + 200, ''],
        ],
        alpha: [
          [0, 1],
          [hit + 60, 1],
          [hit + 200, 0],
        ],
      },
    },
  };
}

/** Thrown on its back, then gone. The game takes it off the map a second and a half after its death. */
function die({ gait, limbs, size }: Body): Omit<AnimationData, 'name'> {
  const up = -gaits[gait].height;
  const limp = throwLimbs(limbs, 'back', 0.7);
  const gone = ['shadow', 'body', ...Object.keys(limbs)].map(slot => [
    slot,
    {
      alpha: [
        [0, 1],
        [800, 1],
        [1250, 0],
      ],
    },
  ]);
  return {
    duration: 1250,
    bones: poses([
      [0, { root: { y: up } }],
      [90, { root: { y: up }, body: { scaleX: 1.12, scaleY: 0.86 } }, 'out'],
      [300, { root: { x: size * 0.16, y: up * 0.6 - size * 0.3 }, centre: { angle: 100 }, ...limp }, 'in'],
      [
        480,
        { root: { x: size * 0.26, y: size * 0.02 }, centre: { angle: 180 }, body: { scaleY: 0.9 }, ...limp },
        'out',
      ],
      [580, { root: { x: size * 0.28, y: -size * 0.08 }, centre: { angle: 180 }, ...limp }, 'in'],
      [680, { root: { x: size * 0.3, y: size * 0.02 }, centre: { angle: 180 }, ...limp }],
      [1250, { root: { x: size * 0.3, y: size * 0.02 }, centre: { angle: 180 }, ...limp }],
    ]),
    slots: Object.fromEntries(gone),
  };
}
