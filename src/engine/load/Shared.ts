import { clock } from '../clock';
import { logger } from '../log';

/** Who uses a shared thing: a node, or anything else that has an end, or a name such as a window's. */
export type Owner = object | string;

/** A shared thing, with all who use it. */
export interface Item<T> {
  /** Null until it is loaded, and when it could not be. */
  thing: T | null;
  loading: Promise<T | null> | null;
  /** How often each owner has asked for it and not yet given it back. */
  users: Map<Owner, number>;
  /** How many `hold` it: nobody lists who they are. */
  holders: number;
  idleSince: number;
}

/**
 * Things made from files, which many use at once. Each is loaded once. When its last user has gone it stays for a while,
 * since a window is often opened again: until something else is loaded after that time, or `dropUnused`.
 */
export class Shared<T extends object> {
  /** How long an unused thing stays, in ms. */
  static keepUnused = 10_000;
  /** What failed is not tried again for so long, however often it is asked for. */
  static retryFailed = 5_000;

  private static all: Shared<object>[] = [];
  private items = new Map<string, Item<T>>();

  constructor(
    private load: (path: string, priority: number) => Promise<T | null>,
    private end: (thing: T) => void,
  ) {
    Shared.all.unshift(this as unknown as Shared<object>);
  }

  /** Ends everything of every kind that nobody has used for so many ms. */
  static dropUnused(idle = 0) {
    // What was made later uses what was made before.
    for (const shared of Shared.all) shared.dropUnused(idle);
  }

  /** For tests: forgets everything, as it is. */
  static reset() {
    for (const shared of Shared.all) shared.items.clear();
  }

  /** What is there already. It may go at any time unless somebody owns it. */
  get(path: string): T | null {
    return this.items.get(path)?.thing ?? null;
  }

  /** Makes `owner` one more user. The thing is returned at once if it is there, and null if `request` must be awaited. */
  take(path: string, owner: Owner): T | null {
    const item = this.items.get(path);
    if (!item?.thing) return null;
    item.users.set(owner, (item.users.get(owner) ?? 0) + 1);
    return item.thing;
  }

  /** The same, and loads it if need be. The owner counts from now on, and must `release` also what failed to load. */
  request(path: string, owner: Owner, priority = 1): Promise<T | null> {
    const item = this.find(path, priority);
    item.users.set(owner, (item.users.get(owner) ?? 0) + 1);
    return item.loading ?? Promise.resolve(item.thing);
  }

  /**
   * A request without an owner, for whoever is sure to `letGo` of the item. A screen holds hundreds of pictures, and they
   * are counted much faster than listed.
   */
  hold(path: string): Item<T> {
    const item = this.find(path, 1);
    item.holders++;
    return item;
  }

  letGo(item: Item<T>) {
    if (!--item.holders) item.idleSince = clock.now;
  }

  /** Gives back one request; false if this owner has none for the path. */
  release(path: string, owner: Owner): boolean {
    const item = this.items.get(path);
    const count = item?.users.get(owner);
    if (!item || !count) return false;
    if (count > 1) item.users.set(owner, count - 1);
    else this.forget(item, owner);
    return true;
  }

  releaseAll(owner: Owner) {
    for (const item of this.items.values()) this.forget(item, owner);
  }

  /** Ends a thing at once if nobody uses it. */
  drop(path: string) {
    const item = this.items.get(path);
    if (item && !item.loading && !isUsed(item)) this.remove(path, item);
  }

  private dropUnused(idle: number) {
    for (const [path, item] of this.items)
      if (!item.loading && !isUsed(item) && clock.now - item.idleSince >= idle) this.remove(path, item);
  }

  /** Whether anybody but this one owner uses or awaits a thing. */
  hasOthers(path: string, owner?: Owner): boolean {
    const item = this.items.get(path);
    return !!item && isUsed(item) && (countUsers(item) > 1 || !owner || !item.users.has(owner));
  }

  /** What is in use, with the number of its users. */
  inUse(): { path: string; users: number }[] {
    const list: { path: string; users: number }[] = [];
    for (const [path, item] of this.items) if (isUsed(item)) list.push({ path, users: countUsers(item) });
    return list;
  }

  private find(path: string, priority: number): Item<T> {
    let item = this.items.get(path);
    if (!item) {
      Shared.dropUnused(Shared.keepUnused);
      item = { thing: null, loading: null, users: new Map(), holders: 0, idleSince: 0 };
      this.items.set(path, item);
      this.begin(path, item, priority);
    } else if (!item.thing && !item.loading && clock.now - item.idleSince > Shared.retryFailed)
      this.begin(path, item, priority);
    return item;
  }

  private begin(path: string, item: Item<T>, priority: number) {
    const settle = (thing: T | null) => {
      item.thing = thing;
      item.loading = null;
      item.idleSince = clock.now;
      return thing;
    };
    item.loading = this.load(path, priority).then(settle, error => {
      logger.error(`Could not use ${path}:`, error);
      return settle(null);
    });
  }

  private forget(item: Item<T>, owner: Owner) {
    if (item.users.delete(owner) && !item.users.size) item.idleSince = clock.now;
  }

  private remove(path: string, item: Item<T>) {
    this.items.delete(path);
    if (item.thing) this.end(item.thing);
  }
}

const countUsers = ({ users, holders }: Item<object>) => users.size + holders;

/** A destroyed node uses nothing, even if it forgot to say so. */
function isUsed({ users, holders }: Item<object>): boolean {
  if (holders) return true;
  for (const owner of users.keys()) {
    if (typeof owner === 'string' || !(owner as { destroyed?: boolean }).destroyed) return true;
    users.delete(owner);
  }
  return false;
}
