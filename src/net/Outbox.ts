import { clock } from '#engine/clock';
import { BgLog, NetLog } from '#frame/log/loggers';
import { services } from '#frame/services';
import { CmdProto, net } from '#protocol';
import { CmdCode } from './CmdCode';
import { mayForget } from './forgotten';
import { noReply } from './Inbox';
import { logMessage } from './logMessage';
import { NetReqVO } from './NetReqVO';

/** Requests on their way. Each is kept until its reply comes, whatever happens to the connection meanwhile. */
export class Outbox {
  /** By client index, in the order in which they were sent. */
  readonly waiting = new Map<number, NetReqVO>();
  /** Requests are written at once; else they wait for the connection to come back. */
  private isOpen = false;
  /** Of the last request; it grows as long as the client runs. */
  private clientIndex = 0;

  constructor(private readonly write: (bytes: Uint8Array) => void) {}

  /** Somebody in front of the screen waits for one of them. */
  get isAwaited(): boolean {
    for (const request of this.waiting.values()) if (!request.hideLoading) return true;
    return false;
  }

  /** Throws when the body does not fit its class. */
  send(code: string, body: object | null | undefined, hideLoading: boolean): Promise<unknown> {
    const index = this.clientIndex + 1;
    const bytes = encode(code, index, body);
    this.clientIndex = index;
    const reply = new Promise((resolve, reject) => {
      this.waiting.set(index, NetReqVO.create(code, bytes, resolve, reject, hideLoading));
    });
    if (this.isOpen || code === CmdCode.PlayerReconnect) {
      logMessage('Socket发送请求', code, body);
      this.dispatch(this.waiting.get(index)!);
    }
    return mayForget(reply);
  }

  private dispatch(request: NetReqVO) {
    request.written = true;
    this.write(request.data);
  }

  open() {
    this.isOpen = true;
  }

  /** The next attempt asks anew for the session: an answer to the old one that is still sent must not count. */
  close() {
    this.isOpen = false;
    for (const [index, request] of this.waiting)
      if (request.cmdCode === CmdCode.PlayerReconnect) this.drop(index, request);
  }

  /**
   * Writes everything that waits, also what was written before the outage: the server knows it by its index. When
   * messages were lost, a reply may have been among them, and would be lost again.
   */
  resume(areMessagesLost: boolean) {
    this.isOpen = true;
    for (const [index, request] of [...this.waiting]) {
      if (areMessagesLost && request.written) this.fail(index, request);
      else {
        NetLog.debug(`Socket发送断线期间请求: ${request.cmdCode}`);
        this.dispatch(request);
      }
    }
  }

  /** Fails what still waits for a session that never came about: the next one must not hear of it. */
  abandon() {
    for (const [index, request] of this.waiting) this.fail(index, request);
  }

  private fail(index: number, request: NetReqVO) {
    request.reject(noReply);
    this.drop(index, request);
  }

  private drop(index: number, request: NetReqVO) {
    this.waiting.delete(index);
    request.recycleSelf();
  }
}

function encode(code: string, clientIndex: number, body: object | null | undefined): Uint8Array {
  const envelope: net.ClientCmdData = { messageId: Number(code), clientIndex, clientTime: clock.date() };
  const operationId = services.behaviour.getOperationId(code);
  if (operationId) {
    envelope.operationId = operationId;
    BgLog.debug(`行为绑定: ${code} ${operationId}`);
  }
  if (body) {
    const type = CmdProto[code]?.request;
    if (!type) throw new Error(`${code} is no request`);
    envelope.data = type.encode(body).finish();
  }
  return net.ClientCmdData.encode(envelope).finish();
}
