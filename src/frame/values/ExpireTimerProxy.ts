import { clock } from '#engine/clock';
import { guarded } from '#engine/errors';
import type { NotificationName } from '#mvc/bodies';
import { proxyOf } from '#mvc/instances';
import { AppFacade } from '../AppFacade';
import { BaseProxy } from '../BaseProxy';
import { sortedInsert } from '../containers/arrays';
import { Second } from '../settings/ClientConst';
import { TimeUtil } from '../util/TimeUtil';

/** The notification that an expiry becomes. Of the same name and type a second has one. */
export interface ExpireEntry {
  name: NotificationName;
  body?: unknown;
  type?: string;
}

const isSame = (one: ExpireEntry, other: Pick<ExpireEntry, 'name' | 'type'>) =>
  one.name === other.name && one.type === other.type;

/**
 * Tells when times of the server are reached, as notifications and plain events. Deadlines are given in ms and kept in
 * whole seconds; one timer looks after all of them.
 */
export class ExpireTimerProxy extends BaseProxy {
  static readonly NAME = 'ExpireTimerProxy';

  private readonly entries = new Map<number, ExpireEntry[]>();
  /** Every second that has entries, in order. */
  private seconds: number[] = [];

  static get re(): ExpireTimerProxy {
    return proxyOf(this);
  }

  override onRegister() {
    clock.loop(Second, this, this.tick);
  }

  clear() {
    this.entries.clear();
    this.seconds = [];
  }

  /** What is over already is not told any more. */
  add(deadline: number, entry: ExpireEntry) {
    const second = TimeUtil.unix(deadline);
    if (second < TimeUtil.unix(TimeUtil.serverTime)) return;
    let list = this.entries.get(second);
    if (!list) {
      this.entries.set(second, (list = []));
      sortedInsert(this.seconds, second, (one, other) => one - other);
    }
    if (!list.some(each => isSame(each, entry))) list.push(entry);
  }

  remove(deadline: number) {
    this.drop(TimeUtil.unix(deadline));
  }

  removeByName(deadline: number, name: NotificationName, type?: string) {
    const second = TimeUtil.unix(deadline);
    const left = this.entries.get(second)?.filter(each => !isSame(each, { name, type }));
    if (left?.length) this.entries.set(second, left);
    else this.drop(second);
  }

  private drop(second: number) {
    this.entries.delete(second);
    this.seconds = this.seconds.filter(each => each !== second);
  }

  /** The earliest first. What is added for a second that is being told waits for the next tick. */
  private tick() {
    const now = TimeUtil.unix(TimeUtil.serverTime);
    let told = Number.NEGATIVE_INFINITY;
    while (this.seconds.length && this.seconds[0] <= now && this.seconds[0] > told) {
      told = this.seconds[0];
      const list = this.entries.get(told) ?? [];
      this.drop(told);
      for (const { name, body, type } of list) guarded(() => AppFacade.it.eventAll(name, body as never, type));
    }
  }
}
