import { newUuid } from '#frame/util/uuid';
import type { Line } from './Line';
import { type Envelope, withoutAppended, writeEnvelope } from './messages';
import type { Player } from './Player';

/** Messages are kept for so long, and sessions without a line last for so long, in ms. */
export const memory = 10 * 60_000;

/** So many bytes are kept of them at most, with what each takes besides its own. */
const room = 2 ** 24;
const overhead = 200;

/** When a line comes back, all that has waited for it is there within so many ms. */
const burst = 2000;

interface Sent {
  index: number;
  clientIndex: number;
  time: number;
  frame: Uint8Array;
}

/** The running number of messages. It grows over all sessions, since a client may go on counting from an older one. */
let lastIndex = 0;

/**
 * A player's stay, over however many connections. What is sent is numbered and kept, so that a client whose line broke
 * is told what it missed; a request that comes twice is answered once.
 */
export class Session {
  readonly id = newUuid();
  /** None while the account has no role on this server. */
  player: Player | null = null;
  line: Line | null = null;
  lostAt = 0;
  /** The last word over the line that was lost, and when another one took its place. */
  heardAt = 0;
  resumedAt = 0;
  private sent: Sent[] = [];
  private readonly answered = new Set<number>();
  /** The number of the last message that is not kept any more. */
  private forgotten = 0;

  constructor(
    readonly openId: string,
    readonly serverId: number,
  ) {}

  send(envelope: Envelope, now: number, isKept = true) {
    const { clientIndex = 0 } = envelope;
    const index = ++lastIndex;
    const frame = writeEnvelope({ ...envelope, serverIndex: index });
    if (clientIndex) this.answered.add(clientIndex);
    if (isKept) this.sent.push({ index, clientIndex, time: now, frame });
    this.line?.write(frame);
  }

  /** How long ago that may have happened which is told now, in ms: a line that comes back tells all of its outage. */
  delayAt(now: number): number {
    return now - this.resumedAt < burst ? this.resumedAt - this.heardAt : 0;
  }

  hasAnswered(clientIndex: number): boolean {
    return this.answered.has(clientIndex);
  }

  /** The same reply once more, but not what came along with it: newer messages may have followed. */
  repeat(clientIndex: number) {
    const reply = this.sent.find(each => each.clientIndex === clientIndex);
    if (reply) this.line?.write(withoutAppended(reply.frame));
  }

  /** What was sent after a message; null when some of it is gone. */
  missedSince(index: number): Uint8Array[] | null {
    return index < this.forgotten ? null : this.sent.filter(each => each.index > index).map(each => each.frame);
  }

  forgetBefore(time: number) {
    let held = 0;
    const isTooMuch = ({ frame }: Sent) => (held += frame.length + overhead) > room;
    const last = this.sent.findLastIndex(each => each.time < time || isTooMuch(each));
    for (const { index, clientIndex } of this.sent.splice(0, last + 1)) {
      this.forgotten = index;
      this.answered.delete(clientIndex); // whoever still waits for it has to log in anew
    }
  }
}
