import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { hunters, others } from '../../content/balance/guild';
import type { Context } from '../Context';
import { dayOf, dayStart, weekOf } from '../calendar';
import { type Captain, captainsOf } from '../captains/captains';
import { chance } from '../captains/chance';
import { monsterOf } from '../combat/fighters';
import { isGone, leaveFight } from '../combat/fights';
import { den, fromAllSides } from '../combat/shared/fromAllSides';
import { SharedFight } from '../combat/shared/SharedFight';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { listed } from '../items/ledger';
import { openTimeOf } from '../login/servers';
import { profile } from '../player/player';
import { tellRoom } from '../social/chat';
import { sendLetter } from '../social/letters';
import type { World } from '../World';
import { ownGuild, rulesOf } from './guild';
import { type Guild, guildById, guildOf, membersOf, playersOf, presidentOf } from './guilds';

/** The beast that a guild hunts: somebody who leads it calls one, all gather, and those who were there share what it leaves. */
export const guildBossFeature = new Feature('guildBoss');

const { GUILD_BOSS_INIT, GUILD_BOSS_PREPARE, GUILD_BOSS_START, GUILD_BOSS_END } = net.CmdGuildBossStatus;
const second = 1000;
const minute = 60 * second;
/** The captains have gathered when the first player comes: whoever sees the beast sees them beside it. */
const before = 30 * second;
/** Whoever has fallen stands up after so many ms. */
const rest = 10 * second;
/** Rows of `GameServerMsgRef` and `MailRef`. */
const [sighted, shareOfTheHunt] = [4, 47];

const newHunt = () => ({ groupId: 0, startSummonTime: 0, lessHp: 0, isOver: true, week: 0, summons: 0 });
type Hunt = ReturnType<typeof newHunt>;

/** By guild: the last one, and how many there were in its week. */
const worldData = guildBossFeature.worldData({ hunts: {} as Record<number, Hunt> });
const data = guildBossFeature.data({ week: 0, rewards: 0 });
const fights = guildBossFeature.memory(() => new Map<number, SharedFight>());

// ---- what has been called

function huntOf(world: World, { id }: Guild): Hunt {
  const { hunts } = worldData(world);
  hunts[id] ??= newHunt();
  const week = weekOf(world.now());
  if (hunts[id].week !== week) Object.assign(hunts[id], { week, summons: 0 });
  return hunts[id];
}

/** How many rewards the player has had this week. */
export const bossRewardsOf = (context: Context): number => ownCount(context).rewards;

const beastOf = (fight: SharedFight | undefined): net.SpriteVO | undefined =>
  fight && [...fight.sprites.values()].find(({ playerId }) => !playerId);

const times = (world: World, { startSummonTime }: Hunt) => {
  const { bossPrepareTime, bossBattleTime } = rulesOf(world);
  const start = startSummonTime + bossPrepareTime * second;
  return { start, end: start + bossBattleTime * second };
};

function statusOf(world: World, hunt: Hunt): net.CmdGuildBossStatus {
  if (!hunt.startSummonTime) return GUILD_BOSS_INIT;
  const { start, end } = times(world, hunt);
  if (hunt.isOver || world.now() >= end) return GUILD_BOSS_END;
  return world.now() < start ? GUILD_BOSS_PREPARE : GUILD_BOSS_START;
}

const isOn = (world: World, hunt: Hunt): boolean => {
  const status = statusOf(world, hunt);
  return status === GUILD_BOSS_PREPARE || status === GUILD_BOSS_START;
};

function describe(world: World, guild: Guild): net.CmdGuildBossInfo {
  const hunt = huntOf(world, guild);
  const { groupId, startSummonTime, lessHp } = hunt;
  const left = beastOf(fights(world).get(guild.id))?.labile.hp?.cur;
  return { groupId, startSummonTime, lessHp: isOn(world, hunt) ? (left ?? lessHp) : 0, status: statusOf(world, hunt) };
}

function tellOfIt(context: Context, guild: Guild) {
  const bossInfo = describe(context.world, guild);
  for (const player of playersOf(context.world, guild))
    context.for(player).push(CmdCode.GuildBossStatusBc, { bossInfo });
}

