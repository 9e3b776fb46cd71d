// Ways to stand and to walk: the character of a person, seen from afar.
import { type Sway, sway, type Tracks } from '../figure/motion';

interface Gait {
  /** Of one idle breath and of one pair of steps, in milliseconds. */
  breath: number;
  pace: number;
  /** How far the legs swing, how high each step lifts, how far the body leans into the walk. */
  legs: number;
  lift: number;
  lean: number;
  /** How far the trunk rolls from side to side, and the arms swing. */
  roll: number;
  arms: number;
}

export const gaits = {
  stride: { breath: 1300, pace: 560, legs: 32, lift: 5, lean: -5, roll: 2, arms: 24 },
  swagger: { breath: 1500, pace: 680, legs: 26, lift: 4, lean: 4, roll: 8, arms: 30 },
  stomp: { breath: 1700, pace: 760, legs: 30, lift: 9, lean: -4, roll: 7, arms: 16 },
  skip: { breath: 1000, pace: 500, legs: 38, lift: 13, lean: 2, roll: 4, arms: 36 },
  sneak: { breath: 1400, pace: 420, legs: 40, lift: 2, lean: -17, roll: 1, arms: 8 },
  glide: { breath: 2000, pace: 900, legs: 8, lift: 4, lean: -7, roll: 3, arms: 8 },
  limp: { breath: 1700, pace: 820, legs: 22, lift: 7, lean: -7, roll: 10, arms: 12 },
  march: { breath: 1400, pace: 600, legs: 40, lift: 4, lean: 1, roll: 0, arms: 44 },
} satisfies Record<string, Gait>;

export type GaitName = keyof typeof gaits;

export function stand({ breath }: Gait): { duration: number; bones: Tracks } {
  const bones = {
    body: { scaleY: [1, 0.972] as Sway, y: [0, 0.6] as Sway },
    head: { angle: [-1.8, 1.8, 1] as Sway, y: [0, 1.6, 3] as Sway },
    arm: { angle: [0, 6, 3] as Sway },
    other: { angle: [0, -6, 3] as Sway },
    back: { angle: [-1.5, 1.5, 3] as Sway },
  };
  return { duration: breath, bones: sway(breath, bones) };
}

export function walk({ pace, legs, lift, lean, roll, arms }: Gait): { duration: number; bones: Tracks } {
  const step = sway(pace, { root: { y: [0, -lift] }, head: { y: [0, 2, 3] } }, 2);
  const swing = sway(pace, {
    legNear: { angle: [-legs, legs] },
    legFar: { angle: [legs, -legs] },
    arm: { angle: [arms * 0.5, -arms * 0.5] },
    other: { angle: [-arms, arms] },
    body: { angle: [lean - roll, lean + roll, 1] },
    back: { angle: [4, 10, 1] },
  });
  return {
    duration: pace,
    bones: {
      ...swing,
      ...step,
      head: { ...step.head, ...sway(pace, { head: { angle: [-lean - 2, -lean + 2, 1] } }).head },
    },
  };
}
