/** A figure at most so high: in its own unit, or as a multiple of the reference that was measured beside it. */
export interface Limit {
  most?: number;
  times?: number;
}

/** What we promise, by the name of the figure or its beginning. Figures without a promise are shown all the same. */
export const limits: Record<string, Limit> = {
  'scene layer': { times: 1.25 },
  'busy battle, processor slowed down 4 times: median': { most: 3 },
  'busy battle, processor slowed down 4 times: p95': { most: 6 },
  'twenty crews against one boss, processor slowed down 4 times: median': { most: 3 },
  'twenty crews against one boss, processor slowed down 4 times: p95': { most: 6 },
  'fight of 5 against 30, processor slowed down 4 times: median': { most: 4 },
  'fight of 5 against 30, processor slowed down 4 times: p95': { most: 10 },
  'fight of 5 against 30, drawn by the processor: time from frame to frame': { most: 1000 / 50 },
  'map scrolling: time from frame to frame': { most: 1000 / 55 },
  'map scrolling: script of 99 in 100 frames': { most: 8 },
  'list of 1,000 uneven rows: slowest frame': { most: 8 },
  'crew of 60 scrolling, processor slowed down 4 times: time from frame to frame': { most: 1000 / 55 },
  '300 pieces of equipment scrolling, processor slowed down 4 times: time from frame to frame': { most: 1000 / 55 },
  'chat while 10,000 messages arrive, processor slowed down 4 times: time from frame to frame': { most: 1000 / 55 },
  'chat while 10,000 messages arrive, processor slowed down 4 times: script of a frame': { most: 1000 / 55 },
  'heap after 10,000 messages': { times: 1.05 },
  'path, open field: time': { times: 1 / 5 },
  'path, rocky field: time': { times: 1 / 5 },
  'path, maze: time': { times: 1 / 5 },
  'path, open field: length': { times: 1 },
  'path, rocky field: length': { times: 1 },
  'path, maze: length': { times: 1 },
  'protocol: envelope, inflate and body': { times: 1.05 },
  'message: from socket to subscriber, compressed': { times: 1.05 },
  'notification to 4 observers': { times: 1 },
  'phone line: to the login screen': { most: 3500 },
  'phone line: what has travelled by then': { most: 540 },
  'phone line: from the start button to the island': { most: 1500 },
  'phone line, in a hurry: from the start button to the island': { most: 4000 },
  'phone line, second visit: to the login screen': { most: 1000 },
  'phone line, second visit: what has travelled by then': { most: 25 },
  'script to the login screen': { most: 350 },
  'of that: ': { most: 6 },
  'first download': { most: 4.5 },
  'from the start button to the main screen': { most: 2000 },
  'opening the main screen: longest script': { most: 50 },
  'played hour: errors': { most: 0 },
  'played hour: longest time without anything new': { most: 5 },
  'played week: faults': { most: 0 },
  'heap after 20 rounds of all': { times: 1.05 },
  'pictures after 20 rounds of all': { times: 1.05 },
  'heap after 20 journeys': { times: 1.05 },
  'pictures after 20 journeys': { times: 1.05 },
  'heap after 50 instances': { times: 1.05 },
  'pictures after 50 instances': { times: 1.05 },
  'entering an instance': { most: 1500 },
};

export const limitOf = (name: string): Limit =>
  limits[name] ?? Object.entries(limits).find(([beginning]) => name.startsWith(beginning))?.[1] ?? {};
