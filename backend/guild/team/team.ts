import { ConditionType } from '#frame/enums/ConditionType';
import { CmdCode } from '#net/CmdCode';
import { net } from '#protocol';
import { sendLeftovers } from '../../activity/activities';
import type { Context } from '../../Context';
import { dayOf } from '../../calendar';
import { ErrorCode } from '../../ErrorCode';
import { Feature } from '../../Feature';
import { readGoods } from '../../items/rewardKey';
import type { Player } from '../../Player';
import { legible } from '../../player/people';
import { reach } from '../../progress';
import { opensRoom } from '../../social/chat';
import { describeMember, describeTeam, teamsFor } from './describe';
import { withdraw } from './teamArena';
import { answerApplicant, attractMates, welcome } from './teamMates';
import { endTeam, foundTeam, gainExp, hasRoom, playersIn, type Team, teamById, teamOf, teamsOf } from './teams';
import { climb, comeDown, describeClimber } from './teamTower';

/** Teams: who is in them, who leads, and what they grow by. `teamTower` and `teamArena` have their fights. */
export const teamFeature = new Feature('team');

const data = teamFeature.data({
  /** Levels whose reward he has. */
  lvRewards: [] as number[],
  /** Donations of today, by item. */
  donated: {} as Record<number, number>,
  /** Of the team that he is in: it makes his heroes a little stronger. */
  teamLevel: 0,
  /** The day on which he came. */
  since: 0,
});

teamFeature.on('daily', player => {
  data(player).donated = {};
});

opensRoom(net.ChatChannel.Team, {
  of: (world, id) => teamOf(world, id)?.id,
  members: (world, id) => teamById(world, id)?.members ?? [],
  refusal: '请先加入战队',
});

const mostApplicants = 30;

export const memberSince = (player: Player): number => data(player).since;

// ---- who is told

export const ownTeam = (context: Context): Team =>
  teamOf(context.world, context.player.id) ?? context.refuse('请先加入战队');

export function ledTeam(context: Context): Team {
  const team = ownTeam(context);
  return team.leaderId === context.player.id ? team : context.refuse('只有队长可以这样做');
}

/** All members whom a client plays, but for one who learns it otherwise. */
export function tellTeam(context: Context, team: Team, without?: Player) {
  for (const player of playersIn(context.world, team)) {
    const each = context.for(player);
    sailWith(each, team);
    if (player !== without) each.push(CmdCode.TeamInfoBc, { team: describeTeam(each, team) });
  }
}

const applicantsOf = ({ world }: Context, { applicants }: Team) =>
  applicants.flatMap(id => (teamOf(world, id) ? [] : (describeMember(world, id) ?? [])));

function tellLeader(context: Context, team: Team) {
  const leader = context.world.player(team.leaderId);
  if (leader) context.for(leader).push(CmdCode.TeamApplyListBc, { member: applicantsOf(context, team) });
}

teamFeature.handle(CmdCode.TeamInfo, (player, _request, context) => {
  climb(context);
  const { lvRewards, donated } = data(player);
  const appliedTeamList = teamsOf(context.world).flatMap(({ id, applicants }) =>
    applicants.includes(player.id) ? id : [],
  );
  const donate = Object.entries(donated).map(([id, count]) => ({ itemRefId: Number(id), count }));
  const team = teamOf(context.world, player.id);
  sailWith(context, team);
  return {
    teamPlayer: { ...describeClimber(player), appliedTeamList, lvRewards, donate },
    team: team && describeTeam(context, team),
  };
});

teamFeature.handle(CmdCode.TeamList, (_player, _request, context) => ({
  team: teamsFor(context).map(team => describeTeam(context, team)),
}));

// ---- founding, and what it is called

function check(context: Context, name: string, avatarRefId: number, own?: Team) {
  const { world } = context;
  const longest = world.tables.TeamConfigRef?.[0].nameLmt ?? 0;
  if (!name || name !== legible(name) || name.length > longest) context.fail(ErrorCode.BadRequest);
  if (teamsOf(world).some(team => team !== own && team.name === name)) context.fail(ErrorCode.NameTaken);
  context.row('TeamIconRef', avatarRefId);
}

