import { NetLog } from '#frame/log/loggers';
import { type Socket, type SocketEvents, sockets } from './Socket';

/** One socket at a time. What a socket still tells after it was let go is not heard. */
export class Connection {
  private socket: Socket | null = null;
  /** Counts the sockets, to know the present one's events. */
  private turn = 0;

  constructor(private readonly events: SocketEvents) {}

  open(url: string) {
    this.close();
    const { events } = this;
    const turn = this.turn;
    const heard =
      <A extends unknown[]>(tell: (...args: A) => void) =>
      (...args: A) => {
        if (turn === this.turn) tell(...args);
      };
    const ended = heard(() => {
      this.socket = null;
      events.onClose();
    });
    try {
      this.socket = sockets.open(url, {
        onOpen: heard(() => events.onOpen()),
        onMessage: heard(bytes => events.onMessage(bytes)),
        onError: heard(() => events.onError()),
        onClose: ended,
      });
    } catch (error) {
      NetLog.error(`Socket连接失败: ${url}`, error); // an address that no socket takes
      ended();
    }
  }

  send(bytes: Uint8Array) {
    this.socket?.send(bytes);
  }

  close() {
    this.turn++;
    this.socket?.close();
    this.socket = null;
  }
}
