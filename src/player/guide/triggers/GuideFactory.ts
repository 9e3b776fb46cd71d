import type { GuideTrigger } from '../GuideTrigger';
import type { GuideVO } from '../GuideVO';
import type { EGuideTrigger } from '../guideRefs';

/** Filled by `kinds.ts`: triggers import the steps that they belong to. */
export const triggerKinds: Partial<Record<EGuideTrigger, new (step: GuideVO) => GuideTrigger>> = {};

/** None for a kind that the game does not know: such a step never begins. */
export function createTrigger(step: GuideVO): GuideTrigger | null {
  const type = triggerKinds[step.getRef().triggerType];
  return type ? new type(step) : null;
}