guildBossFeature.handle(CmdCode.GuildBossInfo, (_, _request, context) => {
  const { guild } = ownGuild(context);
  const { summons: summonBossCount } = huntOf(context.world, guild);
  return { summonBossCount, bossInfo: describe(context.world, guild) };
});

// ---- calling it

/** Those that can be called on a day of the guild's server. */
function beastsFor(world: World, { serverId }: Guild) {
  const age = 1 + dayOf(world.now()) - dayOf(openTimeOf(world, serverId));
  const isOffered = (from: number, to: number) => (from === -1 || from <= age) && (to === -1 || age <= to);
  return (world.tables.GuildBossInsRef ?? []).filter(({ startDay, endDay }) => isOffered(startDay, endDay));
}

function summon(context: Context, guild: Guild, groupId: number) {
  const { world } = context;
  const hunt = huntOf(world, guild);
  const row = beastsFor(world, guild).find(each => each.groupId === groupId) ?? context.fail(ErrorCode.NotFound);
  if (isOn(world, hunt)) return context.refuse('巨兽已经出现了');
  if (hunt.summons >= rulesOf(world).challengeBossTimes) return context.refuse('次数不足');
  Object.assign(hunt, { groupId, startSummonTime: context.now(), isOver: false, summons: hunt.summons + 1 });
  const fight = open(context, guild, hunt);
  fight.begin(context);
  context.later(times(world, hunt).start - context.now(), later => start(later, guild.id, fight));
  tellRoom(context, net.ChatChannel.Guild, guild.id, sighted, context.row('InsRef', row.insId).name);
  tellOfIt(context, guild);
}

guildBossFeature.handle(CmdCode.GuildBossSummon, (_, { groupId }, context) => {
  const { guild, membership } = ownGuild(context);
  if (membership.type > net.CmdMemberType.VICE_PRESIDENT) return context.fail(ErrorCode.NotAllowed);
  summon(context, guild, groupId);
  return { bossInfo: describe(context.world, guild) };
});

// ---- the hunt

function open(context: Context, guild: Guild, hunt: Hunt): SharedFight {
  const { world } = context;
  const row = world.tables.GuildBossInsRef!.find(({ groupId }) => groupId === hunt.groupId)!;
  const beast = monsterOf(context, row.bossMonster, den);
  hunt.lessHp = beast.labile.hp!.cur;
  const fight: SharedFight = new SharedFight(context, {
    insId: row.insId,
    foes: [beast],
    campOf: () => guild.id,
    startOf: fromAllSides(den),
    startsAt: times(world, hunt).start,
    goesOn: true,
    raisesAfter: rest,
    felled: each => fight.end(each, true),
    over: (each, crew, won) => {
      const { rewards } = ownCount(each);
      const isPaid = won && crew.damage > 0 && rewards < rulesOf(world).challengeBossTimes;
      if (isPaid) data(each.player).rewards++;
      const isHere = crew.isInside && !isGone(each.player, world);
      const prize = isPaid ? row.dropReward : '';
      if (crew.isInside)
        each.push(CmdCode.GuildBossEndBc, { isWin: won, reward: isHere ? each.earn(prize) : listed(prize) });
      if (isPaid && !isHere) {
        const text = [fight.ins.name, fight.placeOf(crew)];
        sendLetter(each, { refId: shareOfTheHunt, text, attachment: row.dropReward });
      }
    },
    ended: each => {
      fights(world).delete(guild.id);
      const still = guildById(world, guild.id);
      if (!still) return;
      huntOf(world, still).isOver = true;
      tellOfIt(each, still);
    },
  });
  fights(world).set(guild.id, fight);
  fight.invite(context, helpers(world, guild), undefined, context.now() - before);
  fight.rehearse(context, before);
  return fight;
}

function ownCount(context: Context) {
  const own = data(context.player);
  const week = weekOf(context.now());
  if (own.week !== week) Object.assign(own, { week, rewards: 0 });
  return own;
}

