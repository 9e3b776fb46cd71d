import type { NotificationName } from './bodies';
import type { AnyNotification } from './Notification';
import { Notifier } from './Notifier';

/** Stands between a part of the screen and the notifications it is interested in. */
export class Mediator extends Notifier {
  viewComponent: unknown;

  constructor(readonly mediatorName: string) {
    super();
  }

  listNotificationInterests(): NotificationName[] {
    return [];
  }

  handleNotification(_notification: AnyNotification) {}

  /** After its interests are bound. */
  onRegister() {}
  /** After its interests are dropped. */
  onRemove() {}
}
