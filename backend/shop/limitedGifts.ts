import { ConditionType } from '#frame/enums/ConditionType';
import { ELimitTimeGiftCondType } from '#frame/enums/shared';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { LimitTimeGiftRewardRef } from '#shop/limitTimeGift/LimitTimeGiftRefMgr';
import { firstCharge, limitedFrom } from '../../content/balance/offers';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { hasFirstCharge } from './firstCharge';
import { offer } from './pay';

/**
 * Gifts that are there for a short while after something has happened. They come up by themselves, so they keep out of
 * the way: one a day at most, none to newcomers, and none in a visit in which the first charge has come up or is about to.
 */
export const limitedGiftsFeature = new Feature('limitedGifts');

const data = limitedGiftsFeature.data({
  gifts: [] as net.CmdLimitTimeGiftVO[],
  /** The day of the last one. */
  day: 0,
  /** What has happened at a bad moment, by `ELimitTimeGiftCondType`; 0 for nothing. */
  due: 0,
  /** The highest level so far. */
  level: 0,
});

const visit = limitedGiftsFeature.memory(() => ({ hasSeenOffer: false, since: 0 }));

const firstMinutes = 30 * 60_000;
/** Who loses a fight needs a gift more than who has had good news: that waits so long in each visit. */
const patience = 10 * 60_000;
/** So many levels may be gained in a visit. */
const near = 2;

limitedGiftsFeature.on('entered', (player, context) => {
  Object.assign(visit(player), { hasSeenOffer: false, since: context.now() });
});

/** The first charge comes up by itself at some levels. */
const isCloseToFirstCharge = (player: Player, level: number) =>
  !hasFirstCharge(player) && firstCharge.showAt.some(each => each > level && each <= level + near);

function isGoodMoment(context: Context): boolean {
  const { player } = context;
  const { level, createTime } = profile(player);
  return (
    level >= limitedFrom &&
    player.isOnline &&
    !visit(player).hasSeenOffer &&
    !isCloseToFirstCharge(player, level) &&
    data(player).day !== dayOf(context.now()) &&
    context.now() - createTime >= firstMinutes
  );
}

const openGifts = (context: Context) => {
  const own = data(context.player);
  own.gifts = own.gifts.filter(gift => context.now() < endOf(context, gift));
  return own.gifts;
};
const endOf = (context: Context, { refId, startTime }: net.CmdLimitTimeGiftVO) =>
  startTime + context.row('LimitTimeGiftRef', refId).continueTime * 1000;

function offerGift(context: Context, condition: number) {
  const row = context.world.tables.LimitTimeGiftRef?.find(({ conditionType }) => conditionType === condition);
  if (!row) return;
  const gift = { refId: row.refId, startTime: context.now(), index: 1 };
  const own = data(context.player);
  own.gifts = [...openGifts(context).filter(({ refId }) => refId !== row.refId), gift];
  own.day = dayOf(context.now());
  own.due = 0;
  visit(context.player).hasSeenOffer = true;
  context.push(CmdCode.LimitTimeGiftUpdateBc, { changeInfo: [gift] });
}

limitedGiftsFeature.handle(CmdCode.LimitTimeGiftInfo, (_player, _request, context) => ({
  giftInfo: openGifts(context),
}));

/** Only the client knows of a fight that was lost on the islands. All else is seen here. */
limitedGiftsFeature.handle(CmdCode.LimitTimeGiftActive, (_, { conditionType }, context) => {
  if (conditionType === ELimitTimeGiftCondType.Failed && isGoodMoment(context)) offerGift(context, conditionType);
});

limitedGiftsFeature.on('progressed', (player, context, type) => {
  const own = data(player);
  const { level } = profile(player);
  if (type === ConditionType.Level) {
    const passes = (each: number) => own.level < each && each <= level;
    if (!hasFirstCharge(player) && firstCharge.showAt.some(passes)) visit(player).hasSeenOffer = true;
    if (passes(limitedFrom)) own.due = ELimitTimeGiftCondType.PlayerLevel;
    own.level = level;
  } else if (type === ConditionType.Hero && level >= limitedFrom) own.due = ELimitTimeGiftCondType.GetGeneral;
  else if (own.due && context.now() - visit(player).since >= patience && isGoodMoment(context))
    offerGift(context, own.due);
});

/** One that is there, with its price; refuses all else. */
function giftOf(context: Context, wanted: (row: LimitTimeGiftRewardRef) => boolean) {
  const rows = context.world.tables.LimitTimeGiftRewardRef ?? [];
  for (const gift of openGifts(context)) {
    const row = rows.find(each => each.refId === gift.refId && each.index === gift.index);
    if (row && wanted(row)) return { gift, row };
  }
  return context.fail(ErrorCode.ActivityOver);
}

function deliver(context: Context, { gift, row }: ReturnType<typeof giftOf>) {
  const own = data(context.player);
  own.gifts = own.gifts.filter(each => each !== gift);
  return context.give(row.reward);
}

limitedGiftsFeature.handle(CmdCode.LimitTimeGiftBuy, (_, { refId }, context) => {
  const found = giftOf(context, row => row.refId === refId);
  if (!found.row.buyConsume) return context.fail(ErrorCode.NotAllowed);
  context.pay(found.row.buyConsume);
  return { giftInfo: found.gift, reward: deliver(context, found) };
});

offer(net.CmdPayType.LimitTimeGift, {
  products: ({ LimitTimeGiftRewardRef = [], LimitTimeGiftRef = [] }) =>
    LimitTimeGiftRewardRef.filter(({ productId }) => productId).map(({ productId, refId }) => ({
      rechargeId: productId,
      name: LimitTimeGiftRef.find(row => row.refId === refId)!.name,
    })),
  check: (context, order) => void giftOf(context, ({ productId }) => productId === order.productId),
  grant(context, order) {
    const found = giftOf(context, ({ productId }) => productId === order.productId);
    context.push(CmdCode.LimitTimeGiftRechargeBc, { changeInfo: found.gift, reward: deliver(context, found) });
  },
});

/** For testers: one of `ELimitTimeGiftCondType`, at once. */
limitedGiftsFeature.command('limitedGift', (_, condition, context) =>
  offerGift(context, Number(condition) || ELimitTimeGiftCondType.Failed),
);
