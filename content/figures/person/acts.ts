// The animations that every person has, in the order by which the game may play them by number.
import type { AnimationData } from '../../../src/engine/load/formats';
import { type Pose, poses, type Step, sway } from '../figure/motion';
import { type Attack, attacks, type Hold } from './attacks';
import { type GaitName, gaits, stand, walk } from './gaits';

/** Heroes can all that the game asks for, foes only fight, villagers stand about. */
export type Role = 'hero' | 'foe' | 'villager';

/**
 * What sets one person's animations apart from another's. The arm and tilt given here are the
 * resting angles as one sees them, and acts subtracts them from the angles that the attacks ask
 * for, so one set of blows fits each person.
 */
export interface Manner {
  gait: GaitName;
  attack: keyof typeof attacks;
  /** The angles of arm and weapon at rest. */
  arm: number;
  tilt: number;
  role: Role;
}

type SlotTracks = NonNullable<AnimationData['slots']>;

/**
 * Builds the list for one role, and callers by number rely on its order. A villager gets 0 idle, 1
 * greet, 2 wait, 3 move, a foe the six of fight, a hero those six and four more behind them.
 */
export function acts({ gait, attack, arm, tilt, role }: Manner): AnimationData[] {
  // Turns angles as seen into offsets from rest. The hand turns along with the arm, so the arm's
  // own turn is taken off again. With arm 20 and tilt -30, hold(78, -112) gives the arm 58 and the
  // hand -112 + 30 - 58 = -140; seen together, -30 + 58 - 140 is -112 again.
  const hold: Hold = (armAngle, weapon) => ({
    arm: { angle: armAngle - arm },
    hand: { angle: weapon - tilt - (armAngle - arm) },
  });
  const blow: Attack = attacks[attack];
  const idle = { name: 'idle', ...stand(gaits[gait]) };
  const move = { name: 'move', ...walk(gaits[gait]) };
  // By number, like everything on the map that one can use: 1 open to the player, 2 locked.
  if (role === 'villager') return [idle, { name: 'greet', ...greet(hold) }, { name: 'wait', ...doze }, move];
  // Foes and heroes share these six, so 0 to 5 mean the same for both. Anything put in between
  // would shift the numbers behind it.
  const fight = [
    idle,
    move,
    strike('attack', blow, blow.steps(hold), 0, 1),
    strike('skill1', blow, after(charge(hold), blow.steps(hold)), charged, 1.3, true),
    strike('skill2', blow, after(leap(hold), blow.steps(hold)), leapt, 1.65, true),
    { name: 'dead', ...fall(role === 'foe') },
  ];
  if (role === 'foe') return fight;
  return [
    ...fight,
    { name: 'zuoqi', ...ride },
    { name: '1baoxiang', ...openBox(hold) },
    { name: '2kanshu', ...work(hold, 'tools/axe') },
    { name: '3wakuang', ...work(hold, 'tools/pickaxe') },
  ];
}

/** Waves a hand, and stands a while. */
function greet(hold: Hold): Omit<AnimationData, 'name'> {
  const [left, right]: Pose[] = [
    { other: { angle: -104 }, head: { angle: 5 }, body: { angle: 2 } },
    { other: { angle: -138 }, head: { angle: 3 }, body: { angle: 2 } },
  ];
  // The bow has to go through hold, as its arm angle is one that is seen; the waves turn only the
  // other arm, which needs no such reckoning.
  const bow: Pose = { body: { angle: -7 }, head: { angle: -4, y: 2 }, ...hold(24, 0) };
  return {
    duration: 3200,
    bones: poses([
      [0, {}],
      [300, left],
      [480, right],
      [660, left],
      [840, right],
      [1020, left],
      [1300, {}],
      [2000, {}],
      [2300, bow],
      [2700, {}],
      [3200, {}],
    ]),
  };
}

/** Nods off, and starts up again. */
const doze: Omit<AnimationData, 'name'> = {
  duration: 3600,
  bones: poses([
    [0, { head: { angle: -9, y: 4 }, body: { scaleY: 0.97 } }],
    [1300, { head: { angle: -15, y: 8 }, body: { scaleY: 0.95 } }],
    [2500, { head: { angle: -17, y: 9 }, body: { scaleY: 0.94 } }, 'in'],
    [2650, { head: { angle: 2 } }, 'out'],
    [3600, { head: { angle: -9, y: 4 }, body: { scaleY: 0.97 } }],
  ]),
};

