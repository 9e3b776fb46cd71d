import { EFnId } from '#frame/enums/EFnId';
import { textWidth } from '#frame/util/textWidth';
import { EGuildIconType, EModifyType } from '#guild/guild/enums';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../Context';
import { describeAnybody } from '../captains/describe';
import { answerApplication, considerLead, greet, returnLead, settle, tend } from '../captains/guilds';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { openFunctions } from '../player/functions';
import { legible } from '../player/people';
import { profile } from '../player/player';
import { opensRoom, tellNews, tellRoom } from '../social/chat';
import { sendLetter } from '../social/letters';
import type { World } from '../World';
import { endSale } from './groupBuy';
import { bossRewardsOf } from './guildBoss';
import { endSiege } from './guildChallenge';
import { putOut } from './guildHall';
import {
  countOfType,
  dailyExp,
  describeBase,
  enroll,
  foundGuild,
  type Guild,
  guildById,
  guildOf,
  guildsOn,
  hasRoom,
  isAdmin,
  leftAt,
  levelOf,
  levelRowOf,
  type Membership,
  membershipOf,
  membersOf,
  playersOf,
  presidentOf,
  rankedGuilds,
  strikeOut,
  tellMembers,
  withdraw,
} from './guilds';

/** Guilds: founding, joining and leaving them, who decides what, and how they present themselves. */
export const guildFeature = new Feature('guild');

const { PRESIDENT, VICE_PRESIDENT, ELITE } = net.CmdMemberType;
const { ALLOW, ALLOW_ALL } = net.CmdApplyAction;
const perPage = 10;

opensRoom(net.ChatChannel.Guild, {
  of: (world, id) => guildOf(world, id)?.id,
  members: (world, id) => {
    const guild = guildById(world, id);
    return guild ? membersOf(world, guild) : [];
  },
  refusal: '请先加入大船团',
  since: (world, id) => membershipOf(world, id)?.joinedAt ?? world.now(),
  heard: (context, text) => void context.later(3000, later => returnLead(later, text)),
});

const tellGuild = (context: Context, { id }: Guild, refId: number, ...params: string[]) =>
  tellRoom(context, net.ChatChannel.Guild, id, refId, ...params);
const minute = 60_000;

/** Rows of `MailRef` and `GameServerMsgRef`. */
const [expelledLetter, welcomeLetter] = [11, 12];
const [founded, joined, left, appointed, recruits] = [6, 10, 11, 12, 13];

export const rulesOf = ({ tables }: World) => tables.GuildConfigRef![0];

export const nameOf = (world: World, id: number): string => describeAnybody(world, id)?.nickname ?? '';

/** The player's guild, and what he is in it. Refuses whoever has none. */
export function ownGuild(context: Context): { guild: Guild; membership: Membership } {
  const { world, player } = context;
  const guild = guildOf(world, player.id);
  if (!guild) return context.refuse('你还没有加入船团');
  tend(context, guild);
  return { guild, membership: membershipOf(world, player.id)! };
}

/** The same for what only some may do. */
function ownGuildAs(context: Context, least: net.CmdMemberType) {
  const own = ownGuild(context);
  return own.membership.type <= least ? own : context.fail(ErrorCode.NotAllowed);
}

// ---- as clients know them

function describeRanked(world: World, serverId: number): net.CmdGuildBaseVO[] {
  return rankedGuilds(world, serverId).map(({ guild, power }, index) => describeBase(world, guild, index + 1, power));
}

export function describeInfo(world: World, id: number): net.CmdGuildInfoVO | undefined {
  const guild = guildOf(world, id);
  if (!guild) return undefined;
  const presidentId = presidentOf(world, guild);
  return {
    guild: {
      guild: describeRanked(world, guild.serverId).find(({ guildId }) => guildId === guild.id)!,
      bulletin: guild.bulletin,
      presidentId,
      presidentName: nameOf(world, presidentId),
      guildExp: guild.exp,
      dailyGuildExp: dailyExp(guild, world.now()),
      lastRecruitTime: guild.lastRecruitTime,
    },
    type: membershipOf(world, id)!.type,
  };
}

