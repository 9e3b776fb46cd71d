import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { guildChallenge } from '../../content/balance/guild';
import type { Context } from '../Context';
import { dayOf } from '../calendar';
import { captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { monsterOf } from '../combat/fighters';
import { leaveFight } from '../combat/fights';
import type { Crew } from '../combat/shared/Crew';
import { den, fromAllSides } from '../combat/shared/fromAllSides';
import { SharedFight } from '../combat/shared/SharedFight';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { openFunctions } from '../player/functions';
import { isViewOpen } from '../player/views';
import { sendLetter } from '../social/letters';
import type { World } from '../World';
import { nameOf, ownGuild } from './guild';
import { type Guild, guildById, guildOf, membershipOf, membersOf, playersOf } from './guilds';
import {
  besiegers,
  conclude,
  describeGuilds,
  guildRanks,
  hoursOf,
  lifeOf,
  memberRanks,
  resultOf,
  type Siege,
  siegeOf,
  siegeRules,
  strikeFor,
  today,
} from './siege';

/** All guilds against one beast, every day from noon to night. Whoever comes strikes for his guild. */
export const guildChallengeFeature = new Feature('guildChallenge');

const { GUILD_BOSS_INIT, GUILD_BOSS_START, GUILD_BOSS_END } = net.CmdGuildBossStatus;
const { rank_guild_challenge_guild: ofGuilds, rank_guild_challenge_player: ofMembers } = net.CmdCenterRankType;
const refId = 1;
const second = 1000;
/** Whoever has fallen stands up after so many ms. */
const rest = 10 * second;
/** It has been going on for so long when a player comes. */
const before = 12 * second;
/** The row of `MailRef`. */
const prizeLetter = 6;

const data = guildChallengeFeature.data({ prizedOn: 0 });
const memory = guildChallengeFeature.memory(() => ({
  fight: null as SharedFight | null,
  beast: null as net.SpriteVO | null,
  /** What each player has been told last. */
  told: new Map<number, string>(),
}));

const isOpenTo = (player: Player): boolean => openFunctions(player).includes(EFnId.GuildChallenge);

// ---- how it stands

function statusOf(world: World, siege: Siege): net.CmdGuildBossStatus {
  if (siege.isOver) return GUILD_BOSS_END;
  return world.now() < hoursOf(world, siege.day).opens ? GUILD_BOSS_INIT : GUILD_BOSS_START;
}

function describe({ world }: Context, siege = today(world)): net.CmdGuildChallengeInfo {
  const hpRate = siege.isOver && !siege.less ? 0 : Math.ceil((10_000 * siege.less) / lifeOf(world));
  return { refId, hpRate, status: statusOf(world, siege) };
}

/** Nobody is called before it is open to him, and nobody twice. */
function tell(context: Context) {
  const { world, player } = context;
  if (!player.session || !isOpenTo(player) || !guildOf(world, player.id)) return;
  const info = describe(context);
  const { told } = memory(world);
  const news = `${dayOf(world.now())}/${info.status}`;
  if (told.get(player.id) === news) return;
  told.set(player.id, news);
  if (info.status === GUILD_BOSS_END) tellRanks(context);
  context.push(CmdCode.GuildChallengeStatusBc, { info });
  award(context);
}

function award(context: Context) {
  const { world, player } = context;
  const own = data(player);
  const membership = membershipOf(world, player.id);
  const result = membership && resultOf(siegeOf(world), membership.guildId);
  if (!result || result.day <= own.prizedOn || membership.joinedAt >= hoursOf(world, result.day).closes) return;
  const { day, place } = result;
  own.prizedOn = day;
  const rows = world.tables.GuildChallengeRankRewardRef ?? [];
  const row = rows.find(({ minRank, maxRank }) => minRank <= place && (place <= maxRank || maxRank === -1));
  if (row) sendLetter(context, { refId: prizeLetter, text: [place], attachment: row.showReward });
}

/** He belongs to the guild no more. Of a day that is over he has his prize first. */
export function endSiege(context: Context) {
  if (!isOpenTo(context.player)) return;
  today(context.world);
  award(context);
}

/** He hears of it when it begins and when it ends, as long as he is here. */
function expectTurns(context: Context) {
  const { opens, closes } = hoursOf(context.world, dayOf(context.now()));
  for (const at of [opens, closes]) if (at > context.now()) context.later(at - context.now(), tell);
}

guildChallengeFeature.on('entered', (player, context) => {
  memory(context.world).told.delete(player.id);
  expectTurns(context);
  context.later(3 * second, tell); // when his client is ready for it
});
guildChallengeFeature.on('daily', (_, context) => expectTurns(context));
guildChallengeFeature.on('opened', (player, context) => {
  if (isOpenTo(player)) context.afterwards(tell);
});

guildChallengeFeature.handle(CmdCode.GuildChallengeInfo, (player, _request, context) => {
  if (!isOpenTo(player)) return { infos: [], playerInfos: [] };
  return { infos: [describe(context)], playerInfos: [describeOwn(context)] };
});

// ---- ranks

function boardOf(context: Context, rankType: number) {
  const { world, player } = context;
  const siege = today(world);
  const guildId = guildOf(world, player.id)?.id ?? 0;
  const isOfGuilds = rankType === ofGuilds;
  const ranks = isOfGuilds ? guildRanks(world, siege) : memberRanks(siege, guildId);
  const index = ranks.findIndex(([id]) => id === (isOfGuilds ? guildId : player.id));
  const guild = guildById(world, guildId);
  const { serverId = 0, baseMapRefId = 0, badgeRefId = 0 } = guild ?? {};
  const flag = { serverId, baseMapRefId, badgeRefId };
  return {
    rankInfos: isOfGuilds
      ? describeGuilds(context, siege)
      : ranks.map(([id, playerScore]) => ({ name: nameOf(world, id), playerScore, ...flag })),
    myRank: { myRank: index + 1, myScore: ranks[index]?.[1] ?? 0 },
  };
}

function tellRanks(context: Context) {
  for (const rankType of [ofGuilds, ofMembers])
    context.push(CmdCode.GuildChallengeRankInfoBc, { refId, rankType, ...boardOf(context, rankType) });
}

guildChallengeFeature.handle(CmdCode.GuildChallengeRankInfo, (player, { rankType }, context) => {
  if (!isOpenTo(player)) return context.fail(ErrorCode.NotAllowed);
  if (rankType !== ofGuilds && rankType !== ofMembers) return context.fail(ErrorCode.BadRequest);
  return boardOf(context, rankType);
});

// ---- the horn

const describeOwn = ({ world, player }: Context): net.CmdGuildChallengePlayerInfo => ({
  refId,
  addBuffTimes: Number(today(world).buyers.includes(player.id)),
});

const hornOf = (world: World, id: number): net.CmdGuildChallengeMemberBuffInfo => ({
  playerId: id,
  name: nameOf(world, id),
  buy: today(world).buyers.includes(id),
});

const hornsOf = (world: World, guild: Guild) => membersOf(world, guild).map(id => hornOf(world, id));

/** Somebody has blown it for his guild. */
function blow(context: Context, guild: Guild, id: number) {
  const { world } = context;
  today(world).buyers.push(id);
  const buffInfos = [hornOf(world, id)];
  for (const player of playersOf(world, guild))
    if (isOpenTo(player)) context.for(player).push(CmdCode.GuildChallengeBuffInfoBc, { buffInfos });
}

guildChallengeFeature.handle(CmdCode.GuildChallengeAddBuffInfo, (_, _request, context) => ({
  buffInfos: hornsOf(context.world, ownGuildThere(context)),
}));

guildChallengeFeature.handle(CmdCode.GuildChallengeAddBuff, (player, _request, context) => {
  const guild = ownGuildThere(context);
  const siege = today(context.world);
  if (siege.isOver) return context.refuse('讨伐已结束');
  if (siege.buyers.includes(player.id)) return context.fail(ErrorCode.AlreadyTaken);
  context.pay(siegeRules(context.world).challengeBuffCost);
  blow(context, guild, player.id);
  return { buffInfos: hornsOf(context.world, guild), playerInfo: describeOwn(context) };
});

function ownGuildThere(context: Context): Guild {
  if (!isOpenTo(context.player)) return context.fail(ErrorCode.NotAllowed);
  return ownGuild(context).guild;
}

// ---- the fight

/** Everybody who is there fights side by side, whatever guild he strikes for. */
function begin(context: Context, siege: Siege): SharedFight {
  const { world } = context;
  const own = memory(world);
  const beast = monsterOf(context, siegeRules(world).bossMonster, den);
  beast.labile.hp!.cur = siege.less;
  const guilds = new Map(besiegers(world).map(({ captain, guildId }) => [captain.id, guildId]));
  const guildIdOf = ({ id, player }: Crew) => (player ? guildOf(world, id)?.id : guilds.get(id)) ?? 0;
  const fight: SharedFight = new SharedFight(context, {
    insId: siegeRules(world).insId,
    foes: [beast],
    campOf: () => 1,
    startOf: fromAllSides(den),
    raisesAfter: rest,
    forceOf(crew) {
      const { buyers, damage } = siegeOf(world);
      const guild = guildById(world, guildIdOf(crew));
      const members = guild ? membersOf(world, guild) : Object.keys(damage[guildIdOf(crew)] ?? {}).map(Number);
      const count = members.filter(id => buyers.includes(id)).length;
      return 1 + (count * (world.tables.GuildChallengeBuffRef?.[0].addRate ?? 0)) / 10_000;
    },
    struck(_each, by, target, damage) {
      if (target !== beast) return;
      const current = siegeOf(world);
      const guildId = guildIdOf(by);
      current.less = beast.labile.hp!.cur;
      if (guildId) strikeFor(current, guildId, by.id, damage);
    },
    felled: each => fight.end(each, true),
    ranked: tellRanks,
    beat: each => accompany(each, fight),
    ended(each) {
      own.fight = null;
      conclude(world, siegeOf(world));
      for (const player of world.online()) tell(each.for(player));
    },
  });
  fight.startTime = hoursOf(world, siege.day).opens;
  const rivals = [...guilds].filter(([id, guildId]) => !siege.damage[guildId]?.[id]);
  const mine = guildOf(world, context.player.id)?.id;
  const byGuild = (isMine: boolean) =>
    rivals
      .filter(([, guildId]) => (guildId === mine) === isMine)
      .sort(([one], [other]) => chance(one, siege.day, 25) - chance(other, siege.day, 25))
      .flatMap(([id]) => captainsOf(world).byId(id) ?? []);
  const mates = byGuild(true).slice(0, guildChallenge.besiegers / 3);
  const others = byGuild(false).slice(0, guildChallenge.besiegers - 1 - mates.length);
  fight.invite(context, [...mates, ...others], undefined, context.now() - before);
  fight.rehearse(context, before);
  Object.assign(own, { fight, beast });
  return fight;
}

/** Those who only look on hear of it as well; and now and then somebody blows the horn. */
function accompany(context: Context, fight: SharedFight) {
  const { world } = context;
  if (fight.beats % 10) return;
  for (const player of world.online())
    if (isViewOpen(player, net.CmdViewDefine.guildChallenge) && isOpenTo(player)) tellRanks(context.for(player));
  if (fight.beats % 40) return;
  const { buyers, less } = today(world);
  const hp = memory(world).beast?.labile.hp;
  if (hp) hp.cur = Math.min(hp.cur, less); // others have been at it, too
  const crew = fight.inside.find(({ id, captain }) => captain && guildOf(world, id) && !buyers.includes(id));
  if (crew && world.random() < guildChallenge.visits.buyers) blow(context, guildOf(world, crew.id)!, crew.id);
}

guildChallengeFeature.handle(CmdCode.GuildChallengeEnter, (_, request, context) => {
  const { world } = context;
  if (request.refId !== refId) return context.fail(ErrorCode.NotFound);
  ownGuildThere(context);
  const siege = today(world);
  if (statusOf(world, siege) !== GUILD_BOSS_START) return context.refuse('暂不可挑战');
  const { fight } = memory(world);
  // With nobody there, others come next time.
  const data = (fight?.players.length && !fight.isOver ? fight : begin(context, siege)).join(context);
  return { info: { ...describe(context, siege), data } };
});

/** Also whoever is not inside any more may leave: his client waits for it. */
guildChallengeFeature.handle(CmdCode.GuildChallengeLeave, (player, _request, context) => {
  if (memory(context.world).fight?.crews.get(player.id)?.isInside) leaveFight(context);
  return { info: describe(context) };
});

// ---- for testers

/** `open`: the clock goes on to when it can be fought. `end`: to when it is over. "0.05": so much is left of the beast. */
guildChallengeFeature.command('siege', (_, argument, context) => {
  const { world } = context;
  const siege = today(world);
  const clock = (time: number) => world.registry.controls.get('clock')?.(world, new Date(time + second));
  const { opens, closes } = hoursOf(world, siege.day);
  const share = Number(argument);
  if (argument === 'end') clock(closes);
  else if (share > 0 && share < 1) {
    siege.less = Math.round(share * lifeOf(world));
    const { beast } = memory(world);
    if (beast?.labile.hp) beast.labile.hp.cur = siege.less;
  } else if (siege.isOver) clock(hoursOf(world, siege.day + 1).opens);
  else if (world.now() < opens) clock(opens);
});
