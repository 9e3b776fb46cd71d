import { CmdCode } from '#net/CmdCode';
import type { net } from '#protocol';
import type { Context } from '../../Context';
import { mondayOf, weekOf } from '../../calendar';
import { captainsOf } from '../../captains/captains';
import { isGone, leaveFight } from '../../combat/fights';
import type { Crew } from '../../combat/shared/Crew';
import { SharedFight } from '../../combat/shared/SharedFight';
import { Feature } from '../../Feature';
import { ledTeam, ownTeam } from './team';
import { type Team, teamById, teamOf } from './teams';
import {
  enlist,
  type Group,
  groupOf,
  idOfRound,
  inOrder,
  Phase,
  phaseOf,
  registrationId,
  type Tournament,
  timesOf,
  tournamentOf,
} from './tournament';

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

// ---- the fight

const memory = teamArenaFeature.memory(() => new Map<string, Match>());
const second = 1000;
/** Whoever has lost all his friends is led out after so long. */
const farewell = 3 * second;
const middle = { x: 768, y: 950 };
/** The best of each captain's: with whole line-ups four teams would be over a hundred, and nobody saw who strikes whom. */
const heroesOfGuest = 3;

/** One group of a round in the ring, if a player is there when it begins. Else the round's end decides. */
class Match {
  readonly fight: SharedFight;
  private hasBegun = false;
  /** When the last of a team has fallen. */
  private readonly outSince = new Map<number, number>();

  constructor(
    context: Context,
    private readonly round: number,
    private readonly teams: readonly net.CmdTeamBase[],
  ) {
    const { world } = context;
    const times = timesOf(tournamentOf(context).week, round);
    const ends = times.ends - 2 * second; // all can read how long it lasts; then the round is decided without it
    const members = teams.map(({ id }) => teamById(world, id)?.members ?? []);
    /** Somebody may have joined since the door opened, in the place of another one who is on his way. */
    const sideOf = (id: number) => {
      const side = teams.findIndex(each => each.id === teamOf(world, id)?.id);
      return side < 0 ? members.findIndex(each => each.includes(id)) : side;
    };
    this.fight = new SharedFight(context, {
      insId: world.tables.TeamConfigRef![0].insId,
      isRivalry: true,
      isJudgedByClients: true,
      heroesOfGuest,
      isFinal: true,
      goesOn: true, // whoever leaves before he falls has not won
      campOf: id => teams[sideOf(id)]?.id ?? id,
      startOf: ({ id }) => gate(sideOf(id), teams.length, teamOf(world, id)?.members.indexOf(id) ?? 0),
      aimOf: crew => (context.world.now() < times.begins ? null : nearest(this.fight, crew)),
      beat: own => this.beat(own, times.begins, ends),
    });
    const captains = members.flat().flatMap(id => captainsOf(world).byId(id) ?? []);
    // All are there when it begins, however late the first player opens the door.
    this.fight.invite(
      context,
      captains,
      Math.min(8 * second, Math.max(0, times.begins - context.now() - 2 * second)) / 1.5,
    );
  }

  private beat(context: Context, begins: number, ends: number) {
    const now = context.now();
    if (now < begins) return;
    for (const { player } of this.fight.players)
      if (isGone(player, context.world)) this.settle(context.for(player), false);
    if (!this.hasBegun && !this.fight.players.length) return void (this.fight.isOver = true);
    if (!this.hasBegun) this.begin(context);
    const standing = this.standing();
    for (const { id } of this.teams)
      if (!standing.has(id) && !this.outSince.has(id)) {
        this.outSince.set(id, now);
        this.groupIn(context)?.fallen?.push(id);
      }
    if (standing.size <= 1 || now >= ends) return this.end(context, standing);
    for (const { crew, player } of this.fight.players)
      if (now - (this.outSince.get(crew.camp) ?? now) >= farewell) this.settle(context.for(player), false);
  }

  private groupIn(context: Context): Group | undefined {
    return groupOf(tournamentOf(context), this.round, this.teams[0].id);
  }

  private begin(context: Context) {
    this.hasBegun = true;
    const group = this.groupIn(context);
    if (group) group.fallen = [];
    const { uid } = this.fight;
    this.fight.startTime = context.now();
    this.fight.tell(context, each => each.push(CmdCode.InsStartBc, { uid, startTime: this.fight.startTime }));
  }

