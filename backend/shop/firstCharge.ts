import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { Tables } from '../World';
import { firstInfos, offer } from './pay';

/** Paid once, its gifts come over some days and are taken in their order. */
export const firstChargeFeature = new Feature('firstCharge');

const data = firstChargeFeature.data({} as Record<number, net.CmdFirstInfo>);

firstInfos.of = player => Object.values(data(player));

export const hasFirstCharge = (player: Player): boolean => Object.keys(data(player)).length > 0;

firstChargeFeature.handle(CmdCode.RewardFirstCharge, (player, { refId, days }, context) => {
  const info = data(player)[refId] ?? context.fail(ErrorCode.NotAllowed);
  const row = context.world.tables.FirstChargeDailyRef?.find(each => each.refId === refId && each.day === days);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (info.days.includes(days)) return context.fail(ErrorCode.AlreadyTaken);
  const today = dayOf(context.now()) - dayOf(info.activeTimes) + 1;
  if (days > today || days !== info.days.length + 1) return context.fail(ErrorCode.NothingToTake);
  info.days.push(days);
  return { firstInfo: info, reward: context.give([row.mainReward, row.reward].filter(Boolean).join('#')) };
});

const offerOf = ({ FirstChargeRef = [] }: Tables, productId: number) =>
  FirstChargeRef.find(({ rechargeId }) => rechargeId === productId)!;

function check(context: Context, productId: number) {
  const { refId } = offerOf(context.world.tables, productId);
  return data(context.player)[refId] ? context.fail(ErrorCode.SoldOut) : refId;
}

offer(net.CmdPayType.FirstChargeType, {
  products: ({ FirstChargeRef = [] }) =>
    FirstChargeRef.filter(({ rechargeId }) => rechargeId).map(({ rechargeId }) => ({ rechargeId, name: '首充好礼' })),
  check: (context, { productId }) => void check(context, productId),
  grant(context, { productId }) {
    const refId = check(context, productId);
    const info = { refId, rechargeTimes: 1, activeTimes: context.now(), days: [] };
    data(context.player)[refId] = info;
    context.push(CmdCode.RechargeFirstInfoBc, { infos: [info] });
  },
});
