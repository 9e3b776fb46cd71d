import { EFnId } from '#frame/enums/EFnId';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { captainsOf } from '../../captains/captains';
import { chance } from '../../captains/chance';
import { Feature } from '../../Feature';
import { openFunctions } from '../../player/functions';
import { profile } from '../../player/player';
import { say, write } from '../../social/chat';
import { describeTeam, powerOf, teamsFor } from './describe';
import { apply, join, lead, memberSince, ownTeam, remove, tellTeam } from './team';
import { gainExp, hasRoom, isCaptain, type Team, teamById, teamOf, teamsOf } from './teams';
import { visitTower } from './tower';

/** What captains do in teams by themselves whom the back end plays. Testers can have each of it at once. */
export const teamMatesFeature = new Feature('teamMates');

const second = 1000;
/** The first one has seen the fire after a minute, the next ones later. */
const [firstAfter, nextAfter] = [60 * second, 240 * second];

/** Somebody of about the player's strength who has no team. */
function loner(context: Context, team: Team) {
  const { world, player } = context;
  const busy = new Set(teamsOf(world).flatMap(({ members }) => members));
  const free = captainsOf(world)
    .near({ level: profile(player).level }, 200)
    .filter(({ id }) => !busy.has(id) && !team.applicants.includes(id));
  const near = free.slice(0, 8);
  return near[Math.floor(chance(player.id, context.now()) * near.length)];
}

function comeAlong(context: Context, team: Team) {
  const captain = hasRoom(context.world, team) && loner(context, team);
  if (captain) apply(context, team, captain.id);
}

/** Whoever leads a team is asked for a place at his fire until it is full. */
export function attractMates(context: Context, { id }: Team, wait = firstAfter) {
  context.later(wait, later => {
    const team = teamById(later.world, id);
    if (team?.leaderId !== later.player.id || !hasRoom(later.world, team)) return;
    if (later.player.isOnline && team.applicants.length < 3) comeAlong(later, team);
    attractMates(later, team, nextAfter);
  });
}

teamMatesFeature.on('entered', (player, context) => {
  const team = teamOf(context.world, player.id);
  if (team) keepCompany(context);
  if (team?.leaderId === player.id) attractMates(context, team);
  else if (team) context.later(honourAfter, handOver);
  else context.later(firstAfter, invite);
});

// ---- what they do while he is there

const welcomes = [
  '{0}来了！炖菜加一副碗筷',
  '欢迎{0}！火边给你留了位子',
  '{0}你好，海怪在等你，别让它等太久',
  '人齐了，{0}，今晚打到第几层？',
];
const contributions = ['木头我捐了，火别灭', '往锅里丢了点东西，别问是什么', '刚打完海怪，还剩一口气，谁去补刀？'];
/** By player: his latest visit to a team. */
const visits = teamMatesFeature.memory(() => ({ count: 0 }));

/** Now and then one of them brings something for the pot, and his fights show. */
function keepCompany(context: Context) {
  const visit = visits(context.player);
  const number = ++visit.count;
  const goOn = (each: Context) =>
    each.later((60 + 120 * chance(each.player.id, each.now())) * second, later => {
      const team = teamOf(later.world, later.player.id);
      if (!team || !later.player.isOnline || visit.count !== number) return;
      const mate = pickMate(later, team);
      if (mate) {
        gainExp(later.world, team, 10 + 10 * Math.floor(3 * chance(mate, later.now())));
        tellTeam(later, team);
        if (chance(mate, later.now(), 1) < 0.2) speak(later, mate, contributions);
      }
      goOn(later);
    });
  goOn(context);
}

function pickMate(context: Context, { members }: Team): number | undefined {
  const mates = members.filter(isCaptain);
  return mates[Math.floor(chance(context.player.id, context.now(), 2) * mates.length)];
}

function speak(context: Context, id: number, lines: readonly string[]) {
  const line = lines[Math.floor(chance(id, context.now()) * lines.length)];
  say(context, id, net.ChatChannel.Team, line.replaceAll('{0}', profile(context.player).nickname));
}

