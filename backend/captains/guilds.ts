import { net } from '#protocol';
import { donations, flagOf, others } from '../../content/balance/guild';
import type { Context } from '../Context';
import { dayLength, dayOf, midnightOf } from '../calendar';
import { admit, dismiss, handOver, knock } from '../guild/guild';
import {
  dailyExp,
  enroll,
  foundGuild,
  type Guild,
  gainExp,
  guildById,
  guildOf,
  guildsOn,
  hasRoom,
  keep,
  levelRowOf,
  membershipOf,
  membersOf,
  presidentOf,
  settles,
  tellMembers,
} from '../guild/guilds';
import { readGoods } from '../items/rewardKey';
import { profile } from '../player/player';
import { say } from '../social/chat';
import type { World } from '../World';
import { type Captain, captainsOf } from './captains';
import { chance } from './chance';
import { addressed, luck, pick, soon } from './company';
import { guildTalk, thanks, welcomes } from './lines';

// What the captains do in guilds: they have their own, donate, speak, and join those that players found.

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const minute = 60_000;
const hour = 60 * minute;

/** The six beside the one in which the player finds his equals. */
const rivals = [
  ['橘帆船团', '风往哪儿吹，我们往哪儿开。', flagOf('orange', 'anchor'), true],
  ['八爪鱼号', '人手不够？我们有八只。', flagOf('purple', 'octopus'), false],
  ['鲸落湾', '慢慢划，鱼等人。', flagOf('teal', 'whale'), true],
  ['红日骑浪', '早起的船长有肉吃。', flagOf('sunrise', 'skull'), true],
  ['鹦鹉学舌', '你说一句，我学一句。', flagOf('storm', 'parrot'), false],
  ['慢船不晚', '到得慢，菜正好熟。', flagOf('green', 'turtle'), true],
] as const;

/** Captains who have no guild are there to be asked. */
const inGuilds = 0.7;
/** Of those who set sail with the first player, without the most and the least diligent. */
const firstEqual = 3;

/** On the first day that somebody asks, the captains of his server have their guilds. */
export function settle({ world }: Context, serverId: number) {
  if (!settles(world, serverId)) return;
  const equals = captainsOf(world)
    .companions(serverId, world.now())
    .slice(firstEqual, firstEqual + others.members);
  const pot = { name: others.name, declaration: '来都来了，坐下吃饭。', autoApply: true, ...flagOf('orange', 'crab') };
  man(world, foundGuild(world, { serverId, ...pot }), equals);
  const locals = captainsOf(world).all.filter(each => each.serverId === serverId);
  const crew = Math.floor((inGuilds * locals.length) / rivals.length);
  rivals.forEach(([name, declaration, flag, autoApply], index) => {
    const guild = foundGuild(world, { serverId, name, declaration, autoApply, ...flag });
    man(world, guild, locals.slice(index * crew, (index + 1) * crew));
    for (const id of membersOf(world, guild))
      membershipOf(world, id)!.contribution = Math.round(3000 * chance(id, guild.id) ** 2);
    guild.exp = Math.round((500 + 9000 * chance(guild.id, serverId)) * (1 + crew / 20));
  });
}

function man(world: World, guild: Guild, crew: readonly Captain[]) {
  const vices = levelRowOf(world, guild).vicePresidentLimit;
  [...crew]
    .sort((one, other) => other.power - one.power)
    .forEach(({ id }, place) => {
      enroll(world, guild, id, place ? (place <= vices ? VICE_PRESIDENT : ELITE) : PRESIDENT);
    });
}

const isCaptain = ({ world }: Context, id: number) => !world.player(id);

const captainsIn = (context: Context, guild: Guild): number[] =>
  membersOf(context.world, guild).filter(id => isCaptain(context, id));

/** Members who are here to speak. */
const awake = (context: Context, guild: Guild): Captain[] =>
  captainsIn(context, guild).flatMap(id => {
    const captain = captainsOf(context.world).byId(id);
    return captain?.isOnline ? captain : [];
  });

// ---- while nobody looks

interface Gift {
  id: number;
  refId: number;
  time: number;
}

/** What the captains in a guild have given since it was looked at last, and who has come to a player's door. */
export function tend(context: Context, guild: Guild) {
  const { world } = context;
  const now = world.now();
  const since = Math.max(guild.tendedAt, now - 30 * dayLength);
  if (now <= since) return;
  guild.tendedAt = now;
  const gifts = captainsIn(context, guild).flatMap(id => giftsOf(world, id, since, now));
  for (const gift of gifts.sort((one, other) => one.time - other.time)) take(world, guild, gift);
  if (gifts.length) tellGrowth(context, guild);
  for (let day = dayOf(since) + 1; day <= dayOf(now); day++) changeCrew(context, guild, day);
  sendComers(context, guild);
}

function giftsOf(world: World, id: number, since: number, until: number): Gift[] {
  const from = Math.max(since, membershipOf(world, id)!.joinedAt);
  const gifts: Gift[] = [];
  for (let day = dayOf(from); day <= dayOf(until); day++)
    donations.forEach(({ count }, way) => {
      if (chance(id, day, way) >= others.donate[way]) return;
      for (let turn = 1; turn <= count; turn++) {
        // Nobody gets up for it at night.
        const time = midnightOf(day) + (0.3 + 0.65 * chance(id, day, way, turn)) * dayLength;
        if (time > from && time <= until) gifts.push({ id, refId: way + 1, time: Math.floor(time) });
      }
    });
  return gifts;
}

