// How a blow looks, by the kind of weapon. Times are milliseconds from its beginning.
import type { Pose, Step } from '../figure/motion';

/** Arm and weapon as one sees them. Arm: 0 hangs down, 90 reaches to the left, 180 up. Weapon: 0 up, -90 to the left. */
export type Hold = (arm: number, weapon: number) => Pose;

/**
 * One kind of blow, independent of who strikes it: steps gets the person's own hold and returns
 * poses in rising time, from rest at 0 back to rest. Resting at both ends lets a charge or leap be
 * put in front without a jump. The hit is a time within these steps, and nothing derives it from
 * them, so both must be changed together.
 */
export interface Attack {
  steps(hold: Hold): Step[];
  /** When the blow lands or the shot leaves. */
  hit: number;
  /** What flashes up at that moment, and where, seen from the neck. */
  flash: { part: string; x: number; y: number; angle?: number; scale?: number };
}

/**
 * The head turns back by half the lean, so the face tips less than the trunk: lean(-14, -20) gives
 * body -14, head 7 and root x -20. It sets whole bones, so a body or root written after it in the
 * same pose replaces its own.
 */
const lean = (angle: number, x = 0, y = 0): Pose => ({ body: { angle }, root: { x, y }, head: { angle: -angle / 2 } });
/**
 * Spreads the legs by the same angle to opposite sides; a negative width swaps them.
 */
const stride = (wide: number): Pose => ({ legNear: { angle: wide }, legFar: { angle: -wide } });

/**
 * Checked entry by entry against Attack, while the names stay known to the compiler, so that
 * Manner accepts only a kind that stands here.
 */