/** Members who have been here of late. */
function helpers(world: World, guild: Guild): Captain[] {
  const count = hunters.least + Math.floor((1 + hunters.most - hunters.least) * chance(guild.id, dayOf(world.now())));
  return membersOf(world, guild)
    .flatMap(id => captainsOf(world).byId(id) ?? [])
    .sort((one, other) => Number(other.isOnline) - Number(one.isOnline) || other.offlineTime - one.offlineTime)
    .slice(0, count - 1);
}

/** All have gathered: now it can be struck. */
function start(context: Context, guildId: number, fight: SharedFight) {
  if (fight.isOver) return;
  const { uid, startTime } = fight;
  fight.tell(context, each => each.push(CmdCode.InsStartBc, { uid, startTime }));
  const guild = guildById(context.world, guildId);
  if (guild) tellOfIt(context, guild);
}

guildBossFeature.handle(CmdCode.GuildBossEnter, (_, _request, context) => {
  const { world } = context;
  const { guild } = ownGuild(context);
  const hunt = huntOf(world, guild);
  if (!isOn(world, hunt)) return context.refuse('讨伐已结束');
  if (ownCount(context).rewards >= rulesOf(world).challengeBossTimes) return context.refuse('奖励次数不足');
  const fight = fights(world).get(guild.id) ?? open(context, guild, hunt);
  return { data: fight.join(context) };
});

/** Also whoever is not inside any more, or has been sent away by his guild: his client waits for it. */
guildBossFeature.handle(CmdCode.GuildBossLeave, (player, _request, context) => {
  const isInside = [...fights(context.world).values()].some(({ crews }) => crews.get(player.id)?.isInside);
  if (isInside) leaveFight(context);
});

// ---- captains who lead a guild

/** The one nearest to the middle of those who are there. */
function fitFor(context: Context, guild: Guild): number {
  const { world } = context;
  const levels = [profile(context.player).level, ...helpers(world, guild).map(({ level }) => level)];
  const middle = levels.sort((one, other) => one - other)[Math.floor(levels.length / 2)];
  const levelAt = ({ bossMonster }: { bossMonster: number }) => context.row('MonsterRef', bossMonster).level;
  const beasts = beastsFor(world, guild);
  return (beasts.filter(beast => levelAt(beast) <= middle + 2).at(-1) ?? beasts[0]).groupId;
}

/** A captain who leads the player's guild calls its beast, every other evening when he has been here for a while. */
export function callOnTime(context: Context, enteredAt: number) {
  const { world, player } = context;
  const guild = guildOf(world, player.id);
  if (!guild || world.player(presidentOf(world, guild))) return;
  const evening = dayStart(context.now()) + others.eveningFrom * minute;
  const hunt = huntOf(world, guild);
  const isTime = context.now() >= Math.max(evening, enteredAt) + others.bossAfter * second;
  const day = 1 + dayOf(context.now()) - dayOf(profile(player).createTime);
  const isDay = day > 1 && day % others.bossEvery === 1 && dayOf(hunt.startSummonTime) < dayOf(context.now());
  if (isTime && isDay && hunt.summons < rulesOf(world).challengeBossTimes)
    summon(context, guild, fitFor(context, guild));
}

// ---- for testers

/** Whoever leads the guild calls one: a difficulty, or the one that fits. `start`: all have gathered. "0.05": so much is left. `done`: says how much the player has taken. */
guildBossFeature.command('guildBoss', (player, argument, context) => {
  const { world } = context;
  const guild = guildOf(world, player.id) ?? context.fail(ErrorCode.NotFound);
  const hp = beastOf(fights(world).get(guild.id))?.labile.hp;
  const share = Number(argument);
  if (argument === 'done') return fights(world).get(guild.id)?.crews.get(player.id)?.damage ?? 0;
  if (argument === 'start') {
    const wait = times(world, huntOf(world, guild)).start - context.now();
    if (wait > 0) world.registry.controls.get('clock')?.(world, wait);
  } else if (hp && share > 0 && share < 1) hp.cur = Math.max(1, Math.round(hp.max * share));
  else {
    const hunt = huntOf(world, guild);
    hunt.summons = Math.min(hunt.summons, rulesOf(world).challengeBossTimes - 1);
    summon(context, guild, share || fitFor(context, guild));
  }
});
