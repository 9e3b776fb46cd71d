import type { BodyOf, NotificationName } from './bodies';

/** News with a name, a body and perhaps a type that tells its kind or place. */
export class Notification<N extends NotificationName = NotificationName> {
  constructor(
    readonly name: N,
    readonly body: BodyOf<N>,
    readonly type?: string,
  ) {}

  getName(): N {
    return this.name;
  }

  getBody(): BodyOf<N> {
    return this.body;
  }

  getType(): string | undefined {
    return this.type;
  }
}

/** For handlers that switch on the name: the body's type follows from it. */
export type AnyNotification = { [N in NotificationName]: Notification<N> }[NotificationName];
