import type { Replies, Requests } from '#protocol';
import type { Context } from './Context';
import type { Line } from './Line';
import type { Player } from './Player';
import type { World } from './World';

export type Code = keyof Requests & string;

/** The body as it is read: lists are always there. */
export type Received<Body> = Body & {
  [Name in keyof Body as Body[Name] extends unknown[] | undefined ? Name : never]-?: NonNullable<Body[Name]>;
};

/** Nothing needs to be returned for a reply without fields. */
// biome-ignore lint/suspicious/noConfusingVoidType: a handler may end without a return
type Reply<C extends Code> = object extends Replies[C] ? Replies[C] | void : Replies[C];

export type Handler<C extends Code> = (player: Player, request: Received<Requests[C]>, context: Context) => Reply<C>;
export type GuestHandler<C extends Code> = (line: Line, request: Received<Requests[C]>, world: World) => Reply<C>;

/** As the registry knows them: the codec has read the body by its code. */
export type AnyHandler = (player: Player, request: never, context: Context) => unknown;
export type AnyGuestHandler = (line: Line, request: never, world: World) => unknown;

/**
 * What happens to a player. `passed` counts the hours or days since it last happened: he may have been away. When he has
 * paid money, it is the VIP experience which that brings.
 */
export type Occasion =
  | 'created'
  | 'entered'
  | 'left'
  | 'resumed'
  | 'hourly'
  | 'daily'
  | 'given'
  | 'grown'
  | 'opened'
  | 'progressed'
  | 'paid';
export type Hook = (player: Player, context: Context, passed: number, subject: number) => void;

/** What makes a hero stronger: attributes as tables write them ("1_120#2_1500"), all of which are added up. */
export type Strength = (
  player: Player,
  context: Context,
  generalId: number,
) => string | readonly string[] | null | undefined;

/** What all heroes of a player can do in fights besides their own skills: rows of `SkillRef`. */
export type Teaching = (player: Player, context: Context) => readonly number[];

export interface HttpCall {
  path: string;
  body: string;
  /** The body's form fields. */
  form: Record<string, string>;
  /** Where the caller found us, as "http://127.0.0.1:8080". */
  origin: string;
}

/** Answers an HTTP call with a text, or with what becomes a JSON text. */
export type Service = (call: HttpCall, world: World) => unknown;

/** Answers with the text of an HTML page. */
export type PageService = (call: HttpCall, world: World) => string;

export type Command = (player: Player, argument: string, context: Context) => unknown;
// biome-ignore lint/suspicious/noExplicitAny: each has arguments of its own
export type Control = (world: World, argument: any) => unknown;

/**
 * One feature of the back end: the requests it answers, what it keeps, and what it does as time passes. Its file
 * lies in the folder that has the name of its client's, and `features.ts` names it.
 */
export class Feature {
  readonly handlers = new Map<string, AnyHandler>();
  readonly guestHandlers = new Map<string, AnyGuestHandler>();
  readonly services: [path: string | RegExp, service: Service][] = [];
  readonly pages: [path: string | RegExp, page: PageService][] = [];
  readonly commands = new Map<string, Command>();
  readonly controls = new Map<string, Control>();
  readonly hooks: [Occasion, Hook][] = [];
  readonly strengths: Strength[] = [];
  readonly teachings: Teaching[] = [];

  constructor(readonly name: string) {}

  /** What is kept of each player, with its first values. Call it once, and the result whenever you need the data. */
  data<T extends object>(defaults: T): (player: Player) => T {
    return player => player.part(this.name, defaults);
  }

  /** What is kept for everybody together. */
  worldData<T extends object>(defaults: T): (world: World) => T {
    return world => world.part(this.name, defaults);
  }

  /** What is forgotten when the back end ends: of a player, or of the world. */
  memory<T>(make: () => T): (owner: Player | World) => T {
    const kept = new WeakMap<object, T>();
    return owner => {
      if (!kept.has(owner)) kept.set(owner, make());
      return kept.get(owner)!;
    };
  }

  /** Answers a request. First data are asked for in the same way. */
  handle<C extends Code>(code: C, handler: Handler<C>) {
    this.handlers.set(code, handler);
  }

  /** Answers a request of somebody who need not have logged in. */
  handleGuest<C extends Code>(code: C, handler: GuestHandler<C>) {
    this.guestHandlers.set(code, handler);
  }

  /** Answers HTTP calls to a path. */
  serve(path: string | RegExp, service: Service) {
    this.services.push([path, service]);
  }

  /** A page that the browser itself opens. Its form comes back to the same path. */
  servePage(path: string | RegExp, page: PageService) {
    this.pages.push([path, page]);
  }

  /** Something that testers can do for a player, from the game's own window for it or from the console. */
  command(name: string, command: Command) {
    this.commands.set(name, command);
  }

  /** Something that only the console and tests can do, for the whole back end. */
  control(name: string, control: Control) {
    this.controls.set(name, control);
  }

  /**
   * `created`: a new player, before he plays. `entered`: his client has all first data. `left`: his line has ended, for
   * now or for good. `resumed`: he goes on by another one. `hourly`, `daily`: also before he logs in, for the time that
   * he was away. `given`: he has got items, of whatever kind. `grown`: his heroes may have become stronger or weaker.
   * `opened`: some function is his from now on.
   * `progressed`: he has done something of a `ConditionType`, whose number comes in place of `passed`, and with what or whom; see
   * `progress`.
   */
  on(occasion: Occasion, hook: Hook) {
    this.hooks.push([occasion, hook]);
  }

  /**
   * Adds to the attributes of each of the player's heroes. They are summed up anew after every request and command that
   * the feature answers; after anything else call `context.refreshHeroes()`.
   */
  strengthens(source: Strength) {
    this.strengths.push(source);
  }

  /** Adds skills to all of the player's heroes, with the same timing. */
  teaches(source: Teaching) {
    this.teachings.push(source);
  }
}
