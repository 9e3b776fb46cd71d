import { type AuctionRef, EAuctionState } from '#activity/auction/auctionRefs';
import { EItemRefId } from '#frame/enums/EItemRefId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { worthOf } from '../../content/balance/gifts';
import { auction, bidders } from '../../content/balance/occasions';
import { planOf } from '../../content/balance/week';
import { reward } from '../../content/tables/values';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Item } from '../items/rewardKey';
import type { Player } from '../Player';
import { profile } from '../player/player';
import { sendLetter } from '../social/letters';
import { activityOf, followActivity, planActivity, runningOf, tablesOf } from './activities';

/**
 * The auction: lots come under the hammer one after the other, among those who set sail on the same day. Whoever is outbid
 * has his stake back when he asks for it or bids again, and at the latest when the hammer falls.
 */
export const auctionFeature = new Feature('auction');

const type = net.CmdEnumActivityType.Auction;
const [minute, second] = [60_000, 1000];
/** A new bidder so shortly before the end puts it off by a minute; so often at most. */
const [lastCall, longestDelay] = [minute, 10];
/** Nobody snatches a lot from a player in the last moment. */
const fairness = 10 * second;
const Letter = { Refund: 8, Won: 9 } as const;

planActivity({
  id: 'Auction',
  type,
  ...planOf('Auction'),
  tables: {
    auction: auction.map(({ reward: gift, ...lot }, index) => ({
      refId: index + 1,
      ...lot,
      reward: reward(gift),
      costItem: EItemRefId.Diamond,
    })),
  },
});

interface Lot {
  value: number;
  /** Whose bid it is; his number, whether he is a player or not. */
  top: number;
  name: string;
  records: net.CmdAuctionRecordVO[];
  delay: number;
  /** What players have paid, by their numbers. */
  stakes: Record<number, Item[]>;
  /** When the next captain bids; 0 when nobody is willing. */
  next: number;
  hasBegun?: boolean;
  isSold: boolean;
}

const data = auctionFeature.worldData({ houses: {} as Record<string, Record<number, Lot>> });
/** When the clock is looked at next for this player; 0 when it is not. */
const looks = auctionFeature.memory(() => ({ next: 0 }));

/** One auction, with all that the clock has done in it so far. */
class Sale {
  readonly rows: readonly AuctionRef[];
  private readonly lots: Record<number, Lot>;
  private readonly start: number;

  constructor(
    private readonly context: Context,
    info: net.CmdDynamicActivityInfo,
    rows: readonly AuctionRef[],
  ) {
    const { serverId, createTime } = profile(context.player);
    this.rows = rows;
    this.start = info.startTime;
    this.lots = data(context.world).houses[`${serverId} ${dayOf(createTime)} ${info.activityId}`] ??= {};
  }

  lotOf({ refId, startTime }: AuctionRef): Lot {
    const next = this.start + startTime * minute + 2 * minute;
    this.lots[refId] ??= { value: 0, top: 0, name: '', records: [], delay: 0, stakes: {}, next, isSold: false };
    return this.lots[refId];
  }

  private beginOf = ({ startTime }: AuctionRef) => this.start + startTime * minute;
  endOf = (row: AuctionRef) => this.start + (row.endTime + this.lotOf(row).delay) * minute;

  isOn(row: AuctionRef, now = this.context.now()): boolean {
    return this.beginOf(row) <= now && now < this.endOf(row);
  }

  leastBid(row: AuctionRef): number {
    const { value } = this.lotOf(row);
    return value ? value + row.markUp : row.upsetPrice;
  }

  describe(row: AuctionRef, player: Player): net.CmdAuctionItemVO {
    const { value, top, name, records, delay, stakes, isSold } = this.lotOf(row);
    const { NotStarted, Bidding, Ended, Overtime } = EAuctionState;
    const state = isSold ? Ended : !this.isOn(row) ? NotStarted : delay ? Overtime : Bidding;
    return {
      refId: row.refId,
      curValue: value,
      playerId: top,
      name,
      myBiding: sumOf(stakes[player.id]),
      records,
      state,
      delayTimes: delay,
    };
  }

  /** Lots that came up, bids of the other captains, and hammers that fell since somebody looked last. Returns the lots. */
  advance(): AuctionRef[] {
    const now = this.context.now();
    return this.rows.filter(row => {
      const lot = this.lotOf(row);
      if (lot.isSold || now < this.beginOf(row)) return false;
      const { value, hasBegun } = lot;
      lot.hasBegun = true;
      while (lot.next && lot.next <= Math.min(now, this.endOf(row) - fairness)) this.bidOfCaptain(row, lot);
      if (now >= this.endOf(row)) this.sell(row, lot);
      return !hasBegun || lot.isSold || lot.value !== value;
    });
  }

  private bidOfCaptain(row: AuctionRef, lot: Lot) {
    const { serverId, createTime } = profile(this.context.player);
    const price = this.leastBid(row);
    const worth = worthOf([auction[row.refId - 1].reward]);
    const willing = captainsOf(this.context.world)
      .companions(serverId, createTime)
      .slice(0, bidders.count)
      .filter(({ id }, place) => {
        const limit = bidders.least + ((bidders.most - bidders.least) * place) / (bidders.count - 1);
        return id !== lot.top && limit * worth >= price;
      });
    const at = lot.next;
    const who = willing[Math.floor(chance(at, row.refId) * willing.length)];
    lot.next = who ? at + Math.max(30 * second, ((this.endOf(row) - at) / 6) * (0.5 + chance(row.refId, at))) : 0;
    if (who) this.take(row, who.id, who.nickname, price, at);
  }

