import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { sendLeftovers } from '../activity/activities';
import type { Context } from '../Context';
import { dayOf, hourLength, midnightOf } from '../calendar';
import { chance } from '../captains/chance';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { offer } from '../shop/pay';
import type { World } from '../World';
import { nameOf, ownGuild } from './guild';
import { type Guild, guildById, guildOf, membersOf, playersOf } from './guilds';

/** The pack that members of a guild buy on one day in four. Once enough have bought it, each of them gets something more. */
export const groupBuyFeature = new Feature('groupBuy');

interface Sale {
  day: number;
  /** In the order in which they came. */
  buyers: number[];
  /** For testers: it is open on days that are not its own. */
  isForced: boolean;
}

const sales = groupBuyFeature.worldData({ byGuild: {} as Record<number, Sale> });
const data = groupBuyFeature.data({
  day: 0,
  guildId: 0,
  hasGained: false,
  /** The day of his last sale in which enough have bought. */
  reached: 0,
});

const every = 4;
/** The other captains come between ten o'clock and this hour; then enough have bought, with or without the player. */
const [opens, reached] = [10, 18];

const rowOf = ({ tables }: World) => tables.GuildGroupBuyRef![0];

/** Today's, with all captains who have come by now. */
function saleOf(world: World, guild: Guild): Sale {
  const { byGuild } = sales(world);
  const day = dayOf(world.now());
  const last = byGuild[guild.id];
  if (last?.day !== day) {
    if (last) close(world, guild, last);
    byGuild[guild.id] = { day, buyers: [], isForced: false };
  }
  const sale = byGuild[guild.id];
  if (!isOpen(guild, sale)) return sale;
  const { needCount } = rowOf(world);
  captainsByTurn(world, guild, day).forEach((id, turn) => {
    const time = midnightOf(day) + (opens + ((reached - opens) * (turn + 1)) / needCount) * hourLength;
    if (turn < needCount && time <= world.now() && !sale.buyers.includes(id)) sale.buyers.push(id);
  });
  return sale;
}

/** By the end of its day all captains have come. */
function close(world: World, guild: Guild, { day, buyers }: Sale) {
  if (new Set([...buyers, ...captainsByTurn(world, guild, day)]).size < rowOf(world).needCount) return;
  for (const player of buyers.flatMap(id => world.player(id) ?? [])) data(player).reached = day;
}

/** The guild is about to end, and its sale with it. */
export const endSale = (world: World, guild: Guild) => close(world, guild, saleOf(world, guild));

const captainsByTurn = (world: World, guild: Guild, day: number) =>
  membersOf(world, guild)
    .filter(id => !world.player(id))
    .sort((one, other) => chance(one, day) - chance(other, day));

const isOpen = (guild: Guild, { day, isForced }: Sale) =>
  isForced || (day - dayOf(guild.foundedAt)) % every === every - 1;

const describeGuild = (world: World, guild: Guild): net.CmdGuildGroupBuyGuildInfo => {
  const sale = saleOf(world, guild);
  const buyRecords = sale.buyers.map(id => ({ playerName: nameOf(world, id) }));
  return { open: isOpen(guild, sale), refId: rowOf(world).refId, buyNum: buyRecords.length, buyRecords };
};

/** What the player has had of it today. What the last sale still owes him comes by mail. */
function own(context: Context) {
  const { player, world } = context;
  const day = dayOf(context.now());
  if (data(player).day === day) return data(player);
  const guild = guildById(world, data(player).guildId); // he may have left it since he paid
  if (guild) saleOf(world, guild); // closes the last one
  const known = data(player);
  if (known.guildId && known.reached === known.day && !known.hasGained)
    sendLeftovers(context, '船团团购', [rowOf(world).groupBuyReward]);
  return Object.assign(known, { day, guildId: 0, hasGained: false });
}

groupBuyFeature.on('daily', (_, context) => void own(context));

const describeOwn = (context: Context): net.CmdGuildGroupBuyPlayerInfo => {
  const { guildId, hasGained } = own(context);
  return { buyReward: guildId > 0, gainReward: hasGained, guildId };
};

groupBuyFeature.handle(CmdCode.GuildGroupBuyInfo, (_, _request, context) => ({
  playerInfo: describeOwn(context),
  guildInfo: describeGuild(context.world, ownGuild(context).guild),
}));

groupBuyFeature.handle(CmdCode.GuildGroupBuyGainReward, (_, _request, context) => {
  const { world } = context;
  const { guild } = ownGuild(context);
  const sale = saleOf(world, guild);
  const known = own(context);
  const { needCount, groupBuyReward } = rowOf(world);
  if (known.guildId !== guild.id || sale.buyers.length < needCount) return context.fail(ErrorCode.NothingToTake);
  if (known.hasGained) return context.fail(ErrorCode.AlreadyTaken);
  known.hasGained = true;
  return { playerInfo: describeOwn(context), reward: context.give(groupBuyReward) };
});

/** All members who play see it open, and who has bought. */
function tellSale(context: Context, guild: Guild) {
  const guildInfo = describeGuild(context.world, guild);
  for (const player of playersOf(context.world, guild))
    context.for(player).push(CmdCode.GuildGroupBuyOpenBc, { guildInfo });
}

/** The other captains come without a word. */
groupBuyFeature.on('hourly', (player, context) => {
  const { world } = context;
  const guild = guildOf(world, player.id);
  if (guild && isOpen(guild, saleOf(world, guild)))
    context.push(CmdCode.GuildGroupBuyOpenBc, { guildInfo: describeGuild(world, guild) });
});

offer(net.CmdPayType.GuildGroupBuy, {
  products: ({ GuildGroupBuyRef = [] }) =>
    GuildGroupBuyRef.map(({ productId }) => ({ rechargeId: productId, name: '船团特惠礼包' })),
  check(context) {
    const { guild } = ownGuild(context);
    if (!isOpen(guild, saleOf(context.world, guild))) return context.fail(ErrorCode.ActivityOver);
    if (own(context).guildId) return context.fail(ErrorCode.AlreadyTaken);
  },
  grant(context) {
    const { world, player } = context;
    const { guild } = ownGuild(context);
    saleOf(world, guild).buyers.push(player.id);
    own(context).guildId = guild.id;
    const reward = context.give(rowOf(world).reward);
    tellSale(context, guild);
    const playerInfo = describeOwn(context);
    context.push(CmdCode.GuildGroupBuyPayBc, { playerInfo, guildInfo: describeGuild(world, guild), reward });
  },
});

// ---- for testers

/** It is open today, and so many captains buy at once. */
groupBuyFeature.command('guildBuy', (player, count, context) => {
  const { world } = context;
  const guild = guildOf(world, player.id) ?? context.fail(ErrorCode.NotFound);
  const sale = saleOf(world, guild);
  sale.isForced = true;
  const comers = captainsByTurn(world, guild, sale.day).filter(id => !sale.buyers.includes(id));
  sale.buyers.push(...comers.slice(0, Number(count)));
  tellSale(context, guild);
});