  /** Crews who stand, by team; and what life they have. */
  private standing(): Map<number, number> {
    const teams = new Map<number, number>();
    for (const crew of this.fight.inside.filter(({ isStanding }) => isStanding)) {
      const life = crew.living.reduce((sum, { labile: { hp } }) => sum + (hp ? hp.cur / hp.max : 0), 0);
      teams.set(crew.camp, (teams.get(crew.camp) ?? 0) + 1 + life / 100);
    }
    return teams;
  }

  private end(context: Context, standing: ReadonlyMap<number, number>) {
    const group = this.groupIn(context);
    const [best] = [...standing].sort(([, one], [, other]) => other - one);
    if (group && best) group.winner ||= best[0];
    for (const { crew, player } of this.fight.players) this.settle(context.for(player), crew.camp === group?.winner);
    this.fight.end(context, true);
  }

  settle(context: Context, success: boolean) {
    leaveFight(context);
    context.push(CmdCode.TeamArenaSettleBc, { success });
  }
}

/** Each team has its side of the ring; its crews stand side by side. */
export function gate(side: number, sides: number, place: number) {
  const angle = Math.PI / 2 + (side * 2 * Math.PI) / Math.max(2, sides);
  const across = (place - 2) * 90;
  return {
    x: Math.round(middle.x + 330 * Math.cos(angle) - across * Math.sin(angle)),
    y: Math.round(middle.y + 400 * Math.sin(angle) + across * Math.cos(angle)),
  };
}

function nearest(fight: SharedFight, { camp, at }: Crew): net.SpriteVO | null {
  const far = ({ labile: { pos } }: net.SpriteVO) => (pos ? Math.hypot(pos.x - at.x, pos.y - at.y) : Number.MAX_VALUE);
  return fight.foesOf(camp).sort((one, other) => far(one) - far(other))[0] ?? null;
}

const matchOf = ({ world, player }: Context): Match | undefined =>
  [...memory(world).values()].find(({ fight }) => fight.players.some(each => each.player === player));

teamArenaFeature.handle(CmdCode.TeamArenaEnter, (player, { subActivityId }, context) => {
  const { world } = context;
  const team = ownTeam(context);
  const own = tournamentOf(context);
  const { phase, round } = phaseOf(context);
  const group = groupOf(own, round, team.id);
  if (phase !== Phase.Battle || subActivityId !== idOfRound(round) || !group) return context.refuse('未获得资格');
  if (group.teams.length < 2) return context.refuse('轮空');
  const { opens, begins } = timesOf(own.week, round);
  if (context.now() < opens) return context.refuse('未开始');
  if (context.now() >= begins || group.winner) return context.refuse('已结束');
  const matches = memory(world);
  const key = `${own.week}/${round}/${group.teams[0].id}`;
  for (const [each, { fight }] of matches) if (fight.isOver) matches.delete(each);
  const match = matches.get(key) ?? new Match(context, round, group.teams);
  matches.set(key, match);
  const data = match.fight.join(context);
  const { x, y } = match.fight.crews.get(player.id)!.at;
  return { data, centerPos: { x, y, dir: 0 }, base: group.teams };
});

teamArenaFeature.handle(CmdCode.TeamArenaLeave, (_player, _request, context) => {
  if (matchOf(context)) leaveFight(context);
});

/** He belongs to the team no more. Of rounds that are over he has his prize first. */
export function withdraw(context: Context) {
  tournamentOf(context);
  matchOf(context)?.settle(context, false);
}

// ---- for testers

/** All captains who are going to register their teams this week do it now. */
teamArenaFeature.command('teamRegister', (_player, _argument, context) =>
  enlist(context.world, tournamentOf(context), timesOf(tournamentOf(context).week, 0).opens),
);

/** On to the tournament's next moment: a door opens, a fight is about to begin, a round is over, a week begins. */
teamArenaFeature.control('teamRound', world => {
  const now = world.now() + 2 * second;
  const week = weekOf(now);
  const rounds = [0, 1, 2].flatMap(round => {
    const { opens, begins, ends } = timesOf(week, round);
    return [opens, begins - 8 * second, ends];
  });
  const next = [...rounds, mondayOf(week + 1)].find(time => time > now)!;
  return world.registry.controls.get('clock')?.(world, new Date(next + second));
});
