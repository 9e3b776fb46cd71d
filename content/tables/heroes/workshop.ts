// The smithy: what goes in, what may come out, and how luck helps.
import '#hero/equipWorkshop/EquipWorkshopRefMgr';
import { item } from '../ids';
import { table } from '../table';

const levels = [30, 40, 50, 60, 70, 80, 90, 100];

/** How much a piece takes of it for each tier, and how likely the qualities from white to red are. */
const materials = {
  stone: { takes: 10, weights: [50, 30, 15, 5, 0, 0] },
  magnet: { takes: 3, weights: [0, 45, 35, 16, 4, 0] },
  comet: { takes: 1, weights: [0, 0, 50, 35, 13, 2] },
} as const;

const rows = Object.entries(materials).map(([name, material]) => ({ refId: item(name as 'stone'), ...material }));
const forAll = <T>(make: (row: (typeof rows)[number], level: number, tier: number) => T[]) =>
  rows.flatMap(row => levels.flatMap((level, index) => make(row, level, index + 1)));

table(
  'EquipWorkshopLevelRef',
  levels.map(level => ({ level })),
  { key: ['level'] },
);
table(
  'EquipWorkshopItemRef',
  rows.map(({ refId }) => ({ refId })),
  { key: [], names: { refId: 'ItemRef' } },
);
table(
  'EquipWorkshopCostRef',
  forAll(({ refId, takes }, level, tier) => [{ refId, level, num: takes * tier }]),
  { key: ['refId', 'level'], names: { refId: 'ItemRef' } },
);
table(
  'EquipWorkshopProShowRef',
  forAll(({ refId, weights }, level) =>
    weights.flatMap((weight, assignOrder) => (weight ? [{ refId, level, assignOrder, weight }] : [])),
  ),
  { key: ['refId', 'level', 'assignOrder'], names: { refId: 'ItemRef' } },
);
/** A forge brings a point; the last round comes again and again. */
table('EquipWorkshopLuckyRef', [
  { refId: 1, score: 10, assignOrder: 3 },
  { refId: 2, score: 20, assignOrder: 3 },
  { refId: 3, score: 30, assignOrder: 4 },
]);
