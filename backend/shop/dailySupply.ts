import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { dailySupply } from '../../content/balance/offers';
import { planOf } from '../../content/balance/week';
import { product, reward } from '../../content/tables/values';
import {
  activityDay,
  activityOf,
  planActivity,
  roundOf,
  roundsOf,
  runningOf,
  sendLeftovers,
} from '../activity/activities';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { offer } from './pay';

/** Paid once, something each day. */
export const dailySupplyFeature = new Feature('dailySupply');

const { DailySupply } = net.CmdEnumActivityType;
const productId = product('DailySupplyType', 1, dailySupply.price);

const data = dailySupplyFeature.data({} as Record<string, net.CmdDailySupplyInfo>);

const standing = (context: Context, info: net.CmdDynamicActivityInfo) =>
  roundOf(data(context.player), info, () => ({ pay: false, days: [] }));

dailySupplyFeature.handle(CmdCode.DailySupplyInfo, (_, { activityId }, context) => ({
  info: standing(context, activityOf(context, activityId, DailySupply).info),
}));

/** All that has come by now, at once. */
dailySupplyFeature.handle(CmdCode.DailySupplySign, (_, { activityId }, context) => {
  const { info, rowsOf } = activityOf(context, activityId, DailySupply);
  const round = standing(context, info);
  const today = activityDay(context, info);
  const due = rowsOf('dailySupplyRewardRef').filter(({ refId }) => refId <= today && !round.days.includes(refId));
  if (!round.pay || !due.length) return context.fail(ErrorCode.NothingToTake);
  round.days.push(...due.map(({ refId }) => refId));
  return { info: round, reward: context.give(due.map(row => row.reward).join('#')) };
});

function current(context: Context) {
  const info = runningOf(context, DailySupply) ?? context.fail(ErrorCode.ActivityOver);
  const round = standing(context, info);
  return round.pay ? context.fail(ErrorCode.SoldOut) : round;
}

offer(net.CmdPayType.DailySupplyType, {
  products: () => [{ rechargeId: productId, name: planOf('DailySupply').name }],
  check: context => void current(context),
  grant(context) {
    const info = Object.assign(current(context), { pay: true });
    context.push(CmdCode.DailySupplyChargeBc, { info, reward: context.give(reward(dailySupply.reward)) });
  },
});

dailySupplyFeature.on('daily', (player, context) => {
  for (const { activity, round, isOver } of roundsOf(context, data(player))) {
    const left = dailySupply.days.filter((_, index) => !round.days.includes(index + 1)).map(gift => reward(gift));
    if (isOver && round.pay) sendLeftovers(context, activity.name, left);
  }
});

planActivity({
  id: 'daily-supply',
  type: DailySupply,
  ...planOf('DailySupply'),
  tables: {
    dailySupplyConfigRef: [{ productId, reward: reward(dailySupply.reward) }],
    dailySupplyRewardRef: dailySupply.days.map((gift, index) => ({ refId: index + 1, reward: reward(gift) })),
  },
});
