import type { Archipelago, Island } from '../Island';
import { box, join, round, way } from '../shapes';
import { beachFinds, flowers, waterLife } from './growth';

/** A small beach where the sea has thrown one ashore; a boat goes on to the harbour. */
const beach: Island = {
  sceneId: 1,
  file: 'newcomers',
  width: 32,
  height: 48,
  land: join(round(16, 25, 8, 11), round(9, 34, 2.9, 2.5), round(25, 13, 2.9, 2.5)),
  beach: 2.6,
  cliffs: round(19, 21, 2.4, 1.8),
  paths: way(1.5, [15, 32], [16, 27], [14, 22], [16, 17]),
  piers: join(box(15, 10, 2, 6)),
  safe: round(16.6, 17, 3.4, 2.6),
  clearing: way(2.4, [15, 34], [16, 27], [14, 22], [16, 15]),
  things: [
    ['umbrella', 25, 13],
    ['wreck', 12.4, 35.4],
    ['barrel', 14.8, 34.4],
    ['parcel', 17.4, 34.6],
    ['sailboat', 18.6, 11],
    ['lantern', 14.6, 16.6],
    ['sign', 13.2, 18.6],
    ['tent', 20.6, 17],
    ['crates', 21.4, 26.2],
    ['whale', 27, 22],
    ['dolphin', 5, 19],
    ['umbrella', 11.6, 31],
    ['barrels', 20.6, 31.4],
    ['logs', 17.8, 26],
    ['lantern', 17.4, 30],
  ],
  growth: [
    { of: ['palm1', 'palm2', 'fellTree', 'tree2'], on: 'grass', apart: 2, share: 0.85 },
    { of: ['palm1', 'palm2', 'palm3'], on: 'beach', apart: 2.4, share: 0.75 },
    { of: ['tree2', 'palm3'], on: 'cliff', apart: 1.8 },
    { of: ['bush', 'berries'], on: 'grass', apart: 2.2, share: 0.7 },
    ...beachFinds,
    flowers,
    ...waterLife,
  ],
  monsters: {
    // Out of sight of whoever has just been thrown ashore, and of the tent.
    1: { kind: 'xie/1', at: [11.5, 23.5], count: 3, radius: 1.5 },
    2: { kind: 'xie/1', at: [21.2, 25.8], count: 3, radius: 1.2 },
  },
  people: { 1: [16, 15], 2: [19.2, 17.9] },
  start: [15, 32],
};

export const newcomers: Archipelago = { group: 1, islands: [{ island: beach, left: 0, top: 0 }] };
