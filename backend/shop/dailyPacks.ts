import { OneGiftType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { OneYuanGiftRewardRef } from '#shop/oneYuan/OneYuanrRefMgr';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { openTimeOf } from '../login/servers';
import { profile } from '../player/player';
import { offer } from './pay';

/** The small packs of each day. */
export const dailyPacksFeature = new Feature('dailyPacks');

const data = dailyPacksFeature.data({ day: 0, counts: {} as Record<number, number>, freeUntil: 0 });

/** Every day begins anew. */
function packsOf(context: Context) {
  const kept = data(context.player);
  const today = dayOf(context.now());
  if (kept.day !== today) Object.assign(kept, { day: today, counts: {} });
  return kept;
}

function describe(context: Context) {
  const { counts, freeUntil } = packsOf(context);
  const known = new Set([...Object.keys(counts).map(Number), ...todays(context).map(({ refId }) => refId)]);
  const gifts = [...known].map(refId => ({ refId, count: boughtOf(context, refId) }));
  return { gifts: gifts.filter(({ count }) => count > 0), expiredTime: freeUntil };
}

function todays(context: Context): OneYuanGiftRewardRef[] {
  const { serverId } = profile(context.player);
  const day = dayOf(context.now()) - dayOf(openTimeOf(context.world, serverId)) + 1;
  const rows = context.world.tables.OneYuanGiftRewardRef ?? [];
  return rows.filter(({ openMin, openMax }) => openMin <= day && (openMax < 0 || day <= openMax));
}

const giftOf = ({ world }: Context, refId: number) => world.tables.OneYuanGiftRef?.find(row => row.refId === refId);

/** Whoever has bought the day's whole set has bought each of its packs once. */
function boughtOf(context: Context, refId: number): number {
  const { counts } = packsOf(context);
  const rows = todays(context);
  const gift = giftOf(context, refId);
  const isInSet = gift?.type === OneGiftType.Normal && !!rows.find(row => row.refId === refId)?.productId;
  const hasSet = rows.some(row => counts[row.refId] && giftOf(context, row.refId)?.type === OneGiftType.Special);
  return Math.min(gift?.count ?? 0, (counts[refId] ?? 0) + Number(isInSet && hasSet));
}

function check(context: Context, row: OneYuanGiftRewardRef | undefined): OneYuanGiftRewardRef {
  const gift = row && giftOf(context, row.refId);
  if (!gift) return context.fail(ErrorCode.NotFound);
  if (boughtOf(context, gift.refId) >= gift.count) return context.refuse('该礼包已售罄');
  return row;
}

function deliver(context: Context, { refId, reward }: OneYuanGiftRewardRef) {
  const { counts } = packsOf(context);
  counts[refId] = (counts[refId] ?? 0) + 1;
  return context.give(reward);
}

dailyPacksFeature.handle(CmdCode.OneYuanGifts, (_player, _request, context) => describe(context));

dailyPacksFeature.handle(CmdCode.OneYuanGiftReward, (_, { refId }, context) => {
  const row = check(
    context,
    todays(context).find(each => each.refId === refId),
  );
  const isFree = !row.productId || context.now() < packsOf(context).freeUntil;
  return isFree ? { reward: deliver(context, row) } : context.fail(ErrorCode.NotAllowed);
});

offer(net.CmdPayType.OneYuanGift, {
  products: ({ OneYuanGiftRewardRef = [], OneYuanGiftRef = [] }) =>
    OneYuanGiftRewardRef.filter(({ productId }) => productId > 0).map(({ refId, productId }) => {
      const isWhole = OneYuanGiftRef.find(row => row.refId === refId)?.type === OneGiftType.Special;
      return { rechargeId: productId, name: isWhole ? '今日全套礼包' : '每日特惠礼包' };
    }),
  check: (context, { productId }) =>
    void check(
      context,
      todays(context).find(row => row.productId === productId),
    ),
  grant(context, { productId }) {
    const row = todays(context).find(each => each.productId === productId)!;
    const reward = deliver(context, row);
    context.push(CmdCode.OneYuanGiftRewardBc, { refId: row.refId, reward, ...describe(context) });
  },
});

/** All packs are free for so many minutes. */
dailyPacksFeature.command('freePacks', (_, minutes, context) => {
  packsOf(context).freeUntil = context.now() + Number(minutes || 10) * 60_000;
});
