import { OneGiftType } from '#frame/enums/shared';
// The small packs of each day, by days since the server opened; all of a day's packs together cost less.
import type { ItemName } from '../ids';
import { table } from '../table';
import { product, reward } from '../values';

type Piece = readonly [thing: ItemName, count: number];

interface Pack {
  gives: readonly Piece[];
  /** In money; nothing is always free. */
  price?: number;
  count?: number;
  whole?: true;
}

/** What all packs of a day that cost something hold together, each once. */
function sumOf(rows: readonly Pack[]): Piece[] {
  const sum = new Map<ItemName, number>();
  for (const { gives, price, whole } of rows)
    if (price && !whole) for (const [thing, count] of gives) sum.set(thing, (sum.get(thing) ?? 0) + count);
  return [...sum];
}

let number = 0;

function packs(openMin: number, openMax: number, rows: readonly Pack[]) {
  const numbered = rows.map((row, index) => ({ refId: openMin * 100 + index + 1, ...row }));
  table(
    'OneYuanGiftRef',
    numbered.map(({ refId, count = 1, whole }) => ({
      refId,
      type: whole ? OneGiftType.Special : OneGiftType.Normal,
      count,
    })),
  );
  table(
    'OneYuanGiftRewardRef',
    numbered.map(({ refId, gives, price, whole }) => ({
      refId,
      openMin,
      openMax,
      reward: reward(...(whole ? sumOf(rows) : gives)),
      productId: price ? product('OneYuanGift', ++number, price) : 0,
    })),
  );
}

const weekOne: readonly Pack[] = [
  {
    gives: [
      ['gold', 500],
      ['recruit-order', 1],
    ],
  },
  {
    price: 1,
    gives: [
      ['star-stone', 1],
      ['diamond', 10],
    ],
  },
  {
    price: 3,
    count: 2,
    gives: [
      ['recruit-order', 1],
      ['diamond', 10],
    ],
  },
  {
    price: 6,
    count: 2,
    gives: [
      ['recruit-order', 2],
      ['diamond', 30],
    ],
  },
  { price: 8, whole: true, gives: [] },
];
packs(1, 7, weekOne);

packs(8, -1, [
  {
    gives: [
      ['share', 1],
      ['recruit-order', 1],
    ],
  },
  {
    price: 1,
    gives: [
      ['pet-feed', 4],
      ['mount-feed', 4],
      ['diamond', 10],
    ],
  },
  ...weekOne.slice(2),
]);
