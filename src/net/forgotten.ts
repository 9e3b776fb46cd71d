/**
 * Many requests are sent and forgotten, so their failure must not count as an error that nobody handles. Whoever awaits
 * the promise hears of it all the same.
 */
export function mayForget<T>(promise: Promise<T>): Promise<T> {
  promise.catch(() => {});
  return promise;
}

/**
 * The same for whatever waits for such a request in turn and is forgotten itself: requests fail with a number, and
 * nothing else does. So whoever forgets one writes `void TeamProxy.re.sendTeamInfo()`. A `catch` would hide faults of the
 * code as well.
 */
export function passOverFailedRequests() {
  globalThis.addEventListener?.('unhandledrejection', event => {
    if (typeof event.reason === 'number') event.preventDefault();
  });
}
