// The chest for whoever pays for the first time.
import '#shop/firstCharge/FirstChargeRefMgr';
import { firstCharge } from '../../balance/offers';
import { table } from '../table';
import { product, reward } from '../values';

const refId = 1;
const places = ['第一天', '第二天', '第三天'];

table('FirstChargeRef', [{ refId, day: 1, rechargeId: product('FirstChargeType', refId, firstCharge.price) }]);

table(
  'FirstChargeDailyRef',
  firstCharge.days.map(({ name, reward: [first, ...others] }, index) => ({
    refId,
    day: index + 1,
    mainReward: reward(first),
    reward: reward(...others),
    name,
    notRewardTips: places[index],
  })),
  { key: ['refId', 'day'], filled: ['mainReward'] },
);
