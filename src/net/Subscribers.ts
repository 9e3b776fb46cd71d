import { reportError } from '#engine/errors';

type Handler = (body: never) => void;

interface Subscriber {
  caller: unknown;
  handler: Handler;
}

/** Who hears of which command code, in the order of subscription. One that throws stops no other. */
export class Subscribers {
  private readonly lists = new Map<string, readonly Subscriber[]>();

  /** The same handler of the same caller hears once. */
  add(code: string, caller: unknown, handler: Handler) {
    this.remove(code, caller, handler);
    this.lists.set(code, [...(this.lists.get(code) ?? []), { caller, handler }]);
  }

  remove(code: string, caller: unknown, handler: Handler) {
    const left = this.lists.get(code)?.filter(each => each.caller !== caller || each.handler !== handler);
    if (left) this.lists.set(code, left);
  }

  removeCaller(caller: unknown) {
    for (const [code, list] of this.lists)
      this.lists.set(
        code,
        list.filter(each => each.caller !== caller),
      );
  }

  /** For leak checks. */
  callers(): unknown[] {
    return [...new Set([...this.lists.values()].flat().map(each => each.caller))];
  }

  tell(code: string, body: unknown) {
    for (const { caller, handler } of this.lists.get(code) ?? []) {
      try {
        handler.call(caller, body as never);
      } catch (error) {
        reportError(error);
      }
    }
  }
}
