// Gifts that are offered for a short while, when something has happened.
import { ELimitTimeGiftCondType } from '#frame/enums/shared';
import '#shop/limitTimeGift/LimitTimeGiftRefMgr';
import { type Gift, worthOf } from '../../balance/gifts';
import { diamondsFor, limitedFor, limitedGifts } from '../../balance/offers';
import { table } from '../table';
import { product, reward } from '../values';

table(
  'LimitTimeGiftRef',
  limitedGifts.map(({ name, desc, condition }, index) => ({
    refId: index + 1,
    name,
    desc,
    continueTime: limitedFor,
    conditionType: ELimitTimeGiftCondType[condition as keyof typeof ELimitTimeGiftCondType],
  })),
);

const forGoods = 1;
const forMoney = 2;

table(
  'LimitTimeGiftRewardRef',
  (limitedGifts as readonly { gifts: Gift[]; cost?: number; price?: number }[]).map(
    ({ gifts, cost = 0, price = 0 }, index) => ({
      refId: index + 1,
      index: 1,
      reward: reward(...gifts),
      buyType: cost ? forGoods : forMoney,
      buyConsume: cost ? reward(['bound-diamond', cost]) : '',
      productId: price ? product('LimitTimeGift', index + 1, price) : 0,
      discount: Math.round((100 * worthOf(gifts)) / (cost || diamondsFor(price))),
    }),
  ),
  { key: ['refId', 'index'], filled: ['reward'] },
);
