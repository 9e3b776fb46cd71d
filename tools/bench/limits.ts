/** A figure at most so high: in its own unit, or as a multiple of the reference that was measured beside it. */
export interface Limit {
  most?: number;
  times?: number;
}

/** What we promise, by the name of the figure or its beginning. Figures without a promise are shown all the same. */
export const limits: Record<string, Limit> = {
  'scene layer': { times: 1.5 },
  'busy battle: median': { most: 4 },
  'busy battle: p95': { most: 8 },
  'map scrolling: time from frame to frame': { most: 1000 / 55 },
  'map scrolling: script of 99 in 100 frames': { most: 8 },
  'list of 1,000 uneven rows: slowest frame': { most: 8 },
  'path: reached': { times: 1 / 3 },
  'path: unreachable': { times: 1 },
  'protocol: envelope, inflate and body': { times: 1.3 },
  'message: from socket to subscriber, compressed': { times: 1.3 },
  'notification to 4 observers': { times: 2 },
  'script to the login screen': { most: 350 },
  'of that: ': { most: 6 },
  'first download': { most: 5 },
  'from the start button to the main screen': { most: 2000 },
  'opening the main screen: longest script': { most: 50 },
  'heap after 20 rounds of every window': { times: 1.05 },
};

export const limitOf = (name: string): Limit =>
  limits[name] ?? Object.entries(limits).find(([beginning]) => name.startsWith(beginning))?.[1] ?? {};