function describeSimple(world: World, id: number): net.CmdPlayerSimpleVO[] {
  const who = describeAnybody(world, id);
  if (!who) return [];
  const { playerId, nickname, serverId, level, personality, power, online, offlineTime } = who;
  return [{ playerId, playerName: nickname, serverId, level, personality, power, online, offlineTime }];
}

const describeMembers = (world: World, ids: readonly number[]): net.CmdGuildPlayerInfo[] =>
  ids.flatMap(id => {
    const { type, contribution } = membershipOf(world, id)!;
    return describeSimple(world, id).map(baseInfo => ({ baseInfo, type, guildContribution: contribution }));
  });

const describeApplicants = (world: World, { applicants }: Guild) => applicants.flatMap(id => describeSimple(world, id));

guildFeature.handle(CmdCode.GuildInfoList, (player, { page }, context) => {
  const { serverId } = profile(player);
  settle(context, serverId);
  for (const guild of guildsOn(context.world, serverId)) tend(context, guild); // they have grown meanwhile
  const all = describeRanked(context.world, serverId);
  const first = perPage * (Math.max(1, page) - 1);
  return { guildInfos: all.slice(first, first + perPage), totalSize: all.length, serverIds: [serverId] };
});

guildFeature.handle(CmdCode.GuildSearch, (player, { keyword }, context) => {
  const words = keyword.trim().toLowerCase();
  const all = describeRanked(context.world, profile(player).serverId);
  return { guildInfos: all.filter(({ name }) => words && name.toLowerCase().includes(words)).slice(0, perPage) };
});

const appliedIds = ({ world, player }: Context): number[] =>
  guildsOn(world, profile(player).serverId)
    .filter(({ applicants }) => applicants.includes(player.id))
    .map(({ id }) => id);

/** 0 for whoever has never left one. */
const nextApplyTime = ({ world, player }: Context): number => {
  const time = leftAt(world, player.id);
  return time && time + rulesOf(world).quitCdTime * 1000;
};

guildFeature.handle(CmdCode.GuildInfo, (player, _, context) => {
  settle(context, profile(player).serverId);
  const guild = guildOf(context.world, player.id);
  if (guild) tend(context, guild);
  return {
    guildInfo: describeInfo(context.world, player.id),
    appliedGuildIds: appliedIds(context),
    nextCanApplyTime: nextApplyTime(context),
    bossRewardCount: bossRewardsOf(context),
  };
});

guildFeature.handle(CmdCode.GuildMemberList, (_, _request, context) => ({
  memberInfos: describeMembers(context.world, membersOf(context.world, ownGuild(context).guild)),
}));

guildFeature.handle(CmdCode.GuildLogInfo, (_, _request, context) => ({ logs: ownGuild(context).guild.logs }));

// ---- joining

function checkFree(context: Context) {
  if (!openFunctions(context.player).includes(EFnId.Guild)) return context.fail(ErrorCode.NotBuilt);
  if (guildOf(context.world, context.player.id)) return context.refuse('你已经有船团了');
  if (context.now() < nextApplyTime(context)) return context.refuse('刚离开船团，歇一会儿再来');
}

/** Somebody, player or captain, belongs to the guild from now on. */
export function admit(context: Context, guild: Guild, id: number, isFounder = false) {
  const { world } = context;
  const doors = guildsOn(world, guild.serverId).filter(({ applicants }) => applicants.includes(id));
  enroll(world, guild, id, isFounder ? PRESIDENT : ELITE, nameOf(world, id));
  for (const door of doors) tellApplicants(context, door);
  if (isFounder) return;
  const player = world.player(id);
  if (player) {
    const inside = context.for(player);
    inside.push(CmdCode.GuildJoinBc, { guildInfo: describeInfo(world, id)! });
    sendLetter(inside, { refId: welcomeLetter, text: [guild.name] });
    greet(inside, guild);
  }
  tellMembers(context, guild, { memberCount: membersOf(world, guild).length }, player ?? undefined);
  tellGuild(context, guild, joined, nameOf(world, id));
}

