import type { Archipelago } from '../Island';
import { harbour } from './harbour';
import { jungle } from './jungle';
import { volcano } from './volcano';
import { wreckBay } from './wreckBay';

/** The world after the first lesson: four islands, joined by bridges and sandbanks. */
export const orange: Archipelago = {
  group: 2,
  islands: [
    { island: harbour, left: 0, top: 48 },
    { island: jungle, left: 48, top: 48 },
    { island: wreckBay, left: 0, top: 0 },
    { island: volcano, left: 48, top: 0 },
  ],
};
