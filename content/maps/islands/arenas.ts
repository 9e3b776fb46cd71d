import type { Archipelago, Island } from '../Island';
import { join, moved, nowhere, round } from '../shapes';
import { beachFinds, waterLife } from './growth';

type Arena = Pick<Island, 'sceneId' | 'file' | 'land' | 'things'> & Partial<Island>;

/** Places to fight in: their middle is bare, and a phone's screen shows them from shore to shore. */
const arena = (island: Arena): Archipelago => ({
  group: island.sceneId,
  islands: [
    {
      left: 0,
      top: 0,
      island: {
        width: 24,
        height: 32,
        growth: [...beachFinds, ...waterLife],
        clearing: round(12, 15, 4.6, 7),
        monsters: {},
        people: {},
        start: [12, 15],
        ...island,
      },
    },
  ],
});

/** So much sea lies in the north that whoever stands on that shore is not at the upper edge of his screen. */
const northSea = 6;

const southward = ({ land, clearing, safe, things, start = [0, 0], ...island }: Arena): Arena => ({
  ...island,
  height: 32 + northSea,
  land: moved(land, 0, northSea),
  clearing: clearing && moved(clearing, 0, northSea),
  safe: safe && moved(safe, 0, northSea),
  things: things.map(([thing, x, y]) => [thing, x, y + northSea]),
  start: [start[0], start[1] + northSea],
});

/** A green islet with a sandy shore. */
const islet = arena({
  sceneId: 91,
  file: 'islet',
  land: round(12, 15, 6.1, 8.4),
  beach: 1.7,
  things: [
    ['palm1', 7.5, 9.2],
    ['palm3', 17, 9.8],
    ['barrels', 7.4, 22.2],
    ['flowerRed', 9.8, 20.6],
    ['flowerWhite', 11.8, 11.4],
    ['sailboat', 16.6, 25],
  ],
});

/** Warm sand between black rocks and lava. */
const crater = arena({
  sceneId: 92,
  file: 'crater',
  land: round(12, 15, 9.6, 13),
  beach: 99,
  sand: nowhere,
  growth: [],
  things: [
    ['lava', 16.5, 10.7],
    ['lava', 7.9, 23.4],
    ['basalt1', 17.2, 12.4],
    ['basalt2', 14.6, 9.9],
    ['basalt2', 7.2, 19.6],
    ['basalt1', 16.6, 22.6],
    ['oreGem', 17.2, 20.2],
    ['oreGem', 8.6, 10.4],
  ],
});

/** High above the sea, with lanterns around. */
const towerRoof = arena({
  sceneId: 93,
  file: 'towerRoof',
  land: round(12, 15, 6.4, 8.6),
  beach: 99,
  sand: nowhere,
  growth: [],
  things: [
    ['lantern', 8, 9.4],
    ['lantern', 16, 9.4],
    ['lantern', 7.2, 20.4],
    ['lantern', 16.8, 20.4],
    ['arch', 12, 8],
    ['cannon', 9.4, 22],
    ['cannonballs', 10.8, 22.3],
    ['crates', 14.8, 21.8],
  ],
});

/** Where captains meet: sand, fences, and whatever the crowd has left lying there. */
const ring = arena({
  sceneId: 94,
  file: 'ring',
  land: round(12, 15, 8, 10.6),
  beach: 99,
  sand: nowhere,
  growth: [],
  things: [
    ['fence', 8.4, 7.4],
    ['fence', 10.4, 6.8],
    ['arch', 12, 6.6],
    ['fence', 13.6, 6.8],
    ['fence', 15.6, 7.4],
    ['umbrella', 6.4, 10],
    ['umbrella', 17.6, 10],
    ['barrels', 6, 20],
    ['melons', 17.8, 20.4],
    ['fence', 9.4, 23.8],
    ['fence', 11.6, 24.4],
    ['fence', 13.8, 23.8],
  ],
});

/** A sandbank that many ships can reach: room for twenty crews around one beast, and the landing in the south. */
const sandbank = arena(
  southward({
    sceneId: 201,
    file: 'sandbank',
    width: 32,
    land: join(round(16, 12, 10.4, 10), round(16, 20, 6, 5)),
    beach: 99,
    sand: nowhere,
    clearing: join(round(16, 12, 8.6, 8.4), round(16, 19, 4, 4)),
    things: [
      ['sailboat', 9.2, 24],
      ['canoe', 22.6, 24.2],
      ['barrels', 12, 21.4],
      ['crates', 20, 21.6],
      ['bannerBlue', 11.4, 18.4],
      ['bannerBlue', 20.6, 18.4],
      ['palm1', 7.4, 8.4],
      ['palm3', 24.8, 9],
      ['palm2', 7.2, 15],
      ['rock1', 24.6, 16],
    ],
    start: [16, 18.6],
  }),
);

/** Nobody's island. Whoever lands is safe as long as he stays behind the banners. */
const noMansRock = arena(
  southward({
    sceneId: 202,
    file: 'noMansRock',
    width: 32,
    land: join(round(16, 12, 10.4, 10), round(16, 21, 6.4, 5.6)),
    beach: 99,
    sand: nowhere,
    growth: [],
    safe: round(16, 22.4, 6, 3.4),
    clearing: join(round(16, 12, 8.6, 8.4), round(16, 20.6, 4.6, 4.6)),
    things: [
      ['bannerRed', 11.4, 19],
      ['bannerRed', 20.6, 19],
      ['tent', 12.2, 23],
      ['barrels', 20, 23.4],
      ['basalt1', 7.6, 6.4],
      ['basalt2', 24.4, 7.6],
      ['basalt2', 7.4, 16.4],
      ['basalt1', 24.4, 17.4],
      ['lava', 8.6, 11.2],
      ['lava', 24.2, 11.3],
      ['shipLeft', 9, 28],
    ],
    start: [16, 21.6],
  }),
);

export const arenas: readonly Archipelago[] = [islet, crater, towerRoof, ring, sandbank, noMansRock];
