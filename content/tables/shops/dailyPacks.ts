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
    numbered.map(({ refId, gives, price }) => ({
      refId,
      openMin,
      openMax,
      reward: reward(...gives),
      productId: price ? product('OneYuanGift', ++number, price) : 0,
    })),
  );
}

packs(1, 7, [
  {
    gives: [
      ['gold', 2000],
      ['recruit-order', 1],
    ],
  },
  {
    price: 1,
    gives: [
      ['recruit-order', 3],
      ['diamond', 20],
      ['pouch-gold', 5],
    ],
  },
  {
    price: 3,
    count: 2,
    gives: [
      ['star-stone', 10],
      ['diamond', 40],
      ['potion-blue', 5],
    ],
  },
  {
    price: 6,
    count: 2,
    gives: [
      ['recruit-order', 8],
      ['diamond', 80],
      ['pouch-red', 2],
    ],
  },
  {
    price: 8,
    whole: true,
    gives: [
      ['recruit-order', 11],
      ['star-stone', 10],
      ['diamond', 180],
      ['chest-gold', 1],
    ],
  },
]);

packs(8, -1, [
  {
    gives: [
      ['pouch-gold', 5],
      ['recruit-order', 1],
    ],
  },
  {
    price: 1,
    gives: [
      ['pet-feed', 20],
      ['mount-feed', 20],
      ['diamond', 20],
    ],
  },
  {
    price: 3,
    count: 2,
    gives: [
      ['star-stone', 12],
      ['diamond', 40],
      ['pouch-red', 2],
    ],
  },
  {
    price: 6,
    count: 2,
    gives: [
      ['recruit-order', 8],
      ['diamond', 80],
      ['pouch-red', 5],
    ],
  },
  {
    price: 8,
    whole: true,
    gives: [
      ['recruit-order', 10],
      ['star-stone', 15],
      ['diamond', 180],
      ['chest-gold', 1],
    ],
  },
]);
