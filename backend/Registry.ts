import type { Context } from './Context';
import type {
  AnyGuestHandler,
  AnyHandler,
  Command,
  Control,
  Feature,
  Hook,
  Occasion,
  PageService,
  Service,
  Strength,
  Teaching,
} from './Feature';

/** All features together: who answers what. */
export class Registry {
  readonly handlers: Map<string, AnyHandler>;
  readonly guestHandlers: Map<string, AnyGuestHandler>;
  readonly commands: Map<string, Command>;
  readonly controls: Map<string, Control>;
  readonly strengths: readonly Strength[];
  readonly teachings: readonly Teaching[];
  /** Requests and commands after which heroes may be stronger or weaker. */
  private readonly growth: ReadonlySet<string>;
  private readonly services: [path: string | RegExp, service: Service][];
  private readonly pages: [path: string | RegExp, page: PageService][];
  private readonly hooks: [Occasion, Hook][];

  constructor(features: readonly Feature[]) {
    this.handlers = join(features.map(feature => feature.handlers));
    this.guestHandlers = join(features.map(feature => feature.guestHandlers));
    this.commands = join(features.map(feature => feature.commands));
    this.controls = join(features.map(feature => feature.controls));
    this.services = features.flatMap(feature => feature.services);
    this.pages = features.flatMap(feature => feature.pages);
    this.hooks = features.flatMap(feature => feature.hooks);
    this.strengths = features.flatMap(feature => feature.strengths);
    this.teachings = features.flatMap(feature => feature.teachings);
    const growing = features.filter(({ strengths, teachings }) => strengths.length || teachings.length);
    this.growth = new Set(growing.flatMap(({ handlers, commands }) => [...handlers.keys(), ...commands.keys()]));
  }

  /** To be called when a request or command has been carried out. */
  answered(name: string, context: Context) {
    if (this.growth.has(name)) context.refreshHeroes();
  }

  service(path: string): Service | undefined {
    return at(path, this.services);
  }

  page(path: string): PageService | undefined {
    return at(path, this.pages);
  }

  tell(occasion: Occasion, context: Context, passed = 0, subject = 0) {
    for (const [known, hook] of this.hooks)
      if (known === occasion) context.world.attempt(() => hook(context.player, context, passed, subject));
  }
}

const at = <T>(path: string, list: [known: string | RegExp, service: T][]): T | undefined =>
  list.find(([known]) => (typeof known === 'string' ? known === path : known.test(path)))?.[1];

/** Two features that answer the same would hide each other. */
function join<T>(maps: ReadonlyMap<string, T>[]): Map<string, T> {
  const all = new Map<string, T>();
  for (const map of maps) {
    for (const [name, value] of map) {
      if (all.has(name)) throw new Error(`Two features answer ${name}`);
      all.set(name, value);
    }
  }
  return all;
}
