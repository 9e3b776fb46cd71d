import { expect, test } from 'vitest';
import { random, randomOf, seedRandom } from '#engine/random';
import { CmdCode } from '#net/CmdCode';
import { mondayOf, weekOf } from '../../backend/calendar';
import { battleOf } from '../../backend/combat/fights';
import { teamById, teamOf } from '../../backend/guild/team/teams';
import { type Tournament, timesOf } from '../../backend/guild/team/tournament';
import { TestGame, TestPlayer } from '../../backend/testing';

/** More of them: `WEEKS=1000`; others: `SEED=17`. */
const weeks = Number(process.env.WEEKS ?? 100);
const names = ['anne', 'bob', 'carl'];
const second = 1000;
/** Of the ring; pixels. */
const field = { width: 24 * 64, height: 32 * 64 };

/** Three players in the same weeks of the teams' tournament, who come and go, fight and lose their lines as they like. */
class Weeks {
  readonly game = new TestGame({ random });
  players: TestPlayer[] = [];
  /** Who is in the ring, as his client knows it. */
  readonly inside = new Set<TestPlayer>();
  readonly seen = { fights: 0, won: 0, lost: 0, byes: 0, out: 0 };

  get world() {
    return this.game.backend.world;
  }

  async begin() {
    for (const name of names) this.players.push(await this.game.enter(name));
    for (const player of this.players)
      for (const [command, arg] of [
        ['level', '50'],
        ['crew', ''],
        ['openAllFunc', ''],
        ['addItem', '1_111_99999#1_101_99999'],
      ])
        player.ask(CmdCode.GmCommand, { command, arg });
  }

  at(time: number) {
    this.game.backend.command('clock', new Date(time));
    this.live(1 * second);
  }

  live(ms: number) {
    for (let passed = 0; passed < ms; passed += 500) {
      this.game.pass(500);
      if (passed % 20_000 === 0) for (const player of this.players) player.ask(CmdCode.HeartBeat); // else their lines end
    }
    this.listen();
  }

  private listen() {
    for (const player of this.players) {
      for (const { success } of player.heard(CmdCode.TeamArenaSettleBc)) {
        expect(this.inside.delete(player), 'told of an end without a fight').toBe(true);
        this.seen[success ? 'won' : 'lost']++;
      }
      const squads = player.heard(CmdCode.SceneAoiBc).flatMap(({ pos = [] }) => pos.map(each => each.pos));
      const strays = squads.filter(({ x, y }) => x < 0 || y < 0 || x > field.width || y > field.height);
      expect(strays, 'ran off the map').toEqual([]);
      player.pushes.length = 0;
    }
  }

  /** What may be refused: nobody knows beforehand. */
  private tries<C extends Parameters<TestPlayer['refusal']>[0]>(player: TestPlayer, code: C, fields?: object): boolean {
    return player.refusal(code, fields as never) === undefined;
  }

  private teamOf = (player: TestPlayer) => teamOf(this.world, player.playerId);

  /** Somebody joins, founds, hands over, sends away, leaves or registers. */
  stir() {
    const player = randomOf(this.players);
    const other = randomOf(this.players);
    const team = this.teamOf(player);
    const acts = team
      ? [
          () => this.tries(player, CmdCode.TeamArenaReport),
          () => this.tries(player, CmdCode.TeamArenaReport),
          () => this.tries(player, CmdCode.TeamLeaderTransfer, { newLeaderId: randomOf(team.members) }),
          () => this.tries(player, CmdCode.TeamKickOut, { targetId: other.playerId }),
          () => this.tries(player, CmdCode.TeamLeave),
          () => this.tries(player, CmdCode.TeamDisband),
          () => player.ask(CmdCode.GmCommand, { command: 'teamApply', arg: '1' }),
        ]
      : [
          () => this.tries(player, CmdCode.TeamCreate, { name: `队${Math.floor(random() * 1e6)}`, avatarRefId: 1 }),
          () => player.ask(CmdCode.GmCommand, { command: 'teamJoin', arg: randomOf(['', 'mates']) }),
        ];
    randomOf(acts)();
    this.listen();
  }