export const attacks = {
  slash: {
    // Wound up at 170 and through at 250; the hit at 245 comes just before the swing ends.
    steps: hold => [
      [0, {}],
      [170, { ...hold(168, 48), ...lean(9, 6), other: { angle: -20 } }, 'in'],
      [250, { ...hold(78, -112), ...lean(-13, -16), ...stride(22), other: { angle: -34 } }, 'out'],
      [370, { ...hold(52, -128), ...lean(-10, -15), ...stride(20), other: { angle: -30 } }],
      [560, {}],
    ],
    hit: 245,
    flash: { part: 'slash', x: -62, y: 4 },
  },
  stab: {
    // Two stabs, at 180 and 340, but a single hit with the first. Its flash has faded by 350.
    steps: hold => [
      [0, {}],
      [110, { ...hold(40, -95), ...lean(6, 6) }, 'in'],
      [180, { ...hold(98, -92), ...lean(-12, -20), ...stride(24) }, 'out'],
      [270, { ...hold(40, -95), ...lean(2, -8) }, 'in'],
      [340, { ...hold(84, -98), ...lean(-12, -22), ...stride(24) }, 'out'],
      [480, {}],
    ],
    hit: 180,
    flash: { part: 'star', x: -92, y: 6, scale: 0.7 },
  },
  thrust: {
    // The arm draws far back to 12 before it shoots out to 88, with the weapon nearly level
    // throughout.
    steps: hold => [
      [0, {}],
      [200, { ...hold(12, -84), ...lean(8, 12), other: { angle: 60 } }, 'in'],
      [280, { ...hold(88, -92), ...lean(-14, -24), ...stride(26), other: { angle: -40 } }, 'out'],
      [400, { ...hold(84, -92), ...lean(-12, -22), ...stride(24), other: { angle: -36 } }],
      [600, {}],
    ],
    hit: 275,
    flash: { part: 'star', x: -126, y: 10, scale: 0.8 },
  },
  smash: {
    // In the first pose the body comes after lean and replaces its body, so only the squash
    // remains there. The arm then goes to 196, past upright, for a longer way down.
    steps: hold => [
      [0, {}],
      [130, { ...lean(0, 0, 3), body: { scaleY: 0.94 } }],
      [320, { ...hold(196, 40), ...lean(12, 6, -16), ...stride(14), other: { angle: -70 } }, 'in'],
      [410, { ...hold(62, -118), ...lean(-18, -16), ...stride(26), other: { angle: -40 } }, 'out'],
      [540, { ...hold(58, -122), ...lean(-16, -16), ...stride(24), other: { angle: -36 } }],
      [760, {}],
    ],
    hit: 405,
    flash: { part: 'burst', x: -84, y: 44 },
  },
  shoot: {
    // The pose at 160 and 240 is the same, which holds the aim still. The shot leaves at 245, and
    // the recoil follows until 310.
    steps: hold => [
      [0, {}],
      [160, { ...hold(90, -90), ...lean(-4), ...stride(12) }, 'linear'],
      [240, { ...hold(90, -90), ...lean(-4), ...stride(12) }, 'out'],
      [310, { ...hold(108, -58), ...lean(8, 8), ...stride(12) }],
      [540, {}],
    ],
    hit: 245,
    flash: { part: 'shot', x: -104, y: 4 },
  },
  blast: {
    // Like shoot with a longer aim, from 240 to 340, and a harder recoil: the root goes back by 18
    // instead of 8.
    steps: hold => [
      [0, {}],
      [240, { ...hold(70, -88), ...lean(-6), ...stride(20), other: { angle: 50 } }, 'linear'],
      [340, { ...hold(70, -88), ...lean(-6, 0, 2), ...stride(22), other: { angle: 50 } }, 'out'],
      [420, { ...hold(80, -62), ...lean(14, 18), ...stride(22), other: { angle: 40 } }],
      [740, {}],
    ],
    hit: 345,
    flash: { part: 'shot', x: -118, y: 18, scale: 1.7 },
  },
  bow: {
    // The weapon stays at 0, so the bow remains upright while the other arm draws from 118 to 78.
    // It lets go after 330, and the arrow leaves at 345.
    steps: hold => [
      [0, {}],
      [150, { ...hold(88, 0), other: { angle: 118 }, ...stride(12) }],
      [330, { ...hold(92, 0), ...lean(6, 4), other: { angle: 78 }, ...stride(14) }, 'in'],
      [380, { ...hold(92, 0), ...lean(-4), other: { angle: -30 }, ...stride(14) }, 'out'],
      [600, {}],
    ],
    hit: 345,
    flash: { part: 'arrow', x: -86, y: 6 },
  },
  cast: {
    // The hit at 400 lies three quarters into the throw forward, which runs from 340 to 420.
    steps: hold => [
      [0, {}],
      [240, { ...hold(150, 4), ...lean(5, 2, -5), other: { angle: -66 } }],
      [340, { ...hold(156, 8), ...lean(6, 2, -8), other: { angle: -76 } }, 'in'],
      [420, { ...hold(92, -58), ...lean(-10, -10), ...stride(14), other: { angle: -20 } }, 'out'],
      [680, {}],
    ],
    hit: 400,
    flash: { part: 'magic', x: -96, y: -20 },
  },
  play: {
    // The body rocks between 6 and -8 with the other arm, twice over; the hit at 400 falls within
    // the second stroke.
    steps: hold => [
      [0, {}],
      [140, { ...hold(60, 40), other: { angle: 70 }, ...lean(6) }],
      [240, { ...hold(60, 34), other: { angle: 96 }, ...lean(-8, 0, -4) }],
      [340, { ...hold(60, 40), other: { angle: 66 }, ...lean(6) }],
      [440, { ...hold(64, 30), other: { angle: 98 }, ...lean(-8, 0, -6) }],
      [660, {}],
    ],
    hit: 400,
    flash: { part: 'notes', x: -88, y: -34 },
  },
  throw: {
    // The negative stride puts the legs the other way round while winding up, so that they change
    // over with the throw.
    steps: hold => [
      [0, {}],
      [190, { ...hold(200, 40), ...lean(12, 8), ...stride(-14), other: { angle: 60 } }, 'in'],
      [270, { ...hold(96, -60), ...lean(-14, -12), ...stride(24), other: { angle: -40 } }, 'out'],
      [380, { ...hold(46, -80), ...lean(-10, -10), ...stride(20), other: { angle: -30 } }],
      [600, {}],
    ],
    hit: 265,
    flash: { part: 'star', x: -96, y: -4, scale: 0.6 },
  },
  punch: {
    // A weapon angle of 0 in every pose keeps the hand's direction: as the arm turns from 20 to
    // 94, hold turns the hand back by the same 74.
    steps: hold => [
      [0, {}],
      [120, { ...hold(20, 0), ...lean(8, 8), other: { angle: 50 } }, 'in'],
      [190, { ...hold(94, 0), ...lean(-14, -20), ...stride(24), other: { angle: -30 } }, 'out'],
      [300, { ...hold(80, 0), ...lean(-10, -16), ...stride(20) }],
      [460, {}],
    ],
    hit: 190,
    flash: { part: 'star', x: -78, y: 8 },
  },
} satisfies Record<string, Attack>;

export type AttackName = keyof typeof attacks;
