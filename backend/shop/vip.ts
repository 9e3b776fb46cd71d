import { ConditionType } from '#frame/enums/ConditionType';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import type { VipChallengeCountRef } from '#shop/vip/VipRefMgr';
import type { Context } from '../Context';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { reach } from '../progress';

/** VIP levels, which grow with what is paid: their gifts, and the attempts that can be bought at each. */
export const vipFeature = new Feature('vip');

const data = vipFeature.data({
  /** By the item that counts the attempts. */
  boughtToday: {} as Record<number, number>,
  gifts: [] as number[],
  /** Chosen multiples of rewards, by `EInsType`. */
  multiples: {} as Record<number, number>,
});

vipFeature.on('daily', player => {
  data(player).boughtToday = {};
});

vipFeature.on('given', (player, context) => {
  const held = context.countOf(EItemRefId.VipExp);
  const reached = context.world.tables.VipLevelRef?.findLast(({ vipScore }) => held >= vipScore)?.refId ?? 0;
  const own = profile(player);
  if (reached <= own.vipLevel) return;
  own.vipLevel = reached;
  context.push(CmdCode.PlayerInfoBc, { attrs: [{ key: 'vipLevel', type: 'int64', int64Value: reached }] });
  reach(context, ConditionType.VipLevel, 0, reached);
});

/** The rows of the player's level: what he can buy beyond the free attempts. */
const attemptsOf = ({ world, player }: Context): VipChallengeCountRef[] =>
  world.tables.VipChallengeCountRef?.filter(({ refId }) => refId === profile(player).vipLevel) ?? [];

vipFeature.handle(CmdCode.VipChallengeCountInfo, (player, _, context) => {
  const { boughtToday, gifts } = data(player);
  const infos = attemptsOf(context).map(({ itemRefId }) => ({ itemRefId, dailyBuyCount: boughtToday[itemRefId] ?? 0 }));
  return { infos, rewardVipRefIds: gifts, dailyGiftRefIds: [], lastTime: context.now() };
});

vipFeature.handle(CmdCode.VipChallengeCountBuy, (player, { itemRefId, count }, context) => {
  const row = attemptsOf(context).find(each => each.itemRefId === itemRefId) ?? context.fail(ErrorCode.NotFound);
  const { boughtToday } = data(player);
  const before = boughtToday[itemRefId] ?? 0;
  if (!(Number.isInteger(count) && count > 0)) return context.fail(ErrorCode.BadRequest);
  if (before + count > row.canBuyLimit) return context.refuse('今天不能再买了');
  const prices = context.world.tables.ActivityCopyPriceRef?.filter(({ type }) => type === row.priceType) ?? [];
  for (let time = before + 1; time <= before + count; time++) {
    context.pay((prices.find(price => price.time === time) ?? prices.at(-1))?.cost ?? '');
    context.give(row.reward);
  }
  boughtToday[itemRefId] = before + count;
  return { countInfo: { itemRefId, dailyBuyCount: before + count } };
});

vipFeature.handle(CmdCode.VipReward, (player, { refId }, context) => {
  const row = context.world.tables.VipLevelRef?.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  const { gifts } = data(player);
  if (profile(player).vipLevel < refId || gifts.includes(refId)) return context.fail(ErrorCode.NotAllowed);
  context.pay(row.cost);
  gifts.push(refId);
  return { reward: context.give(row.vipGift) };
});

/** No level has one so far. */
vipFeature.handle(CmdCode.VipDailyGift, (_player, _request, context) => context.fail(ErrorCode.NotFound));

/** For how many tries at once the player goes into fights of a kind. */
export const multipleOf = (player: Player, type: number): number => data(player).multiples[type] ?? 1;

vipFeature.handle(CmdCode.VipMultiRewardInfo, player => ({
  infos: Object.entries(data(player).multiples).map(([type, times]) => ({ type: Number(type), times })),
}));

vipFeature.handle(CmdCode.VipMultiRewardSet, (player, { type, times }, context) => {
  const rows = context.world.tables.VipMultiRewardRef?.filter(row => row.type === type) ?? [];
  const isAllowed = rows.some(({ count, vipLevel }) => count === times && vipLevel <= profile(player).vipLevel);
  if (times !== 1 && !isAllowed) return context.fail(ErrorCode.NotAllowed);
  data(player).multiples[type] = times;
  return { info: { type, times } };
});
