import { describe, expect, it } from 'vitest';
import { readGoods } from '../../backend/items/rewardKey';
import { priceOf } from '../../backend/shop/products';
import { allTables } from '../tables/all';
import { itemNames } from '../tables/ids';
import { festivalPacks, festivalPass, festivals } from './festivals';
import { average, type Chance, worthOf } from './gifts';
import { groupBuy, guildBosses } from './guild';
import { capsuleChances, capsuleRate, drawCost, firework, fireworks, wheel, wishes } from './luck';
import { market } from './occasions';
import { forSale, rate } from './offers';
import { levelsOf, passes } from './passes';
import { evenings, events, eventsOn, loudOn } from './week';

const days = Array.from({ length: 84 }, (_, index) => index + 1);

describe('the calendar', () => {
  it('has one loud thing a day at most', () => {
    for (const day of days) expect(loudOn(day).length, `day ${day}`).toBeLessThan(2);
  });

  it('has two offers at a time at most, and none on the first two days', () => {
    for (const day of days) {
      const offers = eventsOn(day).filter(({ voice }) => voice === 'offer');
      expect(offers.length, `day ${day}`).toBeLessThanOrEqual(day < 3 ? 0 : 2);
    }
  });

  it('never has two festivals at once', () => {
    const names = festivals.map(({ fn }) => fn as string);
    for (const day of days) expect(eventsOn(day).filter(({ fn }) => names.includes(fn)).length).toBeLessThan(2);
    expect(events.filter(({ fn }) => names.includes(fn))).toHaveLength(festivals.length);
  });
});

it('opens its evenings when the main screen calls to them', () => {
  const ends = allTables().ActivityQuickOpen!.filter(({ desc }) => desc.startsWith('{0}结束'));
  const minutes = evenings.flatMap(({ weekdays, from, fights, to }) =>
    weekdays.map(week => [week, 60 * from, 60 * (fights ?? to)].join()),
  );
  expect(minutes).toEqual(expect.arrayContaining(ends.map(row => [row.week, row.starTime, row.endTime].join())));
});

it('pays a guild more for each harder beast, and never less of anything', () => {
  for (const [index, { dropReward }] of guildBosses.slice(1).entries()) {
    const easier = guildBosses[index].dropReward;
    expect(worthOf(dropReward)).toBeGreaterThan(worthOf(easier));
    for (const [item, count] of easier)
      expect(dropReward.find(([name]) => name === item)?.[1]).toBeGreaterThanOrEqual(count);
  }
});

describe('games of chance', () => {
  const games: Readonly<Record<string, readonly [chances: readonly Chance[], price: number]>> = {
    wheel: [wheel, drawCost.one],
    capsules: [capsuleChances, drawCost.one],
    wishes: [wishes, drawCost.one],
    fireworks: [fireworks, firework.buyCost[1]],
  };
  for (const [name, [chances, price]] of Object.entries(games))
    it(`${name} add up, and are worth their price`, () => {
      expect(chances.reduce((all, { of10000 }) => all + of10000, 0)).toBeCloseTo(10_000, 6);
      expect(average(chances) / price).toBeGreaterThanOrEqual(1);
      expect(average(chances) / price).toBeLessThan(1.3);
    });

  it('has three classes of capsules that add up', () => {
    expect(capsuleRate(1) + capsuleRate(2) + capsuleRate(3)).toBeCloseTo(1, 9);
  });
});

describe('offers', () => {
  const lines = passes.map(pass => ({
    name: pass.name,
    price: pass.price,
    gifts: levelsOf(pass).flatMap(({ superReward }) => superReward),
  }));
  const festival = festivalPass.levels.flatMap(({ superReward }) => superReward);
  const guild = [...groupBuy.reward, ...groupBuy.groupBuyReward];
  const all = [
    ...forSale,
    ...festivalPacks.filter(({ price }) => price),
    ...lines,
    { name: 'festival', price: festivalPass.price, gifts: festival },
    { name: 'guild', price: groupBuy.price, gifts: guild },
  ];
  for (const { name, price, gifts } of all)
    it(`${name} for ${price} is worth three to six times its diamonds`, () => {
      expect(rate(price, gifts)).toBeGreaterThanOrEqual(2.9);
      expect(rate(price, gifts)).toBeLessThan(6);
    });

  it("is no better and no worse than what today's shops have for money", () => {
    const { ShopItemRef, OneYuanGiftRewardRef, CarnivalShopRef } = allTables();
    const sold = [
      ...ShopItemRef!.map(({ name, item, productId }) => ({ name, reward: item, productId })),
      ...OneYuanGiftRewardRef!.map(({ refId, ...row }) => ({ name: `day pack ${refId}`, ...row })),
      ...CarnivalShopRef!,
    ].filter(({ productId }) => productId);
    for (const { name, reward, productId } of sold) {
      const gifts = readGoods(reward).map(({ refId, count }) => [itemNames.nameOf(refId) ?? '', count] as const);
      expect(rate(priceOf(productId), gifts), name).toBeGreaterThanOrEqual(2.9);
      expect(rate(priceOf(productId), gifts), name).toBeLessThan(6);
    }
  });

  it('leaves the market free until its last stop', () => {
    const stops = market.flat();
    expect(stops.filter(({ type }) => type === 'Pay')).toEqual([stops.at(-1)]);
  });
});