/** A blow with its flash; stronger ones glow before. */
function strike(
  name: string,
  { hit, flash }: Attack,
  steps: Step[],
  delay: number,
  size: number,
  glows = false,
): AnimationData {
  // The hit is counted from the start of the blow, so the delay is added, while the steps handed
  // in are already shifted. For slash as skill1 the hit comes at 420 + 245 = 665 and the end at
  // 980. There must be at least one step.
  const [at, end] = [delay + hit, steps[steps.length - 1][0]];
  // The size of the attack's own flash times that of the skill: blast as skill2 has 1.7 * 1.65 =
  // 2.805.
  const scale = (flash.scale ?? 1) * size;
  // Before the hit the flash waits at its place in half size; grown below keeps place and angle
  // and changes only the scale.
  const still: Pose = {
    flash: { x: flash.x, y: flash.y, angle: flash.angle ?? 0, scaleX: scale * 0.5, scaleY: scale * 0.5 },
  };
  const grown: Pose = { flash: { ...still.flash, scaleX: scale, scaleY: scale } };
  // These keys reach from 20 ms before the hit to 171 ms after it. An attack therefore needs a hit
  // later than 20, and steps that go on for more than 171 ms after it, or the keys would leave the
  // animation. The last key sets alpha back to 1 once the fade is over.
  const slots: SlotTracks = {
    flash: {
      image: [
        [0, ''],
        [at - 20, `tools/${flash.part}`],
        [at + 170, ''],
      ],
      alpha: [
        [0, 1],
        [at + 50, 1],
        [at + 170, 0],
        [at + 171, 1, 'hold'],
      ],
    },
  };
  // The glow is full at 60% of the lead-in, at 252 ms of 420, and gone at the hit. It needs a
  // delay above 0, or its first two alpha keys would fall on the same moment.
  if (glows)
    slots.glow = {
      image: [
        [0, 'tools/glow'],
        [at, ''],
      ],
      alpha: [
        [0, 0],
        [delay * 0.6, 1],
        [at - 30, 0.9],
        [at, 0],
      ],
    };
  // The flash has its own call to poses, because its keys follow the hit and not the steps of the
  // body. It grows from 20 ms before the hit until 90 ms after it.
  return {
    name,
    duration: end,
    bones: {
      ...poses(steps),
      ...poses([
        [0, still],
        [at - 20, still, 'out'],
        [at + 90, grown],
        [end, grown],
      ]),
    },
    slots,
    events: [[at, 'hit']],
  };
}

/** The second steps follow when the first have ended. */
function after(first: Step[], second: Step[]): Step[] {
  // The last step of the first part is dropped, since the first of the second lands on the same
  // time: a charge ending at 420 meets the blow's 0, now 420. Both should be the same pose, here
  // rest, or the join would jump. An empty first part would fail here.
  const delay = first[first.length - 1][0];
  return [...first.slice(0, -1), ...second.map(([time, pose, ease]): Step => [time + delay, pose, ease])];
}

/**
 * Serves both as the last time in charge and as the delay that strike adds to the hit, so that
 * flash and blow stay together when it is changed.
 */
const charged = 420;
const charge = (hold: Hold): Step[] => [
  [0, {}],
  [140, { body: { scaleY: 0.9, scaleX: 1.06 }, head: { y: 3 }, ...hold(30, 10) }],
  [300, { body: { scaleY: 1.05 }, ...hold(150, 0), other: { angle: -60 }, root: { y: -4 } }],
  [charged, {}],
];

/**
 * As with charged, the end of the leap and the delay of the hit in skill2.
 */
const leapt = 560;
/**
 * The somersault ends at -360, which looks the same as 0. That angle is kept until 1 ms before the
 * end, so the return to 0 has no time to show as a turn backwards.
 */
const leap = (hold: Hold): Step[] => [
  [0, {}],
  [120, { body: { scaleY: 0.86, scaleX: 1.08 }, head: { y: 4 } }, 'out'],
  [
    320,
    {
      root: { y: -64 },
      centre: { angle: -180 },
      ...hold(120, 20),
      other: { angle: -80 },
      legNear: { angle: 30 },
      legFar: { angle: -30 },
    },
    'in',
  ],
  [500, { centre: { angle: -360 }, body: { scaleY: 0.88, scaleX: 1.06 }, ...hold(60, 0) }],
  [leapt - 1, { centre: { angle: -360 } }, 'hold'],
  [leapt, {}],
];

/**
 * Both kinds drop in the same way up to 600 ms. A foe then lies until 1300 and fades from 850 on,
 * the others stay visible and end at 900.
 */
