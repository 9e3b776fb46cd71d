import { CmdCode } from '#net/CmdCode';
import { hourOf } from './calendar';
import { Refusal } from './ErrorCode';
import type { Feature, HttpCall } from './Feature';
import * as features from './features';
import { type Client, Line, longestSilence } from './Line';
import type { Player } from './Player';
import { profile } from './player/player';
import { Registry } from './Registry';
import { refresh } from './refresh';
import { memory } from './Session';
import { prolong } from './social/letters';
import { World, type WorldOptions } from './World';

/** By name, so that what several of them do on one occasion has the same order in every run. */
export const allFeatures: readonly Feature[] = Object.values(features).sort((one, other) =>
  one.name < other.name ? -1 : 1,
);

export interface BackendOptions extends WorldOptions {
  features?: readonly Feature[];
}

export interface HttpReply {
  status: number;
  type: string;
  text: string;
}

const callOf = (path: string, body: string, origin: string): HttpCall => ({
  path,
  body,
  origin,
  form: Object.fromEntries(new URLSearchParams(body)),
});

const second = 1000;
/** Players are told so often that nothing can be written; ms. */
const warnEvery = 600 * second;

/**
 * The game's servers and the services around them, for one person or a test: the same code answers behind real sockets
 * and on a wire in memory. It knows no Node and no clock but the one that it is given.
 */
export class Backend {
  readonly world: World;
  private hour: number;
  private savedAt = 0;
  /** When the players were last told that nothing can be written. */
  private warnedAt = Number.NEGATIVE_INFINITY;

  constructor({ features = allFeatures, ...options }: BackendOptions) {
    this.world = new World(options, new Registry(features));
    this.hour = hourOf(this.world.now());
    this.makeUp(this.world.noteTime());
  }

  /** Takes no connections now. */
  get isDown(): boolean {
    return this.world.isDown;
  }

  /** A client has opened a socket; the back end answers through `client`. */
  connect(client: Client): { receive(frame: Uint8Array): void; closed(): void } {
    const line = new Line(this.world, client);
    if (this.world.isDown) line.close();
    return { receive: frame => line.receive(frame), closed: () => line.end() };
  }

  /** An HTTP call by path and body text; null when no service has this path. `origin` is where the caller found us. */
  async http(path: string, body: string, origin = 'http://127.0.0.1'): Promise<HttpReply | null> {
    const service = this.world.registry.service(path);
    if (!service) return null;
    try {
      const reply = await service(callOf(path, body, origin), this.world);
      if (typeof reply === 'string') return { status: 200, type: 'text/plain; charset=utf-8', text: reply };
      return { status: 200, type: 'application/json; charset=utf-8', text: JSON.stringify(reply) };
    } catch (error) {
      const isRefused = error instanceof Refusal;
      if (!isRefused) this.world.report(error);
      return { status: isRefused ? 400 : 500, type: 'text/plain; charset=utf-8', text: isRefused ? error.message : '' };
    }
  }

  /** A page that the browser itself opens, or whose form it sends; null when there is none at this path. */
  page(path: string, body: string, origin = 'http://127.0.0.1'): string | null {
    const page = this.world.registry.page(path);
    return page ? page(callOf(path, body, origin), this.world) : null;
  }

  /**
   * For the console and tests: moves the clock, gives items, pushes messages. What is done for a player is done for
   * whoever logged in last, or for another one, who is named behind the command: "addItem@阿橘".
   */
  command(name: string, argument?: unknown): unknown {
    const { controls, commands } = this.world.registry;
    const control = controls.get(name);
    if (control) return this.world.transact(() => control(this.world, argument));
    const [word, who] = name.split('@');
    const command = commands.get(word);
    if (!command) throw new Error(`"${word}" is none of ${[...controls.keys(), ...commands.keys()].join(', ')}`);
    const player = this.findPlayer(who);
    const text = argument && typeof argument === 'object' ? JSON.stringify(argument) : String(argument ?? '');
    return this.world.act(player, context => {
      const result = command(player, text, context);
      this.world.registry.answered(word, context);
      return result;
    });
  }

  private findPlayer(who?: string): Player {
    const player = who
      ? this.world.everybody().find(each => String(each.id) === who || profile(each).nickname === who)
      : [...this.world.sessions.values()].findLast(session => session.player)?.player;
    if (!player) throw new Error(who ? `Nobody is called ${who}` : 'Nobody has logged in');
    return player;
  }

  /** To be called about every 100 ms. */
  tick() {
    const { world } = this;
    const now = world.realTime();
    for (const line of world.lines) if (now - line.heardAt > longestSilence) line.close();
    for (const session of world.sessions.values()) {
      session.forgetBefore(now - memory);
      if (!session.line && now - session.lostAt > memory) world.endSession(session);
    }
    this.tellHour();
    world.runDue();
    if (Math.abs(now - this.savedAt) < second) return;
    this.savedAt = now;
    this.save();
  }

  /** Nobody shall lose his mail because the computer was off for some days. */
  private makeUp(days: number) {
    const { world } = this;
    if (days) for (const player of world.everybody()) world.attempt(() => world.act(player, own => prolong(own, days)));
  }

  /** The client does what a new day brings when it is told of hour 0, so that is told even when the clock has jumped. */
  private tellHour() {
    const { world } = this;
    const last = this.hour;
    const hour = hourOf(world.now());
    if (hour === last) return;
    this.hour = hour;
    this.makeUp(world.noteTime());
    const isNewDay = Math.floor(hour / 24) > Math.floor(last / 24);
    const hours = isNewDay && hour % 24 ? [0, hour % 24] : [hour % 24];
    // Also who has lost his line: he hears of it when he is back.
    for (const { player } of world.sessions.values()) {
      if (!player) continue;
      world.act(player, context => {
        refresh(context);
        for (const each of hours) context.push(CmdCode.HourRefreshBc, { hour: each });
      });
    }
  }

  /** The process ends: whoever plays leaves now, and will have been away from this moment on. */
  end() {
    for (const line of [...this.world.lines]) line.close();
    this.save();
  }

  /** `tick` does it once a second. */
  save() {
    const { world } = this;
    const now = world.realTime();
    if (world.attempt(() => world.save()) || Math.abs(now - this.warnedAt) < warnEvery) return;
    this.warnedAt = now;
    world.registry.controls.get('roll')?.(world, '硬盘满了，从现在起的收获可能记不住。');
  }
}
