import { reportError } from '#engine/errors';
import type { NotificationName } from './bodies';
import type { Reaction } from './Reactions';

// biome-ignore lint/suspicious/noExplicitAny: each name has a body of its own
type Handler = (...args: any[]) => void;

interface Binding {
  caller: unknown;
  handler: Handler;
  gone: boolean;
}

/** Plain events: handlers bound under a caller, so that all of a caller's can be dropped at once. */
export class EventChannel {
  private bindings = new Map<string, Binding[]>();
  /** How many a caller has. In a fight somebody goes in every frame, and most have none. */
  private counts = new Map<unknown, number>();

  /** The same handler of the same caller is bound only once. */
  on<N extends NotificationName>(name: N, caller: unknown, handler: Reaction<N>) {
    const bindings = this.bindings.get(name) ?? [];
    if (bindings.some(each => each.caller === caller && each.handler === handler)) return;
    this.bindings.set(name, [...bindings, { caller, handler, gone: false }]);
    this.count(caller, 1);
  }

  off<N extends NotificationName>(name: N, caller: unknown, handler: Reaction<N>) {
    this.drop(name, each => each.caller === caller && each.handler === handler);
  }

  offAll(name: NotificationName) {
    this.drop(name, () => true);
  }

  offCaller(caller: unknown) {
    if (!this.counts.has(caller)) return;
    for (const name of [...this.bindings.keys()]) this.drop(name, each => each.caller === caller);
  }

  /** A list becomes the handlers' arguments, nothing no argument, anything else the only one. */
  send(name: NotificationName, payload?: unknown) {
    if (payload === undefined || payload === null) this.deliver(name, []);
    else this.deliver(name, Array.isArray(payload) ? payload : [payload]);
  }

  /** Hands over the arguments as they are. */
  deliver(name: NotificationName, args: unknown[]) {
    const bindings = this.bindings.get(name);
    if (!bindings) return;
    for (const each of bindings) {
      if (each.gone) continue;
      try {
        each.handler.apply(each.caller, args);
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** Callers with bindings, for leak checks. */
  callers(): unknown[] {
    return [...this.counts.keys()];
  }

  private count(caller: unknown, change: number) {
    const count = (this.counts.get(caller) ?? 0) + change;
    if (count) this.counts.set(caller, count);
    else this.counts.delete(caller);
  }

  private drop(name: string, test: (binding: Binding) => boolean) {
    const bindings = this.bindings.get(name);
    if (!bindings) return;
    for (const each of bindings)
      if (test(each)) {
        each.gone = true;
        this.count(each.caller, -1);
      }
    const left = bindings.filter(each => !each.gone);
    if (left.length) this.bindings.set(name, left);
    else this.bindings.delete(name);
  }
}
