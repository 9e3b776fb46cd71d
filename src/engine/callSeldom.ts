import { clock } from './clock';

type Method = () => void;

/** When each method runs last, as far as is known: also one that still waits. */
const runs = new WeakMap<object, Map<Method, number>>();

/**
 * Like `clock.callLater`, but after a run so many ms must pass before the next. For what follows news that may come in
 * a flood: the first is shown at once, and the last one for certain.
 */
export function callSeldom(pause: number, owner: object, method: Method) {
  if (clock.has(owner, method)) return;
  let own = runs.get(owner);
  if (!own) runs.set(owner, (own = new Map()));
  const rest = (own.get(method) ?? Number.NEGATIVE_INFINITY) + pause - clock.now;
  own.set(method, clock.now + Math.max(0, rest));
  if (rest > 0) clock.once(rest, owner, method);
  else clock.callLater(owner, method);
}