function fall(vanishes = false): Omit<AnimationData, 'name'> {
  const lying: Pose = {
    shadow: { scaleX: 1.5 },
    root: { angle: 86, x: -56, y: -16 },
    head: { angle: 8 },
    arm: { angle: 40 },
    other: { angle: -50 },
    legNear: { angle: 14 },
    legFar: { angle: -10 },
  };
  // The body hits the ground at 420, bounces to 78 degrees at 500 and settles at 600. The bounce
  // replaces the whole root of lying, which is why x is given again.
  const bones = poses([
    [0, {}],
    [140, { root: { angle: -6, x: 4 }, body: { scaleY: 0.95 }, head: { angle: -8 } }, 'in'],
    [420, lying, 'out'],
    [500, { ...lying, root: { angle: 78, x: -56, y: -24 } }, 'in'],
    [600, lying],
    [vanishes ? 1300 : 900, lying],
  ]);
  // The fade is written out for each name in bodySlots, so a new slot that should vanish with the
  // body has to be added there.
  return vanishes
    ? {
        duration: 1300,
        bones,
        slots: Object.fromEntries(
          bodySlots.map(slot => [
            slot,
            {
              alpha: [
                [0, 1],
                [850, 1],
                [1300, 0],
              ],
            },
          ]),
        ),
      }
    : { duration: 900, bones };
}

/** All that a person shows at rest, the rearmost first. */
export const bodySlots = ['back', 'legFar', 'legNear', 'body', 'other', 'head', 'weapon', 'arm'];

/** Sitting on a mount: the legs hang down on both sides, the mount's front layer hides them in part. */
const seat = poses([
  [0, { legNear: { angle: 66, y: -6 }, legFar: { angle: -66, y: -6 } }],
  [1000, { legNear: { angle: 66, y: -6 }, legFar: { angle: -66, y: -6 } }],
]);
/**
 * The legs come from seat and the rest from sway. They share no bone, so neither spread overwrites
 * the other, and both run for the same 1000 ms.
 */
const ride: Omit<AnimationData, 'name'> = {
  duration: 1000,
  slots: { shadow: { alpha: [[0, 0]] } },
  bones: {
    ...seat,
    ...sway(1000, {
      body: { angle: [-2, 2, 1], y: [0, -2] },
      head: { angle: [2, -2, 1] },
      arm: { angle: [-6, 4] },
      other: { angle: [6, -4] },
      back: { angle: [0, 5, 3] },
    }),
  },
};

function openBox(hold: Hold): Omit<AnimationData, 'name'> {
  // Kept as one pose because the rummaging returns to it: the body goes from -24 to -20 and back,
  // the other arm from 84 to 74 and back.
  const bowed: Pose = {
    body: { angle: -24 },
    head: { angle: 8 },
    ...hold(64, -40),
    other: { angle: 84 },
    legNear: { angle: 16 },
    legFar: { angle: -10 },
    root: { x: -6 },
  };
  // The hit at 460 falls on the second deep bow, just before the person springs up. The weapon is
  // hidden all the while, though hold still needs an angle for it.
  return {
    duration: 900,
    bones: poses([
      [0, {}],
      [220, bowed],
      [340, { ...bowed, body: { angle: -20 }, other: { angle: 74 } }],
      [460, bowed],
      [620, { root: { y: -10 }, ...hold(150, 20), other: { angle: -110 }, head: { angle: -4 } }],
      [900, {}],
    ]),
    slots: { weapon: { alpha: [[0, 0]] } },
    events: [[460, 'hit']],
  };
}

/** Felling and mining: two strokes of the tool, which takes the weapon's place. */
function work(hold: Hold, tool: string): Omit<AnimationData, 'name'> {
  const raised: Pose = { ...hold(176, 44), body: { angle: 8 }, other: { angle: -30 } };
  const struck: Pose = {
    ...hold(74, -96),
    body: { angle: -14 },
    root: { x: -8 },
    other: { angle: 40 },
    legNear: { angle: 18 },
    legFar: { angle: -14 },
  };
  // Each hit stands on the key where struck is reached, at 300 and 630; whoever moves one has to
  // move the other. Only the first stroke rests in that pose, until 400.
  return {
    duration: 800,
    bones: poses([
      [0, {}],
      [200, raised, 'in'],
      [300, struck, 'out'],
      [400, struck],
      [540, raised, 'in'],
      [630, struck, 'out'],
      [800, {}],
    ]),
    slots: { weapon: { alpha: [[0, 0]] }, tool: { image: [[0, tool]] } },
    events: [
      [300, 'hit'],
      [630, 'hit'],
    ],
  };
}