/** A player has just sat down by their fire. */
export function welcome(context: Context) {
  context.later((4 + 8 * chance(context.player.id, context.now())) * second, later => {
    const team = teamOf(later.world, later.player.id);
    const mate = team && pickMate(later, team);
    if (mate) speak(later, mate, welcomes);
  });
  keepCompany(context);
}

// ---- what they think of him

const honourAfter = 45 * second;

/** Whoever is a captain's better, and has stayed with him overnight, is asked to lead. */
function handOver(context: Context) {
  const { world, player } = context;
  const team = teamOf(world, player.id);
  const leader = team && captainsOf(world).byId(team.leaderId);
  if (!leader || !player.isOnline || memberSince(player) >= dayOf(context.now())) return;
  if (powerOf(world, { members: [player.id] }) < 1.2 * leader.power) return;
  say(context, leader.id, net.ChatChannel.Team, `${profile(player).nickname}，你比我厉害，队长你来当！`);
  lead(context, team, player.id);
  context.push(CmdCode.TeamInfoBc, { team: describeTeam(context, team) });
}

const data = teamMatesFeature.data({ isInvited: false });
const invitations = [
  '我们队还缺一个会划船的，来不来？',
  '战队的火生好了，就差你。',
  '海怪说它不怕四个人。来当第五个？',
];

/** Who could have a team for a while and has found none gets letters from three that have a place. */
function invite(context: Context) {
  const { world, player } = context;
  const own = data(player);
  if (own.isInvited || !openFunctions(player).includes(EFnId.Team) || teamOf(world, player.id)) return;
  own.isInvited = true;
  const open = teamsFor(context).filter(team => team.autoJoin && isCaptain(team.leaderId) && hasRoom(world, team));
  for (const [index, { leaderId, name }] of open.slice(0, invitations.length).entries())
    context.later(20 * index * second, later => write(later, leaderId, `${invitations[index]}（${name}）`));
}

/** A captain who leads lets in whoever asks, if he has not thought better of it. */
export function answerApplicant(context: Context, { id, leaderId }: Team) {
  if (!isCaptain(leaderId)) return;
  const wait = (3 + 8 * chance(context.player.id, context.now())) * second;
  context.later(wait, later => {
    const team = teamById(later.world, id);
    if (team?.applicants.includes(later.player.id)) join(later, team, later.player.id);
  });
}

// ---- for testers

/** Captains ask to join the player's team, or are in at once: so many. */
teamMatesFeature.command('teamApply', (_, argument, context) => {
  for (let count = Number(argument) || 1; count > 0; count--) comeAlong(context, ownTeam(context));
});

/** The player is in a team at once: one of captains, or with "mates" that of another player. */
teamMatesFeature.command('teamJoin', (player, argument, context) => {
  const { world } = context;
  const isWanted = ({ leaderId }: Team) => isCaptain(leaderId) === !argument;
  const team = teamsFor(context).find(each => isWanted(each) && hasRoom(world, each));
  if (team && !teamOf(world, player.id)) join(context, team, player.id);
});

/** A captain of the team hands over the lead to the player, or with "back" takes it. */
teamMatesFeature.command('teamLead', (player, argument, context) => {
  const team = ownTeam(context);
  const captain = team.members.find(isCaptain);
  const leaderId = argument === 'back' ? captain : player.id;
  if (leaderId) lead(context, team, leaderId);
  context.push(CmdCode.TeamInfoBc, { team: describeTeam(context, team) });
});

/** The player is sent away. */
teamMatesFeature.command('teamKick', (player, _argument, context) => {
  const team = ownTeam(context);
  const captain = team.members.find(isCaptain);
  if (team.leaderId === player.id && captain) team.leaderId = captain;
  if (team.members.length > 1) remove(context, team, player.id);
});

/** The team gains so much experience. */
teamMatesFeature.command('teamExp', (_, argument, context) => {
  const team = ownTeam(context);
  gainExp(context.world, team, Number(argument) || 0);
  tellTeam(context, team);
});

/** All captains of the team fight the boss, one after the other. */
teamMatesFeature.command('teamFight', (_player, _argument, context) => {
  const team = ownTeam(context);
  for (const id of team.members.filter(isCaptain)) visitTower(context, team, id);
  tellTeam(context, team);
});
