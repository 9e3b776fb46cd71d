import { AppFacade } from '../AppFacade';

type Release = (caller: object) => void;

const releases: Release[] = [caller => AppFacade.dsp.offCaller(caller)];

/** Whoever binds things to callers gives them back when a window or script goes. */
export const onLetGo = (release: Release) => void releases.push(release);

/** Frees a window or script that goes from all that it is still bound to. */
export function letGo(caller: object) {
  for (const release of releases) release(caller);
}
