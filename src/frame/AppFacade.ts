import { guarded } from '#engine/errors';
import type { BodyArguments, BodyOf, NotificationName } from '#mvc/bodies';
import { EventChannel } from '#mvc/EventChannel';
import { Facade, setFacade } from '#mvc/Facade';
import { single } from '#mvc/instances';
import type { BaseProxy } from './BaseProxy';
import type { JumpArguments, JumpDataOf } from './JumpData';
import { JumpFnVO } from './JumpFnVO';
import './names/bodies';
import { NotifyName } from './names/NotifyName';
import { PromiseRich } from './util/PromiseRich';

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [value]);
const isNothing = (value: unknown) => value === undefined || value === null;

/** The one facade. Beside notifications it has a channel of plain events, for screens and scripts that only listen. */
export class AppFacade extends Facade {
  private readonly channel = new EventChannel();

  static get it(): AppFacade {
    return single(AppFacade);
  }

  static get dsp(): EventChannel {
    return AppFacade.it.channel;
  }

  constructor() {
    super();
    setFacade(this);
  }

  /** A list spreads over the listeners' arguments; `extra` comes after it. */
  sendCustomEvent<N extends NotificationName>(name: N, payload?: BodyOf<N>, extra?: unknown) {
    if (isNothing(extra)) this.channel.send(name, payload);
    else this.channel.deliver(name, [...listOf(payload), ...listOf(extra)]);
  }

  /** First the notification, then the plain event, whose listeners get body and type as they are. */
  eventAll<N extends NotificationName>(name: N, ...rest: BodyArguments<N>) {
    this.sendNotification(name, ...rest);
    const [body, type] = rest;
    if (type !== undefined) this.channel.deliver(name, [body, type]);
    else this.channel.deliver(name, isNothing(body) ? [] : [body]);
  }

  /** Resolves with the first argument of the next such event that passes the test. Never fails, never gives up. */
  wait<N extends NotificationName>(
    name: N,
    caller: unknown,
    test: (value: BodyOf<N>) => boolean = () => true,
  ): Promise<BodyOf<N>> {
    return new Promise(resolve => {
      const listen = (value: BodyOf<N>) => {
        if (!test(value)) return;
        this.channel.off(name, caller, listen);
        resolve(value);
      };
      this.channel.on(name, caller, listen);
    });
  }

  /** The same, in a handle that its holder may settle earlier. */
  await<N extends NotificationName>(
    name: N,
    caller: unknown,
    test?: (value: BodyOf<N>) => boolean,
  ): PromiseRich<BodyOf<N>> {
    return new PromiseRich(this.wait(name, caller, test));
  }

  startup() {
    this.sendNotification(NotifyName.Startup);
    this.removeCommand(NotifyName.Startup);
  }

  sendJumpByVO(jump: JumpFnVO) {
    this.sendNotification(NotifyName.JumpEvent, jump);
  }

  /** With what `JumpData` declares for the function. */
  sendJumpByFnId<F extends number>(fnId: F, ...rest: JumpArguments<F>) {
    this.sendJumpByVO(JumpFnVO.create(fnId, ...rest));
  }

  sendCloseByFnId<F extends number>(fnId: F, data?: JumpDataOf<F>) {
    this.sendJumpByVO(JumpFnVO.create(fnId, ...([data, true] as JumpArguments<F>)));
  }

  /** The first free mediator name: the name itself, else with the lowest free number behind it. */
  fixedMediatorName(name: string, start = 0): string {
    for (let number = start; ; number++) {
      const candidate = number === 0 ? name : `${name}${number}`;
      if (!this.hasMediator(candidate)) return candidate;
    }
  }

  /** At logout. The next player must find nothing of this one, whatever goes wrong in one of the proxies. */
  clearProxyCache() {
    for (const proxy of this.allProxies) guarded(() => (proxy as BaseProxy).clear());
  }
}
