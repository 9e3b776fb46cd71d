/** Minutes between two looks at the same red point: twice as many each time he leaves it lit, up to the last. */
const careEvery = { first: 4, last: 16 };
const never = Number.NEGATIVE_INFINITY;

interface Call {
  /** When he has followed it last, and after how many minutes he does it again. */
  at: number;
  pause: number;
}

/** What has called him beside his task. He goes first where he has not been for longest. */
export class Calls {
  private readonly known = new Map<string, Call>();

  /** He has just come, or is another than before: everything is worth a look. */
  renew() {
    for (const call of this.known.values()) call.pause = 0;
  }

  /** A red point that has gone out says something new when it comes back. */
  isOut(name: string) {
    const call = this.known.get(name);
    if (call) call.pause = careEvery.first;
  }

  /** One that is due, if there is one. */
  follow<C extends { name: string }>(calling: readonly C[], now: number): C | undefined {
    const atOf = ({ name }: C) => this.known.get(name)?.at ?? never;
    const due = calling.filter(each => now - atOf(each) >= (this.known.get(each.name)?.pause ?? 0));
    const [next] = due.sort((one, other) => atOf(one) - atOf(other) || 0);
    if (!next) return undefined;
    const pause = Math.min(careEvery.last, 2 * (this.known.get(next.name)?.pause || careEvery.first / 2));
    this.known.set(next.name, { at: now, pause });
    return next;
  }
}
