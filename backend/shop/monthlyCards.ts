import { EMonthlyCardEffect } from '#frame/enums/client';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { MonthlyCardRef } from '#shop/monthCard/MonthlyCardRefMgr';
import { sendLeftovers } from '../activity/activities';
import type { Context } from '../Context';
import { dayLength, dayOf } from '../calendar';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import type { Tables } from '../World';
import { doubles } from '../world/boxes';
import { offer } from './pay';

/** Cards for a month: something at once, something each day, and a right. */
export const monthlyCardsFeature = new Feature('monthlyCards');

interface Card {
  since: number;
  rewarded: boolean;
  /** Daily gifts that he has had, by hand or by mail. */
  gifts: number;
}

const data = monthlyCardsFeature.data({ cards: {} as Record<number, Card> });

function describe(player: Player, refId: number): net.CmdMonthlyCardVO {
  const { since = 0, rewarded = false } = data(player).cards[refId] ?? {};
  return { refId, effectTime: since, rewarded, functionTime: 0 };
}

function isActive(context: Context, refId: number): boolean {
  const card = data(context.player).cards[refId];
  return !!card && context.now() < card.since + context.row('MonthlyCardRef', refId).days * dayLength;
}

monthlyCardsFeature.handle(CmdCode.MonthlyCardInfo, (player, _, { world }) => ({
  monthlyCards: (world.tables.MonthlyCardRef ?? []).map(({ refId }) => describe(player, refId)),
}));

/** The first one a day after the purchase, then one each day. */
monthlyCardsFeature.handle(CmdCode.MonthlyCardReward, (player, { refId }, context) => {
  const row = context.row('MonthlyCardRef', refId);
  const card = data(player).cards[refId];
  if (!card || !isActive(context, refId)) return context.fail(ErrorCode.NotAllowed);
  if (card.rewarded) return context.fail(ErrorCode.AlreadyTaken);
  if (context.now() < card.since + dayLength) return context.refuse('明日可领');
  card.rewarded = true;
  card.gifts++;
  return { reward: context.give(row.dailyReward) };
});

/** What nobody took by midnight comes by mail: each card has as many gifts as days. */
monthlyCardsFeature.on('daily', (player, context) => {
  for (const [refId, card] of Object.entries(data(player).cards)) {
    card.rewarded = false;
    const { days } = context.row('MonthlyCardRef', Number(refId));
    send(context, Number(refId), Math.min(days, dayOf(context.now()) - dayOf(card.since) - 1));
  }
});

/** Sends those that are missing from so many. */
function send(context: Context, refId: number, due: number) {
  const card = data(context.player).cards[refId];
  const { name, dailyReward } = context.row('MonthlyCardRef', refId);
  if (due <= card.gifts) return;
  sendLeftovers(context, name, Array(due - card.gifts).fill(dailyReward));
  card.gifts = due;
}

const cardOf = ({ MonthlyCardRef = [] }: Tables, productId: number): MonthlyCardRef =>
  MonthlyCardRef.find(row => row.productId === productId)!;

/** On its last day, when that day's gift is taken, it can be had again. */
function mayBuy(context: Context, { refId, days }: MonthlyCardRef): boolean {
  const card = data(context.player).cards[refId];
  return !card || !isActive(context, refId) || (card.rewarded && dayOf(context.now()) - dayOf(card.since) + 1 >= days);
}

offer(net.CmdPayType.MonthlyCard, {
  products: ({ MonthlyCardRef = [] }) => MonthlyCardRef.map(({ productId, name }) => ({ rechargeId: productId, name })),
  check(context, { productId }) {
    if (!mayBuy(context, cardOf(context.world.tables, productId))) context.refuse('月卡还在生效');
  },
  grant(context, { productId }) {
    const { refId, mainReward, days } = cardOf(context.world.tables, productId);
    const { cards } = data(context.player);
    if (cards[refId]) send(context, refId, days);
    cards[refId] = { since: context.now(), rewarded: false, gifts: 0 };
    const monthlyCard = describe(context.player, refId);
    context.push(CmdCode.MonthlyCardBuyBc, { monthlyCard, reward: context.give(mainReward) });
  },
});

/** Whoever need not watch films opens the chests on the islands for twice as much. */
doubles.isOpen = context => {
  const effect = context.world.tables.MonthlyCardEffectRef?.find(({ type }) => type === EMonthlyCardEffect.Effect1);
  return !!effect && isActive(context, effect.refId);
};