teamFeature.handle(CmdCode.TeamCreate, (player, { name, avatarRefId }, context) => {
  const { world } = context;
  if (teamOf(world, player.id)) return context.fail(ErrorCode.NotAllowed);
  check(context, name, avatarRefId);
  context.pay(world.tables.TeamConfigRef?.[0].cost ?? '');
  climb(context);
  const team = foundTeam(world, { name, avatarRefId, leaderId: player.id });
  arrive(context, team);
  return { team: describeTeam(context, team) };
});

teamFeature.handle(CmdCode.TeamSet, (player, { id, name, avatarRefId, autoJoin }, context) => {
  const team = ledTeam(context);
  if (team.id !== id) return context.fail(ErrorCode.NotFound);
  if (name !== team.name || avatarRefId !== team.avatarRefId) {
    check(context, name, avatarRefId, team);
    context.pay(context.world.tables.TeamConfigRef?.[0].modifyCost ?? '');
  }
  Object.assign(team, { name, avatarRefId, autoJoin });
  tellTeam(context, team, player);
  return { id, name, desc: '', avatarRefId, autoJoin };
});

// ---- coming and going

/** What comes with being in a team, whatever the way in. */
function arrive(context: Context, team: Team) {
  const { world, player } = context;
  for (const each of teamsOf(world)) {
    if (!each.applicants.includes(player.id)) continue;
    each.applicants = each.applicants.filter(id => id !== player.id);
    tellLeader(context, each);
  }
  data(player).since = dayOf(context.now());
  reach(context, ConditionType.Team, 0, 1);
  sailWith(context, team);
  if (team.leaderId === player.id) attractMates(context, team);
  welcome(context);
}

/** False when there is no place for him, or he has found another team. */
export function join(context: Context, team: Team, memberId: number): boolean {
  const { world } = context;
  team.applicants = team.applicants.filter(id => id !== memberId);
  if (!hasRoom(world, team) || teamOf(world, memberId)) return false;
  const player = world.player(memberId);
  if (player) climb(context.for(player)); // with last week's team
  team.members.push(memberId);
  if (player) arrive(context.for(player), team);
  tellTeam(context, team);
  return true;
}

/** Somebody would like to join: he is in at once, or the leader hears of it. */
export function apply(context: Context, team: Team, applicantId: number) {
  if (!hasRoom(context.world, team)) context.refuse('战队已满人');
  if (team.autoJoin) return void join(context, team, applicantId);
  if (team.applicants.includes(applicantId)) return;
  if (team.applicants.length >= mostApplicants) team.applicants.shift();
  team.applicants.push(applicantId);
  tellLeader(context, team);
}

function part(context: Context, team: Team, memberId: number) {
  const player = context.world.player(memberId);
  if (player) {
    comeDown(context.for(player), team);
    withdraw(context.for(player));
    sendLvRewards(context.for(player), team);
  }
  team.members = team.members.filter(id => id !== memberId);
  delete team.tower.hurt[memberId];
  if (player) sailWith(context.for(player));
}

teamFeature.handle(CmdCode.TeamApply, (player, { id }, context) => {
  const team = teamById(context.world, id) ?? context.fail(ErrorCode.NotFound);
  if (teamOf(context.world, player.id)) return context.fail(ErrorCode.NotAllowed);
  apply(context, team, player.id);
  answerApplicant(context, team);
});

teamFeature.handle(CmdCode.TeamApplyCancel, (player, { teamId }, context) => {
  const team = teamById(context.world, teamId);
  if (!team?.applicants.includes(player.id)) return;
  team.applicants = team.applicants.filter(id => id !== player.id);
  tellLeader(context, team);
});

teamFeature.handle(CmdCode.TeamApplyList, (_player, _request, context) => ({
  member: applicantsOf(context, ledTeam(context)),
}));

const [agree, reject] = [1, 2];

teamFeature.handle(CmdCode.TeamApplyOpera, (_, { id, opera }, context) => {
  const team = ledTeam(context);
  if (opera !== agree && opera !== reject) return context.fail(ErrorCode.BadRequest);
  if (!team.applicants.includes(id)) return context.fail(ErrorCode.NotFound);
  if (opera === reject) team.applicants = team.applicants.filter(each => each !== id);
  else if (!hasRoom(context.world, team)) return context.refuse('战队已满人');
  else if (!join(context, team, id)) return context.refuse('对方已加入别的战队');
});

