import { NetLog } from '#frame/log/loggers';

/** A connection that carries whole binary messages. */
export interface Socket {
  send(bytes: Uint8Array): void;
  close(): void;
}

export interface SocketEvents {
  onOpen(): void;
  onMessage(bytes: Uint8Array): void;
  /** Comes once, also when the socket never opened. */
  onClose(): void;
  onError(): void;
}

/** Opens the page's WebSockets; tests put a wire in its place. */
export const sockets = {
  open(url: string, events: SocketEvents): Socket {
    const socket = new WebSocket(url);
    socket.binaryType = 'arraybuffer';
    socket.onopen = () => events.onOpen();
    socket.onerror = () => events.onError();
    socket.onclose = () => events.onClose();
    socket.onmessage = ({ data }) => {
      if (data instanceof ArrayBuffer) events.onMessage(new Uint8Array(data));
      else NetLog.error(`Socket收到未知数据: ${data}`);
    };
    return {
      send: bytes => socket.send(bytes as Uint8Array<ArrayBuffer>),
      close: () => socket.close(),
    };
  },
};