/** Whoever decides about them sees who waits now. */
export function tellApplicants(context: Context, guild: Guild) {
  const applies = describeApplicants(context.world, guild);
  for (const player of playersOf(context.world, guild))
    if (isAdmin(context.world, player.id)) context.for(player).push(CmdCode.GuildApplyBc, { applies });
}

/** Returns whether he is in at once. */
export function knock(context: Context, guild: Guild, id: number): boolean {
  if (guild.autoApply && hasRoom(context.world, guild)) {
    admit(context, guild, id);
    return true;
  }
  guild.applicants.push(id);
  tellApplicants(context, guild);
  return false;
}

/** The one where he finds company soonest. */
function pickGuild(context: Context): Guild | undefined {
  const { world, player } = context;
  const open = guildsOn(world, profile(player).serverId).filter(
    guild => hasRoom(world, guild) && !guild.applicants.includes(player.id),
  );
  const appeal = (guild: Guild) => 1000 * Number(guild.autoApply) + membersOf(world, guild).length;
  return open.sort((one, other) => appeal(other) - appeal(one))[0];
}

guildFeature.handle(CmdCode.GuildApply, (player, { guildId }, context) => {
  const { world } = context;
  const { serverId } = profile(player);
  settle(context, serverId);
  checkFree(context);
  const guild = guildId ? guildById(world, guildId) : pickGuild(context);
  if (guild?.serverId !== serverId)
    return guildId ? context.fail(ErrorCode.NotFound) : context.refuse('没有船团在招人');
  if (guild.applicants.includes(player.id)) return context.fail(ErrorCode.AlreadyTaken);
  if (!hasRoom(world, guild)) return context.refuse('这个船团满员了');
  const most = rulesOf(world).guildApplyTimes;
  if (!guild.autoApply && appliedIds(context).length >= most)
    return context.refuse(`只能同时向${most}个船团发出入会申请`);
  const isSuccess = knock(context, guild, player.id);
  if (!isSuccess) answerApplication(context, guild);
  return { isSuccess };
});

/** Nobody tells him when he has been refused, so he may well take back what is gone. */
guildFeature.handle(CmdCode.GuildCancelApply, (player, { guildId }, context) => {
  const guild = guildById(context.world, guildId);
  if (guild && withdraw(guild, player.id)) tellApplicants(context, guild);
});

guildFeature.handle(CmdCode.GuildApplyList, (_, _request, context) => ({
  applies: describeApplicants(context.world, ownGuildAs(context, VICE_PRESIDENT).guild),
}));

guildFeature.handle(CmdCode.GuildProcessApply, (_, { type, targetId }, context) => {
  const { guild } = ownGuildAs(context, VICE_PRESIDENT);
  if (!(type in net.CmdApplyAction)) return context.fail(ErrorCode.BadRequest);
  const isWelcome = type === ALLOW || type === ALLOW_ALL;
  const isMeant = (id: number) => type > net.CmdApplyAction.REJECT || id === targetId;
  const meant = guild.applicants.filter(isMeant);
  if (!meant.length && type <= net.CmdApplyAction.REJECT) return context.fail(ErrorCode.NotFound);
  if (isWelcome && !hasRoom(context.world, guild)) return context.refuse('船团满员了');
  const accepted: number[] = [];
  for (const id of meant) {
    if (!isWelcome) withdraw(guild, id);
    else if (hasRoom(context.world, guild)) {
      admit(context, guild, id);
      accepted.push(id);
    }
  }
  tellApplicants(context, guild);
  return {
    memberInfos: describeMembers(context.world, accepted),
    applies: describeApplicants(context.world, guild),
  };
});

