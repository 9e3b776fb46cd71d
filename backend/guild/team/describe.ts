import type { net } from '#protocol';
import type { Context } from '../../Context';
import { captainsOf } from '../../captains/captains';
import { describeAnybody } from '../../captains/describe';
import { crewOfPlayer } from '../../hero/crew';
import { openTimeOf } from '../../login/servers';
import { profile } from '../../player/player';
import type { World } from '../../World';
import { playersIn, type Team, teamOf, teamsOf } from './teams';
import { towerOf } from './tower';

// Teams as clients know them.

export function describeMember(world: World, id: number): net.CmdTeamMemberBaseVO | null {
  const who = describeAnybody(world, id);
  if (!who) return null;
  const { playerId, nickname: name, serverId, power, maxPowerGeneral: generalId, personality } = who;
  const { avatarRefId, avatarFrameRefId } = personality;
  return { id: playerId, name, avatarRefId, avatarFrameRefId, serverId, power, generalId };
}

function describeInTeam(world: World, id: number): net.CmdTeamMemberVO[] {
  const base = describeMember(world, id);
  const player = world.player(id);
  const generals = player
    ? Object.keys(crewOfPlayer(player).heroes).map(Number)
    : (captainsOf(world).byId(id)?.generals ?? []);
  return base ? [{ base, generals: generals.map(refId => ({ refId })) }] : [];
}

/** For one of its members; its weeks go by his own server's age. */
export function describeTeam(context: Context, team: Team): net.CmdTeamVO {
  const { id, name, lv, exp, leaderId, avatarRefId, autoJoin, hornUntil } = team;
  const tower = towerOf(context, team);
  const { world, player } = context;
  return {
    id,
    name,
    desc: '',
    lv,
    exp,
    leaderId,
    members: team.members.flatMap(member => describeInTeam(world, member)),
    avatarRefId,
    autoJoin,
    curBossId: tower.floor,
    lessHp: tower.less,
    maxBossId: tower.highest,
    inspireExpired: hornUntil > world.now() ? hornUntil : 0,
    serverStartTime: openTimeOf(world, profile(player).serverId),
    dissolve: false,
  };
}

export const powerOf = (world: World, { members }: Pick<Team, 'members'>): number =>
  members.reduce((sum, id) => sum + (describeAnybody(world, id)?.power ?? 0), 0);

const offered = 12;

/** Whoever still looks for a team reads of those in which he meets his equals, and of those that players are in. */
export function teamsFor({ world, player }: Context): Team[] {
  const teams = teamsOf(world);
  if (teamOf(world, player.id)) return teams;
  const own = Math.max(1, powerOf(world, { members: [player.id] }));
  const gap = (team: Team) => Math.abs(Math.log(powerOf(world, team) / team.members.length / own));
  const gaps = new Map(teams.map(team => [team, gap(team)]));
  const near = new Set([...teams].sort((one, other) => gaps.get(one)! - gaps.get(other)!).slice(0, offered));
  return teams.filter(team => near.has(team) || playersIn(world, team).length);
}
