import '#engine/headless';

import { expect, test, vi } from 'vitest';
import { AuctionProxy } from '#activity/auction/AuctionProxy';
import { EAuctionState } from '#activity/auction/auctionRefs';
import { DActivityProxy } from '#activity/delivery/DActivityProxy';
import { RefLoader } from '#frame/tables/RefLoader';
import { UIUtil } from '#frame/ui/UIUtil';
import { ExpireTimerProxy } from '#frame/values/ExpireTimerProxy';
import { FnProxy } from '#player/fn/FnProxy';
import { C_Player } from '#player/player/PlayerVO';
import { Context } from '../../backend/Context';
import { Post } from '../../backend/Post';
import { lettersOf } from '../../backend/social/letters';
import { allTables } from '../../content/tables/all';
import { startLocalGame } from './LocalGame';

const [second, hour] = [1000, 3_600_000];
const day = 24 * hour;

/** In the auction's house on its day, with a full purse, a minute after eight. */
async function enterHouse() {
  RefLoader.it.put(allTables());
  vi.spyOn(UIUtil, 'showTips').mockReturnValue();
  const { client, game } = await startLocalGame({
    proxies: [ExpireTimerProxy, DActivityProxy, FnProxy, AuctionProxy],
  });
  const { world } = game.backend;
  const [player] = world.everybody();
  C_Player.playerId = player.id;
  const own = new Context(world, player, new Post());
  const diamonds = () => own.countOf(101) + own.countOf(111);
  game.backend.command('addItem', '1_101_100#1_111_5000');
  const purse = diamonds();

  const { re } = AuctionProxy;
  const midnight = 5 * day - ((world.now() + 8 * hour) % day);
  game.skip(midnight + 8 * hour + 60 * second);
  await client.pass(5000);
  const { activityId } = re.vo!;
  const lot = () => re.getAuctionItemVO(1)!;
  const bid = (value: number) => client.finish(re.sendAuctionBid(activityId, 1, value));
  return { client, game, own, purse, diamonds, activityId, lot, bid };
}

/** Another captain has bid more; the player hears of it by himself. */
async function isOutbid({ client, lot }: Awaited<ReturnType<typeof enterHouse>>): Promise<boolean> {
  for (let wait = 0; lot().isSelfBidding && wait < 70; wait++) await client.pass(second);
  return !lot().isSelfBidding;
}

test('a lot is fought for to the last minute; stakes come back, and the prize by mail', async () => {
  const house = await enterHouse();
  const { client, game, own, purse, diamonds, activityId, lot, bid } = house;
  const { re } = AuctionProxy;
  const { world } = game.backend;
  expect([lot().isOn, lot().state, re.getAuctionItemVO(2)!.isWaiting]).toEqual([true, EAuctionState.Bidding, true]);
  await expect(bid(lot().add1 - 1)).rejects.toEqual(expect.any(Number));

  // Another captain outbids him within the minute; the stake counts for the next bid, and comes back when asked for.
  const first = lot().add1;
  await bid(first);
  expect([lot().isSelfBidding, lot().myBiding, diamonds()]).toEqual([true, first, purse - first]);
  await expect(client.finish(re.sendAuctionRedemption(activityId, 1))).rejects.toEqual(expect.any(Number));
  expect([await isOutbid(house), lot().curValue > first]).toEqual([true, true]);
  await client.finish(re.sendAuctionRedemption(activityId, 1));
  expect([lot().myBiding, diamonds()]).toEqual([0, purse]);

  // Beyond everybody's limit, in the last minute: the hammer waits, then the lot is his.
  game.skip(lot().endTime - world.now() - 40 * second);
  await client.pass(200);
  const { endTime } = lot();
  await bid(1500);
  expect([lot().state, lot().endTime]).toEqual([EAuctionState.Overtime, endTime + 60 * second]);
  game.skip(3 * 60 * second);
  await client.pass(200);
  expect([lot().state, lot().records.at(-1)!.outbid]).toEqual([EAuctionState.Ended, true]);
  const letters = lettersOf(own).filter(({ refId }) => refId === 9);
  expect(letters.map(({ attachment }) => attachment)).toEqual([lot().ref!.reward]);
  expect(diamonds()).toBe(purse - 1500);
});

test('whoever bids in a quiet hour is outbid within the minute as well', async () => {
  const house = await enterHouse();
  const { client, game, lot, bid } = house;
  game.skip(2 * hour);
  await client.finish(AuctionProxy.re.sendAuctionInfo(house.activityId));
  await bid(lot().add1);
  expect(await isOutbid(house)).toBe(true);
});

test('the hammer falls also when nobody was there to see it: the prize comes, or the stake', async () => {
  const { client, game, own, purse, diamonds, lot, bid } = await enterHouse();
  await bid(1500);
  const { reward } = lot().ref!;
  game.skip(2 * day);
  await client.pass(200);
  expect(lettersOf(own).flatMap(({ refId, attachment }) => (refId === 9 ? attachment : []))).toEqual([reward]);
  expect(diamonds()).toBe(purse - 1500);
});

test('whoever waits in the house hears when the next lot comes up', async () => {
  const { client, game } = await enterHouse();
  const next = AuctionProxy.re.getAuctionItemVO(2)!;
  game.skip(next.startTime - game.backend.world.now() - 3 * second);
  await client.pass(second);
  expect(next.state).toBe(EAuctionState.NotStarted);
  await client.pass(3 * second);
  expect(next.state).toBe(EAuctionState.Bidding);
});