// ---- founding

const widest = { name: 12, declaration: 120 };

/** What others can read, and nobody else's. */
function checkName(context: Context, name: string) {
  if (!name || legible(name) !== name || textWidth(name) > widest.name) return context.fail(ErrorCode.BadName);
  const isTaken = guildsOn(context.world, profile(context.player).serverId).some(guild => guild.name === name);
  if (isTaken) return context.fail(ErrorCode.NameTaken);
}

function checkHalf({ world, fail }: Context, iconType: EGuildIconType, refId: number, level: number) {
  const row = world.tables.GuildBadgeRef?.find(each => each.iconType === iconType && each.refId === refId);
  if (!row) return fail(ErrorCode.NotFound);
  if (row.guildLevel > level) return fail(ErrorCode.NotAllowed);
}

guildFeature.handle(CmdCode.GuildCreate, (player, wishes, context) => {
  const { name, declaration, autoApply, badgeRefId, baseMapRefId } = wishes;
  const { serverId, nickname } = profile(player);
  settle(context, serverId);
  checkFree(context);
  checkName(context, name);
  if (textWidth(declaration) > widest.declaration) return context.fail(ErrorCode.BadRequest);
  checkHalf(context, EGuildIconType.Badge, badgeRefId, 1);
  checkHalf(context, EGuildIconType.BaseMap, baseMapRefId, 1);
  context.pay(rulesOf(context.world).createCost);
  const own = { serverId, name, declaration: legible(declaration), autoApply, badgeRefId, baseMapRefId };
  admit(context, foundGuild(context.world, own), player.id, true);
  tellNews(context, founded, nickname, name);
  return { guildInfo: describeInfo(context.world, player.id)! };
});

// ---- leaving

/** Somebody is gone, and all hear of it; he himself by his request's reply, unless somebody else has sent him away. */
export function dismiss(context: Context, guild: Guild, id: number, expelledBy = 0) {
  const { world } = context;
  const name = nameOf(world, id);
  const players = playersOf(world, guild);
  const player = world.player(id);
  if (player) endSiege(context.for(player));
  if (membersOf(world, guild).length === 1) endSale(world, guild);
  strikeOut(world, guild, id, name, !!expelledBy);
  if (player) putOut(context.for(player));
  for (const each of players) {
    if (each.id === expelledBy || (each === player && !expelledBy)) continue;
    context.for(each).push(CmdCode.GuildExitBc, { targetPlayerId: id });
  }
  if (!guildById(world, guild.id)) return;
  const count = { memberCount: membersOf(world, guild).length };
  const expeller = world.player(expelledBy);
  tellMembers(context, guild, count, expeller ?? undefined);
  // He counts one less himself when he has his reply.
  if (expeller) context.afterwards(later => tellMembers(later, guild, count));
  if (player && expelledBy)
    sendLetter(context.for(player), { refId: expelledLetter, text: [guild.name, nameOf(world, expelledBy)] });
  tellGuild(context, guild, left, name);
}

guildFeature.handle(CmdCode.GuildExit, (player, { disband = false }, context) => {
  const { guild, membership } = ownGuild(context);
  // Whoever has been given the lead while he was asked means something else.
  if ((membership.type === PRESIDENT) !== disband) return context.fail(ErrorCode.NotAllowed);
  if (disband && membersOf(context.world, guild).length > 1)
    return context.refuse('将船团内其他成员全部逐出后才能解散');
  dismiss(context, guild, player.id);
});

guildFeature.handle(CmdCode.GuildKickMember, (player, { targetPlayerId }, context) => {
  const { guild, membership } = ownGuildAs(context, VICE_PRESIDENT);
  const target = membershipOf(context.world, targetPlayerId);
  if (target?.guildId !== guild.id || targetPlayerId === player.id) return context.fail(ErrorCode.NotFound);
  const spared = membership.type === PRESIDENT ? VICE_PRESIDENT : PRESIDENT;
  if (target.type === spared) return context.fail(ErrorCode.NotAllowed);
  dismiss(context, guild, targetPlayerId, player.id);
  return { targetPlayerId };
});

