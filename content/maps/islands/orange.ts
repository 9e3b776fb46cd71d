import type { Archipelago } from '../Island';
import { way } from '../shapes';
import { harbour } from './harbour';
import { jungle } from './jungle';
import { volcano } from './volcano';
import { wreckBay } from './wreckBay';

/** From the old boatman's jetty round the west into the bay of wrecks. */
export const ferry = [
  [8.4, 72.6],
  [8.8, 68],
  [8.8, 54],
  [12.4, 48],
] as const;

/** The world after the first lesson: four islands, joined by bridges and sandbanks. */
export const orange: Archipelago = {
  group: 2,
  lanes: way(0.9, ...ferry),
  islands: [
    { island: harbour, left: 0, top: 48 },
    { island: jungle, left: 48, top: 48 },
    { island: wreckBay, left: 0, top: 0 },
    { island: volcano, left: 48, top: 0 },
  ],
};