teamFeature.handle(CmdCode.TeamLeave, (player, _request, context) => {
  const team = ownTeam(context);
  if (team.leaderId === player.id) return context.refuse('请先转让队长');
  part(context, team, player.id);
  tellTeam(context, team);
});

teamFeature.handle(CmdCode.TeamDisband, (_player, _request, context) => {
  const team = ledTeam(context);
  if (team.members.length > 1) return context.refuse('需要移除其他成员才能解散战队');
  part(context, team, context.player.id);
  endTeam(context.world, team);
});

teamFeature.handle(CmdCode.TeamKickOut, (player, { targetId }, context) => {
  const team = ledTeam(context);
  if (targetId === player.id || !team.members.includes(targetId)) return context.fail(ErrorCode.NotFound);
  remove(context, team, targetId);
  return { team: describeTeam(context, team) };
});

/** He is sent away. The others are told; who has done it learns it from the reply. */
export function remove(context: Context, team: Team, memberId: number) {
  part(context, team, memberId);
  const player = context.world.player(memberId);
  if (player) context.for(player).push(CmdCode.TeamKickOutBc, {});
  tellTeam(context, team, context.player);
}

teamFeature.handle(CmdCode.TeamLeaderTransfer, (player, { newLeaderId }, context) => {
  const team = ledTeam(context);
  if (newLeaderId === player.id || !team.members.includes(newLeaderId)) return context.fail(ErrorCode.NotFound);
  lead(context, team, newLeaderId);
  return { team: describeTeam(context, team) };
});

export function lead(context: Context, team: Team, leaderId: number) {
  team.leaderId = leaderId;
  tellTeam(context, team, context.player);
}

// ---- growing

teamFeature.handle(CmdCode.TeamBuildItem, (player, { itemRefId, num }, context) => {
  const { world } = context;
  const team = ownTeam(context);
  const row =
    world.tables.TeamDonateRef?.find(({ itemId }) => itemId === itemRefId) ?? context.fail(ErrorCode.NotFound);
  if (!(Number.isInteger(num) && num > 0)) return context.fail(ErrorCode.BadRequest);
  const { donated } = data(player);
  const today = (donated[itemRefId] ?? 0) + num;
  if (row.limit >= 0 && today > row.limit) return context.refuse('今日捐献达到上限');
  context.pay([{ refId: itemRefId, count: row.count * num }]);
  donated[itemRefId] = today;
  context.give(readGoods(row.reward).map(({ refId, count }) => ({ refId, count: count * num })));
  gainExp(world, team, row.exp * num);
  tellTeam(context, team, player);
  return { team: describeTeam(context, team) };
});

teamFeature.handle(CmdCode.TeamBuildLvReward, (player, { lv }, context) => {
  const { lvRewards } = data(player);
  const row = context.world.tables.TeamLvRef?.find(each => each.lv === lv && each.reward);
  if (!row) return context.fail(ErrorCode.NotFound);
  if (lvRewards.includes(lv)) return context.fail(ErrorCode.AlreadyTaken);
  if (ownTeam(context).lv < lv) return context.fail(ErrorCode.NothingToTake);
  lvRewards.push(lv);
  return { rewards: context.give(row.reward) };
});

/** He belongs to the team no more. What he has not taken of its levels comes by mail. */
function sendLvRewards(context: Context, { lv }: Team) {
  const { lvRewards } = data(context.player);
  const left = (context.world.tables.TeamLvRef ?? []).filter(
    row => row.reward && row.lv <= lv && !lvRewards.includes(row.lv),
  );
  lvRewards.push(...left.map(row => row.lv));
  sendLeftovers(
    context,
    '战队等级',
    left.map(({ reward }) => reward),
  );
}

teamFeature.strengthens(
  (player, { world }) => world.tables.TeamLvRef?.find(({ lv }) => lv === data(player).teamLevel)?.attrs,
);

/** He is in this team from now on, or in none; or it has grown. */
function sailWith(context: Context, team?: Team) {
  const own = data(context.player);
  const teamLevel = team?.lv ?? 0;
  if (own.teamLevel === teamLevel) return;
  own.teamLevel = teamLevel;
  context.refreshHeroes();
}
