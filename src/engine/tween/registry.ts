/** Running tweens by what they move, so that a node's end ends them without knowing what a tween is. */
interface Stoppable {
  stop(): void;
}

const running = new Map<object, Set<Stoppable>>();

export function addTween(target: object, tween: Stoppable) {
  let tweens = running.get(target);
  if (!tweens) running.set(target, (tweens = new Set()));
  tweens.add(tween);
}

export function dropTween(target: object, tween: Stoppable) {
  const tweens = running.get(target);
  if (tweens?.delete(tween) && !tweens.size) running.delete(target);
}

/** Ends all tweens of a target where they are, without running what was to follow. */
export function stopTweens(target: object) {
  const tweens = running.get(target);
  if (tweens) for (const tween of [...tweens]) tween.stop();
}

export const hasTweens = (target: object) => running.has(target);

export function stopAllTweens() {
  for (const target of [...running.keys()]) stopTweens(target);
}

/** For leak checks. */
export const tweenedTargets = () => [...running.keys()];
