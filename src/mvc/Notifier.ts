import type { BodyArguments, NotificationName } from './bodies';
import { facade } from './Facade';

/** Whoever may send notifications. */
export class Notifier {
  sendNotification<N extends NotificationName>(name: N, ...rest: BodyArguments<N>) {
    facade().sendNotification(name, ...rest);
  }
}
