import type { NotificationName } from './bodies';
import type { AnyNotification } from './Notification';
import { Notifier } from './Notifier';
import { type AnyReactions, interestsOf, type Reactions } from './Reactions';

/** What the facade asks of a mediator; scripts on nodes are such, too. */
export interface MediatorLike {
  readonly mediatorName: string;
  listNotificationInterests(): NotificationName[];
  handleNotification(notification: AnyNotification): void;
  /** After its interests are bound. */
  onRegister(): void;
  /** After its interests are dropped. */
  onRemove(): void;
}

/** Stands between a part of the screen and the notifications it is interested in. */
export class Mediator extends Notifier implements MediatorLike {
  viewComponent: unknown;
  private heard?: Reactions;

  constructor(readonly mediatorName: string) {
    super();
  }

  /** Asked once, when it is registered. */
  protected reactions(): Reactions {
    return {};
  }

  listNotificationInterests(): NotificationName[] {
    this.heard ??= this.reactions();
    return interestsOf(this.heard);
  }

  handleNotification({ name, body, type }: AnyNotification) {
    (this.heard as AnyReactions)[name]?.(body, type);
  }

  onRegister() {}
  onRemove() {}
}
