// Cards for a month.
import { EMonthlyCardEffect } from '#frame/enums/client';
import '#shop/monthCard/MonthlyCardRefMgr';
import { monthlyCards } from '../../balance/offers';
import { table } from '../table';
import { product, reward } from '../values';

const rights = [
  ['买一次，收三十天', '绑钻天天有，不用跑腿'],
  ['自动跳过所有广告', '野外宝箱可以双倍打开'],
];
const firstId = 10001;
const adFree = firstId + 1;

table(
  'MonthlyCardRef',
  monthlyCards.map(({ name, price, days, mainReward, dailyReward }, index) => ({
    refId: firstId + index,
    name,
    privilege: '',
    imgBg: '',
    productId: product('MonthlyCard', index + 1, price),
    extSecond: 0,
    days,
    mainReward: reward(mainReward),
    dailyReward: reward(...dailyReward),
    descName: '',
    desc: rights[index],
  })),
  { filled: ['mainReward', 'dailyReward'] },
);

table('MonthlyCardEffectRef', [{ refId: adFree, type: EMonthlyCardEffect.Effect1, effect: 0 }], {
  key: ['type'],
  names: { refId: 'MonthlyCardRef' },
});