function take(world: World, guild: Guild, { id, refId, time }: Gift) {
  const { guildExp, reward } = world.row('GuildConstructionRef', refId)!;
  gainExp(world, guild, guildExp, time);
  membershipOf(world, id)!.contribution += readGoods(reward)[0].count;
  keep(guild.works, { time, refId, nickName: captainsOf(world).byId(id)?.nickname ?? '' });
}

/** Now and then somebody moves on, and somebody else takes his bunk. */
function changeCrew(context: Context, guild: Guild, day: number) {
  const { world } = context;
  const president = presidentOf(world, guild);
  const goes = captainsIn(context, guild).find(id => id !== president && chance(id, day, 9) < 0.004);
  if (!goes) return;
  dismiss(context, guild, goes);
  if (guild.autoApply && isCaptain(context, president)) askToJoin(context, guild);
}

/** One asks after a minute, then one every hour. */
const mostComers = 10;

function sendComers(context: Context, guild: Guild) {
  const president = presidentOf(context.world, guild);
  if (isCaptain(context, president)) return;
  while (guild.comers < mostComers && context.now() >= guild.foundedAt + minute + guild.comers * hour) {
    guild.comers++;
    askToJoin(context, guild);
  }
}

/** Somebody of the player's level who has no guild. */
export function askToJoin(context: Context, guild: Guild): boolean {
  const { world } = context;
  const { level } = profile(context.player);
  const isFree = ({ id, serverId }: Captain) =>
    serverId === guild.serverId && !guildOf(world, id) && !guild.applicants.includes(id);
  const captain = captainsOf(world).near({ level }, 200).find(isFree);
  if (captain) knock(context, guild, captain.id);
  return !!captain;
}

// ---- while a player looks

/** He belongs to one, and time passes there too. */
export function live(context: Context) {
  const { world, player } = context;
  const guild = guildOf(world, player.id);
  if (!guild) return;
  tend(context, guild);
  const speaker = luck(context) < 0.15 && pick(context, awake(context, guild));
  if (speaker) say(context, speaker.id, net.ChatChannel.Guild, pick(context, guildTalk));
}

export function tellGrowth(context: Context, guild: Guild) {
  const { refId: level } = levelRowOf(context.world, guild);
  tellMembers(context, guild, { level, guildExp: guild.exp, dailyGuildExp: dailyExp(guild, context.now()) });
}

/** Some say hello to whoever has just come aboard, each in his own words. */
export function greet(context: Context, guild: Guild) {
  const friendly = awake(context, guild).filter((_, index) => index < 3);
  const first = welcomes.indexOf(pick(context, welcomes));
  friendly.forEach(({ id }, index) => {
    const line = addressed(welcomes[(first + index) % welcomes.length], context);
    context.later(2000 + 3000 * index + soon(context, 0, 2), later => sayInside(later, guild.id, id, line));
  });
}

function sayInside(context: Context, guildId: number, id: number, line: string) {
  if (guildOf(context.world, id)?.id === guildId) say(context, id, net.ChatChannel.Guild, line);
}

/** A guild that a captain leads thinks about an application, and most are welcome. */
export function answerApplication(context: Context, { id }: Guild) {
  const { world, player } = context;
  if (!isCaptain(context, presidentOf(world, guildById(world, id)!))) return;
  const isWelcome = luck(context) < 0.85;
  context.later(soon(context, 5, 20), later => {
    const guild = guildById(world, id);
    if (!guild?.applicants.includes(player.id) || !isWelcome || !hasRoom(world, guild)) return;
    admit(later, guild, player.id);
  });
}

// ---- the lead

/** Whoever lends his lead to a captain gets it back when he asks for it. */
export function considerLead(context: Context, guild: Guild, id: number) {
  guild.lentBy = isCaptain(context, id) ? context.player.id : 0;
  if (guild.lentBy) context.later(soon(context, 2, 4), later => sayInside(later, guild.id, id, pick(later, thanks)));
}

const asksForLead = /船长|团长|还我|还给我|交接|禅让/;

/** In the guild's channel, or in private to who leads it. */
export function returnLead(context: Context, text: string, to = 0): boolean {
  const { world, player } = context;
  const guild = guildOf(world, player.id);
  if (guild?.lentBy !== player.id || !asksForLead.test(text)) return false;
  const president = presidentOf(world, guild);
  if ((to && to !== president) || !isCaptain(context, president)) return false;
  guild.lentBy = 0;
  handOver(context, guild, president, player.id);
  return true;
}

/** Guilds of captains alone, for a list that is longer than a page. */
export function foundMore(context: Context, count: number) {
  const { world, player } = context;
  const { serverId } = profile(player);
  settle(context, serverId);
  const free = captainsOf(world).all.filter(({ id, serverId: on }) => on === serverId && !guildOf(world, id));
  free.slice(0, count).forEach((captain, index) => {
    const name = `小船团${guildsOn(world, serverId).length + index}`;
    const wishes = { serverId, name, declaration: captain.desc, autoApply: !(index % 2), ...flagOf('blue', 'compass') };
    man(world, foundGuild(world, wishes), [captain]);
  });
}
