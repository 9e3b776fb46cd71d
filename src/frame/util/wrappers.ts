import { clock } from '#engine/clock';

// biome-ignore lint/suspicious/noExplicitAny: methods of every shape are wrapped
type Method<This> = (this: This, ...args: any[]) => void;

/** A method whose every call runs so many ms later, in call order, on a platform timer. */
export function delay<This, M extends Method<This>>(method: M, ms = 1): M {
  return function (this: This, ...args: unknown[]) {
    clock.after(ms, () => method.apply(this, args));
  } as M;
}

/** Of a burst of calls only the last runs, so many ms after it; one pending run, whatever object it is called on. */
export function debounce<This, M extends Method<This>>(method: M, ms = 1): M {
  let cancel: (() => void) | undefined;
  return function (this: This, ...args: unknown[]) {
    cancel?.();
    cancel = clock.after(ms, () => method.apply(this, args));
  } as M;
}

/** The first call runs at once; those that follow within so many ms are dropped. */
export function throttle<This, M extends Method<This>>(method: M, ms: number): M {
  let free = Number.NEGATIVE_INFINITY;
  return function (this: This, ...args: unknown[]) {
    if (clock.now < free) return;
    free = clock.now + ms;
    method.apply(this, args);
  } as M;
}
