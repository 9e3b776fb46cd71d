import type { Effect } from './effect';
import { orbit, pulse, rise } from './layers';

/**
 * What hangs on somebody as long as a state lasts, in a loop: `spine/buff/<name>.sk`. Where it is put is said behind
 * each: over the head, on the body or at the feet.
 */
export const states = {
  // head
  xuanyun: {
    duration: 1000,
    layers: [pulse('halo', 1000, 0.62, 0.7), orbit('star', 3, { duration: 1000, width: 74, height: 22, scale: 0.55 })],
  },
  chenmo: { duration: 900, layers: [pulse('mute', 900, 0.8, 0.95, { y: -14 })] },
  shuimian: { duration: 1800, layers: rise('zzz', 3, { duration: 1800, height: 52, width: 34, scale: 0.6, x: 12 }) },
  chaofeng: { duration: 500, layers: [pulse('anger', 500, 0.75, 1, { x: 22, y: -10 })] },
  gongjitisheng: {
    duration: 900,
    layers: [pulse('gold', 900, 0.7, 0.9, { y: -14, shines: true }), pulse('sword', 900, 0.8, 0.95, { y: -16 })],
  },
  // body
  hudun: { duration: 1400, layers: [pulse('shield', 1400, 0.84, 0.9)] },
  wudi: {
    duration: 900,
    layers: [
      pulse('gold', 900, 1.6, 1.9, { shines: true }),
      orbit('spark', 4, { duration: 900, width: 120, height: 60, scale: 0.7 }),
    ],
  },
  zhuoshao: {
    duration: 900,
    layers: [
      pulse('red', 900, 1, 1.2, { shines: true }),
      rise('flame', 5, { duration: 900, height: 66, width: 70, scale: 0.5, y: 34 }),
    ],
  },
  zhongdu: {
    duration: 1500,
    layers: [
      pulse('green', 1500, 1, 1.15),
      rise('bubble', 5, { duration: 1500, height: 80, width: 74, scale: 0.6, y: 34 }),
    ],
  },
  // feet
  huixue: {
    duration: 1400,
    layers: [
      pulse('ring-green', 1400, 0.8, 0.9, { flat: true }),
      rise('plus', 5, { duration: 1400, height: 110, width: 78, scale: 0.6 }),
    ],
  },
  jiasu: { duration: 700, layers: rise('up-blue', 4, { duration: 700, height: 70, width: 80, scale: 0.55 }) },
  jiansu: {
    duration: 1400,
    layers: [
      pulse('puddle', 1400, 0.6, 0.66),
      rise('down', 3, { duration: 1400, height: -40, width: 70, scale: 0.5, y: -60, angle: 180 }),
    ],
  },
} satisfies Record<string, Effect>;