// ---- roles

/** Somebody has another role, and hears of it if he plays. */
export function appoint(context: Context, id: number, type: net.CmdMemberType) {
  const { world } = context;
  membershipOf(world, id)!.type = type;
  const player = world.player(id);
  if (player) context.for(player).push(CmdCode.GuildMemberTypeBc, { targetId: id, type });
}

/** The lead goes from one to another. */
export function handOver(context: Context, guild: Guild, from: number, to: number) {
  appoint(context, from, ELITE);
  appoint(context, to, PRESIDENT);
  tellMembers(context, guild, { presidentName: nameOf(context.world, to) });
}

const titles: Readonly<Record<number, string>> = { [PRESIDENT]: '船长', [VICE_PRESIDENT]: '副船长', [ELITE]: '船员' };

guildFeature.handle(CmdCode.GuildNominate, (player, { targetId, type }, context) => {
  const { guild } = ownGuildAs(context, PRESIDENT);
  const target = membershipOf(context.world, targetId);
  if (target?.guildId !== guild.id || targetId === player.id) return context.fail(ErrorCode.NotFound);
  if (!(type in titles) || target.type === type) return context.fail(ErrorCode.BadRequest);
  const places = levelRowOf(context.world, guild).vicePresidentLimit;
  if (type === VICE_PRESIDENT && countOfType(context.world, guild, VICE_PRESIDENT) >= places)
    return context.refuse('职位数量不足');
  if (type === PRESIDENT) {
    handOver(context, guild, player.id, targetId);
    considerLead(context, guild, targetId);
  } else appoint(context, targetId, type);
  tellGuild(context, guild, appointed, nameOf(context.world, targetId), titles[type]);
});

// ---- how it presents itself

guildFeature.handle(CmdCode.GuildChangeBaseInfo, (player, { type, param }, context) => {
  const isForPresident = type === EModifyType.Name || type === EModifyType.Badge || type === EModifyType.baseMap;
  const { guild } = ownGuildAs(context, isForPresident ? PRESIDENT : VICE_PRESIDENT);
  const { changeNameCost, declarationMaxLen, bulletinMaxLen } = rulesOf(context.world);
  const half = (iconType: EGuildIconType) => {
    checkHalf(context, iconType, Number(param), levelOf(context.world, guild));
    return Number(param);
  };
  const words = (longest: number) => (param.length > longest ? context.fail(ErrorCode.BadRequest) : legible(param));
  switch (type) {
    case EModifyType.Name:
      checkName(context, param);
      context.pay(changeNameCost);
      guild.name = param;
      return;
    case EModifyType.Badge:
      guild.badgeRefId = half(EGuildIconType.Badge);
      return;
    case EModifyType.baseMap:
      guild.baseMapRefId = half(EGuildIconType.BaseMap);
      return;
    case EModifyType.Declaration:
      guild.declaration = words(declarationMaxLen);
      return tellMembers(context, guild, { declaration: guild.declaration }, player);
    case EModifyType.Notice:
      guild.bulletin = words(bulletinMaxLen);
      return tellMembers(context, guild, { bulletin: guild.bulletin }, player);
    case EModifyType.FreeAdd:
      guild.autoApply = param === 'true';
      return;
    default:
      return context.fail(ErrorCode.BadRequest);
  }
});

guildFeature.handle(CmdCode.GuildSendRecruitBroadcast, (player, _, context) => {
  const { guild } = ownGuildAs(context, VICE_PRESIDENT);
  if (context.now() - guild.lastRecruitTime < minute) return context.refuse('刚刚喊过，歇一会儿');
  guild.lastRecruitTime = context.now();
  tellNews(context, recruits, profile(player).nickname, guild.name);
});
