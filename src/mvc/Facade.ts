import { reportError } from '#engine/errors';
import type { BodyArguments, NotificationName } from './bodies';
import type { CommandClass } from './Command';
import type { DataProxy } from './DataProxy';
import type { MediatorLike } from './Mediator';
import { type AnyNotification, Notification } from './Notification';

type Observer = (notification: AnyNotification) => void;

interface Entry {
  owner: unknown;
  run: Observer;
  gone: boolean;
}

/**
 * Commands, proxies and mediators by name, and the notifications between them. Delivery is synchronous; who registered
 * last hears first; who is removed meanwhile is not told any more, and nobody else is skipped, whatever one of them
 * throws.
 */
export class Facade {
  private observers = new Map<string, Entry[]>();
  private commands = new Map<string, Entry>();
  private proxies = new Map<string, DataProxy>();
  private mediators = new Map<string, MediatorLike>();

  sendNotification<N extends NotificationName>(name: N, ...[body, type]: BodyArguments<N>) {
    const entries = this.observers.get(name);
    if (!entries?.length) return;
    const notification = new Notification(name, body as never, type) as unknown as AnyNotification;
    // Lists are never changed in place, so this one stays as it is while handlers come and go.
    for (let index = entries.length - 1; index >= 0; index--) {
      const entry = entries[index];
      if (entry.gone) continue;
      try {
        entry.run(notification);
      } catch (error) {
        reportError(error);
      }
    }
  }

  private observe(name: string, owner: unknown, run: Observer): Entry {
    const entry = { owner, run, gone: false };
    this.observers.set(name, [...(this.observers.get(name) ?? []), entry]);
    return entry;
  }

  private forget(name: string, owner: unknown) {
    const entries = this.observers.get(name);
    if (!entries) return;
    for (const entry of entries) if (entry.owner === owner) entry.gone = true;
    const left = entries.filter(entry => !entry.gone);
    if (left.length) this.observers.set(name, left);
    else this.observers.delete(name);
  }

  // ---- commands: a new instance for every notification

  /** A second class for the same name takes the first one's place. */
  registerCommand(name: NotificationName, type: CommandClass) {
    const run = (notification: AnyNotification) => new type().execute(notification);
    const bound = this.commands.get(name);
    if (bound) bound.run = run;
    else this.commands.set(name, this.observe(name, this.commands, run));
  }

  removeCommand(name: NotificationName) {
    if (this.commands.delete(name)) this.forget(name, this.commands);
  }

  hasCommand(name: NotificationName): boolean {
    return this.commands.has(name);
  }

  // ---- proxies

  registerProxy(proxy: DataProxy) {
    this.proxies.set(proxy.proxyName, proxy);
    proxy.onRegister();
  }

  retrieveProxy(name: string): DataProxy | null {
    return this.proxies.get(name) ?? null;
  }

  /** From now on they stand in this order. */
  sortProxies(names: readonly string[]) {
    const sorted = names.flatMap(name => this.proxies.get(name) ?? []);
    this.proxies = new Map([...sorted, ...this.allProxies].map(proxy => [proxy.proxyName, proxy]));
  }

  /** In the order of their registration. */
  get allProxies(): DataProxy[] {
    return [...this.proxies.values()];
  }

  // ---- mediators

  /** A name that is taken stays with whoever has it; nothing happens then. */
  registerMediator(mediator: MediatorLike) {
    const name = mediator.mediatorName;
    if (this.mediators.has(name)) return;
    this.mediators.set(name, mediator);
    for (const interest of new Set(mediator.listNotificationInterests()))
      this.observe(interest, mediator, notification => mediator.handleNotification(notification));
    mediator.onRegister();
  }

  retrieveMediator(name: string): MediatorLike | null {
    return this.mediators.get(name) ?? null;
  }

  hasMediator(name: string): boolean {
    return this.mediators.has(name);
  }

  removeMediator(name: string): MediatorLike | null {
    const mediator = this.mediators.get(name);
    if (!mediator) return null;
    this.mediators.delete(name);
    for (const [interest, entries] of this.observers)
      if (entries.some(entry => entry.owner === mediator)) this.forget(interest, mediator);
    mediator.onRemove();
    return mediator;
  }
}

let current: Facade | null = null;

/** The one facade, which commands, proxies and mediators speak through. The application sets its own. */
export const facade = (): Facade => (current ??= new Facade());

export function setFacade(next: Facade | null) {
  current = next;
}
