import { EFnId } from '#frame/enums/EFnId';
import { net } from '#protocol';
import { others } from '../../content/balance/guild';
import type { Context } from '../Context';
import { heedsPrivately, pick } from '../captains/company';
import { askToJoin, foundMore, live, returnLead, settle, tellGrowth } from '../captains/guilds';
import { guildTalk } from '../captains/lines';
import { ErrorCode } from '../ErrorCode';
import { Feature } from '../Feature';
import { readGoods } from '../items/rewardKey';
import { openFunctions } from '../player/functions';
import { profile } from '../player/player';
import { say } from '../social/chat';
import { sendLetter } from '../social/letters';
import { admit, appoint, dismiss, handOver, nameOf, tellApplicants } from './guild';
import { callOnTime } from './guildBoss';
import { type Guild, gainExp, guildOf, guildsOn, keep, membershipOf, membersOf, presidentOf } from './guilds';

/** Time passes in the player's guild while he plays; and for testers, what its captains do in their time, at once. */
export const guildCaptainsFeature = new Feature('guildCaptains');

const { PRESIDENT, ELITE } = net.CmdMemberType;
const minute = 60_000;
const visits = guildCaptainsFeature.memory(() => ({ count: 0 }));

guildCaptainsFeature.on('entered', (player, context) => {
  const kept = visits(player);
  const visit = ++kept.count;
  const enteredAt = context.now();
  const goOn = (each: Context) =>
    each.later(minute, later => {
      if (!player.isOnline || kept.count !== visit) return;
      live(later);
      callOnTime(later, enteredAt);
      goOn(later);
    });
  goOn(context);
});

/** The row of `MailRef` with which somebody who sails alone is invited on his second morning. */
const invitation = 15;
const data = guildCaptainsFeature.data({ isInvited: false });

guildCaptainsFeature.on('daily', (player, context) => {
  const known = data(player);
  if (known.isInvited || !openFunctions(player).includes(EFnId.Guild) || guildOf(context.world, player.id)) return;
  known.isInvited = true;
  sendLetter(context, { refId: invitation, text: [others.name] });
});

heedsPrivately((context, id, text) => void returnLead(context, text, id));

const own = ({ world, player, fail }: Context): Guild => guildOf(world, player.id) ?? fail(ErrorCode.NotFound);

const captainsIn = ({ world }: Context, guild: Guild) => membersOf(world, guild).filter(id => !world.player(id));
const someone = (context: Context, guild: Guild): number =>
  pick(context, captainsIn(context, guild)) ?? context.fail(ErrorCode.NotFound);

/** So many ask to join. */
guildCaptainsFeature.command('guildApply', (_, count, context) => {
  const guild = own(context);
  for (let left = Number(count) || 1; left > 0 && askToJoin(context, guild); left--);
});

/** So many donations, in all ways. */
guildCaptainsFeature.command('guildGive', (_, count, context) => {
  const { world } = context;
  const guild = own(context);
  for (let turn = 0; turn < (Number(count) || 1); turn++) {
    const id = someone(context, guild);
    const { refId, guildExp, reward } = pick(context, world.tables.GuildConstructionRef!);
    gainExp(world, guild, guildExp);
    membershipOf(world, id)!.contribution += readGoods(reward)[0].count;
    keep(guild.works, { time: context.now(), refId, nickName: nameOf(world, id) });
  }
  tellGrowth(context, guild);
});

/** The guild has so much more experience, whatever a day brings. */
guildCaptainsFeature.command('guildExp', (_, amount, context) => {
  const guild = own(context);
  guild.exp += Number(amount) || 0;
  guild.daily = { ...guild.daily, exp: guild.daily.exp + (Number(amount) || 0) };
  tellGrowth(context, guild);
});

guildCaptainsFeature.command('guildSay', (_, line, context) =>
  say(context, someone(context, own(context)), net.ChatChannel.Guild, line || pick(context, guildTalk)),
);

/** One of them leaves. */
guildCaptainsFeature.command('guildLeave', (_, _argument, context) => {
  const guild = own(context);
  const free = captainsIn(context, guild).filter(id => membershipOf(context.world, id)!.type !== PRESIDENT);
  dismiss(context, guild, pick(context, free) ?? context.fail(ErrorCode.NotFound));
});

/** Who leads the guild sends the player away. */
guildCaptainsFeature.command('guildKick', (player, _, context) => {
  const guild = own(context);
  const president = presidentOf(context.world, guild);
  if (president === player.id) return context.fail(ErrorCode.NotAllowed);
  dismiss(context, guild, player.id, president);
});

/** The player's role from now on: 1 to 3. */
guildCaptainsFeature.command('guildRole', (player, role, context) => {
  const guild = own(context);
  const type = Number(role);
  const president = presidentOf(context.world, guild);
  if (!(type >= PRESIDENT && type <= ELITE) || president === player.id) return context.fail(ErrorCode.NotAllowed);
  if (type === PRESIDENT) handOver(context, guild, president, player.id);
  else appoint(context, player.id, type);
});

/** He whom the player has lent the lead gives it back. */
guildCaptainsFeature.command('guildLead', (_, _argument, context) => returnLead(context, '船长'));

/** All doors before which he waits open. */
guildCaptainsFeature.command('guildAdmit', (player, _, context) => {
  const { serverId } = profile(player);
  settle(context, serverId);
  const door = guildsOn(context.world, serverId).find(({ applicants }) => applicants.includes(player.id));
  if (!door) return context.fail(ErrorCode.NotFound);
  admit(context, door, player.id);
  tellApplicants(context, door);
});

/** All players of his server come into his guild, or into the one where he would find company. */
guildCaptainsFeature.command('guildGather', (player, _, context) => {
  const { world } = context;
  const { serverId } = profile(player);
  settle(context, serverId);
  const guild = guildOf(world, player.id) ?? guildsOn(world, serverId)[0];
  for (const each of world.everybody())
    if (profile(each).serverId === serverId && !guildOf(world, each.id)) admit(context, guild, each.id);
});

/** So many small guilds more. */
guildCaptainsFeature.command('moreGuilds', (_, count, context) => foundMore(context, Number(count) || 10));
