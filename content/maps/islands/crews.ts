import type { Archipelago, Island } from '../Island';
import { box, join, nowhere, round, way } from '../shapes';
import { beachFinds, flowers, waterLife } from './growth';

/** An island of its own, where many meet. */
const alone = (island: Island): Archipelago => ({ group: island.sceneId, islands: [{ left: 0, top: 0, island }] });

/** The guild's own island: a square with its flags before the great house, a market, and the ship at the pier. */
const guildHall = alone({
  sceneId: 95,
  file: 'guildHall',
  width: 32,
  height: 40,
  land: join(round(16, 17, 11, 10.5), round(16, 28, 5, 4)),
  paths: join(
    round(16, 18, 5.4, 4.4),
    way(3, [16, 18], [16, 30]),
    way(1.8, [16, 18], [8, 21]),
    way(1.8, [16, 18], [24, 21]),
  ),
  piers: join(box(14.5, 30, 3, 7), box(11.5, 35.5, 9, 2)),
  safe: round(16, 18, 20, 20),
  clearing: join(round(16, 18, 8, 6.6), way(4, [16, 18], [16, 32])),
  things: [
    ['castle', 16, 12.4],
    ['bannerBlue', 12.6, 13.2],
    ['bannerRed', 19.4, 13.2],
    ['bannerGold', 10.8, 15.4],
    ['bannerGold', 21.2, 15.4],
    ['fountain', 16, 18.6],
    ['house1', 8.4, 16.2],
    ['garden', 23.8, 16.4],
    ['stall', 9, 22],
    ['stall', 23, 22],
    ['melons', 7, 23.2],
    ['barrels', 25, 23.4],
    ['lantern', 12.4, 21.6],
    ['lantern', 19.6, 21.6],
    ['lantern', 13.8, 27],
    ['lantern', 18.2, 27],
    ['cannon', 11.4, 28.6],
    ['cannonballs', 20.6, 28.8],
    ['ship', 22.4, 35.8],
    ['canoe', 9.2, 35.4],
    ['crates', 19.2, 31.2],
    ['whale', 4.4, 33],
  ],
  growth: [
    { of: ['palm1', 'palm2', 'palm3'], on: 'beach', apart: 2.8, share: 0.7 },
    { of: ['tree1', 'tree2', 'bush', 'berries'], on: 'grass', apart: 2.2, share: 0.6 },
    ...beachFinds,
    flowers,
    ...waterLife,
  ],
  monsters: {},
  // The mate before the house, the shipwright at the way to the pier, the hunter at the market.
  people: { 1: [16, 14.6], 2: [12.2, 25.4], 3: [20.4, 24.8] },
  start: [16, 22.4],
});

/**
 * Of the battle for the islands, in tiles: where the camps land, and what they fight for. There is sea enough in the north
 * that a boss at the lighthouse is seen below the score.
 */
export const strait = {
  camps: [
    [6, 26],
    [42, 26],
  ],
  points: { lighthouse: [24, 14], market: [15, 20], fort: [24, 26], mine: [33, 32], pier: [24, 39] },
} as const;

const { lighthouse, market, fort, mine, pier } = strait.points;
const [west, east] = strait.camps;

/** In tiles around where the camps land. Nobody is attacked there. */
export const landing = 3.2;

const land = join(
  round(...west, 4.6, 6.4),
  round(...east, 4.6, 6.4),
  round(24, 26, 7.4, 6.4),
  round(24, 14.4, 5.2, 4.4),
  round(24, 38.4, 5.2, 4.4),
  round(...market, 4.6, 3.8),
  round(...mine, 4.6, 3.8),
  way(4, west, market, lighthouse),
  way(4, east, mine, pier),
  way(4, west, [12, 34], pier),
  way(4, east, [36, 18], lighthouse),
  way(4, market, fort, mine),
  way(4, lighthouse, fort, pier),
);

/** Two landings, blue and red, and between them five places that both want. */
const battlefield = (
  sceneId: number,
  file: string,
  things: Island['things'],
  { growth, ...more }: Partial<Island> & Pick<Island, 'growth'>,
): Archipelago =>
  alone({
    sceneId,
    file,
    width: 48,
    height: 46,
    land,
    paths: join(
      ...Object.values(strait.points).map(([x, y]) => round(x, y, 2.6, 2.2)),
      way(1.5, west, market, fort, mine, east),
      way(1.5, lighthouse, fort, pier),
    ),
    clearing: join(
      ...Object.values(strait.points).map(([x, y]) => round(x, y, 3.6, 3)),
      round(...west, 3, 4),
      round(...east, 3, 4),
      way(3, west, market, fort, mine, east),
      way(3, lighthouse, fort, pier),
    ),
    things: [
      ['bannerBlue', 3.8, 23],
      ['bannerBlue', 3.8, 29.4],
      ['tent', 3, 25.4],
      ['cannon', 8.4, 30],
      ['barrels', 3.2, 27.6],
      ['bannerRed', 44.2, 23],
      ['bannerRed', 44.2, 29.4],
      ['tent', 45, 25.4],
      ['cannonballs', 39.6, 30],
      ['barrels', 44.8, 27.6],
      ...things,
    ],
    growth,
    monsters: {},
    people: {},
    // Whoever lands has a moment's peace.
    safe: join(round(...west, landing, landing), round(...east, landing, landing)),
    start: [6, 26],
    ...more,
  });

const archipelago = battlefield(
  96,
  'strait',
  [
    ['lighthouse', 21, 13.6],
    ['stall', 12.4, 18.6],
    ['melons', 17.4, 18.4],
    ['castle', 24, 22.8],
    ['lantern', 21, 25],
    ['lantern', 27, 25],
    ['oreGold', 36, 31],
    ['logs', 30.6, 30.6],
    ['shipLeft', 18, 43],
    ['crates', 27.2, 37.6],
    ['buoy', 10, 39],
    ['buoy', 38, 13],
  ],
  {
    growth: [
      { of: ['palm1', 'palm2', 'palm3'], on: 'beach', apart: 3, share: 0.6 },
      { of: ['tree2', 'bush', 'berries'], on: 'grass', apart: 2.4, share: 0.5 },
      ...beachFinds,
      flowers,
      ...waterLife,
    ],
  },
);

/** The same between lava and black rocks; beasts live where there are houses elsewhere. */
const volcano = battlefield(
  203,
  'lavaStrait',
  [
    ['lava', 19, 22],
    ['lava', 29.4, 30.6],
    ['lava', 11.6, 23.6],
    ['lava', 36.6, 29],
    ['basalt1', 20.4, 12],
    ['basalt2', 28, 12.8],
    ['basalt2', 12, 17.6],
    ['basalt1', 18, 17.8],
    ['basalt1', 30, 34.6],
    ['basalt2', 36.4, 34.4],
    ['basalt2', 20.2, 40.8],
    ['basalt1', 28, 40.6],
    ['basalt1', 29.4, 21.6],
    ['basalt2', 18.4, 30.4],
  ],
  { growth: [], beach: 99, sand: nowhere },
);

/** Places for whole crews. */
export const meetings: readonly Archipelago[] = [guildHall, archipelago, volcano];