  take(row: AuctionRef, id: number, name: string, value: number, at: number) {
    const lot = this.lotOf(row);
    if (lot.top !== id && this.endOf(row) - at <= lastCall && lot.delay < longestDelay) lot.delay++;
    const { serverId } = profile(this.context.player);
    Object.assign(lot, { value, top: id, name });
    lot.records.push({ playerName: name, serverId, bidTime: at, bidValue: value, outbid: false });
  }

  private sell(row: AuctionRef, lot: Lot) {
    lot.isSold = true;
    const last = lot.records.at(-1);
    if (last) lot.records.push({ ...last, bidTime: this.endOf(row), outbid: true });
    for (const [id, stake] of Object.entries(lot.stakes)) {
      const player = this.context.world.player(Number(id));
      if (!player) continue;
      const isWinner = player.id === lot.top;
      const attachment = isWinner ? row.reward : keyOf(stake);
      if (attachment)
        sendLetter(this.context.for(player), {
          refId: isWinner ? Letter.Won : Letter.Refund,
          text: [row.name],
          attachment,
        });
    }
    lot.stakes = {};
  }

  /** When something happens next in a lot that is on. */
  nextMoment(): number {
    const moments = this.rows
      .filter(row => !this.lotOf(row).isSold)
      .flatMap(row => [this.beginOf(row), this.lotOf(row).next, this.endOf(row)])
      .filter(time => time > this.context.now());
    return moments.length ? Math.min(...moments) : 0;
  }
}

const sumOf = (stake: readonly Item[] = []) => stake.reduce((sum, { count }) => sum + count, 0);
const keyOf = (stake: readonly Item[]) =>
  stake
    .filter(({ count }) => count)
    .map(({ refId, count }) => `1_${refId}_${count}`)
    .join('#');

function enter(context: Context, activityId: string): Sale {
  const { info, rowsOf } = activityOf(context, activityId, type);
  const sale = new Sale(context, info, rowsOf('auction'));
  tellAll(context, sale, sale.advance());
  watch(context, sale);
  return sale;
}

/** Everybody in the room hears of a bid and of the hammer. */
function tellAll(context: Context, sale: Sale, rows: readonly AuctionRef[], but?: number) {
  if (!rows.length) return;
  const { serverId, createTime } = profile(context.player);
  for (const player of context.world.online()) {
    const other = profile(player);
    if (player.id === but || other.serverId !== serverId || dayOf(other.createTime) !== dayOf(createTime)) continue;
    for (const row of rows) context.for(player).push(CmdCode.AuctionItemUpdateBc, { info: sale.describe(row, player) });
  }
}

/** Looks again when the next captain bids, a lot comes up, or a hammer falls. A new bid may bring that forward. */
function watch(context: Context, sale: Sale) {
  const look = looks(context.player);
  const next = sale.nextMoment();
  if (!next || (look.next && look.next <= next)) return;
  look.next = next;
  context.later(next - context.now(), later => {
    if (look.next > later.now()) return; // an earlier look has taken its place
    look.next = 0;
    const running = runningOf(later, type);
    if (running) enter(later, running.activityId);
  });
}

/** Nobody may have been there when the last hammers fell. */
followActivity(type, {
  ends: (context, info) => void new Sale(context, info, tablesOf(info)('auction')).advance(),
});

auctionFeature.on('entered', (_, context) => {
  const running = runningOf(context, type);
  if (running) enter(context, running.activityId);
});

auctionFeature.handle(CmdCode.AuctionInfo, (player, { activityId }, context) => {
  const sale = enter(context, activityId);
  return { infos: sale.rows.map(row => sale.describe(row, player)) };
});

auctionFeature.handle(CmdCode.AuctionBid, (player, { activityId, refId, bidValue }, context) => {
  const sale = enter(context, activityId);
  const row = sale.rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  if (!sale.isOn(row)) return context.refuse('拍卖未开始');
  if (!Number.isInteger(bidValue) || bidValue < sale.leastBid(row)) return context.refuse('已经有人出价更高');
  const lot = sale.lotOf(row);
  const stake = lot.stakes[player.id] ?? [];
  lot.stakes[player.id] = [...stake, ...payDiamonds(context, bidValue - sumOf(stake))];
  sale.take(row, player.id, profile(player).nickname, bidValue, context.now());
  lot.next = context.now() + (15 + 45 * context.random()) * second;
  tellAll(context, sale, [row], player.id);
  watch(context, sale);
  return { info: sale.describe(row, player) };
});

/** What was paid in which kind of diamonds: just these come back. */
function payDiamonds(context: Context, count: number): Item[] {
  if (count <= 0) return [];
  const kinds = [EItemRefId.Diamond, EItemRefId.bDiamond];
  const before = kinds.map(refId => context.countOf(refId));
  context.pay([{ refId: EItemRefId.Diamond, count }]);
  return kinds.map((refId, index) => ({ refId, count: before[index] - context.countOf(refId) }));
}

auctionFeature.handle(CmdCode.AuctionRedemption, (player, { activityId, refId }, context) => {
  const sale = enter(context, activityId);
  const row = sale.rows.find(each => each.refId === refId) ?? context.fail(ErrorCode.NotFound);
  const lot = sale.lotOf(row);
  const stake = lot.stakes[player.id];
  if (!sumOf(stake)) return context.refuse('当前无可取回竞价金');
  if (lot.top === player.id) return context.refuse('您的出价最高，竞价金要留到落槌');
  delete lot.stakes[player.id];
  context.give(stake.filter(({ count }) => count));
  return {};
});
