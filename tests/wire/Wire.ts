import { onTestFinished } from 'vitest';
import { clock, Phase } from '#engine/clock';
import { type Socket, type SocketEvents, sockets } from '#net/Socket';

/** The back end's side of a connection; the local back end is one, and so is a scripted server. */
export interface Peer {
  connect(client: Socket): { receive(frame: Uint8Array): void; closed(): void };
  /** Every frame. */
  tick?(): void;
}

/** One way of a line. Null stands for its sender's hanging up. */
interface Way {
  travelling: { due: number; frame: Uint8Array | null }[];
  deliver(frame: Uint8Array | null): void;
}

/**
 * One socket with both its ends. Messages arrive whole and in order, one a frame each way, so that promises settle in
 * between as they do in a page.
 */
class Line {
  /** Nothing arrives any more, and nobody is told. */
  isSilent = false;
  /** The line breaks after so many more bytes. The message that is cut in two never arrives. */
  bytesLeft = Number.POSITIVE_INFINITY;
  isOpen = false;
  private readonly up: Way;
  private readonly down: Way;
  private readonly session: ReturnType<Peer['connect']>;

  constructor(
    private readonly wire: Wire,
    private readonly events: SocketEvents,
    peer: Peer,
  ) {
    this.down = { travelling: [], deliver: frame => (frame ? events.onMessage(wire.damage(frame)) : this.end()) };
    this.session = peer.connect({
      send: frame => this.post(this.down, frame),
      close: () => this.post(this.down, null),
    });
    this.up = { travelling: [], deliver: frame => (frame ? this.session.receive(frame) : this.end()) };
  }

  readonly socket: Socket = {
    send: frame => this.post(this.up, frame),
    close: () => this.post(this.up, null),
  };

  private post(way: Way, frame: Uint8Array | null) {
    const due = clock.frame + this.wire.latency();
    const copies = frame && this.wire.repeats() ? 2 : 1;
    for (let copy = 0; copy < copies; copy++) way.travelling.push({ due, frame: frame?.slice() ?? null });
  }

  pass() {
    for (const way of [this.up, this.down]) {
      const next = way.travelling[0];
      if (!next || next.due > clock.frame || !this.wire.lines.has(this)) continue;
      way.travelling.shift();
      if (this.isSilent) continue;
      this.bytesLeft -= next.frame?.length ?? 0;
      if (this.bytesLeft < 0) this.end();
      else way.deliver(next.frame);
    }
  }

  open() {
    this.isOpen = true;
    this.events.onOpen();
  }

  /** Both ends learn of it at once. */
  end() {
    if (!this.wire.lines.delete(this)) return;
    this.session.closed();
    this.events.onClose();
  }
}

let removeWire = () => {};

/** Takes the place of the page's sockets: client and back end in one process, driven by the clock, with faults to order. */
export class Wire {
  /** No connection can be made. */
  isDown = false;
  /** How many frames a message travels. */
  latency = () => 1;
  /** Whether a message arrives twice. */
  repeats = () => false;
  /** What becomes of the back end's messages on their way. */
  damage = (frame: Uint8Array) => frame;
  readonly lines = new Set<Line>();
  readonly urls: string[] = [];
  private readonly opening: { due: number; open: () => void }[] = [];

  constructor(private readonly peer: Peer) {
    removeWire();
    const { open } = sockets;
    sockets.open = (url, events) => this.open(url, events);
    const stop = clock.each(Phase.Timers, () => this.pass());
    removeWire = () => {
      sockets.open = open;
      stop();
      removeWire = () => {};
    };
    onTestFinished(() => removeWire());
  }

  private open(url: string, events: SocketEvents): Socket {
    this.urls.push(url);
    let line: Line | null = null;
    let isGivenUp = false;
    const open = () => {
      if (isGivenUp) return;
      if (this.isDown) {
        events.onError();
        events.onClose();
        return;
      }
      line = new Line(this, events, this.peer);
      this.lines.add(line);
      line.open();
    };
    this.opening.push({ due: clock.frame + this.latency(), open });
    return {
      send: frame => line?.socket.send(frame),
      close: () => {
        isGivenUp = true;
        line?.socket.close();
      },
    };
  }

  private pass() {
    this.peer.tick?.();
    const ready = this.opening.findIndex(({ due }) => due <= clock.frame);
    if (ready >= 0) this.opening.splice(ready, 1)[0].open();
    for (const line of [...this.lines]) line.pass();
  }

  /** Breaks what is open, now or after so many more bytes. */
  cut(bytes = 0) {
    for (const line of this.lines) {
      if (bytes) line.bytesLeft = bytes;
      else line.end();
    }
  }

  /** No new faults from here on; a line that is dead stays so. */
  heal() {
    this.isDown = false;
    this.repeats = () => false;
    this.damage = frame => frame;
    for (const line of this.lines) line.bytesLeft = Number.POSITIVE_INFINITY;
  }

  /** The next message from the back end arrives changed. */
  damageNext(damage: (frame: Uint8Array) => Uint8Array) {
    this.damage = frame => {
      this.damage = each => each;
      return damage(frame);
    };
  }

  /** What is open now goes dead. */
  silence() {
    for (const line of this.lines) line.isSilent = true;
  }
}
