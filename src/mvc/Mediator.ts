import type { NotificationName } from './bodies';
import type { AnyNotification } from './Notification';
import { Notifier } from './Notifier';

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

  constructor(readonly mediatorName: string) {
    super();
  }

  listNotificationInterests(): NotificationName[] {
    return [];
  }

  handleNotification(_notification: AnyNotification) {}

  onRegister() {}
  onRemove() {}
}
