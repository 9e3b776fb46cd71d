/** Errors of code that the engine calls (timers, event handlers, load callbacks): one bad handler stops no other. */
type Listener = (error: unknown) => void;

let listener: Listener = error => {
  // Thrown in a turn of its own, so that the page's error handlers hear of it.
  queueMicrotask(() => {
    throw error;
  });
};

export const reportError = (error: unknown) => listener(error);

/** Runs one of several handlers: what goes wrong in it is reported, and stops nobody else. */
export function guarded(run: () => void) {
  try {
    run();
  } catch (error) {
    reportError(error);
  }
}

/** Who hears of them instead, until the returned function is called. */
export function onError(next: Listener): () => void {
  const before = listener;
  listener = next;
  return () => {
    listener = before;
  };
}
