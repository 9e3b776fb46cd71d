import type { TableName, TableRows } from '#frame/tables/TableRows';
import type { net } from '#protocol';
import { Context } from './Context';
import { dayOf } from './calendar';
import type { Line } from './Line';
import { Player } from './Player';
import { Post } from './Post';
import type { Registry } from './Registry';
import type { Session } from './Session';
import { DataFiles } from './store/DataFiles';
import type { PlayerStore } from './store/PlayerStore';

/** The rows of the game's tables; costs and rewards are judged by them. */
export type Tables = { readonly [N in TableName]?: readonly TableRows[N][] };

export interface WorldOptions {
  store: PlayerStore;
  /** The real time. */
  now: () => number;
  random?: () => number;
  tables?: Tables;
  /** Players may use the commands of testers. */
  gm?: boolean;
  /** Is told of errors in features; whatever they were doing is undone. */
  report?: (error: unknown) => void;
}

/** The number of the first player; those below it are captains whom the back end plays. */
const firstPlayer = 1_000_001;

/** Far from what clients number themselves. */
const firstUid = 5e14;

/** All servers together: their clock, their players, and what features keep about the whole. */
export class World {
  readonly tables: Tables;
  readonly random: () => number;
  /** The real time, which no command moves. Connections live by it. */
  readonly realTime: () => number;
  readonly report: (error: unknown) => void;
  readonly isGmAllowed: boolean;
  readonly lines = new Set<Line>();
  /** By id, the latest last. */
  readonly sessions = new Map<string, Session>();
  /** No connection is taken until then. */
  private downUntil = 0;
  private readonly indices = new WeakMap<object, Map<number, object>>();
  private readonly files: DataFiles;
  private readonly players = new Map<number, Player>();
  private waiting: { at: number; run: () => void }[] = [];
  private lastUid = firstUid;
  /** How far the servers' clock has been moved. */
  private ahead: number;

  constructor(
    { store, now, random = Math.random, tables = {}, gm = false, report = console.error }: WorldOptions,
    readonly registry: Registry,
  ) {
    this.tables = tables;
    this.random = random;
    this.report = report;
    this.isGmAllowed = gm;
    this.realTime = now;
    this.files = new DataFiles(store);
    this.ahead = this.clock.ahead;
    for (const name of store.names('players')) {
      const id = /^\d+$/.test(name) ? Number(name) : 0; // somebody may have put copies beside them
      if (id && this.files.has(`players/${id}`)) this.players.set(id, new Player(id, this.files));
    }
  }

  /** A row by its `refId`; `context.row` refuses when there is none. */
  row<N extends TableName>(table: N, refId: number): TableRows[N] | undefined {
    const rows = this.tables[table] as readonly { refId: number }[] | undefined;
    if (!rows) return undefined;
    let index = this.indices.get(rows);
    if (!index) this.indices.set(rows, (index = new Map(rows.map(row => [row.refId, row]))));
    return index.get(refId) as TableRows[N] | undefined;
  }

  part<T extends object>(name: string, defaults: T): T {
    return this.files.part('world', name, defaults);
  }

  save() {
    this.files.save();
  }

  // ---- time

  private get clock() {
    return this.part('clock', { ahead: 0, seen: 0 });
  }

  /** To be called at the start and each hour. Returns for how many whole days the computer has been off, or asleep. */
  noteTime(): number {
    const { clock } = this;
    const now = this.realTime();
    const days = clock.seen ? dayOf(now) - dayOf(clock.seen) - 1 : 0;
    clock.seen = Math.max(clock.seen, now); // whoever puts the clock right has not been away
    return Math.max(0, days);
  }

  /** The servers' time in ms. */
  now(): number {
    return this.realTime() + this.ahead;
  }

  setTime(time: number) {
    this.ahead = this.clock.ahead = time - this.realTime();
  }

  /** Does something for a player when the servers' clock has gone on so far. It is forgotten when the back end ends. */
  later(ms: number, player: Player, work: (context: Context) => void) {
    this.waiting.push({ at: this.now() + ms, run: () => this.act(player, work) });
  }

  /** To be called about every 100 ms. */
  runDue() {
    const now = this.now();
    const due = this.waiting.filter(({ at }) => at <= now).sort((one, other) => one.at - other.at);
    if (!due.length) return;
    this.waiting = this.waiting.filter(({ at }) => at > now);
    for (const { run } of due) this.attempt(run);
  }

  // ---- players

  /** The number of somebody, or something, in a fight. */
  nextUid(): number {
    return ++this.lastUid;
  }

  player(id: number): Player | null {
    return this.players.get(id) ?? null;
  }

  /** All players, also who is away. The captains whom the back end plays are no players: see `captainsOf`. */
  everybody(): Player[] {
    return [...this.players.values()];
  }

  online(): Player[] {
    return [...this.sessions.values()].flatMap(({ player }) => (player?.isOnline ? player : []));
  }

  addPlayer(): Player {
    const id = Math.max(firstPlayer - 1, ...this.players.keys()) + 1;
    const player = new Player(id, this.files);
    this.players.set(id, player);
    this.files.onUndo(() => this.players.delete(id));
    return player;
  }

  endSession(session: Session) {
    this.sessions.delete(session.id);
    if (session.player?.session === session) session.player.session = null;
    if (session.line?.session === session) session.line.session = null;
  }

  get isDown(): boolean {
    return this.realTime() < this.downUntil;
  }

  /** Cuts all connections, and takes none for so many ms. */
  goDown(ms: number) {
    this.downUntil = this.realTime() + ms;
    for (const line of this.lines) line.close();
  }

  // ---- work

  /** Does something whose changes of data count only when it comes to its end. */
  transact<T>(work: () => T): T {
    return this.files.transact(work);
  }

  /** Whoever has done his part already must not suffer from what fails after it. False when something did. */
  attempt(work: () => void): boolean {
    try {
      work();
      return true;
    } catch (error) {
      this.report(error);
      return false;
    }
  }

  /**
   * Does something for a player, wholly or not at all, and then sends what came of it. What is for himself goes to
   * `answer`, if there is one, with the result.
   */
  act<T>(player: Player, work: (context: Context) => T, answer?: (result: T, own: net.CmdAppendItem[]) => void): T {
    const post = new Post();
    const result = this.transact(() => work(new Context(this, player, post)));
    const own = answer ? post.takeFor(player) : [];
    post.deliver(this.realTime());
    answer?.(result, own);
    for (const run of post.later) this.attempt(run);
    return result;
  }
}
