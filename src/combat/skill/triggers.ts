import type { DamageModifier, DamageResult } from '../rules/damage';

/**
 * What passive effects learn of the event that calls them: who or what it came from, the skill and the effect that
 * caused it, then by kind the element of a blow, the number of a buff or the amount of a cure, and what a blow came to.
 */
export type TriggerData = readonly [
  issuer: unknown,
  skillId: number,
  skillEffectId: number,
  value?: number,
  result?: DamageModifier | DamageResult,
];

/**
 * Effects call passive effects, which may call others. This deep they stop, and after so many that one event has called:
 * where each calls several, even a few steps are more than a frame can hold.
 */
const [deepest, most] = [8, 256];
let [depth, called] = [0, 0];

/** Runs unless it is too much already. */
export function nested(run: () => void) {
  if (!depth) called = 0;
  if (depth >= deepest || called >= most) return;
  depth++;
  called++;
  try {
    run();
  } finally {
    depth--;
  }
}