  /** The line breaks, and the player comes back: into his session, or anew. */
  async cut() {
    const place = Math.floor(random() * this.players.length);
    const before = this.players[place];
    this.listen();
    before.line.closed();
    this.game.pass(random() < 0.5 ? 5 * second : 0);
    if (random() < 0.8) {
      const player = new TestPlayer(this.game.backend);
      for (const message of player.reconnect(before).messages) player.read(message);
      this.players[place] = player;
      if (this.inside.delete(before)) this.inside.add(player);
    } else {
      this.inside.delete(before);
      this.players[place] = await this.game.enter(names[place]);
    }
  }

  enter() {
    for (const player of this.players) {
      const team = this.teamOf(player);
      const { stage, stageId, state, report } = player.ask(CmdCode.TeamArenaInfo);
      const tournament = this.tournament;
      const isIn = !!team && tournament.registered.includes(team.id);
      expect(report, 'registered').toBe(isIn);
      if (stage !== 2) continue;
      if (!isIn) expect(state, 'asked into a fight of others').toBe(2);
      if (state === 3) this.seen.byes++;
      if (state === 2) this.seen.out++;
      const isLetIn = this.tries(player, CmdCode.TeamArenaEnter, { subActivityId: stageId, generals: [], teamId: 0 });
      this.listen();
      if (isLetIn) expect([isIn, state], 'let in').toEqual([true, 1]);
      if (!isLetIn) continue;
      this.inside.add(player);
      this.seen.fights++;
      if (
        random() < 0.2 &&
        this.tries(player, CmdCode.TeamArenaLeave, { subActivityId: stageId, playerId: 0, teamId: 0 })
      )
        this.inside.delete(player);
    }
  }

  get tournament(): Tournament {
    return this.world.part('tournament', {} as Tournament);
  }

  /** Every round that is over has its winners, who are those that meet in the next one; and nobody is left in the ring. */
  check(round: number) {
    this.players[0].ask(CmdCode.TeamArenaInfo);
    const { rounds, registered, settled } = this.tournament;
    if (!registered.length) return;
    expect(settled).toBe(round + 1);
    for (const { teams, winner } of rounds[round]) expect(teams.map(({ id }) => id)).toContain(winner);
    const next = rounds[round + 1]?.flatMap(({ teams }) => teams.map(({ id }) => id));
    const winners = rounds[round].map(({ winner }) => winner).filter(id => teamById(this.world, id));
    if (next) expect(next.sort()).toEqual(winners.sort());
    this.listen();
    expect([...this.inside], 'still in the ring').toEqual([]);
    for (const { playerId } of this.players) expect(battleOf(this.world.player(playerId)!)).toBeNull();
  }
}

test(`${weeks} weeks of the teams' tournament end with their winners, whatever players and lines do`, async () => {
  seedRandom(Number(process.env.SEED ?? 1));
  const all = new Weeks();
  await all.begin();
  for (let week = weekOf(all.world.now()) + 1, end = week + weeks; week < end; week++) {
    all.at(mondayOf(week) + 1000);
    for (let acts = 0; acts < 6; acts++) all.stir();
    all.at(timesOf(week, 0).opens - 60 * second);
    for (let acts = 0; acts < 3; acts++) all.stir();
    for (const round of [0, 1, 2]) {
      const { opens, begins, ends } = timesOf(week, round);
      all.at(opens + 5 * second);
      if (random() < 0.3) all.stir();
      all.enter();
      if (random() < 0.3) await all.cut();
      all.at(begins - 2 * second);
      if (random() < 0.3) all.stir();
      all.live((random() < 0.05 ? 300 : 8) * second);
      if (random() < 0.2) await all.cut();
      if (random() < 0.2) all.stir();
      all.at(ends + second);
      all.check(round);
    }
  }
  seedRandom();
  if (process.env.VERBOSE) console.log(all.seen);
  const { byes: _rare, ...usual } = all.seen;
  for (const count of Object.values(usual)) expect(count).toBeGreaterThan(0);
});
