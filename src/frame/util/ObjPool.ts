import { single } from '#mvc/instances';
import { throwErr } from '../log/loggers';

/** What a class may offer to be recycled well. */
export interface Pooled {
  /** In a pool now. */
  isRecycled?: boolean;
  /** Was in a pool before. */
  isReuse?: boolean;
  onRecycle?(): void;
  onReuse?(): void;
  onAwake?(): void;
  recycleSelf?(): void;
  removeSelf?(): unknown;
}

type PooledClass<T> = new () => T;

/** Hidden from field copies and JSON. */
export function noEnum(object: object, key: string) {
  const value = (object as Record<string, unknown>)[key];
  Object.defineProperty(object, key, { value, writable: true, enumerable: false, configurable: false });
}

function mark(object: Pooled) {
  if (object.isReuse !== undefined) return;
  object.isReuse = false;
  object.isRecycled = false;
  noEnum(object, 'isReuse');
  noEnum(object, 'isRecycled');
}

/** Used objects by class, to be handed out again instead of new ones. */
export class ObjPool {
  private readonly pools = new Map<unknown, Pooled[]>();

  static get it(): ObjPool {
    return single(ObjPool);
  }

  getObj<T extends object>(type: PooledClass<T>): T {
    const used = this.pools.get(type)?.pop() as (T & Pooled) | undefined;
    const object: T & Pooled = used ?? new type();
    if (!used) mark(object);
    object.isRecycled = false;
    if (used) object.onReuse?.();
    return object;
  }

  /** False, and nothing done, when the object lies in its pool already. */
  recycleObj(object: Pooled): boolean {
    if (object.isRecycled) return false;
    const type = object.constructor;
    if (typeof type !== 'function') throwErr(`${String(object)} is not a constructor`);
    object.onRecycle?.();
    mark(object);
    object.isReuse = true;
    object.isRecycled = true;
    const pool = this.pools.get(type);
    if (pool) pool.push(object);
    else this.pools.set(type, [object]);
    return true;
  }

  /** For scripts and nodes: one that was used wakes again. */
  getUIObj<T extends object>(type: PooledClass<T>): T {
    const object = this.getObj(type) as T & Pooled;
    if (object.isReuse) object.onAwake?.();
    return object;
  }

  recycleUIObj(object: Pooled) {
    object.removeSelf?.();
    this.recycleObj(object);
  }

  remove(type: unknown) {
    this.pools.delete(type);
  }

  clear() {
    this.pools.clear();
  }

  /** How many objects lie in each pool, by class name. */
  census(): [name: string, count: number][] {
    return [...this.pools].map(([type, pool]) => [(type as { name: string }).name, pool.length]);
  }

  /** Lets one object, or all of a list from its end, recycle itself; the list is empty then. */
  static recycleObj(objects: Pooled | Pooled[] | null | undefined) {
    if (!objects) return;
    const list = Array.isArray(objects) ? objects : [objects];
    for (let index = list.length - 1; index >= 0; index--) if (!list[index].isRecycled) list[index].recycleSelf?.();
    if (Array.isArray(objects)) objects.length = 0;
  }
}
