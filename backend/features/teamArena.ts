import { CmdCode } from '#net/CmdCode';
import type { Context } from '../Context';
import { Feature } from '../Feature';
import { type Team, teamOf } from '../teams/teams';
import {
  groupOf,
  idOfRound,
  inOrder,
  mondayOf,
  Phase,
  phaseOf,
  registrationId,
  type Tournament,
  timesOf,
  tournamentOf,
} from '../teams/tournament';
import { ledTeam } from './team';

/** The teams' tournament: registration until Thursday evening, then three rounds in which up to four meet at a time. */
export const teamArenaFeature = new Feature('teamArena');

// Rounds end without anybody asking, and whoever has won something hears of it.
teamArenaFeature.on('entered', (_, context) => void tournamentOf(context));
teamArenaFeature.on('hourly', (_, context) => void tournamentOf(context));

/** What a team may do in the running round. */
enum State {
  None,
  MayEnter,
  IsOut,
  HasBye,
}

function stateOf(own: Tournament, round: number, team?: Team): State {
  const group = team && groupOf(own, round, team.id);
  if (!group) return State.IsOut;
  return group.teams.length > 1 ? State.MayEnter : State.HasBye;
}

/** From 1; 0 for who does not take part. */
const placeOf = ({ world }: Context, { registered }: Tournament, team?: Team) =>
  team ? inOrder(world, registered).indexOf(team.id) + 1 : 0;

teamArenaFeature.handle(CmdCode.TeamArenaInfo, (player, _request, context) => {
  const own = tournamentOf(context);
  const team = teamOf(context.world, player.id);
  const { phase, round } = phaseOf(context);
  const isRegistration = phase === Phase.Registration;
  const isBattle = phase === Phase.Battle;
  const first = timesOf(own.week, 0);
  const [from, to] = [mondayOf(own.week), isRegistration ? first.opens : mondayOf(own.week + 1)];
  const { opens, ends } = isBattle ? timesOf(own.week, round) : { opens: from, ends: to };
  return {
    stage: phase,
    report: !!team && own.registered.includes(team.id),
    rank: placeOf(context, own, team),
    stageId: isBattle ? idOfRound(round) : isRegistration ? registrationId : '',
    startStageTime: opens,
    endStageTime: ends,
    state: isBattle ? stateOf(own, round, team) : State.None,
    team: phase === Phase.Display ? own.best : [],
    winTeamId: own.best[0]?.id ?? 0,
    records: own.rounds.flatMap((groups, index) =>
      groups.map(({ teams, winner }) => ({ subId: idOfRound(index), teams, winTeam: winner })),
    ),
  };
});

teamArenaFeature.handle(CmdCode.TeamArenaReport, (_player, _request, context) => {
  const team = ledTeam(context);
  const own = tournamentOf(context);
  if (phaseOf(context).phase !== Phase.Registration) return context.refuse('报名截止');
  if (!own.registered.includes(team.id)) own.registered.push(team.id);
  return { rank: placeOf(context, own, team) };
});
