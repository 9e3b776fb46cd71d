// Packs that one may have so many of in a week, in a month, or ever. Each shop begins with a present.
import { EShopId } from '#shop/shop/EShop';
import { product } from '../values';
import { type Offer, sells } from './shops';

let number = 0;
/** For money. */
const paid = (price: number, offer: Omit<Offer, 'productId' | 'price'>): Offer => ({
  ...offer,
  productId: product('ShopItemRecharge', ++number, price),
});

sells(EShopId.Week, [
  {
    name: '每周见面礼',
    quality: 1,
    gives: [
      ['recruit-order', 1],
      ['share', 1],
    ],
    limit: [1, 'Week'],
  },
  {
    name: '水手补给',
    quality: 2,
    gives: [
      ['haul', 3],
      ['share', 3],
    ],
    price: 128,
    limit: [2, 'Week'],
  },
  paid(6, {
    name: '每周招募礼包',
    quality: 3,
    gives: [
      ['recruit-order', 2],
      ['diamond', 30],
    ],
    limit: [2, 'Week'],
  }),
  paid(30, {
    name: '每周升星礼包',
    quality: 4,
    gives: [
      ['star-stone', 60],
      ['diamond', 300],
    ],
    limit: [2, 'Week'],
  }),
  paid(68, {
    name: '每周宝箱礼包',
    quality: 4,
    gives: [
      ['chest-gold', 5],
      ['recruit-order', 20],
      ['diamond', 680],
    ],
    limit: [1, 'Week'],
  }),
]);

sells(EShopId.Monthly, [
  {
    name: '每月见面礼',
    quality: 2,
    gives: [
      ['recruit-order', 1],
      ['talent-leaf', 5],
    ],
    limit: [1, 'Month'],
  },
  {
    name: '远航储备',
    quality: 3,
    gives: [
      ['haul', 10],
      ['share', 10],
      ['star-stone', 20],
    ],
    price: 680,
    limit: [2, 'Month'],
  },
  paid(68, {
    name: '每月船员礼包',
    quality: 4,
    gives: [
      ['hero-choice', 20],
      ['recruit-order', 20],
      ['diamond', 680],
    ],
    limit: [2, 'Month'],
  }),
  paid(128, {
    name: '每月深渊礼包',
    quality: 5,
    gives: [
      ['chest-purple', 3],
      ['star-stone', 120],
      ['diamond', 1280],
    ],
    limit: [2, 'Month'],
  }),
]);

sells(EShopId.Lifetime, [
  {
    name: '起航礼',
    quality: 3,
    gives: [
      ['recruit-order', 2],
      ['pouch-gold', 1],
    ],
    limit: [1, 'Lifetime'],
  },
  paid(1, {
    name: '一枚铜板礼包',
    quality: 3,
    gives: [
      ['star-stone', 2],
      ['diamond', 10],
    ],
    limit: [1, 'Lifetime'],
  }),
  paid(30, {
    name: '新船长礼包',
    quality: 4,
    gives: [
      ['hero-choice', 15],
      ['star-stone', 30],
      ['diamond', 300],
    ],
    limit: [1, 'Lifetime'],
  }),
  paid(98, {
    name: '七海船长礼包',
    quality: 5,
    gives: [
      ['gift-orange', 2],
      ['scroll-red', 3],
      ['diamond', 980],
    ],
    limit: [1, 'Lifetime'],
  }),
]);
